/*
 * Adds a flat quad to the draw list, its colour tinted by the material, and leaves texture, shader
 * and clip to SurfaceOf.
 */
#include "engine/picture/painter.h"

namespace engine {

void Painter::DrawQuad(const Vector2 (&corners)[4], const Color& color, Texture* texture, const Material* material,
                       const Rect& uv) {
    const Color tint = material != nullptr ? color * material->color : color;
    list_.AddQuad({corners[0], corners[1], corners[2], corners[3]}, uv, PackColor(tint),
                  SurfaceOf(material, texture, clip_));
}

}  // namespace engine
