#pragma once

#include "game/worlds/mago/common/room.h"

namespace FldStg::Mago {

// Between the father's room and the living room.
class FldStgFloatingCtrl_Roka01 final : public FldStgFloatingCtrl_CommonMgo {
public:
    FldStgFloatingCtrl_Roka01(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

// From the living room to Mago's door.
class FldStgFloatingCtrl_Roka02 final : public FldStgFloatingCtrl_CommonMgo {
public:
    FldStgFloatingCtrl_Roka02(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Mago
