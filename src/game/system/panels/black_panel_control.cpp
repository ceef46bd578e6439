/*
 * Holds the state of one requested panel from its show to its hide. Both ReqShow() forms note
 * where the panel lies and then share ReqShowCommon(), which starts the fade and registers the
 * touches. GameUpdate() moves the fade on, and the end of a fade-out frees the panel.
 */
#include "game/system/panels/black_panel_control.h"

#include "engine/physics2d/collider2d.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"

namespace Game::Common::BlackPanel {

void BlackPanelControl::ReqShow(float z, ePRIORITY enableInputPriority, int layer, FadeType fadeType) {
    type_ = Type::Def;
    position_ = {0.0f, 0.0f, z};
    layer_ = layer;
    input_priority_ = enableInputPriority;
    ReqShowCommon(fadeType);
}

void BlackPanelControl::ReqShow(int order, ePRIORITY enableInputPriority, FadeType fadeType) {
    type_ = Type::Canvas;
    sort_order_ = order;
    layer_ = 0;
    input_priority_ = enableInputPriority;
    ReqShowCommon(fadeType);
}

void BlackPanelControl::ReqShowCommon(FadeType fadeType) {
    hollow_ = {};  // the hole of an earlier user would let touches through
    status_ = fadeType == FadeType::Fade ? FadeStatus::FadeIn : FadeStatus::NotWork;
    fade_.SetShown(fadeType != FadeType::Fade);
    RegistInputCheck();
}

void BlackPanelControl::ReqHide(FadeType fadeType) {
    if (fadeType == FadeType::Fade) {
        // Type, touches and children are kept while the panel fades out. GameUpdate() calls this
        // again with Imm when the fade ends, and that call frees them.
        fade_.SetShown(true);
        status_ = FadeStatus::FadeOut;
        return;
    }
    type_ = Type::None;
    position_ = {};
    sort_order_ = 0;
    layer_ = 0;
    RemoveInputCheck();
    DeleteChildObjs();
}

void BlackPanelControl::GameUpdate() {
    if (status_ == FadeStatus::FadeIn && fade_.FadeIn()) {
        status_ = FadeStatus::FadeInHold;
    } else if (status_ == FadeStatus::FadeOut && fade_.FadeOut()) {
        ReqHide(FadeType::Imm);
    }
}

void BlackPanelControl::SetHollowOutInputCheck(engine::Collider2D* col) {
    hollow_.collider = col;
    if (type_ != Type::None) {  // a free panel must not keep touches
        // The registered check was made from the earlier hole, so it is taken away and made again
        // from the new one.
        RemoveInputCheck();
        RegistInputCheck();
    }
}

// A collider is registered as the area to check. With neither collider nor shape the panel
// registers its own priority and makes it the minimum. A shape alone registers nothing.
void BlackPanelControl::RegistInputCheck() {
    if (hollow_.collider) {
        input_check_ = GameInputManager::RegistInputData2D(ePRIORITY::BLACK_CURTAIN, hollow_.collider.get(), true);
    } else if (hollow_.sprite == nullptr) {
        input_check_ = GameInputManager::RegistInputData(input_priority_);
        GameInputManager::SetMinPriority(input_priority_);
    }
}

void BlackPanelControl::RemoveInputCheck() {
    GameInputManager::RemoveInputData(input_check_.get());
    GameInputManager::ResetMinPriority();
}

void BlackPanelControl::DeleteChildObjs() {
    while (!children_.empty()) {
        HierarchyObject::HierarchyObjectManager::DestroySceneObject(children_.back().get());
        children_.pop_back();
    }
}

}  // namespace Game::Common::BlackPanel
