#include "engine/picture/device/window.h"

#include <SDL.h>
#include <signal.h>

#include "engine/input/input.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::Field;

struct WindowTest : RunTest {
    void SetUp() override {
        setenv("SDL_VIDEODRIVER", "offscreen", 1);
        window::Open("test");
        window::HandleEvents();
    }
    void TearDown() override { unsetenv("SDL_VIDEODRIVER"); }

    static SDL_Event Push(SDL_Event event) {
        SDL_PushEvent(&event);
        return event;
    }
    static void PushKey(SDL_EventType type, SDL_Scancode code, SDL_Keymod modifiers = KMOD_NONE,
                        SDL_Keycode letter = SDLK_UNKNOWN) {
        SDL_Event event{};
        event.key = {.type = static_cast<Uint32>(type),
                     .timestamp = 0,
                     .windowID = 0,
                     .state = 0,
                     .repeat = 0,
                     .padding2 = 0,
                     .padding3 = 0,
                     .keysym = {code, letter != SDLK_UNKNOWN ? letter : SDL_GetKeyFromScancode(code),
                                static_cast<Uint16>(modifiers), 0}};
        Push(event);
    }
};

TEST_F(WindowTest, AClosedTerminalClosesTheWindow) {
    raise(SIGHUP);
    EXPECT_FALSE(window::HandleEvents());
}

TEST_F(WindowTest, WhatHappensInTheWindowIsTheInputOfTheNextFrame) {
    SDL_Event event{};
    event.type = SDL_MOUSEBUTTONDOWN;
    event.button.button = SDL_BUTTON_LEFT;
    event.button.x = 100;
    event.button.y = 10;
    Push(event);
    event = {};
    event.type = SDL_FINGERDOWN;
    event.tfinger.fingerId = 77;
    event.tfinger.x = 0.25f;
    event.tfinger.y = 0.25f;
    Push(event);
    event = {};
    event.type = SDL_CONTROLLERAXISMOTION;
    event.caxis.axis = SDL_CONTROLLER_AXIS_LEFTY;
    event.caxis.value = -32768;
    Push(event);
    event.caxis.value = 4096;
    for (const auto axis : {SDL_CONTROLLER_AXIS_LEFTX, SDL_CONTROLLER_AXIS_RIGHTX}) {  // the right one only rests so
        event.caxis.axis = axis;
        Push(event);
    }
    PushKey(SDL_KEYDOWN, SDL_SCANCODE_0);
    PushKey(SDL_KEYDOWN, SDL_SCANCODE_BACKSPACE);
    PushKey(SDL_KEYDOWN, SDL_SCANCODE_RETURN, KMOD_LALT);  // full screen, and no key of the game's
    EXPECT_TRUE(window::HandleEvents());
    Step();

    const input::Mouse* mouse = input::CurrentMouse();
    ASSERT_NE(mouse, nullptr);
    EXPECT_EQ(mouse->position, (Vector2{100.5f, 565.5f}));
    EXPECT_TRUE(mouse->Get(input::MouseButton::Left).went_down);
    EXPECT_THAT(input::Touches(), ElementsAre(Field(&input::Touch::position, Vector2{256.0f, 432.0f})));
    ASSERT_NE(input::CurrentPad(), nullptr);
    EXPECT_THAT(input::CurrentPad()->sticks, ElementsAre(Vector2{0.125f, 1.0f}, Vector2{}));
    const input::Keyboard* keyboard = input::CurrentKeyboard();
    ASSERT_NE(keyboard, nullptr);
    EXPECT_TRUE(keyboard->Get(input::Key::Digit0).held);
    EXPECT_FALSE(keyboard->Get(input::Key::Enter).held);
    EXPECT_EQ(input::TypedText(), "\b");
}

TEST_F(WindowTest, WhatIsHeldIsLetGoWhenNobodyWouldHearIt) {
    PushKey(SDL_KEYDOWN, SDL_SCANCODE_A);
    SDL_Event event{};
    event.type = SDL_MOUSEBUTTONDOWN;
    event.button.button = SDL_BUTTON_LEFT;
    Push(event);
    event = {};
    event.type = SDL_FINGERDOWN;
    Push(event);
    window::HandleEvents();
    Step();
    event = {};
    event.type = SDL_WINDOWEVENT;
    event.window.event = SDL_WINDOWEVENT_FOCUS_LOST;
    Push(event);
    window::HandleEvents();
    Step();
    EXPECT_TRUE(input::CurrentKeyboard()->Get(input::Key::A).came_up);
    EXPECT_TRUE(input::CurrentMouse()->Get(input::MouseButton::Left).came_up);
    EXPECT_THAT(input::Touches(), ElementsAre(Field(&input::Touch::ended, true)));
}

TEST_F(WindowTest, PastesOnEveryLayout) {
    struct Case {
        SDL_Scancode place;
        SDL_Keycode letter;
        const char* typed;
    };
    SDL_SetClipboardText("AB\n12");
    for (const Case& c : {Case{SDL_SCANCODE_V, SDLK_v, "AB12"}, Case{SDL_SCANCODE_V, 0x43c, "AB12"},       // Cyrillic
                          Case{SDL_SCANCODE_PERIOD, SDLK_v, "AB12"}, Case{SDL_SCANCODE_V, SDLK_k, ""}}) {  // Dvorak
        PushKey(SDL_KEYDOWN, c.place, KMOD_LCTRL, c.letter);
        window::HandleEvents();
        Step();
        EXPECT_EQ(input::TypedText(), c.typed) << c.letter;
    }
}

TEST_F(WindowTest, ClosingEndsTheGame) {
    SDL_Event event{};
    event.type = SDL_QUIT;
    Push(event);
    EXPECT_FALSE(window::HandleEvents());
}

}  // namespace
}  // namespace engine
