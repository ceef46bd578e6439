#include "app/game.h"

#include "app/sample_scene.h"
#include "engine/base/random.h"
#include "engine/storage/store.h"

namespace app {

void StartGame(const Settings& settings) {
    engine::random::Seed(settings.seed);
    if (!settings.saves.empty()) {
        engine::storage::SetFolder(settings.saves);
    }
    OpenSampleScene();
}

}  // namespace app
