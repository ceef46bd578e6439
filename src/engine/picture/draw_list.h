#pragma once

#include <cstdint>
#include <span>
#include <vector>

#include "engine/picture/material.h"

// What is to be drawn, as plain data. Renderers add triangles; sorting and batching happen here, and the graphics
// device only follows.

namespace engine {

class Camera;

struct Vertex {
    Vector3 position;  // in the world; on a canvas in pixels of the screen
    Vector2 uv;        // origin lower left
    std::uint32_t color = 0xffffffff;
};

std::uint32_t PackColor(const Color& color);  // parts outside 0..1 are clamped

// How triangles are drawn. Neighbours with equal surfaces are drawn in one batch.
struct Surface {
    Texture* texture = nullptr;  // none: the colour alone; lives until the picture is drawn
    Shader shader = Shader::Unlit;
    bool solid = false;                   // hides what is behind it, seen from its front only
    bool inside_masks = false;            // shown only where a mask was drawn
    Rect clip{0.0f, 0.0f, -1.0f, -1.0f};  // in pixels; a negative width: everywhere

    friend bool operator==(const Surface& a, const Surface& b) {
        return a.texture == b.texture && a.shader == b.shader && a.solid == b.solid &&
               a.inside_masks == b.inside_masks && a.clip.x == b.clip.x && a.clip.y == b.clip.y &&
               a.clip.width == b.clip.width && a.clip.height == b.clip.height;
    }
};

// How a material (or none) draws a texture; without a texture the material's own.
Surface SurfaceOf(const Material* material, Texture* texture, const Rect& clip = Surface().clip);

class DrawList {
public:
    struct Batch {
        Surface surface;
        unsigned first = 0;  // in the sorted indices
        unsigned count = 0;
    };

    DrawList() = default;  // drawn in the order of adding
    // Masks first, then solid things, then the rest from back to front; equal depths in the order of adding.
    explicit DrawList(const Camera& camera) : camera_(&camera) {}

    const Camera* camera() const { return camera_; }

    // `place` decides the depth by which it is sorted.
    void Add(std::span<const Vertex> vertices, std::span<const unsigned> indices, const Surface& surface,
             const Vector3& place = {});
    // Corners: lower left, upper left, upper right, lower right; `uv` in the same order of axes.
    void AddQuad(const Vector3 (&corners)[4], const Rect& uv, std::uint32_t color, const Surface& surface,
                 const Vector3& place = {});

    bool IsEmpty() const { return items_.empty(); }
    // Sorts and batches. Vertices are put in the order of drawing too, so that each batch reads a short piece of them.
    void Finish();
    const std::vector<Vertex>& vertices() const { return vertices_; }
    const std::vector<unsigned>& indices() const { return indices_; }
    const std::vector<Batch>& batches() const { return batches_; }

private:
    struct Item {
        int phase = 0;
        float depth = 0.0f;
        unsigned surface = 0;
        std::size_t first_vertex = 0;
        std::size_t first_index = 0;
        std::size_t vertex_count = 0;
        std::size_t index_count = 0;
    };

    unsigned SurfaceIndex(const Surface& surface);

    const Camera* camera_ = nullptr;
    std::vector<Surface> surfaces_;
    std::vector<Item> items_;
    std::vector<Vertex> added_vertices_;
    std::vector<unsigned> added_indices_;  // each counted from its item's first vertex
    std::vector<Vertex> vertices_;
    std::vector<unsigned> indices_;
    std::vector<Batch> batches_;
};

}  // namespace engine
