/*
 * Gives tests a game that can be driven both by scripts and by direct steps on the same driver, so
 * the two can be mixed freely within one test.
 */
#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <sstream>

#include "game/field/fld_stg_map_control.h"
#include "tests/driver/driver.h"

// The real game, played by the driver's words between a test's own steps.
class PlayedTest : public testing::Test {
protected:
    explicit PlayedTest(void (*at_each_start)() = nullptr)
        : game({.saves = {}, .at_each_start = at_each_start, .monkey_seed = {}}) {}

    // Errors are checked after each line, so a failure carries the line that brought it up, and
    // the rest of the script isn't run.
    void Play(const std::string& script) {
        std::istringstream lines(script);
        for (std::string line; std::getline(lines, line);) {
            try {
                game.Obey(line);
                driver::FailOnReportedErrors();
            } catch (const driver::Failure& failure) {
                throw driver::Failure(line + ": " + failure.what());
            }
        }
    }
    static FldStgMapControl& map() { return *FldStgMapControl::MyInstance(); }

    driver::Driver game;
};
