#pragma once

#include <memory>
#include <variant>

#include "engine/base/maths.h"

// Shapes as the queries see them: placed in the world, with every parent's scale in them.

namespace engine::physics3d {

class Space;
class TriangleTree;

struct Box {
    Vector3 centre;
    Quaternion rotation;
    Vector3 extents;  // half the size
};

// All points within a radius of a line; a sphere when both ends are the same.
struct Capsule {
    Vector3 from;
    Vector3 to;
    float radius = 0.0f;
};

struct Triangles {
    std::shared_ptr<const TriangleTree> tree;  // none: nothing to hit
    Matrix to_world;
};

using Shape = std::variant<Box, Capsule, Triangles>;

Bounds BoundsOf(const Shape& shape);

}  // namespace engine::physics3d
