#pragma once

#include <string>

// Takes over what the player had collected in the game before this one.
namespace Game::Common::DataMigrate::DataMigrateManager {

inline bool ExecDataMigrate(const std::string& /*dataMigrateText*/) {
    return false;
}

}  // namespace Game::Common::DataMigrate::DataMigrateManager
