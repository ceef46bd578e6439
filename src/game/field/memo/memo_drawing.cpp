/*
 * Paints strokes into a texture in memory. Draw joins each point to the one before with a line of
 * filled circles, clipped to the area that takes strokes, and remembers the point in m_befDraw.
 * EndStroke has to come between two strokes, or a line would join them.
 */
#include "game/field/memo/memo_drawing.h"

#include <algorithm>
#include <cmath>

#include "engine/picture/picture.h"
#include "game/system/design_screen.h"

namespace FldStg::Common::Memo {

using engine::ToInt;

MemoDrawing::MemoDrawing(Pixel size, Pixel area_min, Pixel area_max)
    : m_drawTex(std::make_shared<engine::Texture>("memo", size.x, size.y)),
      m_drawSizeMin(area_min),
      m_drawSizeMax(area_max) {}

void MemoDrawing::Draw(Pixel point, const Brush& brush) {
    // The first point of a stroke has none before it and becomes a line of length zero, which is a
    // single circle.
    DrawLine(m_befDraw.value_or(point), point, brush);
    m_drawTex->Apply();
    m_befDraw = point;
}

void MemoDrawing::DrawReset() {
    m_drawTex->SetPixels(engine::Image(m_drawTex->width(), m_drawTex->height()));
    m_drawTex->Apply();
    // Otherwise the next stroke would start from a point of the erased drawing.
    EndStroke();
}

// A circle for every pixel along the longer axis, so that a quick swipe leaves no gaps.
void MemoDrawing::DrawLine(Pixel from, Pixel to, const Brush& brush) {
    // Steep lines are computed with x and y swapped. From (10, 10) to (12, 20) there are 11
    // circles; step 5 gives (15, 11), which is turned back to (11, 15).
    const bool is_steep = std::abs(to.x - from.x) < std::abs(to.y - from.y);
    const auto turned = [is_steep](Pixel point) { return is_steep ? Pixel{point.y, point.x} : point; };
    Pixel low = turned(from);
    Pixel high = turned(to);
    if (high.x < low.x) {
        std::swap(low, high);
    }
    const int length = high.x - low.x;
    for (int step = 0; step <= length; ++step) {
        // A single point has length zero, and must not be divided by it.
        const float part = length > 0 ? static_cast<float>(step) / static_cast<float>(length) : 0.0f;
        const float across = static_cast<float>(low.y) + part * static_cast<float>(high.y - low.y);
        DrawCircle(turned({low.x + step, ToInt(std::nearbyint(across))}), brush);
    }
}

void MemoDrawing::DrawCircle(Pixel centre, const Brush& brush) {
    const int radius = brush.radius;
    for (int y = std::max(centre.y - radius, m_drawSizeMin.y); y < std::min(centre.y + radius, m_drawSizeMax.y); ++y) {
        for (int x = std::max(centre.x - radius, m_drawSizeMin.x); x < std::min(centre.x + radius, m_drawSizeMax.x);
             ++x) {
            const int dx = x - centre.x;
            const int dy = y - centre.y;
            // Being strictly less, a radius of 2 fills 3 by 3 pixels and a radius of 1 just the
            // centre.
            if (dx * dx + dy * dy < radius * radius) {
                m_drawTex->SetPixel(x, y, brush.color);
            }
        }
    }
}

Letterbox Letterbox::OfScreen() {
    const auto whole = [](engine::Vector2 pixel) { return Pixel{ToInt(pixel.x), ToInt(pixel.y)}; };
    return {whole(DesignScreen::SizeOnScreen()), whole(DesignScreen::Margin())};
}

}  // namespace FldStg::Common::Memo
