/*
 * Lets other code ask things of the running game through plain functions, which pass each call on
 * to the manager or system object in charge.
 */
#include "game/system/running_game.h"

#include <utility>

#include "engine/scene/scene.h"
#include "game/boot/game_master.h"
#include "game/boot/system_base_control.h"
#include "game/home/transfer/data_migrate_manager.h"
#include "game/save/save_data_manager.h"
#include "game/save/system_sections.h"

namespace RunningGame {

bool IsInBackground() {
    return GameMaster::IsNowSupended();
}

float MusicVolume() {
    return SaveData::SaveDataManager::GetOptionData().BgmVol;
}

bool TakeTransferCode(const std::string& code) {
    return Game::Common::DataMigrate::DataMigrateManager::ExecDataMigrate(code);
}

void AskForReview(engine::Callback<void()> on_end) {
    auto* system = engine::world::FindFirst<SystemBaseControl>();
    // The callback is set before the request, so that it is in place however early the review
    // ends.
    system->SetReviewEndCallBack(std::move(on_end));
    system->RequestReview();
}

}  // namespace RunningGame
