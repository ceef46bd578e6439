#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/scene/scene_object.h"

// Components by name, for rules: the classes are the engine's and the game's, and some may not be written yet.

namespace standin {

// None when nobody has registered the name: the component is left out, and counted.
engine::Component* AddNamed(engine::SceneObject& object, std::string_view name);
const std::map<std::string, int>& LeftOutComponents();  // in this run

// Nothing happens when the component has no such field, or it can't take the value.
void SetField(engine::Component& component, std::string name, std::string value);
void SetObject(engine::Component& component, std::string name, engine::SceneObject* target);

}  // namespace standin
