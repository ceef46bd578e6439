#include "engine/input/input.h"

#include <algorithm>
#include <functional>
#include <optional>

#include "engine/base/lists.h"
#include "engine/base/run_static.h"

namespace engine::input {

namespace {

struct Devices {
    std::optional<Keyboard> keyboard;
    std::optional<Mouse> mouse;
    std::optional<GamePad> pad;
    std::vector<Touch> touches;
    std::string typed_text;
};

struct State {
    Devices frame;                                     // what everybody sees
    Devices next;                                      // what is fed, for the next frame
    std::vector<std::function<void()>> late;           // comes after that
    std::vector<std::optional<std::int64_t>> fingers;  // of next.touches, by index; none when it was lifted
    int last_touch_id = 0;
    bool allows_multi_touch = true;
};

RunStatic<State> s_state;

template <class Device>
Device& Connected(std::optional<Device>& device) {
    return device ? *device : device.emplace();
}

template <class Device>
void Connect(std::optional<Device>& device, bool connected) {
    if (connected) {
        Connected(device);
    } else {
        device.reset();
    }
}

bool HasChanged(const Control& control) {
    return control.went_down || control.came_up;
}

template <class Device, class Code>
void Set(std::optional<Device> Devices::*device, Code code, bool down) {
    Control& control = Connected(s_state->next.*device).all.at(static_cast<std::size_t>(code));
    if (HasChanged(control)) {
        s_state->late.push_back([=] {
            if (s_state->next.*device) {
                Set(device, code, down);
            }
        });
    } else if (control.held != down) {  // a held key repeats its report
        control.held = down;
        (down ? control.went_down : control.came_up) = true;
    }
}

template <class Code>
void ForgetEdges(Controls<Code>& controls) {
    for (Control& control : controls.all) {
        control.went_down = control.came_up = false;
    }
}

template <class Device, class Code>
void LetGo(std::optional<Device> Devices::*device, Code count) {
    for (int code = 0; s_state->next.*device && code < static_cast<int>(count); ++code) {
        Set(device, static_cast<Code>(code), false);
    }
}

// The touch that the finger is making, none when it isn't down.
Touch* TouchOf(std::int64_t finger) {
    const auto& fingers = s_state->fingers;
    const auto found = std::ranges::find(fingers, finger);
    return found != fingers.end() ? &s_state->next.touches[found - fingers.begin()] : nullptr;
}

// A touch that nobody has seen begin stays until then where it was made.
void Move(Touch& touch, Vector2 position) {
    if (!touch.began) {
        touch.position = position;
        return;
    }
    s_state->late.push_back([id = touch.id, position] {
        if (Touch* moved = FindIn(s_state->next.touches, id, &Touch::id)) {
            Move(*moved, position);
        }
    });
}

template <class Device>
const Device* OrNone(const std::optional<Device>& device) {
    return device ? &*device : nullptr;
}

}  // namespace

const Keyboard* CurrentKeyboard() {
    return OrNone(s_state->frame.keyboard);
}
const Mouse* CurrentMouse() {
    return OrNone(s_state->frame.mouse);
}
const GamePad* CurrentPad() {
    return OrNone(s_state->frame.pad);
}
const std::vector<Touch>& Touches() {
    return s_state->frame.touches;
}

const std::string& TypedText() {
    return s_state->frame.typed_text;
}

void AllowMultiTouch(bool allowed) {
    s_state->allows_multi_touch = allowed;
}

void BeginFrame() {
    State& state = *s_state;
    Devices& next = state.next;
    state.frame = next;
    next.typed_text.clear();
    if (next.keyboard) {
        ForgetEdges(*next.keyboard);
    }
    if (next.mouse) {
        ForgetEdges(*next.mouse);
        next.mouse->scroll = 0.0f;
    }
    if (next.pad) {
        ForgetEdges(*next.pad);
    }
    if (!state.allows_multi_touch && next.touches.size() > 1) {
        state.frame.touches.resize(1);  // the others wait for their turn
    }
    for (std::size_t i = state.frame.touches.size(); i-- > 0;) {
        if (std::exchange(next.touches[i].began, false)) {
            state.frame.touches[i].in_progress = true;  // the end of a very quick one waits for the next frame
            state.frame.touches[i].ended = false;
        } else if (next.touches[i].ended) {
            next.touches.erase(next.touches.begin() + static_cast<std::ptrdiff_t>(i));
            state.fingers.erase(state.fingers.begin() + static_cast<std::ptrdiff_t>(i));
        }
    }
    for (const std::function<void()>& report : std::exchange(state.late, {})) {
        report();
    }
}

namespace feed {

void ConnectKeyboard(bool connected) {
    Connect(s_state->next.keyboard, connected);
}
void ConnectPad(bool connected) {
    Connect(s_state->next.pad, connected);
}

void SetKey(Key key, bool down) {
    Set(&Devices::keyboard, key, down);
}
void SetMouseButton(MouseButton button, bool down) {
    Set(&Devices::mouse, button, down);
}
void MoveMouse(Vector2 position) {
    Mouse& mouse = Connected(s_state->next.mouse);
    if (std::ranges::any_of(mouse.all, HasChanged)) {  // a click stays where it was made
        s_state->late.push_back([position] { MoveMouse(position); });
    } else {
        mouse.position = position;
    }
}
void ScrollMouse(float lines) {
    Connected(s_state->next.mouse).scroll += lines;
}
void TypeText(std::string_view text) {
    s_state->next.typed_text += text;
}
void SetPadButton(PadButton button, bool down) {
    Set(&Devices::pad, button, down);
}
void MoveStick(Side side, Vector2 value) {
    Connected(s_state->next.pad).sticks.at(static_cast<std::size_t>(side)) = value;
}
void PullTrigger(Side side, float value) {
    Connected(s_state->next.pad).triggers.at(static_cast<std::size_t>(side)) = value;
}

void TouchDown(std::int64_t finger, Vector2 position) {
    TouchUp(finger, position);  // a device that lost the end of the last touch
    const auto is_down = [](const auto& other) { return other.has_value(); };
    if (!s_state->allows_multi_touch && std::ranges::any_of(s_state->fingers, is_down)) {
        return;
    }
    s_state->next.touches.push_back({++s_state->last_touch_id, position, true, true, false});
    s_state->fingers.push_back(finger);
}

void TouchMove(std::int64_t finger, Vector2 position) {
    if (Touch* touch = TouchOf(finger)) {
        Move(*touch, position);
    }
}

void TouchUp(std::int64_t finger, Vector2 position) {
    if (Touch* touch = TouchOf(finger)) {
        Move(*touch, position);
        *std::ranges::find(s_state->fingers, finger) = std::nullopt;
        touch->in_progress = false;
        touch->ended = true;
    }
}

void LetGoOfAll() {
    constexpr Vector2 kOffScreen{-1.0f, -1.0f};
    Devices& next = s_state->next;
    LetGo(&Devices::keyboard, Key::Count);
    if (next.mouse) {
        MoveMouse(kOffScreen);
        LetGo(&Devices::mouse, MouseButton::Count);
    }
    if (next.pad) {
        LetGo(&Devices::pad, PadButton::Count);
        next.pad->sticks = {};
        next.pad->triggers = {};
    }
    for (const std::optional<std::int64_t> finger : std::vector(s_state->fingers)) {
        if (finger) {
            TouchUp(*finger, kOffScreen);
        }
    }
}

}  // namespace feed

namespace {

// clang-format off
constexpr EnumName kKeyNames[] = {
#define KEY(name) {#name, static_cast<std::int32_t>(Key::name)}
    KEY(Space), KEY(Enter), KEY(Tab), KEY(Backquote), KEY(Quote), KEY(Semicolon), KEY(Comma), KEY(Period),
    KEY(Slash), KEY(Backslash), KEY(LeftBracket), KEY(RightBracket), KEY(Minus), KEY(Equals),
    KEY(A), KEY(B), KEY(C), KEY(D), KEY(E), KEY(F), KEY(G), KEY(H), KEY(I), KEY(J), KEY(K), KEY(L), KEY(M),
    KEY(N), KEY(O), KEY(P), KEY(Q), KEY(R), KEY(S), KEY(T), KEY(U), KEY(V), KEY(W), KEY(X), KEY(Y), KEY(Z),
    KEY(Digit1), KEY(Digit2), KEY(Digit3), KEY(Digit4), KEY(Digit5), KEY(Digit6), KEY(Digit7), KEY(Digit8),
    KEY(Digit9), KEY(Digit0),
    KEY(LeftShift), KEY(RightShift), KEY(LeftAlt), KEY(RightAlt), KEY(LeftCtrl), KEY(RightCtrl), KEY(LeftSystem),
    KEY(RightSystem), KEY(ContextMenu), KEY(Escape),
    KEY(LeftArrow), KEY(RightArrow), KEY(UpArrow), KEY(DownArrow), KEY(Backspace), KEY(PageDown), KEY(PageUp),
    KEY(Home), KEY(End), KEY(Insert), KEY(Delete),
    KEY(CapsLock), KEY(NumLock), KEY(PrintScreen), KEY(ScrollLock), KEY(Pause),
    KEY(NumpadEnter), KEY(NumpadDivide), KEY(NumpadMultiply), KEY(NumpadPlus), KEY(NumpadMinus),
    KEY(NumpadPeriod), KEY(NumpadEquals), KEY(Numpad0), KEY(Numpad1), KEY(Numpad2), KEY(Numpad3), KEY(Numpad4),
    KEY(Numpad5), KEY(Numpad6), KEY(Numpad7), KEY(Numpad8), KEY(Numpad9),
    KEY(F1), KEY(F2), KEY(F3), KEY(F4), KEY(F5), KEY(F6), KEY(F7), KEY(F8), KEY(F9), KEY(F10), KEY(F11), KEY(F12),
    KEY(Oem1), KEY(Oem2), KEY(Oem3), KEY(Oem4), KEY(Oem5),
#undef KEY
};
constexpr EnumName kPadButtonNames[] = {
#define BUTTON(name) {#name, static_cast<std::int32_t>(PadButton::name)}
    BUTTON(Up), BUTTON(Down), BUTTON(Left), BUTTON(Right), BUTTON(North), BUTTON(East), BUTTON(South),
    BUTTON(West), BUTTON(LeftStick), BUTTON(RightStick), BUTTON(LeftShoulder), BUTTON(RightShoulder),
    BUTTON(Start), BUTTON(Select),
#undef BUTTON
};
// clang-format on
static_assert(std::size(kKeyNames) == static_cast<std::size_t>(Key::Count));
static_assert(std::size(kPadButtonNames) == static_cast<std::size_t>(PadButton::Count));

constexpr EnumType kKeyType{"engine.input.Key", kKeyNames};
constexpr EnumType kPadButtonType{"engine.input.PadButton", kPadButtonNames};

}  // namespace

const EnumType& EnumTypeOf(Key) {
    return kKeyType;
}
const EnumType& EnumTypeOf(PadButton) {
    return kPadButtonType;
}

}  // namespace engine::input
