#pragma once

#include "game/system/fades/fade_screen_base.h"

namespace SystemFade {

// How far a fade has come, in whole percent: counted in updates, so that it takes the same frames everywhere.
class FadeValue {
public:
    FadeValue() { SetFadeFrame(); }

    eFadeStatus status = eFadeStatus::None;
    int most_alpha = 100;  // percent that a covered screen shows

    void SetFadeFrame();  // the game's usual 0.3 s
    void SetFadeFrame(int frames);
    void SetFadeTime(float seconds);

    void Step();
    float Alpha() const { return static_cast<float>(most_alpha * value_ / 100) / 100.0f; }

private:
    int fps_ = 0;
    int step_ = 1;
    int value_ = 0;
};

}  // namespace SystemFade
