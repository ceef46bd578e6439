#pragma once

#include "standin/scenes/plans/plan_line.h"
#include "standin/scenes/plans/reading/draft.h"

// What follows from where a thing stands: the places and volumes through which the girl acts on it, and where she
// arrives beside a way out.

namespace standin {

// `front` is the thing's pose; its front looks against the frame's "away".
void AddActionPoints(Draft& draft, int thing, const PlanLine& line, const Frame& front, const engine::Vector3& size);

// A tap on its arrow leads her onto it.
void AddWarpPoints(Draft& draft, int warp);

// Start points without a line: the girl's inside the warp of the same letter, her company's beside hers.
void PlaceStarts(Draft& draft);

}  // namespace standin
