#pragma once

#include <span>
#include <variant>
#include <vector>

#include "game/gacha/gacha_types.h"
#include "game/home/bait_bowl/bait_bowl_data_types.h"
#include "game/home/stamp_album/stamp_types.h"
#include "game/system/game_define.h"

// What is in the capsules.
namespace Gacha::GiftDefine {

using Game::Common::GameDefine::DollID;
using Game::Common::GameDefine::eCostumeID;
using StampID = Home::StampAlbum::StampData::eID;

struct Fish {
    std::vector<Popup::BaitBowlData::eFISH> colors;
    int count;  // of each
};
using Prize = std::variant<eCostumeID, StampID, DollID, Fish>;

struct Gift {
    GiftCode code;
    HousingType series;
    Prize prize;
};

std::span<const Gift> Gifts();  // by their codes

}  // namespace Gacha::GiftDefine
