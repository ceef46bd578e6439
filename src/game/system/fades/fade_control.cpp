#include "game/system/fades/fade_control.h"

namespace SystemFade {

void FadeControl::Setup(engine::SpriteRenderer* sprite_renderer) {
    sprite_renderer_ = sprite_renderer;
    InitParam();
}

// Only a new alpha is shown: between fades the sprite's colour belongs to others.
void FadeControl::FadeUpdate() {
    const float shown = value_.Alpha();
    value_.Step();
    if (value_.Alpha() != shown && sprite_renderer_) {
        sprite_renderer_->color = {1.0f, 1.0f, 1.0f, value_.Alpha()};
    }
}

}  // namespace SystemFade
