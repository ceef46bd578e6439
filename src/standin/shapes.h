#pragma once

#include <functional>
#include <string>
#include <string_view>

#include "engine/picture/material.h"
#include "engine/scene/scene_object.h"

// What things in a scene look like: boxes that say what they are, and the meshes and materials that they share.
// A shape stands on the ground: its lowest point is at its object's place.

namespace standin {

// How the field's camera looks, in degrees. Things show it their front by looking away, people by looking at it.
inline constexpr engine::Vector3 kFieldView{30.0f, 313.5f, 0.0f};
inline constexpr float kTurnAway = 313.5f;
inline constexpr float kTurnToCamera = 133.5f;

engine::MaterialPtr PlainMaterial(const engine::Color& color);  // lit
engine::MaterialPtr LabelMaterial(std::string_view name);       // lit, in the name's colour, with its last words

// One of the catalogue's materials: flat and lit, but for the few whose look tells something.
engine::MaterialPtr MaterialNamed(std::string_view name);

// What objects with the same key share; built for the first of them.
engine::MeshPtr SharedMesh(const std::string& key, const std::function<void(engine::Mesh&)>& build);
engine::MeshPtr BoxMesh(const engine::Vector3& size);
engine::MeshPtr PlaneMesh(engine::Vector2 size);  // upright round its place, seen from -z

void ShowMesh(engine::SceneObject& object, engine::MeshPtr mesh, engine::MaterialPtr material);
void ShowBox(engine::SceneObject& object, const engine::Vector3& size);  // labelled with the object's name

// A flat picture below the object, upright and turned towards the field camera.
void ShowStanding(engine::SceneObject& object, engine::SpritePtr picture);
inline constexpr const char* kStandingPicture = "look";

}  // namespace standin
