#pragma once

#include "game/worlds/blue/ship/ship_area.h"

namespace FldStg::Blue::Right {

// The right wing, on three floors. The cat finds the buttons of two doors to the left wing, and upstairs the machine
// whose platform stands in the way to the orange lever.
class FldStgFloating_Right final : public FldStgFloatingCtrl_UFO {
public:
    FldStgFloating_Right(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void AddWorks() override;
    void AddSonarPoints();
    void AddElevator();
};

}  // namespace FldStg::Blue::Right
