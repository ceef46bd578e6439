#include "game/menu/menu_object.h"

#include <algorithm>

#include "engine/physics2d/collider2d.h"
#include "engine/run/clock.h"
#include "game/items/medal_manager.h"
#include "game/system/input/game_input_manager.h"

namespace Menu {

using engine::Color;
using engine::Ref;
using engine::SceneObject;
using engine::SpriteRenderer;
using Game::Common::InputCheckData;
namespace GameInputManager = Game::Common::GameInputManager;

namespace {

const Color kGrey = Color::FromText("#808080");

}  // namespace

float StepFade(DrawStatus& status, float& timer, float duration) {
    switch (status) {
        case DrawStatus::Idle:
            return 1.0f;
        case DrawStatus::FadeOutHold:
            return 0.0f;
        case DrawStatus::FadeOut:
            timer -= engine::clock::FrameTime();
            if (timer <= 0.0f) {
                timer = 0.0f;
                status = DrawStatus::FadeOutHold;
            }
            break;
        case DrawStatus::FadeIn:
            timer += engine::clock::FrameTime();
            if (timer >= duration) {
                timer = duration;
                status = DrawStatus::Idle;
            }
            break;
    }
    return timer / duration;
}

MenuObject::MenuObject(SceneObject* object) : _obj(object) {
    const std::vector<SpriteRenderer*> renderers = object->GetAllInTree<SpriteRenderer>();
    _SpriteRendrers.assign(renderers.begin(), renderers.end());
}

void MenuObject::Show(ChangeDrawStatusType type) {
    if (_drawStatus != DrawStatus::Idle) {
        _drawStatus = type == ChangeDrawStatusType::Imm ? DrawStatus::Idle : DrawStatus::FadeIn;
    }
}

void MenuObject::Hide(ChangeDrawStatusType type) {
    if (_drawStatus != DrawStatus::FadeOutHold) {
        _drawStatus = type == ChangeDrawStatusType::Imm ? DrawStatus::FadeOutHold : DrawStatus::FadeOut;
    }
}

void MenuObject::DrawUpdate() {
    _fadeAlpha = std::min(StepFade(_drawStatus, _fadeDeltaSec, FADE_SEC), _rootAlpha);
    for (const Ref<SpriteRenderer>& renderer : _SpriteRendrers) {
        if (renderer) {
            renderer->color.a = _fadeAlpha;
        }
    }
}

MenuButtonController::MenuButtonController(SceneObject* object, SpriteRenderer* branch, engine::EnumKey type,
                                           std::string_view newIconName)
    : MenuObject(object),
      Type(type),
      _col(object->Get<engine::BoxCollider2D>()),
      _sprBranch(branch),
      _objNewIcon(newIconName.empty() ? nullptr : object->FindBelow(newIconName)) {
    std::ranges::copy_if(Renderers(), std::back_inserter(_sprLines),
                         [](const auto& renderer) { return renderer->ObjectName() == "spr_10_01_mnu_line"; });
    SetNewIconActive(true);
}

void MenuButtonController::SetNewIconActive(bool active) {
    if (_objNewIcon) {
        _objNewIcon->SetActive(active);
    }
}

void MenuButtonController::SetFunctionMask(bool isMasked, bool colorMask) {
    _functionMask = isMasked;
    _colorMask = colorMask;
}

void MenuButtonController::GameEarlyUpdate() {
    _inputCheck = nullptr;
    if (IsFullyShown()) {
        const auto priority = _functionMask ? InputCheckData::ePRIORITY::MENU_DISABLE : InputCheckData::ePRIORITY::MENU;
        _inputCheck = GameInputManager::SetInputData2D(priority, _col.get(), false);
    }
}

void MenuButtonController::GameUpdate() {
    const bool is_usable = !_functionMask && IsIdle() && _inputCheck;
    IsTouch = is_usable && GameInputManager::IsRelease(_inputCheck.get());
    const bool is_pressed = is_usable && !IsTouch && GameInputManager::IsPress(_inputCheck.get());
    DrawUpdate();

    const auto paint = [](const auto& renderers, Color color) {
        for (const Ref<SpriteRenderer>& renderer : renderers) {
            if (renderer) {
                renderer->color = {color.r, color.g, color.b, renderer->color.a};
            }
        }
    };
    paint(Renderers(), is_pressed || (_functionMask && _colorMask) ? kGrey : Color::kWhite);
    paint(_sprLines, Color::kWhite);
    if (_sprBranch && !Renderers().empty()) {
        _sprBranch->color = {1.0f, 1.0f, 1.0f, Renderers().front()->color.a};
    }
}

MenuMedalControl::MenuMedalControl(SceneObject* object) : MenuObject(object) {
    const float depth = object->transform().LocalPosition().z;
    object->transform().SetLocalPosition({-1.5f, -0.3f, depth});
    std::vector<SpriteRenderer*> digits;
    for (const std::string_view name : {"spr_10_00_fnt_L_1", "spr_10_00_fnt_L_10", "spr_10_00_fnt_L_100"}) {
        const SceneObject* digit = object->FindBelow(name);
        if (auto* renderer = digit != nullptr ? digit->Get<SpriteRenderer>() : nullptr) {
            digits.push_back(renderer);
        }
    }
    _numObjMedalCnt.SetRenderers(digits);
    _numObjMedalCnt.SetNumber(Game::Common::Medal::MedalManager::GetMedalCnt());
}

void MenuMedalControl::Show(ChangeDrawStatusType type) {
    _numObjMedalCnt.SetNumber(Game::Common::Medal::MedalManager::GetMedalCnt());
    MenuObject::Show(type);
}

}  // namespace Menu
