#include "game/system/number_font.h"

#include <algorithm>
#include <cstdint>
#include <cstdlib>

#include "catalogue/rsrc_sprite.h"
#include "middle/resource/resource_manager.h"

namespace NumberFont {

using engine::Ref;
using engine::SpritePtr;
using kvatRsrc::RsrcSprite::eID;

namespace {

// Ten digits that follow each other in the catalogue.
Digits DigitsFrom(eID zero) {
    Digits digits;
    for (std::size_t i = 0; i < digits.size(); ++i) {
        digits[i] = static_cast<eID>(static_cast<std::size_t>(zero) + i);
    }
    return digits;
}

void Show(const Ref<engine::SpriteRenderer>& place, const SpritePtr& sprite) {
    if (place) {
        place->sprite = sprite;
    }
}

void Show(const Ref<engine::ui::Image>& place, const SpritePtr& sprite) {
    if (place) {
        place->sprite = sprite;
        place->SetEnabled(sprite != nullptr);  // without a sprite it would be a plain rectangle
    }
}

}  // namespace

NumberObject::NumberObject(const Digits& numID, bool isFillZero) : bIsFillZero(isFillZero) {
    std::ranges::transform(numID, numFont.begin(),
                           [](eID id) { return kvatMiddle::ResourceManager::GetLoadedResource(id); });
}

void NumberObject::FindRenderers(const engine::SceneObject& root, std::initializer_list<std::string_view> names) {
    aryPlaces.clear();
    for (const std::string_view name : names) {
        if (auto* image = root.GetBelow<engine::ui::Image>(name)) {
            aryPlaces.emplace_back(Ref<engine::ui::Image>(image));
        } else if (auto* renderer = root.GetBelow<engine::SpriteRenderer>(name)) {
            aryPlaces.emplace_back(Ref<engine::SpriteRenderer>(renderer));
        }
    }
}

void NumberObject::SetNumber(int setNum) {
    std::int64_t most = 0;
    for (std::size_t i = 0; i < aryPlaces.size() && most < INT32_MAX; ++i) {
        most = most * 10 + 9;
    }
    std::int64_t rest = std::min(std::abs(std::int64_t{setNum}), most);  // this place and those before it
    for (std::size_t i = 0; i < aryPlaces.size(); ++i, rest /= 10) {
        const bool is_blank = rest == 0 && i > 0 && !bIsFillZero;
        const SpritePtr sprite = is_blank ? nullptr : numFont[rest % 10];
        std::visit([&](const auto& place) { Show(place, sprite); }, aryPlaces[i]);
    }
}

CmnNumberObject::CmnNumberObject() : NumberObject(DigitsFrom(eID::spr1000fnt0)) {}
LergeNumberObject::LergeNumberObject(bool isFillZero) : CmnNumberObject(DigitsFrom(eID::spr1000fntL0), isFillZero) {}
SmallNumberObject::SmallNumberObject(bool isFillZero) : CmnNumberObject(DigitsFrom(eID::spr1000fntS0), isFillZero) {}
SmallEffectNumberObject::SmallEffectNumberObject(bool isFillZero)
    : CmnNumberObject(DigitsFrom(eID::spr1000fntSeff0), isFillZero) {}

}  // namespace NumberFont
