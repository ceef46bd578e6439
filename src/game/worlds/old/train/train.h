#pragma once

#include "game/field/area/ambience.h"
#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Old::Train {

// The carriage of the night train. Its door leads to the stop at which it stands. Behind an inner door with a picture
// puzzle lies half a walking stick, and the picture frame on its wall is the way out of the world.
class FldStgFloating_Train final : public FldStgFloatingControl {
public:
    FldStgFloating_Train(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
    void _LocalStartUpSetting() override;
    void _LocalStartUpSettingBottom() override;
    void _LocalGameUpdate() override { _playEnvCtrl.GameUpdate(); }
    void _LocalCallOnChageFloating() override { _playEnvCtrl.CallOnChageFloating(); }
    void _LocalActiveRelease() override;

    void StandAtStop();

    engine::Ref<scr_CharaHumanControl> _ChrGfCtrl;
    engine::Ref<scr_CharaHumanControl> _ChrGmCtrl;
    Common::Floating::FldStgFloatingPlayENV _playEnvCtrl;  // the wheels
};

}  // namespace FldStg::Old::Train
