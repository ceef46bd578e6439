/*
 * Builds people, cats and a wheeled cart from balls, cylinders and boxes, as small trees of scene
 * objects. ShowPerson and ShowCat give the root an Animator and a shadow and hang the moving parts
 * below one bone, with a part's origin at its joint, so that turning the part bends the figure
 * there. For people, LooksOf first turns the name into colours and proportions, which the drawing
 * functions then read. Meshes are shared under the figure's name and the part's, so a part's shape
 * must depend on nothing but these two.
 */
#include "standin/figures/figures.h"

#include <cmath>
#include <string>

#include "engine/animation/animator.h"
#include "engine/picture/material.h"
#include "standin/art/shades.h"
#include "standin/figures/ball.h"
#include "standin/figures/costumes.h"
#include "standin/figures/gaze.h"
#include "standin/layout/components.h"
#include "standin/names.h"
#include "standin/shapes.h"

namespace standin {

using engine::Color;
using engine::Mesh;
using engine::SceneObject;
using engine::Vector3;

namespace {

SceneObject* AddPoint(SceneObject* parent, const char* name, const Vector3& place) {
    SceneObject* point = SceneObject::Create(name, parent, engine::Keep::Local);
    point->transform().SetLocalPosition(place);
    return point;
}

// A child with a mesh of its own, made once for each kind of figure.
template <class Build>
SceneObject* AddPart(SceneObject* parent, const std::string& figure, const char* name, const Vector3& place,
                     Build build) {
    // The child is called by the part's name alone, the same for all figures, while the mesh's key
    // has the figure in front, as in "chr_car body". Left and right need names of their own
    // wherever their shapes differ, or the second would get the first one's mesh.
    SceneObject* part = AddPoint(parent, name, place);
    ShowMesh(*part, SharedMesh(figure + " " + name, build), PlainMaterial(Color::kWhite));
    return part;
}

// Soft and dark on the floor: it tells where a figure stands. High enough for carpets, which lie on other floors.
void AddShadow(SceneObject& root, float radius) {
    // Hangs from the root and not from the bone, so neither the bone's scale nor its moves reach
    // it. ShowPerson therefore works the figure's size into the radius.
    SceneObject* shadow = AddPoint(&root, kShadow, {0.0f, 0.035f, 0.0f});
    shadow->transform().SetLocalScale(Vector3::kOne * radius);
    ShowMesh(*shadow,
             SharedMesh("shadow",
                        [](Mesh& mesh) {
                            // A fan of radius one, which the scale above stretches. Point 0 is the
                            // opaque middle; points 1 to 24 are the rim, whose alpha of 0 makes
                            // the disc fade outwards. For the last corner, i = 23, next wraps to 0
                            // and the triangle 0, 24, 1 closes the ring.
                            constexpr unsigned kCorners = 24;
                            mesh.points = {{}};
                            mesh.colors = {Color::kWhite};
                            for (unsigned i = 0; i < kCorners; ++i) {
                                const float angle = 2.0f * engine::kPi * static_cast<float>(i) / kCorners;
                                mesh.points.push_back({std::sin(angle), 0.0f, std::cos(angle)});
                                mesh.colors.push_back({1.0f, 1.0f, 1.0f, 0.0f});
                                const unsigned next = (i + 1) % kCorners;
                                mesh.triangles.insert(mesh.triangles.end(), {0, 1 + i, 1 + next});
                            }
                            mesh.bounds = {{}, {1.0f, 0.0f, 1.0f}};
                        }),
             MaterialNamed("matBlobShadow"));
}

// What sets one person apart from another. The size scales everything below the bone, and
// head_size the head once more: the baby's head comes to 0.36 * 2.0 = 0.72 of a grown-up's, on a
// body of 0.36.
struct Looks {
    Color skin = Color::FromBytes(250, 220, 194);
    Color hair = Color::FromBytes(64, 48, 52);
    Color dress;
    Color shoes = Color::FromBytes(96, 66, 58);
    float size = 1.0f;
    float head_size = 1.0f;
    // Also widens the body and leaves the lower arms and the legs bare; without it they take the
    // dress's colour, darkened.
    bool has_skirt = true;  // and long hair
    bool has_antennas = false;
    // Borrowed, so the costume has to outlive the looks. Null means neither pattern nor hat.
    const Costume* costume = nullptr;  // of the girl, and of who wears a hat
};

// The first test that fits decides, so the order counts: people with a fixed look come before
// ColorOf, which could otherwise dress them by a colour in their name. A name that fits nothing
// still gets a dress, by its hash.
Looks LooksOf(std::string_view name) {
    Looks looks;
    if (Has(name, "bht")) {
        looks.costume = &CostumeOf(name);
        looks.dress = looks.costume->dress;
        return looks;
    }
    if (Has(name, "chr_gre_")) {  // two sisters, the older one taller
        const bool is_older = Has(name, "gre_0");
        looks.costume = &CostumeOf(is_older ? "gre_0" : "gre_1");
        looks.dress = looks.costume->dress;
        looks.hair = Color::FromBytes(48, 98, 53);
        looks.size = is_older ? 1.0f : 0.84f;
    } else if (Has(name, "mgo")) {
        looks.hair = Color::FromBytes(224, 176, 96);
        looks.dress = Color::FromBytes(222, 186, 222);
    } else if (Has(name, "ali")) {
        // Replaces the whole struct, so what isn't named here, such as the shoes, goes back to its
        // default.
        looks = {.skin = Color::FromBytes(170, 220, 150),
                 .hair = Color::FromBytes(150, 200, 130),
                 .dress = Color::FromBytes(120, 130, 160),
                 .size = 0.46f,
                 .head_size = 1.5f,
                 .has_skirt = false,
                 .has_antennas = true};
    } else if (Has(name, "gf") || Has(name, "fat")) {
        looks.hair = Has(name, "gf3") ? Color::FromBytes(214, 214, 220) : Color::FromBytes(90, 70, 60);
        looks.dress = Color::FromBytes(120, 110, 96);
        looks.has_skirt = false;
    } else if (Has(name, "gm") || Has(name, "mom")) {
        // The narrower "gm3" has to be asked for before "gm", which would fit the same name.
        looks.hair = Has(name, "gm3")  ? Color::FromBytes(224, 220, 216)
                     : Has(name, "gm") ? Color::FromBytes(150, 100, 60)
                                       : Color::FromBytes(120, 80, 60);
        looks.dress = Color::FromBytes(140, 120, 170);
    } else if (Has(name, "bab")) {
        looks = {.dress = Color::FromBytes(250, 240, 200), .size = 0.36f, .head_size = 2.0f, .has_skirt = false};
        // Hair in the colour of the skin makes the head look bald.
        looks.hair = looks.skin;
    } else if (const std::optional<Color> color = ColorOf(name)) {
        looks.dress = *color;
        looks.hair = Darker(*color, 0.45f);
        looks.has_skirt = !HasWord(name, "blu");  // the young man
    } else {
        // The remainder adds at most 99, so red ends at 229 and stays within a byte.
        looks.dress = Color::FromBytes(130 + static_cast<int>(HashOf(name) % 100), 150, 190);
    }
    return looks;
}

// ---- The parts of a person, each round its joint

void DrawBody(Mesh& mesh, const Looks& looks) {
    // Measured from the joint at 0.5, the cylinder reaches from -0.02 to 0.54. Its top is thus
    // 1.04 above the feet, just under the head's joint at 1.06.
    mesh.AddCylinder({0.0f, 0.26f, 0.0f}, looks.has_skirt ? 0.27f : 0.19f, 0.56f, looks.dress, 0.12f);
    // The hem is 0.01 wider than the dress, or it would vanish inside it.
    mesh.AddCylinder({0.0f, -0.01f, 0.0f}, looks.has_skirt ? 0.28f : 0.2f, 0.05f, Lighter(looks.dress, 0.55f));
    AddBall(mesh, {0.0f, 0.53f, 0.0f}, {0.15f, 0.05f, 0.13f}, Lighter(looks.dress, 0.3f));  // the collar
    if (looks.costume != nullptr) {
        DrawPattern(mesh, *looks.costume);
    }
}

// The eyes lie at plus and minus apart, which size doesn't scale; it changes just the balls and
// the glint's offset. The glint sits on the same side of both eyes, as from one light, and far
// enough ahead to stick out of the dark ball.
void DrawEyes(Mesh& mesh, float apart, float size) {
    for (const float x : {-apart, apart}) {
        AddBall(mesh, {x, 0.0f, 0.0f}, Vector3{0.03f, 0.044f, 0.024f} * size, Color::FromBytes(52, 40, 48));
        AddBall(mesh, Vector3{x, 0.0f, 0.0f} + Vector3{0.01f, 0.02f, 0.021f} * size,
                Vector3{0.011f, 0.014f, 0.007f} * size, Color::kWhite);
    }
}

void DrawHead(Mesh& mesh, const Looks& looks) {
    // The neck joint is the origin, and the ball's lower end lies at 0.24 - 0.225 = 0.015 above
    // it, so the head turns on its neck and not about its middle.
    AddBall(mesh, {0.0f, 0.24f, 0.0f}, {0.235f, 0.225f, 0.22f}, looks.skin);
    // A quarter of the way from the skin to red, so that the nose suits green skin as well.
    const Color nose = engine::Lerp(looks.skin, Color::FromBytes(224, 120, 96), 0.25f);
    AddBall(mesh, {0.0f, 0.195f, 0.222f}, {0.018f, 0.016f, 0.02f}, nose);
    AddBall(mesh, {0.0f, 0.14f, 0.19f}, {0.028f, 0.01f, 0.02f}, Color::FromBytes(196, 92, 92));
    for (const float side : {-1.0f, 1.0f}) {
        AddBall(mesh, {side * 0.14f, 0.165f, 0.16f}, {0.034f, 0.02f, 0.02f}, Color::FromBytes(246, 168, 158));
        if (looks.has_antennas) {
            // The stalk below runs from 0.47 to 0.61: its foot is hidden in the hair, and this
            // ball overlaps its upper end.
            AddBall(mesh, {side * 0.085f, 0.62f, 0.0f}, {0.035f, 0.035f, 0.035f}, looks.dress);
            mesh.AddBox({side * 0.085f, 0.54f, 0.0f}, {0.015f, 0.14f, 0.015f}, looks.skin);
        }
    }
}

void DrawHair(Mesh& mesh, const Looks& looks) {
    // Larger than the head but set back: it reaches 0.235 - 0.045 = 0.19 to the front, where the
    // head reaches 0.22, so the face stays free.
    AddBall(mesh, {0.0f, 0.31f, -0.045f}, {0.262f, 0.235f, 0.235f}, looks.hair);
    if (!looks.has_skirt) {
        // Short hair ends here, before the hat, so a costume's hat needs has_skirt as well.
        AddBall(mesh, {0.0f, 0.2f, -0.1f}, {0.22f, 0.15f, 0.14f}, looks.hair);
        return;
    }
    AddBall(mesh, {0.0f, 0.16f, -0.1f}, {0.25f, 0.2f, 0.16f}, looks.hair);
    for (const float side : {-1.0f, 1.0f}) {
        AddBall(mesh, {side * 0.215f, 0.17f, -0.015f}, {0.05f, 0.16f, 0.095f}, looks.hair);
    }
    if (looks.costume != nullptr) {
        DrawHat(mesh, *looks.costume);
    }
}

// The shoulder joint is the origin, and side mirrors the arm, which leans outwards on its way
// down. As the two meshes differ, they can't share a key.
void DrawArm(Mesh& mesh, const Looks& looks, float side) {
    AddBall(mesh, {side * 0.03f, -0.05f, 0.0f}, {0.075f, 0.085f, 0.075f}, Darker(looks.dress, 0.08f));
    AddBall(mesh, {side * 0.055f, -0.19f, 0.0f}, {0.036f, 0.13f, 0.036f},
            looks.has_skirt ? looks.skin : Darker(looks.dress, 0.08f));
    AddBall(mesh, {side * 0.065f, -0.32f, 0.0f}, {0.045f, 0.05f, 0.045f}, looks.skin);
}

void DrawLeg(Mesh& mesh, const Looks& looks) {
    mesh.AddCylinder({0.0f, -0.2f, 0.0f}, 0.055f, 0.4f, looks.has_skirt ? looks.skin : Darker(looks.dress));
    // Slightly wider than the leg, so that it covers the leg like a sock, from -0.29 to -0.43.
    mesh.AddCylinder({0.0f, -0.36f, 0.0f}, 0.06f, 0.14f, looks.has_skirt ? Color::kWhite : Darker(looks.dress));
    // The sole ends at -0.44 - 0.062, about -0.5, which is the floor for a hip joint at 0.5.
    AddBall(mesh, {0.0f, -0.44f, 0.03f}, {0.072f, 0.062f, 0.115f}, looks.shoes);
}

// One rigid body at the bone's origin, so heights count from the floor: wheels of radius 0.14 with
// their middle at 0.14 just touch it.
void ShowCar(SceneObject* bone, const std::string& figure) {
    AddPart(bone, figure, "body", {}, [](Mesh& mesh) {
        const Color cloth = Color::FromBytes(120, 170, 210);
        const Color steel = Color::FromBytes(190, 194, 204);
        mesh.AddBox({0.0f, 0.64f, 0.0f}, {0.5f, 0.3f, 0.8f}, cloth);
        AddBall(mesh, {0.0f, 0.79f, 0.12f}, {0.22f, 0.07f, 0.26f}, Color::kWhite);  // the blanket
        mesh.AddBox({0.0f, 0.95f, -0.55f}, {0.5f, 0.05f, 0.05f}, steel);
        mesh.AddBox({0.22f, 0.75f, -0.46f}, {0.04f, 0.4f, 0.04f}, steel);
        mesh.AddBox({-0.22f, 0.75f, -0.46f}, {0.04f, 0.4f, 0.04f}, steel);
        for (const float x : {-0.24f, 0.24f}) {
            for (const float z : {-0.3f, 0.3f}) {
                AddBall(mesh, {x, 0.14f, z}, {0.05f, 0.14f, 0.14f}, Darker(steel));
                mesh.AddBox({x, 0.35f, z}, {0.03f, 0.35f, 0.03f}, steel);
            }
        }
    });
    AddPoint(bone, "loc_bab", {0.0f, 0.6f, 0.0f});
}

}  // namespace

void ShowPerson(SceneObject& root, std::string_view name) {
    const std::string figure(name);
    root.GetOrAdd<engine::Animator>();
    SceneObject* bone = AddPoint(&root, kBones, {});
    if (Has(name, "chr_car") || Has(name, "chrcar")) {
        ShowCar(bone, figure);
        AddShadow(root, 0.6f);
        return;
    }
    const Looks looks = LooksOf(name);
    // Scales the bone and leaves the root's own scale alone. Places below it shrink too: at 0.84
    // the head's joint moves from 1.06 to about 0.89.
    bone->transform().SetLocalScale(Vector3::kOne * looks.size);
    AddShadow(root, 0.4f * looks.size);

    // The builders hold looks by reference, so they may run only while this function does.
    AddPart(bone, figure, "body", {0.0f, 0.5f, 0.0f}, [&](Mesh& mesh) { DrawBody(mesh, looks); });
    SceneObject* head = AddPart(bone, figure, "head", {0.0f, 1.06f, 0.0f}, [&](Mesh& mesh) {
        DrawHead(mesh, looks);
        DrawHair(mesh, looks);
    });
    head->transform().SetLocalScale(Vector3::kOne * looks.head_size);
    // Gaze takes its object's parent for the body, so the head has to stay directly below the
    // bone.
    head->Add<Gaze>();
    // A part of its own, so that a blink can move the eyes without the head. As a child of the
    // head it follows the head's turn and scale.
    AddPart(head, figure, "eyes", {0.0f, 0.235f, 0.192f}, [](Mesh& mesh) { DrawEyes(mesh, 0.088f, 1.0f); });
    for (const float side : {-1.0f, 1.0f}) {
        AddPart(bone, figure, side < 0.0f ? "arm_L" : "arm_R", {side * 0.14f, 1.0f, 0.0f},
                [&](Mesh& mesh) { DrawArm(mesh, looks, side); });
        AddPart(bone, figure, side < 0.0f ? "leg_L" : "leg_R", {side * 0.085f, 0.5f, 0.0f},
                [&](Mesh& mesh) { DrawLeg(mesh, looks); });
    }
    // These points hang from the bone and not from an arm, so that what is carried doesn't swing
    // with a hand.
    SceneObject* in_hands = AddPoint(bone, "loc_c", {0.0f, 0.75f, 0.35f});
    SceneObject* turning = AddPoint(bone, "loc_rot", {0.0f, 0.75f, 0.35f});
    SceneObject* on_back = AddPoint(bone, "loc_piggy", {0.0f, 0.7f, -0.2f});

    // Where carried things hang.
    const bool is_girl = Has(name, "bht");
    // Null when the class isn't registered; the figure is then complete but for these links. A
    // field that the component doesn't have is passed over silently.
    if (engine::Component* settings =
            AddNamed(root, is_girl ? "scr_CharaHumanGirlSettings" : "scr_CharaHumanSettings")) {
        SetObject(*settings, "m_Atach_loc_c", in_hands);
        SetObject(*settings, "m_Atach_loc_rot", turning);
        SetObject(*settings, "m_Atach_loc_CatPiggyBack", on_back);
        SetObject(*settings, "m_Atach_BoneRoot", bone);
    }
}

void ShowCat(SceneObject& root, std::string_view name) {
    const std::string figure(name);
    // Names without a colour get a sandy fur; the light and dark shades follow from whichever fur
    // it is.
    const Color fur = ColorOf(name).value_or(Color::FromBytes(220, 180, 130));
    const Color light = Lighter(fur, 0.55f);
    const Color dark = Darker(fur, 0.5f);
    root.GetOrAdd<engine::Animator>();
    SceneObject* bone = AddPoint(&root, kBones, {});

    AddShadow(root, 0.34f);

    AddPart(bone, figure, "body", {0.0f, 0.24f, 0.0f}, [&](Mesh& mesh) {
        AddBall(mesh, {}, {0.13f, 0.125f, 0.24f}, fur);
        AddBall(mesh, {0.0f, -0.035f, 0.08f}, {0.1f, 0.1f, 0.17f}, light);
    });
    SceneObject* head = AddPart(bone, figure, "head", {0.0f, 0.34f, 0.2f}, [&](Mesh& mesh) {
        AddBall(mesh, {0.0f, 0.09f, 0.04f}, {0.175f, 0.15f, 0.14f}, fur);
        AddBall(mesh, {0.0f, -0.03f, 0.03f}, {0.095f, 0.03f, 0.09f}, Color::FromBytes(250, 250, 246));  // the collar
        AddBall(mesh, {0.0f, -0.05f, 0.125f}, {0.028f, 0.028f, 0.028f}, Color::FromBytes(250, 206, 84));
        AddBall(mesh, {0.0f, 0.11f, 0.178f}, {0.016f, 0.011f, 0.012f}, Color::FromBytes(226, 118, 124));
        for (const float side : {-1.0f, 1.0f}) {
            AddBall(mesh, {side * 0.03f, 0.05f, 0.155f}, {0.045f, 0.036f, 0.035f}, light);
            mesh.AddCylinder({side * 0.1f, 0.245f, 0.02f}, 0.062f, 0.14f, dark, 0.0f);
            // The pink cone is smaller and 0.025 further ahead, so it shows at the front of the
            // ear.
            mesh.AddCylinder({side * 0.098f, 0.235f, 0.045f}, 0.038f, 0.1f, Color::FromBytes(246, 178, 176), 0.0f);
        }
    });
    AddPart(head, figure, "eyes", {0.0f, 0.12f, 0.15f}, [](Mesh& mesh) { DrawEyes(mesh, 0.078f, 0.78f); });
    AddPart(bone, figure, "tail", {0.0f, 0.28f, -0.22f}, [&](Mesh& mesh) {
        // The three balls overlap, from -0.02 to 0.16, 0.1 to 0.28 and 0.235 to 0.345, so the tail
        // has no gaps.
        AddBall(mesh, {0.0f, 0.07f, -0.04f}, {0.036f, 0.09f, 0.042f}, fur);
        AddBall(mesh, {0.0f, 0.19f, -0.065f}, {0.034f, 0.09f, 0.038f}, fur);
        AddBall(mesh, {0.0f, 0.29f, -0.05f}, {0.038f, 0.055f, 0.04f}, dark);
    });
    for (const float x : {-1.0f, 1.0f}) {
        // One shape serves all four legs. The paw ends at -0.16 - 0.03 = -0.19, which is the floor
        // for joints at 0.19.
        const auto leg = [&](Mesh& mesh) {
            AddBall(mesh, {0.0f, -0.08f, 0.0f}, {0.038f, 0.1f, 0.04f}, fur);
            AddBall(mesh, {0.0f, -0.16f, 0.015f}, {0.042f, 0.03f, 0.055f}, light);
        };
        AddPart(bone, figure, x < 0.0f ? "leg_L" : "leg_R", {x * 0.08f, 0.19f, 0.14f}, leg);
        AddPart(bone, figure, x < 0.0f ? "back_L" : "back_R", {x * 0.08f, 0.19f, -0.14f}, leg);
    }
}

}  // namespace standin
