#include "game/menu/menu_object.h"

#include <algorithm>

#include "engine/physics2d/collider2d.h"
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

void DrawFade::Show(ChangeDrawStatusType type) {
    if (type == ChangeDrawStatusType::Imm) {
        status_ = DrawStatus::Idle;
        timer_.SetShown(true);
    } else if (status_ != DrawStatus::Idle) {
        status_ = DrawStatus::FadeIn;
    }
}

void DrawFade::Hide(ChangeDrawStatusType type) {
    if (type == ChangeDrawStatusType::Imm) {
        status_ = DrawStatus::FadeOutHold;
        timer_.SetShown(false);
    } else if (status_ != DrawStatus::FadeOutHold) {
        status_ = DrawStatus::FadeOut;
    }
}

float DrawFade::Step() {
    if (status_ == DrawStatus::FadeOut && timer_.FadeOut()) {
        status_ = DrawStatus::FadeOutHold;
    } else if (status_ == DrawStatus::FadeIn && timer_.FadeIn()) {
        status_ = DrawStatus::Idle;
    }
    return IsIdle() ? 1.0f : timer_.Alpha();
}

MenuObject::MenuObject(SceneObject* object) : _obj(object) {
    const std::vector<SpriteRenderer*> renderers = object->GetAllInTree<SpriteRenderer>();
    _SpriteRendrers.assign(renderers.begin(), renderers.end());
}

void MenuObject::DrawUpdate() {
    _fadeAlpha = std::min(_fade.Step(), _rootAlpha);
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
        if (auto* digit = object->GetBelow<SpriteRenderer>(name)) {
            digits.push_back(digit);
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
