#pragma once

#include "game/system/tween.h"
#include "game/zoom/kit/prop.h"

namespace FldStg::Fnl {

// A part of a close-up on its straight way to another place. Step it in every frame.
class Glide {
public:
    void Start(Zoom::Prop& part, engine::Vector2 goal, float seconds) {
        part_ = &part;
        from_ = part.Place().xy();
        goal_ = goal;
        time_ = Tween(seconds);
    }

    bool IsMoving() const { return static_cast<bool>(part_); }

    void Step() {
        if (!part_) {
            return;
        }
        time_.Step();
        const engine::Vector2 place = time_.IsOver() ? goal_ : from_ + (goal_ - from_) * time_.Rate();
        part_->MoveTo(place.x, place.y);
        if (time_.IsOver()) {
            part_ = nullptr;
        }
    }

private:
    engine::Ref<Zoom::Prop> part_;
    engine::Vector2 from_;
    engine::Vector2 goal_;
    Tween time_{0.0f};
};

}  // namespace FldStg::Fnl
