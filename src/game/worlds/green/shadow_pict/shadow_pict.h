#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Green::ShadowPict {

// The shadow theatre, seen from its last row. One of its two players runs away, and the girl takes his place at the
// screen; for the three figures she gets a paw button.
class FldStgFloatingCtrl_ShadowPict final : public FldStgFloatingControl {
public:
    FldStgFloatingCtrl_ShadowPict(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalLoadedAfterSetting() override;
    void _LocalBaseStartUpSetting() override;
    void _LocalActiveRelease() override;
};

}  // namespace FldStg::Green::ShadowPict
