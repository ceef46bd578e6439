#pragma once

#include <vector>

#include "engine/base/callback.h"

// For who asks every frame whether it may go on, instead of waiting in a task. Today's close-ups all use tasks.

namespace Zoom {

class WaitTimer {
public:
    void StartTimer(float seconds);  // 0.75 s when that is none
    void StartFrame(int frames);
    void TimerUpdate();  // in every frame
    bool GetIsFinish() const { return is_over_; }

private:
    float left_ = 0.0f;
    bool is_over_ = true;
};

// Waits until each of several conditions has been true.
class WaitManager {
public:
    void AddWait(engine::Callback<bool()> condition) { waits_.push_back(std::move(condition)); }
    void AddWaitTime(float seconds);
    // Asks each that is left, once, and answers whether none is left then.
    bool UpdateWait();

private:
    std::vector<engine::Callback<bool()>> waits_;
};

}  // namespace Zoom
