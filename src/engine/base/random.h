#pragma once

#include <cstdint>
#include <string>

// The one shared source of chance. The same seed gives the same run.

namespace engine::random {

void Seed(std::uint64_t seed);

int Range(int min, int max);        // from min to below max; min when there is nothing between
float Range(float min, float max);  // both ends included

// A 128-bit identifier of 36 characters, for log lines. Doesn't touch the numbers above.
std::string Identifier();

}  // namespace engine::random
