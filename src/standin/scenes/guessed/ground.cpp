/*
 * Builds the ground of an area, patches of other flooring and the ring of walls as coloured
 * meshes. ShowGround puts one mesh together layer by layer and hands it to Place, which hangs it
 * below the parent in the pose of the plan's grid. How much it builds depends on the plan: a view
 * that nobody walks in gets bare land, and a walked area without scenery rings gets rows of trees
 * instead. ShowPatch dresses an object that already exists, and WallRing only returns a mesh,
 * shared by size.
 */
#include "standin/scenes/guessed/ground.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>

#include "standin/art/sketch.h"
#include "standin/names.h"
#include "standin/scenes/guessed/things.h"
#include "standin/shapes.h"

namespace standin {

using engine::Color;
using engine::Mesh;
using engine::MeshPtr;
using engine::SceneObject;
using engine::Vector3;

namespace {

struct Colors {
    Color tile;
    Color other_tile;
    Color edge;
    Color land;
    Color wood;
};

// All the colours start from the tone of the first seven letters of the scene's name. The tiles
// and the edge are mixed with the same cream in different shares, which keeps them apart from each
// other and still related.
Colors ColorsOf(std::string_view scene) {
    const Color tone = ColorOf(scene.substr(0, 7));  // its world's, whatever colour the area is called after
    const Color cream = Color::FromBytes(255, 250, 240);
    return {.tile = Mix(tone, cream, 0.7f),
            .other_tile = Mix(tone, cream, 0.5f),
            .edge = Mix(tone, cream, 0.15f),
            .land = Mix(tone, Color::FromBytes(150, 190, 130), 0.45f),
            .wood = Mix(tone, Color::FromBytes(150, 108, 80), 0.65f)};
}

// Both ways out of ShowGround end here, so bare land and full floor get the same pose. The mesh is
// taken over by value and moved on, and the caller must not use its own pointer afterwards.
void Place(SceneObject& parent, const AreaPlan& plan, MeshPtr mesh) {
    SceneObject* ground = SceneObject::Create("ground", &parent, engine::Keep::Local);
    ground->transform().SetLocalPosition(plan.grid.middle);
    ground->transform().SetLocalEulerAngles({0.0f, kTurnAway, 0.0f});
    ShowMesh(*ground, std::move(mesh), PlainMaterial(Color::kWhite));
}

}  // namespace

void ShowGround(SceneObject& parent, const AreaPlan& plan) {
    const AreaGrid& grid = plan.grid;
    const Colors colors = ColorsOf(plan.scene);
    const float width = grid.Width();
    const float depth = grid.Depth();
    auto mesh = std::make_shared<Mesh>("ground");

    // An island: land with the floor on it. Its far side and flanks have room for the scenery.
    const float beyond = 1.2f + 1.2f * static_cast<float>(std::max(plan.scenery_rings, 1));
    const Vector3 land = {width + 2.0f * beyond, 0.5f, depth + beyond + 0.7f};
    // The land is deeper at the back than in front, so its centre moves towards +z. With `beyond`
    // at 2.4 that is 0.85, which leaves 0.7 of land on the near side.
    const float land_z = (beyond - 0.7f) * 0.5f;
    mesh->AddBox({0.0f, -0.34f, land_z}, land, colors.land);
    mesh->AddBox({0.0f, -0.95f, land_z}, {land.x - 0.7f, 0.75f, land.z - 0.7f}, Darker(colors.wood, 0.1f));
    // The land's top stays at -0.09 here, with no tiles or fence on it. The mesh is moved away, so
    // the return has to follow.
    if (!plan.is_walked) {  // only to be looked at
        Place(parent, plan, std::move(mesh));
        return;
    }
    // The top of the plate is at -0.035 and the tiles reach up to 0, so it shows as sunken joints
    // and as a rim round the floor.
    mesh->AddBox({0.0f, -0.09f, 0.0f}, {width + 0.3f, 0.11f, depth + 0.3f}, colors.edge);

    const int columns = grid.columns * 2;
    const int rows = grid.rows * 2;
    const Vector3 tile = {width / static_cast<float>(columns), 0.1f, depth / static_cast<float>(rows)};
    // Tiles are half a cell each way, 1.1 by 1.2, and the two colours alternate by the parity of
    // row plus column. Taking off half the width and depth centres the field on the origin.
    for (int row = 0; row < rows; ++row) {
        for (int column = 0; column < columns; ++column) {
            const Vector3 place = {(static_cast<float>(column) + 0.5f) * tile.x - width * 0.5f, -0.05f,
                                   (static_cast<float>(row) + 0.5f) * tile.z - depth * 0.5f};
            mesh->AddBox(place, {tile.x - 0.03f, tile.y, tile.z - 0.03f},
                         (row + column) % 2 == 0 ? colors.tile : colors.other_tile);
        }
    }

    const float x = width * 0.5f + 0.08f;
    const float z = depth * 0.5f + 0.08f;
    // Far side, left and right; the near side at -z stays open.
    AddFence(*mesh, {-x, 0.0f, z}, {x, 0.0f, z}, colors.wood);
    AddFence(*mesh, {-x, 0.0f, -z}, {-x, 0.0f, z}, colors.wood);
    AddFence(*mesh, {x, 0.0f, -z}, {x, 0.0f, z}, colors.wood);

    // Trees stand in for the missing scenery, behind the fence on the same three sides. The side
    // rows stop 0.6 short of the fence's ends, which keeps them clear of the row at the back.
    if (plan.scenery_rings == 0) {
        AddTrees(*mesh, {-x - 0.8f, 0.0f, z + 1.1f}, {x + 0.8f, 0.0f, z + 1.1f}, colors.land);
        AddTrees(*mesh, {-x - 1.1f, 0.0f, -z + 0.6f}, {-x - 1.1f, 0.0f, z - 0.6f}, colors.land);
        AddTrees(*mesh, {x + 1.1f, 0.0f, -z + 0.6f}, {x + 1.1f, 0.0f, z - 0.6f}, colors.land);
    }

    Place(parent, plan, std::move(mesh));
}

void ShowPatch(SceneObject& floor, const Vector3& size) {
    static constexpr std::array<std::pair<std::string_view, unsigned>, 8> kLooks = {{{"rug", 0xD9777F},
                                                                                     {"lawn", 0x93C47D},
                                                                                     {"dirt", 0xC9A27A},
                                                                                     {"wood", 0xC39A6B},
                                                                                     {"udw", 0x7FB7C9},
                                                                                     {"meta", 0xAEB6C2},
                                                                                     {"pave", 0xC9C3B8},
                                                                                     {"sand", 0xEAD9A0}}};
    Color color = Color::FromBytes(222, 206, 190);
    // There is no early exit, so with several matching words the later entry of the table decides.
    for (const auto& [word, rgb] : kLooks) {
        if (Has(floor.name(), word)) {
            color = Color::FromBytes(static_cast<int>(rgb >> 16), static_cast<int>(rgb >> 8 & 255),
                                     static_cast<int>(rgb & 255));
        }
    }
    auto mesh = std::make_shared<Mesh>("patch");
    // The tops come to 0.015 for the border and 0.025 for the inner box above the object's origin,
    // so neither coincides with the other or with an origin at floor height.
    mesh->AddBox({0.0f, -0.03f, 0.0f}, {size.x, 0.09f, size.z}, Lighter(color, 0.5f));
    mesh->AddBox({0.0f, -0.02f, 0.0f}, {size.x - 0.3f, 0.09f, size.z - 0.3f}, color);
    ShowMesh(floor, std::move(mesh), PlainMaterial(Color::kWhite));
}

// The mesh is filled in place for the key made of all three sizes. It holds 16 points and 8
// triangles, four points and two triangles to a side, and stands on y = 0.
MeshPtr WallRing(const Vector3& size) {
    return SharedMesh(fmt::format("ring {} {} {}", size.x, size.y, size.z), [&](Mesh& mesh) {
        const float x = size.x * 0.5f;
        const float z = size.z * 0.5f;
        const std::array<Vector3, 4> corners = {Vector3{-x, 0.0f, z}, {x, 0.0f, z}, {x, 0.0f, -z}, {-x, 0.0f, -z}};
        for (std::size_t side = 0; side < corners.size(); ++side) {
            const Vector3& left = corners[side];
            const Vector3& right = corners[(side + 1) % corners.size()];
            const Vector3 up = {0.0f, size.y, 0.0f};
            // Taken before the side's points are added, so that the corner numbers below count
            // from this side's own first point.
            const auto first = static_cast<unsigned>(mesh.points.size());
            for (const Vector3& point : {left, left + up, right + up, right}) {
                if (mesh.points.empty()) {
                    mesh.bounds = {point, {}};
                }
                mesh.points.push_back(point);
                mesh.bounds.Include(point);
                // The sum of two neighbouring corners points outwards through the middle of their
                // side, and the minus turns it to the inside.
                mesh.normals.push_back((left + right).Normalised() * -1.0f);
            }
            // Clockwise as seen from inside.
            for (const unsigned corner : {0U, 1U, 2U, 0U, 2U, 3U}) {
                mesh.triangles.push_back(first + corner);
            }
        }
    });
}

}  // namespace standin
