#include "engine/picture/device/window.h"

#include <SDL.h>
#include <signal.h>

#include <algorithm>
#include <cmath>
#include <memory>
#include <optional>
#include <stdexcept>
#include <string_view>
#include <utility>

#include "engine/audio/audio.h"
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

constexpr Uint64 kUntilDark = 10 * 60 * 1000;  // milliseconds without a touch

class Window {
public:
    Window() = default;
    Window(const Window&) = delete;
    Window& operator=(const Window&) = delete;
    ~Window() { Close(); }

    void Open(const std::string& title);
    bool OpenHidden();
    void Close();
    void SetIcon(const Image& icon) const;
    void Hide();

    bool IsShown() const { return input_.has_value(); }
    GraphicsDevice* device() const { return device_.get(); }
    bool HandleEvents();

private:
    void Create(const std::string& title, SDL_Point size, unsigned flags);
    bool Handle(const SDL_Event& event);  // false: the window is to close
    void HandleWindow(const SDL_WindowEvent& event);
    void TellSize() const;
    bool IsFullScreen() const { return (SDL_GetWindowFlags(window_) & SDL_WINDOW_FULLSCREEN) != 0; }
    void SetFullScreen(bool is_full);
    void ComeBackOnScreen();

    SDL_Window* window_ = nullptr;
    std::unique_ptr<GraphicsDevice> device_;
    std::optional<WindowInput> input_;
    Uint64 last_touch_ = 0;  // of anything that the player has
    bool is_minimised_ = false;
    bool was_maximised_ = false;  // before it filled the screen
    bool has_failed_ = false;
};

RunStatic<Window> s_window;

void Check(bool success) {
    if (!success) {
        throw std::runtime_error(SDL_GetError());
    }
}

SDL_Point GameSize() {
    return {picture::ScreenWidth(), picture::ScreenHeight()};
}

// Whole multiples of the game's size, with some room left for the window's title. Smaller where not even one fits.
SDL_Point FirstSize() {
    SDL_Rect display{};
    const SDL_Point size = GameSize();
    if (SDL_GetDisplayUsableBounds(0, &display) != 0 || SDL_RectEmpty(&display) != 0) {
        return size;
    }
    const double fitting = std::min(static_cast<double>(display.w) / size.x, 0.9 * display.h / size.y);
    const double times = fitting < 1.0 ? fitting : std::floor(fitting);
    return {static_cast<int>(size.x * times), static_cast<int>(size.y * times)};
}

// Without a display SDL falls back on a driver that shows nothing. Only those who ask for it want that.
bool HasDisplay() {
    const char* driver = SDL_GetCurrentVideoDriver();
    const std::string_view name = driver != nullptr ? driver : "dummy";
    return (name != "offscreen" && name != "dummy") || SDL_getenv("SDL_VIDEODRIVER") != nullptr;
}

bool IsTouched(const SDL_Event& event) {
    return event.type >= SDL_KEYDOWN && event.type < SDL_CLIPBOARDUPDATE && event.type != SDL_JOYAXISMOTION &&
           event.type != SDL_CONTROLLERAXISMOTION;  // a stick may tremble by itself
}

// The library takes SIGTERM for the wish to close the window. So it is when the terminal is closed in which the game
// was started, unless it was told to outlive that.
void EndWithTerminal() {
    if (signal(SIGHUP, [](int) { raise(SIGTERM); }) == SIG_IGN) {
        signal(SIGHUP, SIG_IGN);
    }
}

void Window::Open(const std::string& title) {
    Close();
    // A click that brings the window to the front counts as well.
    SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1");
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");  // a finger is a touch and nothing else
    SDL_SetHint(SDL_HINT_APP_NAME, title.c_str());  // what the desktop calls who keeps the screen lit
    if (SDL_InitSubSystem(kSystems) != 0 || !HasDisplay()) {
        Close();
        throw std::runtime_error("There is no display to open a window on. Without one the game runs with --headless.");
    }
    try {
        Create(title, FirstSize(), SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    } catch (const std::exception& error) {
        Close();
        throw std::runtime_error(std::string("The game can't draw on this machine. ") + error.what());
    }
    EndWithTerminal();
    input_.emplace(window_);
    SDL_SetWindowMinimumSize(window_, 320, 180);
    SDL_GL_SetSwapInterval(1);
    TellSize();
    float dots_per_inch = 0.0f;
    if (SDL_GetDisplayDPI(SDL_GetWindowDisplayIndex(window_), &dots_per_inch, nullptr, nullptr) == 0 &&
        dots_per_inch > 0.0f) {
        device::Data().dots_per_inch = dots_per_inch;
    }
}

bool Window::OpenHidden() {
    if (has_failed_) {
        return false;
    }
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");  // nobody reads the events in which signals would end up
    SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
    try {
        Check(SDL_InitSubSystem(kSystems) == 0);
        Create("", GameSize(), SDL_WINDOW_HIDDEN);
    } catch (const std::exception& error) {
        ReportError(std::string("Nothing can be drawn: ") + error.what());
        Close();
        has_failed_ = true;
    }
    SDL_ResetHint(SDL_HINT_VIDEODRIVER);
    SDL_ResetHint(SDL_HINT_NO_SIGNAL_HANDLERS);
    return !has_failed_;
}

void Window::Create(const std::string& title, SDL_Point size, unsigned flags) {
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
    window_ = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, size.x, size.y,
                               SDL_WINDOW_OPENGL | flags);
    Check(window_ != nullptr);
    device_ = std::make_unique<GraphicsDevice>(window_);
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

void Window::SetIcon(const Image& icon) const {
    SDL_Surface* surface = SDL_CreateRGBSurfaceWithFormatFrom(const_cast<std::uint8_t*>(icon.pixels.data()), icon.width,
                                                              icon.height, 32, icon.width * 4, SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(window_, surface);
    SDL_FreeSurface(surface);
}

void Window::Hide() {
    SDL_HideWindow(window_);
    audio::SetDevicePaused(true);
}

void Window::TellSize() const {
    SDL_GL_GetDrawableSize(window_, &device::Data().screen_width, &device::Data().screen_height);
}

void Window::SetFullScreen(bool is_full) {
    if (is_full) {
        was_maximised_ = (SDL_GetWindowFlags(window_) & SDL_WINDOW_MAXIMIZED) != 0;
    }
    SDL_SetWindowFullscreen(window_, is_full ? SDL_WINDOW_FULLSCREEN_DESKTOP : 0);
    if (!is_full) {
        ComeBackOnScreen();
        if (was_maximised_) {
            SDL_MaximizeWindow(window_);
        }
    }
}

// The display that it was on may have been unplugged or switched off. The library still lists one that is off, but
// nothing of that is usable.
void Window::ComeBackOnScreen() {
    SDL_Rect window{};
    SDL_GetWindowPosition(window_, &window.x, &window.y);
    SDL_GetWindowSize(window_, &window.w, &window.h);
    const SDL_Point middle{window.x + window.w / 2, window.y + window.h / 2};
    int lit = 0;
    for (int i = SDL_GetNumVideoDisplays() - 1; i >= 0; --i) {
        SDL_Rect display{};
        if (SDL_GetDisplayUsableBounds(i, &display) == 0 && SDL_RectEmpty(&display) == 0) {
            if (SDL_PointInRect(&middle, &display) != 0) {
                return;
            }
            lit = i;
        }
    }
    SDL_SetWindowPosition(window_, SDL_WINDOWPOS_CENTERED_DISPLAY(lit), SDL_WINDOWPOS_CENTERED_DISPLAY(lit));
}

void Window::HandleWindow(const SDL_WindowEvent& event) {
    switch (event.event) {
        case SDL_WINDOWEVENT_SIZE_CHANGED:
            return TellSize();
        case SDL_WINDOWEVENT_FOCUS_LOST:
            return input_->LetGoOfAll();
        case SDL_WINDOWEVENT_MINIMIZED:
            is_minimised_ = true;
            input_->LetGoOfAll();
            SDL_EnableScreenSaver();
            audio::SetDevicePaused(true);
            return world::TellSuspended(true);
        case SDL_WINDOWEVENT_RESTORED:
            if (std::exchange(is_minimised_, false)) {
                audio::SetDevicePaused(false);
                world::TellSuspended(false);
            }
            return;
        default:
            return;
    }
}

bool Window::Handle(const SDL_Event& event) {
    if (IsTouched(event)) {
        last_touch_ = SDL_GetTicks64();
    }
    if (event.type == SDL_QUIT) {
        return false;
    }
    if (event.type == SDL_WINDOWEVENT) {
        HandleWindow(event.window);
        return true;
    }
    if (event.type == SDL_DISPLAYEVENT && event.display.event == SDL_DISPLAYEVENT_DISCONNECTED) {
        ComeBackOnScreen();
        return true;
    }
    if (event.type == SDL_KEYDOWN) {
        const bool is_alt_enter =
            event.key.keysym.scancode == SDL_SCANCODE_RETURN && (event.key.keysym.mod & KMOD_ALT) != 0;
        if (event.key.keysym.scancode == SDL_SCANCODE_F11 || is_alt_enter) {
            if (event.key.repeat == 0) {
                SetFullScreen(!IsFullScreen());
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
    input_->FindLostRelease();
    SDL_GetTicks64() - last_touch_ < kUntilDark ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
    return true;
}

}  // namespace

void Open(const std::string& title) {
    s_window->Open(title);
}

bool IsOpen() {
    return s_window.Exists() && s_window->IsShown();
}

void SetIcon(const Image& icon) {
    if (IsOpen()) {
        s_window->SetIcon(icon);
    }
}

void Hide() {
    if (IsOpen()) {
        s_window->Hide();
    }
}

void ShowMessage(const std::string& title, const std::string& text) {
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, title.c_str(), text.c_str(), nullptr);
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
