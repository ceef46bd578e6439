#pragma once

#include <cstdint>
#include <filesystem>
#include <string>

#include "game/home/transfer/migrate_prm.h"
#include "game/system/stage_id.h"

namespace app {

struct Settings {
    std::filesystem::path saves;  // none: nothing reaches the disk
    std::uint64_t seed = 0;       // the same seed and input give the same run
    Game::Common::DataMigrate::TransferKeys transfer_keys = {};
    eStageID stage = eStageID::None;  // opened at once, as if it had been chosen on the clock
    std::string test_scene = {};      // opened instead of the game
};

// Puts the game together in the open run: the first step then begins it. The window, the tests and the measurements
// all start it here.
void StartGame(const Settings& settings);

// The player ends the game: stores what isn't yet, as far as the story allows. Throws std::runtime_error, in words for
// the player, when nothing can be stored. The run is to be closed then.
void EndGame();

}  // namespace app
