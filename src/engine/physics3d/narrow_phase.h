#pragma once

#include <functional>
#include <optional>
#include <vector>

#include "engine/physics3d/shape.h"

// One shape against another.

namespace engine::physics3d {

// The triangles of a mesh in its own space, ordered so that those near a place are found quickly.
class TriangleTree {
public:
    TriangleTree(const std::vector<Vector3>& points, const std::vector<unsigned>& triangles);
    ~TriangleTree();

    const Bounds& bounds() const { return bounds_; }

    // Both call `visit` for every triangle near a place, all in the mesh's space.
    using Visit = std::function<void(const Vector3& a, const Vector3& b, const Vector3& c)>;
    void ForEachNear(const Bounds& box, const Visit& visit) const;
    void ForEachAlong(const Vector3& from, const Vector3& to, const Visit& visit) const;

private:
    struct Bvh;

    std::vector<Vector3> points_;
    std::vector<unsigned> triangles_;
    Bounds bounds_;
    std::unique_ptr<Bvh> bvh_;
};

// The same in the world, for a mesh that is placed there.
void ForEachTriangle(const Triangles& mesh, const Bounds& box,
                     const std::function<void(const Vector3 (&triangle)[3])>& visit);

// Where a ray or a moving shape meets a surface.
struct Touch {
    float distance = 0.0f;
    Vector3 point;
    Vector3 normal;
};

// `direction` has length 1. Boxes and capsules are missed from inside.
std::optional<Touch> CastRay(const Ray& ray, float length, const Shape& shape, bool hit_back_faces);

// Moves a capsule along `direction` until it touches. What it touches already stops it only when it moves into that.
// Triangles have two sides here.
std::optional<Touch> Sweep(const Capsule& moving, const Vector3& direction, float length, const Shape& shape);

// Where a vertical line runs through a box or capsule: the lower and the upper height, and how upright the surface up
// there is (the y of its normal). None where it passes by.
struct Column {
    float low = 0.0f;
    float high = 0.0f;
    float upright = 0.0f;
};
std::optional<Column> ColumnAt(float x, float z, const Shape& shape);

bool Overlap(const Shape& a, const Shape& b);  // two meshes never do

}  // namespace engine::physics3d
