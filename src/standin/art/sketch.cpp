/*
 * Paints antialiased shapes straight into the bytes of an image. Each shape hands Paint a box
 * around it and a function for the distance of a point to its edge; Paint turns that distance into
 * the coverage of each pixel, and Blend lays the colour over what is there. Texts take the same
 * path, with the alpha of their rendered letters in place of a distance. Later calls cover earlier
 * ones, so callers paint from back to front.
 */
#include "standin/art/sketch.h"

#include <algorithm>
#include <cmath>

#include "engine/ui/font.h"

namespace standin {

using engine::Clamp01;
using engine::Color;
using engine::Rect;
using engine::Vector2;

namespace {

void Blend(std::uint8_t* pixel, const Color& color, float alpha) {
    if (alpha >= 1.0f) {  // most of a picture
        pixel[0] = static_cast<std::uint8_t>(Clamp01(color.r) * 255.0f + 0.5f);
        pixel[1] = static_cast<std::uint8_t>(Clamp01(color.g) * 255.0f + 0.5f);
        pixel[2] = static_cast<std::uint8_t>(Clamp01(color.b) * 255.0f + 0.5f);
        pixel[3] = 255;
        return;
    }
    // Colours are stored without their alpha multiplied in, so the new colour's share is its part
    // of the resulting alpha. Half-covering an opaque pixel gives sum 1 and share 0.5;
    // half-covering an empty one gives sum 0.5 and share 1, so the empty pixel's colour doesn't
    // darken the edge.
    const float below = static_cast<float>(pixel[3]) / 255.0f;
    const float sum = alpha + below * (1.0f - alpha);
    // Both are fully transparent; the division below would be by zero.
    if (sum <= 0.0f) {
        return;
    }
    const float share = alpha / sum;
    const float parts[3] = {color.r, color.g, color.b};
    for (int i = 0; i < 3; ++i) {
        const float old = static_cast<float>(pixel[i]);
        pixel[i] = static_cast<std::uint8_t>(old + (Clamp01(parts[i]) * 255.0f - old) * share + 0.5f);
    }
    pixel[3] = static_cast<std::uint8_t>(sum * 255.0f + 0.5f);
}

float DistanceToLine(Vector2 point, Vector2 from, Vector2 to) {
    const Vector2 way = to - from;
    const Vector2 offset = point - from;
    const float length = way.LengthSquared();
    // Clamped to the two ends, which makes it a stretch and not an endless line, and gives round
    // ends to what is drawn with it. When both ends are the same point, the distance to that point
    // is left.
    const float t = length > 0.0f ? Clamp01((offset.x * way.x + offset.y * way.y) / length) : 0.0f;
    return (offset - way * t).Length();
}

}  // namespace

Color Mix(const Color& from, const Color& to, float share) {
    return engine::Lerp(from, to, share);
}

Color Lighter(const Color& color, float share) {
    return Mix(color, {1.0f, 1.0f, 1.0f, color.a}, share);
}

Color Darker(const Color& color, float share) {
    return Mix(color, {0.10f, 0.07f, 0.12f, color.a}, share);
}

Color InkOn(const Color& color) {
    // Green counts most. White has brightness 1 and gets dark ink; a pure blue has 0.1 and gets
    // light ink.
    const float brightness = color.r * 0.3f + color.g * 0.6f + color.b * 0.1f;
    return brightness > 0.45f ? Darker(color, 0.78f) : Lighter(color, 0.85f);
}

std::uint8_t* Sketch::Row(int y) {
    // Sketches count rows from below, images from above: in an image 100 high, row 0 of a part at
    // y 10 is image row 89. Nothing is checked here, so callers keep y within the part.
    const int row = image_.height - 1 - (static_cast<int>(part_.y) + y);
    return image_.pixels.data() + (row * image_.width + static_cast<int>(part_.x)) * 4;
}

// `distance` tells how far a point lies outside the shape; negative inside.
template <class Distance>
void Sketch::Paint(const Rect& bounds, const Color& color, Distance distance) {
    // The box grows by a pixel for the soft edge and is then cut to the part, which is what keeps
    // shapes from writing outside it.
    const int left = std::max(0, static_cast<int>(std::floor(bounds.x - 1.0f)));
    const int right = std::min(static_cast<int>(part_.width), static_cast<int>(std::ceil(bounds.Right() + 1.0f)));
    const int bottom = std::max(0, static_cast<int>(std::floor(bounds.y - 1.0f)));
    const int top = std::min(static_cast<int>(part_.height), static_cast<int>(std::ceil(bounds.Top() + 1.0f)));
    for (int y = bottom; y < top; ++y) {
        std::uint8_t* pixels = Row(y);
        for (int x = left; x < right; ++x) {
            // Measured at the middle of the pixel. On the edge itself the distance is 0 and half
            // the colour is laid on; from half a pixel inside it is all of it, from half a pixel
            // outside nothing.
            const float outside = distance(Vector2{static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f});
            if (outside < 0.5f) {
                Blend(pixels + x * 4, color, color.a * std::min(0.5f - outside, 1.0f));
            }
        }
    }
}

void Sketch::Fill(const Color& bottom, const Color& top) {
    const int rows = static_cast<int>(part_.height);
    for (int y = 0; y < rows; ++y) {
        // The last row gets exactly the top colour: of 10 rows, row 9 has share 1. The lower limit
        // avoids dividing by zero for a single row.
        const Color color = Mix(bottom, top, static_cast<float>(y) / static_cast<float>(std::max(rows - 1, 1)));
        std::uint8_t* pixels = Row(y);
        for (int x = 0; x < static_cast<int>(part_.width); ++x) {
            Blend(pixels + x * 4, color, color.a);
        }
    }
}

void Sketch::RoundedBox(const Rect& area, float corner, const Color& color) {
    const Vector2 centre = area.Centre();
    // The box without its corner radius on each side. For 100 by 40 with corner 10 that is 40 by
    // 10 from the centre; the middle of the right edge is 10 beyond it, less the corner 0.
    const Vector2 half = {area.width * 0.5f - corner, area.height * 0.5f - corner};
    Paint(area, color, [=](Vector2 point) {
        const float x = std::abs(point.x - centre.x) - half.x;
        const float y = std::abs(point.y - centre.y) - half.y;
        if (x <= 0.0f || y <= 0.0f) {
            return std::max(x, y) - corner;
        }
        return std::sqrt(x * x + y * y) - corner;
    });
}

void Sketch::Circle(Vector2 centre, float radius, const Color& color) {
    Paint({centre.x - radius, centre.y - radius, radius * 2.0f, radius * 2.0f}, color,
          [=](Vector2 point) { return (point - centre).Length() - radius; });
}

void Sketch::Ring(Vector2 centre, float radius, float width, const Color& color) {
    // The radius runs along the middle of the band, so half the width lies outside it.
    const float outer = radius + width * 0.5f;
    Paint({centre.x - outer, centre.y - outer, outer * 2.0f, outer * 2.0f}, color,
          [=](Vector2 point) { return std::abs((point - centre).Length() - radius) - width * 0.5f; });
}

void Sketch::Line(Vector2 from, Vector2 to, float width, const Color& color) {
    const float half = width * 0.5f;
    const float x = std::min(from.x, to.x) - half;
    const float y = std::min(from.y, to.y) - half;
    Paint({x, y, std::max(from.x, to.x) + half - x, std::max(from.y, to.y) + half - y}, color,
          [=](Vector2 point) { return DistanceToLine(point, from, to) - half; });
}

void Sketch::Polygon(std::span<const Vector2> corners, const Color& color) {
    if (corners.size() < 3) {
        return;
    }
    Vector2 least = corners[0];
    Vector2 most = corners[0];
    for (const Vector2 corner : corners) {
        least = {std::min(least.x, corner.x), std::min(least.y, corner.y)};
        most = {std::max(most.x, corner.x), std::max(most.y, corner.y)};
    }
    Paint({least.x, least.y, most.x - least.x, most.y - least.y}, color, [corners](Vector2 point) {
        bool is_inside = false;
        float nearest = 1e9f;
        for (std::size_t i = 0; i < corners.size(); ++i) {
            const Vector2 a = corners[i];
            const Vector2 b = corners[(i + 1) % corners.size()];
            // Counts the edges to the right of the point; an odd number means inside. Comparing
            // with > at both ends counts a shared corner once, and skips level edges, for which
            // the division would be by zero.
            if ((a.y > point.y) != (b.y > point.y) && point.x < (b.x - a.x) * (point.y - a.y) / (b.y - a.y) + a.x) {
                is_inside = !is_inside;
            }
            nearest = std::min(nearest, DistanceToLine(point, a, b));
        }
        return is_inside ? -nearest : nearest;
    });
}

void Sketch::Text(const std::string& text, const Rect& area, float size, const Color& color) {
    using engine::ui::TextBlock;
    const engine::ui::TextStyle style{
        .size = size, .line_spacing = 0.95f, .align = engine::ui::Align::Centre, .vertical_align = {}};
    const TextBlock block = engine::ui::FitLines(text, style, {area.width, area.height}, true, 7.0f);
    engine::ui::TextPicture picture;
    const engine::TexturePtr written = picture.Update(block, style.align, 1.0f);
    if (written == nullptr) {
        return;
    }
    const engine::Image& letters = written->Pixels();
    // Whole numbers, so that each pixel of the letters falls on one pixel of the picture and stays
    // sharp.
    const int left = static_cast<int>(area.Centre().x) - letters.width / 2;
    const int top = static_cast<int>(area.Centre().y) + letters.height / 2;
    Paint({static_cast<float>(left), static_cast<float>(top - letters.height), static_cast<float>(letters.width),
           static_cast<float>(letters.height)},
          color, [&](Vector2 point) {
              const int x = static_cast<int>(point.x) - left;
              // The letters' rows run from above: the highest pixel, at top - 1, reads row 0.
              const int y = top - 1 - static_cast<int>(point.y);
              // Paint also asks for points just outside the box; at distance 1 they stay
              // unpainted.
              if (x < 0 || y < 0 || x >= letters.width || y >= letters.height) {
                  return 1.0f;
              }
              const std::uint8_t alpha = letters.pixels[(y * letters.width + x) * 4 + 3];
              // Paint subtracts this from 0.5 again, which gives back the letter's alpha as
              // coverage.
              return 0.5f - static_cast<float>(alpha) / 255.0f;
          });
}

}  // namespace standin
