#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/maths.h"

// The geometry of SVG, as far as it takes to know where a drawing lies without painting it. Pixels, y downwards.

namespace standin {

// SVG's matrix(a b c d x y).
struct Placing {
    engine::Vector2 right{1.0f, 0.0f};
    engine::Vector2 down{0.0f, 1.0f};
    engine::Vector2 origin;

    engine::Vector2 operator()(engine::Vector2 point) const { return origin + right * point.x + down * point.y; }
    friend Placing operator*(const Placing& outer, const Placing& inner);
    friend bool operator==(const Placing&, const Placing&) = default;

    float Turn() const;             // degrees, clockwise
    engine::Vector2 Scale() const;  // a mirror shows in x
    std::string Text() const;

    static Placing Moved(engine::Vector2 by) { return {.origin = by}; }
    static Placing Turned(float degrees);
    static Placing Scaled(engine::Vector2 by) { return {{by.x, 0.0f}, {0.0f, by.y}, {}}; }
    static Placing Read(std::string_view transform);  // "translate(4 2) rotate(30)"
};

// What some points cover; empty at first.
class Extent {
public:
    Extent() = default;
    Extent(engine::Vector2 low, engine::Vector2 high) : low_(low), high_(high) {}
    static Extent Around(engine::Vector2 centre, engine::Vector2 size);

    bool IsEmpty() const { return low_.x > high_.x; }
    engine::Vector2 low() const { return low_; }
    engine::Vector2 Size() const { return high_ - low_; }
    engine::Vector2 Centre() const { return (low_ + high_) * 0.5f; }

    void Include(engine::Vector2 point);

private:
    engine::Vector2 low_{1e9f, 1e9f};
    engine::Vector2 high_{-1e9f, -1e9f};
};

// These throw for a text that isn't what they read.
std::vector<float> ReadNumbers(std::string_view text);
std::vector<engine::Vector2> ReadPoints(std::string_view text);
std::vector<engine::Vector2> PointsAlongPath(std::string_view path);

}  // namespace standin
