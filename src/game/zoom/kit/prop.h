#pragma once

#include <optional>

#include "engine/base/task.h"
#include "game/system/animation/object_animation_controller.h"
#include "game/zoom/input_touch_object.h"
#include "game/zoom/kit/slot.h"
#include "game/zoom/kit/sprite_dial.h"

namespace Zoom {

struct ButtonPictures {
    SpriteID rest{-1};
    SpriteID held{-1};
};

// How a button looks and sounds. Its close-up lists the pictures and sounds to be loaded.
struct ButtonLook {
    float scale = 1.0f;                      // while held
    std::optional<engine::Color> tint = {};  // while held. At rest it is white,
    bool has_own_tint = false;               // or as its template is saved
    ButtonPictures pictures = {};
    std::optional<SoundID> press_sound = {};
    std::optional<SoundID> release_sound = {};
};

// A part of a close-up, as made from its Slot.
class Prop final : public engine::Tracked {
public:
    Prop(const Slot& slot, engine::SceneObject& object);

    Code part() const { return part_; }
    engine::SceneObject& object() const { return *object_; }
    engine::SpriteRenderer& renderer() const { return *renderer_; }
    engine::Collider2D& collider() const { return *collider_; }

    // What is hidden takes no touches, and hides what lies under it.
    void Show(bool is_shown = true);
    void Hide() { Show(false); }
    bool IsShown() const;
    // Only its own picture: an empty socket that can still be touched.
    void SetDrawn(bool is_drawn);
    bool IsDrawn() const;
    void SetTouchable(bool is_touchable);

    void SetPicture(SpriteID picture);
    void SetTint(const engine::Color& tint);
    void SetScale(float scale);
    void SetAngle(float degrees);      // against the clock
    void TurnFromHome(float degrees);  // the same, from the angle that it was made with

    // Within its parent. Those of two numbers keep the depth.
    engine::Vector3 Place() const;
    void MoveTo(const engine::Vector3& place);
    void MoveTo(float x, float y) { MoveTo({x, y, Place().z}); }
    const engine::Vector3& Home() const { return home_; }  // where it was made
    void GoHome();                                         // also back to the parent that it was made under
    // In the world, as the finger is.
    engine::Vector2 Centre() const;
    void CentreOn(engine::Vector2 point);
    bool Covers(engine::Vector2 point) const;  // by its collider

    // In this frame. Of parts that overlap, only the one that is noticed says yes.
    bool IsTapped() const;     // a touch was released on it
    bool IsTriggered() const;  // a touch has begun on it; needs Touched() or Pressed()
    bool IsHeld() const;       // a touch goes on; needs the same
    // Call it in every frame in which the button works: it has the look while it is held, and answers true when it is
    // released. A finger that slides off does nothing. Needs the same.
    bool ActAsButton(const ButtonLook& look);

    // Needs Dial(). Faces are numbered as their pictures are listed.
    template <class T = int>
    T Face() const {
        return static_cast<T>(dial_.value().GetNum());
    }
    void ShowFace(Code face) { dial().SetSign(face.value); }
    void Turn() { dial().ChangeSign(); }
    ZoomContentReplaceOrderSprite& dial() { return dial_.value(); }

    // Clips run while it is shown, and their last pose stays.
    engine::Task<> Animate(AnimID clip);  // once; ends with the clip
    void StartClip(AnimID clip);          // the same for those who ask every frame
    bool IsClipOver() const { return is_clip_over_; }
    void LoopClip(AnimID clip);
    void ShowEndOfClip(AnimID clip);
    void LetGoOfClip();  // it stays as it is now, and a timeline may move it for good

    // For the close-up, and for those who need a touch whoever is noticed. None for a part that isn't touched.
    InputTouchObject* touch() const { return touch_.get(); }
    const ITouchType* flags() const { return dynamic_cast<const ITouchType*>(touch_.get()); }
    void SetNoticed(bool is_noticed) { is_noticed_ = is_noticed; }

private:
    using Player = ObjectAnimationController;

    void MakeTouchable(const Slot& slot);
    void ShowButton(const ButtonLook& look, bool is_held);
    void SetClip(AnimID clip, AnimatiionClipPack::eAnimPlayMODE mode, bool at_its_end);
    void OnClipStep(engine::SceneObject*, Player::eLayerLIST, Player::eUpdateRES result, Player::eTermINFO);

    Code part_;
    engine::Ref<engine::SceneObject> object_;
    engine::Ref<engine::SpriteRenderer> renderer_;
    engine::Ref<engine::Collider2D> collider_;
    engine::Ref<engine::SceneObject> home_parent_;
    engine::Vector3 home_;
    engine::Quaternion home_rotation_;
    engine::Color home_tint_;

    engine::Owned<InputTouchObject> touch_;
    bool is_noticed_ = false;
    std::optional<engine::Vector3> resting_scale_;  // while it looks pressed
    bool is_pressed_once_;                          // by each touch
    std::optional<ZoomContentReplaceOrderSprite> dial_;
    bool is_clip_over_ = true;
};

}  // namespace Zoom
