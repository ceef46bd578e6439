#pragma once

#include <optional>
#include <span>
#include <string_view>

#include "engine/picture/material.h"
#include "standin/scenes/plans/frame.h"

// The simple shapes that all things of the kit are made of.

namespace standin {

enum class Shape { Box, Cylinder, Cone, Ball, Dome, Ring, Roof, Disc, Quarter, Arch, Log };
std::optional<Shape> ShapeNamed(std::string_view name);

// It stands on its frame's origin and fills one unit along each of its axes.
struct Solid {
    Shape shape;
    Frame frame;
    engine::Color color;
    float top = 1.0f;   // how wide a box or cylinder is up there, and the hole of a ring
    float dusk = 0.0f;  // how much darker it is up there
};

void AddSolid(engine::Mesh& mesh, const Solid& solid);
void AddOutline(engine::Mesh& mesh, const Solid& solid);  // a dark line round it, from wherever it is seen

void AddPoint(engine::Mesh& mesh, const engine::Vector3& point, const engine::Vector3& normal,
              const engine::Color& color);
// Flat and convex, with its corners in either order.
void AddFace(engine::Mesh& mesh, std::span<const engine::Vector3> corners, const engine::Vector3& outward,
             const engine::Color& color = engine::Color::kWhite);

// Between 0 and 1, always the same for a number: so that no two trees and stones are alike.
float ChanceOf(int number);

}  // namespace standin
