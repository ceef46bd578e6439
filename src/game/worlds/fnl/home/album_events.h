#pragma once

#include "game/works/base/gimmick.h"
#include "game/worlds/fnl/common/grandfather.h"

namespace FldStg::Fnl::Home {

// The album on the garden table, and what happens round its close-up: the grandfather comes out when she has the
// photos, gives her the last one when the eight are in, and the full album yields the third key.
class FSCW_GimickAlbum final : public Common::Gimmick {
public:
    FSCW_GimickAlbum(FldStgFloatingControl* area, const Grandfather& grandfather)
        : Gimmick(area), m_grandfather(grandfather) {}

private:
    void InitializeSetting() override;
    void ControlUpdate() override;

    Task<> MeetGrandfather();
    Task<> LookInside();
    Task<> GetLastPhoto();
    Task<> Finish();

    const Grandfather& m_grandfather;
    engine::Ref<FldStgActionObject> m_targetObj;
};

}  // namespace FldStg::Fnl::Home
