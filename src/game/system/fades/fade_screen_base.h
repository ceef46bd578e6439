#pragma once

#include "engine/base/maths.h"
#include "engine/base/tracked.h"

namespace SystemFade {

enum class eFadeStatus {
    None,
    FadeOutRUN,
    FadeOutEND,
    FadeOutHOLD,  // the screen is covered
    FadeInRUN,
    FadeInEND,  // for one frame
};

enum class eFadeEvent { None, FadeOutEND, FadeInST, FadeInEND, FadeRunning };

// What covers the screen, and in which colour.
class FadeScreenBase : public engine::Tracked {
public:
    enum class eFadeColor { Black, White };
    enum class eFadeType {
        Solid,
        Movie,
        Obj3D,  // the loading scene
        Sprite,
    };

    // Alpha belongs to the fade itself: no colour changes it.
    void SetFadeColor(eFadeColor color);
    void SetFadeColor(const engine::Color& color);
    void SetFadeType(eFadeType type) { fade_type_ = type; }

    const engine::Color& FadeColor() const { return fade_color_; }
    eFadeType FadeType() const { return fade_type_; }

private:
    engine::Color fade_color_{0.0f, 0.0f, 0.0f, 0.0f};
    eFadeType fade_type_ = eFadeType::Solid;
};

}  // namespace SystemFade
