#pragma once

#include <string>

#include "engine/base/callback.h"

// What any room may ask of the game as a whole. boot/ answers, which knows everybody.

namespace RunningGame {

bool IsInBackground();  // nobody should begin a sound
float MusicVolume();    // as the player has set it

// Takes over what the code carries. False for a wrong one.
bool TakeTransferCode(const std::string& code);

// Asks the player for a review in the store. The callback comes in any case; only the last one counts.
void AskForReview(engine::Callback<void()> on_end);

}  // namespace RunningGame
