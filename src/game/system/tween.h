#pragma once

#include <algorithm>

#include "engine/run/clock.h"

// An even movement, a frame at a time. Its last step has the rate 1 exactly:
//
//     for (Tween slide(0.3f); slide.Step(); co_await NextFrame()) lid.MoveTo(Lerp(shut, open, slide.Rate()));
//
// Stepped at the end, `!slide.IsOver(); slide.Step()`, it begins with the rate 0 instead, and leaves out the 1.
class Tween {
public:
    explicit Tween(float seconds) : _seconds(seconds) {}

    // False when it was over before.
    bool Step() {
        const bool goes_on = !IsOver();
        _time = std::min(_time + engine::clock::FrameTime(), _seconds);
        return goes_on;
    }
    bool IsOver() const { return _time >= _seconds; }
    float Rate() const { return _time / _seconds; }

private:
    float _seconds;
    float _time = 0.0f;
};
