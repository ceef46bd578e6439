#include "game/zoom/kit/waits.h"

#include "engine/run/clock.h"

namespace Zoom {

void WaitTimer::StartTimer(float seconds) {
    constexpr float kUsual = 0.75f;
    left_ = seconds > 0.0f ? seconds : kUsual;
    is_over_ = false;
}

void WaitTimer::StartFrame(int frames) {
    StartTimer(static_cast<float>(frames) * engine::clock::FrameTime());
}

void WaitTimer::TimerUpdate() {
    if (!is_over_) {
        left_ -= engine::clock::FrameTime();
        is_over_ = left_ < 0.0f;
    }
}

void WaitManager::AddWaitTime(float seconds) {
    AddWait([seconds, waited = 0.0f]() mutable {
        waited += engine::clock::FrameTime();
        return waited >= seconds;
    });
}

bool WaitManager::UpdateWait() {
    for (std::size_t i = 0; i < waits_.size();) {
        if (waits_[i]()) {
            waits_.erase(waits_.begin() + static_cast<std::ptrdiff_t>(i));
        } else {
            ++i;
        }
    }
    return waits_.empty();
}

}  // namespace Zoom
