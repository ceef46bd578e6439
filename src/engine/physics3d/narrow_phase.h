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

bool Overlap(const Shape& a, const Shape& b);  // two meshes never do

}  // namespace engine::physics3d
