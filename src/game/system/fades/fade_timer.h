#pragma once

#include <algorithm>

#include "engine/run/clock.h"

namespace SystemFade {

// How much of something is shown while it fades in or out, by the game's clock. The fade of the whole screen counts in
// percent instead: see FadeValue.
class FadeTimer {
public:
    FadeTimer(float seconds, bool is_shown) : seconds_(seconds) { SetShown(is_shown); }

    void SetShown(bool is_shown) { passed_ = is_shown ? seconds_ : 0.0f; }

    // A frame of the way; true at its end.
    bool FadeIn() {
        passed_ = std::min(passed_ + engine::clock::FrameTime(), seconds_);
        return passed_ == seconds_;
    }
    bool FadeOut() {
        passed_ = std::max(passed_ - engine::clock::FrameTime(), 0.0f);
        return passed_ == 0.0f;
    }

    float Alpha() const { return passed_ / seconds_; }

private:
    float seconds_;
    float passed_;
};

}  // namespace SystemFade
