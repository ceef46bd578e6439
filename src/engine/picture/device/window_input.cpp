#include "engine/picture/device/window_input.h"

#include <SDL.h>

#include <algorithm>
#include <optional>
#include <string>
#include <utility>

#include "engine/base/lists.h"
#include "engine/device/device.h"
#include "engine/input/input.h"

namespace engine {

namespace {

using input::Key;
using input::MouseButton;
using input::PadButton;
using input::Side;

// Runs of keys that follow each other in both lists.
struct KeyRun {
    SDL_Scancode first;
    SDL_Scancode last;
    Key key;
};
constexpr KeyRun kKeyRuns[] = {
    {SDL_SCANCODE_A, SDL_SCANCODE_Z, Key::A},
    {SDL_SCANCODE_1, SDL_SCANCODE_0, Key::Digit1},
    {SDL_SCANCODE_F1, SDL_SCANCODE_F12, Key::F1},
    {SDL_SCANCODE_KP_1, SDL_SCANCODE_KP_9, Key::Numpad1},
    {SDL_SCANCODE_KP_0, SDL_SCANCODE_KP_0, Key::Numpad0},
    {SDL_SCANCODE_SPACE, SDL_SCANCODE_SPACE, Key::Space},
    {SDL_SCANCODE_RETURN, SDL_SCANCODE_RETURN, Key::Enter},
    {SDL_SCANCODE_TAB, SDL_SCANCODE_TAB, Key::Tab},
    {SDL_SCANCODE_GRAVE, SDL_SCANCODE_GRAVE, Key::Backquote},
    {SDL_SCANCODE_APOSTROPHE, SDL_SCANCODE_APOSTROPHE, Key::Quote},
    {SDL_SCANCODE_SEMICOLON, SDL_SCANCODE_SEMICOLON, Key::Semicolon},
    {SDL_SCANCODE_COMMA, SDL_SCANCODE_COMMA, Key::Comma},
    {SDL_SCANCODE_PERIOD, SDL_SCANCODE_PERIOD, Key::Period},
    {SDL_SCANCODE_SLASH, SDL_SCANCODE_SLASH, Key::Slash},
    {SDL_SCANCODE_BACKSLASH, SDL_SCANCODE_BACKSLASH, Key::Backslash},
    {SDL_SCANCODE_LEFTBRACKET, SDL_SCANCODE_LEFTBRACKET, Key::LeftBracket},
    {SDL_SCANCODE_RIGHTBRACKET, SDL_SCANCODE_RIGHTBRACKET, Key::RightBracket},
    {SDL_SCANCODE_MINUS, SDL_SCANCODE_MINUS, Key::Minus},
    {SDL_SCANCODE_EQUALS, SDL_SCANCODE_EQUALS, Key::Equals},
    {SDL_SCANCODE_LSHIFT, SDL_SCANCODE_LSHIFT, Key::LeftShift},
    {SDL_SCANCODE_RSHIFT, SDL_SCANCODE_RSHIFT, Key::RightShift},
    {SDL_SCANCODE_LALT, SDL_SCANCODE_LALT, Key::LeftAlt},
    {SDL_SCANCODE_RALT, SDL_SCANCODE_RALT, Key::RightAlt},
    {SDL_SCANCODE_LCTRL, SDL_SCANCODE_LCTRL, Key::LeftCtrl},
    {SDL_SCANCODE_RCTRL, SDL_SCANCODE_RCTRL, Key::RightCtrl},
    {SDL_SCANCODE_LGUI, SDL_SCANCODE_LGUI, Key::LeftSystem},
    {SDL_SCANCODE_RGUI, SDL_SCANCODE_RGUI, Key::RightSystem},
    {SDL_SCANCODE_APPLICATION, SDL_SCANCODE_APPLICATION, Key::ContextMenu},
    {SDL_SCANCODE_ESCAPE, SDL_SCANCODE_ESCAPE, Key::Escape},
    {SDL_SCANCODE_LEFT, SDL_SCANCODE_LEFT, Key::LeftArrow},
    {SDL_SCANCODE_RIGHT, SDL_SCANCODE_RIGHT, Key::RightArrow},
    {SDL_SCANCODE_UP, SDL_SCANCODE_UP, Key::UpArrow},
    {SDL_SCANCODE_DOWN, SDL_SCANCODE_DOWN, Key::DownArrow},
    {SDL_SCANCODE_BACKSPACE, SDL_SCANCODE_BACKSPACE, Key::Backspace},
    {SDL_SCANCODE_PAGEDOWN, SDL_SCANCODE_PAGEDOWN, Key::PageDown},
    {SDL_SCANCODE_PAGEUP, SDL_SCANCODE_PAGEUP, Key::PageUp},
    {SDL_SCANCODE_HOME, SDL_SCANCODE_HOME, Key::Home},
    {SDL_SCANCODE_END, SDL_SCANCODE_END, Key::End},
    {SDL_SCANCODE_INSERT, SDL_SCANCODE_INSERT, Key::Insert},
    {SDL_SCANCODE_DELETE, SDL_SCANCODE_DELETE, Key::Delete},
    {SDL_SCANCODE_CAPSLOCK, SDL_SCANCODE_CAPSLOCK, Key::CapsLock},
    {SDL_SCANCODE_NUMLOCKCLEAR, SDL_SCANCODE_NUMLOCKCLEAR, Key::NumLock},
    {SDL_SCANCODE_PRINTSCREEN, SDL_SCANCODE_PRINTSCREEN, Key::PrintScreen},
    {SDL_SCANCODE_SCROLLLOCK, SDL_SCANCODE_SCROLLLOCK, Key::ScrollLock},
    {SDL_SCANCODE_PAUSE, SDL_SCANCODE_PAUSE, Key::Pause},
    {SDL_SCANCODE_KP_ENTER, SDL_SCANCODE_KP_ENTER, Key::NumpadEnter},
    {SDL_SCANCODE_KP_DIVIDE, SDL_SCANCODE_KP_DIVIDE, Key::NumpadDivide},
    {SDL_SCANCODE_KP_MULTIPLY, SDL_SCANCODE_KP_MULTIPLY, Key::NumpadMultiply},
    {SDL_SCANCODE_KP_PLUS, SDL_SCANCODE_KP_PLUS, Key::NumpadPlus},
    {SDL_SCANCODE_KP_MINUS, SDL_SCANCODE_KP_MINUS, Key::NumpadMinus},
    {SDL_SCANCODE_KP_PERIOD, SDL_SCANCODE_KP_PERIOD, Key::NumpadPeriod},
    {SDL_SCANCODE_KP_EQUALS, SDL_SCANCODE_KP_EQUALS, Key::NumpadEquals},
    {SDL_SCANCODE_NONUSBACKSLASH, SDL_SCANCODE_NONUSBACKSLASH, Key::Oem1},
    {SDL_SCANCODE_INTERNATIONAL1, SDL_SCANCODE_INTERNATIONAL4, Key::Oem2},
};

std::optional<Key> KeyOf(SDL_Scancode code) {
    for (const KeyRun& run : kKeyRuns) {
        if (code >= run.first && code <= run.last) {
            return static_cast<Key>(static_cast<int>(run.key) + (code - run.first));
        }
    }
    return std::nullopt;
}

// What they write beside letters.
struct WritingKey {
    SDL_Keycode key;
    char typed;
};
constexpr WritingKey kWritingKeys[] = {
    {SDLK_BACKSPACE, '\b'},         {SDLK_RETURN, '\n'},
    {SDLK_KP_ENTER, '\n'},          {SDLK_DELETE, input::kTypedDelete},
    {SDLK_LEFT, input::kTypedLeft}, {SDLK_RIGHT, input::kTypedRight},
    {SDLK_HOME, input::kTypedHome}, {SDLK_END, input::kTypedEnd},
};

// A layout without Latin letters still has a V: by its place.
bool IsPaste(const SDL_Keysym& key) {
    const bool is_latin = key.sym < 128;
    return (key.mod & KMOD_CTRL) != 0 && (is_latin ? key.sym == SDLK_v : key.scancode == SDL_SCANCODE_V);
}

// A worn stick that nobody touches may rest a little off its middle.
Vector2 PushOf(Vector2 stick) {
    return stick.Length() < 0.25f ? Vector2{} : stick;
}

std::optional<MouseButton> MouseButtonOf(int button) {
    switch (button) {
        case SDL_BUTTON_LEFT:
            return MouseButton::Left;
        case SDL_BUTTON_MIDDLE:
            return MouseButton::Middle;
        case SDL_BUTTON_RIGHT:
            return MouseButton::Right;
        case SDL_BUTTON_X1:
            return MouseButton::Back;
        case SDL_BUTTON_X2:
            return MouseButton::Forward;
        default:
            return std::nullopt;
    }
}

std::optional<PadButton> PadButtonOf(int button) {
    switch (button) {
        case SDL_CONTROLLER_BUTTON_DPAD_UP:
            return PadButton::Up;
        case SDL_CONTROLLER_BUTTON_DPAD_DOWN:
            return PadButton::Down;
        case SDL_CONTROLLER_BUTTON_DPAD_LEFT:
            return PadButton::Left;
        case SDL_CONTROLLER_BUTTON_DPAD_RIGHT:
            return PadButton::Right;
        case SDL_CONTROLLER_BUTTON_Y:
            return PadButton::North;
        case SDL_CONTROLLER_BUTTON_B:
            return PadButton::East;
        case SDL_CONTROLLER_BUTTON_A:
            return PadButton::South;
        case SDL_CONTROLLER_BUTTON_X:
            return PadButton::West;
        case SDL_CONTROLLER_BUTTON_LEFTSTICK:
            return PadButton::LeftStick;
        case SDL_CONTROLLER_BUTTON_RIGHTSTICK:
            return PadButton::RightStick;
        case SDL_CONTROLLER_BUTTON_LEFTSHOULDER:
            return PadButton::LeftShoulder;
        case SDL_CONTROLLER_BUTTON_RIGHTSHOULDER:
            return PadButton::RightShoulder;
        case SDL_CONTROLLER_BUTTON_START:
            return PadButton::Start;
        case SDL_CONTROLLER_BUTTON_BACK:
            return PadButton::Select;
        default:
            return std::nullopt;
    }
}

}  // namespace

WindowInput::~WindowInput() {
    for (SDL_GameController* pad : pads_) {
        SDL_GameControllerClose(pad);
    }
}

Vector2 WindowInput::PixelAt(float x, float y) const {
    const device::Device& device = device::Data();
    return {x * static_cast<float>(device.screen_width), (1.0f - y) * static_cast<float>(device.screen_height)};
}

Vector2 WindowInput::MousePixel(int x, int y) const {
    int width = 1;
    int height = 1;
    SDL_GetWindowSize(window_, &width, &height);
    // The middle of the pixel that the mouse points at.
    return PixelAt((static_cast<float>(x) + 0.5f) / static_cast<float>(width),
                   (static_cast<float>(y) + 0.5f) / static_cast<float>(height));
}

void WindowInput::HandleAxis(const SDL_ControllerAxisEvent& event) {
    const float value = std::max(static_cast<float>(event.value) / 32767.0f, -1.0f);
    switch (event.axis) {
        case SDL_CONTROLLER_AXIS_LEFTX:
            sticks_[0].x = value;
            return input::feed::MoveStick(Side::Left, PushOf(sticks_[0]));
        case SDL_CONTROLLER_AXIS_LEFTY:
            sticks_[0].y = -value;
            return input::feed::MoveStick(Side::Left, PushOf(sticks_[0]));
        case SDL_CONTROLLER_AXIS_RIGHTX:
            sticks_[1].x = value;
            return input::feed::MoveStick(Side::Right, PushOf(sticks_[1]));
        case SDL_CONTROLLER_AXIS_RIGHTY:
            sticks_[1].y = -value;
            return input::feed::MoveStick(Side::Right, PushOf(sticks_[1]));
        case SDL_CONTROLLER_AXIS_TRIGGERLEFT:
            return input::feed::PullTrigger(Side::Left, value);
        case SDL_CONTROLLER_AXIS_TRIGGERRIGHT:
            return input::feed::PullTrigger(Side::Right, value);
        default:
            return;
    }
}

void WindowInput::HandleWriting(const SDL_KeyboardEvent& event) {
    if (IsPaste(event.keysym)) {
        char* text = SDL_GetClipboardText();
        std::string line = text;
        SDL_free(text);
        std::erase_if(line, [](unsigned char byte) { return byte < ' ' || byte == input::kTypedDelete; });
        input::feed::TypeText(line);
    } else if (const auto* key = FindIn(kWritingKeys, event.keysym.sym, &WritingKey::key)) {
        input::feed::TypeText({&key->typed, 1});
    }
}

// The library misses the mouse's button coming up while the window is minimised. It takes it for held from then on, and
// keeps the next press to itself.
void WindowInput::FindLostRelease() {
    if ((SDL_GetMouseState(nullptr, nullptr) & SDL_BUTTON_LMASK) != 0 &&
        (SDL_GetGlobalMouseState(nullptr, nullptr) & SDL_BUTTON_LMASK) == 0) {
        has_lost_release_ = true;
    }
}

void WindowInput::LetGoOfAll() {
    sticks_ = {};
    input::feed::LetGoOfAll();
}

void WindowInput::Handle(const SDL_Event& event) {
    switch (event.type) {
        case SDL_TEXTINPUT:
            input::feed::TypeText(event.text.text);
            break;
        case SDL_KEYDOWN:
            HandleWriting(event.key);
            [[fallthrough]];
        case SDL_KEYUP:
            if (const std::optional<Key> key = KeyOf(event.key.keysym.scancode); key && event.key.repeat == 0) {
                input::feed::SetKey(*key, event.type == SDL_KEYDOWN);
            }
            break;
        case SDL_MOUSEMOTION:
            input::feed::MoveMouse(MousePixel(event.motion.x, event.motion.y));
            break;
        case SDL_MOUSEBUTTONDOWN:
        case SDL_MOUSEBUTTONUP:
            input::feed::MoveMouse(MousePixel(event.button.x, event.button.y));
            if (event.button.button == SDL_BUTTON_LEFT && std::exchange(has_lost_release_, false)) {
                input::feed::SetMouseButton(MouseButton::Left, true);  // only the end of this click was reported
            }
            if (const std::optional<MouseButton> button = MouseButtonOf(event.button.button)) {
                input::feed::SetMouseButton(*button, event.type == SDL_MOUSEBUTTONDOWN);
            }
            break;
        case SDL_MOUSEWHEEL:
            input::feed::ScrollMouse(event.wheel.preciseY);
            break;
        case SDL_FINGERDOWN:
            input::feed::TouchDown(event.tfinger.fingerId, PixelAt(event.tfinger.x, event.tfinger.y));
            break;
        case SDL_FINGERMOTION:
            input::feed::TouchMove(event.tfinger.fingerId, PixelAt(event.tfinger.x, event.tfinger.y));
            break;
        case SDL_FINGERUP:
            input::feed::TouchUp(event.tfinger.fingerId, PixelAt(event.tfinger.x, event.tfinger.y));
            break;
        case SDL_CONTROLLERDEVICEADDED:
            if (SDL_GameController* pad = SDL_GameControllerOpen(event.cdevice.which)) {
                pads_.push_back(pad);
                input::feed::ConnectPad(true);
            }
            break;
        case SDL_CONTROLLERDEVICEREMOVED:
            if (SDL_GameController* pad = SDL_GameControllerFromInstanceID(event.cdevice.which)) {
                std::erase(pads_, pad);
                SDL_GameControllerClose(pad);
                input::feed::ConnectPad(!pads_.empty());
            }
            break;
        case SDL_CONTROLLERBUTTONDOWN:
        case SDL_CONTROLLERBUTTONUP:
            if (const std::optional<PadButton> button = PadButtonOf(event.cbutton.button)) {
                input::feed::SetPadButton(*button, event.type == SDL_CONTROLLERBUTTONDOWN);
            }
            break;
        case SDL_CONTROLLERAXISMOTION:
            HandleAxis(event.caxis);
            break;
        default:
            break;
    }
}

}  // namespace engine
