#pragma once

#include "engine/base/tracked.h"
#include "enums/ids.h"

namespace Item {

namespace ItemInventoryManager {

// What is to be seen of an item that the girl gets.
enum class eControlViewStatus { NotWork, ItemGetDisp, ItemGetInSelector };

// Told for the one frame in which it happens.
enum class eControlTrigger { None, ItemGetStart, ItemGetInSelector, ItemGetEnd };

}  // namespace ItemInventoryManager

// The view of the inventory: it shows the items and knows which one the player has chosen. The inventory starts one
// display at a time and waits for its end.
class IItemControlUI : public engine::Tracked {
public:
    using eItemID = ItemCatalog::eItemID;

    virtual eItemID CurItemID() const = 0;  // the chosen one
    virtual void GetItemSequenceStart(eItemID item_id) = 0;
    virtual void UseItemSequenceStart(eItemID item_id) = 0;
    virtual void UseDelItemSequenceStart(eItemID item_id) = 0;  // it is used up
    virtual void SelItemSequenceStart(eItemID item_id) = 0;
    virtual bool CheckViewSequenceEnd() const = 0;
    virtual ItemInventoryManager::eControlViewStatus CheckViewSequenceStatus() const = 0;
    virtual ItemInventoryManager::eControlTrigger CheckViewSequenceTrigger() const = 0;
    virtual bool IsInput() const = 0;  // the player is touching it
};

}  // namespace Item
