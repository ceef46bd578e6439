#pragma once

#include "engine/scene/scene_object.h"

namespace HierarchyObject {

// For the looks that only some assets have: what isn't there is passed over.
inline void ShowPart(const engine::SceneObject& object, std::string_view part, bool is_shown) {
    if (engine::SceneObject* found = object.FindBelow(part)) {
        found->SetActive(is_shown);
    }
}

}  // namespace HierarchyObject
