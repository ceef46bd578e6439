#pragma once

#include <span>

#include "engine/picture/material.h"
#include "standin/scenes/area_plan.h"

// The meshes of an area that is laid out by hand. Each is seen from `pose`, the place of the object that shows it.

namespace standin {

struct Looks {
    engine::MeshPtr solid = std::make_shared<engine::Mesh>("look");
    engine::MeshPtr sheer = std::make_shared<engine::Mesh>("sheer");  // shadows, glass and mist
};
Looks LooksOf(const Furnishing& furnishing, const Frame& pose, std::span<const Floor> floors);

struct FloorMeshes {
    engine::Mesh look{"floor"};
    engine::Mesh top{"top"};     // to walk on
    engine::Mesh walls{"edge"};  // on its edges, looking inwards, and its sides
};
FloorMeshes MeshesOf(const Floor& floor, const AreaPlan& plan);  // seen from the root
void Append(engine::Mesh& whole, const engine::Mesh& part, const Frame& pose);

engine::MeshPtr SkyMesh(const engine::Color& above, const engine::Color& below);  // upright, seen from -z

}  // namespace standin
