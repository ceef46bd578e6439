#pragma once

#include "game/system/fades/fade_screen_base.h"

namespace SystemFade {

// One caller's handle to the screen's only fade. It brings its own colour, kind and duration, and the last kick wins:
//
//     fade_.KickFadeOut(FadeScreenClient::eFadeColor::Black);
//     ...
//     if (fade_.GetFadeStatus() == eFadeStatus::FadeOutHOLD) { ... fade_.KickFadeIn(); }
class FadeScreenClient final : public FadeScreenBase {
public:
    // Asked each frame: the end of a fade-in shows for one frame only.
    eFadeStatus GetFadeStatus() const;

    void SetFadeTime(float seconds) { fade_time_ = seconds; }  // 0: the game's usual 0.3 s

    void KickFadeOut();
    void KickFadeOut(eFadeColor color);
    void KickFadeIn();
    // Covers the screen at once; a fade-in comes next.
    void ReadyFadeIn();
    void ReadyFadeIn(eFadeColor color);

private:
    void HandOver() const;
    void SetManagerTime() const;

    float fade_time_ = 0.0f;
};

}  // namespace SystemFade
