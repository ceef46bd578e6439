#include "engine/picture/painter.h"

#include "engine/picture/picture.h"

namespace engine {

void Painter::UseScreenPixels() {
    origin_ = {};
    scale_ = 1.0f;
}

void Painter::UseDesignPixels() {
    const Rect design = picture::DesignArea();
    origin_ = {design.x, design.y};
    scale_ = design.width / picture::kDesignWidth;
}

void Painter::SetClip(const Rect& area) {
    clip_ = {origin_.x + area.x * scale_, origin_.y + area.y * scale_, area.width * scale_, area.height * scale_};
}

void Painter::ClearClip() {
    clip_ = Surface().clip;
}

void Painter::Draw(const Rect& area, const Color& color, Texture* texture, const Material* material, const Rect& uv) {
    DrawQuad({{area.x, area.y}, {area.x, area.Top()}, {area.Right(), area.Top()}, {area.Right(), area.y}}, color,
             texture, material, uv);
}

void Painter::Draw(const Rect& area, const Color& color, const Sprite& sprite, const Material* material) {
    Draw(area, color, sprite.texture().get(), material, sprite.UvArea());
}

void Painter::DrawQuad(const Vector2 (&corners)[4], const Color& color, Texture* texture, const Material* material,
                       const Rect& uv) {
    const Surface surface = SurfaceOf(material, texture, clip_);
    const Color tint = material != nullptr ? color * material->color : color;
    Vector3 places[4];
    for (int i = 0; i < 4; ++i) {
        places[i] = origin_ + corners[i] * scale_;
    }
    list_.AddQuad(places, uv, PackColor(tint), surface);
}

}  // namespace engine
