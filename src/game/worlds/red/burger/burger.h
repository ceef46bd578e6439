#pragma once

#include "game/worlds/red/common/red_area.h"

namespace FldStg::Red::Burger {

// The stage of the contest: the judges, the aunt with her order, the red cat, and the haze before the way on.
class FldStgFloatingCtrl_Burger final : public FldStgFloatingCtrl_CommonRed {
public:
    FldStgFloatingCtrl_Burger(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Red::Burger
