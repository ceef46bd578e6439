#include "standin/shapes.h"

#include <fmt/format.h>

#include <stdexcept>

#include "engine/base/lists.h"
#include "engine/base/log.h"
#include "engine/base/run_static.h"
#include "engine/picture/mesh_renderer.h"
#include "standin/cache.h"
#include "standin/layout/layout.h"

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

struct NamedShader {
    std::string_view name;
    engine::Shader shader;
};
constexpr NamedShader kShaders[] = {
    {"Lit", engine::Shader::Lit},   {"Unlit", engine::Shader::Unlit},         {"Hole", engine::Shader::Hole},
    {"Mask", engine::Shader::Mask}, {"SoftLight", engine::Shader::SoftLight}, {"Recolored", engine::Shader::Recolored},
};

struct MaterialSettings {
    std::string shader = "Lit";
    Color color;

    void Fields(engine::FieldVisitor& visit) {
        visit("shader", shader);
        visit("color", color);
    }
};

void ReadMaterial(const Layout& layout, Material& material) try {
    const auto settings = ReadSettings<MaterialSettings>(layout.root);
    const NamedShader* named = engine::FindIn(kShaders, settings.shader, &NamedShader::name);
    if (named == nullptr) {
        throw std::runtime_error("there is no shader '" + settings.shader + "'");
    }
    material.shader = named->shader;
    material.color = settings.color;
} catch (const std::runtime_error& error) {
    engine::ReportError(fmt::format("{}:{}: {}", layout.file, layout.root.line, error.what()));
}

}  // namespace

MaterialPtr MaterialNamed(std::string_view name) {
    return s_materials->Get("named " + std::string(name), [name] {
        auto material = std::make_shared<Material>(std::string(name), engine::Shader::Lit);
        // Each world has a material of its own for the finished door, and all of them shine alike.
        if (const Layout* layout = FindLayout(name.ends_with("quedorpce") ? "finished_door" : name)) {
            ReadMaterial(*layout, *material);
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

MeshPtr SharedMesh(const std::string& key, const std::function<void(Mesh&)>& build) {
    return s_meshes->Get(key, [&] {
        auto mesh = std::make_shared<Mesh>(key);
        build(*mesh);
        return mesh;
    });
}

MeshPtr BoxMesh(const Vector3& size) {
    return SharedMesh(fmt::format("box {:.3f} {:.3f} {:.3f}", size.x, size.y, size.z), [&](Mesh& mesh) {
        mesh.AddBox({0.0f, size.y * 0.5f, 0.0f}, size);
    });
}

MeshPtr PlaneMesh(engine::Vector2 size) {
    return SharedMesh(fmt::format("plane {:.3f} {:.3f}", size.x, size.y), [&](Mesh& mesh) { mesh.AddQuad(size); });
}

void ShowMesh(engine::SceneObject& object, MeshPtr mesh, MaterialPtr material) {
    auto* renderer = object.GetOrAdd<engine::MeshRenderer>();
    renderer->mesh = std::move(mesh);
    renderer->SetMaterial(std::move(material));
}

}  // namespace standin
