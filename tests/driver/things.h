#pragma once

#include <optional>
#include <string>

#include "engine/scene/scene_object.h"

// What a script can name: objects, their values, and points on the screen.

namespace driver {

// By catalogue id, by name, or by a path that begins anywhere; one that is shown comes first. None when there is none.
engine::SceneObject* FindObject(const std::string& name);

// Where a person would touch it: the middle of its touch area, else of its picture.
engine::Vector2 PointOnScreen(const engine::SceneObject& object);

// A value of the game by its own name, or "object.member": a field of one of its components, or its placement.
std::optional<std::string> ReadValue(const std::string& name);

// Everything that could have been meant, for the reader of a failure.
std::string WhatIsThere();

}  // namespace driver
