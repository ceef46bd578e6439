#include "game/zoom/input_touch_object.h"

#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"

namespace Zoom {

InputTouchObject::InputTouchObject(engine::SceneObject* obj, engine::Collider2D* collider)
    : _obj(obj), _collider(collider) {}

InputTouchBtn::InputTouchBtn(const InputTouchObject& touchObj, SpritePtr onSpr, SpritePtr offSpr)
    : InputTouchObject(touchObj._obj.get(), touchObj._collider.get()),
      spriteRenderer(_obj->Get<engine::SpriteRenderer>()),
      onSprite(std::move(onSpr)),
      offSprite(std::move(offSpr)) {}

bool InputTouchBtn::IsPush() const {
    return onSprite != nullptr && spriteRenderer->sprite == onSprite;
}

void InputTouchBtn::Show(const SpritePtr& sprite) {
    if (sprite != nullptr) {
        spriteRenderer->sprite = sprite;
    }
}

}  // namespace Zoom
