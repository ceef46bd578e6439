#pragma once

#include "game/worlds/blue/common/blue_area.h"

class scr_CharaHmnBluControl;

namespace FldStg::Blue::NightForest {

// The plank from the ledge breaks, and in the hollow below sits the cat. It finds the way through the grass to the
// mice's camp: tents, a locked fence with a rope behind it, a cliff, the door, and a young man who wants to dig.
class FldStgFloatingCtrl_NightForest final : public FldStgFloatingCtrl_CommonBlue {
public:
    FldStgFloatingCtrl_NightForest(FldStgMapControl* map, const FloatingLIST_I& row);

    scr_CharaHmnBluControl& youngMan() const;

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalLoadedAfterSetting() override;
    void _LocalStartUpSetting() override;
    void _LocalStartUpSettingBottom() override;
    void _LocalActiveRelease() override;

    void AddWayToCamp();
    void AddCamp();
    void AddDoor();

    engine::Ref<scr_CharaHmnBluControl> _ChrBluCtrl;
};

}  // namespace FldStg::Blue::NightForest
