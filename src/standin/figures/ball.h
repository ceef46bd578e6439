#pragma once

#include "engine/picture/material.h"

namespace standin {

// What figures are mostly made of: a sphere with a radius of its own along each axis.
void AddBall(engine::Mesh& mesh, const engine::Vector3& centre, const engine::Vector3& radii,
             const engine::Color& color);

}  // namespace standin
