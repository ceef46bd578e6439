#pragma once

namespace Home {

// A finger that wipes sideways over a flat page. It begins on an area of the page's choice, and may then go anywhere.
class Swipe {
public:
    // Once a frame: how far the finger has gone to the LEFT since the last one, in units of the world.
    float Step(bool is_area_touched);

    bool IsRunning() const { return is_running_; }

private:
    float DistanceFromStart() const;

    bool is_running_ = false;
    float start_ = 0.0f;     // as a part of the screen's width
    float distance_ = 0.0f;  // from there, as of the last frame
};

}  // namespace Home
