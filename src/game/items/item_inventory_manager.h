#pragma once

#include <vector>

#include "game/items/item_control_ui.h"
#include "game/save/stages/item_inventory_save_data.h"

// What the girl carries through a field stage. Everything that gives, takes or wants an item asks here:
//
//     ItemInventoryManager::RequestItemAdd(eItemID::Red_BUN);
//     if (ItemInventoryManager::RequestItemUse(eItemID::Red_BUN, true) != eItemUseVerify::OK) ...   // she refuses
//
// The answer and the change come at once; their display follows, one after the other. Wait for CheckControlStatus() to
// be NotWork where the game must not go on before that.
//
// A stage begins with Initialize, its item bar as the view, and the items of its save record; it ends with Finish.
namespace Item::ItemInventoryManager {

using ItemCatalog::eItemID;
using ItemDataList = std::vector<ItemData>;

// There are two lists, and one of them is current.
enum class eItemManageTag { PRIMARY, SECONDARY };

enum class eItemUseVerify {
    NONE,  // nothing is chosen
    NG,    // another item is chosen
    OK,
};

enum class eControlStatus {
    NotWork,
    AnyWork,  // a display is about to start or has just ended
    ViewWork,
};

void Initialize();
bool IsInitialized();
void Reset();
void Finish();
void RegistItemControlUI(IItemControlUI* control_ui);
void CallUpdate();

// The item must be the chosen one. With `remove` it is gone, whatever uses it has left.
eItemUseVerify RequestItemUse(eItemID item_id, bool remove);
void RequestItemAdd(eItemID item_id);  // an item that she has is shown again, no more
void RequestItemSel(eItemID item_id);  // for the player; nothing when she hasn't got it

eControlStatus CheckControlStatus();
eControlViewStatus CheckControlViewStatus();
eControlTrigger CheckControlTrigger();
bool IsInputItemSelector();

// The current list. Changes that nobody sees.
ItemData GetItemData(eItemID item_id);  // NONE when she hasn't got it
std::vector<eItemID> GetInventoryList();
void ItemAdd(eItemID item_id);  // never twice
void ItemAdd(const std::vector<eItemID>& item_id_list);
int ItemDel(eItemID item_id, bool remove);  // answers the uses left; -1 for any number, or when she hasn't got it

// Any list; PRIMARY for a tag that there isn't.
ItemDataList GetInventoryItemDataList(eItemManageTag tag);
void ItemAdd(eItemManageTag tag, const ItemDataList& item_data_list);  // as they are
void ClearInventoryList(eItemManageTag tag);
void ChangeCurrentItemContainer(eItemManageTag tag);
eItemManageTag GetCurrentItemContainerTag();

}  // namespace Item::ItemInventoryManager
