/*
 * Appends boxes, cylinders, spheres and quads to a mesh as faces of four corners, all through
 * AddFace, which keeps the vertex lists, triangles and bounds in step. Faces don't share vertices,
 * so each has its own normals and uvs. The order of adding matters, as MeshRenderer can leave out
 * triangles from the end of the list.
 */
#include <array>
#include <cmath>

#include "engine/picture/material.h"

namespace engine {

namespace {

constexpr int kSides = 16;  // of round things

// Adds a face with corners clockwise as the viewer sees them.
void AddFace(Mesh& mesh, const std::array<Vector3, 4>& corners, const std::array<Vector3, 4>& normals,
             const Color& color) {
    static constexpr std::array<Vector2, 4> kUvs = {{{0.0f, 0.0f}, {0.0f, 1.0f}, {1.0f, 1.0f}, {1.0f, 0.0f}}};
    const auto first = static_cast<unsigned>(mesh.points.size());
    // The bounds start at a real corner, so that the origin doesn't get into them.
    if (first == 0) {
        mesh.bounds = {corners[0], {}};
    }
    // Earlier points may have come without uvs or colours; filling up to first keeps the new
    // entries level with their points.
    mesh.uvs.resize(first);
    mesh.colors.resize(first);
    for (std::size_t i = 0; i < 4; ++i) {
        mesh.points.push_back(corners[i]);
        mesh.normals.push_back(normals[i]);
        mesh.uvs.push_back(kUvs[i]);
        mesh.colors.push_back(color);
        mesh.bounds.Include(corners[i]);
    }
    // The second face of a mesh starts at 4 and adds 4, 5, 6 and 4, 6, 7.
    for (const unsigned corner : {0U, 1U, 2U, 0U, 2U, 3U}) {
        mesh.triangles.push_back(first + corner);
    }
}

// Starts at -z and goes on toward -x, so side + 1 lies to the left of side as seen from outside.
// The remainder makes side 16 the very same point as side 0, and the ring closes without a gap.
Vector3 OnCircle(int side) {
    const float angle = 2.0f * kPi * static_cast<float>(side % kSides) / static_cast<float>(kSides);
    return {-std::sin(angle), 0.0f, -std::cos(angle)};
}

}  // namespace

void Mesh::AddBox(const Vector3& centre, const Vector3& size, const Color& color) {
    // The outward direction of each face and its "up"; right is then up x outward.
    static constexpr std::array<std::array<Vector3, 2>, 6> kFaces = {{{{{0, 0, -1}, {0, 1, 0}}},
                                                                      {{{0, 0, 1}, {0, 1, 0}}},
                                                                      {{{-1, 0, 0}, {0, 1, 0}}},
                                                                      {{{1, 0, 0}, {0, 1, 0}}},
                                                                      {{{0, 1, 0}, {0, 0, 1}}},
                                                                      {{{0, -1, 0}, {0, 0, 1}}}}};
    const Vector3 half = size * 0.5f;
    for (const auto& [out, up] : kFaces) {
        // For the face toward -z this is (0, 0, -1) x (0, 1, 0) = (1, 0, 0), to the right of a
        // viewer in front of it.
        const Vector3 right = Cross(out, up);
        const auto corner = [&](float x, float y) { return centre + Scale(half, out + right * x + up * y); };
        AddFace(*this, {corner(-1, -1), corner(-1, 1), corner(1, 1), corner(1, -1)}, {out, out, out, out}, color);
    }
}

void Mesh::AddCylinder(const Vector3& centre, float radius, float height, const Color& color, float top_radius) {
    const float top = top_radius < 0.0f ? radius : top_radius;
    const Vector3 half = {0.0f, height * 0.5f, 0.0f};
    for (int side = 0; side < kSides; ++side) {
        const Vector3 left = OnCircle(side + 1);
        const Vector3 right = OnCircle(side);
        // Tilts the normals of a cone: radius 1, top 0 and height 2 raise them by 0.5 before they
        // are normalised. A height of 0 would divide by zero.
        const Vector3 slope = {0.0f, height == 0.0f ? 0.0f : (radius - top) / height, 0.0f};
        const Vector3 left_normal = (left + slope).Normalised();
        const Vector3 right_normal = (right + slope).Normalised();
        AddFace(*this,
                {centre - half + left * radius, centre + half + left * top, centre + half + right * top,
                 centre - half + right * radius},
                {left_normal, left_normal, right_normal, right_normal}, color);
        // A lid is made of triangles: middle fills the fourth corner too, so the face's second
        // triangle has no area. The bottom lid goes round the other way, because it is seen from
        // below.
        const auto add_lid = [&](const Vector3& middle, const Vector3& a, const Vector3& b, const Vector3& normal) {
            AddFace(*this, {middle, a, b, middle}, {normal, normal, normal, normal}, color);
        };
        add_lid(centre + half, centre + half + right * top, centre + half + left * top, Vector3::kUp);
        add_lid(centre - half, centre - half + left * radius, centre - half + right * radius, -Vector3::kUp);
    }
}

void Mesh::AddSphere(const Vector3& centre, float radius, const Color& color) {
    constexpr int kRings = kSides / 2;
    // Gives a unit vector, which serves as the normal and, times radius, as the position. Ring 0
    // is the bottom pole, 4 the equator and 8 the top.
    const auto at = [](int side, int ring) {
        const float angle = kPi * static_cast<float>(ring) / static_cast<float>(kRings);
        return OnCircle(side) * std::sin(angle) - Vector3::kUp * std::cos(angle);
    };
    for (int ring = 0; ring < kRings; ++ring) {
        for (int side = 0; side < kSides; ++side) {
            const std::array<Vector3, 4> normals = {at(side + 1, ring), at(side + 1, ring + 1), at(side, ring + 1),
                                                    at(side, ring)};
            std::array<Vector3, 4> corners;
            for (std::size_t i = 0; i < 4; ++i) {
                corners[i] = centre + normals[i] * radius;
            }
            AddFace(*this, corners, normals, color);
        }
    }
}

// Centred on the origin: a size of 2 by 1 reaches from -1 to 1 and from -0.5 to 0.5.
void Mesh::AddQuad(Vector2 size, const Color& color) {
    const float x = size.x * 0.5f;
    const float y = size.y * 0.5f;
    const Vector3 normal = -Vector3::kForward;
    AddFace(*this, {Vector3{-x, -y}, {-x, y}, {x, y}, {x, -y}}, {normal, normal, normal, normal}, color);
}

}  // namespace engine
