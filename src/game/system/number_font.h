#pragma once

#include <array>
#include <span>
#include <string_view>
#include <variant>
#include <vector>

#include "catalogue/ids.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/graphic.h"

// Numbers drawn with one sprite for each digit. The screen has loaded the digits before it makes the number:
//
//     CmnNumberObject medals;
//     medals.SetRenderers(renderers);  // the ones first, then the tens
//     medals.SetNumber(45);
//
// There is no minus sign, and what doesn't fit shows as all nines.

namespace NumberFont {

using Digits = std::array<kvatRsrc::RsrcSprite::eID, 10>;

// A digit's place: in the scene or on a canvas.
using DigitPlace = std::variant<engine::Ref<engine::SpriteRenderer>, engine::Ref<engine::ui::Image>>;

class NumberObject : public engine::Tracked {
public:
    // The sprites of the digits 0 to 9.
    explicit NumberObject(const Digits& numID, bool isFillZero = false);

    void SetRenderers(std::span<engine::SpriteRenderer* const> renderers) { Bind(renderers); }
    void SetRenderers(std::span<engine::ui::Image* const> renderers) { Bind(renderers); }
    void SetRenderers(engine::SpriteRenderer* renderer) { SetRenderers(std::span(&renderer, 1)); }
    void SetRenderers(engine::ui::Image* renderer) { SetRenderers(std::span(&renderer, 1)); }
    // Objects below the root, the ones first. What is missing is left out.
    void FindRenderers(const engine::SceneObject& root, std::initializer_list<std::string_view> names);

    void SetNumber(int setNum);

private:
    template <class Renderer>
    void Bind(std::span<Renderer* const> renderers) {
        aryPlaces.clear();
        for (Renderer* renderer : renderers) {
            aryPlaces.emplace_back(engine::Ref<Renderer>(renderer));
        }
    }

    std::array<engine::SpritePtr, 10> numFont;
    std::vector<DigitPlace> aryPlaces;  // the ones first
    bool bIsFillZero;                   // leading zeros are drawn
};

class CmnNumberObject : public NumberObject {
public:
    using NumberObject::NumberObject;
    CmnNumberObject();
};

struct LergeNumberObject : CmnNumberObject {
    explicit LergeNumberObject(bool isFillZero);
};
struct SmallNumberObject : CmnNumberObject {
    explicit SmallNumberObject(bool isFillZero);
};
struct SmallEffectNumberObject : CmnNumberObject {
    explicit SmallEffectNumberObject(bool isFillZero);
};

}  // namespace NumberFont
