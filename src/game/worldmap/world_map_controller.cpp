#include "game/worldmap/world_map_controller.h"

#include "game/unlocks/achievement_manager.h"
#include "game/worldmap/world_map_define.h"

namespace WorldMap {

namespace AchievementManager = Achievement::AchievementManager;

void WorldMapController::ForceAchiveOptEvent() {
    using enum WorldMapDefine::OptionalEventCode;
    if (AchievementManager::IsUnlocked(eStageID::Mago)) {
        for (const auto event : {YellowMan_BefStgClr, GreenSister_BefStgClr_Rock, BlueMan_BefGrnStgClr_Rock}) {
            AchievementManager::RequestAchievementOpen(event);
        }
    }
    if (AchievementManager::IsUnlocked(eStageID::Blue)) {
        for (const auto event : {RedLedy_AftStgClr, WaterBlueBoy_AftStgClr, YellowMan_AftStgClr, GreenSister_AftStgClr,
                                 BlueMan_AftStgClr_Rock}) {
            AchievementManager::RequestAchievementOpen(event);
        }
    }
    if (AchievementManager::IsUnlocked(eStageID::Fnl)) {
        for (int code = static_cast<int>(PurpleLady_BefCldStg); code <= static_cast<int>(Blu__BefFnlStg); ++code) {
            AchievementManager::RequestAchievementOpen(static_cast<WorldMapDefine::OptionalEventCode>(code));
        }
    }
}

}  // namespace WorldMap
