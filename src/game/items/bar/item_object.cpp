#include "game/items/bar/item_object.h"

#include "game/items/item_catalog.h"
#include "game/system/input/game_input_manager.h"
#include "middle/resource/resource_manager.h"

namespace Item {

using namespace Game::Common;

void ItemObject::Show(ItemCatalog::eItemID item_id) {
    if (rendererItem) {
        rendererItem->sprite = kvatMiddle::ResourceManager::GetLoadedResource(ItemCatalog::GetSpriteID(item_id));
    }
    itemID = item_id;
}

void ItemObject::RegistInput() {
    RemoveInput();
    if (colliderBox2D) {
        inputCheckData =
            GameInputManager::RegistInputData2D(GameInputManager::ePRIORITY::ITEM_LIST, colliderBox2D.get(), false);
    }
}

void ItemObject::RemoveInput() {
    GameInputManager::RemoveInputData(inputCheckData.get());
}

bool ItemObject::inputCheck() const {
    return GameInputManager::IsRelease(inputCheckData.get());
}

}  // namespace Item
