/*
 * Builds a flat strip along the points that faces the camera, and adds it to the draw list as one
 * item. The strip is made anew in each Draw, since its sideways direction depends on the camera.
 * WorldBounds also gives the centre by which the whole strip is sorted.
 */
#include "engine/picture/line_renderer.h"

#include <algorithm>

#include "engine/picture/camera.h"
#include "engine/scene/scene_object.h"

namespace engine {

Bounds LineRenderer::WorldBounds() const {
    if (points.empty()) {
        return {object().transform().Position(), {}};
    }
    Bounds bounds{points.front(), {}};
    for (const Vector3& point : points) {
        bounds.Include(point);
    }
    // The strip may turn any way, so half of the greater width is added on all axes.
    const float half = std::max(start_width, end_width) * 0.5f;
    bounds.extents += {half, half, half};
    return bounds;
}

void LineRenderer::Draw(DrawList& list) const {
    if (points.size() < 2 || list.camera() == nullptr) {
        return;
    }
    const Transform& eye = list.camera()->object().transform();
    const Color tint = MaterialColor();
    std::vector<Vertex> vertices;
    std::vector<unsigned> indices;
    const auto across = [&](const Vector3& along, std::size_t at) {
        const Vector3 view = list.camera()->orthographic ? eye.Forward() : points[at] - eye.Position();
        return Cross(along, view).Normalised();
    };
    Vector3 side;
    for (std::size_t i = 0; i < points.size(); ++i) {
        // At the ends before or after is i itself; the first point thus has no edge and takes
        // corner as it is.
        const std::size_t before = i == 0 ? 0 : i - 1;
        const std::size_t after = std::min(i + 1, points.size() - 1);
        const Vector3 edge = across(points[i] - points[before], i);
        const Vector3 corner = across(points[after] - points[before], i);
        // With equal steps around a right angle the dot is 0.707 and side becomes 1.41 long; the
        // floor of 0.5 keeps sharp corners from going beyond 2.
        if (corner != Vector3::kZero) {  // points on one spot keep the last direction
            // Longer at a corner, so that the line keeps its width there.
            side = edge == Vector3::kZero ? corner : corner / std::max(Dot(corner, edge), 0.5f);
        }

        // Goes by number, not by distance: three points give 0, 0.5 and 1.
        const float part = static_cast<float>(i) / static_cast<float>(points.size() - 1);
        const float half = Lerp(start_width, end_width, part) * 0.5f;
        const Color color = Lerp(start_color, end_color, part);
        const std::uint32_t packed = PackColor(color * tint);
        vertices.push_back({points[i] - side * half, {part, 0.0f}, packed});
        vertices.push_back({points[i] + side * half, {part, 1.0f}, packed});
        if (i > 0) {
            // Point i owns the vertices 2i and 2i + 1; for i = 1 the triangles are 0, 1, 3 and 0,
            // 3, 2.
            const auto at = static_cast<unsigned>(i * 2);
            indices.insert(indices.end(), {at - 2, at - 1, at + 1, at - 2, at + 1, at});
        }
    }
    list.Add(vertices, indices, SurfaceFor(nullptr, list), WorldBounds().centre);
}

void LineRenderer::Fields(FieldVisitor& visit) {
    visit("points", points);
    visit("start_width", start_width);
    visit("end_width", end_width);
    visit("start_color", start_color);
    visit("end_color", end_color);
}

}  // namespace engine
