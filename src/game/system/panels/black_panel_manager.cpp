/*
 * Hands out eight panel controls by id and draws at most one of them at a time. A show request
 * takes a free control and returns its place as the id, which the caller uses for later calls.
 * GameUpdate() moves all fades on, picks the topmost control and puts its looks onto one of two
 * shared objects, a sprite in the scene or an image on a canvas. Those objects are made when the
 * Boot resources have been loaded.
 */
#include "game/system/panels/black_panel_manager.h"

#include <algorithm>
#include <array>
#include <utility>

#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_template.h"
#include "engine/base/run_static.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/canvas.h"
#include "engine/ui/graphic.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "game/system/resources/resident_resource_manager.h"
#include "middle/resource/resource_manager.h"

namespace Game::Common::BlackPanel::BlackPanelManager {

namespace HierarchyObjectManager = HierarchyObject::HierarchyObjectManager;
namespace ResourceManager = kvatMiddle::ResourceManager;
namespace Resident = Resource::ResidentResouceManager;
namespace ui = engine::ui;
using engine::Ref;
using engine::SceneObject;
using kvatRsrc::RsrcTemplate::eID::prf1000comblackpanel;
using kvatRsrc::RsrcTemplate::eID::prf1000comblackpanelUI;
using Type = BlackPanelControl::Type;

namespace {

// The screen curtain has no canvas of its own to lie behind, so it gets a fixed order.
constexpr int ScrnCurtainSortOrder = 8900;

// One of the two objects that are drawn, with its looks as loaded. T is a sprite renderer or an image.
template <class T>
struct Panel {
    // A template without its picture is no panel.
    void Take(SceneObject* object_, T* picture_) {
        // The object starts hidden, and without a picture object stays unset, which GameUpdate()
        // takes as not ready.
        object_->SetActive(false);
        if (picture_ != nullptr) {
            object = object_;
            picture = picture_;
            color = picture->color;
            sprite = picture->sprite;
        }
    }
    void Draw(const BlackPanelControl& control) const {
        object->SetActive(true);
        const BlackPanelControl::Hollow& hollow = control.HollowOut();
        // Each draw starts from the loaded colour. A loaded alpha of 0.8 at fade 0.5 gives 0.4;
        // multiplying the current value instead would make it darker or fainter from frame to
        // frame.
        picture->color = color;
        picture->color.a *= control.Alpha();
        // The loaded sprite comes back as soon as the control drawn has no shape, since all
        // controls share this picture.
        picture->sprite = hollow.sprite != nullptr ? hollow.sprite : sprite;
        if constexpr (std::is_same_v<T, ui::Image>) {  // a window's buttons can be pressed through the hole
            picture->takes_pointer = hollow.sprite == nullptr;
        }
    }
    void Hide() const {
        if (object) {
            object->SetActive(false);
        }
    }

    Ref<SceneObject> object;
    Ref<T> picture;
    engine::Color color;
    engine::SpritePtr sprite;
};

struct State {
    Panel<engine::SpriteRenderer> in_scene;
    Panel<ui::Image> on_canvas;
    Ref<ui::Canvas> canvas;
    std::array<BlackPanelControl, 8> controls;
};

engine::RunStatic<State> s_state;

// Valid ids are 0 to 7. The show calls return -1 when nothing was shown, and that gives null here,
// so later calls with such an id do nothing.
BlackPanelControl* ControlOf(int id) {
    return id >= 0 && id < std::ssize(s_state->controls) ? &s_state->controls[id] : nullptr;
}

// -1 when all are taken.
int GetNotUseID() {
    const auto& controls = s_state->controls;
    // The lowest free place is taken: with 0 and 2 in use the result is 1. A freed id is given out
    // again, so a caller must not go on using it after the panel is gone.
    const auto free = std::ranges::find(controls, Type::None, &BlackPanelControl::PanelType);
    return free != controls.end() ? static_cast<int>(free - controls.begin()) : -1;
}

std::vector<BlackPanelControl*> ControlsOf(Type type) {
    std::vector<BlackPanelControl*> found;
    for (BlackPanelControl& control : s_state->controls) {
        if (control.PanelType() == type) {
            found.push_back(&control);
        }
    }
    return found;
}

void OnEndResourceLoaded() {
    if (SceneObject* object = HierarchyObjectManager::CreateSceneObject(prf1000comblackpanel, Page::PageID::None)) {
        s_state->in_scene.Take(object, object->Get<engine::SpriteRenderer>());
    }
    if (SceneObject* object = HierarchyObjectManager::CreateSceneObject(prf1000comblackpanelUI, Page::PageID::None)) {
        s_state->canvas = object->GetOrAdd<ui::Canvas>();
        s_state->on_canvas.Take(object, object->GetBelow<ui::Image>("blackpanel"));
    }
}

}  // namespace

void Initialize() {
    *s_state;
}

void RegistReqLoadResources() {
    ResourceManager::RegistCollectResource(prf1000comblackpanel, Resident::Tag::Boot);
    ResourceManager::RegistCollectResource(prf1000comblackpanelUI, Resident::Tag::Boot);
    Resident::AddLoadEndCallback(Resident::Tag::Boot, &OnEndResourceLoaded);
}

void GameUpdate() {
    State& state = *s_state;
    // Until both objects exist nothing is drawn and no fade moves on. Requests made earlier stay
    // in their controls and are drawn once the objects are there.
    if (!state.in_scene.object || !state.on_canvas.object) {
        return;
    }
    // Both lists are made before the updates, so a control that is freed by the end of its
    // fade-out is still in its list for this pass.
    const std::vector<BlackPanelControl*> in_scene = ControlsOf(Type::Def);
    const std::vector<BlackPanelControl*> on_canvas = ControlsOf(Type::Canvas);
    for (BlackPanelControl* control : in_scene) {
        control->GameUpdate();
    }
    for (BlackPanelControl* control : on_canvas) {
        control->GameUpdate();
    }
    // Of equals the first counts.
    if (!on_canvas.empty()) {
        const BlackPanelControl& top =
            **std::ranges::max_element(on_canvas, {}, [](const BlackPanelControl* c) { return c->SortOrder(); });
        state.on_canvas.Draw(top);
        state.canvas->SetSortingOrder(top.SortOrder());
        state.in_scene.Hide();
    } else if (!in_scene.empty()) {
        // The smallest z is the topmost here, in line with the show request, which places a panel
        // behind its object by adding to z.
        const BlackPanelControl& top =
            **std::ranges::min_element(in_scene, {}, [](const BlackPanelControl* c) { return c->Position().z; });
        state.in_scene.Draw(top);
        state.in_scene.object->transform().SetPosition(top.Position());
        state.in_scene.object->SetLayer(top.Layer());
        state.on_canvas.Hide();
    } else {
        state.in_scene.Hide();
        state.on_canvas.Hide();
    }
}

int ReqShowBlackPanelMat(const SceneObject* object, ePRIORITY enableInputPriority, FadeType fadeType) {
    const int id = object != nullptr ? GetNotUseID() : -1;
    if (BlackPanelControl* control = ControlOf(id)) {
        // The panel lies just behind the object and on its layer: an object at z 2.0 gets a panel
        // at 2.1.
        control->ReqShow(object->transform().Position().z + 0.1f, enableInputPriority, object->layer(), fadeType);
    }
    return id;
}

int ReqShowBlackPanelMat(const ui::Canvas* canvas, ePRIORITY enableInputPriority, FadeType fadeType) {
    const int id = canvas != nullptr ? GetNotUseID() : -1;
    if (BlackPanelControl* control = ControlOf(id)) {
        // Two below the canvas leaves one order free between them. A canvas at 100 gets its panel
        // at 98, and GetUISortOrder() then gives 99.
        control->ReqShow(canvas->SortingOrder() - 2, enableInputPriority, fadeType);
    }
    return id;
}

int ReqShowBlackPanelScrnCurtain(FadeType fadeType) {
    const int id = GetNotUseID();
    if (BlackPanelControl* control = ControlOf(id)) {
        control->ReqShow(ScrnCurtainSortOrder, ePRIORITY::BLACK_CURTAIN, fadeType);
    }
    return id;
}

void ReqHideBlackPanel(int id, FadeType fadeType) {
    BlackPanelControl* control = ControlOf(id);
    if (control == nullptr) {
        return;
    }
    control->ReqHide(fadeType);
    if (ControlsOf(Type::Canvas).empty()) {
        s_state->on_canvas.Hide();
    } else if (ControlsOf(Type::Def).empty()) {
        s_state->in_scene.Hide();
    }
}

void ReqSetHollowOutMask(int id, engine::Collider2D* col, kvatRsrc::RsrcSprite::eID sprID) {
    BlackPanelControl* control = ControlOf(id);
    if (control == nullptr) {
        return;
    }
    // Only a canvas panel takes the shape; one in the scene gets just the collider. The shape is
    // set before the collider, because the new registration of the touches reads both.
    if (control->PanelType() == Type::Canvas) {
        control->SetHollowOutSprite(ResourceManager::GetLoadedResource(sprID));
    }
    control->SetHollowOutInputCheck(col);
}

void SetHollowOutSprite(int id, engine::SpritePtr spr) {
    if (BlackPanelControl* control = ControlOf(id)) {
        // This changes the picture only. The touches are registered anew by
        // SetHollowOutInputCheck().
        control->SetHollowOutSprite(std::move(spr));
    }
}

void SetHollowOutInputCheck(int id, engine::Collider2D* col) {
    if (BlackPanelControl* control = ControlOf(id)) {
        control->SetHollowOutInputCheck(col);
    }
}

FadeStatus GetFadeStatus(int id) {
    const BlackPanelControl* control = ControlOf(id);
    // NotWork is also the status of a panel that was shown at once, so it does not tell whether
    // the id is valid.
    return control != nullptr ? control->Status() : FadeStatus::NotWork;
}

// The order for things that belong right above the canvas panel, or -1 while that panel is not
// drawn.
int GetUISortOrder() {
    const SceneObject* object = s_state->on_canvas.object.get();
    return object != nullptr && object->IsActiveSelf() ? s_state->canvas->SortingOrder() + 1 : -1;
}

SceneObject* ReqCreateChildObj(int id, kvatRsrc::RsrcTemplate::eID templateId) {
    BlackPanelControl* control = ControlOf(id);
    if (control == nullptr || control->PanelType() == Type::None) {
        return nullptr;
    }
    // The child hangs below the object that all controls of this kind share. The control keeps it
    // in its own list and destroys it when the panel is freed.
    SceneObject* panel =
        control->PanelType() == Type::Canvas ? s_state->on_canvas.object.get() : s_state->in_scene.object.get();
    SceneObject* child = HierarchyObjectManager::CreateSceneObject(templateId, Page::PageID::None, panel);
    if (child != nullptr) {
        control->AddChildObj(child);
    }
    return child;
}

}  // namespace Game::Common::BlackPanel::BlackPanelManager
