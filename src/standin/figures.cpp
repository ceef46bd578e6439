#include "standin/figures.h"

#include <string>

#include "engine/animation/animator.h"
#include "engine/base/run_static.h"
#include "engine/picture/material.h"
#include "standin/cache.h"
#include "standin/components.h"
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

engine::RunStatic<SharedCache<Mesh>> s_meshes;

void AddBall(Mesh& mesh, const Vector3& centre, const Vector3& radii, const Color& color) {
    static const Mesh ball = [] {
        Mesh unit("ball");
        unit.AddSphere({}, 1.0f);
        return unit;
    }();
    const auto first = static_cast<unsigned>(mesh.points.size());
    if (first == 0) {
        mesh.bounds = {centre, {}};
    }
    for (std::size_t i = 0; i < ball.points.size(); ++i) {
        mesh.points.push_back(centre + engine::Scale(ball.points[i], radii));
        const Vector3 normal = {ball.normals[i].x / radii.x, ball.normals[i].y / radii.y, ball.normals[i].z / radii.z};
        mesh.normals.push_back(normal.Normalised());
        mesh.bounds.Include(mesh.points.back());
    }
    mesh.uvs.resize(mesh.points.size());
    mesh.colors.resize(first);
    mesh.colors.resize(mesh.points.size(), color);
    for (const unsigned corner : ball.triangles) {
        mesh.triangles.push_back(first + corner);
    }
}

// A child with a mesh of its own, made once for each kind of figure.
template <class Build>
SceneObject* AddPart(SceneObject* parent, const std::string& figure, const char* name, const Vector3& place,
                     Build build) {
    SceneObject* part = SceneObject::Create(name, parent, engine::Keep::Local);
    part->transform().SetLocalPosition(place);
    ShowMesh(*part,
             s_meshes->Get(figure + " " + name,
                           [&] {
                               auto mesh = std::make_shared<Mesh>(figure + " " + name);
                               build(*mesh);
                               return mesh;
                           }),
             PlainMaterial(Color::kWhite));
    return part;
}

SceneObject* AddPoint(SceneObject* parent, const char* name, const Vector3& place) {
    SceneObject* point = SceneObject::Create(name, parent, engine::Keep::Local);
    point->transform().SetLocalPosition(place);
    return point;
}

struct Looks {
    Color skin = Color::FromBytes(250, 220, 194);
    Color hair = Color::FromBytes(64, 48, 52);
    Color dress;
    Color shoes = Color::FromBytes(96, 66, 58);
    float size = 1.0f;
    bool has_skirt = true;
    bool has_antennas = false;
};

Looks LooksOf(std::string_view name) {
    Looks looks;
    const std::string id = LabelOf(name);
    const auto is = [&](std::string_view word) { return name.find(word) != std::string_view::npos; };
    looks.dress = HasColor(name) ? ColorOf(name) : Color::FromBytes(206, 74, 92);
    if (is("bht")) {  // the girl: each costume has a colour of its own
        static const Color kCostumes[] = {Color::FromBytes(206, 74, 92),   Color::FromBytes(88, 136, 200),
                                          Color::FromBytes(240, 176, 76),  Color::FromBytes(110, 172, 120),
                                          Color::FromBytes(158, 112, 188), Color::FromBytes(236, 142, 160),
                                          Color::FromBytes(94, 184, 188),  Color::FromBytes(232, 226, 210)};
        const std::string_view costume = name.substr(name.find("bht") + 3);
        looks.dress = costume.empty() ? kCostumes[0] : kCostumes[HashOf(costume) % std::size(kCostumes)];
        return looks;
    }
    if (is("mgo")) {
        looks.hair = Color::FromBytes(224, 176, 96);
        looks.dress = Color::FromBytes(222, 186, 222);
    } else if (is("ali")) {
        looks = {.skin = Color::FromBytes(170, 220, 150),
                 .hair = Color::FromBytes(150, 200, 130),
                 .dress = Color::FromBytes(120, 130, 160),
                 .has_skirt = false,
                 .has_antennas = true};
    } else if (is("gf") || is("fat")) {
        looks.hair = Color::FromBytes(is("gf") ? 214 : 90, is("gf") ? 214 : 70, is("gf") ? 220 : 60);
        looks.dress = Color::FromBytes(120, 110, 96);
        looks.has_skirt = false;
    } else if (is("gm") || is("mom")) {
        looks.hair = Color::FromBytes(is("gm") ? 224 : 120, is("gm") ? 220 : 80, is("gm") ? 216 : 60);
        looks.dress = Color::FromBytes(140, 120, 170);
    } else if (is("bab")) {
        looks.size = 0.45f;
        looks.dress = Color::FromBytes(250, 240, 200);
    } else if (HasColor(name)) {
        looks.hair = Darker(ColorOf(name), 0.45f);
    } else {
        looks.dress = Color::FromBytes(130 + static_cast<int>(HashOf(id) % 100), 150, 190);
    }
    return looks;
}

void ShowCar(SceneObject* bone, const std::string& figure) {
    AddPart(bone, figure, "body", {}, [](Mesh& mesh) {
        const Color cloth = Color::FromBytes(120, 170, 210);
        const Color steel = Color::FromBytes(190, 194, 204);
        mesh.AddBox({0.0f, 0.55f, 0.0f}, {0.5f, 0.12f, 0.8f}, cloth);
        mesh.AddBox({0.0f, 0.72f, 0.38f}, {0.5f, 0.3f, 0.06f}, cloth);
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
    if (name.find("chr_car") != std::string_view::npos || name.find("chrcar") != std::string_view::npos) {
        ShowCar(bone, figure);
        return;
    }
    const Looks looks = LooksOf(name);
    bone->transform().SetLocalScale(Vector3::kOne * looks.size);

    AddPart(bone, figure, "body", {0.0f, 0.5f, 0.0f}, [&](Mesh& mesh) {
        mesh.AddCylinder({0.0f, 0.26f, 0.0f}, looks.has_skirt ? 0.27f : 0.19f, 0.56f, looks.dress, 0.13f);
        mesh.AddCylinder({0.0f, -0.01f, 0.0f}, looks.has_skirt ? 0.28f : 0.2f, 0.05f, Lighter(looks.dress, 0.5f));
        AddBall(mesh, {0.0f, 0.53f, 0.0f}, {0.14f, 0.06f, 0.12f}, Lighter(looks.dress, 0.4f));
    });
    AddPart(bone, figure, "head", {0.0f, 1.06f, 0.0f}, [&](Mesh& mesh) {
        const Color eyes = Color::FromBytes(52, 40, 48);
        AddBall(mesh, {0.0f, 0.24f, 0.0f}, {0.23f, 0.23f, 0.22f}, looks.skin);
        AddBall(mesh, {0.0f, 0.30f, -0.04f}, {0.26f, 0.24f, 0.23f}, looks.hair);
        AddBall(mesh, {0.0f, 0.14f, -0.12f}, {0.22f, 0.17f, 0.13f}, looks.hair);
        AddBall(mesh, {0.0f, 0.20f, 0.22f}, {0.028f, 0.028f, 0.04f}, Darker(looks.skin, 0.15f));
        for (const float x : {-0.085f, 0.085f}) {
            AddBall(mesh, {x, 0.235f, 0.195f}, {0.024f, 0.034f, 0.022f}, eyes);
            AddBall(mesh, {x * 1.6f, 0.17f, 0.165f}, {0.03f, 0.018f, 0.02f}, Color::FromBytes(244, 170, 160));
            if (looks.has_antennas) {
                AddBall(mesh, {x, 0.62f, 0.0f}, {0.035f, 0.035f, 0.035f}, looks.dress);
                mesh.AddBox({x, 0.54f, 0.0f}, {0.015f, 0.14f, 0.015f}, looks.skin);
            }
        }
    });
    for (const float side : {-1.0f, 1.0f}) {
        AddPart(bone, figure, side < 0.0f ? "arm_L" : "arm_R", {side * 0.17f, 1.0f, 0.0f}, [&](Mesh& mesh) {
            AddBall(mesh, {side * 0.04f, -0.13f, 0.0f}, {0.055f, 0.17f, 0.055f}, Darker(looks.dress, 0.12f));
            AddBall(mesh, {side * 0.05f, -0.32f, 0.0f}, {0.045f, 0.06f, 0.045f}, looks.skin);
        });
        AddPart(bone, figure, side < 0.0f ? "leg_L" : "leg_R", {side * 0.09f, 0.5f, 0.0f}, [&](Mesh& mesh) {
            mesh.AddCylinder({0.0f, -0.22f, 0.0f}, 0.055f, 0.44f, looks.has_skirt ? looks.skin : Darker(looks.dress));
            AddBall(mesh, {0.0f, -0.44f, 0.03f}, {0.065f, 0.06f, 0.11f}, looks.shoes);
        });
    }
    SceneObject* in_hands = AddPoint(bone, "loc_c", {0.0f, 0.75f, 0.35f});
    SceneObject* turning = AddPoint(bone, "loc_rot", {0.0f, 0.75f, 0.35f});
    SceneObject* on_back = AddPoint(bone, "loc_piggy", {0.0f, 0.85f, -0.28f});

    // Where carried things hang.
    const bool is_girl = name.find("bht") != std::string_view::npos;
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
    const Color fur = HasColor(name) ? ColorOf(name) : Color::FromBytes(220, 180, 130);
    const Color light = Lighter(fur, 0.55f);
    const Color dark = Darker(fur, 0.5f);
    root.GetOrAdd<engine::Animator>();
    SceneObject* bone = AddPoint(&root, kBones, {});

    AddPart(bone, figure, "body", {0.0f, 0.24f, 0.0f}, [&](Mesh& mesh) {
        AddBall(mesh, {}, {0.13f, 0.13f, 0.25f}, fur);
        AddBall(mesh, {0.0f, -0.04f, 0.06f}, {0.1f, 0.1f, 0.18f}, light);
    });
    AddPart(bone, figure, "head", {0.0f, 0.34f, 0.2f}, [&](Mesh& mesh) {
        AddBall(mesh, {0.0f, 0.08f, 0.04f}, {0.16f, 0.14f, 0.13f}, fur);
        AddBall(mesh, {0.0f, 0.04f, 0.14f}, {0.06f, 0.045f, 0.04f}, light);
        AddBall(mesh, {0.0f, 0.06f, 0.18f}, {0.016f, 0.012f, 0.012f}, Color::FromBytes(230, 130, 130));
        for (const float x : {-1.0f, 1.0f}) {
            mesh.AddCylinder({x * 0.09f, 0.23f, 0.03f}, 0.055f, 0.13f, dark, 0.0f);
            AddBall(mesh, {x * 0.065f, 0.1f, 0.155f}, {0.02f, 0.026f, 0.016f}, Color::FromBytes(40, 36, 40));
        }
    });
    AddPart(bone, figure, "tail", {0.0f, 0.28f, -0.22f}, [&](Mesh& mesh) {
        AddBall(mesh, {0.0f, 0.14f, -0.05f}, {0.03f, 0.17f, 0.035f}, fur);
        AddBall(mesh, {0.0f, 0.29f, -0.06f}, {0.034f, 0.05f, 0.036f}, dark);
    });
    for (const float x : {-1.0f, 1.0f}) {
        const auto leg = [&](Mesh& mesh) {
            AddBall(mesh, {0.0f, -0.08f, 0.0f}, {0.038f, 0.1f, 0.04f}, fur);
            AddBall(mesh, {0.0f, -0.16f, 0.015f}, {0.042f, 0.03f, 0.055f}, light);
        };
        AddPart(bone, figure, x < 0.0f ? "leg_L" : "leg_R", {x * 0.08f, 0.19f, 0.14f}, leg);
        AddPart(bone, figure, x < 0.0f ? "back_L" : "back_R", {x * 0.08f, 0.19f, -0.14f}, leg);
    }
}

}  // namespace standin
