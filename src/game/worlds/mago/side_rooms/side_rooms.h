#pragma once

#include "game/worlds/mago/common/room.h"

namespace FldStg::Mago {

// The dark room behind the father's bookcase, with a gift box.
class FldStgFloatingCtrl_Ad01 final : public FldStgFloatingCtrl_CommonMgo {
public:
    FldStgFloatingCtrl_Ad01(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

// The kitchen beside the living room, with a gift box. The bear flees here.
class FldStgFloatingCtrl_Ad02 final : public FldStgFloatingCtrl_CommonMgo {
public:
    FldStgFloatingCtrl_Ad02(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Mago
