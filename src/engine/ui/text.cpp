/*
 * Breaks a text into lines for its rectangle and draws them as one picture. Measuring and drawing
 * all go through LinesFor, which keeps a single answer and breaks the lines again when the
 * question differs from the last one. The reference it returns is therefore overwritten by the
 * next different question.
 */
#include "engine/ui/text.h"

#include <cmath>

#include "engine/ui/canvas.h"

namespace engine::ui {

const TextBlock& Text::LinesFor(Vector2 area) const {
    Question question{text, style, area, smallest, wraps};
    if (question != asked_) {
        // An area without height sets no limit to fit into, so the style's size stands; this is
        // how HeightFor learns the height that a width needs.
        lines_ = area.y > 0.0f ? FitLines(text, style, area, wraps, smallest)
                               : BreakLines(text, style, wraps ? area.x : 0.0f);
        asked_ = std::move(question);
    }
    return lines_;
}

float Text::HeightFor(float width) const {
    return LinesFor({width, 0.0f}).height;
}

const TextBlock& Text::Lines() const {
    const Vector2 size = rect().Size();
    return LinesFor({size.x, best_fit ? size.y : 0.0f});
}

float Text::PixelsPerUnit() const {
    const auto* canvas = object().GetInParents<Canvas>();
    return canvas != nullptr ? canvas->PixelsPerUnit() : 1.0f;
}

float Text::WidthOf(const std::string& part) const {
    return PaintedWidth(part, Lines().size, PixelsPerUnit());
}

void Text::Draw(Painter& painter, const Color& tint) {
    const float pixels_per_unit = PixelsPerUnit();
    const TexturePtr& texture = picture_.Update(Lines(), style.align, pixels_per_unit);
    if (texture == nullptr) {
        return;
    }
    // Between two pixels it would be blurred.
    Rect area = PlaceInArea(picture_.Size(), rect().Area(), style);
    const Vector2 corner = object().transform().TransformPoint({area.x, area.y}).xy();
    // The offset is in pixels but area is in units: a corner at 10.3 with 2 pixels per unit moves
    // by -0.3 / 2 = -0.15.
    area.x += (std::round(corner.x) - corner.x) / pixels_per_unit;
    area.y += (std::round(corner.y) - corner.y) / pixels_per_unit;
    DrawArea(painter, area, tint, texture.get(), {0.0f, 0.0f, 1.0f, 1.0f});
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
