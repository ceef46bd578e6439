#pragma once

#include "game/worlds/blue/ship/ship_area.h"

namespace FldStg::Blue::LeftB1 {

// Below the left wing. The shaft of its lower lift parts the room until the platform is down. Behind it a device drains
// the pool, and behind that lie the pink lever and an alien who has the last card key, and wants an energy ball.
class FldStgFloating_LeftB1 final : public FldStgFloatingCtrl_Basement {
public:
    FldStgFloating_LeftB1(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void AddWorks() override;
};

}  // namespace FldStg::Blue::LeftB1
