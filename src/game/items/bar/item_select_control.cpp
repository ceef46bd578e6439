#include "game/items/bar/item_select_control.h"

#include <algorithm>

#include "engine/base/lists.h"
#include "enums/Item.ItemCatalog.eItemID.h"

namespace Item {

void ItemSelectControl::InitItemList() {
    itemList.assign(listMin, eItemID::NONE);
    selectedItemIndex = 0;
}

void ItemSelectControl::InsItem(eItemID item_id) {
    if (!engine::Contains(itemList, item_id)) {
        itemList.insert(itemList.begin() + std::min(selectedItemIndex + 1, Length()), item_id);
    }
    RebuildItemList();
}

void ItemSelectControl::DelSelectedItem() {
    if (selectedItemIndex < Length()) {
        itemList[selectedItemIndex] = eItemID::NONE;
    }
    RebuildItemList();
}

void ItemSelectControl::DelItem(eItemID item_id) {
    std::ranges::replace(itemList, item_id, eItemID::NONE);
    RebuildItemList();
}

void ItemSelectControl::SelItemIndex(int item_idx) {
    const int length = Length();
    selectedItemIndex = (item_idx % length + length) % length;
}

void ItemSelectControl::SelItem(eItemID item_id) {
    const int index = SearchItemListIndex(item_id);
    SelItemIndex(index >= 0 ? index : selectedItemIndex - 1);
}

int ItemSelectControl::SearchItemListIndex(eItemID item_id) const {
    for (int offset = 0; offset < Length(); ++offset) {
        if (FromSelected(offset) == item_id) {
            return (selectedItemIndex + offset) % Length();
        }
    }
    return -1;
}

ItemSelectControl::eItemID ItemSelectControl::SelectedItemID() const {
    return selectedItemIndex < Length() ? itemList[selectedItemIndex] : eItemID::NONE;
}

void ItemSelectControl::RebuildItemList() {
    std::vector<eItemID> list;
    for (int offset = 0; offset < Length(); ++offset) {
        const eItemID item = FromSelected(offset);
        if (offset == 0 || item != eItemID::NONE) {
            list.push_back(item);
        }
    }
    list.resize(std::max<std::size_t>(list.size(), listMin), eItemID::NONE);
    itemList = std::move(list);
    selectedItemIndex = 0;
}

}  // namespace Item
