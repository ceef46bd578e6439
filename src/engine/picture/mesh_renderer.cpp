#include "engine/picture/mesh_renderer.h"

#include <algorithm>
#include <span>
#include <utility>

#include "engine/scene/scene_object.h"

namespace engine {

namespace {

// The one light stands still, above the viewer's left shoulder. Where it doesn't reach, more red and blue are left than
// green: skin in the shade stays skin, and nothing turns grey.
Color LightOn(const Vector3& normal) {
    static const Vector3 toward_light = Vector3{0.15f, 0.78f, -0.62f}.Normalised();
    const float light = Dot(normal, toward_light);
    return {0.92f + 0.13f * light, 0.85f + 0.2f * light, 0.86f + 0.185f * light, 1.0f};
}

// Of a mesh that is made from one end to the other, so much is missing at the far end: a cable that fills.
std::span<const unsigned> ShownPartOf(const Mesh& mesh, const Material* material) {
    const bool dissolves = material != nullptr && material->floats.contains("_Progress");
    const float share = dissolves ? 1.0f - std::clamp(material->floats.at("_Progress"), 0.0f, 1.0f) : 1.0f;
    const auto count = static_cast<std::size_t>(static_cast<float>(mesh.triangles.size() / 3) * share);
    return std::span(mesh.triangles).first(count * 3);
}

}  // namespace

Bounds MeshRenderer::WorldBounds() const {
    return object().transform().LocalToWorld().TransformBounds(mesh != nullptr ? mesh->bounds : Bounds());
}

void MeshRenderer::Draw(DrawList& list) const {
    const auto triangles = mesh != nullptr ? ShownPartOf(*mesh, SharedMaterial().get()) : std::span<const unsigned>();
    if (triangles.empty()) {
        return;
    }
    Surface surface = SurfaceFor(nullptr, list);
    const Color tint = MaterialColor();
    surface.solid = tint.a >= 1.0f && surface.shader != Shader::Mask && surface.shader != Shader::SoftLight;

    const Matrix& world = object().transform().LocalToWorld();
    const Quaternion turn = object().transform().Rotation();
    const bool is_lit = surface.shader == Shader::Lit && mesh->normals.size() == mesh->points.size();
    std::vector<Vertex> vertices(mesh->points.size());
    for (std::size_t i = 0; i < vertices.size(); ++i) {
        Color color = i < mesh->colors.size() ? mesh->colors[i] : Color::kWhite;
        color = color * tint * (is_lit ? LightOn(turn * mesh->normals[i]) : Color::kWhite);
        vertices[i].position = world.TransformPoint(mesh->points[i]);
        vertices[i].uv = i < mesh->uvs.size() ? mesh->uvs[i] : Vector2{};
        vertices[i].color = PackColor(color);
    }

    // A mirrored mesh turns its faces inside out.
    const Vector3 x = world.TransformDirection(Vector3::kRight);
    const Vector3 y = world.TransformDirection(Vector3::kUp);
    const Vector3 z = world.TransformDirection(Vector3::kForward);
    if (Dot(Cross(x, y), z) < 0.0f) {
        std::vector<unsigned> mirrored(triangles.begin(), triangles.end());
        for (std::size_t i = 0; i + 2 < mirrored.size(); i += 3) {
            std::swap(mirrored[i + 1], mirrored[i + 2]);
        }
        list.Add(vertices, mirrored, surface, WorldBounds().centre);
    } else {
        list.Add(vertices, triangles, surface, WorldBounds().centre);
    }
}

}  // namespace engine
