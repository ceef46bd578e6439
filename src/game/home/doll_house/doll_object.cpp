#include "game/home/doll_house/doll_object.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/lists.h"
#include "engine/physics2d/collider2d.h"
#include "game/home/gallery/gallery_item.h"
#include "game/system/animation/object_animation_controller.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/sound/sound_manager.h"
#include "game/unlocks/achievement_manager.h"

namespace Home::DollHouse {

using engine::Color;
using engine::Rect;
using engine::Vector2;
using Wav = kvatRsrc::RsrcWav::eID;

namespace {

constexpr Vector2 kSize{0.6f, 0.85f};
constexpr Rect rectDragableArea{-4.695f, -2.72f, 9.39f, 4.1f};
constexpr float editDollScale = 1.05f;
constexpr float kLift = 0.5f;  // brings a dragged doll before the others
constexpr Color kTargetColor{0.5f, 0.5f, 0.5f, 1.0f};

// How far something from `low` to `high` must go to lie between `least` and `most`.
float ShiftInto(float low, float high, float least, float most) {
    return high > most ? most - high : std::max(least - low, 0.0f);
}

}  // namespace

DollObject::DollObject(const DollData& data, engine::SceneObject& object, float restingDepth)
    : place(data.place),
      data_(data),
      objDoll(&object),
      objDollAni(object.FindBelow("prf_01_02_dol_icn_ani")),
      objNewIcon(object.FindBelow("prf_01_02_dol_icn_new")),
      posZ(restingDepth),
      isNew(engine::Contains(*Achievement::AchievementManager::GetNewArrival<DollID>(), data.id)) {
    const auto renderers = object.GetAllInTree<engine::SpriteRenderer>();
    renderer = !renderers.empty() ? renderers[0] : nullptr;
    rendererShadow = renderers.size() > 1 ? renderers[1] : nullptr;
    ObjectAnimationController::TakeOver(*objDollAni);
    objDollAni->Add<engine::BoxCollider2D>();
}

void DollObject::RegistInput() {
    touch_.RegistInput(objDollAni->Get<engine::BoxCollider2D>());
}

Rect DollObject::GetUpdateRect() const {
    if (!renderer) {
        return {Position().x, Position().y, 0.0f, 0.0f};
    }
    const Vector2 corner = Position().xy() + (renderer->sprite->bounds().centre.xy() - kSize) / 2.0f;
    return {corner.x, corner.y, kSize.x, kSize.y};
}

// --- Looks ----------------------------------------------------------------------------------------------------------

void DollObject::Appear() {
    objDollAni->Get<ObjectAnimationController>()->_ChangeSetAnimtion(
        kvatRsrc::RsrcAnim::eID::ani0102dolicnget, nullptr, ObjectAnimationController::eAnimPlayMODE::TermEnd, false);
}

void DollObject::UpdateNewIcon() {
    objNewIcon->SetActive(isNew || !Gallery::GalleryItem::GetNewArrivalDollID(Id()).empty());
}

void DollObject::SetEditable(bool is_editable) {
    objDoll->transform().SetLocalScale(data_.scale * (is_editable ? editDollScale : 1.0f));
    if (rendererShadow) {
        rendererShadow->SetEnabled(!is_editable);
    }
    dragEnable = is_editable;
}

void DollObject::StandAt(const engine::Vector3& local_position) {
    objDoll->transform().SetLocalPosition(local_position);
}

void DollObject::ViewUpdate() {
    StandAt({objDoll->transform().LocalPosition().xy(), posZ});
    if (!renderer) {
        return;
    }
    if (target) {
        renderer->color = kTargetColor;
    } else if (!isSelPress) {
        renderer->color = Color::kWhite;
    } else if (data_.linkGallery) {
        renderer->color = Color::FromText("#808080");
    }
}

// --- Dragging -------------------------------------------------------------------------------------------------------

void DollObject::inputCheckDrag() {
    const DragObject::Event event = touch_.inputCheckDrag();
    if (event == DragObject::Event::Caught) {
        grip_ = Position().xy() - Finger();
    } else if (dragEnable && event == DragObject::Event::Moved) {
        DollOnDrag();
    } else if (dragEnable && event == DragObject::Event::Dropped) {
        DollOnEndDrag();
    }
}

Vector2 DollObject::Finger() const {
    return OrthoCamera::OrthoCameraController::Camera()->ViewportToWorld(touch_.PressPosition()).xy();
}

void DollObject::DollOnDrag() {
    posWorld = Finger() + grip_;
    if (dragStatus == eDragStatus::NONE) {
        SoundManager::PlaySE(Wav::snd1000secompzlgrab);
    }
    dragStatus = eDragStatus::DRAG;
}

void DollObject::DollOnEndDrag() {
    dragStatus = eDragStatus::DROP;
    SoundManager::PlaySE(Wav::snd1000secompzlset);
}

void DollObject::FollowFinger() {
    objDoll->transform().SetPosition(posWorld);
    const Rect rect = GetUpdateRect();
    const Vector2 shift = {ShiftInto(rect.x, rect.Right(), rectDragableArea.x, rectDragableArea.Right()),
                           ShiftInto(rect.y, rect.Top(), rectDragableArea.y, rectDragableArea.Top())};
    objDoll->transform().SetPosition({posWorld + shift, posZ - kLift});
}

}  // namespace Home::DollHouse
