#include "tests/driver/looks.h"

#include <algorithm>
#include <cstdio>

#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/graphic.h"
#include "game/zoom/input_touch_object.h"
#include "game/zoom/zoom_window_control.h"
#include "standin/art/pictures.h"
#include "standin/drawings/drawn_objects.h"
#include "tests/driver/driver.h"
#include "tests/driver/things.h"

namespace driver {

using namespace engine;

namespace {

// How much of a touch area lies within another, from 0 to 1.
float ShareWithin(const Collider2D& area, const Collider2D& other) {
    constexpr int kSamples = 24;
    const Bounds box = area.WorldBounds();
    const Vector2 step = box.Size().xy() / kSamples;
    int own = 0;
    int shared = 0;
    for (int column = 0; column < kSamples; ++column) {
        for (int row = 0; row < kSamples; ++row) {
            const Vector2 point = box.Min().xy() + Vector2{step.x * (static_cast<float>(column) + 0.5f),
                                                           step.y * (static_cast<float>(row) + 0.5f)};
            own += area.HoldsPoint(point) ? 1 : 0;
            shared += area.HoldsPoint(point) && other.HoldsPoint(point) ? 1 : 0;
        }
    }
    return static_cast<float>(shared) / static_cast<float>(std::max(own, 1));
}

bool CutIntoEachOther(const Collider2D& one, const Collider2D& other) {
    constexpr float kBrushes = 0.1f;
    constexpr float kLiesWithin = 0.8f;
    const float share = std::max(ShareWithin(one, other), ShareWithin(other, one));
    return share > kBrushes && share < kLiesWithin;
}

std::vector<const Collider2D*> TouchAreasOf(Zoom::ZoomContentBase& content) {
    std::vector<const Collider2D*> areas;
    if (auto* touched = dynamic_cast<Zoom::IZoomContentInputTouch*>(&content)) {
        for (const auto& touch : touched->GetListTouchObject()) {
            if (touch && touch->_collider && touch->_collider->object().Get<standin::MeantToOverlap>() == nullptr) {
                areas.push_back(touch->_collider.get());
            }
        }
    }
    return areas;
}

const Sprite* SpriteShownBy(const SceneObject& object) {
    if (const auto* renderer = object.Get<SpriteRenderer>(); renderer != nullptr && renderer->IsEnabled()) {
        return renderer->sprite.get();
    }
    const auto* image = object.Get<ui::Image>();
    return image != nullptr && image->IsEnabled() ? image->sprite.get() : nullptr;
}

}  // namespace

void Looks::CheckCloseUp() {
    const Zoom::ZoomWindowControl& window = Zoom::ZoomWindowControl::GetInstance();
    Zoom::ZoomContentBase* content = window.IsClose() ? nullptr : window.CurrentContent();
    if (content == checked_.get()) {
        return;
    }
    checked_ = content;
    const std::vector<const Collider2D*> areas = content != nullptr ? TouchAreasOf(*content) : decltype(areas){};
    for (auto one = areas.begin(); one != areas.end(); ++one) {
        for (auto other = one + 1; other != areas.end(); ++other) {
            if (CutIntoEachOther(**one, **other)) {
                throw Failure("The touch areas of " + (*one)->object().name() + " and " + (*other)->object().name() +
                              " cut into each other. Where that is meant, the drawing says overlaps=\"yes\".");
            }
        }
    }
}

void Looks::TellStopgaps() {
    for (const SceneObject* object : AllObjects()) {
        const Sprite* sprite = object->IsActiveInScene() ? SpriteShownBy(*object) : nullptr;
        if (sprite != nullptr && standin::IsStopgap(*sprite->texture()) && told_.insert(sprite->name()).second) {
            std::printf("guessed: %s, shown by %s\n", sprite->name().c_str(), object->name().c_str());
        }
    }
}

}  // namespace driver
