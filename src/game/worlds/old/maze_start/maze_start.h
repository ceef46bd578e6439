#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Old::MazeS {

// The last stop: a platform in the fog, with the plan of the maze. The grandfather looks for his wife here. When the
// girl comes out of the maze with both its pieces, she finds her, and the way back into the train opens.
class FldStgFloating_MazeS final : public FldStgFloatingControl {
public:
    FldStgFloating_MazeS(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
    void _LocalStartUpSetting() override;
    void _LocalStartUpSettingBottom() override;
    void _LocalActiveRelease() override;

    engine::Ref<scr_CharaHumanControl> _ChrGfCtrl;
    engine::Ref<scr_CharaHumanControl> _ChrGmCtrl;
    engine::Ref<scr_CharaBaseControl> _ChrCatBlkCtrl;
};

}  // namespace FldStg::Old::MazeS
