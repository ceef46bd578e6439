#include "standin/shapes.h"

#include <fmt/format.h>

#include "engine/base/run_static.h"
#include "engine/picture/mesh_renderer.h"
#include "standin/cache.h"
#include "standin/names.h"
#include "standin/sketch.h"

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

}  // namespace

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

MaterialPtr PictureMaterial(engine::TexturePtr texture) {
    auto material = std::make_shared<Material>(texture->name());
    material->main_texture = std::move(texture);
    return material;
}

MeshPtr BoxMesh(const Vector3& size) {
    return s_meshes->Get(fmt::format("box {:.3f} {:.3f} {:.3f}", size.x, size.y, size.z), [&] {
        auto mesh = std::make_shared<Mesh>("box");
        mesh->AddBox({0.0f, size.y * 0.5f, 0.0f}, size);
        return mesh;
    });
}

void ShowMesh(engine::SceneObject& object, MeshPtr mesh, MaterialPtr material) {
    auto* renderer = object.GetOrAdd<engine::MeshRenderer>();
    renderer->mesh = std::move(mesh);
    renderer->SetMaterial(std::move(material));
}

void ShowBox(engine::SceneObject& object, const Vector3& size) {
    ShowMesh(object, BoxMesh(size), LabelMaterial(object.name()));
}

}  // namespace standin
