#pragma once

#include <cstdint>
#include <filesystem>
#include <string>

#include "game/home/transfer/migrate_prm.h"
#include "game/system/stage_id.h"

namespace engine {
class Run;
}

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

// The player ends the game: stores what isn't yet. In the middle of something the game goes on by itself until she is
// free; where that takes too long, her last save point holds. Throws std::runtime_error, in words for the player, when
// nothing can be stored, or when another saved game will open next time. The run is to be closed then.
void EndGame(engine::Run& run);

}  // namespace app
