#pragma once

#include "engine/base/callback.h"
#include "engine/scene/scene_object.h"

// What a finger or the mouse does to elements. Components that want to know take one of the interfaces below; an
// event goes to the object that was hit or to the nearest one above it that has a component for it. Handlers run
// before the frame hooks and only set fields. The game's own touch priorities play no part here.

namespace engine::ui {

struct PointerEvent {
    int id = 0;                // the touch, or kMouse
    Vector2 position;          // pixels, origin lower left
    Vector2 press_position;    // where it went down
    Vector2 delta;             // since the last event of this pointer
    float scroll = 0.0f;       // of the mouse wheel, up is positive
    Ref<SceneObject> hit;      // what lies under the pointer now
    Ref<SceneObject> pressed;  // what took the press
    Ref<SceneObject> dragged;  // what is being dragged
};

inline constexpr int kMouse = -1;

struct PointerDownHandler {
    virtual ~PointerDownHandler() = default;
    virtual void OnPointerDown(const PointerEvent& event) = 0;
};

// Comes to the object that was pressed, wherever the pointer goes up.
struct PointerUpHandler {
    virtual ~PointerUpHandler() = default;
    virtual void OnPointerUp(const PointerEvent& event) = 0;
};

// Down and up over the same object, without a drag between.
struct PointerClickHandler {
    virtual ~PointerClickHandler() = default;
    virtual void OnPointerClick(const PointerEvent& event) = 0;
};

struct DragHandler {
    virtual ~DragHandler() = default;
    virtual void OnBeginDrag(const PointerEvent&) {}
    virtual void OnDrag(const PointerEvent& event) = 0;
    virtual void OnEndDrag(const PointerEvent&) {}
};

// Something else was dragged here and let go.
struct DropHandler {
    virtual ~DropHandler() = default;
    virtual void OnDrop(const PointerEvent& event) = 0;
};

struct ScrollHandler {
    virtual ~ScrollHandler() = default;
    virtual void OnScroll(const PointerEvent& event) = 0;
};

// Lets the pointer reach things: on a canvas its elements, on an orthographic camera the 2D colliders that it sees.
// Without one the pointer passes through.
class PointerCaster final : public Component {};

// Events are sent only while a scene holds one of these.
class InputModule final : public Component {
public:
    void OnEnabled() override;
    void OnDisabled() override;
};

// Raised for every press, wherever it goes: what closes itself when the player turns to something else listens.
Event<const PointerEvent&>& OnAnyPress();

// The nearest object, from `object` upwards, that is there for such events.
template <class Handler>
SceneObject* FindHandler(SceneObject* object) {
    for (; object != nullptr; object = object->Parent()) {
        for (Component* component : object->Components()) {
            if (component->IsActiveAndEnabled() && dynamic_cast<Handler*>(component) != nullptr) {
                return object;
            }
        }
    }
    return nullptr;
}

}  // namespace engine::ui
