#pragma once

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
    const std::vector<Vector3>& points() const { return points_; }
    const std::vector<unsigned>& triangles() const { return triangles_; }

    // Calls visit(a, b, c) for each triangle whose bounds meet `box`, all in the mesh's space.
    template <class Visit>
    void ForEachNear(const Bounds& box, Visit visit) const {
        struct Caller final : Visitor {
            explicit Caller(Visit& v) : visit(v) {}
            void OnTriangle(const Vector3& a, const Vector3& b, const Vector3& c) override { visit(a, b, c); }
            Visit& visit;
        } caller(visit);
        VisitNear(box, caller);
    }
    // The same along a line.
    template <class Visit>
    void ForEachAlong(const Vector3& from, const Vector3& to, Visit visit) const {
        struct Caller final : Visitor {
            explicit Caller(Visit& v) : visit(v) {}
            void OnTriangle(const Vector3& a, const Vector3& b, const Vector3& c) override { visit(a, b, c); }
            Visit& visit;
        } caller(visit);
        VisitAlong(from, to, caller);
    }

private:
    struct Visitor {
        virtual void OnTriangle(const Vector3& a, const Vector3& b, const Vector3& c) = 0;

    protected:
        ~Visitor() = default;
    };
    struct Bvh;

    void VisitNear(const Bounds& box, Visitor& visitor) const;
    void VisitAlong(const Vector3& from, const Vector3& to, Visitor& visitor) const;

    std::vector<Vector3> points_;
    std::vector<unsigned> triangles_;
    Bounds bounds_;
    std::unique_ptr<Bvh> bvh_;
};

// Calls visit(triangle) in the world for the triangles near `box`.
template <class Visit>
void ForEachTriangle(const Triangles& mesh, const Bounds& box, Visit visit) {
    if (mesh.tree == nullptr) {
        return;
    }
    const Matrix to_mesh = mesh.to_world.Inverse();
    Bounds near{to_mesh.TransformPoint(box.centre), {}};
    for (int i = 0; i < 8; ++i) {
        const Vector3 corner{i & 1 ? 1.0f : -1.0f, i & 2 ? 1.0f : -1.0f, i & 4 ? 1.0f : -1.0f};
        near.Include(to_mesh.TransformPoint(box.centre + Scale(box.extents, corner)));
    }
    mesh.tree->ForEachNear(near, [&](const Vector3& a, const Vector3& b, const Vector3& c) {
        const Vector3 triangle[3] = {mesh.to_world.TransformPoint(a), mesh.to_world.TransformPoint(b),
                                     mesh.to_world.TransformPoint(c)};
        visit(triangle);
    });
}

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
