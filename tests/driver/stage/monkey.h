#pragma once

#include <cstdint>

namespace driver {

class Driver;

// Goes on from here with random taps and drags, in a copy of the process: the game that is being played stays as it
// is. Throws a Failure when an error is reported, the copy crashes, or the player doesn't get the field back.
void LetMonkeyPlay(Driver& driver, std::uint64_t seed, int inputs);

}  // namespace driver
