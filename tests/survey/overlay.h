#pragma once

#include <string>

#include "engine/base/maths.h"
#include "engine/picture/texture.h"

namespace survey {

// Notes to lay over a picture. Places are its pixels, from the lower left corner.
class Overlay {
public:
    explicit Overlay(const engine::Image& image)
        : width_(static_cast<float>(image.width)), height_(static_cast<float>(image.height)) {}

    float width() const { return width_; }
    float height() const { return height_; }

    void Dot(engine::Vector2 centre, float radius, const engine::Color& color);
    void Line(engine::Vector2 from, engine::Vector2 to, float width, const engine::Color& color);
    void Text(const std::string& text, engine::Vector2 centre, float size);

    void PaintOver(engine::Image& image) const;

private:
    float width_;
    float height_;
    std::string svg_;
};

}  // namespace survey
