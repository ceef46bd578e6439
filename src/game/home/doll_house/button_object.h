#pragma once

#include <utility>

#include "catalogue/ids.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/input/button_control.h"
#include "game/system/input/game_input_manager.h"

// The doll house's own kinds of buttons.
namespace Home::DollHouse {

inline constexpr auto kInputPriority = Game::Common::InputCheckData::ePRIORITY::DOLLHOUSE;

// Shows another sprite while it is pressed.
class ButtonObject final : public Game::Common::ButtonControl {
public:
    using Sprite = kvatRsrc::RsrcSprite::eID;

    ButtonObject(Sprite off, Sprite on) : ButtonControl(kInputPriority), off_(off), on_(on) {}

    bool inputCheck() {
        GameUpdate(true);
        return _IsRelease;
    }
    void DrawUpdate() override { ShowSprite(off_, on_); }

private:
    Sprite off_;
    Sprite on_;
};

// Leads to the other house. A doll that is held against it presses it, too. It has its template's colour, and half as
// much light while it is pressed.
class ArrowButtonObject final : public Game::Common::ButtonControl {
public:
    ArrowButtonObject() : ButtonControl(kInputPriority) {}

    void SetObject(engine::SceneObject* obj) override {
        ButtonControl::SetObject(obj);
        auto* renderer = obj->Get<engine::SpriteRenderer>();
        SetSpriteRenderers({renderer});
        orgColor = renderer->color;
    }
    bool inputCheck() {
        GameUpdate(true);
        return std::exchange(is_pressed_by_hand_, false) || _IsRelease;
    }
    void DrawUpdate() override {
        const bool is_pressed = is_pressed_by_hand_ || Game::Common::GameInputManager::IsPress(_InputCheck.get());
        SetColor(is_pressed ? orgColor * engine::Color{0.5f, 0.5f, 0.5f, 1.0f} : orgColor);
    }
    void PressByHand() { is_pressed_by_hand_ = true; }  // counts at the next check
    bool Touches(const engine::Rect& rect) const {
        return _Obj->IsActiveSelf() &&
               OrthoCamera::OrthoCameraController::GetGameSpriteDrawArea(_Obj.get()).Overlaps(rect);
    }

private:
    engine::Color orgColor;
    bool is_pressed_by_hand_ = false;
};

}  // namespace Home::DollHouse
