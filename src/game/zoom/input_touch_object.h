#pragma once

#include <memory>

#include "engine/base/tracked.h"

namespace engine {
class Collider2D;
class SceneObject;
class Sprite;
class SpriteRenderer;
using SpritePtr = std::shared_ptr<Sprite>;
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

// A button that is another picture while it is pushed.
class InputTouchBtn final : public InputTouchObject, public ITouchType {
public:
    InputTouchBtn(const InputTouchObject& touchObj, engine::SpritePtr onSpr, engine::SpritePtr offSpr);

    bool IsPush() const;
    void PushBtn() const { ShowIfSet(onSprite); }
    void ReleaseBtn() const { ShowIfSet(offSprite); }

private:
    void ShowIfSet(const engine::SpritePtr& picture) const;

    engine::Ref<engine::SpriteRenderer> spriteRenderer;
    engine::SpritePtr onSprite;
    engine::SpritePtr offSprite;
};

}  // namespace Zoom
