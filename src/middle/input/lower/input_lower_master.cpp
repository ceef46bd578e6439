/*
 * Answers questions about keyboard, mouse, pad and touches from what the engine reports at the
 * moment; just two touch settings are kept here. Codes become engine controls through a table or
 * by their number, and Answers picks the mode. A missing device gives false, zero or a negative
 * position. Every touch question goes through EnabledTouches, which hides ignored ids and may also
 * empty their list.
 */
#include "middle/input/lower/input_lower_master.h"

#include <algorithm>
#include <iterator>

#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "engine/input/input.h"
#include "middle/other_middle_data.h"

namespace kvatMiddle::Input::Low::InputLowerMaster {

using engine::Vector2;
using engine::input::Control;
using engine::input::Touch;

namespace {

struct TouchState {
    bool isMulti = true;
    std::vector<int> disableInputId;
};

engine::RunStatic<TouchState> s_touch;

constexpr Vector2 kNoPosition{-1.0f, -1.0f};

using engine::input::Key;
using enum Key;
// By eKVATKEYCODE.
constexpr Key kKeys[] = {
    // clang-format off
    Space, Enter, Tab, Backquote, Quote, Semicolon, Comma, Period, Slash, Backslash, LeftBracket, RightBracket,
    Minus, Equals,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9, Digit0,
    LeftShift, RightShift, LeftAlt, RightAlt, RightAlt, LeftCtrl, RightCtrl,
    LeftSystem, LeftSystem, LeftSystem, LeftSystem, RightSystem, RightSystem, RightSystem, RightSystem,
    ContextMenu, Escape, LeftArrow, RightArrow, UpArrow, DownArrow,
    Backspace, PageDown, PageUp, Home, End, Insert, Delete, CapsLock, NumLock, PrintScreen, ScrollLock, Pause,
    NumpadEnter, NumpadDivide, NumpadMultiply, NumpadPlus, NumpadMinus, NumpadPeriod, NumpadEquals,
    Numpad0, Numpad1, Numpad2, Numpad3, Numpad4, Numpad5, Numpad6, Numpad7, Numpad8, Numpad9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Oem1, Oem2, Oem3, Oem4, Oem5,
    // clang-format on
};
// Catches a missing or extra entry but not a wrong order: a new code needs its key at the same
// place. MAX itself is no valid index.
static_assert(std::size(kKeys) == static_cast<std::size_t>(Code::eKVATKEYCODE::MAX));

using Button = engine::input::PadButton;
// By eKVATPADBUTTONCODE.
constexpr Button kPadButtons[] = {
    // clang-format off
    Button::Up, Button::Down, Button::Left, Button::Right,
    Button::North, Button::North, Button::North,
    Button::East, Button::East, Button::East,
    Button::South, Button::South, Button::South,
    Button::West, Button::West, Button::West,
    Button::LeftStick, Button::RightStick, Button::LeftShoulder, Button::RightShoulder, Button::Start, Button::Select,
    // clang-format on
};
static_assert(std::size(kPadButtons) == static_cast<std::size_t>(Code::eKVATPADBUTTONCODE::MAX));

bool Answers(const Control& control, eKVATINPUTMODE mode) {
    switch (mode) {
        case eKVATINPUTMODE::TRIGGER:
            return control.went_down;
        case eKVATINPUTMODE::RELEASE:
            return control.came_up;
        // NONE ends up here as well and is answered like PRESS.
        default:
            return control.held;
    }
}

// An ignored touch stays ignored while any touch carries an ignored id; then all are forgotten.
std::vector<Touch> EnabledTouches() {
    std::vector<int>& ignored = s_touch->disableInputId;
    const std::vector<Touch>& all = engine::input::Touches();
    std::vector<Touch> enabled;
    std::ranges::copy_if(all, std::back_inserter(enabled),
                         [&](const Touch& touch) { return !engine::Contains(ignored, touch.id); });
    // Equal sizes mean that no touch was hidden. With 3 and 5 ignored and touches 3 and 7 present,
    // one of two is left and both ids stay; once 3 has gone, the sizes are 1 and 1 and both are
    // forgotten. An id that is added before its touch appears is therefore lost at the next
    // question.
    if (enabled.size() == all.size()) {
        ignored.clear();
    }
    return enabled;
}

template <class Answer, class Ask>
Answer AskTouch(int id, Answer none, Ask ask) {
    const std::vector<Touch> touches = EnabledTouches();
    // Points into the local list, so the answer has to be a value and not a reference to the
    // touch.
    const auto* found = engine::FindIn(touches, id, &Touch::id);
    return found != nullptr ? ask(*found) : none;
}

}  // namespace

void Initialize() {
    *s_touch = {};
}

bool GetKey(Code::eKVATKEYCODE code, eKVATINPUTMODE mode) {
    const auto* keyboard = engine::input::CurrentKeyboard();
    return keyboard != nullptr && Answers(keyboard->Get(kKeys[static_cast<std::size_t>(code)]), mode);
}

bool GetMouseButton(Code::eKVATMOUSEBUTTONCODE code, eKVATINPUTMODE mode, bool isCheckScreen) {
    const auto* mouse = engine::input::CurrentMouse();
    // The code goes to the engine by its number, so both enums must list the buttons in the same
    // order.
    if (mouse == nullptr || !Answers(mouse->Get(static_cast<engine::input::MouseButton>(code)), mode)) {
        return false;
    }
    const Vector2 position = GetMousePosition(true);
    // Both parts are tested, as GetMousePosition marks each axis on its own. With isCheckScreen a
    // release outside the screen isn't reported.
    return !isCheckScreen || (position.x >= 0.0f && position.y >= 0.0f);
}

Vector2 GetMousePosition(bool isCheckScreen) {
    const auto* mouse = engine::input::CurrentMouse();
    if (mouse == nullptr) {
        return kNoPosition;
    }
    Vector2 position = mouse->position;
    // The edge counts as inside: on 1920 by 1080, (2000, 500) gives (-1, 500) and (1920, 1080)
    // stays as it is. Without the check, a negative part needn't mean that there is no mouse.
    if (isCheckScreen) {
        if (position.x < 0.0f || position.x > OtherMiddleData::GetScreenX()) {
            position.x = -1.0f;
        }
        if (position.y < 0.0f || position.y > OtherMiddleData::GetScreenY()) {
            position.y = -1.0f;
        }
    }
    return position;
}

float GetMouseScroll() {
    const auto* mouse = engine::input::CurrentMouse();
    return mouse != nullptr ? mouse->scroll : 0.0f;
}

bool GetPadButton(Code::eKVATPADBUTTONCODE code, eKVATINPUTMODE mode) {
    const auto* pad = engine::input::CurrentPad();
    return pad != nullptr && Answers(pad->Get(kPadButtons[static_cast<std::size_t>(code)]), mode);
}

Vector2 GetPadStick(Code::eKVATPADSTICKCODE code) {
    const auto* pad = engine::input::CurrentPad();
    return pad != nullptr ? pad->sticks.at(static_cast<std::size_t>(code)) : Vector2{};
}

float GetPadTrigger(Code::eKVATPADTRIGGERCODE code) {
    const auto* pad = engine::input::CurrentPad();
    return pad != nullptr ? pad->triggers.at(static_cast<std::size_t>(code)) : 0.0f;
}

std::vector<int> GetTouchId() {
    std::vector<int> ids;
    for (const Touch& touch : EnabledTouches()) {
        ids.push_back(touch.id);
        // With multi touch off just the first enabled touch is listed. GetTouch and
        // GetTouchPosition don't look at isMulti and answer for any enabled id.
        if (!s_touch->isMulti) {
            break;
        }
    }
    return ids;
}

bool GetTouch(int id, eKVATINPUTMODE mode) {
    return AskTouch(id, false, [mode](const Touch& touch) {
        // Dresses the touch as a Control so that the mode is picked as for a button. A touch that
        // isn't there is false in every mode, RELEASE too.
        return Answers({.held = touch.in_progress, .went_down = touch.began, .came_up = touch.ended}, mode);
    });
}

Vector2 GetTouchPosition(int id) {
    return AskTouch(id, kNoPosition, [](const Touch& touch) { return touch.position; });
}

void SetMultiTouchEnable(bool isEnable) {
    s_touch->isMulti = isEnable;
}

void AddDisableTouchId(int id) {
    std::vector<int>& ignored = s_touch->disableInputId;
    // Keeps an id from standing in the list twice. Questions filter anew each time, so a touch
    // that is present now is hidden from the next one on.
    if (!engine::Contains(ignored, id)) {
        ignored.push_back(id);
    }
}

}  // namespace kvatMiddle::Input::Low::InputLowerMaster
