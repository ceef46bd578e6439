#pragma once

#include <map>
#include <string>
#include <string_view>
#include <unordered_map>
#include <vector>

#include "engine/assets/assets.h"
#include "engine/base/enum_key.h"

namespace kvatMiddle {

struct LoadedAsset {
    std::vector<engine::assets::LoadHandle> loads;  // one for each reference

    std::map<std::string, engine::Object, std::less<>> sub_assets;                  // a file's clips or sprites by name
    std::unordered_map<engine::EnumKey, engine::Ref<engine::SceneObject>> objects;  // a scene's objects by id

    const engine::Object& object() const { return loads.front().result(); }
    engine::Scene* scene() const { return loads.front().scene(); }
};

// What is loaded, by address.
class LoadedAssets {
public:
    // Adds a reference; `load` has succeeded.
    void Regist(std::string_view address, engine::assets::LoadHandle load);
    // Takes one away, and the asset with the last. An address that isn't loaded is fine.
    void Unload(std::string_view address);

    LoadedAsset* Find(std::string_view address);  // none when it isn't loaded

private:
    std::map<std::string, LoadedAsset, std::less<>> assets_;
};

// Finds every listed object and timeline of a loaded scene, which is an id of RsrcScene or DevScene.
void RegistHierarchyTemplate(LoadedAsset& loaded, engine::EnumKey scene);

// Path: the name of a root, then of a child at each step. Of several roots with the name the first that leads to
// the end counts.
engine::SceneObject* FindSceneObject(const std::vector<engine::SceneObject*>& roots, std::string_view path);

}  // namespace kvatMiddle
