#pragma once

#include <string_view>

#include "engine/scene/scene_object.h"

namespace standin {

// A template by its file's name: as its drawing and its layout say, else by what its name tells.
engine::Owned<engine::SceneObject> MakeTemplate(std::string_view name);

// The same onto an object that is there: what a template holds, inside another one.
void DressTemplate(engine::SceneObject& object, std::string_view name);

}  // namespace standin
