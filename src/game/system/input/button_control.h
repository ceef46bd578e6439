#pragma once

#include <vector>

#include "catalogue/ids.h"
#include "engine/base/maths.h"
#include "game/system/input/input_check_data.h"

namespace engine {
class SceneObject;
class SpriteRenderer;
}  // namespace engine

namespace Game::Common {

// A button made of sprites with a 2D collider: grey while it is pressed. The screen that owns it calls GameUpdate in
// its own update and reads _IsRelease, which is true for the one update in which it was clicked.
//
//     back_ = Make<BackButtonControl>(ePRIORITY::GALLERY_BUTTON);
//     back_->SetObject(object);
//     back_->RegistInputCheck();
//     ...
//     back_->GameUpdate(true);
//     if (back_->_IsRelease) { ... }
class ButtonControl : public engine::Tracked {
public:
    explicit ButtonControl(InputCheckData::ePRIORITY inputPriority) : _inputPriority(inputPriority) {}

    virtual void SetActive(bool active);
    virtual void SetObject(engine::SceneObject* obj);
    virtual void SetSpriteRenderers(const std::vector<engine::SpriteRenderer*>& sprRens);
    // Without the check the button isn't clicked and keeps its looks; one with a sound still plays it.
    virtual void GameUpdate(bool isInputCheck);
    virtual void DrawUpdate();

    void SetPosition(const engine::Vector3& position);
    void SetColor(const engine::Color& color);

    void RegistInputCheck();  // until RemoveInputCheck, which CleanUp doesn't call
    void SetInputCheck();     // for this frame; to be called in every early update
    void RemoveInputCheck();
    void CleanUp();

    engine::Ref<engine::SceneObject> _Obj;
    engine::Ref<InputCheckData> _InputCheck;
    bool _IsRelease = false;

protected:
    void InputCheck();
    // The first sprite shows whether the button is pressed.
    void ShowSprite(kvatRsrc::RsrcSprite::eID off, kvatRsrc::RsrcSprite::eID on);
    void PlayOnRelease(kvatRsrc::RsrcWav::eID sound);

    engine::Ref<engine::Collider2D> _colider;
    std::vector<engine::Ref<engine::SpriteRenderer>> _sprRens;

private:
    const InputCheckData::ePRIORITY _inputPriority;
};

// Turns pages.
class ArrowButtonControl : public ButtonControl {
public:
    using ButtonControl::ButtonControl;
    void GameUpdate(bool isInputCheck) override;
};
class ArrowLButtonControl final : public ArrowButtonControl {
    using ArrowButtonControl::ArrowButtonControl;
};
class ArrowRButtonControl final : public ArrowButtonControl {
    using ArrowButtonControl::ArrowButtonControl;
};

class BackButtonControl final : public ButtonControl {
public:
    using ButtonControl::ButtonControl;
    void GameUpdate(bool isInputCheck) override;
    void DrawUpdate() override;
};

class CloseButtonControl final : public ButtonControl {
public:
    using ButtonControl::ButtonControl;
    void GameUpdate(bool isInputCheck) override;
    void DrawUpdate() override;
};

}  // namespace Game::Common
