#pragma once

#include "engine/run/clock.h"
#include "game/zoom/kit/prop.h"

namespace FldStg::Fnl {

// A part of a close-up on its straight way to another place. Step it in every frame.
class Glide {
public:
    void Start(Zoom::Prop& part, engine::Vector2 goal, float seconds) {
        part_ = &part;
        from_ = part.Place().xy();
        goal_ = goal;
        seconds_ = seconds;
        gone_ = 0.0f;
    }

    bool IsMoving() const { return static_cast<bool>(part_); }

    void Step() {
        if (!part_) {
            return;
        }
        gone_ += engine::clock::FrameTime();
        const bool has_arrived = gone_ >= seconds_;
        const engine::Vector2 place = has_arrived ? goal_ : from_ + (goal_ - from_) * (gone_ / seconds_);
        part_->MoveTo(place.x, place.y);
        if (has_arrived) {
            part_ = nullptr;
        }
    }

private:
    engine::Ref<Zoom::Prop> part_;
    engine::Vector2 from_;
    engine::Vector2 goal_;
    float seconds_ = 0.0f;
    float gone_ = 0.0f;
};

}  // namespace FldStg::Fnl
