#pragma once

#include "game/items/bar/item_select_control.h"
#include "game/items/bar/item_select_view.h"

namespace Item {

// The item bar. There is one for the whole run: the title page makes it, each field stage opens it with its items and
// closes it again. The player brings an item into the large slot; then a touch on something in the field uses it.
//
//     ItemSelector& bar = ItemSelector::GetInstance();
//     bar.SetCamera();
//     ItemInventoryManager::RegistItemControlUI(&bar);
//     bar.Open(ItemInventoryManager::GetInventoryList());
//     ... bar.CallUpdate();   // in every frame of the stage
//     bar.Close();
//     bar.UnsetCamera();
class ItemSelector final : public IItemControlUI {
public:
    static ItemSelector& GetInstance();

    engine::Task<> SetupAsync();  // loads what it shows
    void Create(int layer);
    void Create();

    void SetCamera() { itemSelectView.SetCamera2D(); }
    void UnsetCamera() { itemSelectView.UnsetCamera2D(); }

    void Open(const std::vector<eItemID>& item_list);  // the oldest first
    void Open();
    void Close();
    void SetVisible(bool value);
    void CallUpdate();
    bool IsOperable() const;  // it is shown and plays nothing
    bool IsAtRest() const { return itemSelectView.strip().IconMove() == ItemStrip::eIconMove::NONE; }
    int SelectedItemIndex() const { return itemSelectControl.SelectedItemIndex(); }
    void StopMoveSelector() { itemSelectView.strip().Stop(); }

    void AddItem(eItemID item_id) { itemSelectControl.AddItem(item_id); }
    void InsItem(eItemID item_id) { itemSelectControl.InsItem(item_id); }
    void DelSelectedItem() { itemSelectControl.DelSelectedItem(); }
    void SelItem(eItemID item_id) { itemSelectControl.SelItem(item_id); }
    void SelItemIndex(int item_idx) { itemSelectControl.SelItemIndex(item_idx); }
    const std::vector<eItemID>& GetItemList() const { return itemSelectControl.GetItemList(); }

    eItemID CurItemID() const override { return itemSelectControl.SelectedItemID(); }
    void GetItemSequenceStart(eItemID item_id) override { itemSelectView.KickGetSequence(item_id); }
    void UseItemSequenceStart(eItemID item_id) override { itemSelectView.KickUseSequence(item_id); }
    void UseDelItemSequenceStart(eItemID item_id) override;
    void SelItemSequenceStart(eItemID item_id) override { itemSelectView.KickSelSequence(item_id); }
    bool CheckViewSequenceEnd() const override;
    ItemInventoryManager::eControlViewStatus CheckViewSequenceStatus() const override;
    ItemInventoryManager::eControlTrigger CheckViewSequenceTrigger() const override;
    bool IsInput() const override;

private:
    void ShowItems();
    void FollowSequence();
    void FinishSequence();
    void DelUsedItem();

    ItemSelectControl itemSelectControl{ItemSelectView::IconPlaceMax};
    ItemSelectView itemSelectView;
    bool loadedResources = false;
    bool createdView = false;
    eItemID itemUsedDel{};  // leaves the bar when its use is shown
};

}  // namespace Item
