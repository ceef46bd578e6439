/*
 * Works out how one placed shape meets a ray, a moving capsule, a vertical line or another shape.
 * Ray hits and columns are solved here by formula, while sweeps and overlaps go to Bullet:
 * AsConvex builds a short-lived Bullet shape and hands it to a callback with its placement. A mesh
 * is first cut down to the triangles near the query, which its tree finds in the mesh's own space;
 * sweeps and overlaps then treat each triangle as a convex shape in the world. Nothing is
 * remembered between calls but the tree, which is fixed once it is built.
 */
#include "engine/physics3d/narrow_phase.h"

#include <BulletCollision/CollisionShapes/btBoxShape.h>
#include <BulletCollision/CollisionShapes/btBvhTriangleMeshShape.h>
#include <BulletCollision/CollisionShapes/btCapsuleShape.h>
#include <BulletCollision/CollisionShapes/btSphereShape.h>
#include <BulletCollision/CollisionShapes/btTriangleIndexVertexArray.h>
#include <BulletCollision/CollisionShapes/btTriangleShape.h>
#include <BulletCollision/NarrowPhaseCollision/btContinuousConvexCollision.h>
#include <BulletCollision/NarrowPhaseCollision/btGjkEpa2.h>
#include <BulletCollision/NarrowPhaseCollision/btGjkEpaPenetrationDepthSolver.h>
#include <BulletCollision/NarrowPhaseCollision/btVoronoiSimplexSolver.h>

#include <algorithm>
#include <cmath>
#include <limits>

namespace engine::physics3d {

namespace {

btVector3 ToBullet(const Vector3& v) {
    return {v.x, v.y, v.z};
}

Vector3 FromBullet(const btVector3& v) {
    return {v.x(), v.y(), v.z()};
}

btTransform At(const Vector3& position, const Quaternion& rotation = {}) {
    return btTransform(btQuaternion(rotation.x, rotation.y, rotation.z, rotation.w), ToBullet(position));
}

// Calls use(convex shape, its placement).
template <class Use>
auto AsConvex(const Capsule& capsule, Use use) {
    // Bullet's capsule stands along y round its middle, and its height is the distance between the
    // ball centres, without the round ends. From (0, 0, 0) to (4, 0, 0) the length is 4, the
    // middle (2, 0, 0), and up is turned to x.
    const Vector3 along = capsule.to - capsule.from;
    const float length = along.Length();
    const Vector3 middle = (capsule.from + capsule.to) * 0.5f;
    // Ends that coincide give no direction to turn to, so this becomes a ball. The shape is a
    // temporary that dies when `use` returns, so `use` must not keep a pointer to it.
    if (length < 1e-5f) {
        return use(btSphereShape(capsule.radius), At(middle));
    }
    return use(btCapsuleShape(capsule.radius, length), At(middle, Quaternion::FromToRotation(Vector3::kUp, along)));
}

template <class Use>
auto AsConvex(const Box& box, Use use) {
    btBoxShape shape(ToBullet(box.extents));
    shape.setMargin(0.0f);  // a margin would round the corners
    return use(shape, At(box.centre, box.rotation));
}

template <class Use>
auto AsConvex(const Vector3 (&triangle)[3], Use use) {
    btTriangleShape shape(ToBullet(triangle[0]), ToBullet(triangle[1]), ToBullet(triangle[2]));
    shape.setMargin(0.0f);
    // The corners are in the world already, so the placement changes nothing.
    return use(shape, At({}));
}

// Where a ray enters and leaves a box round the origin; the axis on which it enters.
struct Passage {
    // Starts as the whole line; each axis can only shorten it.
    float enter = -std::numeric_limits<float>::infinity();
    float leave = std::numeric_limits<float>::infinity();
    int axis = -1;
};

// Cuts the line with the two planes of each axis and keeps the latest entry and the earliest exit.
// From x = -5 along +x, a half size of 1 gives to_middle 5 and half_way 1: it enters at 4 and
// leaves at 6. Both may be negative, since the line also runs backwards, and callers decide what
// that means. Results are multiples of the direction, whatever its length.
std::optional<Passage> PassThrough(const Ray& ray, const Vector3& extents) {
    const float origin[] = {ray.origin.x, ray.origin.y, ray.origin.z};
    const float direction[] = {ray.direction.x, ray.direction.y, ray.direction.z};
    const float half[] = {extents.x, extents.y, extents.z};
    Passage passage;
    for (int i = 0; i < 3; ++i) {
        // Parallel to these two planes: the line is between them all the way or never, and a
        // division would give nothing useful.
        if (std::abs(direction[i]) < 1e-9f) {
            if (std::abs(origin[i]) > half[i]) {
                return std::nullopt;
            }
            continue;
        }
        const float to_middle = -origin[i] / direction[i];
        const float half_way = half[i] / std::abs(direction[i]);
        if (to_middle - half_way > passage.enter) {
            passage.enter = to_middle - half_way;
            passage.axis = i;
        }
        passage.leave = std::min(passage.leave, to_middle + half_way);
    }
    // It leaves one pair of planes before it reaches another, so it passes the box by.
    if (passage.enter > passage.leave) {
        return std::nullopt;
    }
    return passage;
}

std::optional<Touch> CastAt(const Ray& ray, float length, const Box& box) {
    const Quaternion back = box.rotation.Inverse();
    // Turning changes no lengths, so distances found in the box's frame hold in the world.
    const Ray local{back * (ray.origin - box.centre), back * ray.direction};
    const std::optional<Passage> passage = PassThrough(local, box.extents);
    // A negative entry means that the ray starts inside or that the box lies behind it. The axis
    // stays -1 when the direction is zero on all three.
    if (!passage || passage->axis < 0 || passage->enter < 0.0f || passage->enter > length) {
        return std::nullopt;
    }
    // The side that is hit faces against the ray: one that moves along +x enters through the -x
    // side.
    const Vector3 sides[] = {{-Sign(local.direction.x), 0.0f, 0.0f},
                             {0.0f, -Sign(local.direction.y), 0.0f},
                             {0.0f, 0.0f, -Sign(local.direction.z)}};
    return Touch{passage->enter, ray.At(passage->enter), box.rotation * sides[passage->axis]};
}

// The distance at which a ray enters a ball; none from inside.
std::optional<float> EnterBall(const Ray& ray, const Vector3& centre, float radius) {
    // From the point nearest to the centre, which keeps its precision when the ray starts far away.
    const float nearest = Dot(centre - ray.origin, ray.direction);
    // The square of half the chord, negative when the ray passes by. With the centre 10 ahead and
    // a radius of 1, nearest is 10, this is 1 and the ray enters at 9. `direction` must have
    // length 1.
    const float half_way = radius * radius - (ray.At(nearest) - centre).LengthSquared();
    const float enter = nearest - std::sqrt(std::max(half_way, 0.0f));
    return half_way < 0.0f || enter < 0.0f ? std::nullopt : std::optional(enter);
}

// Takes the nearest of three hits: the ball at either end and the side between them. Entries into
// the half of a ball that is buried in the side need no filter, because a ray from outside has met
// the outer surface before that.
std::optional<Touch> CastAt(const Ray& ray, float length, const Capsule& capsule) {
    const Vector3 line = capsule.to - capsule.from;
    const float line_length = line.Length();
    const Vector3 axis = line.Normalised();
    const auto above_start = [&](const Vector3& point) { return Dot(point - capsule.from, axis); };

    const Vector3 start = ray.origin - capsule.from;
    // The height of the line's point nearest to the start. When both ends are the same it is 0,
    // which leaves the test for a ball.
    const float start_height = std::clamp(Dot(start, axis), 0.0f, line_length);
    if ((start - axis * start_height).LengthSquared() < capsule.radius * capsule.radius) {
        return std::nullopt;  // from inside
    }
    std::optional<float> first;
    const auto consider = [&](std::optional<float> enter) {
        if (enter && (!first || *enter < *first)) {
            first = enter;
        }
    };
    consider(EnterBall(ray, capsule.from, capsule.radius));
    consider(EnterBall(ray, capsule.to, capsule.radius));

    // The side: as a circle, seen along the axis.
    const Vector3 across = ray.direction - axis * Dot(ray.direction, axis);
    // How much of each step goes across the axis. A ray that runs along the axis can only hit the
    // ends.
    const float speed = across.Length();
    if (line_length > 0.0f && speed > 1e-6f) {
        const Vector3 flat_origin = start - axis * Dot(start, axis);
        // EnterBall gets the flattened direction at length 1 and answers in flat distance;
        // dividing by speed makes it a distance along the ray. At a speed of 0.6, a flat 3 is 5 on
        // the ray. The origin is relative to `from`, hence the centre at zero.
        const std::optional<float> enter = EnterBall({flat_origin, across / speed}, {}, capsule.radius);
        if (enter) {
            const float height = above_start(ray.At(*enter / speed));
            // The circle stands for an endless tube; beyond the two ends only the balls count.
            if (height >= 0.0f && height <= line_length) {
                consider(*enter / speed);
            }
        }
    }
    if (!first || *first > length) {
        return std::nullopt;
    }
    const Vector3 point = ray.At(*first);
    // The normal points away from the nearest point of the line: square to it on the side, from
    // the ball's centre at the ends.
    const Vector3 on_axis = capsule.from + axis * std::clamp(above_start(point), 0.0f, line_length);
    return Touch{*first, point, (point - on_axis).Normalised()};
}

std::optional<Touch> CastAt(const Ray& ray, float length, const Triangles& mesh, bool hit_back_faces) {
    if (mesh.tree == nullptr) {
        return std::nullopt;
    }
    // In the mesh's space, where a unit of the ray may have another length; distances stay those of the world.
    const Matrix to_mesh = mesh.to_world.Inverse();
    // The direction is deliberately not brought back to length 1. On a mesh scaled by 2 it has
    // length 0.5, so a distance of 10 covers 5 units of the mesh and still means 10 in the world.
    const Ray local{to_mesh.TransformPoint(ray.origin), to_mesh.TransformDirection(ray.direction)};
    const Bounds& bounds = mesh.tree->bounds();
    // Slightly larger than the mesh, so that a flat one keeps some depth for the ray to pass
    // through.
    const Vector3 edge = bounds.extents + Vector3::kOne * (0.001f + bounds.extents.Length() * 0.001f);
    const std::optional<Passage> passage = PassThrough({local.origin - bounds.centre, local.direction}, edge);
    if (!passage || passage->leave < 0.0f || passage->enter > length) {
        return std::nullopt;
    }
    // Triangles are tested from where the ray enters the bounds, because an origin far away would
    // cost precision. Until `begin` is added again below, distances count from here.
    const float begin = std::max(passage->enter, 0.0f);
    const Vector3 from = local.At(begin);
    // Both the limit and the best so far: each hit shortens it, and triangles behind it are
    // refused. The far side of the bounds gives the tree an end point even when `length` is
    // infinite.
    Touch nearest{std::min(length, passage->leave) - begin, {}, {}};
    bool found = false;
    mesh.tree->ForEachAlong(from, local.At(begin + nearest.distance),
                            [&](const Vector3& a, const Vector3& b, const Vector3& c) {
                                const Vector3 normal = Cross(b - a, c - a);
                                // Positive when the ray comes from the front. Zero means that it
                                // runs along the triangle or that the triangle has no area, and
                                // must be sorted out before the divisions.
                                const float toward = -Dot(normal, local.direction);
                                if (toward == 0.0f || (toward < 0.0f && !hit_back_faces)) {
                                    return;
                                }
                                // The parts of the triangle on the three sides of the ray, relative to all of it.
                                const Vector3 to_start = from - a;
                                // at_b and at_c become the weights of b and c at the hit, and the
                                // rest belongs to a: 0.25 and 0.25 leave it 0.5. From behind,
                                // `toward` and the products change sign together, so the same
                                // tests serve both sides.
                                const Vector3 turn = Cross(to_start, local.direction) / toward;
                                const float at_b = Dot(c - a, turn);
                                const float at_c = -Dot(b - a, turn);
                                const float distance = Dot(to_start, normal) / toward;
                                constexpr float kEdge = -1e-5f;  // rays find no gap between neighbours
                                if (at_b >= kEdge && at_c >= kEdge && at_b + at_c <= 1.0f - kEdge && distance >= 0.0f &&
                                    distance <= nearest.distance) {
                                    nearest.distance = distance;
                                    nearest.normal = normal;
                                    found = true;
                                }
                            });
    if (!found) {
        return std::nullopt;
    }
    nearest.distance += begin;
    nearest.point = ray.At(nearest.distance);
    // Normals go back through the transposed inverse, so that they stay upright on stretched meshes.
    const auto& m = to_mesh.m;
    const Vector3& n = nearest.normal;
    // A stretch by 2 along x makes m[0][0] 0.5, so the normal (1, 1, 0) becomes (0.5, 1, 0) before
    // it gets length 1.
    nearest.normal =
        Vector3(m[0][0] * n.x + m[1][0] * n.y + m[2][0] * n.z, m[0][1] * n.x + m[1][1] * n.y + m[2][1] * n.z,
                m[0][2] * n.x + m[1][2] * n.y + m[2][2] * n.z);
    nearest.normal = nearest.normal / std::max(nearest.normal.Length(), 1e-30f);
    return nearest;
}

// What the way only leads along doesn't stop it, though rounding tilts it a little.
constexpr float kLeastSlant = 1e-4f;

// Moves the capsule by `way` without turning it and puts the touch into `first` if it is nearer
// than the one there. Calling it for one triangle after another with the same `first` therefore
// leaves the nearest of them all.
template <class Still>
void SweepAt(const Capsule& moving, const Vector3& way, const Still& still, std::optional<Touch>& first) {
    AsConvex(moving, [&](const btConvexShape& shape, const btTransform& from) {
        AsConvex(still, [&](const btConvexShape& other, const btTransform& place) {
            btVoronoiSimplexSolver simplex;
            btGjkEpaPenetrationDepthSolver penetration;
            btContinuousConvexCollision cast(&shape, &other, &simplex, &penetration);
            btTransform to = from;
            to.setOrigin(from.getOrigin() + ToBullet(way));
            btConvexCast::CastResult result;
            if (!cast.calcTimeOfImpact(from, to, place, place, result) || result.m_normal.length2() <= 0.0001f) {
                return;
            }
            const Vector3 normal = FromBullet(result.m_normal.normalized());
            // The fraction is a share of the way: 0.25 of a way of 8 is a distance of 2.
            const float distance = std::clamp(result.m_fraction, 0.0f, 1.0f) * way.Length();
            // Only a way that leads against the normal counts, so a capsule can slide along a
            // surface or leave it. A way of length 0 never passes this test.
            if (Dot(way, normal) < -kLeastSlant * way.Length() && (!first || distance < first->distance)) {
                first = Touch{distance, FromBullet(result.m_hitPoint), normal};
            }
        });
    });
}

template <class A, class B>
bool ConvexOverlap(const A& a, const B& b) {
    return AsConvex(a, [&](const btConvexShape& shape_a, const btTransform& place_a) {
        return AsConvex(b, [&](const btConvexShape& shape_b, const btTransform& place_b) {
            // Round shapes are measured by their cores, with the radius as a margin.
            const auto margin = [](const btConvexShape& shape) {
                return shape.getShapeType() == SPHERE_SHAPE_PROXYTYPE
                           ? static_cast<const btSphereShape&>(shape).getRadius()
                           : shape.getMargin();
            };
            btGjkEpaSolver2::sResults result;
            // Only a first direction for the search. Shapes with the same origin give none, so
            // they get the x axis.
            const btVector3 guess = place_a.getOrigin() - place_b.getOrigin();
            const bool apart = btGjkEpaSolver2::Distance(&shape_a, place_a, &shape_b, place_b,
                                                         guess.length2() > 0.0f ? guess : btVector3(1, 0, 0), result);
            // Distance returns false when the cores themselves meet. Two balls of radius 0.5 whose
            // centres are 0.9 apart overlap, as 0.9 is at most 0.5 + 0.5; shapes that just touch
            // count too.
            return !apart || result.distance <= margin(shape_a) + margin(shape_b);
        });
    });
}

// A mesh counts by its surface alone: a shape that floats inside a closed mesh without touching a
// triangle doesn't overlap it. The walk can't be stopped early, but after the first overlap the
// costly test is skipped.
template <class Convex>
bool ConvexOverlap(const Convex& convex, const Triangles& mesh) {
    bool overlap = false;
    ForEachTriangle(mesh, BoundsOf(convex),
                    [&](const Vector3(&triangle)[3]) { overlap = overlap || ConvexOverlap(convex, triangle); });
    return overlap;
}

// Needed for two meshes, for which the overloads before and after this one would fit equally well
// and the call would be ambiguous.
bool ConvexOverlap(const Triangles&, const Triangles&) {
    return false;
}

template <class Convex>
bool ConvexOverlap(const Triangles& mesh, const Convex& convex) {
    return ConvexOverlap(convex, mesh);
}

}  // namespace

// The box along the world's axes that holds the shape. For turned boxes and meshes it is made from
// their own box, so it can be larger than what it holds.
Bounds BoundsOf(const Shape& shape) {
    struct Measure {
        Bounds operator()(const Box& box) const {
            return Matrix::FromPose(box.centre, box.rotation, Vector3::kOne).TransformBounds({{}, box.extents});
        }
        Bounds operator()(const Capsule& capsule) const {
            Bounds bounds{capsule.from, {}};
            bounds.Include(capsule.to);
            bounds.extents += Vector3::kOne * capsule.radius;
            return bounds;
        }
        Bounds operator()(const Triangles& mesh) const {
            return mesh.to_world.TransformBounds(mesh.tree != nullptr ? mesh.tree->bounds() : Bounds());
        }
    };
    return std::visit(Measure(), shape);
}

// `shape` reads through `arrays`, so it is declared after it and destroyed before it.
struct TriangleTree::Bvh {
    btTriangleIndexVertexArray arrays;
    std::unique_ptr<btBvhTriangleMeshShape> shape;
};

// Bullet keeps pointers into points_ and triangles_ instead of copying them, so neither may change
// once the tree is built. Without a whole triangle no Bullet shape is made, and the queries then
// report nothing.
TriangleTree::TriangleTree(const std::vector<Vector3>& points, const std::vector<unsigned>& triangles)
    : points_(points), triangles_(triangles), bvh_(std::make_unique<Bvh>()) {
    // Drops an incomplete last triangle: 8 indices become 6.
    triangles_.resize(triangles_.size() / 3 * 3);
    if (triangles_.empty()) {
        return;
    }
    // Begins at a real corner, so that the mesh's origin isn't drawn into the bounds. An index out
    // of range makes at() throw here, before Bullet could read past the points.
    bounds_ = {points_.at(triangles_[0]), {}};
    for (const unsigned index : triangles_) {
        bounds_.Include(points_.at(index));
    }
    btIndexedMesh mesh;
    mesh.m_numTriangles = static_cast<int>(triangles_.size() / 3);
    mesh.m_triangleIndexBase = reinterpret_cast<const unsigned char*>(triangles_.data());
    mesh.m_triangleIndexStride = 3 * sizeof(unsigned);
    mesh.m_numVertices = static_cast<int>(points_.size());
    mesh.m_vertexBase = reinterpret_cast<const unsigned char*>(points_.data());
    mesh.m_vertexStride = sizeof(Vector3);
    bvh_->arrays.addIndexedMesh(mesh);
    bvh_->shape = std::make_unique<btBvhTriangleMeshShape>(&bvh_->arrays, true);
}

// Defined here because the header knows Bvh only by name, and unique_ptr needs the whole type to
// delete it.
TriangleTree::~TriangleTree() = default;

namespace {

// Passes Bullet's triangles on to a Visit. It holds only a reference, so it must not outlive the
// call it is made for.
struct Forward final : btTriangleCallback {
    explicit Forward(const TriangleTree::Visit& v) : visit(v) {}
    void processTriangle(btVector3* triangle, int, int) override {
        visit(FromBullet(triangle[0]), FromBullet(triangle[1]), FromBullet(triangle[2]));
    }
    const TriangleTree::Visit& visit;
};

}  // namespace

// Goes by the boxes in the tree, so triangles that don't quite reach `box` may be visited too.
// Visitors have to test for themselves.
void TriangleTree::ForEachNear(const Bounds& box, const Visit& visit) const {
    if (bvh_->shape != nullptr) {
        Forward forward(visit);
        bvh_->shape->processAllTriangles(&forward, ToBullet(box.Min()), ToBullet(box.Max()));
    }
}

void TriangleTree::ForEachAlong(const Vector3& from, const Vector3& to, const Visit& visit) const {
    if (bvh_->shape != nullptr) {
        Forward forward(visit);
        bvh_->shape->performRaycast(&forward, ToBullet(from), ToBullet(to));
    }
}

void ForEachTriangle(const Triangles& mesh, const Bounds& box,
                     const std::function<void(const Vector3 (&triangle)[3])>& visit) {
    if (mesh.tree == nullptr) {
        return;
    }
    const Matrix to_mesh = mesh.to_world.Inverse();
    // The query's box goes into the mesh's space for the search, and the corners found come back
    // into the world.
    mesh.tree->ForEachNear(to_mesh.TransformBounds(box), [&](const Vector3& a, const Vector3& b, const Vector3& c) {
        visit({mesh.to_world.TransformPoint(a), mesh.to_world.TransformPoint(b), mesh.to_world.TransformPoint(c)});
    });
}

std::optional<Touch> CastRay(const Ray& ray, float length, const Shape& shape, bool hit_back_faces) {
    if (const auto* box = std::get_if<Box>(&shape)) {
        return CastAt(ray, length, *box);
    }
    if (const auto* capsule = std::get_if<Capsule>(&shape)) {
        return CastAt(ray, length, *capsule);
    }
    // Whatever is left must be a mesh: get throws for any other kind, so a new kind of shape needs
    // its own branch above.
    return CastAt(ray, length, std::get<Triangles>(shape), hit_back_faces);
}

// `length` must be finite, because a zero in `direction` times infinity would make the way NaN.
std::optional<Touch> Sweep(const Capsule& moving, const Vector3& direction, float length, const Shape& shape) {
    const Vector3 way = direction * length;
    std::optional<Touch> first;
    if (const auto* box = std::get_if<Box>(&shape)) {
        SweepAt(moving, way, *box, first);
    } else if (const auto* capsule = std::get_if<Capsule>(&shape)) {
        SweepAt(moving, way, *capsule, first);
    } else {
        Bounds swept = BoundsOf(moving);
        // The box round the start and the end also holds everything between. A ball of radius 0.5
        // that moves 4 along x from 0 sweeps -0.5 to 4.5.
        swept.Include(Bounds{swept.centre + way, swept.extents});
        ForEachTriangle(std::get<Triangles>(shape), swept,
                        [&](const Vector3(&triangle)[3]) { SweepAt(moving, way, triangle, first); });
    }
    return first;
}

std::optional<Column> ColumnAt(float x, float z, const Shape& shape) {
    if (const auto* box = std::get_if<Box>(&shape)) {
        const Quaternion back = box->rotation.Inverse();
        // The line starts level with the box's centre, so the top lies at a negative distance and
        // the bottom at a positive one. An unturned box at height 3 with a half height of 1 gives
        // enter -1 and leave 1, hence low 2 and high 4.
        const Ray down{back * Vector3{x - box->centre.x, 0.0f, z - box->centre.z}, back * -Vector3::kUp};
        const std::optional<Passage> passage = PassThrough(down, box->extents);
        if (!passage || passage->axis < 0) {
            return std::nullopt;
        }
        const float along_axis[] = {down.direction.x, down.direction.y, down.direction.z};
        // The share of "down" along the axis of entry is the y of the upper side's normal: 1 for a
        // level box, about 0.87 for one tilted by 30 degrees.
        return Column{box->centre.y - passage->leave, box->centre.y - passage->enter,
                      std::abs(along_axis[passage->axis])};
    }
    if (const auto* capsule = std::get_if<Capsule>(&shape)) {
        const Bounds bounds = BoundsOf(*capsule);
        const float top = bounds.Max().y + 1.0f;
        const float bottom = bounds.Min().y - 1.0f;
        // One ray from above and one from below, both starting 1 outside the bounds, as a ray from
        // inside would miss.
        const auto above = CastAt({{x, top, z}, -Vector3::kUp}, top - bottom, *capsule);
        const auto below = CastAt({{x, bottom, z}, Vector3::kUp}, top - bottom, *capsule);
        if (above && below) {
            return Column{below->point.y, above->point.y, above->normal.y};
        }
    }
    return std::nullopt;
}

// Visits both variants at once, so every pair of kinds needs a ConvexOverlap that fits.
bool Overlap(const Shape& a, const Shape& b) {
    return std::visit([](const auto& one, const auto& other) { return ConvexOverlap(one, other); }, a, b);
}

}  // namespace engine::physics3d
