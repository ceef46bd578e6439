#pragma once

#include <algorithm>

#include "engine/run/clock.h"

// Seconds that run down with the frames in which somebody asks:
//
//     wait_.Start(0.5f);
//     ...
//     if (wait_.RunsOut()) { ... }
class Countdown {
public:
    void Start(float seconds) { left_ = length_ = seconds; }

    // Takes this frame's time off; true once less than nothing is left.
    bool RunsOut() {
        left_ -= engine::clock::FrameTime();
        return left_ < 0.0f;
    }
    float Progress() const { return std::clamp(1.0f - left_ / length_, 0.0f, 1.0f); }

private:
    float length_ = 1.0f;
    float left_ = 0.0f;
};
