#include "standin/scenes/plans/plan_meshes.h"

#include <algorithm>
#include <array>

#include "standin/scenes/plans/floors/floor_looks.h"

namespace standin {

using engine::Color;
using engine::Mesh;
using engine::Vector2;
using engine::Vector3;

namespace {

void AddShadow(Mesh& mesh, const Frame& thing) {
    const Vector2 size = FromAbove(thing.Size()) + Vector2{0.16f, 0.3f};
    const Frame ground = Frame::Upright(thing.origin + Vector3::kUp * 0.03f, thing.turn);
    std::vector<Vector3> corners;
    for (const Vector2 point : RoundedRectangle({}, size, std::min({size.x, size.y, 1.9f}) * 0.42f, 3)) {
        corners.push_back(ground.At({point.x, 0.0f, point.y}));
    }
    AddFace(mesh, corners, Vector3::kUp, {0.15f, 0.12f, 0.25f, 0.15f});
}

float BottomOf(const AreaPlan& plan) {
    constexpr float kThickness = 1.0f;
    float lowest = plan.floors.front().frame.origin.y;
    for (const Floor& floor : plan.floors) {
        lowest = std::min(lowest, floor.frame.origin.y - std::abs(floor.slope) * floor.size.y * 0.5f);
    }
    return lowest - kThickness;
}

}  // namespace

Looks LooksOf(const Furnishing& furnishing, const Frame& pose) {
    Looks looks;
    for (const Frame& shadow : furnishing.shadows) {
        AddShadow(*looks.sheer, pose.Inside(shadow));
    }
    for (Solid solid : furnishing.solids) {
        solid.frame = pose.Inside(solid.frame);
        const bool is_sheer = solid.color.a < 1.0f;
        AddSolid(is_sheer ? *looks.sheer : *looks.solid, solid);
        const Vector3 size = solid.frame.Size();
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
        if (const Vector3 up = Vector3::kUp * edge.wall; edge.wall > 0.0f) {
            AddFace(meshes.walls, std::array{edge.from, edge.to, edge.to + up, edge.from + up}, -edge.outward);
        }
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
        mesh->colors[i] = mesh->points[i].y > 0.0f ? above : below;
    }
    return mesh;
}

}  // namespace standin
