#include "standin/scenes/plans/floors/floors.h"

#include <algorithm>
#include <cmath>
#include <ranges>

namespace standin {

using engine::Vector2;
using engine::Vector3;

namespace {

constexpr float kStep = 0.2f;    // that everybody walks over
constexpr float kCrack = 0.05f;  // between floors that count as joined
constexpr float kWall = 1.0f;

const Floor* GroundAt(std::span<const Floor> floors, Vector2 point) {
    for (const Floor& floor : floors | std::views::reverse) {
        if (floor.IsGround() && Covers(floor.outline, point)) {
            return floor.use != FloorUse::Hole ? &floor : nullptr;
        }
    }
    return nullptr;
}

// None where the way goes on; else no higher than a floor above, where it would stand in somebody's way.
float WallTowards(const Floor& floor, std::span<const Floor> floors, float height, Vector2 beyond) {
    const Floor* ground = GroundAt(floors, beyond);
    float wall = floor.IsWalked() && floor.has_edge ? kWall : 0.0f;
    for (const Floor& other : floors) {
        const bool is_there = other.IsGround() ? &other == ground : Covers(other.outline, beyond);
        if (!is_there || other.use == FloorUse::Water) {
            continue;
        }
        const float rise = other.HeightAt(beyond) - height;
        if (std::abs(rise) <= kStep) {
            return 0.0f;
        }
        if (rise > 0.0f && other.IsGround() && !floor.IsGround()) {
            return 0.0f;  // its side holds her, until the deck has risen to it
        }
        wall = rise > 0.0f ? std::min(wall, rise - 0.05f) : wall;
    }
    return wall;
}

// Where along a side something else may begin to lie beyond it.
std::vector<float> BreaksOf(Vector2 from, Vector2 to, const Floor& floor, std::span<const Floor> floors) {
    std::vector<float> shares = {0.0f, 1.0f};
    for (const Floor& other : floors) {
        const std::size_t before = shares.size();
        AddCrossings(shares, from, to, other.outline);
        const bool is_beside =
            &other == &floor || shares.size() > before || Covers(other.outline, Lerp(from, to, 0.5f), kCrack);
        const int parts = is_beside ? engine::ToInt(std::abs(other.HeightAt(to) - other.HeightAt(from)) / 0.15f) : 0;
        for (int part = 1; part < parts; ++part) {
            shares.push_back(static_cast<float>(part) / static_cast<float>(parts));
        }
    }
    std::ranges::sort(shares);
    return shares;
}

void AddEdges(std::vector<FloorEdge>& edges, Vector2 from, Vector2 to, const Floor& floor,
              std::span<const Floor> floors) {
    const Vector2 outward = Vector2{to.y - from.y, from.x - to.x}.Normalised();
    const std::vector<float> shares = BreaksOf(from, to, floor, floors);
    for (std::size_t i = 0; i + 1 < shares.size(); ++i) {
        const Vector2 begin = Lerp(from, to, shares[i]);
        const Vector2 end = Lerp(from, to, shares[i + 1]);
        const Vector2 middle = Lerp(begin, end, 0.5f);
        const bool is_seam = GroundAt(floors, middle + outward * 0.003f) == &floor;
        if (is_seam || Distance(begin, end) < 0.005f) {
            continue;
        }
        const Vector2 beyond = middle + outward * kCrack;
        const Floor* ground = GroundAt(floors, beyond);
        edges.push_back({.from = floor.Lift(begin),
                         .to = floor.Lift(end),
                         .outward = {outward.x, 0.0f, outward.y},
                         .beyond = ground != nullptr ? std::optional(ground->HeightAt(beyond)) : std::nullopt,
                         .wall = WallTowards(floor, floors, floor.HeightAt(middle), beyond)});
    }
}

}  // namespace

float Floor::HeightAt(Vector2 point) const {
    return frame.origin.y + slope * Dot(point - FromAbove(frame.origin), FromAbove(frame.z));
}

const Floor* FloorAt(std::span<const Floor> floors, const Vector3& place) {
    for (const Floor& floor : floors | std::views::reverse) {
        // What stands on a bank stands on the land.
        if (floor.use != FloorUse::Opening &&
            Covers(floor.outline, FromAbove(place), floor.IsWalked() ? 0.02f : -0.02f)) {
            return floor.use != FloorUse::Hole ? &floor : nullptr;
        }
    }
    return nullptr;
}

FloorShape ShapeOf(const Floor& floor, std::span<const Floor> floors) {
    FloorShape shape;
    if (floor.use == FloorUse::Hole || floor.use == FloorUse::Opening) {
        return shape;
    }
    shape.pieces = {floor.outline};
    for (const Floor& later : floors.subspan(static_cast<std::size_t>(&floor - floors.data()) + 1)) {
        if (floor.IsGround() && later.IsGround()) {
            shape.pieces = Without(shape.pieces, later.outline);
        }
    }
    for (const Polygon& piece : shape.pieces) {
        for (std::size_t i = 0; i < piece.size(); ++i) {
            AddEdges(shape.edges, piece[i], piece[(i + 1) % piece.size()], floor, floors);
        }
    }
    return shape;
}

}  // namespace standin
