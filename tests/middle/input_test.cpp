/*
 * Tests the input questions a game asks about fingers, mouse, pad and keys. Events are fed to the
 * engine in pixels, Frame() takes them through an engine step and the input update, and Input
 * answers with positions as shares of the screen, from 0 to 1. A press or release shows as TRIGGER
 * or RELEASE in the frame after the feed, so the frames between two feeds matter.
 */
#include "engine/input/input.h"
#include "engine/device/device.h"
#include "middle/input/input_upper_master.h"
#include "middle/input/lower/input_lower_master.h"
#include "middle/input/middle/input_middle_master.h"
#include "middle/input/range_converter.h"
#include "tests/support/run_test.h"

namespace kvatMiddle::Input {
namespace {

using engine::Rect;
using engine::Vector2;
using testing::ElementsAre;
using testing::FloatEq;
using testing::FloatNear;
using testing::IsEmpty;
using enum Code::eKVATINPUTAXIS;
using enum Code::eKVATINPUTMODE;
using Code::eKVATTOUCHCODE::FINGER_00;
using Code::eKVATTOUCHCODE::FINGER_01;
using Mouse = Code::eKVATMOUSEBUTTONCODE;
using Direction = Code::eKVATINPUTDIRECTION;
using engine::input::MouseButton;
using engine::input::Side;
namespace Input = Middle::InputMiddleMaster;
namespace feed = engine::input::feed;

class InputTest : public engine::RunTest {
protected:
    InputTest() { InputUpperMaster::Initialize(); }

    void Frame() {
        Step();
        InputUpperMaster::InputUpdate();
    }
    // The test screen is 1024 by 576 pixels: {0.1, 0.5} becomes {102.4, 288}.
    static Vector2 Pixel(Vector2 position) { return {position.x * 1024.0f, position.y * 576.0f}; }
    static void Down(int finger, Vector2 position) { feed::TouchDown(finger, Pixel(position)); }
    static void Up(int finger, Vector2 position) { feed::TouchUp(finger, Pixel(position)); }
    static void Press(Vector2 position, MouseButton button = MouseButton::Left) {
        // The mouse moves before the button goes down, so that the press begins at the new place.
        feed::MoveMouse(Pixel(position));
        feed::SetMouseButton(button, true);
    }
};

TEST_F(InputTest, AFingerCodeStaysWithItsTouch) {
    Down(1, {0.1f, 0.5f});
    Frame();
    // A filter that refuses the touch doesn't use up its trigger: without the filter the same
    // question is true in the same frame.
    EXPECT_FALSE(Input::GetTouch(FINGER_00, TRIGGER, [](int) { return false; }));
    EXPECT_TRUE(Input::GetTouch(FINGER_00, TRIGGER));
    EXPECT_FALSE(Input::GetTouch(FINGER_01, TRIGGER));
    Down(2, {0.2f, 0.5f});
    Frame();
    EXPECT_THAT(Input::GetTouchPosition_Float(FINGER_01, X), FloatEq(0.2f));
    EXPECT_THAT(Input::GetTouchPosition_Float(FINGER_00, X), FloatEq(0.1f));
    EXPECT_THAT(Input::GetTouchPosition_Float(X), ElementsAre(FloatEq(0.1f), FloatEq(0.2f)));

    Up(1, {0.1f, 0.5f});
    Frame();
    EXPECT_TRUE(Input::GetTouch(FINGER_00, RELEASE));
    Frame();
    EXPECT_FALSE(Input::GetTouch(FINGER_00, PRESS));
    // The new finger gets code 00, which the first has given back. Had the second finger moved up
    // instead, the position below would be 0.2.
    Down(3, {0.3f, 0.5f});
    Frame();
    EXPECT_THAT(Input::GetTouchPosition_Float(FINGER_00, X), FloatEq(0.3f));

    // With one finger at a time the second isn't listed, but it still answers.
    const int second = Low::InputLowerMaster::GetTouchId().back();
    Input::SetMultiTouchEnable(false);
    EXPECT_THAT(Low::InputLowerMaster::GetTouchId(), testing::SizeIs(1));
    EXPECT_TRUE(Low::InputLowerMaster::GetTouch(second, PRESS));
}

TEST_F(InputTest, APressKnowsWhereItBegan) {
    const auto start = [](Mouse button) {
        return Vector2{Input::GetMouseStartPoint(button, X), Input::GetMouseStartPoint(button, Y)};
    };
    const Vector2 none{-1.0f, -1.0f};
    Press({0.2f, 0.3f});
    Frame();
    // The right button goes down while the left is still held, so it doesn't start a new press:
    // both report 0.2, 0.3, and the distance is 0.6 - 0.2 = 0.4.
    Press({0.6f, 0.6f}, MouseButton::Right);
    Frame();
    EXPECT_EQ(start(Mouse::LEFT), (Vector2{0.2f, 0.3f}));
    EXPECT_EQ(start(Mouse::RIGHT), (Vector2{0.2f, 0.3f}));
    EXPECT_THAT(Input::GetMouseStartDistance(X), FloatEq(0.4f));

    // Both come up off the screen: the next press is a new one all the same.
    feed::MoveMouse({-50.0f, 100.0f});
    feed::SetMouseButton(MouseButton::Left, false);
    feed::SetMouseButton(MouseButton::Right, false);
    Frame();
    EXPECT_EQ(start(Mouse::LEFT), none);
    EXPECT_EQ(Input::GetMouseStartPoint(X), -1.0f);
    Press({0.7f, 0.8f});
    Frame();
    EXPECT_EQ(start(Mouse::LEFT), (Vector2{0.7f, 0.8f}));

    Down(1, {0.1f, 0.2f});
    Frame();
    const int id = Low::InputLowerMaster::GetTouchId().front();
    EXPECT_THAT(Input::GetTouchStartPoint(id, Y), FloatEq(0.2f));
    // A disabled finger drops out of the list and loses its starting point, although it is still
    // down.
    Low::InputLowerMaster::AddDisableTouchId(id);
    Frame();
    EXPECT_THAT(Low::InputLowerMaster::GetTouchId(), IsEmpty());
    EXPECT_EQ(Input::GetTouchStartPoint(id, Y), -1.0f);
}

TEST_F(InputTest, ClicksAreAskedForByArea) {
    const Rect left{0.0f, 0.0f, 0.5f, 1.0f};
    const Rect middle{0.25f, 0.25f, 0.5f, 0.5f};
    // A key has no place, so it counts as a click when no area is named and not when one is.
    feed::SetKey(engine::input::Key::Space, true);
    Frame();
    EXPECT_TRUE(Input::IsTrigger());
    EXPECT_FALSE(Input::IsTrigger(left));
    feed::SetKey(engine::input::Key::Space, false);
    Frame();
    EXPECT_TRUE(Input::IsRelease());

    struct Case {
        Rect range;
        bool is_reverse;
        Vector2 place;
        bool is_pressed;
    };
    // The right edge is outside: 0.49 is in the left half, 0.5 isn't. middle runs from 0.25 to
    // 0.75, and reversed it takes presses at 0.1 but not at 0.5.
    for (const Case& c : {Case{left, false, {0.49f, 0.5f}, true}, Case{left, false, {0.5f, 0.5f}, false},
                          Case{middle, true, {0.1f, 0.1f}, true}, Case{middle, true, {0.5f, 0.5f}, false}}) {
        for (const bool is_mouse : {false, true}) {
            is_mouse ? Press(c.place) : Down(1, c.place);
            Frame();
            Frame();
            EXPECT_EQ(Input::IsPress(c.range, c.is_reverse), c.is_pressed) << c.place.x << " mouse " << is_mouse;
            is_mouse ? feed::SetMouseButton(MouseButton::Left, false) : Up(1, c.place);
            // Two frames let the release pass, so that the next case begins with nothing pressed.
            Frame();
            Frame();
        }
    }
}

TEST_F(InputTest, TheMouseComesAfterTheFingers) {
    EXPECT_EQ(Input::GetMouseOrTouchPosition(Mouse::LEFT, FINGER_00, X), 0.0f);
    Press({0.4f, 0.5f});
    Frame();
    EXPECT_THAT(Input::GetMouseOrTouchPosition(Mouse::LEFT, FINGER_00, X), FloatEq(0.4f));
    Down(1, {0.1f, 0.2f});
    Frame();
    EXPECT_THAT(Input::GetMouseOrTouchPosition(X), ElementsAre(FloatEq(0.1f), FloatEq(0.4f)));
    std::vector<Middle::MouseOrTouchAllInfo> all;
    ASSERT_TRUE(Input::GetMouseOrTouchAllInfo(all));
    ASSERT_EQ(all.size(), 2u);
    // The finger comes first and is new in this frame; the mouse has the id -1 and has been held
    // since the frame before.
    EXPECT_EQ(all[0].state, TRIGGER);
    EXPECT_EQ(all[1].id, -1);
    EXPECT_EQ(all[1].state, PRESS);
}

TEST_F(InputTest, TheStickFollowsPadAndDrags) {
    using Code::eKVATPADSTICKCODE::L;
    feed::MoveStick(Side::Left, {1.0f, 0.0f});
    Frame();
    EXPECT_EQ(Input::GetStick(), (Vector2{1.0f, 0.0f}));
    EXPECT_EQ(Input::GetPadStick_Float(L, Direction::LEFT), 0.0f);
    EXPECT_TRUE(Input::GetPadStick_Bool(L, Direction::RIGHT, 1.5f, 0.2f));
    // The pad's stick goes back to the centre, or it could mix with the drags below.
    feed::MoveStick(Side::Left, {});

    // A tenth of the screen's height is full deflection.
    struct Case {
        Vector2 from, to, stick;
    };
    Input::SetStickArea({0.0f, 0.0f, 0.6f, 1.0f});
    // 0.05 of the height is half of the full 0.1, hence 0.5; 0.3 is three times the full way and
    // is cut to 1. The third drag ends in the stick area but starts at 0.7, right of its edge at
    // 0.6, so it moves nothing.
    for (const Case& c :
         {Case{{0.5f, 0.5f}, {0.5f, 0.55f}, {0.0f, 0.5f}}, Case{{0.5f, 0.5f}, {0.5f, 0.8f}, {0.0f, 1.0f}},
          Case{{0.7f, 0.5f}, {0.5f, 0.5f}, {0.0f, 0.0f}}}) {
        for (const bool is_mouse : {false, true}) {
            is_mouse ? Press(c.from) : Down(1, c.from);
            // The press needs a frame of its own, so that the drag starts at from and not at to.
            Frame();
            is_mouse ? feed::MoveMouse(Pixel(c.to)) : feed::TouchMove(1, Pixel(c.to));
            Frame();
            EXPECT_LT(Distance(Input::GetStick(), c.stick), 0.001f) << c.to.y << " mouse " << is_mouse;
            is_mouse ? feed::SetMouseButton(MouseButton::Left, false) : Up(1, c.to);
            Frame();
            Frame();
        }
    }
}

TEST_F(InputTest, KeysAndButtonsHaveSeveralNames) {
    feed::SetKey(engine::input::Key::RightAlt, true);
    feed::SetKey(engine::input::Key::LeftSystem, true);
    feed::SetKey(engine::input::Key::Oem5, true);
    feed::SetPadButton(engine::input::PadButton::North, true);
    Frame();
    using Key = Code::eKVATKEYCODE;
    // Three keys answer to five names, and one pad button to three. RIGHT_ALT and ALT_GR are the
    // same key, while LEFT_ALT stays up.
    for (const Key key : {Key::RIGHT_ALT, Key::ALT_GR, Key::LEFT_META, Key::LEFT_COMMAND, Key::OEM5}) {
        EXPECT_TRUE(Input::GetKey_Bool(key, TRIGGER)) << static_cast<int>(key);
    }
    using Button = Code::eKVATPADBUTTONCODE;
    for (const Button button : {Button::NORTH, Button::Y, Button::TRIANGLE}) {
        EXPECT_TRUE(Input::GetPadButton_Bool(button, PRESS)) << static_cast<int>(button);
    }
    EXPECT_FALSE(Input::GetKey_Bool(Key::LEFT_ALT, PRESS));
    EXPECT_FALSE(Input::GetPadButton_Bool(Button::X, PRESS));
    // Asked with NONE, a pressed key gives its data with the state it is in, and an untouched key
    // gives nothing.
    EXPECT_EQ(Input::GetInputData(Key::ALT_GR, NONE)->state, TRIGGER);
    EXPECT_FALSE(Input::GetInputData(Key::A, NONE));
}

TEST_F(InputTest, TheScreenIsMeasuredInCentimetres) {
    engine::device::Data().screen_width = 1080;
    engine::device::Data().dots_per_inch = 440.0f;
    // 1080 / 440 * 2.54 = 6.2345 cm. The way back has to end at 1 again.
    EXPECT_THAT(RangeConverter::RatioXToCm(1.0f), FloatNear(6.2345f, 0.0001f));
    EXPECT_THAT(RangeConverter::CmToRatioX(RangeConverter::RatioXToCm(1.0f)), FloatEq(1.0f));
}

}  // namespace
}  // namespace kvatMiddle::Input
