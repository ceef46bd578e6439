/*
 * Turns touches and the left mouse button into events for components. Once a frame
 * DispatchPointerEvents lays out the shown canvases and passes each pointer to Follow, which keeps
 * one Press from down to up in s_state and runs Begin, Move and End on it. Hit finds what lies
 * under a pixel, FindHandler climbs from there to an object that wants the event, and Send calls
 * its handlers. Handlers may change the scene and the list of presses, so objects are held as Refs
 * and a Press is worked on as a copy.
 */
#include "engine/ui/pointer.h"

#include <ranges>

#include "engine/base/run_static.h"
#include "engine/input/input.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/camera.h"
#include "engine/picture/picture.h"
#include "engine/scene/hooks.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/ui.h"

namespace engine::ui {

namespace {

// From the press to the release of one finger or mouse button.
struct Press {
    // The targets are chosen at the press and don't follow the pointer. An empty one means that
    // nobody above the hit wanted such events.
    PointerEvent event;
    Ref<SceneObject> click_target;
    Ref<SceneObject> drag_target;
};

struct PointerState {
    // How many InputModules are enabled; at zero nothing is sent.
    int modules = 0;
    std::vector<Press> presses;
    Event<const PointerEvent&> any_press;
};

RunStatic<PointerState> s_state;

// A finger that trembles doesn't drag yet.
float DragThreshold() {
    // On a screen 1080 pixels high this is 18 pixels.
    return ScreenSize().y / 60.0f;
}

template <class Handler>
void Send(const Ref<SceneObject>& target, void (Handler::*handle)(const PointerEvent&), const PointerEvent& event) {
    if (!target) {
        return;
    }
    // A copy, because a handler may add or remove components during the loop. Each is tested again
    // when its turn comes, as an earlier handler may have destroyed or disabled it.
    const std::vector<Ref<Component>> components(target->Components().begin(), target->Components().end());
    for (const Ref<Component>& component : components) {
        if (!component || !component->IsActiveAndEnabled()) {
            continue;
        }
        if (auto* handler = dynamic_cast<Handler*>(component.get())) {
            const Pin pin(component.get());
            CallGame(*component, [&] { (handler->*handle)(event); });
        }
    }
}

// The foremost element of the tree under the pixel. Later siblings lie in front, children in front of parents.
SceneObject* HitTree(SceneObject& object, Vector2 pixel) {
    if (!object.IsActiveSelf()) {
        return nullptr;
    }
    const auto* rect = object.Get<LayoutRect>();
    const bool is_inside = rect != nullptr && rect->ContainsScreenPoint(pixel);
    // What a ScrollView's children show outside its rectangle can't be hit. Children of other
    // objects are searched even where they stick out of their parent, or where the parent has no
    // rectangle.
    if (is_inside || object.Get<ScrollView>() == nullptr) {
        for (SceneObject* child : std::views::reverse(object.Children())) {
            // Hit goes through the shown canvases one by one, so a nested one gets its own turn.
            if (child->Get<Canvas>() != nullptr) {
                continue;
            }
            if (SceneObject* hit = HitTree(*child, pixel)) {
                return hit;
            }
        }
    }
    const auto* graphic = is_inside ? object.Get<Graphic>() : nullptr;
    return graphic != nullptr && graphic->IsEnabled() && graphic->takes_pointer ? &object : nullptr;
}

// The nearest object whose 2D collider the camera sees under the pixel.
SceneObject* HitCollider(const Camera& camera, Vector2 pixel) {
    SceneObject* nearest = nullptr;
    float nearest_depth = 0.0f;
    for (const Collider2D* collider : physics2d::AllAt(camera.PixelToWorld(pixel).xy())) {
        SceneObject& object = collider->object();
        const float depth = camera.DepthOf(object.transform().Position());
        // Only what lies before the camera and on one of its layers counts. At equal depth the
        // first one found stays.
        if ((camera.layers & LayerBit(object.layer())) != 0 && depth > 0.0f &&
            (nearest == nullptr || depth < nearest_depth)) {
            nearest = &object;
            nearest_depth = depth;
        }
    }
    return nearest;
}

// Elements come before colliders, whatever their depth. A canvas may have its PointerCaster on an
// object above it; a camera needs it on its own object, and one that draws into a target is passed
// over.
SceneObject* Hit(Vector2 pixel) {
    for (const Canvas* canvas : std::views::reverse(ShownCanvases())) {
        const auto* caster = canvas->object().GetInParents<PointerCaster>();
        if (caster == nullptr || !caster->IsEnabled()) {
            continue;
        }
        if (SceneObject* hit = HitTree(canvas->object(), pixel)) {
            return hit;
        }
    }
    for (const Camera* camera : std::views::reverse(picture::EnabledCameras())) {
        const auto* caster = camera->object().Get<PointerCaster>();
        if (caster == nullptr || !caster->IsEnabled() || !camera->orthographic || camera->target != nullptr) {
            continue;
        }
        if (SceneObject* hit = HitCollider(*camera, pixel)) {
            return hit;
        }
    }
    return nullptr;
}

void Begin(int id, Vector2 pixel) {
    Press press;
    PointerEvent& event = press.event;
    event.id = id;
    event.position = event.press_position = pixel;
    SceneObject* hit = Hit(pixel);
    event.hit = hit;
    press.click_target = FindHandler<PointerClickHandler>(hit);
    press.drag_target = FindHandler<DragHandler>(hit);
    event.pressed = FindHandler<PointerDownHandler>(hit);
    // Without a handler for the press itself, the object that would be clicked counts as pressed,
    // so it still gets OnPointerUp if it has a handler for that.
    if (!event.pressed) {
        event.pressed = press.click_target;
    }
    // Stored before any handler runs. The handlers get the local event, which stays valid when the
    // list changes. A press that hits nothing is stored and announced too.
    s_state->presses.push_back(press);
    s_state->any_press.Raise(press.event);
    Send(press.event.pressed, &PointerDownHandler::OnPointerDown, press.event);
}

void Move(Press& press, Vector2 pixel) {
    PointerEvent& event = press.event;
    event.delta = pixel - event.position;
    // A pointer at rest sends nothing and keeps its last hit.
    if (event.delta.x == 0.0f && event.delta.y == 0.0f) {
        return;
    }
    event.position = pixel;
    event.hit = Hit(pixel);
    if (press.drag_target && !event.dragged && Distance(pixel, event.press_position) > DragThreshold()) {
        event.dragged = press.drag_target;
        // The first drag event covers the whole way since the press. On a screen 1080 high, a
        // pointer going from x = 100 to 110 and then 120 starts the drag at 120 with a delta of
        // 20, not 10.
        event.delta = pixel - event.press_position;
        if (event.pressed != event.dragged) {  // the press was the beginning of a drag
            // Cleared before the handler is called, so End doesn't send a second OnPointerUp to
            // this object.
            const Ref<SceneObject> pressed = std::exchange(event.pressed, nullptr);
            press.click_target = nullptr;
            Send(pressed, &PointerUpHandler::OnPointerUp, event);
        }
        Send(event.dragged, &DragHandler::OnBeginDrag, event);
    }
    Send(event.dragged, &DragHandler::OnDrag, event);
}

void End(Press press) {
    PointerEvent& event = press.event;
    // Asked anew, because Move skips this for a pointer at rest, while the elements under it may
    // have moved.
    event.hit = Hit(event.position);
    Send(event.pressed, &PointerUpHandler::OnPointerUp, event);
    // The climb from the present hit must end at the object chosen at the press; going up over
    // another child of the same button still clicks it.
    if (press.click_target && press.click_target == FindHandler<PointerClickHandler>(event.hit.get())) {
        Send(press.click_target, &PointerClickHandler::OnPointerClick, event);
    }
    if (event.dragged) {
        // The drop comes before OnEndDrag, so the target is told while the dragged object hasn't
        // yet ended its drag.
        Send(Ref<SceneObject>(FindHandler<DropHandler>(event.hit.get())), &DropHandler::OnDrop, event);
        Send(event.dragged, &DragHandler::OnEndDrag, event);
    }
}

// What one finger or button did in this frame.
void Follow(int id, Vector2 pixel, bool began, bool ended) {
    std::vector<Press>& presses = s_state->presses;
    const auto find = [&] { return std::ranges::find(presses, id, [](const Press& press) { return press.event.id; }); };
    // A tap that begins and ends within one frame passes through Begin, Move and End in this one
    // call.
    if (began) {
        Begin(id, pixel);
    }
    if (const auto found = find(); found != presses.end()) {
        Press press = *found;  // a handler may begin or end others
        Move(press, pixel);
        // Searched again, since handlers may have moved or removed the entry. If it is gone, the
        // copy is dropped and End isn't run.
        if (const auto again = find(); again != presses.end()) {
            *again = press;
            if (ended) {
                // Removed first, so handlers called by End no longer find this press in the list.
                presses.erase(again);
                End(press);
            }
        }
    }
}

void FollowMouse(const input::Mouse& mouse) {
    const input::Control& button = mouse.Get(input::MouseButton::Left);
    Follow(kMouse, mouse.position, button.went_down, button.came_up);
    if (mouse.scroll != 0.0f) {
        // An event of its own, apart from any press: `pressed` and `dragged` stay empty even while
        // the button is down.
        PointerEvent event;
        event.id = kMouse;
        event.position = mouse.position;
        event.scroll = mouse.scroll;
        event.hit = Hit(mouse.position);
        Send(Ref<SceneObject>(FindHandler<ScrollHandler>(event.hit.get())), &ScrollHandler::OnScroll, event);
    }
}

}  // namespace

void InputModule::OnEnabled() {
    ++s_state->modules;
}

void InputModule::OnDisabled() {
    --s_state->modules;
}

Event<const PointerEvent&>& OnAnyPress() {
    return s_state->any_press;
}

void DispatchPointerEvents() {
    // Done before any hit is looked for, and also when no InputModule is enabled.
    for (const Canvas* canvas : ShownCanvases()) {
        RectOf(canvas->object()).UpdateTree();
    }
    if (s_state->modules == 0) {
        // Presses under way are forgotten without further events. A finger that stays down is
        // ignored until it begins anew, as Follow finds no entry for it.
        s_state->presses.clear();
        return;
    }
    for (const input::Touch& touch : input::Touches()) {
        Follow(touch.id, touch.position, touch.began, touch.ended);
    }
    if (const input::Mouse* mouse = input::CurrentMouse()) {
        FollowMouse(*mouse);
    }
}

}  // namespace engine::ui
