#include "game/menu/panels/panel_control_2d.h"

#include "catalogue/rsrc_sprite.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/camera.h"
#include "engine/scene/scene.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/cameras/overlay_camera_builder.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/create_object.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "middle/input/middle/input_middle_master.h"
#include "middle/resource/resource_manager.h"

namespace PanelUI {

using engine::Owned;
using engine::SceneObject;
using Game::Common::InputCheckData;
using kvatMiddle::Input::Code::eKVATINPUTMODE;
using kvatMiddle::Input::Code::eKVATPADBUTTONCODE;
namespace GameInputManager = Game::Common::GameInputManager;
namespace InputMiddleMaster = kvatMiddle::Input::Middle::InputMiddleMaster;
namespace ResourceManager = kvatMiddle::ResourceManager;

namespace {

// A quarter of a second, in whole steps: the eighth one ends the fade.
constexpr int kFadeFrames = 30 / 4;
constexpr int kFadeStep = 100 / kFadeFrames;

constexpr float kDisabledAlpha = 0.4f;

bool IsPadPushed(std::size_t icon) {
    constexpr std::array kButtons = {eKVATPADBUTTONCODE::Y, eKVATPADBUTTONCODE::X, eKVATPADBUTTONCODE::A};
    return icon < kButtons.size() && InputMiddleMaster::GetPadButton_Bool(kButtons[icon], eKVATINPUTMODE::TRIGGER);
}

// A popup or a menu may lie over it.
bool WouldGetTouch(const engine::Collider2D& button) {
    const auto* field = engine::world::FindFirst<FldStgCameraViewControl>();
    if (field == nullptr) {
        return true;  // a test scene
    }
    const engine::Vector2 place = field->cam2D->WorldToViewport(button.WorldBounds().centre).xy();
    return GameInputManager::PriorityAt(place) == InputCheckData::ePRIORITY::FIELD_UI;
}

}  // namespace

void IconObject2D::SetIconObject(SceneObject* object) {
    objIcon = object;
    renderer = object->Get<engine::SpriteRenderer>();
    collider = object->Get<engine::Collider2D>();
    orgColor = renderer ? renderer->color : engine::Color::kWhite;
}

void IconObject2D::ViewUpdate(float alpha) {
    if (!renderer) {
        return;
    }
    if (spriteControl) {
        renderer->sprite = spriteControl->inputSprite[spriteControl->isOn ? 1 : 0];
        alpha *= spriteControl->isEnabled ? 1.0f : kDisabledAlpha;
    }
    renderer->color = {orgColor.r, orgColor.g, orgColor.b, orgColor.a * alpha};
}

bool IconObject2D::CheckPush(bool isPadPushed) {
    if (!inputCheck || (spriteControl && !spriteControl->isEnabled)) {
        return false;
    }
    const bool is_tapped = GameInputManager::IsRelease(inputCheck.get());
    if (spriteControl && spriteControl->type == eType::Press) {
        spriteControl->isOn = GameInputManager::IsPress(inputCheck.get());
    } else if (spriteControl && is_tapped) {
        spriteControl->isOn = !spriteControl->isOn;
    }
    return is_tapped || (isPadPushed && WouldGetTouch(*collider));
}

int PanelControl2D::Layer() const {
    return OverlayCameraBuilder::GetTargetLayer(OverlayCameraBuilder::eTargetLayer::cam2D);
}

engine::Task<> PanelControl2D::SetupAsync() {
    if (std::exchange(loadedResources, true)) {
        co_return;
    }
    for (const kvatMiddle::ResourceHandle& resource : m_Resources) {
        co_await ResourceManager::ReqLoadResourceAsync(resource);
    }
}

void PanelControl2D::Create() {
    if (objPanelRoot) {
        return;
    }
    objPanelRoot =
        HierarchyObject::HierarchyObjectManager::CreateSceneObject("PanelControl2D_Root", Page::PageID::None);
    objPanelRoot->SetActive(false);
    for (const IconDefine& define : m_Icons) {
        Owned<IconObject2D> icon = engine::Make<IconObject2D>();
        if (SceneObject* object =
                HierarchyObject::CopyTemplate(ResourceManager::GetLoadedResource(define.prefab), Root())) {
            icon->SetIconObject(object);
        }
        if (define.off != kvatRsrc::RsrcSprite::eID::NONE) {
            icon->spriteControl = {
                define.type,
                {ResourceManager::GetLoadedResource(define.off), ResourceManager::GetLoadedResource(define.on)}};
        }
        icon->ViewUpdate(0.0f);
        ctrlIcons.push_back(std::move(icon));
    }
    objPanelRoot->SetLayerInTree(Layer());
}

void PanelControl2D::CleanUp() {
    RemoveInput();
    ctrlIcons.clear();
    engine::DestroyNow(objPanelRoot.get());
    panelStatus = ePanelStatus::None;
    panelAlphaValueFade = 0;
    if (std::exchange(loadedResources, false)) {
        for (const kvatMiddle::ResourceHandle& resource : m_Resources) {
            ResourceManager::UnloadResource(resource);
        }
    }
}

void PanelControl2D::Open(eControlType type) {
    ApplyIcons();
    if (type == eControlType::Immediate) {
        SetActive(true);
        SetActiveInput();
    } else {
        panelStatus = ePanelStatus::Appear;
    }
}

void PanelControl2D::Close(eControlType type) {
    if (type == eControlType::Immediate) {
        SetActive(false);
    } else {
        panelStatus = ePanelStatus::Disappear;
    }
    RemoveInput();
}

void PanelControl2D::SetActive(bool active) {
    if (objPanelRoot) {
        objPanelRoot->SetActive(active);
    }
    panelAlphaValueFade = active ? 100 : 0;
    panelStatus = active ? ePanelStatus::Operable : ePanelStatus::None;
}

void PanelControl2D::GameUpdate() {
    switch (panelStatus) {
        case ePanelStatus::None:
            break;
        case ePanelStatus::Appear:
            if (panelAlphaValueFade == 0 && objPanelRoot) {
                objPanelRoot->SetActive(true);
            }
            panelAlphaValueFade += kFadeStep;
            if (panelAlphaValueFade > 99) {
                SetActive(true);
            }
            break;
        case ePanelStatus::Operable:
            ApplyIcons();
            SetActiveInput();
            break;
        case ePanelStatus::Disappear:
            panelAlphaValueFade -= kFadeStep;
            if (panelAlphaValueFade < 1) {
                SetActive(false);
            }
            break;
    }
    ViewUpdate(static_cast<float>(panelAlphaValueFade) / 100.0f);
}

void PanelControl2D::ViewUpdate(float alpha) {
    for (const Owned<IconObject2D>& icon : ctrlIcons) {
        icon->ViewUpdate(alpha);
    }
}

void PanelControl2D::ApplyIcons() {
    UpdateIcons();
    for (std::size_t i = 0; i < ctrlIcons.size(); ++i) {
        if (ctrlIcons[i]->objIcon) {
            ctrlIcons[i]->objIcon->SetActive(((DispIcons & DispMaskIcons) >> i & 1u) != 0);
        }
        if (ctrlIcons[i]->spriteControl) {
            ctrlIcons[i]->spriteControl->isEnabled = ((EnableIcons & EnableMaskIcons) >> i & 1u) != 0;
        }
    }
}

// Hidden buttons can't be touched.
void PanelControl2D::SetActiveInput() {
    for (const Owned<IconObject2D>& icon : ctrlIcons) {
        const bool is_shown = icon->objIcon && icon->objIcon->IsActiveSelf();
        if (is_shown && !icon->inputCheck) {
            icon->inputCheck =
                GameInputManager::RegistInputData2D(InputCheckData::ePRIORITY::FIELD_UI, icon->collider.get(), false);
        } else if (!is_shown) {
            GameInputManager::RemoveInputData(icon->inputCheck.get());
        }
    }
}

void PanelControl2D::RemoveInput() {
    for (const Owned<IconObject2D>& icon : ctrlIcons) {
        GameInputManager::RemoveInputData(icon->inputCheck.get());
    }
}

std::uint32_t PanelControl2D::GetPanelInputData() {
    std::uint32_t pushed = 0;
    for (std::size_t i = 0; i < ctrlIcons.size(); ++i) {
        if (ctrlIcons[i]->CheckPush(IsPadPushed(i))) {
            pushed |= 1u << i;
        }
    }
    return pushed;
}

bool PanelControl2D::GetPanelInputStatus(int icon) const {
    const auto index = static_cast<std::size_t>(icon);
    return index < ctrlIcons.size() && ctrlIcons[index]->spriteControl && ctrlIcons[index]->spriteControl->isOn;
}

}  // namespace PanelUI
