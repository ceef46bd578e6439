#pragma once

#include <string_view>
#include <vector>

#include "catalogue/ids.h"
#include "engine/base/task.h"
#include "enums/ids.h"

namespace engine {
class Sprite;
}

// Every item that the girl can carry: its world, how often it can be used, its picture and its sounds.
namespace Item::ItemCatalog {

using PngID = kvatRsrc::RsrcPng::eID;
using SpriteID = kvatRsrc::RsrcSprite::eID;
using WavID = kvatRsrc::RsrcWav::eID;

enum class eItemUseStage {
    None,
    stCmn,
    stTut,
    stRed,
    stWbl,
    stYel,
    stGrn,
    stMgo,
    stBlu,
    stCld,
    stYng,
    stAdu,
    stOld,
    stFnl,
    All
};
enum class eItemCategory { Normal, Piece };  // of a world's door
enum class eItemType { Consumable, NonConsumable };

// Which sounds the item bar plays for an item.
enum class eItemPlaySE {
    NONE,  // only what is heard with every item
    AUTO,  // its own as well
    SELF,  // its own alone when it is got, none when it is used
};

struct ItemSound {
    eItemPlaySE play_se = eItemPlaySE::NONE;
    WavID wav_id{-1};
};

struct ItemParams {
    eItemID item_id{};
    eItemUseStage useStage = eItemUseStage::None;
    SpriteID sprite_id{-1};
    ItemSound se_use = {};
    ItemSound se_get = {};
    int use_count = 1;  // -1: as often as one likes
    eItemCategory item_category = eItemCategory::Normal;
    eItemType item_type = eItemType::Consumable;
};

// The row of NONE for an item that isn't listed: one use, no picture, no sounds.
const ItemParams& GetItemParams(eItemID item_id);
SpriteID GetSpriteID(eItemID item_id);
PngID GetItemPng(eItemID target);  // the texture that holds the sprite

eItemID NameToItemID(std::string_view name);
eItemID SpriteToItemID(const engine::Sprite* sprite);  // the last that has this picture, of those that are loaded

// Of a world, in the table's order. All begins with NONE.
std::vector<eItemID> GetListItemID(eItemUseStage target);
std::vector<std::string_view> GetListItemName(eItemUseStage target);
// What a stage loads for its items: each once.
std::vector<PngID> GetListItemPng(eItemUseStage target);
std::vector<WavID> GetListItemUseWav(eItemUseStage target);
std::vector<WavID> GetListItemUseWav(eItemID target);

engine::Task<> ResourceLoadAsync(eItemUseStage target);

void PlayUseSE(eItemID item_id);
void PlayGetSE(eItemID item_id);

}  // namespace Item::ItemCatalog
