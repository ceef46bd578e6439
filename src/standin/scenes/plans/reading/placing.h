#pragma once

#include <vector>

#include "standin/scenes/plans/plan_line.h"
#include "standin/scenes/plans/reading/draft.h"

// Where a line of a plan puts its thing: once, in a row, strewn about, or along a way.

namespace standin {

// What a line's numbers are counted from.
struct Footing {
    Frame frame;
    bool is_ground = false;  // then a place without a height is on the floor there
    Frame parent = {};       // in the scene's tree, for `local`
};

struct Placement {
    Frame frame;           // turned and scaled as the line says
    engine::Vector3 size;  // in that frame
};

// At least one. `usual` is the size that the line's own numbers replace.
std::vector<Placement> PlacementsOf(const PlanLine& line, const Footing& footing, const engine::Vector3& usual,
                                    Draft& draft);

// The floors of a line that begins with "floor", "stairs", "water", "hole" or "opening".
std::optional<FloorUse> FloorUseNamed(std::string_view word);
std::vector<Floor> FloorsOf(const PlanLine& line, FloorUse use, const Footing& footing, const Paint& paint,
                            Draft& draft);

}  // namespace standin
