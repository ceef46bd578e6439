#pragma once

#include <algorithm>
#include <cstddef>
#include <vector>

#include "engine/base/fields.h"
#include "enums/ids.h"

namespace Item {

namespace ItemInventoryManager {

// An item that the girl carries.
struct ItemData {
    ItemCatalog::eItemID item_id{};
    int count_down = 0;  // uses left; -1 for any number

    void Fields(engine::FieldVisitor& visit) {
        visit("item_id", item_id);
        visit("count_down", count_down);
    }
    friend bool operator==(const ItemData&, const ItemData&) = default;
};

struct ItemContainerBase {
    std::vector<ItemData> itemList;  // in the order in which they were added

    void Fields(engine::FieldVisitor& visit) { visit("itemList", itemList); }
};

}  // namespace ItemInventoryManager

// The items of a stage as its save record keeps them: one list, or two in a world that changes between them.
class ItemInventorySaveData {
public:
    using ItemList = std::vector<ItemInventoryManager::ItemData>;

    explicit ItemInventorySaveData(int list_num = 1)
        : own_lists_(static_cast<std::size_t>(std::max(1, list_num))), _ItemContainer(own_lists_) {}

    void Reset() {
        currenListIdx = 0;
        for (ItemInventoryManager::ItemContainerBase& container : _ItemContainer) {
            container.itemList.clear();
        }
    }

    void SetCurrentListIdx(int idx) { currenListIdx = idx; }
    int GetCurrentListIdx() const { return currenListIdx; }
    int GetItemContainerNum() const { return static_cast<int>(_ItemContainer.size()); }
    int OwnListNum() const { return static_cast<int>(own_lists_); }  // those that the world knows

    // The list itself; the first one for an index that has none.
    ItemList& GetItemList(int idx) { return _ItemContainer[IsList(idx) ? idx : 0].itemList; }
    void SetItemList(int idx, const ItemList& list) {
        if (IsList(idx)) {
            _ItemContainer[idx].itemList = list;
        }
    }

    // Lists beyond the world's own are a newer version's: they are kept and stored again.
    void Fields(engine::FieldVisitor& visit) {
        visit("_ItemContainer", _ItemContainer);
        visit("currenListIdx", currenListIdx);
        _ItemContainer.resize(std::max(own_lists_, _ItemContainer.size()));
    }

private:
    bool IsList(int idx) const { return idx >= 0 && idx < GetItemContainerNum(); }

    std::size_t own_lists_;
    std::vector<ItemInventoryManager::ItemContainerBase> _ItemContainer;
    int currenListIdx = 0;
};

}  // namespace Item
