#pragma once

#include <memory>

#include "engine/base/tracked.h"
#include "enums/Item.ItemCatalog.eItemID.h"

namespace engine {
class Collider2D;
class SceneObject;
class Sprite;
class SpriteRenderer;
}  // namespace engine
namespace Game::Common {
class InputCheckData;
}

namespace Zoom {

// Something in a content that the window watches for touches. A plain one is noticed in the frame in which a touch is
// released on it; one without a collider never is.
class InputTouchObject : public engine::Tracked {
public:
    InputTouchObject(engine::SceneObject* obj, engine::Collider2D* collider);

    engine::Ref<engine::SceneObject> _obj;
    engine::Ref<engine::Collider2D> _collider;
    engine::Ref<Game::Common::InputCheckData> _inputCheck;  // while the window is open
};

// A touch object that has these is noticed for as long as it is touched. The window writes them in Running frames
// only: during a sequence they stay as they were when it began.
struct ITouchType {
    virtual ~ITouchType() = default;

    bool _isTrigger = false;
    bool _isPress = false;  // also in the frame of the trigger
    bool _isRelease = false;
};

class TouchObject : public InputTouchObject, public ITouchType {
public:
    TouchObject(engine::SceneObject* obj, engine::Collider2D* collider2D, int id)
        : InputTouchObject(obj, collider2D), templateID(id) {}

    int templateID;  // the content's own number for it
};

// Stands for an item.
class InputTouchItem : public InputTouchObject {
public:
    InputTouchItem(engine::SceneObject* obj, engine::Collider2D* collider, Item::ItemCatalog::eItemID item)
        : InputTouchObject(obj, collider), _itemID(item) {}

    Item::ItemCatalog::eItemID _itemID;
};

// A button with a picture for each of its two positions; a missing picture is never shown.
class InputTouchBtn : public InputTouchObject, public ITouchType {
public:
    using SpritePtr = std::shared_ptr<engine::Sprite>;

    InputTouchBtn(const InputTouchObject& touchObj, SpritePtr onSpr, SpritePtr offSpr);

    bool IsPush() const;
    virtual void PushBtn() { Show(onSprite); }
    virtual void ReleaseBtn() { Show(offSprite); }

private:
    void Show(const SpritePtr& sprite);

    engine::Ref<engine::SpriteRenderer> spriteRenderer;
    SpritePtr onSprite;
    SpritePtr offSprite;
};

}  // namespace Zoom
