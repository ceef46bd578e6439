#pragma once

#include "engine/picture/sprite_renderer.h"
#include "game/system/fades/fade_value.h"

namespace SystemFade {

// Fades a single sprite as the screen is faded.
class FadeControl final : public engine::Tracked {
public:
    void Setup(engine::SpriteRenderer* sprite_renderer);
    void InitParam() { value_ = FadeValue(); }

    void KickFadeOut() { value_.status = eFadeStatus::FadeOutRUN; }
    void KickFadeIn() { value_.status = eFadeStatus::FadeInRUN; }
    void FadeUpdate();

    void SetFadeFrame() { value_.SetFadeFrame(); }
    void SetFadeFrame(int frames) { value_.SetFadeFrame(frames); }
    void SetFadeTime(float seconds) { value_.SetFadeTime(seconds); }

    eFadeStatus FadeStatus() const { return value_.status; }

private:
    FadeValue value_;
    engine::Ref<engine::SpriteRenderer> sprite_renderer_;
};

}  // namespace SystemFade
