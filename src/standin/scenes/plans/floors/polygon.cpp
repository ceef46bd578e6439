#include "standin/scenes/plans/floors/polygon.h"

#include <algorithm>
#include <cmath>

namespace standin {

using engine::Vector2;

namespace {

constexpr float kHair = 0.0005f;

float Cross(Vector2 a, Vector2 b) {
    return a.x * b.y - a.y * b.x;
}

Vector2 After(const Polygon& polygon, std::size_t corner) {
    return polygon[(corner + 1) % polygon.size()];
}

// What lies to the left of the line through two points.
Polygon LeftOf(Polygon polygon, Vector2 from, Vector2 to) {
    const Vector2 way = (to - from).Normalised();
    const auto leftness = [&](Vector2 point) { return Cross(way, point - from); };
    if (std::ranges::all_of(polygon, [&](Vector2 point) { return leftness(point) > -kHair; })) {
        return polygon;
    }
    Polygon rest;
    for (std::size_t i = 0; i < polygon.size(); ++i) {
        const float here = leftness(polygon[i]);
        const float next = leftness(After(polygon, i));
        if (here > -kHair) {
            rest.push_back(polygon[i]);
        }
        if ((here > kHair && next < -kHair) || (here < -kHair && next > kHair)) {
            rest.push_back(Lerp(polygon[i], After(polygon, i), here / (here - next)));
        }
    }
    return rest.size() < 3 ? Polygon() : rest;
}

}  // namespace

Polygon RoundedRectangle(Vector2 middle, Vector2 size, float radius, int steps_per_corner) {
    const Vector2 half = size * 0.5f;
    const Vector2 round = {std::min(radius, half.x), std::min(radius, half.y)};
    const int steps = radius > 0.0f ? steps_per_corner : 0;
    constexpr Vector2 kCorners[] = {{1, 1}, {-1, 1}, {-1, -1}, {1, -1}};
    Polygon polygon;
    for (int corner = 0; corner < 4; ++corner) {
        const Vector2 side = kCorners[corner];
        const Vector2 centre = middle + Vector2{side.x * (half.x - round.x), side.y * (half.y - round.y)};
        for (int step = 0; step <= steps; ++step) {
            const float share = static_cast<float>(step) / static_cast<float>(std::max(steps, 1));
            const float angle = (static_cast<float>(corner) + share) * engine::kPi * 0.5f;
            const Vector2 point = centre + Vector2{std::cos(angle) * round.x, std::sin(angle) * round.y};
            if (polygon.empty() ||
                std::min(Distance(point, polygon.back()), Distance(point, polygon.front())) > 0.004f) {
                polygon.push_back(point);
            }
        }
    }
    return polygon;
}

bool Covers(const Polygon& polygon, Vector2 point, float margin) {
    for (std::size_t i = 0; i < polygon.size(); ++i) {
        const Vector2 side = After(polygon, i) - polygon[i];
        if (Cross(side, point - polygon[i]) < (margin == 0.0f ? 0.0f : -margin * side.Length())) {
            return false;
        }
    }
    return true;
}

Polygon Common(Polygon polygon, const Polygon& other) {
    for (std::size_t i = 0; i < other.size() && !polygon.empty(); ++i) {
        polygon = LeftOf(std::move(polygon), other[i], After(other, i));
    }
    return polygon;
}

std::vector<Polygon> Without(const std::vector<Polygon>& pieces, const Polygon& hole) {
    std::vector<Polygon> rest;
    for (Polygon piece : pieces) {
        if (Common(piece, hole).empty()) {
            rest.push_back(std::move(piece));
            continue;
        }
        for (std::size_t i = 0; i < hole.size() && !piece.empty(); ++i) {
            if (Polygon outside = LeftOf(piece, After(hole, i), hole[i]); !outside.empty()) {
                rest.push_back(std::move(outside));
            }
            piece = LeftOf(std::move(piece), hole[i], After(hole, i));
        }
    }
    return rest;
}

void AddCrossings(std::vector<float>& shares, Vector2 from, Vector2 to, const Polygon& polygon) {
    constexpr float kBeyond = 0.06f;  // a side that ends just before the way counts too
    const Vector2 way = to - from;
    for (std::size_t i = 0; i < polygon.size(); ++i) {
        const Vector2 side = After(polygon, i) - polygon[i];
        const float across = Cross(way, side);
        if (std::abs(across) < kHair) {
            continue;
        }
        const float share = Cross(polygon[i] - from, side) / across;
        if (share > 0.0f && share < 1.0f &&
            std::abs(Cross(polygon[i] - from, way) / across - 0.5f) < 0.5f + kBeyond / side.Length()) {
            shares.push_back(share);
        }
    }
}

}  // namespace standin
