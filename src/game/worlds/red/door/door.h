#pragma once

#include "game/worlds/red/common/red_area.h"

namespace FldStg::Red {

// Where the world begins and ends: its door, to which the aunt comes when the contest is over.
class FldStgFloatingCtrl_DoorRed final : public FldStgFloatingCtrl_CommonRed {
public:
    FldStgFloatingCtrl_DoorRed(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalLoadedAfterSetting() override;
};

}  // namespace FldStg::Red
