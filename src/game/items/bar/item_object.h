#pragma once

#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "enums/ids.h"
#include "game/system/input/input_check_data.h"

namespace Item {

// A box that shows an item; some can be tapped.
struct ItemObject {
    int index = 0;
    engine::Ref<engine::SceneObject> objBox;
    ItemCatalog::eItemID itemID{};
    engine::Ref<engine::SpriteRenderer> rendererItem;
    engine::Ref<engine::BoxCollider2D> colliderBox2D;  // none: it can't be tapped

    void Show(ItemCatalog::eItemID item_id);  // nothing while its picture isn't loaded

    void RegistInput();
    void RemoveInput();
    bool inputCheck() const;  // a tap has just ended on it

private:
    engine::Ref<Game::Common::InputCheckData> inputCheckData;
};

}  // namespace Item
