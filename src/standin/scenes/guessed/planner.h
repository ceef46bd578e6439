#pragma once

#include "standin/scenes/area_plan.h"

namespace standin {

// Gives every object of an area its place: ways out at the edge of the floor, each with a free cell before it, things
// in the cells that are left, their parts on them, and the scenery round the floor, which grows until all have room.
void PlaceObjects(AreaPlan& plan);

}  // namespace standin
