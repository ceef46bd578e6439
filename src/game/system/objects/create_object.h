#pragma once

#include "engine/scene/scene_object.h"

namespace HierarchyObject {

// A copy that is called like its template; none for none.
inline engine::SceneObject* CopyTemplate(const engine::SceneObject* original, engine::SceneObject* parent) {
    engine::SceneObject* copy = engine::Instantiate(original, parent);
    if (copy != nullptr) {
        copy->SetName(original->name());
    }
    return copy;
}

}  // namespace HierarchyObject
