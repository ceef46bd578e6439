#pragma once

#include <string>
#include <vector>

#include "game/field/fld_stg_map_control.h"

// A small world with one of everything that the stage offers. It takes the Yellow world's place and record,
// and for its first area that of the lessons.
//
//     Yard     a box to carry to a plate; warp A leads to the Meadow, warp B is shut until the lever is pulled
//     Meadow   music and wind of its own, a door piece, and a lever that the reset button puts back
//     Fountain music of its own; its first load can be made to fail

namespace practice {

enum class Area { Yard, Meadow, Fountain };

inline constexpr auto kOtherCostume = FldStgMapControl::eCostumeID::_02_Ptp;  // is loaded too

void ReplaceWorlds();  // for this run

// What a test arranges, and what the works have been told. For this run.
struct Bench {
    bool is_cat_needed = false;      // in the Meadow
    int failing_loads = 0;           // of the Fountain
    std::vector<std::string> calls;  // "Meadow set-up", "Yard start-up", "Yard release" ...
};
Bench& TheBench();

}  // namespace practice
