#pragma once

#include "game/worlds/cld/cld_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Cld::Cook {

// The table with the juice. The corkscrew opens the bottle, and she keeps its cap. Poured, the juice stands in the
// glass in layers: the toy box's answer.
class ZoomContentTableB final : public Zoom::AreaCloseUp<&FldStgMapProgressControlCld::_Cook> {
public:
    ZoomContentTableB();

private:
    void ContentInit() override;
    void AcceptItems() override;

    engine::Task<> Open();
    engine::Task<> Pour();
    TableBState& State() const { return Record().m_tableBstate; }
};

}  // namespace FldStg::Cld::Cook
