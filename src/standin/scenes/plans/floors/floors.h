#pragma once

#include <optional>
#include <span>
#include <string>
#include <vector>

#include "standin/scenes/plans/floors/polygon.h"
#include "standin/scenes/plans/frame.h"

// The ground of an area that is laid out by hand: what is left of each floor where later ones replace it, and where
// its edges are.

namespace standin {

enum class FloorUse { Walk, Stairs, Water, Hole, Opening };

struct Floor {
    FloorUse use = FloorUse::Walk;
    Frame frame;  // upright, in the middle of its top
    engine::Vector2 size;
    float round = 0.0f;  // the radius of its corners
    float slope = 0.0f;  // how much it rises with each unit away
    Polygon outline;
    int owner = 0;       // the object that it comes and goes with
    float thick = 0.0f;  // of a deck; the others reach all the way down
    bool has_edge = true;
    std::string kind;  // "lawn"
    std::string look;
    engine::Color color;
    engine::Color side;

    bool IsWalked() const { return use == FloorUse::Walk || use == FloorUse::Stairs; }
    bool IsGround() const { return thick == 0.0f && use != FloorUse::Opening; }
    float HeightAt(engine::Vector2 point) const;
    engine::Vector3 Lift(engine::Vector2 point) const { return {point.x, HeightAt(point), point.y}; }
};

// The last one that lies at or just beside a place; none over the void.
const Floor* FloorAt(std::span<const Floor> floors, const engine::Vector3& place);

// A stretch of a floor's rim along which the same lies beyond it.
struct FloorEdge {
    engine::Vector3 from;
    engine::Vector3 to;
    engine::Vector3 outward;
    std::optional<float> beyond;  // the height of the ground there
    float wall = 0.0f;            // the height of what holds her; 0 where she may walk on
};

struct FloorShape {
    std::vector<Polygon> pieces;
    std::vector<FloorEdge> edges;
};
FloorShape ShapeOf(const Floor& floor, std::span<const Floor> floors);  // it is one of them

}  // namespace standin
