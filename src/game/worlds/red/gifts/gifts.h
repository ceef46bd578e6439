#pragma once

#include "game/worlds/red/common/red_area.h"

namespace FldStg::Red {

// A picnic place with a gift box, between the lettuce field and the cheese shop.
class FldStgFloatingCtrl_Ad01Red final : public FldStgFloatingCtrl_CommonRed {
public:
    FldStgFloatingCtrl_Ad01Red(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

// The orchard behind the burger machine: a gift box, and the apple that the aunt wants.
class FldStgFloatingCtrl_Ad02Red final : public FldStgFloatingCtrl_CommonRed {
public:
    FldStgFloatingCtrl_Ad02Red(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Red
