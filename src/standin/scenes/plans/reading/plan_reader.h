#pragma once

#include "standin/layout/layout.h"
#include "standin/scenes/area_plan.h"

namespace standin {

// Gives the objects of the plan their places, looks and bodies, and adds those that the lines bring along. Mistakes are
// reported with file and line, and the rest is read all the same. data/standin/README.md tells the language.
void ReadPlan(AreaPlan& plan, const Layout& layout);

}  // namespace standin
