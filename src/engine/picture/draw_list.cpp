/*
 * Collects triangles with their surfaces and turns them into batches for the graphics device. Add
 * and AddQuad copy the geometry into the added_ vectors and note an Item for it; Finish then
 * orders the items and writes vertices_, indices_ and batches_ from them. Those three are empty or
 * out of date until Finish has run after the last Add. A list made with a camera is sorted, one
 * without keeps the order of adding.
 */
#include "engine/picture/draw_list.h"

#include <algorithm>

#include "engine/picture/camera.h"

namespace engine {

// Red ends up in the lowest byte and alpha in the highest. Adding 0.5 rounds instead of cutting
// off: a part of 0.5 gives 127.5 + 0.5 = 128.
std::uint32_t PackColor(const Color& color) {
    const auto byte = [](float part) { return static_cast<std::uint32_t>(Clamp01(part) * 255.0f + 0.5f); };
    return byte(color.r) | byte(color.g) << 8 | byte(color.b) << 16 | byte(color.a) << 24;
}

Surface SurfaceOf(const Material* material, Texture* texture, const Rect& clip) {
    Surface surface;
    surface.texture = texture;
    surface.clip = clip;
    if (material == nullptr) {
        return surface;
    }
    surface.shader = material->shader;
    surface.inside_masks = surface.shader == Shader::Masked;
    if (surface.texture == nullptr) {
        surface.texture = material->main_texture.get();
    }
    // SoftLight prefers its named texture even to one that the caller gave.
    if (surface.shader == Shader::SoftLight) {
        const auto found = material->textures.find(kSoftLightTexture);
        surface.texture = found != material->textures.end() ? found->second.get() : surface.texture;
    }
    if (surface.shader == Shader::Hole && surface.texture == nullptr) {  // a dark layer without a hole
        surface.shader = Shader::Unlit;
    }
    return surface;
}

// Equal surfaces share one index, so Finish can compare numbers instead of whole surfaces.
unsigned DrawList::SurfaceIndex(const Surface& surface) {
    // Most things are drawn like one of the last few.
    for (std::size_t i = surfaces_.size(); i-- > 0;) {
        if (surfaces_[i] == surface) {
            return static_cast<unsigned>(i);
        }
    }
    surfaces_.push_back(surface);
    return static_cast<unsigned>(surfaces_.size() - 1);
}

void DrawList::Add(std::span<const Vertex> vertices, std::span<const unsigned> indices, const Surface& surface,
                   const Vector3& place) {
    Item item;
    item.surface = SurfaceIndex(surface);
    item.first_vertex = added_vertices_.size();
    item.first_index = added_indices_.size();
    item.vertex_count = vertices.size();
    item.index_count = indices.size();
    // Without a camera phase and depth stay 0, and Finish leaves the items as they came.
    if (camera_ != nullptr) {
        item.phase = surface.shader == Shader::Mask ? 0 : surface.solid ? 1 : 2;
        item.depth = camera_->DepthOf(place);
    }
    added_vertices_.insert(added_vertices_.end(), vertices.begin(), vertices.end());
    added_indices_.insert(added_indices_.end(), indices.begin(), indices.end());
    items_.push_back(item);
}

void DrawList::AddQuad(const Vector3 (&corners)[4], const Rect& uv, std::uint32_t color, const Surface& surface,
                       const Vector3& place) {
    const Vertex vertices[] = {{corners[0], {uv.x, uv.y}, color},
                               {corners[1], {uv.x, uv.Top()}, color},
                               {corners[2], {uv.Right(), uv.Top()}, color},
                               {corners[3], {uv.Right(), uv.y}, color}};
    static constexpr unsigned kIndices[] = {0, 1, 2, 0, 2, 3};
    Add(vertices, kIndices, surface, place);
}

void DrawList::Finish() {
    if (camera_ != nullptr) {
        // The depth buffer orders solid things: they are grouped by surface instead.
        std::ranges::sort(items_, [](const Item& a, const Item& b) {
            if (a.phase != b.phase) {
                return a.phase < b.phase;
            }
            // Blended things must go from back to front, even where that splits batches.
            if (a.phase == 2 && a.depth != b.depth) {
                return a.depth > b.depth;
            }
            if (a.phase != 2 && a.surface != b.surface) {
                return a.surface < b.surface;
            }
            // The sort isn't stable, so where all else is equal the place in added_indices_ brings
            // back the order of adding.
            return a.first_index < b.first_index;
        });
    }
    vertices_.clear();
    vertices_.reserve(added_vertices_.size());
    indices_.clear();
    indices_.reserve(added_indices_.size());
    batches_.clear();
    unsigned last_surface = 0;
    for (const Item& item : items_) {
        // Just neighbours are joined: the surfaces 0, 0, 1, 0 make three batches.
        if (batches_.empty() || item.surface != last_surface) {
            batches_.push_back({surfaces_[item.surface], static_cast<unsigned>(indices_.size()), 0});
            last_surface = item.surface;
        }
        batches_.back().count += static_cast<unsigned>(item.index_count);
        // Taken before the item's own vertices are appended: after a first item of 4 vertices base
        // is 4, and the index 2 becomes 6.
        const auto base = static_cast<unsigned>(vertices_.size());
        for (std::size_t i = 0; i < item.index_count; ++i) {
            indices_.push_back(base + added_indices_[item.first_index + i]);
        }
        const auto from = added_vertices_.begin() + static_cast<std::ptrdiff_t>(item.first_vertex);
        vertices_.insert(vertices_.end(), from, from + static_cast<std::ptrdiff_t>(item.vertex_count));
    }
}

}  // namespace engine
