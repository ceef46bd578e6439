#include "game/popups/popup_window.h"

#include <algorithm>

#include "catalogue/rsrc_sprite.h"
#include "catalogue/rsrc_wav.h"
#include "engine/base/log.h"
#include "engine/run/clock.h"
#include "engine/ui/canvas.h"
#include "engine/ui/controls.h"
#include "engine/ui/text.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/number_font.h"
#include "game/system/objects/create_object.h"
#include "game/system/panels/black_panel_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/texts/localization_manager.h"
#include "middle/resource/resource_manager.h"

namespace Popup {

using engine::Bind;
using engine::SceneObject;
using engine::Vector3;
using Game::Common::InputCheckData;
using kvatRsrc::RsrcWav::eID;
namespace BlackPanelManager = Game::Common::BlackPanel::BlackPanelManager;
namespace GameInputManager = Game::Common::GameInputManager;
namespace LocalizationManager = Localization::LocalizationManager;
namespace ui = engine::ui;

namespace {

constexpr float START_POS_WAIT_TIME = 1.0f / 6.0f;  // seconds
constexpr float START_SCALE_WAIT_TIME = 0.1f;
constexpr Vector3 kStartOffset{0.0f, 40.0f, 0.0f};
constexpr Vector3 kStartScale{0.8f, 0.8f, 1.0f};

}  // namespace

void PopupWindow::Initialize(SceneObject* object, eKIND kind, Templates addTemplates) {
    m_eKind = kind;
    m_AddTemplateList = addTemplates;
    m_SceneObject = object;
    m_BlackPanelID = BlackPanelManager::ReqShowBlackPanelMat(
        object->GetInTree<ui::Canvas>(), InputCheckData::ePRIORITY::POPUP, BlackPanelManager::FadeType::Imm);
    if (SceneObject* base = FindPart("prf_10_00_pup_base")) {
        m_eFadeIn = eFADEIN::SCALE;
        m_BaseObj = base;
    } else if (SceneObject* big_base = FindPart("prf_10_00_pup_b_base")) {
        m_eFadeIn = eFADEIN::POS;
        m_BaseObj = big_base;
    }
    m_CanvasGroup = m_BaseObj ? m_BaseObj->Get<ui::CanvasGroup>() : nullptr;
    if (m_CanvasGroup) {
        m_CanvasGroup->alpha = 0.0f;
    }
    _inputCheckWin = GameInputManager::RegistInputData(InputCheckData::ePRIORITY::POPUP);
    engine::log::Write("ポップアップInitialize");
}

void PopupWindow::Show() {
    m_eResult = eRESULT::EXEC;
    m_ResultData->m_eResult = eRESULT::EXEC;
    m_eStep = eSTEP::START;
    SoundManager::PlaySE(eID::snd1000secompup);
}

void PopupWindow::Update() {
    switch (m_eStep) {
        case eSTEP::NONE:
            break;
        case eSTEP::START:
            BeginFadeIn();
            break;
        case eSTEP::START_POS_WAIT:
            FadeIn(START_POS_WAIT_TIME);
            break;
        case eSTEP::START_SCALE_WAIT:
            FadeIn(START_SCALE_WAIT_TIME);
            break;
        case eSTEP::MAIN:
            if (!m_IsClose && GameInputManager::HasPlayerLeft()) {
                Answer(m_AnswerOfNobody.value_or(eRESULT::CANCEL));
            }
            if (m_IsClose) {
                End();
            }
            break;
        case eSTEP::END:
            m_eStep = eSTEP::NONE;
            break;
    }
}

void PopupWindow::BeginFadeIn() {
    switch (m_eFadeIn) {
        case eFADEIN::NONE:
            m_eStep = eSTEP::MAIN;
            break;
        case eFADEIN::POS:
            m_StartTime = START_POS_WAIT_TIME;
            m_BasePos = m_BaseObj->transform().LocalPosition();
            m_BaseObj->transform().SetLocalPosition(m_BasePos + kStartOffset);
            m_eStep = eSTEP::START_POS_WAIT;
            break;
        case eFADEIN::SCALE:
            m_StartTime = START_SCALE_WAIT_TIME;
            m_BaseObj->transform().SetLocalScale(kStartScale);
            m_eStep = eSTEP::START_SCALE_WAIT;
            break;
    }
}

void PopupWindow::FadeIn(float duration) {
    m_StartTime -= engine::clock::FrameTime();
    const float rest = std::clamp(m_StartTime / duration, 0.0f, 1.0f);
    if (m_eFadeIn == eFADEIN::POS) {
        m_BaseObj->transform().SetLocalPosition(m_BasePos + kStartOffset * rest);
    } else {
        m_BaseObj->transform().SetLocalScale(Vector3::kOne + (kStartScale - Vector3::kOne) * rest);
    }
    if (m_CanvasGroup) {
        m_CanvasGroup->alpha = 1.0f - rest;
    }
    if (m_StartTime < 0.0f) {
        m_eStep = eSTEP::MAIN;
    }
}

void PopupWindow::End() {
    m_eStep = eSTEP::END;
    m_SceneObject->SetActive(false);
    BlackPanelManager::ReqHideBlackPanel(m_BlackPanelID, BlackPanelManager::FadeType::Imm);
    m_BlackPanelID = -1;
    m_CloseEvent();
    GameInputManager::RemoveInputData(_inputCheckWin.get());
    engine::log::Write("ポップアップClose");
}

PopupWindow::eRESULT PopupWindow::GetResult() const {
    const bool is_open =
        m_eStep == eSTEP::START_POS_WAIT || m_eStep == eSTEP::START_SCALE_WAIT || m_eStep == eSTEP::MAIN;
    return is_open ? eRESULT::EXEC : m_eResult;
}

const std::shared_ptr<PopupWindow::ResultData>& PopupWindow::GetResultData() {
    m_ResultData->m_eResult = GetResult();
    return m_ResultData;
}

void PopupWindow::Answer(eRESULT result) {
    m_eResult = result;
    m_IsClose = true;
}

void PopupWindow::OnAnswer(eRESULT result, Sound sound) {
    if (sound != nullptr) {
        sound();
    }
    Answer(result);
}

SceneObject* PopupWindow::AddPart(kvatRsrc::RsrcTemplate::eID id, SceneObject* parent) {
    return HierarchyObject::CopyTemplate(kvatMiddle::ResourceManager::GetLoadedResource(id), parent);
}

ui::Button* PopupWindow::SetButton(std::string_view name, engine::Callback<void()> action,
                                   std::optional<StringCode> label) {
    return SetButton(m_SceneObject.get(), name, std::move(action), label);
}

ui::Button* PopupWindow::SetButton(const SceneObject* object, std::string_view name, engine::Callback<void()> action,
                                   std::optional<StringCode> label) {
    SceneObject* part = object->FindBelow(name);
    if (part == nullptr) {
        return nullptr;
    }
    auto* button = part->Get<ui::Button>();
    if (button != nullptr) {
        button->clicked.Add(std::move(action));
    }
    auto* text = part->GetInTree<ui::Text>();
    if (label && text != nullptr) {
        LocalizationManager::SetLocalizeText(text, *label);
    }
    return button;
}

void PopupWindow::SetAnswer(const AnswerButton& button) {
    if (m_AnswerOfNobody != eRESULT::CANCEL) {
        m_AnswerOfNobody = button.result;
    }
    SetButton(button.part, Bind(this, &PopupWindow::OnAnswer, button.result, button.sound), button.label);
}

void PopupWindow::SetText(std::string_view name, std::optional<StringCode> code) {
    SetText(m_SceneObject.get(), name, code);
}

void PopupWindow::SetText(std::string_view name, std::string text) {
    SetText(m_SceneObject.get(), name, std::move(text));
}

void PopupWindow::SetText(const SceneObject* object, std::string_view name, std::optional<StringCode> code) {
    auto* text = object->GetBelow<ui::Text>(name);
    if (code && text != nullptr) {
        LocalizationManager::SetLocalizeText(text, *code);
    }
}

void PopupWindow::SetText(const SceneObject* object, std::string_view name, std::string text) {
    if (auto* label = object->GetBelow<ui::Text>(name)) {
        label->text = std::move(text);
    }
}

void PopupWindow::SetSprite(std::string_view name, kvatRsrc::RsrcSprite::eID sprite) {
    if (auto* image = m_SceneObject->GetBelow<ui::Image>(name)) {
        image->sprite = kvatMiddle::ResourceManager::GetLoadedResource(sprite);
    }
}

void PopupWindow::SetNumber(std::string_view name, int number) {
    if (const SceneObject* part = FindPart(name)) {
        NumberFont::CmnNumberObject digits;
        digits.SetRenderers(part->GetAllInTree<ui::Image>());
        digits.SetNumber(number);
    }
}

void PopupWindow::PlaySE_OK() {
    SoundManager::PlaySE(eID::snd1000secomok);
}
void PopupWindow::PlaySE_Cancel() {
    SoundManager::PlaySE(eID::snd1000secomcancel);
}
void PopupWindow::PlaySE_Back() {
    SoundManager::PlaySE(eID::snd1000secomback);
}
void PopupWindow::PlaySE_Owl() {
    PlaySE_OK();
    SoundManager::PlaySE(eID::snd0330sestereoreset);
}

}  // namespace Popup
