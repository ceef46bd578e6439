#pragma once

#include <string>

#include "game/home/transfer/migrate_prm.h"

// Takes over what a player has collected in the first part of the story, by a code that they type.
namespace Game::Common::DataMigrate::DataMigrateManager {

// Without keys no code is taken, and none is made.
void SetKeys(const TransferKeys& keys);

// Adds what the code carries to the saved game; nothing is taken away. False for a wrong code.
bool ExecDataMigrate(const std::string& dataMigrateText);

std::string CreateDataMigrateText();  // of the saved game

}  // namespace Game::Common::DataMigrate::DataMigrateManager
