#include "game/zoom/input_touch_object.h"

#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"

namespace Zoom {

InputTouchObject::InputTouchObject(engine::SceneObject* obj, engine::Collider2D* collider)
    : _obj(obj), _collider(collider) {}

InputTouchBtn::InputTouchBtn(const InputTouchObject& touchObj, engine::SpritePtr onSpr, engine::SpritePtr offSpr)
    : InputTouchObject(touchObj._obj.get(), touchObj._collider.get()),
      spriteRenderer(touchObj._obj->Get<engine::SpriteRenderer>()),
      onSprite(std::move(onSpr)),
      offSprite(std::move(offSpr)) {}

bool InputTouchBtn::IsPush() const {
    return onSprite != nullptr && spriteRenderer->sprite == onSprite;
}

void InputTouchBtn::ShowIfSet(const engine::SpritePtr& picture) const {
    if (picture != nullptr) {
        spriteRenderer->sprite = picture;
    }
}

}  // namespace Zoom
