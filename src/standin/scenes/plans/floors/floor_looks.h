#pragma once

#include <string_view>

#include "engine/picture/material.h"
#include "standin/scenes/plans/floors/floors.h"

// What floors look like: a colour, a pattern of flat pieces on it, and sides as of a slice of cake.

namespace standin {

struct FloorLook {
    std::string_view name;
    std::string_view color;
    std::string_view kind;  // for footsteps
};
const FloorLook& FloorLookNamed(std::string_view name);  // throws for others

// Sides with nothing beyond them reach down to `bottom`.
void AddFloorLook(engine::Mesh& mesh, const Floor& floor, const FloorShape& shape, float bottom);

}  // namespace standin
