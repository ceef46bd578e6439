#pragma once

#include "catalogue/ids.h"
#include "game/system/game_define.h"

namespace Costume {

struct CostumeModelData {
    kvatRsrc::RsrcTemplate::eID prfModelID;  // the girl in this costume
};

namespace CostumeCatalog {

// Of the first costume for one that isn't there.
const CostumeModelData& GetCostumeModelData(Game::Common::GameDefine::eCostumeID costume_id);

}  // namespace CostumeCatalog

}  // namespace Costume
