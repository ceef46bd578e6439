#include "app/game.h"

#include "app/small_field.h"
#include "engine/assets/assets.h"
#include "engine/base/random.h"
#include "engine/storage/store.h"
#include "game/boot/components.h"
#include "game/boot/system_boot.h"
#include "game/save/transfer/data_migrate_manager.h"
#include "standin/standin.h"

namespace app {

void StartGame(const Settings& settings) {
    engine::random::Seed(settings.seed);
    if (!settings.saves.empty()) {
        engine::storage::SetFolder(settings.saves);
    }
    Game::Common::DataMigrate::DataMigrateManager::SetKeys(settings.transfer_keys);
    RegisterGameComponents();
    engine::assets::SetSource(standin::MakeStandinSource());
    settings.is_small_field ? OpenSmallField() : OpenStartScene();
}

}  // namespace app
