#pragma once

#include "game/system/pages/page_setup_prm.h"

namespace Home::DollHouse {

struct DollHouseSetUpPrm final : Page::PageSetupPrm {
    bool isTutorial = false;  // the player comes out of one of the home's tutorials
};

}  // namespace Home::DollHouse
