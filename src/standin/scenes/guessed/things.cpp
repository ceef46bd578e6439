/*
 * Builds simple meshes that stand in for things, scenery, fences, trees and ways out, picking a
 * shape by words in the object's name. A drawing function adds boxes, cylinders and spheres about
 * one unit high; for things the result is stretched to the planned size and gets a small sign with
 * a label. Meshes are shared under a key of look, colour and size, sign materials under the name.
 * So two things can use one mesh and still show different labels.
 */
#include "standin/scenes/guessed/things.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <string>

#include "engine/base/run_static.h"
#include "standin/art/sketch.h"
#include "standin/cache.h"
#include "standin/names.h"
#include "standin/shapes.h"

namespace standin {

using engine::Color;
using engine::Material;
using engine::Mesh;
using engine::SceneObject;
using engine::Vector3;

void AddFence(Mesh& mesh, const Vector3& from, const Vector3& to, const Color& color) {
    const Vector3 way = to - from;
    const int count = std::max(1, engine::RoundToInt(way.Length() / 1.1f));
    for (int i = 0; i <= count; ++i) {
        const Vector3 place = from + way * (static_cast<float>(i) / static_cast<float>(count));
        mesh.AddBox(place + Vector3{0.0f, 0.3f, 0.0f}, {0.11f, 0.6f, 0.11f}, color);
        mesh.AddBox(place + Vector3{0.0f, 0.63f, 0.0f}, {0.15f, 0.06f, 0.15f}, Lighter(color));
    }
    // Each rail is one box along the axes, at least 0.05 thick. It follows the posts only if the
    // fence runs along x or along z.
    const Vector3 along = {std::max(std::abs(way.x), 0.05f), 0.07f, std::max(std::abs(way.z), 0.05f)};
    for (const float height : {0.22f, 0.45f}) {
        mesh.AddBox((from + to) * 0.5f + Vector3{0.0f, height, 0.0f}, along, Lighter(color, 0.2f));
    }
}

namespace {

// Holds one material for each name, so objects with the same name share their sign.
engine::RunStatic<SharedCache<Material>> s_signs;

// ---- Shapes about one unit high, standing at the origin and seen from -z

void DrawTree(Mesh& mesh, const Color& color) {
    const Color leaves = Mix(color, Color::FromBytes(96, 160, 92), 0.7f);
    // The trunk ends at 0.7, inside the lower leaves, which begin at 0.55, and the upper leaves
    // begin at 1.05 inside the lower ones, so no gap shows.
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
void DrawCrystal(Mesh& mesh, const Color& color) {
    const Color gem = Mix(color, Color::FromBytes(140, 200, 240), 0.6f);
    // The lower part widens to 0.24 at a height of 0.5, just where the upper part begins with the
    // same radius, so the two halves meet without a step.
    mesh.AddCylinder({0.0f, 0.25f, 0.0f}, 0.1f, 0.5f, gem, 0.24f);
    mesh.AddCylinder({0.0f, 0.7f, 0.0f}, 0.24f, 0.4f, Lighter(gem), 0.0f);
}
void DrawStar(Mesh& mesh, const Color&) {
    const Color gold = Color::FromBytes(246, 214, 104);
    mesh.AddCylinder({0.0f, 0.3f, 0.0f}, 0.03f, 0.6f, Lighter(gold));
    // Two cones, base to base, form the star. They overlap between 0.7 and 0.75. The colour passed
    // in is not used; the parameter is there to fit Draw.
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
    // The bands are 0.03 wider than the crate on each side, so they stand out and do not flicker
    // in its faces.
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
    const Color petals = Mix(color, Color::FromBytes(244, 140, 170), 0.3f);
    mesh.AddCylinder({0.0f, 0.14f, 0.0f}, 0.2f, 0.28f, Color::FromBytes(206, 134, 98), 0.28f);
    mesh.AddCylinder({0.0f, 0.4f, 0.0f}, 0.04f, 0.4f, Color::FromBytes(110, 168, 96));
    for (const Vector3& place :
         {Vector3{-0.17f, 0.72f, 0.0f}, {0.17f, 0.72f, 0.0f}, {0.0f, 0.88f, 0.0f}, {0.0f, 0.56f, 0.0f}}) {
        mesh.AddSphere(place, 0.16f, petals);
    }
    // Set towards -z, where the viewer is: it reaches -0.21 and the petals only -0.16, so it is
    // not hidden in them.
    mesh.AddSphere({0.0f, 0.72f, -0.08f}, 0.13f, Color::FromBytes(252, 220, 120));
}
void DrawBalloon(Mesh& mesh, const Color& color) {
    mesh.AddCylinder({0.0f, 0.4f, 0.0f}, 0.012f, 0.8f, Color::kWhite);
    mesh.AddSphere({0.0f, 1.0f, 0.0f}, 0.26f, Mix(color, Color::FromBytes(236, 110, 120), 0.5f));
}
void DrawStairs(Mesh& mesh, const Color& color) {
    for (int step = 0; step < 4; ++step) {
        const float height = 0.16f * static_cast<float>(step + 1);
        // Each step is a full block from the floor up, so nothing is open beneath. The lowest,
        // 0.16 high, lies nearest the viewer and the last is 0.64 high.
        mesh.AddBox({0.0f, height * 0.5f, -0.36f + 0.24f * static_cast<float>(step)}, {0.9f, height, 0.24f},
                    Lighter(color, 0.3f + 0.1f * static_cast<float>(step)));
    }
}
void DrawFencePiece(Mesh& mesh, const Color& color) {
    AddFence(mesh, {-0.5f, 0.0f, 0.0f}, {0.5f, 0.0f, 0.0f}, Darker(color, 0.15f));
}

void DrawCabinet(Mesh& mesh, const Color& color) {
    mesh.AddBox({0.0f, 0.38f, 0.0f}, {0.9f, 0.7f, 0.84f}, color);
    mesh.AddBox({0.0f, 0.04f, 0.0f}, {0.96f, 0.08f, 0.9f}, Darker(color));
    mesh.AddBox({0.0f, 0.77f, 0.0f}, {1.0f, 0.1f, 0.94f}, Lighter(color, 0.35f));
}
void DrawChest(Mesh& mesh, const Color& color) {
    const Color gold = Color::FromBytes(246, 206, 96);
    mesh.AddBox({0.0f, 0.3f, 0.0f}, {0.94f, 0.6f, 0.74f}, color);
    mesh.AddBox({0.0f, 0.7f, 0.0f}, {1.0f, 0.2f, 0.8f}, Lighter(color));
    // The lock reaches z -0.42, a little before the lid at -0.4, so it shows from the front.
    mesh.AddBox({0.0f, 0.6f, -0.39f}, {0.16f, 0.16f, 0.06f}, gold);
    for (const float x : {-0.38f, 0.38f}) {
        mesh.AddBox({x, 0.4f, 0.0f}, {0.1f, 0.84f, 0.82f}, gold);
    }
}
void DrawDoor(Mesh& mesh, const Color& color) {
    mesh.AddBox({0.0f, 0.5f, 0.0f}, {0.8f, 1.0f, 0.3f}, color);
    mesh.AddBox({0.0f, 0.98f, 0.0f}, {1.0f, 0.08f, 0.5f}, Lighter(color, 0.5f));
    for (const float x : {-0.44f, 0.44f}) {
        mesh.AddBox({x, 0.48f, 0.0f}, {0.12f, 0.96f, 0.5f}, Lighter(color, 0.5f));
    }
    mesh.AddSphere({0.26f, 0.4f, -0.2f}, 0.05f, Color::FromBytes(250, 214, 110));
}
void DrawButton(Mesh& mesh, const Color& color) {
    mesh.AddCylinder({0.0f, 0.03f, 0.0f}, 0.46f, 0.06f, Color::FromBytes(236, 232, 226));
    mesh.AddCylinder({0.0f, 0.09f, 0.0f}, 0.34f, 0.08f, color, 0.3f);
}
void DrawPiece(Mesh& mesh, const Color& color) {
    const Color gem = Mix(color, Color::FromBytes(250, 204, 90), 0.6f);
    mesh.AddCylinder({0.0f, 0.05f, 0.0f}, 0.36f, 0.1f, Lighter(gem, 0.6f), 0.3f);
    mesh.AddBox({0.0f, 0.42f, 0.0f}, {0.5f, 0.5f, 0.14f}, gem);
    mesh.AddSphere({0.0f, 0.7f, 0.0f}, 0.12f, gem);
    mesh.AddSphere({0.27f, 0.42f, 0.0f}, 0.12f, gem);
}
void DrawBoard(Mesh& mesh, const Color& color) {
    for (const float x : {-0.36f, 0.36f}) {
        // The posts stand a little behind the board, so its front stays unbroken when seen from
        // -z.
        mesh.AddBox({x, 0.45f, 0.06f}, {0.08f, 0.9f, 0.08f}, Darker(color));
    }
    mesh.AddBox({0.0f, 0.62f, 0.0f}, {1.0f, 0.66f, 0.08f}, color);
}
void DrawBell(Mesh& mesh, const Color&) {
    const Color gold = Color::FromBytes(244, 198, 84);
    mesh.AddCylinder({0.0f, 0.05f, 0.0f}, 0.4f, 0.1f, Darker(gold));
    mesh.AddCylinder({0.0f, 0.28f, 0.0f}, 0.34f, 0.36f, gold, 0.18f);
    mesh.AddSphere({0.0f, 0.5f, 0.0f}, 0.1f, Lighter(gold));
}
void DrawRope(Mesh& mesh, const Color& color) {
    mesh.AddCylinder({0.0f, 0.5f, 0.0f}, 0.07f, 1.0f, Mix(color, Color::FromBytes(214, 176, 120), 0.7f));
    for (const float y : {0.15f, 0.45f, 0.75f}) {
        mesh.AddSphere({0.0f, y, 0.0f}, 0.12f, Color::FromBytes(190, 148, 96));
    }
}

using Draw = void (*)(Mesh& mesh, const Color& color);

// Ties a word in a name to the function that draws it. FindLook takes the first entry that fits,
// so the order of the tables below is part of their meaning: a name with both "wood" and "box"
// becomes a tree as scenery.
struct Look {
    std::string_view word;
    Draw draw;
};
// The first word that the name has.
constexpr std::array kScenery = {Look{"tree", DrawTree},       Look{"palm", DrawTree},       Look{"wood", DrawTree},
                                 Look{"cact", DrawTree},       Look{"bush", DrawBush},       Look{"leaf", DrawBush},
                                 Look{"mint", DrawBush},       Look{"sng", DrawBush},        Look{"waka", DrawBush},
                                 Look{"kusa", DrawBush},       Look{"rock", DrawRock},       Look{"iso", DrawRock},
                                 Look{"stone", DrawRock},      Look{"crystal", DrawCrystal}, Look{"ice", DrawCrystal},
                                 Look{"star", DrawStar},       Look{"lamp", DrawLamp},       Look{"light", DrawLamp},
                                 Look{"crate", DrawCrate},     Look{"box", DrawCrate},       Look{"pot", DrawPot},
                                 Look{"plr", DrawPillar},      Look{"pillar", DrawPillar},   Look{"steel", DrawPillar},
                                 Look{"cloud", DrawCloud},     Look{"flw", DrawFlower},      Look{"flower", DrawFlower},
                                 Look{"grlnd", DrawFlower},    Look{"bln", DrawBalloon},     Look{"stairs", DrawStairs},
                                 Look{"saku", DrawFencePiece}, Look{"fence", DrawFencePiece}};

// For things rather than scenery, with the same rule: "post" comes before "lamp", so a name with
// both gets a board. A new word has to go before any entry it should win against.
constexpr std::array kThings = {
    Look{"door", DrawDoor},   Look{"gate", DrawDoor},       Look{"_pce", DrawPiece},       Look{"piece", DrawPiece},
    Look{"tbox", DrawChest},  Look{"sbox", DrawChest},      Look{"flwr", DrawFlower},      Look{"flower", DrawFlower},
    Look{"btn", DrawButton},  Look{"swh", DrawButton},      Look{"panel", DrawBoard},      Look{"pnl", DrawBoard},
    Look{"kbn", DrawBoard},   Look{"board", DrawBoard},     Look{"disp", DrawBoard},       Look{"moni", DrawBoard},
    Look{"frame", DrawBoard}, Look{"photo", DrawBoard},     Look{"crd", DrawBoard},        Look{"post", DrawBoard},
    Look{"bell", DrawBell},   Look{"rope", DrawRope},       Look{"rop", DrawRope},         Look{"stairs", DrawStairs},
    Look{"_sdn", DrawStairs}, Look{"saku", DrawFencePiece}, Look{"fence", DrawFencePiece}, Look{"lamp", DrawLamp},
    Look{"tree", DrawTree},   Look{"rock", DrawRock},       Look{"mirrorplr", DrawPillar}, Look{"gem", DrawCrystal},
    Look{"bln", DrawBalloon}};

// Serves for a name without a known word and for anything that holds other things, since its flat
// top gives them somewhere to stand.
constexpr Look kCabinet = {"cabinet", DrawCabinet};

template <std::size_t N>
const Look* FindLook(const std::array<Look, N>& looks, std::string_view name) {
    // The result points into the table, which is why the tables are constants that outlive the
    // call. It is null when no word fits.
    const auto look = std::ranges::find_if(looks, [name](const Look& l) { return Has(name, l.word); });
    return look != looks.end() ? &*look : nullptr;
}

std::string KeyOf(const Look& look, const Color& color, const Vector3& size) {
    // All that shapes the mesh has to be in the key, or two different things would share one.
    // Sizes are rounded to two places, so 0.801 and 0.803 use the same mesh. Looks that share a
    // drawing function but not a word get separate meshes.
    return fmt::format("{} {:.3f} {:.3f} {:.3f} {:.2f} {:.2f} {:.2f}", look.word, color.r, color.g, color.b, size.x,
                       size.y, size.z);
}

// Its own colour, else one that goes with its world.
Color ThingColor(std::string_view name) {
    if (HasColor(name)) {
        return ColorOf(name);
    }
    static const std::array kColors = {Color::FromBytes(232, 150, 120), Color::FromBytes(240, 190, 110),
                                       Color::FromBytes(150, 190, 140), Color::FromBytes(130, 180, 200),
                                       Color::FromBytes(170, 150, 200), Color::FromBytes(220, 150, 170)};
    // The hash of the label picks one of the six colours, so things with the same label start from
    // the same one.
    return Mix(kColors[HashOf(LabelOf(name)) % kColors.size()], ColorOf(name), 0.3f);
}

constexpr int kSignWidth = 160;
constexpr int kSignHeight = 62;

engine::Image PaintSign(std::string_view name) {
    engine::Image image(kSignWidth, kSignHeight);
    Sketch sketch(image);
    // The white has to reach the corner and stay there. The rest of the mesh reads its texture at
    // 0.002, which is 0.32 of a pixel across and 0.12 down, within the corner pixel. The boxes
    // drawn next keep clear of it.
    sketch.Fill(Color::kWhite);
    sketch.RoundedBox(sketch.Area(2.0f), 12.0f, Color::FromBytes(120, 96, 88));
    sketch.RoundedBox(sketch.Area(6.0f), 9.0f, Color::FromBytes(255, 251, 240));
    sketch.Text(LabelOf(name), sketch.Area(9.0f), 34.0f, Color::FromBytes(76, 58, 58));
    return image;
}

engine::TexturePtr SignTexture(std::string_view name) {
    // The painting function keeps its own copy of the name, because a view could point to text
    // that is gone by the time the image is painted.
    return std::make_shared<engine::Texture>(std::string(name), kSignWidth, kSignHeight,
                                             [name = std::string(name)] { return PaintSign(name); });
}

// White in its corner, where the rest of the mesh takes its texture from.
engine::MaterialPtr SignMaterial(std::string_view name) {
    return s_signs->Get(std::string(name), [name] {
        auto material = std::make_shared<Material>(std::string(name), engine::Shader::Lit);
        material->main_texture = SignTexture(name);
        return material;
    });
}

// The bounds are scaled with the points because AddSign reads the final height from them. Normals
// keep the direction they had in the unscaled shape.
void Resize(Mesh& mesh, const Vector3& size) {
    for (Vector3& point : mesh.points) {
        point = engine::Scale(point, size);
    }
    mesh.bounds.centre = engine::Scale(mesh.bounds.centre, size);
    mesh.bounds.extents = engine::Scale(mesh.bounds.extents, size);
}

// A small board at the thing's foot: before it, or behind what lies flat on the floor.
void AddSign(Mesh& mesh, const Vector3& size) {
    // Measured before the board is added, which would raise the bounds itself. A button is 0.13
    // high in its own units, so at a size of 0.8 it is about 0.1 and its sign goes behind it.
    const bool is_flat = mesh.bounds.Max().y < 0.3f;
    const std::size_t first = mesh.points.size();
    const float width = std::min(size.x, 0.8f);
    // Keeps the proportions of the painted image, so the text is not stretched: a board 0.8 wide
    // is 0.31 high.
    const engine::Vector2 board = {width, width * static_cast<float>(kSignHeight) / static_cast<float>(kSignWidth)};
    mesh.AddQuad(board);
    for (std::size_t i = first; i < mesh.points.size(); ++i) {
        // Only the points from first onwards belong to the board. Its lower edge ends up 0.03
        // above the floor, and it stands 0.06 clear of the thing: for a depth of 0.8 that is z
        // -0.46, or 0.46 behind a flat one.
        mesh.points[i] += Vector3{0.0f, board.y * 0.5f + 0.03f, (size.z * 0.5f + 0.06f) * (is_flat ? 1.0f : -1.0f)};
        mesh.normals[i] = Vector3::kUp;  // as bright as the floor
        mesh.bounds.Include(mesh.points[i]);
    }
}

}  // namespace

// The size goes into the points of the mesh and not into the object's scale. The label comes only
// from the material, so the name itself need not be in the mesh key.
void ShowThing(SceneObject& object, const Vector3& size, bool holds_things) {
    const std::string& name = object.name();
    // Whatever holds things skips the table, even if its name has a known word.
    const Look* known = holds_things ? nullptr : FindLook(kThings, name);
    const Look& look = known != nullptr ? *known : kCabinet;
    const Color color = ThingColor(name);
    ShowMesh(object,
             SharedMesh(KeyOf(look, color, size),
                        [&](Mesh& mesh) {
                            // The order of these steps matters. The shape is resized before the
                            // sign is added, or the sign would be stretched too. The texture
                            // places are filled in before as well, one for each point so far, so
                            // that the sign keeps its own and shows the whole image.
                            look.draw(mesh, color);
                            Resize(mesh, size);
                            mesh.uvs.assign(mesh.points.size(), {0.002f, 0.002f});
                            if (size.x > 0.45f) {  // else nobody could read it
                                AddSign(mesh, size);
                            }
                        }),
             SignMaterial(name));
}

bool IsScenery(std::string_view name) {
    // Asks the same table as ShowScenery, so a name accepted here is sure to have a shape there.
    return FindLook(kScenery, name) != nullptr;
}

void ShowScenery(SceneObject& object) {
    const std::string& name = object.name();
    // A name without a known word leaves the object as it is. Scenery keeps the size it is drawn
    // in and has no sign, so its key has an empty size and the plain material is enough.
    if (const Look* look = FindLook(kScenery, name)) {
        const Color color = ColorOf(name);
        ShowMesh(object, SharedMesh(KeyOf(*look, color, {}), [&](Mesh& mesh) { look->draw(mesh, color); }),
                 PlainMaterial(Color::kWhite));
    }
}

void AddTrees(Mesh& mesh, const Vector3& from, const Vector3& to, const Color& color) {
    // Plants stand about 1.7 apart, both ends included. A distance of 10 gives 6 gaps and 7
    // plants, 1.67 apart. With from and to in the same spot it is still one gap, so two plants
    // fall together.
    const int count = std::max(1, engine::RoundToInt(engine::Distance(from, to) / 1.7f));
    for (int i = 0; i <= count; ++i) {
        const std::size_t first = mesh.points.size();
        // Every third plant is a bush, starting with the second: tree, bush, tree, tree, bush,
        // tree.
        i % 3 == 1 ? DrawBush(mesh, color) : DrawTree(mesh, color);
        const Vector3 place = from + (to - from) * (static_cast<float>(i) / static_cast<float>(count));
        // The shapes are drawn at the origin and then moved. Only the points added in this round
        // may shift, or earlier plants would wander along. The bounds have to take in the new
        // places too.
        for (std::size_t point = first; point < mesh.points.size(); ++point) {
            mesh.points[point] += place;
            mesh.bounds.Include(mesh.points[point]);
        }
    }
}

void ShowWayOut(SceneObject& object) {
    // The mesh does not depend on the object, so one fixed key serves all ways out.
    ShowMesh(object,
             SharedMesh("way out",
                        [](Mesh& mesh) {
                            // The three discs have their tops at 0.06, 0.085 and 0.11, each
                            // smaller and higher than the last. So they show as rings, and no two
                            // tops lie in the same plane.
                            mesh.AddCylinder({0.0f, 0.03f, 0.0f}, 0.75f, 0.06f, Color::kWhite);
                            mesh.AddCylinder({0.0f, 0.06f, 0.0f}, 0.6f, 0.05f, Color::FromBytes(126, 196, 232));
                            mesh.AddCylinder({0.0f, 0.085f, 0.0f}, 0.36f, 0.05f, Color::FromBytes(196, 232, 250));
                        }),
             PlainMaterial(Color::kWhite));
}

}  // namespace standin
