#pragma once

#include <functional>
#include <map>
#include <string>

#include "catalogue/catalogue.h"
#include "engine/assets/assets.h"
#include "engine/base/enum_key.h"

namespace engine {

// Every asset of the catalogue, as an empty object or scene that is called like its id. A test fills those it needs:
//
//     auto assets = std::make_shared<CatalogueAssets>();
//     assets->fill[DevTemplate::eID::prfGameCamera] = [](SceneObject& object) { object.Add<Camera>(); };
//     assets::SetSource(assets);
class CatalogueAssets : public AssetSource {
public:
    std::unordered_map<EnumKey, std::function<void(SceneObject&)>> fill;

    std::vector<AssetLocation> Locate(std::string_view address) override {
        const EnumKey id = kvatRsrc::FindAsset(address);
        if (id.IsNone()) {
            return {};
        }
        const AssetKind kind = kvatRsrc::CatalogueOf(*id.type())->GetType(id.value());
        const bool is_scene = id.type()->full_name.find("Scene") != std::string_view::npos;
        return {{is_scene                  ? AssetKind::Scene
                 : kind != AssetKind::None ? kind
                                           : AssetKind::SceneObject,
                 AssetKind::None, std::string(address)}};
    }
    Object Make(const AssetLocation& location) override {
        const EnumKey id = kvatRsrc::FindAsset(location.key);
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
};

}  // namespace engine
