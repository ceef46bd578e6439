#include "game/zoom/input_touch_object.h"

#include "engine/physics2d/collider2d.h"
#include "engine/scene/scene_object.h"

namespace Zoom {

InputTouchObject::InputTouchObject(engine::SceneObject* obj, engine::Collider2D* collider)
    : _obj(obj), _collider(collider) {}

}  // namespace Zoom
