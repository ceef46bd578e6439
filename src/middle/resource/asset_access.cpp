#include "middle/resource/asset_access.h"

namespace kvatMiddle {

using engine::AssetKind;
using engine::AssetLocation;
using enum eSupportedResourceType;

namespace {

eSupportedResourceType TypeOf(const AssetLocation& location) {
    switch (location.kind) {
        case AssetKind::Mesh:
            return Model;
        case AssetKind::AnimationClip:
            return Motion;
        case AssetKind::Sprite:
            return Sprite;
        case AssetKind::Texture:
            return Texture;
        case AssetKind::Material:
            return Material;
        case AssetKind::SceneObject:
            return Template;
        case AssetKind::SoundClip:
            return Audio;
        case AssetKind::VideoClip:
            return Video;
        case AssetKind::Scene:
            return Scene;
        default:
            return location.base_kind == AssetKind::DataAsset ? Asset : Unknown;
    }
}

AssetInfoACS AnalyzeInOrder(const std::vector<AssetLocation>& locations) {
    AssetInfoACS info;
    std::optional<AssetLocation> fallback;  // the file as a whole, when nothing in it decides
    bool is_template = false;
    for (const AssetLocation& location : locations) {
        const eSupportedResourceType type = TypeOf(location);
        switch (type) {
            case Unknown:
                break;
            case Model:  // is loaded as the file's scene object
                info.type = Model;
                break;
            case Texture:  // sprites may follow
                info.type = Texture;
                fallback = location;
                break;
            case Template:  // a mesh or clips may follow
                is_template = true;
                fallback = location;
                break;
            case Motion:
                return {is_template ? Motion : Animation, location};
            case Material:
                if (!is_template) {
                    return {Material, location};
                }
                break;
            default:
                return {type, location};
        }
    }
    if (info.type == Unknown && is_template) {
        info.type = Template;
    }
    info.location = fallback;
    return info;
}

}  // namespace

AssetInfoACS AnalyzeResourceLocation(const std::vector<AssetLocation>& locations, AssetKind kind) {
    if (kind == AssetKind::None) {
        return AnalyzeInOrder(locations);
    }
    return locations.empty() ? AssetInfoACS{} : AssetInfoACS{TypeOf(locations.front()), locations.front()};
}

engine::assets::LoadHandle LoadAsset_Start(const AssetInfoACS& info, bool activate_scene) {
    if (!info.location) {
        return {};
    }
    if (info.type == Scene) {
        return engine::assets::LoadScene(*info.location, activate_scene);
    }
    const bool is_list = info.type == Motion || info.type == Sprite;
    return engine::assets::Load(*info.location, is_list ? engine::assets::Take::All : engine::assets::Take::First);
}

}  // namespace kvatMiddle
