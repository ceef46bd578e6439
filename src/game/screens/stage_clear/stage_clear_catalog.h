#pragma once

#include "game/field/world_profile.h"
#include "game/system/stage_id.h"
#include "game/unlocks/achievement_info.h"

// What belongs to the end of each stage, from its world's profile.
namespace StageClear {

struct AchievementInfo_StageClear : Achievement::AchievementInfo {
    eStageID unlockStage;
};

namespace StageClearCatalog {

const AchievementInfo_StageClear* GetAchievementInfo(eStageID stage);  // none for no stage

kvatRsrc::RsrcTemplate::eID GetClearPicture(eStageID stage);  // NONE where there is none
const EntMovPrm* GetEntryMovie(eStageID stage);
const MovPrm* GetEndMovie(eStageID stage);  // of the story only

}  // namespace StageClearCatalog

}  // namespace StageClear
