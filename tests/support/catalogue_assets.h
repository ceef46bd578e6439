/*
 * Serves tests as an asset source that needs no files. Locate turns an address into a location
 * whose kind follows from the id's type; Make and MakeScene find the id again by the address kept
 * in that location and build something small with the id's name. Scene objects then pass through
 * the test's own function in fill, if there is one.
 */
#pragma once

#include <functional>
#include <string>

#include "catalogue/catalogue.h"
#include "catalogue/ids.h"
#include "engine/animation/animation_clip.h"
#include "engine/assets/assets.h"
#include "engine/base/enum_key.h"
#include "engine/video/video_clip.h"

namespace engine {

// Every asset of the catalogue, as an empty object or scene that is called like its id; sounds and videos last a
// second. A test fills those it needs:
//
//     auto assets = std::make_shared<CatalogueAssets>();
//     assets->fill[DevTemplate::eID::prfGameCamera] = [](SceneObject& object) { object.Add<Camera>(); };
//     assets::SetSource(assets);
class CatalogueAssets : public AssetSource {
public:
    // Looked up at each Make, so an entry has to be there before its asset is made. It works for
    // scene objects only, not for sounds, clips, videos or scenes.
    std::unordered_map<EnumKey, std::function<void(SceneObject&)>> fill;

    std::vector<AssetLocation> Locate(std::string_view address) override {
        const EnumKey id = kvatRsrc::FindAsset(address);
        // An unknown address leads nowhere. The other methods rely on this and use the id's type
        // unchecked, so they need a location that came from here.
        if (id.IsNone()) {
            return {};
        }
        const AssetKind kind = kvatRsrc::CatalogueOf(*id.type())->GetType(id.value());
        const bool is_scene = id.type()->full_name.find("Scene") != std::string_view::npos;
        // The first match wins: a scene type goes before all else, the three media types before
        // the kind in the catalogue, and what has no kind becomes a scene object.
        return {{is_scene                           ? AssetKind::Scene
                 : id.Is<kvatRsrc::RsrcWav::eID>()  ? AssetKind::SoundClip
                 : id.Is<kvatRsrc::RsrcWebm::eID>() ? AssetKind::VideoClip
                 : id.Is<kvatRsrc::RsrcAnim::eID>() ? AssetKind::AnimationClip
                 : kind != AssetKind::None          ? kind
                                                    : AssetKind::SceneObject,
                 AssetKind::None, std::string(address)}};
    }
    Object Make(const AssetLocation& location) override {
        const EnumKey id = kvatRsrc::FindAsset(location.key);
        if (location.kind == AssetKind::SoundClip) {
            return std::make_shared<SoundClip>(std::string(id.type()->NameOf(id.value())), 1.0f, nullptr);
        }
        if (location.kind == AssetKind::AnimationClip) {
            auto clip = std::make_shared<AnimationClip>();
            clip->name = id.type()->NameOf(id.value());
            clip->length = 1.0f;
            return clip;
        }
        if (location.kind == AssetKind::VideoClip) {
            return MakeVideo(std::string(id.type()->NameOf(id.value())));
        }
        // Kinds without a branch above, such as sprites, end here as objects too. Each call makes
        // a new object and fills it afresh.
        Owned<SceneObject> object = SceneObject::CreateTemplate(std::string(id.type()->NameOf(id.value())));
        if (const auto found = fill.find(id); found != fill.end()) {
            found->second(*object);
        }
        return Share(std::move(object));
    }
    SceneContent MakeScene(const AssetLocation& location) override {
        const EnumKey id = kvatRsrc::FindAsset(location.key);
        return {std::string(id.type()->NameOf(id.value())), {}};
    }

    static VideoClipPtr MakeVideo(std::string name) {
        auto video = std::make_shared<VideoClip>();
        video->name = std::move(name);
        video->width = 16;
        video->height = 9;
        video->frame_count = 30;
        // Gives the same blank picture for each frame, in the size set above.
        video->paint = [](int) { return Image(16, 9); };
        return video;
    }
};

}  // namespace engine
