#include "game/home/swipe.h"

#include <utility>

#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/input/game_input_manager.h"

namespace Home {

namespace GameInputManager = Game::Common::GameInputManager;

namespace {

bool IsOnScreen(float x) {
    return x >= 0.0f && x < 1.0f;
}

float InWorld(float x) {
    return OrthoCamera::OrthoCameraController::Camera()->ViewportToWorld({x, 0.0f, 0.0f}).x;
}

}  // namespace

float Swipe::Step(bool is_area_touched) {
    if (!is_running_) {
        const std::vector<engine::Vector2> touches = GameInputManager::GetPressPosition();
        if (is_area_touched && !touches.empty()) {
            is_running_ = true;
            start_ = touches.front().x;
            distance_ = 0.0f;
        }
        return 0.0f;
    }
    if (GameInputManager::IsRelease() || !GameInputManager::IsPress()) {
        is_running_ = false;
        return 0.0f;
    }
    const float before = std::exchange(distance_, DistanceFromStart());
    return before - distance_;
}

float Swipe::DistanceFromStart() const {
    const std::vector<engine::Vector2> touches = GameInputManager::GetPressPosition();
    if (touches.empty() || !IsOnScreen(touches.front().x) || !IsOnScreen(start_)) {
        return 0.0f;
    }
    return InWorld(touches.front().x) - InWorld(start_);
}

}  // namespace Home
