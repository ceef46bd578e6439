#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/scene_object.h"

// Searches among everything below an object, itself not included: depth first, parents before children.
namespace kvatUtilSceneObject {

inline engine::SceneObject* GetChildTemplate(const engine::SceneObject* object, std::string_view name) {
    return object->FindBelow(name);
}
inline std::vector<engine::SceneObject*> GetChildrenTemplate(const engine::SceneObject* object, std::string_view name) {
    return object->FindAllBelow(name);
}
// All that were made from templates: their names begin alike.
inline std::vector<engine::SceneObject*> GetChildrenTemplate(const engine::SceneObject* object) {
    return object->FindAllBelowStartingWith("prf_");
}
inline void SetLayerChildren(engine::SceneObject* object, int layer) {
    object->SetLayerBelow(layer);
}

}  // namespace kvatUtilSceneObject
