#pragma once

#include <array>

#include "engine/animation/animator.h"
#include "engine/base/task.h"
#include "engine/picture/camera.h"
#include "game/items/bar/item_object.h"
#include "game/items/bar/item_strip.h"
#include "game/items/item_inventory_manager.h"
#include "game/system/objects/hierarchy_object_group.h"

namespace Item {

// What is to be seen of the item bar: five slots on a plate, the first one large, with the selected item. It takes the
// touches, moves the strip, and shows how an item is got and used. The list is the selector's: it tells the view in
// each update what the slots hold, and reads what the update has led to.
class ItemSelectView {
public:
    using eItemID = ItemCatalog::eItemID;
    static constexpr int IconPlaceMax = 5;

    enum class eViewControlStatus { Ready, Input, GetSequence, UseSequence, SelSequence };  // Ready: hidden

    // Lasts from the update in which it happens to the next one.
    enum class eSequenceTrigger { None, GetStart, GetInSelector, GetEnd, UseStart, UseEnd, SelMovEnd };

    enum class eInputStatus { NONE, SWIPE, TAP };
    struct stInputData {
        eInputStatus status = eInputStatus::NONE;
        int place = 0;           // the slot that was tapped
        float swipeMove = 0.0f;  // to the left is plus
    };

    engine::Task<> SetupAsync();
    void Create();  // the templates must be loaded

    void SetLayer(int layer) { myLayer = layer; }
    void SetCamera2D();  // that of the field stage
    void UnsetCamera2D() { myCamera = nullptr; }

    void ViewOn();   // a display goes on
    void ViewOff();  // ends whatever is shown
    bool IsVisible() const;

    // The steps of an update, in this order.
    stInputData InputCheck();
    ItemStrip& strip() { return strip_; }
    const ItemStrip& strip() const { return strip_; }
    void SetSpriteAt(eItemID item_id, int index) { inputSelectItemBox[index].Show(item_id); }
    void SetSpriteLR(eItemID item_id_l, eItemID item_id_r);  // what comes in at the ends
    void ViewUpdate();
    ItemStrip::eIconShift CheckChangeIndex() const { return IconShift; }
    eSequenceTrigger SequenceTrigger() const { return sequence_trigger_; }

    void ClearSpriteItemAll();

    void KickGetSequence(eItemID item_id);
    void KickUseSequence(eItemID item_id);
    void KickSelSequence(eItemID item_id);
    void CancelSelSequence() { requestSelItemID = {}; }

    eViewControlStatus StatusViewControl() const { return status_; }
    ItemInventoryManager::eControlViewStatus SequenceStatus() const { return sequence_status_; }
    const stInputData& GetLastInputData() const { return inputData; }
    eItemID LastGetItem() const { return dispGetItem.itemID; }
    eItemID LastUseItem() const { return requestUseItemID; }
    eItemID ReqSelItem() const { return requestSelItemID; }

private:
    enum class eSequenceStep { Start, Shown, WaitForTap, Playing, End };

    engine::SceneObject* CreateObject(kvatRsrc::RsrcTemplate::eID id, engine::SceneObject* parent = nullptr);
    ItemObject CreateBox(kvatRsrc::RsrcTemplate::eID id, engine::SceneObject* parent, float depth);
    ItemObject CreateSlot(int index, const std::string& name);

    float SwipeMove();
    float WorldWay(float from, float to) const;

    void Kick(eViewControlStatus sequence);
    void EndSequence();
    void UpdateStrip();
    void PlaceBoxes();
    void UpdateAppendItem();
    void UpdateGetSequence();
    void UpdateUseSequence();
    void UpdateSelSequence();

    engine::Ref<engine::Camera> myCamera;
    int myLayer = 0;
    engine::Ref<HierarchyObject::HierarchyObjectGroup> myObjManager;

    eViewControlStatus status_ = eViewControlStatus::Ready;
    eSequenceStep sequence_step_ = eSequenceStep::Start;
    float sequence_timer_ = 0.0f;
    ItemInventoryManager::eControlViewStatus sequence_status_{};
    eSequenceTrigger sequence_trigger_ = eSequenceTrigger::None;

    ItemStrip strip_;
    ItemStrip::eIconShift IconShift{};

    engine::Ref<Game::Common::InputCheckData> _inputCheckSwipeArea;
    engine::Ref<Game::Common::InputCheckData> _inputCheckFrontmost;  // for the tap that ends the display of a new item
    stInputData inputData;
    bool inputMoveSwipeCheck = false;       // a finger is on the strip
    float inputMoveSwipeValueStart = 0.0f;  // where it came down, as a part of the screen
    float inputMoveSwipeValuePre = 0.0f;    // how far it had gone when the strip last followed

    engine::Ref<engine::SceneObject> objSelectorBase;
    engine::Ref<engine::BoxCollider2D> inputAreaCollider;
    engine::Ref<engine::SceneObject> objMoreItems;  // drawn on the plate: the strip goes on
    std::array<ItemObject, IconPlaceMax> inputSelectItemBox;
    ItemObject dispAppendItemBox;  // grows in where the strip gets free
    eItemID dispAppendItemL{};
    eItemID dispAppendItemR{};
    engine::Ref<engine::SceneObject> objItemSelEff;
    engine::Ref<engine::SceneObject> objItemUseEff;
    engine::Ref<engine::Animator> objItemUseEffAnimator;
    ItemObject dispGetItem;
    engine::Ref<engine::Animator> dispGetItemAnimator;

    eItemID requestUseItemID{};
    eItemID requestSelItemID{};
};

}  // namespace Item
