#pragma once

#include <string_view>
#include <vector>

#include "engine/scene/scene_object.h"

namespace standin {

// What a timeline's line means by the end of a name, or by "gate/leaf": one object, or several of one name. Of others
// that end alike it means the one that can be seen, and then the listed one. Throws when it means none, or isn't clear.
std::vector<engine::SceneObject*> ObjectsCalled(engine::SceneObject& root, std::string_view name);

bool HasLook(const engine::SceneObject& object);    // itself or below
float HeightOf(const engine::SceneObject& object);  // of what is seen of it, above its place

}  // namespace standin
