#include "game/worlds/blue/blue_records.h"

#include "engine/base/lists.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/items/item_inventory_manager.h"

namespace FldStg::Blue {

bool IsPieceBTaken() {
    const bool is_in_door = Saved()._NightForest._DoorZoomContentWork._StatusPieces[1];
    const bool is_in_bar =
        engine::Contains(Item::ItemInventoryManager::GetInventoryList(), Item::ItemCatalog::eItemID::Blu_PIECE_B);
    return RightB1Record().state >= FldStgProgressCtrl_RightB1::eState::GetPieceB && (is_in_door || is_in_bar);
}

}  // namespace FldStg::Blue
