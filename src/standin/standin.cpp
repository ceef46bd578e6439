#include "standin/standin.h"

#include "catalogue/dev_mat.h"
#include "catalogue/dev_png.h"
#include "catalogue/dev_scene.h"
#include "catalogue/dev_template.h"
#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_fbx.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_png.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "catalogue/rsrc_webm.h"
#include "engine/assets/data_asset.h"
#include "standin/art/pictures.h"
#include "standin/drawings/drawing.h"
#include "standin/drawings/drawing_files.h"
#include "standin/events/scene_timelines.h"
#include "standin/figures/clips.h"
#include "standin/layout/layout_builder.h"
#include "standin/scenes/scenes.h"
#include "standin/shapes.h"
#include "standin/sounds/sounds.h"
#include "standin/templates.h"
#include "standin/videos.h"

namespace standin {

using engine::AssetKind;
using engine::AssetLocation;
using engine::EnumKey;
using engine::Object;
using engine::SceneObject;

namespace {

std::string_view IdOf(const EnumKey& asset) {
    return asset.type()->NameOf(asset.value());
}

// The system's own objects are called as field scenes call them: "prfFieldObjectColliderTouch" is
// "prf_FieldObjectColliderTouch".
std::string SystemTemplateName(std::string_view id) {
    const bool is_marker = id.starts_with("prfFi") || id.starts_with("prfFldStgAction");
    return is_marker ? "prf_" + std::string(id.substr(3)) : std::string(id);
}

Object MakeAnyTemplate(const EnumKey& asset) {
    if (const auto id = asset.As<kvatRsrc::RsrcTemplate::eID>()) {
        return Share(MakeTemplate(GetFileName(*id)));
    }
    return Share(MakeTemplate(SystemTemplateName(IdOf(asset))));
}

// Models are loaded for their clips; what is seen of a thing is in its floor plan or template.
Object MakeModel(const EnumKey& asset) {
    return Share(SceneObject::CreateTemplate(std::string(IdOf(asset))));
}

Object MakeTexture(const EnumKey& asset) {
    if (const auto id = asset.As<kvatRsrc::RsrcPng::eID>()) {
        return TextureOf(*id);
    }
    const engine::SpritePtr drawn = PictureNamed(IdOf(asset));
    return (drawn != nullptr ? drawn : Stopgap(IdOf(asset)))->texture();
}

Object MakeClipList(const EnumKey& asset) {
    if (const auto file = asset.As<kvatRsrc::RsrcFbx::eID>()) {
        return ClipsOf(*file);
    }
    auto list = std::make_shared<engine::AnimationClipList>();
    list->clips = {ClipNamed(IdOf(asset))};
    return list;
}

Object MakeData(const EnumKey& asset) {
    auto data = std::make_shared<engine::DataAsset>();
    data->name = IdOf(asset);
    if (const Layout* layout = FindLayout(data->name)) {
        for (const Setting& setting : layout->root.settings) {
            data->values[setting.name] = setting.value;
        }
    }
    return data;
}

Object MakeAsset(AssetKind kind, const EnumKey& asset) {
    switch (kind) {
        case AssetKind::SceneObject:
            return asset.Is<kvatRsrc::RsrcFbx::eID>() ? MakeModel(asset) : MakeAnyTemplate(asset);
        case AssetKind::Mesh:
            return MakeModel(asset);
        case AssetKind::AnimationClip:
            return MakeClipList(asset);
        case AssetKind::Sprite:
            return SpritesOf(*asset.As<kvatRsrc::RsrcPng::eID>());
        case AssetKind::Texture:
            return MakeTexture(asset);
        case AssetKind::Material:
            return MaterialNamed(IdOf(asset));
        case AssetKind::SoundClip:
            return SoundNamed(IdOf(asset));
        case AssetKind::VideoClip:
            return VideoNamed(IdOf(asset));
        case AssetKind::OtherData:
            return MakeData(asset);
        case AssetKind::None:
        case AssetKind::Scene:
        case AssetKind::DataAsset:
            break;
    }
    return nullptr;
}

// What an address of each class leads to. The order tells the game's loader how to take it.
std::vector<AssetKind> KindsOf(const EnumKey& asset) {
    if (asset.Is<kvatRsrc::RsrcTemplate::eID>() || asset.Is<kvatRsrc::DevTemplate::eID>()) {
        return {AssetKind::SceneObject};
    }
    if (const auto id = asset.As<kvatRsrc::RsrcPng::eID>()) {
        return HasSprites(*id) ? std::vector{AssetKind::Texture, AssetKind::Sprite} : std::vector{AssetKind::Texture};
    }
    if (asset.Is<kvatRsrc::DevPng::eID>()) {
        return {AssetKind::Texture};
    }
    if (const auto id = asset.As<kvatRsrc::RsrcFbx::eID>()) {
        return {AssetKind::SceneObject, GetType(*id)};
    }
    if (asset.Is<kvatRsrc::RsrcAnim::eID>()) {
        return {AssetKind::AnimationClip};
    }
    if (asset.Is<kvatRsrc::RsrcMat::eID>() || asset.Is<kvatRsrc::DevMat::eID>()) {
        return {AssetKind::Material};
    }
    if (asset.Is<kvatRsrc::RsrcWav::eID>()) {
        return {AssetKind::SoundClip};
    }
    if (asset.Is<kvatRsrc::RsrcWebm::eID>()) {
        return {AssetKind::VideoClip};
    }
    if (asset.Is<kvatRsrc::RsrcScene::eID>() || asset.Is<kvatRsrc::DevScene::eID>()) {
        return {AssetKind::Scene};
    }
    return {AssetKind::OtherData};
}

class StandinSource final : public engine::AssetSource {
public:
    explicit StandinSource(std::filesystem::path layouts) : layouts_(std::move(layouts)) {}

    std::vector<AssetLocation> Locate(std::string_view address) override {
        const EnumKey asset = kvatRsrc::FindAsset(address);
        std::vector<AssetLocation> locations;
        // An id whose value nobody bears has an address, and no asset.
        if (!asset.IsNone() && !IdOf(asset).empty()) {
            for (const AssetKind kind : KindsOf(asset)) {
                const AssetKind base = kind == AssetKind::OtherData ? AssetKind::DataAsset : AssetKind::None;
                locations.push_back({kind, base, std::string(address)});
            }
        }
        return locations;
    }

    Object Make(const AssetLocation& location) override {
        UseLayouts(layouts_);
        UseDrawings(layouts_);
        return MakeAsset(location.kind, kvatRsrc::FindAsset(location.key));
    }

    SceneContent MakeScene(const AssetLocation& location) override {
        UseLayouts(layouts_);
        UseDrawings(layouts_);
        const EnumKey asset = kvatRsrc::FindAsset(location.key);
        if (const auto scene = asset.As<kvatRsrc::RsrcScene::eID>()) {
            return MakeListedScene(*scene);
        }
        return MakeSystemScene(IdOf(asset));
    }

private:
    // The layout's children are the scene's roots; most of these scenes are empty, and filled by code.
    static SceneContent MakeSystemScene(std::string_view name) {
        SceneContent content{std::string(name), {}};
        if (const Layout* layout = FindLayout(name)) {
            for (const LayoutNode& root : layout->root.parts) {
                content.roots.push_back(SceneObject::CreateTemplate(root.name));
                BuildLayout(*content.roots.back(), {layout->file, root});
            }
        }
        return content;
    }

    std::filesystem::path layouts_;
};

}  // namespace

std::shared_ptr<engine::AssetSource> MakeStandinSource(const std::filesystem::path& layouts) {
    UseLayouts(layouts);  // they tell where actors stand, too
    UseDrawings(layouts);
    kvatRsrc::RsrcTimelineData::SetStartPoseRule(StartPoseOf);
    return std::make_shared<StandinSource>(layouts);
}

engine::Image ProgramIcon() {
    return SpriteOf(DrawWhole(*FindDrawing("cat_red_face")), "icon", "icon")->texture()->Pixels();
}

}  // namespace standin
