#pragma once

#include "game/system/game_define.h"
#include "game/unlocks/achievement_types.h"

namespace Costume::CostumeCatalog {

// The girl owns three costumes from the start; the others come with events.
constexpr Achievement::eUnlockCategory UnlockCategoryOf(Game::Common::GameDefine::eCostumeID costume) {
    using enum Game::Common::GameDefine::eCostumeID;
    const bool is_owned = costume == _01_Def || costume == _02_Ptp || costume == _23_Sai;
    return is_owned ? Achievement::eUnlockCategory::Default : Achievement::eUnlockCategory::Event;
}

}  // namespace Costume::CostumeCatalog
