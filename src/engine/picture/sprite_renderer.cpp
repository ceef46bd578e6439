/*
 * Turns a sprite into one quad in the world, for measuring and for drawing. Corners does the
 * geometry for both WorldBounds and Draw, so the box fits what is drawn, flips included. Draw adds
 * the masking and the tint and hands the quad to the draw list.
 */
#include "engine/picture/sprite_renderer.h"

#include "engine/scene/scene_object.h"

namespace engine {

void SpriteRenderer::Corners(Vector3 (&corners)[4]) const {
    Vector3 low = sprite->bounds().Min();
    Vector3 high = sprite->bounds().Max();
    // Negating both ends mirrors the sprite round its pivot, not round its middle: -1 to 3 becomes
    // 1 to -3. The corners keep their order, so the picture is mirrored with them.
    if (flip_x) {
        low.x = -low.x;
        high.x = -high.x;
    }
    if (flip_y) {
        low.y = -low.y;
        high.y = -high.y;
    }
    const Matrix& world = object().transform().LocalToWorld();
    corners[0] = world.TransformPoint({low.x, low.y});
    corners[1] = world.TransformPoint({low.x, high.y});
    corners[2] = world.TransformPoint({high.x, high.y});
    corners[3] = world.TransformPoint({high.x, low.y});
}

Bounds SpriteRenderer::WorldBounds() const {
    Bounds bounds{object().transform().Position(), {}};
    if (sprite != nullptr) {
        Vector3 corners[4];
        Corners(corners);
        // Starts afresh from a corner, since the pivot may lie outside the sprite and would
        // stretch the box.
        bounds = {corners[0], {}};
        // All four count, because a turned object can have its extremes at any of them.
        for (const Vector3& corner : corners) {
            bounds.Include(corner);
        }
    }
    return bounds;
}

void SpriteRenderer::Draw(DrawList& list) const {
    if (sprite == nullptr) {
        return;
    }
    Surface surface = SurfaceFor(sprite->texture().get(), list);
    // Either the surface or this sprite's own switch is enough to confine it to masks.
    surface.inside_masks = surface.inside_masks || only_inside_masks;
    const Color tint = MaterialColor();
    Vector3 corners[4];
    Corners(corners);
    list.AddQuad(corners, sprite->UvArea(), PackColor(color * tint), surface, object().transform().Position());
}

void SpriteRenderer::Fields(FieldVisitor& visit) {
    visit("color", color);
    visit("flip_x", flip_x);
    visit("flip_y", flip_y);
    visit("only_inside_masks", only_inside_masks);
}

}  // namespace engine
