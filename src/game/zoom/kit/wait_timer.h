#pragma once

#include "engine/run/clock.h"

namespace Zoom {

// Counts seconds down for a step machine that updates it every frame. It is finished until it is started.
class WaitTimer {
public:
    void StartTimer(float time = 0.0f) {
        timer = time > 0.0f ? time : kUsualSeconds;
        isFinish = false;
    }
    void StartFrame(int frame) { StartTimer(static_cast<float>(frame) * engine::clock::FrameTime()); }

    void TimerUpdate() {
        if (!isFinish) {
            timer -= engine::clock::FrameTime();
            isFinish = timer < 0.0f;
        }
    }
    bool GetIsFinish() const { return isFinish; }

private:
    static constexpr float kUsualSeconds = 0.75f;

    float timer = 0.0f;
    bool isFinish = true;
};

}  // namespace Zoom
