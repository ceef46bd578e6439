#include "game/system/input/button_control.h"

#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_wav.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/sound/sound_manager.h"
#include "middle/resource/resource_manager.h"

namespace Game::Common {

using engine::Color;
namespace RsrcSprite = kvatRsrc::RsrcSprite;
namespace RsrcWav = kvatRsrc::RsrcWav;

void ButtonControl::SetActive(bool active) {
    _Obj->SetActive(active);
}

void ButtonControl::SetObject(engine::SceneObject* obj) {
    _Obj = obj;
    _colider = _Obj->Get<engine::Collider2D>();
    SetSpriteRenderers(_Obj->GetAllInTree<engine::SpriteRenderer>());
}

void ButtonControl::SetSpriteRenderers(const std::vector<engine::SpriteRenderer*>& sprRens) {
    _sprRens.assign(sprRens.begin(), sprRens.end());
}

void ButtonControl::SetPosition(const engine::Vector3& position) {
    _Obj->transform().SetPosition(position);
}

void ButtonControl::SetColor(const Color& color) {
    for (const auto& renderer : _sprRens) {
        if (renderer) {
            renderer->color = color;
        }
    }
}

void ButtonControl::RegistInputCheck() {
    _InputCheck = GameInputManager::RegistInputData2D(_inputPriority, _colider.get(), false);
}

void ButtonControl::SetInputCheck() {
    _InputCheck = GameInputManager::SetInputData2D(_inputPriority, _colider.get(), false);
}

void ButtonControl::RemoveInputCheck() {
    GameInputManager::RemoveInputData(_InputCheck.get());
}

void ButtonControl::CleanUp() {
    _Obj = nullptr;
    _colider = nullptr;
    _sprRens.clear();
}

void ButtonControl::GameUpdate(bool isInputCheck) {
    _IsRelease = false;
    if (isInputCheck) {
        InputCheck();
    }
}

void ButtonControl::InputCheck() {
    DrawUpdate();
    _IsRelease = GameInputManager::IsRelease(_InputCheck.get());
}

void ButtonControl::DrawUpdate() {
    SetColor(GameInputManager::IsPress(_InputCheck.get()) ? Color::FromBytes(128, 128, 128) : Color::kWhite);
}

void ButtonControl::ShowSprite(RsrcSprite::eID off, RsrcSprite::eID on) {
    if (!_sprRens.empty() && _sprRens.front()) {
        const bool is_pressed = GameInputManager::IsPress(_InputCheck.get());
        _sprRens.front()->sprite = kvatMiddle::ResourceManager::GetLoadedResource(is_pressed ? on : off);
    }
}

void ButtonControl::PlayOnRelease(RsrcWav::eID sound) {
    if (GameInputManager::IsRelease(_InputCheck.get())) {
        SoundManager::PlaySE(sound);
    }
}

void ArrowButtonControl::GameUpdate(bool isInputCheck) {
    ButtonControl::GameUpdate(isInputCheck);
    PlayOnRelease(RsrcWav::eID::snd1000secomsendpage);
}

void BackButtonControl::GameUpdate(bool isInputCheck) {
    ButtonControl::GameUpdate(isInputCheck);
    PlayOnRelease(RsrcWav::eID::snd1000secomback);
}
void BackButtonControl::DrawUpdate() {
    ShowSprite(RsrcSprite::eID::spr1000quebtnbackoff, RsrcSprite::eID::spr1000quebtnbackon);
}

void CloseButtonControl::GameUpdate(bool isInputCheck) {
    ButtonControl::GameUpdate(isInputCheck);
    PlayOnRelease(RsrcWav::eID::snd1000secomcancel);
}
void CloseButtonControl::DrawUpdate() {
    ShowSprite(RsrcSprite::eID::spr1000pupbbtnclsoff, RsrcSprite::eID::spr1000pupbbtnclson);
}

}  // namespace Game::Common
