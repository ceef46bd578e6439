#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "engine/assets/asset_kind.h"
#include "engine/base/tracked.h"
#include "engine/scene/scene_object.h"

namespace engine {

// "Any object": what a load yields.
using Object = std::shared_ptr<Tracked>;

// One thing that an address leads to. An address may list several, and their order tells how to load it.
struct AssetLocation {
    AssetKind kind = AssetKind::None;
    AssetKind base_kind = AssetKind::None;
    std::string key;  // the address

    friend bool operator==(const AssetLocation&, const AssetLocation&) = default;
};

// Where assets come from: the app hands one in. Making an asset is quick; pixels and samples follow when needed.
class AssetSource {
public:
    virtual ~AssetSource() = default;

    // In fixed order, empty for an unknown address.
    virtual std::vector<AssetLocation> Locate(std::string_view address) = 0;

    // None when it can't be made. A mesh location yields the model's scene object (SceneObject), a clip location all
    // clips of the file (AnimationClipList), a sprite location all sprites of the sheet (SpriteList).
    virtual Object Make(const AssetLocation& location) = 0;

    // The root objects of a scene, and its name.
    struct SceneContent {
        std::string name;
        std::vector<Owned<SceneObject>> roots;
    };
    virtual SceneContent MakeScene(const AssetLocation& location) = 0;
};

// A template or model as a shared object.
inline std::shared_ptr<SceneObject> Share(Owned<SceneObject> object) {
    return {object.Release(), [](SceneObject* last) { Retire(last); }};
}

}  // namespace engine
