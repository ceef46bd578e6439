#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Yng::UnderWater {

// The sea bed, in two halves. Below Itsuku four blocks open the door to the blue bell; below Venice lies the jewel.
class FldStgFloating_UnderWater final : public FldStgFloatingControl {
public:
    FldStgFloating_UnderWater(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalStartUpSetting() override;
};

}  // namespace FldStg::Yng::UnderWater
