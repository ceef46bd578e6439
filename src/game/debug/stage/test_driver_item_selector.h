#pragma once

#include "game/debug/frame/test_driver.h"

namespace Debug {

// The item bar and the inventory without a stage. Space asks for a random item, U uses the chosen one, S stops the bar.
class testDriverItemSelector final : public TestDriver {
public:
    void OnFrame() override;

private:
    enum class eSelectAction { None, BarAction, InventoryRequest };  // what is being watched

    void Begin() override;
    void ReadKeys();
    void WatchInventory();
    void EndWatching();

    void OnClick_GetItemAction();
    void OnClick_UseItemAction();
    void OnClick_InventoryRequestAdd();
    void OnClick_InventoryRequestUse();
    static void UpdateDropdown_ItemSelector();

    eSelectAction selectAction = eSelectAction::None;
    engine::Ref<engine::SceneObject> dispStatus;  // a cube while a new item is shown
    engine::Ref<engine::SceneObject> dispInput;   // a cylinder while the bar is touched
};

}  // namespace Debug
