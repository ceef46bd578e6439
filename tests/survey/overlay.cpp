/*
 * Gathers dots, lines and text as SVG elements and blends them into an image in one go. Each call
 * appends to svg_, so later shapes lie over earlier ones, and no pixel changes before PaintOver.
 * Heights are turned over on the way, because SVG counts them from the top.
 */
#include "tests/survey/overlay.h"

#include <fmt/format.h>

#include "engine/picture/svg.h"

namespace survey {

using engine::Color;
using engine::Vector2;

namespace {

// Colours go from 0..1 to 0..255 while alpha stays as it is: {1, 1, 1, 0.7} becomes
// "rgba(255,255,255,0.7)".
std::string Written(const Color& color) {
    return fmt::format("rgba({:.0f},{:.0f},{:.0f},{})", color.r * 255.0f, color.g * 255.0f, color.b * 255.0f, color.a);
}

}  // namespace

void Overlay::Dot(Vector2 centre, float radius, const Color& color) {
    svg_ += fmt::format(R"(<circle cx="{}" cy="{}" r="{}" fill="{}"/>)", centre.x, height_ - centre.y, radius,
                        Written(color));
}

void Overlay::Line(Vector2 from, Vector2 to, float width, const Color& color) {
    svg_ += fmt::format(R"(<path d="M{} {} L{} {}" stroke-width="{}" stroke="{}" stroke-linecap="round"/>)", from.x,
                        height_ - from.y, to.x, height_ - to.y, width, Written(color));
}

void Overlay::Text(const std::string& text, Vector2 centre, float size) {
    constexpr float kBaseline = 0.35f;  // below the middle
    // SVG places text by its baseline, so size 16 moves it down by 5.6 to look centred.
    svg_ += fmt::format(R"(<text x="{}" y="{}" font-size="{}" font-family="Noto Sans CJK JP" text-anchor="middle">)"
                        "{}</text>",
                        centre.x, height_ - centre.y + size * kBaseline, size, text);
}

void Overlay::PaintOver(engine::Image& image) const {
    const engine::Image notes = engine::picture::PaintSvg(
        fmt::format(R"(<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 {} {}">{}</svg>)", width_, height_, svg_),
        image.width, image.height);
    for (std::size_t pixel = 0; pixel < image.pixels.size(); pixel += 4) {
        const int alpha = notes.pixels[pixel + 3];
        for (std::size_t part = pixel; part < pixel + 3; ++part) {
            // Weighs both by the note's alpha: black at alpha 46 over 200 gives 200 * 209 / 255 =
            // 163. The image keeps its own alpha.
            image.pixels[part] =
                static_cast<std::uint8_t>((notes.pixels[part] * alpha + image.pixels[part] * (255 - alpha)) / 255);
        }
    }
}

}  // namespace survey
