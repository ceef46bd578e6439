#include "game/items/medal_manager.h"

#include <algorithm>

#include "game/save/home_sections.h"
#include "game/save/save_data_info.h"
#include "game/save/save_data_manager.h"

namespace Game::Common::Medal::MedalManager {

namespace SaveDataManager = SaveData::SaveDataManager;

int GetMedalCnt() {
    return SaveDataManager::Sections()._Medal.MedalCnt;
}

void AddMedalCnt(int cnt, bool isSave) {
    SaveData::MedalData medals = SaveDataManager::GetMedalData();
    medals.MedalCnt = std::min(medals.MedalCnt + cnt, MedalCntMax);
    SaveDataManager::SetMedalData(medals);
    if (isSave) {
        SaveDataManager::Save();
    }
}

void SubMedalCnt(int cnt, bool isSave) {
    SaveData::MedalData medals = SaveDataManager::GetMedalData();
    medals.MedalCnt = std::max(medals.MedalCnt - cnt, 0);
    SaveDataManager::SetMedalData(medals);
    if (isSave) {
        SaveDataManager::Save();
    }
}

}  // namespace Game::Common::Medal::MedalManager
