/*
 * Decides from the locations of an address what it is loaded as, and starts the load. Without a
 * kind, AnalyzeInOrder reads the locations in their order; with one, the first location is enough.
 * The resulting AssetInfoACS goes to LoadAsset_Start, which gives an empty handle if there is no
 * location. LoadAsset_Catalog does both for a whole list, then waits for the loads and gives back
 * those that failed.
 */
#include "middle/resource/asset_access.h"

#include <utility>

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
            // A kind without a case still counts as Asset if it derives from DataAsset. Otherwise
            // it is Unknown, which AnalyzeInOrder passes over.
            return location.base_kind == AssetKind::DataAsset ? Asset : Unknown;
    }
}

// Some types end the search at once, others are only noted because a later location may say more.
// A scene object, a mesh and a clip give Motion with the clip's location; a scene object, a mesh
// and a material give Model with the scene object's location; a scene object alone gives Template.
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
                // Depends on the scene object coming first: after one, the clip stands for all
                // clips of a model file, otherwise for itself.
                return {is_template ? Motion : Animation, location};
            case Material:
                // After a scene object a material is just a part of that file and decides nothing.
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
    // A mesh without a scene object or texture leaves this empty: the type is Model, but nothing
    // can be loaded.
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

bool LocationAnalysis::MoveNext() {
    // Sets the flag and tests its old value in one go, so the address is looked up once. The first
    // call returns true even if nothing was found.
    if (std::exchange(is_analysed_, true)) {
        return false;
    }
    if (const std::vector<AssetLocation> locations = engine::assets::Locate(address_); !locations.empty()) {
        current_ = AnalyzeResourceLocation(locations);
    }
    return true;
}

engine::Task<> InitializeCatalogAsync(engine::Callback<void()> callback) {
    co_await engine::assets::Initialise();
    callback();
}

engine::assets::LoadHandle LoadAsset_Start(const AssetInfoACS& info, bool activate_scene) {
    if (!info.location) {
        return {};
    }
    if (info.type == Scene) {
        return engine::assets::LoadScene(*info.location, activate_scene);
    }
    // These two types stand for several assets in one file, so all results are taken; Animation
    // takes just the first.
    const bool is_list = info.type == Motion || info.type == Sprite;
    return engine::assets::Load(*info.location, is_list ? engine::assets::Take::All : engine::assets::Take::First);
}

engine::Task<AssetHandles> LoadAsset_Catalog(std::vector<std::string> address_list) {
    // Read before the call below, whose arguments are evaluated in no fixed order: the move could
    // empty the list first.
    const std::size_t count = address_list.size();
    co_return *co_await LoadAsset_Catalog(std::move(address_list), std::vector(count, AssetKind::None));
}

engine::Task<std::optional<AssetHandles>> LoadAsset_Catalog(std::vector<std::string> address_list,
                                                            std::vector<AssetKind> type_list) {
    if (address_list.size() != type_list.size()) {
        co_return std::nullopt;
    }
    AssetHandles handles;
    for (std::size_t i = 0; i < address_list.size(); ++i) {
        const AssetInfoACS info =
            AnalyzeResourceLocation(engine::assets::Locate(address_list[i], type_list[i]), type_list[i]);
        // Added before the location is checked, so that the results keep the positions of the
        // addresses. If the second of three leads nowhere, entries 0 and 2 have a handle and entry
        // 1 is a gap.
        std::optional<AssetHandleACS>& handle = handles.emplace_back();
        if (info.location) {
            handle.emplace();
            handle->address = info.location->key;
            handle->type = info.type;
            handle->handleNative = LoadAsset_Start(info, true);
        }
    }
    for (std::optional<AssetHandleACS>& handle : handles) {
        if (!handle) {
            continue;
        }
        co_await handle->handleNative.End();
        if (handle->handleNative.status() != engine::assets::LoadStatus::Succeeded) {
            // A failed load is released here and becomes a gap, so the caller releases only what
            // the list still holds.
            handle->handleNative.Release();
            handle.reset();
        }
    }
    co_return handles;
}

}  // namespace kvatMiddle
