#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/assets/assets.h"
#include "engine/base/callback.h"
#include "engine/base/random.h"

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

// The same, a step at a time: the first brings the result, the second the end.
class LocationAnalysis {
public:
    explicit LocationAnalysis(std::string address) : address_(std::move(address)) {}

    bool MoveNext();                                                         // false at the end
    const std::optional<AssetInfoACS>& Current() const { return current_; }  // none for an unknown address

private:
    std::string address_;
    std::optional<AssetInfoACS> current_;
    bool is_analysed_ = false;
};

engine::Task<> InitializeCatalogAsync(engine::Callback<void()> callback = nullptr);

// An empty handle when there is nothing to load.
engine::assets::LoadHandle LoadAsset_Start(const AssetInfoACS& info, bool activate_scene);

// What a list has loaded, for who keeps and releases it himself. The resource manager loads one by one.
struct AssetHandleACS {
    std::string myName = "名無し:" + engine::random::Identifier();
    std::string address;
    eSupportedResourceType type = eSupportedResourceType::Unknown;
    engine::assets::LoadHandle handleNative;
};
using AssetHandles = std::vector<std::optional<AssetHandleACS>>;  // with a gap for each that there isn't

// All of them at the same time.
engine::Task<AssetHandles> LoadAsset_Catalog(std::vector<std::string> address_list);
// None, and nothing is loaded, when the lists differ in length.
engine::Task<std::optional<AssetHandles>> LoadAsset_Catalog(std::vector<std::string> address_list,
                                                            std::vector<engine::AssetKind> type_list);

}  // namespace kvatMiddle
