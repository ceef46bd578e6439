#pragma once

#include <vector>

#include "engine/base/maths.h"

// Convex outlines on the ground, with their corners counter-clockwise as seen from above.

namespace standin {

using Polygon = std::vector<engine::Vector2>;

inline engine::Vector2 FromAbove(const engine::Vector3& place) {
    return {place.x, place.z};
}

// Corners that are too round for the size make an ellipse.
Polygon RoundedRectangle(engine::Vector2 middle, engine::Vector2 size, float radius, int steps_per_corner);

bool Covers(const Polygon& polygon, engine::Vector2 point, float margin = 0.0f);
Polygon Common(Polygon polygon, const Polygon& other);  // empty when they have nothing in common
std::vector<Polygon> Without(const std::vector<Polygon>& pieces, const Polygon& hole);

// How far along a way, between 0 and 1, it meets the polygon's sides.
void AddCrossings(std::vector<float>& shares, engine::Vector2 from, engine::Vector2 to, const Polygon& polygon);

}  // namespace standin
