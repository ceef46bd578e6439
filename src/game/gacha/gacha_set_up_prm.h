#pragma once

#include "game/system/pages/page_setup_prm.h"

namespace Gacha {

// What the world map hands to the capsule machine's page. The home hands over nothing.
struct GachaSetUpPrm final : Page::PageSetupPrm {
    bool _IsTutrial = false;  // the machine is new to the player, and explains itself
};

}  // namespace Gacha
