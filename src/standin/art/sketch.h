#pragma once

#include <span>
#include <string>

#include "engine/base/maths.h"
#include "engine/picture/texture.h"

namespace standin {

engine::Color Mix(const engine::Color& from, const engine::Color& to, float share);
engine::Color Lighter(const engine::Color& color, float share = 0.35f);
engine::Color Darker(const engine::Color& color, float share = 0.35f);
engine::Color InkOn(const engine::Color& color);  // to write on it

// Draws soft-edged shapes and texts into a part of a picture. The origin is the part's lower left corner; nothing
// reaches beyond the part.
class Sketch {
public:
    Sketch(engine::Image& image, const engine::Rect& part) : image_(image), part_(part) {}
    explicit Sketch(engine::Image& image)
        : Sketch(image, {0.0f, 0.0f, static_cast<float>(image.width), static_cast<float>(image.height)}) {}

    float width() const { return part_.width; }
    float height() const { return part_.height; }
    engine::Rect Area(float margin = 0.0f) const {
        return {margin, margin, part_.width - 2.0f * margin, part_.height - 2.0f * margin};
    }

    void Fill(const engine::Color& bottom, const engine::Color& top);  // all of it, from below to above
    void Fill(const engine::Color& color) { Fill(color, color); }
    void RoundedBox(const engine::Rect& area, float corner, const engine::Color& color);
    void Circle(engine::Vector2 centre, float radius, const engine::Color& color);
    void Ring(engine::Vector2 centre, float radius, float width, const engine::Color& color);
    void Line(engine::Vector2 from, engine::Vector2 to, float width, const engine::Color& color);
    void Polygon(std::span<const engine::Vector2> corners, const engine::Color& color);
    // In the middle of the area, as large as fits up to `size`.
    void Text(const std::string& text, const engine::Rect& area, float size, const engine::Color& color);

private:
    std::uint8_t* Row(int y);
    template <class Distance>
    void Paint(const engine::Rect& bounds, const engine::Color& color, Distance distance);

    engine::Image& image_;
    engine::Rect part_;
};

}  // namespace standin
