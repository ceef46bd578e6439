#pragma once

#include "game/worlds/cld/cld_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Cld::Cook {

// The table with the cake. Its cover is held by a screw, and below the cake lies a piece.
class ZoomContentTableA final : public Zoom::AreaCloseUp<&FldStgMapProgressControlCld::_Cook> {
public:
    ZoomContentTableA();

private:
    void ContentInit() override { ShowState(); }
    void AcceptItems() override;
    void OfferItems() override;

    void ShowState();
    engine::Task<> Unscrew();
    TableAState& State() const { return Record().m_tableAstate; }
};

}  // namespace FldStg::Cld::Cook
