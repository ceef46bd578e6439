#include "game/hints/hint_tab_page.h"

#include <fmt/format.h>

#include <optional>
#include <string>

#include "catalogue/rsrc_sprite.h"
#include "engine/base/log.h"
#include "engine/scene/scene_object.h"
#include "engine/ui/graphic.h"
#include "engine/ui/layout_rect.h"
#include "game/hints/hint_manager.h"
#include "game/hints/hint_pictures.h"
#include "game/system/input/game_input_manager.h"

namespace Popup {

namespace GameInputManager = Game::Common::GameInputManager;
namespace HintManager = FldStg::Hint::HintManager;
using engine::ui::Image;
using Localization::LocalizationDefine::StringCode;
using Sprite = kvatRsrc::RsrcSprite::eID;

HintTabPage::HintTabPage(eStageID stage, ePIECE piece, engine::SceneObject& tab)
    : m_eStageID(stage), m_ePiece(piece), m_HintData(HintManager::GetHintData(piece)), m_TabObj(&tab) {
    if (m_HintData != nullptr) {
        TakeUpReading();
    }
    tab.SetActive(!FldStg::Hint::HintDataTbl::Steps(stage, piece).empty());
    if (tab.IsActiveSelf()) {
        HintPictures::SetPicture(tab, OwnSprite("tab"));
        tab.FindBelow("lock")->SetActive(m_eStatus == eSTATUS::CLOSE);
    }
}

void HintTabPage::TakeUpReading() {
    if (!HintManager::IsOpen(m_ePiece)) {
        m_eStatus = eSTATUS::CLOSE;
        return;
    }
    m_eStatus = eSTATUS::OPEN;
    const PageStateData* left = HintManager::GetPopupState(m_ePiece);
    if (left != nullptr && left->m_eHintID == m_HintData->m_eHintID && left->m_eStatus != eSTATUS::CLOSE) {
        m_eStatus = left->m_eStatus;
        SetThmbIndex(left->m_ThumbIndex);
    }
}

HintTabPage::PageStateData HintTabPage::State() const {
    return {m_ePiece, m_HintData != nullptr ? m_HintData->m_eHintID : FldStg::Hint::eHINT::NONE, m_eStatus,
            ThumbIndex()};
}

Sprite HintTabPage::OwnSprite(std::string_view kind) const {
    const std::string name =
        fmt::format("spr1000hnt{}img{:02}{}", kind, StageNumber(m_eStageID), "ABCD"[static_cast<int>(m_ePiece)]);
    const auto sprite = engine::ValueOf<Sprite>(name);
    if (!sprite) {
        engine::ReportError(name + " needs a row in data/catalogue/RsrcSprite.tsv, and a drawing for the hint book");
    }
    return sprite.value_or(Sprite::NONE);
}

Sprite HintTabPage::DonePicture() const {
    return OwnSprite("obi");
}

void HintTabPage::ReadOn() {
    switch (m_eStatus) {
        case eSTATUS::OPEN:
            m_eStatus = eSTATUS::HINT;
            break;
        case eSTATUS::HINT:
        case eSTATUS::HINT_ANS:
            m_eStatus = eSTATUS::ANSWER;
            break;
        case eSTATUS::ANSWER:
            m_eStatus = eSTATUS::HINT_ANS;
            break;
        case eSTATUS::CLOSE:
        case eSTATUS::END:
            break;
    }
}

StringCode HintTabPage::Message() const {
    const std::string key =
        fmt::format("{}_{}", engine::NameOf(m_HintData->m_eHintID), IsAtAnswer() ? "ANSWER" : "HINT");
    const std::optional<StringCode> code = engine::ValueOf<StringCode>(key);
    if (!code) {
        engine::ReportError(key + " has no row in data/enums/Localization.LocalizationDefine.StringCode.tsv");
    }
    return code.value_or(StringCode{});
}

HintTabPage::HintData::Pictures HintTabPage::Pictures() const {
    switch (m_eStatus) {
        case eSTATUS::HINT:
        case eSTATUS::HINT_ANS:
            return m_HintData->m_ePngIDHintList;
        case eSTATUS::ANSWER:
            return m_HintData->m_ePngIDAnsList;
        default:
            return {};
    }
}

void HintTabPage::SetEnable(bool is_selected) {
    const engine::Color tint = is_selected ? engine::Color::kWhite : engine::Color::FromBytes(150, 150, 150);
    m_TabObj->Get<Image>()->color = tint;
    m_TabObj->GetBelow<Image>("img")->color = tint;
}

void HintTabPage::RegistInputData() {
    if (m_eStatus != eSTATUS::CLOSE && m_TabObj->IsActiveSelf()) {
        m_InputCheck = GameInputManager::RegistInputDataUI(GameInputManager::ePRIORITY::POPUP,
                                                           *m_TabObj->Get<engine::ui::LayoutRect>(), false);
    }
}

void HintTabPage::RemoveInputData() {
    GameInputManager::RemoveInputData(m_InputCheck.get());
}

bool HintTabPage::IsRelease() const {
    return GameInputManager::IsRelease(m_InputCheck.get());
}

}  // namespace Popup
