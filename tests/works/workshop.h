#pragma once

#include <gtest/gtest.h>

#include <string_view>

#include "tests/driver/driver.h"

// A small world in which every common work stands once, in place of the water-blue one. Its areas are laid out in
// data/standin/worlds/water_blue/workshop.layout.

namespace workshop {

enum class Area { Machines, Cats, UnderWater };

// Stands for the world's record, and lasts over restarts.
struct Record {
    bool isShellTaken = false;
    bool isPieceTaken = false;
    bool isRedBellTaken = false;
    bool isYellowBellTaken = false;
    bool isCrateOpen = false;
    bool isLeverPulled = false;
    bool isButtonDown = false;
    bool isGateOpen = false;
    bool isMoyaEaten = false;
    bool isAllFound = false;
    bool areLampsLit = false;
    bool hasEscaped = false;
    bool isExitHeld = false;  // the door neither opens nor lets her out
    int timesPowered = 0;
};

class WorkshopTest : public testing::Test {
protected:
    WorkshopTest();

    void Enter(Area area);
    void Play(std::string_view script);  // lines of the driver
    static Record& record();
    static float DistanceTo(const std::string& object);  // from the girl, on the floor
    static std::string WhatCarriesGirl();
    static bool IsCatOnHerBack();

    driver::Driver driver_;
};

}  // namespace workshop
