/*
 * Places a text in its object's own plane, round the origin, and turns the corners into world
 * space with the object's matrix. WorldBounds and Draw each break the lines afresh, so a changed
 * text or style counts at once. Only Draw touches the picture.
 */
#include "engine/ui/text_mesh.h"

#include "engine/scene/scene_object.h"

namespace engine::ui {

namespace {

constexpr float kPixelsPerUnit = 100.0f;  // as sprites have

}  // namespace

Bounds TextMesh::WorldBounds() const {
    const TextBlock block = BreakLines(text, style, line_width);
    // Measured from the lines themselves, so the bounds need no texture.
    const Rect area = PlaceInArea({block.width, block.height}, {}, style);
    const Matrix& world = object().transform().LocalToWorld();
    Bounds bounds{world.TransformPoint({area.x, area.y}), {}};
    // A turned object can have its extremes at any corner, so all four must go in, the first of
    // them through the constructor.
    for (const Vector2 corner : {Vector2{area.x, area.Top()}, {area.Right(), area.Top()}, {area.Right(), area.y}}) {
        bounds.Include(world.TransformPoint(corner));
    }
    return bounds;
}

void TextMesh::Draw(DrawList& list) const {
    const TexturePtr& texture = picture_.Update(BreakLines(text, style, line_width), style.align, kPixelsPerUnit);
    if (texture == nullptr) {
        return;
    }
    const Rect area = PlaceInArea(picture_.Size(), {}, style);
    const Matrix& world = object().transform().LocalToWorld();
    list.AddQuad({world.TransformPoint({area.x, area.y}), world.TransformPoint({area.x, area.Top()}),
                  world.TransformPoint({area.Right(), area.Top()}), world.TransformPoint({area.Right(), area.y})},
                 {0.0f, 0.0f, 1.0f, 1.0f}, PackColor(color * MaterialColor()), SurfaceFor(texture.get(), list),
                 object().transform().Position());
}

void TextMesh::Fields(FieldVisitor& visit) {
    visit("text", text);
    visit("style", style);
    visit("color", color);
    visit("line_width", line_width);
}

}  // namespace engine::ui
