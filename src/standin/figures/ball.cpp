#include "standin/figures/ball.h"

namespace standin {

using engine::Color;
using engine::Mesh;
using engine::Vector3;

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

}  // namespace standin
