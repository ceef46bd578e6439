#pragma once

#include <string_view>

#include "engine/picture/material.h"
#include "engine/scene/scene_object.h"

// What stands in an area: shapes after the words of a name, in one mesh each.

namespace standin {

// Something to act on, with a sign that tells what it is. A cabinet when the name says nothing, or others lie on it.
void ShowThing(engine::SceneObject& object, const engine::Vector3& size, bool holds_things);

// Trees, rocks, crates and the like round the floor. An area's own model shows nothing: its ground is made for it.
bool IsScenery(std::string_view name);
void ShowScenery(engine::SceneObject& object);

// A ring on the floor where a way leads out.
void ShowWayOut(engine::SceneObject& object);

// For the mesh of the ground.
void AddTrees(engine::Mesh& mesh, const engine::Vector3& from, const engine::Vector3& to, const engine::Color& color);
void AddFence(engine::Mesh& mesh, const engine::Vector3& from, const engine::Vector3& to, const engine::Color& color);

}  // namespace standin
