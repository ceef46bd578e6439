/*
 * Draws ranges and identifiers from two separate generators, both set by Seed and both gone with
 * the run, so that writing more identifiers leaves the sequence of the ranges as it was.
 */
#include "engine/base/random.h"

#include <fmt/format.h>

#include <random>

#include "engine/base/run_static.h"

namespace engine::random {

namespace {

struct Sources {
    std::mt19937 shared{1};
    std::mt19937_64 identifiers{1};
};

RunStatic<Sources> s_sources;

}  // namespace

void Seed(std::uint64_t seed) {
    std::seed_seq parts{static_cast<std::uint32_t>(seed), static_cast<std::uint32_t>(seed >> 32)};
    s_sources->shared.seed(parts);
    s_sources->identifiers.seed(parts);
}

// The library's distributions may differ between machines; these don't.
int Range(int min, int max) {
    if (max <= min) {
        return min;
    }
    const auto width = static_cast<std::uint64_t>(static_cast<std::int64_t>(max) - min);
    // The draw has 32 bits and width fits in 32, so the product can't overflow and its upper half
    // stays below width: a draw of 2^31 with width 10 gives 5.
    const std::uint64_t offset = (s_sources->shared() * width) >> 32;
    return static_cast<int>(min + static_cast<std::int64_t>(offset));
}

float Range(float min, float max) {
    constexpr std::uint32_t kMost = (1u << 24) - 1;  // every step below this is exact in single precision
    const std::uint32_t step = static_cast<std::uint32_t>(s_sources->shared()) >> 8;
    // The top step returns max itself, since rounding in the formula could miss it.
    return step == kMost ? max : min + (max - min) * (static_cast<float>(step) / static_cast<float>(kMost));
}

std::string Identifier() {
    const std::uint64_t high = s_sources->identifiers();
    const std::uint64_t low = s_sources->identifiers();
    return fmt::format("{:08x}-{:04x}-4{:03x}-{:04x}-{:012x}", high >> 32, (high >> 16) & 0xffff, high & 0xfff,
                       0x8000 | ((low >> 48) & 0x3fff), low & 0xffff'ffff'ffff);
}

}  // namespace engine::random
