#pragma once

#include <cstdint>

namespace driver {

class Driver;

// Makes random taps and drags, on whatever page, until it has made its inputs and isn't in the middle of something in
// a stage. Answers how many it has made. Throws a Failure when an error is reported, or the game ignores the player:
// a stage doesn't give the field back, or a page stays as it is whatever is touched.
int LetMonkeyPlay(Driver& driver, std::uint64_t seed, int inputs);

}  // namespace driver
