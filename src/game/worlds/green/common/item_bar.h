#pragma once

#include "engine/run/wait.h"
#include "game/items/item_inventory_manager.h"

namespace FldStg::Green {

// For the scene of a close-up: ends when the item that was just used or given has been shown.
inline engine::Task<> ItemBarAtRest() {
    namespace Inventory = Item::ItemInventoryManager;
    do {
        co_await engine::NextFrame();
    } while (Inventory::CheckControlStatus() != Inventory::eControlStatus::NotWork);
}

}  // namespace FldStg::Green
