#pragma once

#include <array>
#include <cstdint>
#include <string>
#include <string_view>
#include <vector>

#include "engine/base/enum_key.h"
#include "engine/base/maths.h"

// The state of all input devices, fixed for the frame: two queries agree. A device may be missing or come later.
//
//     if (const input::Keyboard* keyboard = input::CurrentKeyboard()) { keyboard->Get(input::Key::A).held ... }
//
// What happens on the devices is fed from outside, by the window or by a script, and shows in the next frame.
// Positions are in pixels from the lower left corner of the screen.

namespace engine::input {

// The keys of a keyboard by their place on it.
enum class Key {
    // clang-format off
    Space, Enter, Tab, Backquote, Quote, Semicolon, Comma, Period, Slash, Backslash, LeftBracket, RightBracket,
    Minus, Equals,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9, Digit0,
    LeftShift, RightShift, LeftAlt, RightAlt, LeftCtrl, RightCtrl, LeftSystem, RightSystem, ContextMenu, Escape,
    LeftArrow, RightArrow, UpArrow, DownArrow, Backspace, PageDown, PageUp, Home, End, Insert, Delete,
    CapsLock, NumLock, PrintScreen, ScrollLock, Pause,
    NumpadEnter, NumpadDivide, NumpadMultiply, NumpadPlus, NumpadMinus, NumpadPeriod, NumpadEquals,
    Numpad0, Numpad1, Numpad2, Numpad3, Numpad4, Numpad5, Numpad6, Numpad7, Numpad8, Numpad9,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Oem1, Oem2, Oem3, Oem4, Oem5,
    // clang-format on
    Count
};
const EnumType& EnumTypeOf(Key);

enum class MouseButton { Left, Middle, Right, Back, Forward, Count };

enum class PadButton {
    // clang-format off
    Up, Down, Left, Right, North, East, South, West, LeftStick, RightStick, LeftShoulder, RightShoulder, Start, Select,
    // clang-format on
    Count
};
const EnumType& EnumTypeOf(PadButton);

enum class Side { Left, Right, Count };

// A control changes once in a frame; what it does faster shows in the next ones. So no quick click of a mouse is
// missed, nor seen where the mouse has gone since.
struct Control {
    bool held = false;
    bool went_down = false;
    bool came_up = false;
};

template <class Code>
struct Controls {
    std::array<Control, static_cast<std::size_t>(Code::Count)> all;

    const Control& Get(Code code) const { return all[static_cast<std::size_t>(code)]; }
};

struct Keyboard : Controls<Key> {};

struct Mouse : Controls<MouseButton> {
    Vector2 position;     // may lie outside the screen
    float scroll = 0.0f;  // up is positive; of this frame
};

struct GamePad : Controls<PadButton> {
    std::array<Vector2, 2> sticks;       // by Side; each axis -1..1, up is positive
    std::array<float, 2> triggers = {};  // by Side; 0..1
};

// A touch that begins and ends between two frames is drawn out over two, so that no tap is lost.
struct Touch {
    int id = 0;  // never used again in the same run
    Vector2 position;
    bool began = false;
    bool in_progress = false;  // also in its first frame, no longer in its last
    bool ended = false;
};

const Keyboard* CurrentKeyboard();
const Mouse* CurrentMouse();
const GamePad* CurrentPad();
// Those that began and those that ended in this frame included, in the order in which they began.
const std::vector<Touch>& Touches();
// Not allowed: a finger is ignored that goes down while another is on the screen. One that goes down as the other
// lifts begins its touch in the frame after that one's end.
void AllowMultiTouch(bool allowed);
// What was written in this frame, in UTF-8: "\b" takes a character back, "\n" ends the line. These move in it, and take
// the next character away.
const std::string& TypedText();
inline constexpr char kTypedLeft = '\x1c';
inline constexpr char kTypedRight = '\x1d';
inline constexpr char kTypedHome = '\x1e';
inline constexpr char kTypedEnd = '\x1f';
inline constexpr char kTypedDelete = '\x7f';

// What the devices report. Any report connects its device.
namespace feed {

void ConnectKeyboard(bool connected);
void ConnectPad(bool connected);

void SetKey(Key key, bool down);
void SetMouseButton(MouseButton button, bool down);
void MoveMouse(Vector2 position);
void ScrollMouse(float lines);
void TypeText(std::string_view text);
void SetPadButton(PadButton button, bool down);
void MoveStick(Side side, Vector2 value);
void PullTrigger(Side side, float value);

// `finger` is any number that the device gives a finger while it is down.
void TouchDown(std::int64_t finger, Vector2 position);
void TouchMove(std::int64_t finger, Vector2 position);
void TouchUp(std::int64_t finger, Vector2 position);

// Nobody will report what is let go from here on: all that is held comes up, and pointers do so off the screen, where
// it means nothing.
void LetGoOfAll();

}  // namespace feed

void BeginFrame();  // called by the frame: fixes the state of all devices

}  // namespace engine::input
