#include "game/zoom/kit/prop.h"

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/run/wait.h"
#include "engine/scene/scene_object.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace Zoom {

using engine::Vector2;
using engine::Vector3;
using PlayMode = AnimatiionClipPack::eAnimPlayMODE;

Prop::Prop(const Slot& slot, engine::SceneObject& object)
    : part_(slot.part),
      object_(&object),
      renderer_(object.Get<engine::SpriteRenderer>()),
      collider_(object.Get<engine::Collider2D>()),
      home_parent_(object.Parent()),
      home_(Place()),
      home_rotation_(object.transform().LocalRotation()),
      home_tint_(renderer_ ? renderer_->color : engine::Color::kWhite),
      is_pressed_once_(slot.touch == Slot::Touch::OnePress) {
    if (!slot.faces.empty()) {
        dial_.emplace(object);
        dial_->SetSprites(slot.faces);
        dial_->Reset();
    }
    if (slot.is_outlined) {
        collider_ = object.GetOrAdd<engine::PolygonCollider2D>();
    }
    if (slot.touch != Slot::Touch::Never) {
        MakeTouchable(slot);
    }
    if (slot.is_masked) {
        for (engine::SpriteRenderer* picture : object.GetAllInTree<engine::SpriteRenderer>()) {
            picture->only_inside_masks = true;
        }
    }
    if (slot.is_animated) {
        Player::TakeOver(object);
    }
    if (slot.from || slot.is_hidden) {
        Show(!slot.is_hidden);
    }
}

void Prop::MakeTouchable(const Slot& slot) {
    if (!collider_) {
        collider_ = object_->Add<engine::BoxCollider2D>();
    }
    if (slot.touch == Slot::Touch::Release) {
        touch_ = engine::Make<InputTouchObject>(object_.get(), collider_.get());
    } else {
        touch_ = engine::Make<TouchObject>(object_.get(), collider_.get(), part_.value);
    }
}

// Looks.

void Prop::Show(bool is_shown) {
    object_->SetActive(is_shown);
}

bool Prop::IsShown() const {
    return object_->IsActiveSelf();
}

void Prop::SetDrawn(bool is_drawn) {
    if (auto* own = object_->Get<engine::Renderer>()) {
        own->SetEnabled(is_drawn);
    }
}

bool Prop::IsDrawn() const {
    const auto* own = object_->Get<engine::Renderer>();
    return own == nullptr || own->IsEnabled();  // its picture may lie in a child
}

void Prop::SetPicture(SpriteID picture) {
    renderer_->sprite = kvatMiddle::ResourceManager::GetLoadedResource(picture);
    if (renderer_->sprite == nullptr && picture != SpriteID{-1}) {
        engine::ReportError(engine::EnumKey(picture).ToString() + " isn't loaded: its close-up's list lacks it");
    }
}

void Prop::SetTint(const engine::Color& tint) {
    if (renderer_) {
        renderer_->color = tint;
    }
}

void Prop::SetScale(float scale) {
    object_->transform().SetLocalScale({scale, scale, 1.0f});
}

void Prop::SetAngle(float degrees) {
    object_->transform().SetLocalEulerAngles({0.0f, 0.0f, degrees});
}

void Prop::TurnFromHome(float degrees) {
    object_->transform().SetLocalRotation(home_rotation_ * engine::Quaternion::Euler({0.0f, 0.0f, degrees}));
}

// Places.

Vector3 Prop::Place() const {
    return object_->transform().LocalPosition();
}

void Prop::MoveTo(const Vector3& place) {
    object_->transform().SetLocalPosition(place);
}

void Prop::GoHome() {
    object_->SetParent(home_parent_.get(), engine::Keep::Local);
    MoveTo(home_);
}

Vector2 Prop::Centre() const {
    return object_->transform().Position().xy();
}

void Prop::CentreOn(Vector2 point) {
    object_->transform().SetPosition({point, object_->transform().Position().z});
}

bool Prop::Covers(Vector2 point) const {
    return collider_->HoldsPoint(point);
}

// Touches.

void Prop::SetTouchable(bool is_touchable) {
    collider_->SetEnabled(is_touchable);
}

bool Prop::IsTapped() const {
    return is_noticed_ && (flags() == nullptr || flags()->_isRelease);
}

bool Prop::IsTriggered() const {
    return is_noticed_ && flags() != nullptr && flags()->_isTrigger;
}

bool Prop::IsHeld() const {
    return is_noticed_ && flags() != nullptr && !flags()->_isRelease;
}

bool Prop::ActAsButton(const ButtonLook& look) {
    // One press for each touch: it begins with that, and is over when the finger leaves.
    const bool counts = !is_pressed_once_ || IsTriggered() || resting_scale_;
    ShowButton(look, IsHeld() && counts);
    if (IsTriggered() && look.press_sound) {
        SoundManager::PlayListedSE(*look.press_sound);
    }
    const bool is_released = IsTapped() && counts;
    if (is_released && look.release_sound) {
        SoundManager::PlayListedSE(*look.release_sound);
    }
    return is_released;
}

void Prop::ShowButton(const ButtonLook& look, bool is_held) {
    engine::Transform& transform = object_->transform();
    if (is_held && !resting_scale_) {
        resting_scale_ = transform.LocalScale();
        transform.SetLocalScale(engine::Scale(*resting_scale_, {look.scale, look.scale, 1.0f}));
    } else if (!is_held && resting_scale_) {
        transform.SetLocalScale(*resting_scale_);
        resting_scale_.reset();
    }
    if (look.tint) {
        SetTint(is_held ? *look.tint : look.has_own_tint ? home_tint_ : engine::Color::kWhite);
    }
    if (look.pictures.held != SpriteID{-1}) {
        SetPicture(is_held ? look.pictures.held : look.pictures.rest);
    }
}

// Clips.

engine::Task<> Prop::Animate(AnimID clip) {
    StartClip(clip);
    while (!IsClipOver()) {
        co_await engine::NextFrame();
    }
}

void Prop::StartClip(AnimID clip) {
    SetClip(clip, PlayMode::TermEnd, false);
}

void Prop::LoopClip(AnimID clip) {
    SetClip(clip, PlayMode::Loop, false);
}

void Prop::ShowEndOfClip(AnimID clip) {
    SetClip(clip, PlayMode::TermEnd, true);
}

void Prop::LetGoOfClip() {
    if (auto* player = object_->Get<Player>()) {
        player->_ChangeSetAnimClipPack(nullptr, 0.0f, nullptr, 0.0f, {});
    }
}

void Prop::SetClip(AnimID clip, PlayMode mode, bool at_its_end) {
    object_->GetOrAdd<engine::Animator>()->SetController(nullptr);
    is_clip_over_ = at_its_end;
    object_->GetOrAdd<Player>()->_ChangeSetAnimtion(clip, engine::Bind(this, &Prop::OnClipStep), mode, at_its_end);
}

void Prop::OnClipStep(engine::SceneObject*, Player::eLayerLIST, Player::eUpdateRES result, Player::eTermINFO) {
    is_clip_over_ |= IsTermOver(result);
}

}  // namespace Zoom
