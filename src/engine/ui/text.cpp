#include "engine/ui/text.h"

#include "engine/ui/canvas.h"

namespace engine::ui {

float Text::HeightFor(float width) const {
    return BreakLines(text, style, wraps ? width : 0.0f).height;
}

TextBlock Text::Lines() const {
    const Vector2 size = rect().Size();
    return best_fit ? FitLines(text, style, size, wraps, smallest) : BreakLines(text, style, wraps ? size.x : 0.0f);
}

void Text::Draw(Painter& painter, const Color& tint) {
    const auto* canvas = object().GetInParents<Canvas>();
    const float pixels_per_unit = canvas != nullptr ? canvas->PixelsPerUnit() : 1.0f;
    if (const TexturePtr& texture = picture_.Update(Lines(), style.align, pixels_per_unit)) {
        DrawArea(painter, PlaceInArea(picture_.Size(), rect().Area(), style), tint, texture.get(),
                 {0.0f, 0.0f, 1.0f, 1.0f});
    }
}

void Text::Fields(FieldVisitor& visit) {
    Graphic::Fields(visit);
    visit("text", text);
    visit("style", style);
    visit("wraps", wraps);
    visit("best_fit", best_fit);
    visit("smallest", smallest);
}

}  // namespace engine::ui
