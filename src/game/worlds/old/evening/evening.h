#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Old::Evening {

// The street before the station. The car's trunk holds a red card and the wooden box the yellow bell; with the cat's
// power and the card the clock gives a key, the phone box a bag for it, and the penguin the first piece for that. Then
// the train leaves, and there is no way back.
class FldStgFloating_Evening final : public FldStgFloatingControl {
public:
    FldStgFloating_Evening(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalLoadedAfterSetting() override;
    void _LocalStartUpSetting() override;

    engine::Ref<scr_CharaHumanControl> _ChrGfCtrl;
    engine::Ref<scr_CharaHumanControl> _ChrGmCtrl;
};

}  // namespace FldStg::Old::Evening
