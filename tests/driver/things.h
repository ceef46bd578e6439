#pragma once

#include <string>
#include <vector>

#include "engine/scene/scene_object.h"

// The objects that a script can name, and where they are on the screen.

namespace driver {

std::vector<engine::SceneObject*> AllObjects();  // the hidden ones too

// By catalogue id, by name, by a path that begins anywhere or by the end of a name; one that is shown comes first.
// None when there is none.
engine::SceneObject* FindObject(const std::string& name);

// Where a person would touch it: the middle of its touch area, else of its picture.
engine::Vector2 PointOnScreen(const engine::SceneObject& object);
bool IsOnScreen(engine::Vector2 pixel);

}  // namespace driver
