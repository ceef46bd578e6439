#pragma once

#include "game/field/area/common_second.h"

namespace FldStg::Blue {

// Every area of this world: stars drift before the camera, and the girl doesn't leave without her cat.
class FldStgFloatingCtrl_CommonBlue : public Common::Floating::FldStgFloatingCtrl_CommonSecond {
public:
    FldStgFloatingCtrl_CommonBlue(FldStgMapControl* map, const FloatingLIST_I& row);

    bool GetIsUseCat() override;

private:
    bool _LocalIsEnableWarpNextFloating(const FldStgActionObjectAreqPoint& warp) override;
};

}  // namespace FldStg::Blue
