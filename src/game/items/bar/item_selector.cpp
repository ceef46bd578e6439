/*
 * Runs the item bar by passing data between a list control, which holds the items and the selected
 * index, and a view, which shows them and takes the touches. In each update the input sets the
 * strip in motion, the slots are filled from the list, the view advances, and its trigger and
 * shift then change list and index, to be shown in the next update. An item that is used up waits
 * in itemUsedDel until its use starts or the bar is hidden.
 */
#include "game/items/bar/item_selector.h"

#include <utility>

#include "engine/base/run_static.h"
#include "enums/Item.ItemCatalog.eItemID.h"

namespace Item {

namespace {

using ItemInventoryManager::eControlTrigger;
using ItemInventoryManager::eControlViewStatus;
using Status = ItemSelectView::eViewControlStatus;
using Trigger = ItemSelectView::eSequenceTrigger;

engine::RunStatic<ItemSelector> s_instance;

}  // namespace

ItemSelector& ItemSelector::GetInstance() {
    return *s_instance;
}

engine::Task<> ItemSelector::SetupAsync() {
    // The flag is set after the load has come back, so IsOperable stays false until then.
    if (!loadedResources) {
        co_await itemSelectView.SetupAsync();
        loadedResources = true;
    }
}

void ItemSelector::Create(int layer) {
    itemSelectView.SetLayer(layer);
    Create();
}

void ItemSelector::Create() {
    if (!createdView) {
        itemSelectView.Create();
        createdView = true;
    }
}

void ItemSelector::Open(const std::vector<eItemID>& item_list) {
    for (const eItemID item : item_list) {
        itemSelectControl.InsItem(item);
    }
    Open();
    // Fills the slots at once, without waiting for the first CallUpdate.
    ShowItems();
    itemSelectView.ViewUpdate();
}

void ItemSelector::Open() {
    itemSelectControl.SelItemIndex(0);
    itemSelectView.ViewOn();
}

void ItemSelector::Close() {
    itemSelectControl.InitItemList();
    // Forgets a removal still pending, so that it cannot strike the list of the next stage.
    itemUsedDel = eItemID::NONE;
    StopMoveSelector();
    itemSelectView.ViewOff();
    itemSelectView.SetSpriteLR(eItemID::NONE, eItemID::NONE);
    itemSelectView.ClearSpriteItemAll();
}

void ItemSelector::SetVisible(bool value) {
    if (value == itemSelectView.IsVisible()) {
        return;
    }
    if (value) {
        itemSelectView.ViewOn();
    } else {
        // Must come before ViewOff, which ends the sequence whose status is read here.
        FinishSequence();
        itemSelectView.ViewOff();
    }
}

// A display that is cut short leads to the same items.
void ItemSelector::FinishSequence() {
    if (itemSelectView.StatusViewControl() == Status::GetSequence) {
        InsItem(itemSelectView.LastGetItem());
    }
    DelUsedItem();
}

// Not the selected one: the strip may have glided on since the item was asked for.
void ItemSelector::DelUsedItem() {
    if (itemUsedDel != eItemID::NONE) {
        // The field is cleared before the call, so a second pass through here removes nothing
        // more.
        itemSelectControl.DelItem(std::exchange(itemUsedDel, eItemID::NONE));
    }
}

void ItemSelector::CallUpdate() {
    if (!createdView) {
        return;
    }
    const ItemSelectView::stInputData input = itemSelectView.InputCheck();
    switch (input.status) {
        case ItemSelectView::eInputStatus::NONE:
            itemSelectView.strip().SetMoveNeutral();
            break;
        case ItemSelectView::eInputStatus::SWIPE:
            itemSelectView.strip().SetSwipe(input.swipeMove);
            break;
        case ItemSelectView::eInputStatus::TAP:
            // A tap on place 2 makes two shifts to the left, each adding 1 to the index, which
            // brings that item to slot 0.
            itemSelectView.strip().SetMove(static_cast<float>(input.place), ItemStrip::eMoveDir::LEFT);
            break;
    }
    ShowItems();
    itemSelectView.ViewUpdate();
    FollowSequence();

    const ItemStrip::eIconShift shift = itemSelectView.CheckChangeIndex();
    if (shift != ItemStrip::eIconShift::NONE) {
        const int next = shift == ItemStrip::eIconShift::LEFT ? 1 : -1;
        // The strip returns to 0 in its next step, after ShowItems has used the new index. From
        // index 0 a shift to the right hands on -1, so SelItemIndex has to take values past the
        // ends.
        itemSelectControl.SelItemIndex(itemSelectControl.SelectedItemIndex() + next);
    }
}

// The slots show the ring from the selected item on; what lies before and after them waits at the ends.
void ItemSelector::ShowItems() {
    const std::vector<eItemID>& ring = itemSelectControl.GetItemList();
    const auto item_at = [&](int place) {
        // Adding the size keeps place -1 in range: with 7 items and index 0 it gives 6. With 5
        // items place 5 gives 0, the selected item again. The ring must not be empty, as its size
        // is the divisor.
        return ring[(ring.size() + itemSelectControl.SelectedItemIndex() + place) % ring.size()];
    };
    for (int slot = 0; slot < ItemSelectView::IconPlaceMax; ++slot) {
        itemSelectView.SetSpriteAt(item_at(slot), slot);
    }
    itemSelectView.SetSpriteLR(item_at(-1), item_at(ItemSelectView::IconPlaceMax));
}

void ItemSelector::FollowSequence() {
    switch (itemSelectView.SequenceTrigger()) {
        case Trigger::SelMovEnd:
            if (itemSelectControl.SearchItemListIndex(itemSelectView.ReqSelItem()) < 0) {
                itemSelectView.CancelSelSequence();
            }
            break;
        case Trigger::UseStart:
            // Keeps the plain use of another item from removing the one that is pending.
            if (itemSelectView.LastUseItem() == itemUsedDel) {
                DelUsedItem();
            }
            break;
        case Trigger::GetEnd:
            itemSelectControl.InsItem(itemSelectView.LastGetItem());
            break;
        default:
            break;
    }
}

bool ItemSelector::IsOperable() const {
    return loadedResources && createdView && itemSelectView.StatusViewControl() == Status::Input;
}

void ItemSelector::UseDelItemSequenceStart(eItemID item_id) {
    itemUsedDel = item_id;
    itemSelectView.KickUseSequence(item_id);
}

bool ItemSelector::CheckViewSequenceEnd() const {
    const Status status = itemSelectView.StatusViewControl();
    // Ready counts as the end too, so a caller that waits is released when the bar is hidden.
    return status == Status::Ready || status == Status::Input;
}

eControlViewStatus ItemSelector::CheckViewSequenceStatus() const {
    return itemSelectView.SequenceStatus();
}

eControlTrigger ItemSelector::CheckViewSequenceTrigger() const {
    switch (itemSelectView.SequenceTrigger()) {
        case Trigger::GetStart:
            return eControlTrigger::ItemGetStart;
        case Trigger::GetInSelector:
            return eControlTrigger::ItemGetInSelector;
        case Trigger::GetEnd:
            return eControlTrigger::ItemGetEnd;
        // Use and selection triggers come out as None.
        default:
            return eControlTrigger::None;
    }
}

bool ItemSelector::IsInput() const {
    return itemSelectView.GetLastInputData().status != ItemSelectView::eInputStatus::NONE;
}

}  // namespace Item
