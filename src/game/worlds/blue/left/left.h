#pragma once

#include "game/worlds/blue/ship/ship_area.h"

namespace FldStg::Blue::Left {

// The left wing, on three floors. Its control panel holds the code for the hall. An energy ball lies upstairs, and two
// lifts take it down to the basement once the cat has found their machines and these have their levers.
class FldStgFloating_Left final : public FldStgFloatingCtrl_UFO {
public:
    FldStgFloating_Left(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void AddWorks() override;
    void AddLeverMachines();
    void AddSonarPoints();
    void AddBallAndElevators();
};

}  // namespace FldStg::Blue::Left
