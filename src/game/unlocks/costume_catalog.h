#pragma once

#include "catalogue/ids.h"
#include "game/system/game_define.h"
#include "game/unlocks/achievement_info.h"

// The girl's costumes: their models, their icons in the travel bag and how they are unlocked.
namespace Costume {

struct CostumeInfo {
    int listNo;  // the number on its icon
    Game::Common::GameDefine::eCostumeID costumeID;
};

struct CostumeModelData {
    kvatRsrc::RsrcTemplate::eID prfModelID;  // the girl in this costume
    kvatRsrc::RsrcFbx::eID fbxModelID;
    kvatRsrc::RsrcMat::eID matModelID;  // NONE: the model's own
};

struct CostumeIconData {
    kvatRsrc::RsrcPng::eID pngIconID;  // holds the sprite
    kvatRsrc::RsrcSprite::eID sprIconID;
};

struct AchievementInfo_Costume : Achievement::AchievementInfo {
    Achievement::eUnlockCategory unlockCategory;
};

namespace CostumeCatalog {

using Game::Common::GameDefine::eCostumeID;

// Those of the first costume for one that there isn't.
const CostumeInfo& GetCostumeInfo(eCostumeID costume_id);
const CostumeModelData& GetCostumeModelData(eCostumeID costume_id);
const CostumeIconData& GetCostumeIconData(eCostumeID costume_id);

const AchievementInfo_Costume* GetCostumeAchievementInfo(eCostumeID costume_id);  // none for one that there isn't

}  // namespace CostumeCatalog

}  // namespace Costume
