#pragma once

#include <span>

#include "catalogue/ids.h"
#include "engine/base/maths.h"
#include "game/home/doll_house/place_types.h"
#include "game/system/game_define.h"
#include "game/system/stage_id.h"
#include "game/unlocks/achievement_info.h"

// The dolls: their figures, where they stand at first, and how they are unlocked.
namespace Home::DollHouse {

struct AchievementInfo_DollHouse : Achievement::AchievementInfo {
    Achievement::eUnlockCategory unlockCategory;
    Page::PageID unlockPage;  // what happens there brings the doll
    eStageID unlockStage;     // and, on the page of cleared stages, this stage
};

struct DollData {
    Game::Common::GameDefine::DollID id;
    kvatRsrc::RsrcTemplate::eID templateID;
    PlaceInfo place;
    AchievementInfo_DollHouse achievementInfo;
    bool linkGallery = true;  // a tap opens its page of the gallery
    engine::Vector3 scale{1.0f, 1.0f, 1.0f};
};

namespace DollCatalog {

std::span<const DollData> Dolls();                                                                  // by DollID
const AchievementInfo_DollHouse* GetDollHouseAchievementInfo(Game::Common::GameDefine::DollID id);  // none for no doll

}  // namespace DollCatalog

}  // namespace Home::DollHouse
