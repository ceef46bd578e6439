#include "standin/figures/clips.h"

#include <algorithm>
#include <string>
#include <unordered_map>
#include <vector>

#include "catalogue/rsrc_animclip.h"
#include "engine/base/run_static.h"
#include "standin/art/pictures.h"
#include "standin/cache.h"
#include "standin/events/clip_lines.h"
#include "standin/figures/figure_moves.h"
#include "standin/layout/layout.h"
#include "standin/names.h"
#include "standin/shapes.h"

namespace standin {

using engine::Animated;
using engine::AnimationClip;
using engine::AnimationClipPtr;

namespace {

engine::RunStatic<SharedCache<AnimationClip>> s_clips;
engine::RunStatic<SharedCache<engine::AnimatorController>> s_controllers;

template <class... Words>
bool EndsWith(std::string_view name, Words... words) {
    return (name.ends_with(words) || ...);
}

void AddCurve(AnimationClip& clip, std::string path, Animated property, std::vector<engine::CurveKey> keys) {
    clip.curves.push_back({std::move(path), property, std::move(keys)});
}

// Animals and marks have pictures for what they do; they are shown on the object itself or on its cutout.
bool AddFrames(AnimationClip& clip, std::string_view name) {
    clip.sprites = FramesOf(name);
    if (clip.sprites.empty() && name.ends_with("idl")) {
        clip.sprites = FramesOf(name.substr(0, name.size() - 3));
    }
    const bool has_frames = !clip.sprites.empty();
    std::erase_if(clip.sprites, [](const engine::SpritePtr& frame) { return IsStopgap(*frame->texture()); });
    std::vector<engine::CurveKey> keys;
    for (std::size_t i = 0; i < clip.sprites.size(); ++i) {
        const float share = static_cast<float>(i) / static_cast<float>(clip.sprites.size());
        keys.push_back({clip.length * share, static_cast<float>(i)});
    }
    for (const char* path : {"", kHungPicture}) {
        if (!keys.empty()) {
            AddCurve(clip, path, Animated::Sprite, keys);
        }
    }
    return has_frames;
}

// Things light up when they open or switch on, and darken when they close. Their places stay with the code.
void AddThingLight(AnimationClip& clip, std::string_view name) {
    if (name.ends_with("idl")) {
        name.remove_suffix(3);
    }
    const bool lights = EndsWith(name, "on", "open", "opn", "up", "clear");
    const bool darkens = EndsWith(name, "off", "close", "cls", "dwn", "down", "lock");
    if (!lights && !darkens) {
        return;
    }
    const float after = lights ? 1.0f : 0.72f;
    const float before = clip.is_looping ? after : lights ? 0.72f : 1.0f;
    for (const Animated part : {Animated::ColorR, Animated::ColorG, Animated::ColorB}) {
        AddCurve(clip, "", part, {{0.0f, before}, {clip.length, after}});
    }
}

float LengthOfAction(std::string_view name) {
    if (EndsWith(name, "kyoro", "mmw", "hsn", "lwvin")) {
        return 2.4f;
    }
    if (EndsWith(name, "iya")) {
        return 1.4f;  // the bubble that says why she shakes her head is gone with it
    }
    return EndsWith(name, "pick", "put", "mkr", "happypg", "odrkpg") ? 0.9f : 0.5f;
}

void SetLength(AnimationClip& clip, std::string_view name) {
    clip.is_looping = true;
    if (EndsWith(name, "run", "runpick")) {
        clip.length = 0.7f;
    } else if (Has(name, "walk") || EndsWith(name, "cptmov", "lp")) {
        clip.length = 1.0f;
    } else if (EndsWith(name, "fac")) {
        clip.length = 3.0f;
    } else if (Has(name, "idl") && !EndsWith(name, "in", "end", "fast")) {
        clip.length = 2.0f;
    } else {
        clip.is_looping = false;
        clip.length = LengthOfAction(name);
    }
}

std::shared_ptr<AnimationClip> MakeClip(std::string_view name) {
    if (const Layout* layout = FindLayout(name)) {
        return ReadClip(name, *layout);
    }
    const std::string id = kvatRsrc::IdNameOf(name);
    auto clip = std::make_shared<AnimationClip>();
    clip->name = name;
    SetLength(*clip, id);
    if (id.ends_with("fac")) {
        AddFace(*clip, id);
        return clip;
    }
    const bool is_cat = id.starts_with("cat") || id.starts_with("ani1011cat");
    if (is_cat || id.starts_with("chr") || id.starts_with("ani1010chr")) {
        AddFigureMoves(*clip, id, is_cat);
    } else if (!AddFrames(*clip, id)) {
        AddThingLight(*clip, id);
    }
    return clip;
}

// Which clips a model file holds. Fixed once it is made.
const std::unordered_map<std::int32_t, std::vector<std::string_view>>& ClipNames() {
    static const auto kNames = [] {
        std::unordered_map<std::int32_t, std::vector<std::string_view>> names;
        const kvatRsrc::Catalogue& clips = kvatRsrc::RsrcAnimclip::kClass;
        for (std::int32_t id = 0; id < static_cast<std::int32_t>(clips.sub_assets.size()); ++id) {
            names[kvatRsrc::FindAsset(clips.GetGuid(id)).value()].push_back(clips.GetSubAssetName(id));
        }
        return names;
    }();
    return kNames;
}

}  // namespace

AnimationClipPtr ClipNamed(std::string_view name) {
    return s_clips->Get(std::string(name), [name] { return MakeClip(name); });
}

std::shared_ptr<engine::AnimationClipList> ClipsOf(kvatRsrc::RsrcFbx::eID file) {
    auto list = std::make_shared<engine::AnimationClipList>();
    if (const auto found = ClipNames().find(static_cast<std::int32_t>(file)); found != ClipNames().end()) {
        for (const std::string_view name : found->second) {
            list->clips.push_back(MakeClip(name));  // two files may hold clips of one name
        }
    }
    return list;
}

engine::AnimatorControllerPtr RestingController() {
    return s_controllers->Get("rest", [] {
        auto controller = std::make_shared<engine::AnimatorController>();
        auto clip = std::make_shared<AnimationClip>();
        clip->name = "rest";
        clip->is_looping = true;
        controller->states = {{"rest", std::move(clip)}};
        return controller;
    });
}

}  // namespace standin
