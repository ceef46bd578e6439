#include "game/gacha/gacha_controller.h"

#include "game/items/medal_manager.h"
#include "game/save/save_data_info.h"
#include "game/save/save_data_manager.h"

namespace Gacha::GachaController {

namespace {

// Every day begins with all of them.
bool HasFreePlay() {
    const SaveData::GachaData& data = SaveData::SaveDataManager::Sections()._Gacha;
    constexpr const char* kDay = "yyyyMMdd";
    return data.PlayCMCnt > 0 || data.GetLastPlayCMDateTime().ToText(kDay) != engine::clock::LocalNow().ToText(kDay);
}

}  // namespace

bool IsEnablePlayGacha() {
    return Game::Common::Medal::MedalManager::GetMedalCnt() > 0 || HasFreePlay();
}

}  // namespace Gacha::GachaController
