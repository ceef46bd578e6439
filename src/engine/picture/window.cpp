/*
 * Owns the one SDL window and the graphics device that draws into it. Open makes a visible window;
 * Device falls back to a hidden offscreen one when there is no device yet, so pictures can be
 * taken without a display. Both go through Window::Start, which closes what was there before, so
 * device pointers from earlier calls die with it.
 */
#include "engine/picture/window.h"

#include <SDL.h>

#include <memory>
#include <stdexcept>

#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/picture/graphics_device.h"
#include "engine/picture/picture.h"

namespace engine::window {

namespace {

struct Window {
    ~Window() { Close(); }

    // Without a driver's name the best one for this display is taken.
    bool Start(const std::string& title, unsigned flags, const char* driver);
    void Close();

    SDL_Window* window = nullptr;
    std::unique_ptr<GraphicsDevice> device;
    bool is_shown = false;
    // Set when the hidden window couldn't be made, so that Device doesn't try and log the same
    // error at each call.
    bool has_failed = false;
};

RunStatic<Window> s_window;

bool Window::Start(const std::string& title, unsigned flags, const char* driver) {
    Close();
    if (driver != nullptr) {
        // Override priority puts this driver above one named in the environment.
        SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, driver, SDL_HINT_OVERRIDE);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // nobody reads the events in which signals would end up
    }
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    const bool has_video = SDL_InitSubSystem(SDL_INIT_VIDEO) == 0;
    // The driver's choice counts for this start; a later one without a name must not inherit it.
    SDL_ResetHint(SDL_HINT_VIDEODRIVER);
    try {
        if (!has_video) {
            throw std::runtime_error(SDL_GetError());
        }
        // The attributes have to be set before the window is created.
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
        window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                  picture::ScreenWidth(), picture::ScreenHeight(), SDL_WINDOW_OPENGL | flags);
        if (window == nullptr) {
            throw std::runtime_error(SDL_GetError());
        }
        device = std::make_unique<GraphicsDevice>(window);
        return true;
    } catch (const std::exception& error) {
        ReportError(std::string("Pictures can't be drawn: ") + error.what());
        // Takes down whatever was reached, be it a window without a device or just the video
        // system.
        Close();
        return false;
    }
}

void Window::Close() {
    // The device was built on the window, so it goes first.
    device.reset();
    if (window != nullptr) {
        SDL_DestroyWindow(window);
        window = nullptr;
    }
    // Skipped when video never started or is closed already, which lets Close be called
    // repeatedly.
    if (SDL_WasInit(SDL_INIT_VIDEO) != 0) {
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }
}

}  // namespace

bool Open(const std::string& title) {
    s_window->is_shown = s_window->Start(title, SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI, nullptr);
    return s_window->is_shown;
}

bool IsOpen() {
    return s_window.Exists() && s_window->is_shown;
}

bool HandleEvents() {
    return true;
}

GraphicsDevice* Device() {
    Window& window = *s_window;
    // A device from Open is used as it is. After a failed Open there is none, and the hidden
    // window gets its chance.
    if (window.device == nullptr && !window.has_failed) {
        window.has_failed = !window.Start("", SDL_WINDOW_HIDDEN, "offscreen");
    }
    return window.device.get();
}

}  // namespace engine::window
