#include "game/home/doll_house/doll_house_controller.h"

#include "game/unlocks/achievement_manager.h"

namespace Home::DollHouse::DollHouseController {

using Game::Common::GameDefine::DollID;
namespace AchievementManager = Achievement::AchievementManager;

void ForceAchiveOptEvent() {
    if (AchievementManager::IsUnlocked(eStageID::Mago)) {
        AchievementManager::RequestAchievementOpen(DollID::Mother);
        AchievementManager::RequestAchievementOpen(DollID::Father);
    }
}

}  // namespace Home::DollHouse::DollHouseController
