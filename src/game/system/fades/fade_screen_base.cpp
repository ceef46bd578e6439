#include "game/system/fades/fade_screen_base.h"

namespace SystemFade {

void FadeScreenBase::SetFadeColor(eFadeColor color) {
    switch (color) {
        case eFadeColor::Black:
            SetFadeColor(engine::Color::kBlack);
            break;
        case eFadeColor::White:
            SetFadeColor(engine::Color::kWhite);
            break;
    }
}

void FadeScreenBase::SetFadeColor(const engine::Color& color) {
    fade_color_ = {color.r, color.g, color.b, fade_color_.a};
}

}  // namespace SystemFade
