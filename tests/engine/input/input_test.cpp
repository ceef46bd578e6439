#include "engine/input/input.h"

#include "tests/support/run_test.h"

namespace engine::input {
namespace {

using InputTest = RunTest;

TEST_F(InputTest, WhatIsFedShowsFromTheNextFrameOn) {
    Step();
    EXPECT_EQ(CurrentKeyboard(), nullptr);
    feed::SetKey(Key::A, true);
    EXPECT_EQ(CurrentKeyboard(), nullptr);

    const auto seen = [] {
        const Control& key = CurrentKeyboard()->Get(Key::A);
        return std::string(key.held ? "held " : "") + (key.went_down ? "down " : "") + (key.came_up ? "up" : "");
    };
    Step();
    EXPECT_EQ(seen(), "held down ");
    feed::SetKey(Key::A, true);  // a repeated report
    Step();
    EXPECT_EQ(seen(), "held ");

    // What a key does between two frames is seen one by one, and ends as it is.
    for (const bool down : {false, true, true, false, true}) {
        feed::SetKey(Key::A, down);
    }
    for (const char* change : {"up", "held down ", "up", "held down ", "held "}) {
        Step();
        EXPECT_EQ(seen(), change);
    }
    feed::ConnectKeyboard(false);
    Step();
    EXPECT_EQ(CurrentKeyboard(), nullptr);

    // A click is where it was made, wherever the mouse has gone since.
    feed::MoveMouse({1.0f, 0.0f});
    feed::SetMouseButton(MouseButton::Left, true);
    feed::MoveMouse({2.0f, 0.0f});
    feed::SetMouseButton(MouseButton::Left, false);
    feed::MoveMouse({3.0f, 0.0f});
    for (const float place : {1.0f, 2.0f, 3.0f}) {
        Step();
        EXPECT_EQ(CurrentMouse()->position.x, place);
    }
}

TEST_F(InputTest, TouchesKeepTheirOrderAndShowTheirBeginAndEnd) {
    const auto seen = [] {
        std::string all;
        for (const Touch& t : Touches()) {
            all +=
                std::to_string(t.id) + (t.began ? "b" : "") + (t.in_progress ? "p" : "") + (t.ended ? "e" : "") + " ";
        }
        return all;
    };
    feed::TouchDown(7, {10.0f, 20.0f});
    feed::TouchDown(8, {30.0f, 20.0f});
    feed::TouchUp(8, {31.0f, 20.0f});
    feed::TouchDown(8, {50.0f, 20.0f});  // the same finger again, a new touch
    Step();
    EXPECT_EQ(seen(), "1bp 2bp 3bp ");
    EXPECT_EQ(Touches()[1].position, (Vector2{30.0f, 20.0f}));
    feed::TouchUp(7, {10.0f, 20.0f});
    Step();
    EXPECT_EQ(seen(), "1e 2e 3p ");
    EXPECT_EQ(Touches()[1].position, (Vector2{31.0f, 20.0f}));

    AllowMultiTouch(false);
    feed::TouchDown(9, {0.0f, 0.0f});
    Step();
    EXPECT_EQ(seen(), "3p ");
    feed::TouchUp(8, {50.0f, 20.0f});
    feed::TouchDown(9, {0.0f, 0.0f});
    Step();
    EXPECT_EQ(seen(), "3e ");
    feed::TouchUp(9, {0.0f, 0.0f});
    feed::TouchDown(8, {50.0f, 20.0f});  // two thumbs in turn, faster than the frames
    for (const char* touches : {"4bp ", "4e ", "5bp ", "5p "}) {
        Step();
        EXPECT_EQ(seen(), touches);
    }
}

}  // namespace
}  // namespace engine::input
