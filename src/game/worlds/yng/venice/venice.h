#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Yng::Venice {

// Canals with bridges of three colours. The mended sluice brings up the lever for Itsuku. For the oars the gondola
// clears the way to a door piece, and to a rope that leads down.
class FldStgFloating_Venice final : public FldStgFloatingControl {
public:
    FldStgFloating_Venice(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalLoadedAfterSetting() override;
    void _LocalStartUpSetting() override;

    bool m_isReplay = false;  // until it has started once: she may have to be moved
};

}  // namespace FldStg::Yng::Venice
