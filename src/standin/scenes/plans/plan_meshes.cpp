/*
 * Builds the meshes of an area from its plan: the looks of furnishings, the look, top and edges of
 * floors, and the sky. LooksOf tests shadows against the floors in the plan's space and turns the
 * results into the space of `pose`, then sorts the solids into an opaque and a sheer mesh.
 * MeshesOf takes a floor's shape and gives unwalked floors a look alone. Append joins finished
 * meshes, moving their points into another pose and renumbering their triangles.
 */
#include "standin/scenes/plans/plan_meshes.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "standin/scenes/plans/floors/floor_looks.h"

namespace standin {

using engine::Color;
using engine::Mesh;
using engine::Vector2;
using engine::Vector3;

namespace {

// Both heights keep the dark faces out of the floor's own plane, where they would flicker, and
// shadows come to lie above dusky strips.
constexpr float kAboveTheFloor = 0.03f;
constexpr float kShadowAboveTheFloor = 0.07f;  // stays above it when its thing shakes

Color ShadowOf(float strength) {
    return {0.15f, 0.12f, 0.25f, strength};
}

// Full along the first two corners, gone at the others.
void AddFading(Mesh& mesh, const std::array<Vector3, 4>& corners, float strength) {
    AddFace(mesh, corners, Vector3::kUp, ShadowOf(strength));
    // This relies on AddFace putting the corners' colours at the end of the mesh in the order
    // given, so that the last two belong to the third and fourth corners.
    for (const std::size_t from_end : {1, 2}) {
        mesh.colors[mesh.colors.size() - from_end].a = 0.0f;
    }
}

bool IsOnFloor(const Vector3& place, std::span<const Floor> floors) {
    // Has to stay above kShadowAboveTheFloor, as the points of a shadow are tested at their raised
    // height. Without floors each place counts as on the floor.
    constexpr float kSameHeight = 0.1f;
    const Floor* floor = FloorAt(floors, place);
    return floors.empty() || (floor != nullptr && std::abs(floor->HeightAt(FromAbove(place)) - place.y) < kSameHeight);
}

// No shadow falls over the edge of an island.
Vector3 AsFarAsTheFloor(const Vector3& middle, const Vector3& place, std::span<const Floor> floors) {
    if (IsOnFloor(place, floors)) {
        return place;
    }
    // Halves the way seven times and keeps the farthest share found on the floor. With the edge at
    // 0.6 it accepts 0.5, 0.5625 and 0.59375 and ends there, just inside. `middle` itself has to
    // be on the floor, since a share of 0 is never tested.
    float on_floor = 0.0f;
    for (float step = 0.5f; step > 0.005f; step *= 0.5f) {
        on_floor += IsOnFloor(Lerp(middle, place, on_floor + step), floors) ? step : 0.0f;
    }
    return Lerp(middle, place, on_floor);
}

// As soft as those of people: full below the thing, and gone a step beside it.
void AddShadow(Mesh& mesh, const Frame& thing, const Frame& pose, std::span<const Floor> floors) {
    constexpr float kStrength = 0.25f;
    constexpr float kFades = 0.34f;
    constexpr float kThinnest = 0.1f;  // what is flat, such as a picture, has ends too
    const Vector2 size = {std::max(thing.Size().x, kThinnest), std::max(thing.Size().z, kThinnest)};
    const Frame ground = Frame::Upright(thing.origin + Vector3::kUp * kShadowAboveTheFloor, thing.turn);
    // The factor 0.42 keeps the corner radius below half the shorter side: a thing of 1 by 0.5
    // gets 0.21. From a shorter side of 1.9 on, the radius grows no further.
    const Polygon rim = RoundedRectangle({}, size, std::min({size.x, size.y, 1.9f}) * 0.42f, 3);
    std::vector<Vector3> inner;
    std::vector<Vector3> outer;
    // What stands on a table or hangs on a wall gets no shadow. This also makes sure that the
    // search for the edge starts on the floor.
    if (!IsOnFloor(thing.origin, floors)) {
        return;
    }
    for (std::size_t i = 0; i < rim.size(); ++i) {
        // The line between both neighbours gives the rim's direction at this point, and a quarter
        // turn of it points outwards. Adding the size before subtracting 1 keeps the unsigned
        // index from wrapping below zero.
        const Vector2 along = rim[(i + 1) % rim.size()] - rim[(i + rim.size() - 1) % rim.size()];
        const Vector2 out = Vector2{along.y, -along.x}.Normalised() * kFades;
        const Vector3 near = ground.At({rim[i].x, 0.0f, rim[i].y});
        const Vector3 far = ground.At({rim[i].x + out.x, 0.0f, rim[i].y + out.y});
        // The floor is searched before the change into `pose`, because the floors aren't given in
        // that space. Near an edge both points may end at the same place, and the fading ring
        // closes there.
        inner.push_back(pose.Inside(AsFarAsTheFloor(ground.origin, near, floors)));
        outer.push_back(pose.Inside(AsFarAsTheFloor(ground.origin, far, floors)));
    }
    const Vector3 middle = pose.Inside(ground.origin);
    for (std::size_t i = 0; i < rim.size(); ++i) {
        const std::size_t next = (i + 1) % rim.size();
        AddFace(mesh, std::array{middle, inner[i], inner[next]}, Vector3::kUp, ShadowOf(kStrength));
        AddFading(mesh, {inner[i], inner[next], outer[next], outer[i]}, kStrength);
    }
}

void AddDuskyFloor(Mesh& mesh, const Frame& strip) {
    const auto at = [&](float along, float out) {
        // The lift is added after the strip's own frame is applied, so the strip's scale doesn't
        // change it.
        return strip.At({along, 0.0f, out}) + Vector3::kUp * kAboveTheFloor;
    };
    AddFading(mesh, {at(-0.5f, 0.0f), at(0.5f, 0.0f), at(0.5f, 1.0f), at(-0.5f, 1.0f)}, 0.28f);
}

// Up to a head's height it stands in the light.
void AddDuskyWall(Mesh& mesh, const Solid& wall) {
    constexpr float kInTheLight = 0.5f;
    if (wall.shape != Shape::Box) {
        return AddSolid(mesh, wall);  // halves of an arch would be two arches
    }
    // Both halves meet at mid height: a wall 3 high is split at 1.5, and only the upper half keeps
    // its dusk.
    Solid lower = wall;
    lower.dusk = 0.0f;
    lower.frame.y = wall.frame.y * kInTheLight;
    AddSolid(mesh, lower);
    Solid upper = wall;
    upper.frame = wall.frame.Moved({0.0f, kInTheLight, 0.0f}).Stretched({1.0f, 1.0f - kInTheLight, 1.0f});
    AddSolid(mesh, upper);
}

// One unit below the lowest edge of all floors, which must not be empty. A floor at height 0 with
// a slope of 0.2 and a depth of 10 reaches down to -1, so the bottom is -2.
float BottomOf(const AreaPlan& plan) {
    constexpr float kThickness = 1.0f;
    float lowest = plan.floors.front().frame.origin.y;
    for (const Floor& floor : plan.floors) {
        lowest = std::min(lowest, floor.frame.origin.y - std::abs(floor.slope) * floor.size.y * 0.5f);
    }
    return lowest - kThickness;
}

}  // namespace

Looks LooksOf(const Furnishing& furnishing, const Frame& pose, std::span<const Floor> floors) {
    Looks looks;
    for (const Frame& shadow : furnishing.shadows) {
        AddShadow(*looks.sheer, shadow, pose, floors);
    }
    for (const Frame& strip : furnishing.dusky_floors) {
        AddDuskyFloor(*looks.sheer, pose.Inside(strip));
    }
    // Taken by value, as its frame is rewritten to be seen from `pose`.
    for (Solid solid : furnishing.solids) {
        solid.frame = pose.Inside(solid.frame);
        const bool is_sheer = solid.color.a < 1.0f;
        solid.dusk > 0.0f && !is_sheer ? AddDuskyWall(*looks.solid, solid)
                                       : AddSolid(is_sheer ? *looks.sheer : *looks.solid, solid);
        const Vector3 size = solid.frame.Size();
        // Sheer solids and those of at most 0.15 in every direction go without an outline.
        if (furnishing.is_outlined && !is_sheer && std::max({size.x, size.y, size.z}) > 0.15f) {
            AddOutline(*looks.solid, solid);
        }
    }
    return looks;
}

FloorMeshes MeshesOf(const Floor& floor, const AreaPlan& plan) {
    const FloorShape shape = ShapeOf(floor, plan.floors);
    FloorMeshes meshes;
    AddFloorLook(meshes.look, floor, shape, BottomOf(plan));
    if (!floor.IsWalked()) {
        return meshes;
    }
    for (const Polygon& piece : shape.pieces) {
        std::vector<Vector3> corners;
        std::ranges::transform(piece, std::back_inserter(corners), [&](Vector2 point) { return floor.Lift(point); });
        AddFace(meshes.top, corners, Vector3::kUp);
    }
    for (const FloorEdge& edge : shape.edges) {
        // The wall faces inwards, towards whoever walks on the floor.
        if (const Vector3 up = Vector3::kUp * edge.wall; edge.wall > 0.0f) {
            AddFace(meshes.walls, std::array{edge.from, edge.to, edge.to + up, edge.from + up}, -edge.outward);
        }
        // Without a floor beyond the edge, the side reaches down to the bottom of the plan. A drop
        // of 0.4 or less gets no side; that limit also keeps the foot below the upper corners,
        // which start 0.1 under the edge.
        const float foot = edge.beyond.value_or(BottomOf(plan));
        if (floor.IsGround() && std::min(edge.from.y, edge.to.y) > foot + 0.4f) {
            const Vector3 down = Vector3::kUp * -0.1f;
            AddFace(meshes.walls,
                    std::array{edge.from + down, edge.to + down, Vector3{edge.to.x, foot, edge.to.z},
                               Vector3{edge.from.x, foot, edge.from.z}},
                    edge.outward);
        }
    }
    return meshes;
}

void Append(Mesh& whole, const Mesh& part, const Frame& pose) {
    // Has to be read before points are added: if `whole` has 4 points, the part's triangle 0, 1, 2
    // becomes 4, 5, 6. `part` must be another mesh, or the loops would run over what they add.
    const auto first = static_cast<unsigned>(whole.points.size());
    for (std::size_t i = 0; i < part.points.size(); ++i) {
        AddPoint(whole, pose.Inside(part.points[i]), pose.WayInside(part.normals[i]), part.colors[i]);
    }
    for (const unsigned corner : part.triangles) {
        whole.triangles.push_back(first + corner);
    }
}

engine::MeshPtr SkyMesh(const Color& above, const Color& below) {
    constexpr float kHalfWidth = 50.0f;
    constexpr float kHeights[] = {-30.0f, -7.0f, 7.0f, 30.0f};  // its colour changes between the inner two
    auto mesh = std::make_shared<Mesh>("sky");
    for (int band = 0; band < 3; ++band) {
        const float low = kHeights[band];
        const float high = kHeights[band + 1];
        AddFace(
            *mesh,
            std::array<Vector3, 4>{{{-kHalfWidth, low}, {-kHalfWidth, high}, {kHalfWidth, high}, {kHalfWidth, low}}},
            -Vector3::kForward);
    }
    for (std::size_t i = 0; i < mesh->points.size(); ++i) {
        // Points at -7 and below take one colour and those at 7 and above the other, so the outer
        // bands are plain and the blend stays within the middle one.
        mesh->colors[i] = mesh->points[i].y > 0.0f ? above : below;
    }
    return mesh;
}

}  // namespace standin
