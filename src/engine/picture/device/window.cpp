#include "engine/picture/device/window.h"

#include <SDL.h>

#include <memory>
#include <optional>
#include <stdexcept>
#include <string_view>

#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/device/device.h"
#include "engine/picture/device/graphics_device.h"
#include "engine/picture/device/window_input.h"
#include "engine/picture/picture.h"
#include "engine/scene/scene.h"

namespace engine::window {

namespace {

constexpr unsigned kSystems = SDL_INIT_VIDEO | SDL_INIT_GAMECONTROLLER;

class Window {
public:
    Window() = default;
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;
    ~Window() { Close(); }

    bool Open(const std::string& title);
    bool OpenHidden();
    void Close();

    bool IsShown() const { return input_.has_value(); }
    GraphicsDevice* device() const { return device_.get(); }
    bool HandleEvents();

private:
    bool Start(const std::string& title, unsigned flags);
    bool Handle(const SDL_Event& event);  // false: the window is to close
    void TellSize() const;
    void ToggleFullScreen();

    SDL_Window* window_ = nullptr;
    std::unique_ptr<GraphicsDevice> device_;
    std::optional<WindowInput> input_;
    bool is_minimised_ = false;
    bool has_failed_ = false;
};

RunStatic<Window> s_window;

bool Window::Open(const std::string& title) {
    Close();
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");  // a finger is a touch and nothing else
    if (!Start(title, SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI)) {
        return false;
    }
    // Without a display SDL falls back on a driver that shows nothing. Only those who ask for it want that.
    const std::string_view driver = SDL_GetCurrentVideoDriver();
    if ((driver == "offscreen" || driver == "dummy") && SDL_getenv("SDL_VIDEODRIVER") == nullptr) {
        ReportError("There is no display to open a window on.");
        Close();
        return false;
    }
    input_.emplace(window_);
    SDL_SetWindowMinimumSize(window_, 320, 180);
    SDL_GL_SetSwapInterval(1);
    TellSize();
    float dots_per_inch = 0.0f;
    if (SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window_), &dots_per_inch, nullptr, nullptr) == 0 &&
        dots_per_inch > 0.0f) {
        device::Data().dots_per_inch = dots_per_inch;
    }
    return true;
}

bool Window::OpenHidden() {
    if (has_failed_) {
        return false;
    }
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // nobody reads the events in which signals would end up
    SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
    has_failed_ = !Start("", SDL_WINDOW_HIDDEN);
    SDL_ResetHint(SDL_HINT_VIDEODRIVER);
    SDL_ResetHint(SDL_HINT_NO_SIGNAL_HANDLERS);
    return !has_failed_;
}

bool Window::Start(const std::string& title, unsigned flags) {
    try {
        const auto check = [](bool success) {
            if (!success) {
                throw std::runtime_error(SDL_GetError());
            }
        };
        check(SDL_InitSubSystem(kSystems) == 0);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
        window_ = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED,
                                   picture::ScreenWidth(), picture::ScreenHeight(), SDL_WINDOW_OPENGL | flags);
        check(window_ != nullptr);
        device_ = std::make_unique<GraphicsDevice>(window_);
        return true;
    } catch (const std::exception& error) {
        ReportError(std::string("Nothing can be drawn: ") + error.what());
        Close();
        return false;
    }
}

void Window::Close() {
    input_.reset();
    device_.reset();
    if (window_ != nullptr) {
        SDL_DestroyWindow(window_);
        window_ = nullptr;
    }
    SDL_QuitSubSystem(SDL_WasInit(kSystems));
}

void Window::TellSize() const {
    SDL_GL_GetDrawableSize(window_, &device::Data().screen_width, &device::Data().screen_height);
}

void Window::ToggleFullScreen() {
    const bool is_full = (SDL_GetWindowFlags(window_) & SDL_WINDOW_FULLSCREEN) != 0;
    SDL_SetWindowFullscreen(window_, is_full ? 0 : SDL_WINDOW_FULLSCREEN_DESKTOP);
}

bool Window::Handle(const SDL_Event& event) {
    if (event.type == SDL_QUIT) {
        return false;
    }
    if (event.type == SDL_WINDOWEVENT) {
        switch (event.window.event) {
            case SDL_WINDOWEVENT_SIZE_CHANGED:
                TellSize();
                break;
            case SDL_WINDOWEVENT_MINIMIZED:
                is_minimised_ = true;
                world::TellSuspended(true);
                break;
            case SDL_WINDOWEVENT_RESTORED:
                if (is_minimised_) {
                    is_minimised_ = false;
                    world::TellSuspended(false);
                }
                break;
            default:
                break;
        }
        return true;
    }
    if (event.type == SDL_KEYDOWN) {
        const bool is_alt_enter =
            event.key.keysym.scancode == SDL_SCANCODE_RETURN && (event.key.keysym.mod & KMOD_ALT) != 0;
        if (event.key.keysym.scancode == SDL_SCANCODE_F11 || is_alt_enter) {
            if (event.key.repeat == 0) {
                ToggleFullScreen();
            }
            return true;
        }
    }
    input_->Handle(event);
    return true;
}

bool Window::HandleEvents() {
    SDL_Event event;
    while (SDL_PollEvent(&event) != 0 || (is_minimised_ && SDL_WaitEvent(&event) != 0)) {
        if (!Handle(event)) {
            return false;
        }
    }
    return true;
}

}  // namespace

bool Open(const std::string& title) {
    return s_window->Open(title);
}

bool IsOpen() {
    return s_window.Exists() && s_window->IsShown();
}

bool HandleEvents() {
    return !IsOpen() || s_window->HandleEvents();
}

GraphicsDevice* Device() {
    if (s_window->device() == nullptr && !s_window->OpenHidden()) {
        return nullptr;
    }
    return s_window->device();
}

}  // namespace engine::window
