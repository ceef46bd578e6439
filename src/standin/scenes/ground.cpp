/*
 * Builds the look of an area out of coloured boxes, cylinders and spheres: an island with a tiled
 * floor and a fence, patches of other flooring, pieces of scenery, and the ring of walls.
 * ShowGround and ShowPatch make a new mesh at each call, while ShowScenery and WallRing ask
 * s_meshes for theirs with a text key and a function that makes it. Names steer the looks: the
 * scene's name gives the colours of the ground, an object's name the colour of a patch or the
 * shape of scenery. Each shape is built around its own origin, and the scene object that carries
 * it gives it its place.
 */
#include "standin/scenes/ground.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <functional>

#include "engine/base/run_static.h"
#include "standin/cache.h"
#include "standin/names.h"
#include "standin/shapes.h"
#include "standin/sketch.h"

namespace standin {

using engine::Color;
using engine::Mesh;
using engine::MeshPtr;
using engine::SceneObject;
using engine::Vector3;

namespace {

// Scenery and wall rings share this cache, so their keys must not clash: a ring's key starts with
// "ring", which is not among the words that start the scenery keys.
engine::RunStatic<SharedCache<Mesh>> s_meshes;

struct Colors {
    Color tile;
    Color other_tile;
    Color edge;
    Color land;
    Color wood;
};

// Every colour comes from one tone, so scenes whose names agree in the first seven letters get the
// same ground. A shorter name is taken whole, since substr stops at the end.
Colors ColorsOf(std::string_view scene) {
    const Color tone = ColorOf(scene.substr(0, 7));  // its world's, whatever colour the area is called after
    return {.tile = Lighter(tone, 0.45f),
            .other_tile = Lighter(tone, 0.3f),
            .edge = Lighter(tone, 0.75f),
            .land = Mix(tone, Color::FromBytes(150, 190, 130), 0.45f),
            .wood = Mix(tone, Color::FromBytes(150, 108, 80), 0.65f)};
}

// Posts stand about 1.1 apart, with one at either end: a length of 11.16 gives 10 spans and so 11
// posts. A very short fence would round to no spans at all, and the lower bound of 1 keeps the
// division from being by zero.
void AddFence(Mesh& mesh, const Vector3& from, const Vector3& to, const Color& color) {
    const Vector3 way = to - from;
    const int count = std::max(1, engine::RoundToInt(way.Length() / 1.1f));
    for (int i = 0; i <= count; ++i) {
        const Vector3 place = from + way * (static_cast<float>(i) / static_cast<float>(count));
        mesh.AddBox(place + Vector3{0.0f, 0.3f, 0.0f}, {0.11f, 0.6f, 0.11f}, color);
        mesh.AddBox(place + Vector3{0.0f, 0.63f, 0.0f}, {0.15f, 0.06f, 0.15f}, Lighter(color));
    }
    // The rails are single boxes along the axes, so a fence has to run along x or z; a slanting
    // one would get a slab as wide as the whole area it crosses. The size stays positive when `to`
    // lies before `from`, and 0.05 is the thickness across the run.
    const Vector3 along = {std::max(std::abs(way.x), 0.05f), 0.07f, std::max(std::abs(way.z), 0.05f)};
    for (const float height : {0.22f, 0.45f}) {
        mesh.AddBox((from + to) * 0.5f + Vector3{0.0f, height, 0.0f}, along, Lighter(color, 0.2f));
    }
}

}  // namespace

// Everything is laid out around the middle of the floor, with +z as the far side and the tile tops
// at y = 0. Only the finished object is moved to the grid's middle and turned, so the sums here
// need no rotation.
void ShowGround(SceneObject& parent, const AreaPlan& plan) {
    const AreaGrid& grid = plan.grid;
    const Colors colors = ColorsOf(plan.scene);
    const float width = grid.Width();
    const float depth = grid.Depth();
    auto mesh = std::make_shared<Mesh>("ground");

    // An island: land with the floor on it. Its far side and flanks have room for the scenery.
    const float beyond = 1.2f + 1.2f * static_cast<float>(plan.scenery_rings);
    // The land reaches `beyond` past the floor on the far side and both flanks, but only 0.7 on
    // the near side. With one ring `beyond` is 2.4: the depth grows by 3.1 and the centre moves
    // back by 0.85, which leaves 2.4 behind the floor and 0.7 in front.
    const Vector3 land = {width + 2.0f * beyond, 0.5f, depth + beyond + 0.7f};
    const float land_z = (beyond - 0.7f) * 0.5f;
    // Boxes are given by centre and size. The underside of the land is at -0.59 and the top of the
    // wooden base at -0.575, so the two overlap and no gap shows between them.
    mesh->AddBox({0.0f, -0.34f, land_z}, land, colors.land);
    mesh->AddBox({0.0f, -0.95f, land_z}, {land.x - 0.7f, 0.75f, land.z - 0.7f}, Darker(colors.wood, 0.1f));
    // The top of this plate is at -0.005, just under the tiles, so it shows as the joints between
    // them and as a rim 0.15 wide without sharing a height with them.
    mesh->AddBox({0.0f, -0.06f, 0.0f}, {width + 0.3f, 0.11f, depth + 0.3f}, colors.edge);

    // A cell of the grid is two by two tiles. The default 5 by 4 cells give 10 by 8 tiles of 1.1
    // by 1.2, the first of them centred at x = -4.95, z = -4.2.
    const int columns = grid.columns * 2;
    const int rows = grid.rows * 2;
    const Vector3 tile = {width / static_cast<float>(columns), 0.1f, depth / static_cast<float>(rows)};
    for (int row = 0; row < rows; ++row) {
        for (int column = 0; column < columns; ++column) {
            const Vector3 place = {(static_cast<float>(column) + 0.5f) * tile.x - width * 0.5f, -0.05f,
                                   (static_cast<float>(row) + 0.5f) * tile.z - depth * 0.5f};
            mesh->AddBox(place, {tile.x - 0.03f, tile.y, tile.z - 0.03f},
                         (row + column) % 2 == 0 ? colors.tile : colors.other_tile);
        }
    }

    // The posts are 0.11 thick, so 0.08 puts them just outside the tiles and still on the rim. The
    // near side gets no fence, which keeps the view onto the floor open.
    const float x = width * 0.5f + 0.08f;
    const float z = depth * 0.5f + 0.08f;
    AddFence(*mesh, {-x, 0.0f, z}, {x, 0.0f, z}, colors.wood);
    AddFence(*mesh, {-x, 0.0f, -z}, {-x, 0.0f, z}, colors.wood);
    AddFence(*mesh, {x, 0.0f, -z}, {x, 0.0f, z}, colors.wood);

    SceneObject* ground = SceneObject::Create("ground", &parent, engine::Keep::Local);
    ground->transform().SetLocalPosition(grid.middle);
    ground->transform().SetLocalEulerAngles({0.0f, kTurnAway, 0.0f});
    ShowMesh(*ground, std::move(mesh), PlainMaterial(Color::kWhite));
}

// Only size.x and size.z count, as the thickness is fixed. Both have to be above 0.3, because the
// inner box gives up 0.15 on every side to the lighter border.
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
    // The loop runs on after a match, so the last matching word of the table wins: a name with
    // both "lawn" and "wood" gets the colour of "wood". A name with none of the words keeps the
    // colour set above.
    for (const auto& [word, rgb] : kLooks) {
        if (floor.name().find(word) != std::string::npos) {
            // The shift binds tighter than the mask. 0xD9777F comes apart as 217, 119 and 127.
            color = Color::FromBytes(static_cast<int>(rgb >> 16), static_cast<int>(rgb >> 8 & 255),
                                     static_cast<int>(rgb & 255));
        }
    }
    auto mesh = std::make_shared<Mesh>("patch");
    // The border's top is at 0.005 and that of the inner box at 0.01, counted from the object's
    // origin, so the inner one stays visible and the two faces don't coincide.
    mesh->AddBox({0.0f, -0.04f, 0.0f}, {size.x, 0.09f, size.z}, Lighter(color, 0.5f));
    mesh->AddBox({0.0f, -0.035f, 0.0f}, {size.x - 0.3f, 0.09f, size.z - 0.3f}, color);
    ShowMesh(floor, std::move(mesh), PlainMaterial(Color::kWhite));
}

namespace {

using Draw = void (*)(Mesh& mesh, const Color& color);

// Like the other drawings this one has its foot near y = 0 and a fixed size, because ShowScenery
// scales the object afterwards. A cylinder takes its centre, radius, height and colour, then the
// radius at its top, where 0 makes a cone. The trunk ends at 0.7 and the leaves begin at 0.55, so
// they join.
void DrawTree(Mesh& mesh, const Color& color) {
    const Color leaves = Mix(color, Color::FromBytes(96, 160, 92), 0.7f);
    mesh.AddCylinder({0.0f, 0.35f, 0.0f}, 0.1f, 0.7f, Color::FromBytes(146, 108, 82));
    mesh.AddCylinder({0.0f, 0.95f, 0.0f}, 0.5f, 0.8f, leaves, 0.16f);
    mesh.AddCylinder({0.0f, 1.4f, 0.0f}, 0.36f, 0.7f, Lighter(leaves, 0.15f), 0.0f);
}
void DrawBush(Mesh& mesh, const Color& color) {
    const Color leaves = Mix(color, Color::FromBytes(104, 168, 96), 0.7f);
    mesh.AddSphere({-0.16f, 0.22f, 0.0f}, 0.3f, leaves);
    mesh.AddSphere({0.2f, 0.18f, 0.05f}, 0.26f, Lighter(leaves, 0.15f));
}
void DrawRock(Mesh& mesh, const Color& color) {
    const Color stone = Mix(color, Color::FromBytes(160, 158, 166), 0.75f);
    mesh.AddCylinder({0.0f, 0.24f, 0.0f}, 0.42f, 0.48f, stone, 0.24f);
    mesh.AddCylinder({0.3f, 0.13f, -0.2f}, 0.22f, 0.26f, Lighter(stone, 0.2f), 0.12f);
}
// Both parts have a radius of 0.24 where they meet at y = 0.5, so the outline has no step there.
void DrawCrystal(Mesh& mesh, const Color& color) {
    const Color gem = Mix(color, Color::FromBytes(140, 200, 240), 0.6f);
    mesh.AddCylinder({0.0f, 0.25f, 0.0f}, 0.1f, 0.5f, gem, 0.24f);
    mesh.AddCylinder({0.0f, 0.7f, 0.0f}, 0.24f, 0.4f, Lighter(gem), 0.0f);
}
// The colour handed in is ignored. The star is two cones set base to base, the lower one upside
// down, and they overlap between 0.7 and 0.75.
void DrawStar(Mesh& mesh, const Color&) {
    const Color gold = Color::FromBytes(246, 214, 104);
    mesh.AddCylinder({0.0f, 0.3f, 0.0f}, 0.03f, 0.6f, Lighter(gold));
    mesh.AddCylinder({0.0f, 0.85f, 0.0f}, 0.26f, 0.3f, gold, 0.0f);
    mesh.AddCylinder({0.0f, 0.6f, 0.0f}, 0.0f, 0.3f, gold, 0.26f);
}
void DrawLamp(Mesh& mesh, const Color& color) {
    mesh.AddCylinder({0.0f, 0.5f, 0.0f}, 0.05f, 1.0f, Darker(color));
    mesh.AddSphere({0.0f, 1.1f, 0.0f}, 0.16f, Color::FromBytes(255, 240, 176));
}
void DrawCrate(Mesh& mesh, const Color& color) {
    const Color wood = Mix(color, Color::FromBytes(198, 152, 104), 0.75f);
    mesh.AddBox({0.0f, 0.28f, 0.0f}, {0.56f, 0.56f, 0.56f}, wood);
    mesh.AddBox({0.0f, 0.5f, 0.0f}, {0.62f, 0.08f, 0.62f}, Lighter(wood));
    mesh.AddBox({0.0f, 0.06f, 0.0f}, {0.62f, 0.08f, 0.62f}, Lighter(wood));
}
void DrawPot(Mesh& mesh, const Color& color) {
    const Color clay = Mix(color, Color::FromBytes(206, 122, 88), 0.7f);
    mesh.AddCylinder({0.0f, 0.22f, 0.0f}, 0.18f, 0.44f, clay, 0.28f);
    mesh.AddCylinder({0.0f, 0.47f, 0.0f}, 0.3f, 0.07f, Lighter(clay));
}
void DrawPillar(Mesh& mesh, const Color& color) {
    const Color stone = Lighter(color, 0.4f);
    mesh.AddBox({0.0f, 0.08f, 0.0f}, {0.5f, 0.16f, 0.5f}, Darker(stone, 0.12f));
    mesh.AddCylinder({0.0f, 0.75f, 0.0f}, 0.18f, 1.3f, stone);
    mesh.AddBox({0.0f, 1.45f, 0.0f}, {0.5f, 0.14f, 0.5f}, Darker(stone, 0.12f));
}
void DrawCloud(Mesh& mesh, const Color&) {
    mesh.AddSphere({-0.3f, 0.25f, 0.0f}, 0.24f, Color::kWhite);
    mesh.AddSphere({0.0f, 0.34f, 0.0f}, 0.32f, Color::kWhite);
    mesh.AddSphere({0.32f, 0.24f, 0.0f}, 0.22f, Color::kWhite);
}
void DrawFlower(Mesh& mesh, const Color& color) {
    mesh.AddCylinder({0.0f, 0.2f, 0.0f}, 0.03f, 0.4f, Color::FromBytes(110, 168, 96));
    mesh.AddSphere({0.0f, 0.48f, 0.0f}, 0.16f, Mix(color, Color::FromBytes(244, 140, 170), 0.5f));
}
void DrawBalloon(Mesh& mesh, const Color& color) {
    mesh.AddCylinder({0.0f, 0.4f, 0.0f}, 0.012f, 0.8f, Color::kWhite);
    mesh.AddSphere({0.0f, 1.0f, 0.0f}, 0.26f, Mix(color, Color::FromBytes(236, 110, 120), 0.5f));
}
// Each step is a solid block from the ground up, so nothing shows through from the side. The tops
// are at 0.16, 0.32, 0.48 and 0.64, rising towards +z.
void DrawStairs(Mesh& mesh, const Color& color) {
    for (int step = 0; step < 4; ++step) {
        const float height = 0.16f * static_cast<float>(step + 1);
        mesh.AddBox({0.0f, height * 0.5f, -0.36f + 0.24f * static_cast<float>(step)}, {0.9f, height, 0.24f},
                    Lighter(color, 0.3f + 0.1f * static_cast<float>(step)));
    }
}
void DrawFencePiece(Mesh& mesh, const Color& color) {
    AddFence(mesh, {-0.5f, 0.0f, 0.0f}, {0.5f, 0.0f, 0.0f}, Darker(color, 0.15f));
}

struct SceneryLook {
    std::string_view word;
    Draw draw;
};
// The order matters, since ShowScenery takes the first entry whose word occurs anywhere in the
// name. A name with both "wood" and "box" becomes a tree, not a crate.
constexpr std::array kScenery = {
    SceneryLook{"tree", DrawTree},     SceneryLook{"palm", DrawTree},       SceneryLook{"wood", DrawTree},
    SceneryLook{"cact", DrawTree},     SceneryLook{"bush", DrawBush},       SceneryLook{"leaf", DrawBush},
    SceneryLook{"mint", DrawBush},     SceneryLook{"sng", DrawBush},        SceneryLook{"waka", DrawBush},
    SceneryLook{"kusa", DrawBush},     SceneryLook{"rock", DrawRock},       SceneryLook{"iso", DrawRock},
    SceneryLook{"stone", DrawRock},    SceneryLook{"crystal", DrawCrystal}, SceneryLook{"ice", DrawCrystal},
    SceneryLook{"star", DrawStar},     SceneryLook{"lamp", DrawLamp},       SceneryLook{"light", DrawLamp},
    SceneryLook{"crate", DrawCrate},   SceneryLook{"box", DrawCrate},       SceneryLook{"pot", DrawPot},
    SceneryLook{"plr", DrawPillar},    SceneryLook{"pillar", DrawPillar},   SceneryLook{"steel", DrawPillar},
    SceneryLook{"cloud", DrawCloud},   SceneryLook{"flw", DrawFlower},      SceneryLook{"flower", DrawFlower},
    SceneryLook{"grlnd", DrawFlower},  SceneryLook{"bln", DrawBalloon},     SceneryLook{"stairs", DrawStairs},
    SceneryLook{"saku", DrawFencePiece}, SceneryLook{"fence", DrawFencePiece}};

}  // namespace

// A name that matches no word gets a plain box at 0.7 of its size, and the object's scale is left
// alone on that path.
void ShowScenery(SceneObject& object, const Vector3& size) {
    const std::string& name = object.name();
    const auto look =
        std::ranges::find_if(kScenery, [&name](const SceneryLook& l) { return name.find(l.word) != std::string::npos; });
    if (look == kScenery.end()) {
        ShowBox(object, size * 0.7f);
        return;
    }
    const Color color = ColorOf(name);
    // The colour goes into the key with two decimals, as it is baked into the mesh. Objects whose
    // word and rounded colour agree ask for the same mesh.
    const std::string key = fmt::format("{} {:.2f} {:.2f} {:.2f}", look->word, color.r, color.g, color.b);
    ShowMesh(object, s_meshes->Get(key,
                                   [&] {
                                       auto mesh = std::make_shared<Mesh>(key);
                                       look->draw(*mesh, color);
                                       return mesh;
                                   }),
             PlainMaterial(Color::kWhite));
    // The size is put on the object and not into the mesh, so one mesh serves objects of any size.
    object.transform().SetLocalScale(size);
}

// The ring is centred in x and z but stands on y = 0, and it has neither floor nor lid. The whole
// size is in the key, since here it is part of the points themselves.
MeshPtr WallRing(const Vector3& size) {
    return s_meshes->Get(fmt::format("ring {} {} {}", size.x, size.y, size.z), [&] {
        auto mesh = std::make_shared<Mesh>("wall");
        const float x = size.x * 0.5f;
        const float z = size.z * 0.5f;
        const std::array<Vector3, 4> corners = {Vector3{-x, 0.0f, z}, {x, 0.0f, z}, {x, 0.0f, -z}, {-x, 0.0f, -z}};
        for (std::size_t side = 0; side < corners.size(); ++side) {
            const Vector3& left = corners[side];
            const Vector3& right = corners[(side + 1) % corners.size()];
            const Vector3 up = {0.0f, size.y, 0.0f};
            // Each side has four points of its own, because the normals of neighbouring sides
            // differ at a shared corner. The index is taken before they are added: 0, 4, 8 and 12
            // for the four sides.
            const auto first = static_cast<unsigned>(mesh->points.size());
            for (const Vector3& point : {left, left + up, right + up, right}) {
                if (mesh->points.empty()) {
                    // The bounds start at the first point with no extent and grow from there.
                    mesh->bounds = {point, {}};
                }
                mesh->points.push_back(point);
                mesh->bounds.Include(point);
                // Both corners lie at y = 0, so their sum points from the middle out through the
                // side. Turned round it faces inwards: (0, 0, -1) for the far side.
                mesh->normals.push_back((left + right).Normalised() * -1.0f);
            }
            // Clockwise as seen from inside.
            for (const unsigned corner : {0U, 1U, 2U, 0U, 2U, 3U}) {
                mesh->triangles.push_back(first + corner);
            }
        }
        return mesh;
    });
}

}  // namespace standin
