#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/picture/material.h"
#include "engine/scene/scene_object.h"

// What things in a scene look like: the meshes and materials that they share.
// A shape stands on the ground: its lowest point is at its object's place.

namespace standin {

// How the field's camera looks, in degrees. Things show it their front by looking away, people by looking at it.
inline constexpr engine::Vector3 kFieldView{30.0f, 313.5f, 0.0f};
inline constexpr float kTurnAway = 313.5f;
inline constexpr float kTurnToCamera = 133.5f;

engine::MaterialPtr PlainMaterial(const engine::Color& color);  // lit

// One of the catalogue's materials: as the layout of its name says, else white and lit.
engine::MaterialPtr MaterialNamed(std::string_view name);

// What objects with the same key share; built for the first of them.
engine::MeshPtr SharedMesh(const std::string& key, const std::function<void(engine::Mesh&)>& build);
engine::MeshPtr BoxMesh(const engine::Vector3& size);
engine::MeshPtr PlaneMesh(engine::Vector2 size);  // upright round its place, seen from -z

void ShowMesh(engine::SceneObject& object, engine::MeshPtr mesh, engine::MaterialPtr material);

inline constexpr const char* kHungPicture = "picture";  // the child that shows a drawing on a thing of a floor plan

}  // namespace standin
