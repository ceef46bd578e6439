/*
 * Draws elements as textured quads. Image and RawImage each choose an area and a part of the
 * texture, and both end in DrawArea, which takes the corners from the object's own space into the
 * world and hands them to the painter. The area comes from the LayoutRect, which brings its place
 * up to date when asked.
 */
#include "engine/ui/graphic.h"

#include <algorithm>

#include "engine/picture/painter.h"

namespace engine::ui {

namespace {

// Round its middle.
Rect Scaled(const Rect& rect, Vector2 by) {
    const Vector2 size = {rect.width * by.x, rect.height * by.y};
    const Vector2 centre = rect.Centre();
    return {centre.x - size.x * 0.5f, centre.y - size.y * 0.5f, size.x, size.y};
}

}  // namespace

void Graphic::Fields(FieldVisitor& visit) {
    visit("color", color);
    visit("takes_pointer", takes_pointer);
}

// The matrix is read after the caller's rect().Area() has put the object in its place. Each corner
// is transformed by itself, so a turned element is drawn turned.
void Graphic::DrawArea(Painter& painter, const Rect& area, const Color& tint, Texture* texture, const Rect& uv) const {
    const Matrix& world = object().transform().LocalToWorld();
    const auto pixel = [&](float x, float y) { return world.TransformPoint({x, y}).xy(); };
    painter.DrawQuad({pixel(area.x, area.y), pixel(area.x, area.Top()), pixel(area.Right(), area.Top()),
                      pixel(area.Right(), area.y)},
                     color * tint, texture, material.get(), uv);
}

void Image::Draw(Painter& painter, const Color& tint) {
    Rect area = rect().Area();
    if (sprite == nullptr) {
        DrawArea(painter, area, tint, nullptr, {});
        return;
    }
    Rect uv = sprite->UvArea();
    if (keeps_aspect) {
        const Rect& picture = sprite->area();
        const float scale = std::min(area.width / picture.width, area.height / picture.height);
        // The part of the rectangle that the sprite fills: a picture of 200 x 100 in an area of
        // 100 x 100 has scale 0.5 and share {1, 0.5}.
        const Vector2 share = {picture.width * scale / area.width, picture.height * scale / area.height};
        if (material != nullptr && material->shader == Shader::Hole) {  // the layer goes on beside the sprite
            // With share {1, 0.5} the uv grows to twice its height round its middle, while the
            // quad still covers the whole rectangle.
            uv = Scaled(uv, {1.0f / share.x, 1.0f / share.y});
        } else {
            area = Scaled(area, share);
        }
    }
    DrawArea(painter, area, tint, sprite->texture().get(), uv);
}

void Image::Fields(FieldVisitor& visit) {
    Graphic::Fields(visit);
    visit("keeps_aspect", keeps_aspect);
}

void RawImage::SetNativeSize() {
    if (texture != nullptr) {
        rect().SetSize({static_cast<float>(texture->width()), static_cast<float>(texture->height())});
    }
}

void RawImage::Draw(Painter& painter, const Color& tint) {
    DrawArea(painter, rect().Area(), tint, texture.get(), {0.0f, 0.0f, 1.0f, 1.0f});
}

}  // namespace engine::ui
