#pragma once

#include <cstdint>
#include <string>

#include "game/system/stage_id.h"

namespace driver {

// Stores the stage's record with some values out of range and some lists of the wrong length. Answers which.
std::string DamageRecord(eStageID stage, std::uint64_t seed);

}  // namespace driver
