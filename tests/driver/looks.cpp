#include "tests/driver/looks.h"

#include <algorithm>
#include <cstdio>

#include "engine/audio/audio.h"
#include "engine/audio/audio_source.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/graphic.h"
#include "engine/video/video_player.h"
#include "game/zoom/input_touch_object.h"
#include "game/zoom/zoom_window_control.h"
#include "standin/art/pictures.h"
#include "standin/drawings/drawn_objects.h"
#include "standin/videos.h"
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

const Texture* TextureOf(const SpritePtr& sprite) {
    return sprite != nullptr ? sprite->texture().get() : nullptr;
}

void AddTextures(const MaterialPtr& material, std::vector<const Texture*>& textures) {
    if (material != nullptr) {
        textures.push_back(material->main_texture.get());
        for (const auto& [property, texture] : material->textures) {
            textures.push_back(texture.get());
        }
    }
}

// Some of them may be none.
std::vector<const Texture*> TexturesShownBy(const SceneObject& object) {
    std::vector<const Texture*> textures;
    if (const auto* renderer = object.Get<Renderer>(); renderer != nullptr && renderer->IsEnabled()) {
        const auto* flat = dynamic_cast<const SpriteRenderer*>(renderer);
        textures.push_back(flat != nullptr ? TextureOf(flat->sprite) : nullptr);
        AddTextures(renderer->SharedMaterial(), textures);
    }
    if (const auto* image = object.Get<ui::Image>(); image != nullptr && image->IsEnabled()) {
        textures.push_back(TextureOf(image->sprite));
        AddTextures(image->material, textures);
    }
    return textures;
}

// What is shown for want of a drawing, each with its object.
std::vector<std::string> StopgapsInSight() {
    std::vector<std::string> stopgaps;
    for (const SceneObject* object : AllObjects()) {
        if (!object->IsActiveInScene()) {
            continue;
        }
        for (const Texture* texture : TexturesShownBy(*object)) {
            if (texture != nullptr && standin::IsStopgap(*texture)) {
                stopgaps.push_back(texture->name() + ", shown by " + object->name());
            }
        }
        const auto* player = object->Get<VideoPlayer>();
        if (player != nullptr && player->clip() != nullptr && !standin::IsDrawn(*player->clip())) {
            stopgaps.push_back(player->clip()->name + ", played by " + object->name());
        }
    }
    return stopgaps;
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
            if (ShareWithin(**one, **other) > 0.95f && ShareWithin(**other, **one) < 0.95f) {
                throw Failure("Nobody can touch " + (*one)->object().name() + ": " + (*other)->object().name() +
                              " covers it, and stands after it in the close-up's table.");
            }
        }
    }
}

void Looks::CheckLoops() {
    std::set<const SoundClip*> loops;
    for (const AudioSource* source : audio::SoundingSources()) {
        if (source->loops && !loops.insert(source->clip().get()).second) {
            throw Failure("This loop is heard twice: " + source->clip()->name());
        }
    }
}

void Looks::CheckPictures(bool only_tells) {
    constexpr int kShortestShow = 5;  // steps; looking at every object in each would be most of a script's time
    if (++steps_unchecked_ < kShortestShow && !only_tells) {
        return;
    }
    steps_unchecked_ = 0;
    for (const std::string& stopgap : StopgapsInSight()) {
        if (!only_tells) {
            throw Failure("There is no drawing for " + stopgap + ".");
        }
        if (told_.insert(stopgap).second) {
            std::printf("no drawing: %s\n", stopgap.c_str());
        }
    }
}

}  // namespace driver
