#pragma once

#include "game/system/game_define.h"
#include "game/system/pages/page_setup_prm.h"

namespace Home::Gallery {

// Whose gallery it is. The doll house gets it back, and shows the house in which that doll stands.
struct GallerySetUpPrm final : Page::PageSetupPrm {
    explicit GallerySetUpPrm(Game::Common::GameDefine::DollID dollID) : _DollID(dollID) {}

    Game::Common::GameDefine::DollID _DollID;
};

}  // namespace Home::Gallery
