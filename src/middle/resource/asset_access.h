#pragma once

#include <optional>
#include <vector>

#include "engine/assets/assets.h"

// Between the resource manager and the asset loader: decides what an address is loaded as.

namespace kvatMiddle {

enum class eSupportedResourceType {
    Unknown,
    Model,      // the scene object of a model file
    Motion,     // all clips of a model file
    Animation,  // one clip
    Material,
    Texture,
    Sprite,  // all sprites of a texture
    Audio,
    Video,
    Template,
    Scene,
    Asset,
};

struct AssetInfoACS {
    eSupportedResourceType type = eSupportedResourceType::Unknown;
    std::optional<engine::AssetLocation> location;  // none: there is nothing to load
};

// With a kind the first of the locations counts, all of which are of that kind. Without, their order tells.
AssetInfoACS AnalyzeResourceLocation(const std::vector<engine::AssetLocation>& locations,
                                     engine::AssetKind kind = engine::AssetKind::None);

// An empty handle when there is nothing to load.
engine::assets::LoadHandle LoadAsset_Start(const AssetInfoACS& info, bool activate_scene);

}  // namespace kvatMiddle
