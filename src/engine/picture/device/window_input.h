#pragma once

#include <array>
#include <vector>

#include "engine/base/maths.h"

struct SDL_ControllerAxisEvent;
struct SDL_KeyboardEvent;
struct SDL_Window;
struct _SDL_GameController;
union SDL_Event;

namespace engine {

// Translates the window's events about keys, mouse, touches and game pads into the input's words.
class WindowInput {
public:
    explicit WindowInput(SDL_Window* window) : window_(window) {}
    ~WindowInput();
    WindowInput(const WindowInput&) = delete;
    WindowInput& operator=(const WindowInput&) = delete;

    void Handle(const SDL_Event& event);
    void LetGoOfAll();       // once the window no longer hears what is let go
    void FindLostRelease();  // after the events of each frame

private:
    Vector2 PixelAt(float x, float y) const;  // from parts of the window, origin upper left
    Vector2 MousePixel(int x, int y) const;
    void HandleWriting(const SDL_KeyboardEvent& event);
    void HandleAxis(const SDL_ControllerAxisEvent& event);

    SDL_Window* window_;
    std::vector<_SDL_GameController*> pads_;
    std::array<Vector2, 2> sticks_;
    bool has_lost_release_ = false;
};

}  // namespace engine
