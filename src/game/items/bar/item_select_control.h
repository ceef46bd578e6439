#pragma once

#include <vector>

#include "enums/ids.h"

namespace Item {

// The items of the bar as a ring, one of them selected. NONE stands for an empty slot. Whatever changes the list puts
// the selected entry first and all other empty slots last; scrolling only moves the selection round the ring.
class ItemSelectControl {
public:
    using eItemID = ItemCatalog::eItemID;

    explicit ItemSelectControl(int list_min) : listMin(list_min) { InitItemList(); }

    void InitItemList();
    void AddItem(eItemID item_id) { itemList.push_back(item_id); }  // at the end, as it is
    void InsItem(eItemID item_id);                                  // beside the selected entry, unless it is there
    void DelSelectedItem();                                         // leaves an empty slot
    void DelItem(eItemID item_id);  // wherever it is; the selected one leaves an empty slot

    void SelItemIndex(int item_idx);                 // round the ring, also backwards
    void SelItem(eItemID item_id);                   // the entry before the selected one when it isn't there
    int SearchItemListIndex(eItemID item_id) const;  // -1 when it isn't there

    int SelectedItemIndex() const { return selectedItemIndex; }
    eItemID SelectedItemID() const;
    const std::vector<eItemID>& GetItemList() const { return itemList; }

private:
    int Length() const { return static_cast<int>(itemList.size()); }
    eItemID FromSelected(int offset) const { return itemList[(selectedItemIndex + offset) % Length()]; }
    void RebuildItemList();

    int listMin;
    std::vector<eItemID> itemList;
    int selectedItemIndex = 0;
};

}  // namespace Item
