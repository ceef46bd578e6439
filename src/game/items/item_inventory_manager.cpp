/*
 * Changes the item lists at once and shows the changes later. Adding or using an item alters the
 * current list and puts a task in a queue; CallUpdate, meant to run once a frame, hands the tasks
 * to the view one at a time and waits until the view reports the end. The functions share one
 * Inventory, with both lists, the queue, the running task and the view. Initialize drops the view,
 * so RegistItemControlUI has to come after it. Without a view nothing counts as chosen, and
 * RequestItemUse answers NONE.
 */
#include "game/items/item_inventory_manager.h"

#include <algorithm>
#include <array>
#include <deque>
#include <optional>

#include "engine/base/run_static.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/items/item_catalog.h"

namespace Item::ItemInventoryManager {

namespace {

enum class eTaskKind { GetAction, UseAction, UseDelAction, SelAction };

// A display that was asked for.
struct Task {
    eTaskKind kind;
    eItemID item_id;
    bool is_ended = false;
};

struct Inventory {
    std::array<ItemDataList, 2> containers;  // by eItemManageTag
    eItemManageTag current = eItemManageTag::PRIMARY;
    bool is_initialized = false;

    engine::Ref<IItemControlUI> view;
    std::deque<Task> tasks;
    std::optional<Task> running;

    ItemDataList& Container(eItemManageTag tag) {
        const auto index = static_cast<std::size_t>(tag);
        return containers[index < containers.size() ? index : 0];
    }
    ItemDataList& Current() { return Container(current); }
};
engine::RunStatic<Inventory> s_inventory;

ItemDataList::iterator Find(ItemDataList& list, eItemID item_id) {
    return std::ranges::find(list, item_id, &ItemData::item_id);
}

void StartDisplay(IItemControlUI& view, const Task& task) {
    switch (task.kind) {
        case eTaskKind::GetAction:
            return view.GetItemSequenceStart(task.item_id);
        case eTaskKind::UseAction:
            return view.UseItemSequenceStart(task.item_id);
        case eTaskKind::UseDelAction:
            return view.UseDelItemSequenceStart(task.item_id);
        case eTaskKind::SelAction:
            return view.SelItemSequenceStart(task.item_id);
    }
}

}  // namespace

// Leaves the lists and the queue as they are; emptying them is the work of Reset.
void Initialize() {
    Inventory& inventory = *s_inventory;
    inventory.is_initialized = true;
    inventory.current = eItemManageTag::PRIMARY;
    inventory.running.reset();
    inventory.view = nullptr;
}

bool IsInitialized() {
    return s_inventory->is_initialized;
}

// Empties both lists, not just the current one. The view and is_initialized stay as they were.
void Reset() {
    Inventory& inventory = *s_inventory;
    std::ranges::for_each(inventory.containers, &ItemDataList::clear);
    inventory.current = eItemManageTag::PRIMARY;
    inventory.tasks.clear();
    inventory.running.reset();
}

void Finish() {
    Reset();
}

void RegistItemControlUI(IItemControlUI* control_ui) {
    s_inventory->view = control_ui;
}

// A display starts in the frame after its request. Its end is seen in one frame, and the next display starts two later.
void CallUpdate() {
    Inventory& inventory = *s_inventory;
    IItemControlUI* view = inventory.view.get();
    // Each call takes one step at most: an end noted in frame 5 is cleared away in frame 6, and
    // the next display starts in frame 7.
    if (inventory.running && inventory.running->is_ended) {
        inventory.running.reset();
    } else if (inventory.running) {
        inventory.running->is_ended = view != nullptr && view->CheckViewSequenceEnd();
    } else if (!inventory.tasks.empty()) {
        // Copied first, because pop_front destroys the task in the queue.
        inventory.running = inventory.tasks.front();
        inventory.tasks.pop_front();
        if (view != nullptr) {
            StartDisplay(*view, *inventory.running);
        } else {
            // With no view to show it, the task counts as ended at once and the next call drops
            // it, so the queue moves on.
            inventory.running->is_ended = true;
        }
    }
}

eItemUseVerify RequestItemUse(eItemID item_id, bool remove) {
    const IItemControlUI* view = s_inventory->view.get();
    const eItemID chosen = view != nullptr ? view->CurItemID() : eItemID::NONE;
    if (chosen == eItemID::NONE) {
        return eItemUseVerify::NONE;
    }
    if (chosen != item_id) {
        return eItemUseVerify::NG;
    }
    // Red_BUN has one use, so ItemDel answers 0 and the display is UseDelAction. Red_BELL answers
    // -1 and gets UseAction, unless `remove` is set.
    const bool is_used_up = ItemDel(item_id, remove) == 0;
    s_inventory->tasks.push_back({is_used_up ? eTaskKind::UseDelAction : eTaskKind::UseAction, item_id});
    return eItemUseVerify::OK;
}

void RequestItemAdd(eItemID item_id) {
    s_inventory->tasks.push_back({eTaskKind::GetAction, item_id});
    ItemAdd(item_id);
}

void RequestItemSel(eItemID item_id) {
    // Checked when asked, not when shown: a later use may take the item away before this display
    // has its turn.
    if (GetItemData(item_id).item_id != eItemID::NONE) {
        s_inventory->tasks.push_back({eTaskKind::SelAction, item_id});
    }
}

eControlStatus CheckControlStatus() {
    const Inventory& inventory = *s_inventory;
    if (!inventory.running) {
        return inventory.tasks.empty() ? eControlStatus::NotWork : eControlStatus::AnyWork;
    }
    // Asks the view itself and not is_ended, so an end shows here even before CallUpdate has noted
    // it.
    const bool is_shown = inventory.view != nullptr && !inventory.view->CheckViewSequenceEnd();
    return is_shown ? eControlStatus::ViewWork : eControlStatus::AnyWork;
}

eControlViewStatus CheckControlViewStatus() {
    const IItemControlUI* view = s_inventory->view.get();
    return view != nullptr ? view->CheckViewSequenceStatus() : eControlViewStatus::NotWork;
}

eControlTrigger CheckControlTrigger() {
    const IItemControlUI* view = s_inventory->view.get();
    return view != nullptr ? view->CheckViewSequenceTrigger() : eControlTrigger::None;
}

bool IsInputItemSelector() {
    const IItemControlUI* view = s_inventory->view.get();
    return view != nullptr && view->IsInput();
}

// Gives a copy; changing it leaves the inventory alone.
ItemData GetItemData(eItemID item_id) {
    ItemDataList& list = s_inventory->Current();
    const auto item = Find(list, item_id);
    return item != list.end() ? *item : ItemData();
}

std::vector<eItemID> GetInventoryList() {
    std::vector<eItemID> ids;
    for (const ItemData& item : s_inventory->Current()) {
        ids.push_back(item.item_id);
    }
    return ids;
}

// An item that is already there keeps the uses it has left; a new one starts with the catalogue's
// count.
void ItemAdd(eItemID item_id) {
    ItemDataList& list = s_inventory->Current();
    if (Find(list, item_id) == list.end()) {
        list.push_back({item_id, ItemCatalog::GetItemParams(item_id).use_count});
    }
}

void ItemAdd(const std::vector<eItemID>& item_id_list) {
    for (const eItemID item_id : item_id_list) {
        ItemAdd(item_id);
    }
}

int ItemDel(eItemID item_id, bool remove) {
    ItemDataList& list = s_inventory->Current();
    const auto item = Find(list, item_id);
    if (item == list.end()) {
        return -1;
    }
    // A count of 3 becomes 2 and the item stays; 1 becomes 0 and it goes; -1 stays -1 and never
    // runs out.
    const int left = item->count_down > 0 ? item->count_down - 1 : item->count_down;
    if (remove || left == 0) {
        list.erase(item);
        return 0;
    }
    item->count_down = left;
    return left;
}

ItemDataList GetInventoryItemDataList(eItemManageTag tag) {
    return s_inventory->Container(tag);
}

// Doesn't look for doubles or ask the catalogue, so each entry keeps its own count. The source
// must not be the target list itself, which a vector's insert forbids; GetInventoryItemDataList
// gives a copy.
void ItemAdd(eItemManageTag tag, const ItemDataList& item_data_list) {
    ItemDataList& list = s_inventory->Container(tag);
    list.insert(list.end(), item_data_list.begin(), item_data_list.end());
}

void ClearInventoryList(eItemManageTag tag) {
    s_inventory->Container(tag).clear();
}

// Moves no items and leaves waiting displays in the queue; only later calls work on the other
// list.
void ChangeCurrentItemContainer(eItemManageTag tag) {
    s_inventory->current = tag;
}

eItemManageTag GetCurrentItemContainerTag() {
    return s_inventory->current;
}

}  // namespace Item::ItemInventoryManager
