#include "standin/shapes.h"

#include <fmt/format.h>

#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "engine/picture/mesh_renderer.h"
#include "engine/picture/sprite_renderer.h"
#include "standin/art/sketch.h"
#include "standin/cache.h"
#include "standin/names.h"

namespace standin {

using engine::Color;
using engine::Material;
using engine::MaterialPtr;
using engine::Mesh;
using engine::MeshPtr;
using engine::Vector3;

namespace {

engine::RunStatic<SharedCache<Material>> s_materials;
engine::RunStatic<SharedCache<Mesh>> s_meshes;

engine::Image PaintLabel(std::string_view name) {
    engine::Image image(128, 128);
    Sketch sketch(image);
    const Color color = ColorOf(name);
    sketch.Fill(Darker(color, 0.25f));
    sketch.RoundedBox(sketch.Area(5.0f), 10.0f, color);
    sketch.Text(LabelOf(name), sketch.Area(10.0f), 40.0f, InkOn(color));
    return image;
}

struct NamedLook {
    std::string_view id;
    engine::Shader shader;
    Color color = Color::kWhite;
};
// Every other material is lit and white, and shows its mesh's own colours.
const NamedLook kLooks[] = {
    {"mtl0303actireswhon", engine::Shader::Unlit, Color::FromBytes(255, 236, 120)},
    {"mtl0303actireswhoff", engine::Shader::Lit, Color::FromBytes(110, 110, 120)},
    {"mtl0305actmonmrkl", engine::Shader::Unlit, Color::FromBytes(60, 56, 70)},  // dark until code lights them
    {"mtl0305actmonmrkr", engine::Shader::Unlit, Color::FromBytes(60, 56, 70)},
    {"mtl0300icnactblu", engine::Shader::Recolored, Color::FromBytes(0, 110, 255)},
    {"matSpriteUnlitDefault", engine::Shader::Unlit},
    {"matBlobShadow", engine::Shader::Unlit, {0.0f, 0.0f, 0.0f, 0.35f}},
    {"matBlackPanelUIHollowOut", engine::Shader::Hole},
    {"matImageSoftLight", engine::Shader::SoftLight},
    {"SpriteScreenSoftLight", engine::Shader::SoftLight},
    {"UnlitScreenSoftLight", engine::Shader::SoftLight},
    {"mtl1000sprsoftlight", engine::Shader::SoftLight},
    {"kvatMaskImage", engine::Shader::Mask},
    {"kvatMaskSprite", engine::Shader::Mask},
};

}  // namespace

MaterialPtr MaterialNamed(std::string_view name) {
    return s_materials->Get("named " + std::string(name), [name] {
        auto material = std::make_shared<Material>(std::string(name), engine::Shader::Lit);
        if (const auto* look = engine::FindIn(kLooks, name, &NamedLook::id)) {
            material->shader = look->shader;
            material->color = look->color;
        } else if (name.ends_with("quedorpce")) {  // the finished door
            material->shader = engine::Shader::Unlit;
            material->color = Color::FromBytes(255, 226, 150);
        } else if (name.starts_with("matF")) {  // the tint of a field's screen
            material->shader = engine::Shader::SoftLight;
        }
        return material;
    });
}

MaterialPtr PlainMaterial(const Color& color) {
    const std::string key = fmt::format("{:.3f} {:.3f} {:.3f} {:.3f}", color.r, color.g, color.b, color.a);
    return s_materials->Get(key, [&] {
        auto material = std::make_shared<Material>("plain", engine::Shader::Lit);
        material->color = color;
        return material;
    });
}

MaterialPtr LabelMaterial(std::string_view name) {
    return s_materials->Get("label " + std::string(name), [&] {
        auto material = std::make_shared<Material>(std::string(name), engine::Shader::Lit);
        material->main_texture = std::make_shared<engine::Texture>(
            std::string(name), 128, 128, [name = std::string(name)] { return PaintLabel(name); });
        return material;
    });
}

MeshPtr SharedMesh(const std::string& key, const std::function<void(Mesh&)>& build) {
    return s_meshes->Get(key, [&] {
        auto mesh = std::make_shared<Mesh>(key);
        build(*mesh);
        return mesh;
    });
}

MeshPtr BoxMesh(const Vector3& size) {
    return SharedMesh(fmt::format("box {:.3f} {:.3f} {:.3f}", size.x, size.y, size.z),
                      [&](Mesh& mesh) { mesh.AddBox({0.0f, size.y * 0.5f, 0.0f}, size); });
}

MeshPtr PlaneMesh(engine::Vector2 size) {
    return SharedMesh(fmt::format("plane {:.3f} {:.3f}", size.x, size.y), [&](Mesh& mesh) { mesh.AddQuad(size); });
}

void ShowMesh(engine::SceneObject& object, MeshPtr mesh, MaterialPtr material) {
    auto* renderer = object.GetOrAdd<engine::MeshRenderer>();
    renderer->mesh = std::move(mesh);
    renderer->SetMaterial(std::move(material));
}

void ShowBox(engine::SceneObject& object, const Vector3& size) {
    ShowMesh(object, BoxMesh(size), LabelMaterial(object.name()));
}

void ShowStanding(engine::SceneObject& object, engine::SpritePtr picture) {
    engine::SceneObject* look = engine::SceneObject::Create(kStandingPicture, &object, engine::Keep::Local);
    look->transform().SetLocalPosition({0.0f, -picture->bounds().Min().y, 0.0f});
    // As the field camera looks, however the object is turned.
    look->transform().SetLocalRotation(object.transform().Rotation().Inverse() * engine::Quaternion::Euler(kFieldView));
    look->Add<engine::SpriteRenderer>()->sprite = std::move(picture);
}

}  // namespace standin
