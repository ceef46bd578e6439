#pragma once

#include <functional>
#include <map>
#include <string>
#include <utility>
#include <vector>

#include "engine/assets/asset_source.h"

namespace engine {

// Assets for tests, listed by address:
//
//     auto assets = std::make_shared<MemoryAssets>();
//     assets->Add("address", AssetKind::Texture, [] { return std::make_shared<Texture>("door", 8, 8); });
//     assets->AddScene("address", "scn_test", [] { return Roots(SceneObject::CreateTemplate("root")); });
//     assets::SetSource(assets);
//
// An asset added without a maker is there and can't be made.
class MemoryAssets : public AssetSource {
public:
    using Roots = std::vector<Owned<SceneObject>>;

    // Further kinds at the same address are listed in the order in which they are added.
    void Add(std::string_view address, AssetKind kind, std::function<Object()> make) {
        const AssetKind base = kind == AssetKind::OtherData ? AssetKind::DataAsset : AssetKind::None;
        const std::string key(address);
        entries_[key].push_back({{kind, base, key}, std::move(make)});
    }
    void AddScene(std::string_view address, std::string name, std::function<Roots()> make_roots) {
        Add(address, AssetKind::Scene, nullptr);
        scenes_[std::string(address)] = {std::move(name), std::move(make_roots)};
    }

    std::vector<AssetLocation> Locate(std::string_view address) override {
        std::vector<AssetLocation> locations;
        for (const Entry& entry : entries_[std::string(address)]) {
            locations.push_back(entry.location);
        }
        return locations;
    }
    Object Make(const AssetLocation& location) override {
        ++made;
        for (const Entry& entry : entries_[location.key]) {
            if (entry.location == location && entry.make) {
                return entry.make();
            }
        }
        return nullptr;
    }
    SceneContent MakeScene(const AssetLocation& location) override {
        ++made;
        const auto& [name, make_roots] = scenes_.at(location.key);
        return {name, make_roots()};
    }

    int made = 0;  // how often something was asked for

private:
    struct Entry {
        AssetLocation location;
        std::function<Object()> make;
    };
    std::map<std::string, std::vector<Entry>> entries_;
    std::map<std::string, std::pair<std::string, std::function<Roots()>>> scenes_;
};

}  // namespace engine
