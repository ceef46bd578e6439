#pragma once

#include "game/worlds/blue/ship/ship_area.h"

namespace FldStg::Blue {
class FldStgSonarPointCommon;
}

namespace FldStg::Blue::RightB1 {

// Below the right wing. The valve drains the pool, behind which lie a piece of the door and the green lever; the cat
// finds the button of the door to the other basement.
class FldStgFloating_RightB1 final : public FldStgFloatingCtrl_Basement {
public:
    FldStgFloating_RightB1(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void AddWorks() override;
    void BeginToDrain() override;

    engine::Ref<FldStgSonarPointCommon> _fscsGimickSonarCtrl;
};

}  // namespace FldStg::Blue::RightB1
