#include "game/popups/windows/reward_windows.h"

#include "engine/ui/graphic.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/popups/windows/setup_data.h"
#include "game/system/number_font.h"

namespace Popup {

namespace {

using enum PopupWindow::StringCode;

}  // namespace

PopupWindowGetMedal::PopupWindowGetMedal(const SetupDataPtr& setupData) {
    if (const auto* medals = dynamic_cast<const GetMedalSetupData*>(setupData.get())) {
        _medalCnt = medals->m_MedalNum;
        m_CloseEvent = medals->m_CloseEvent;
    }
}

void PopupWindowGetMedal::Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    SetText("prf_10_00_pup_title", HomeGalleryGet);
    SetAnswer({"prf_10_00_pup_btn_ora", eRESULT::OK, &PlaySE_OK, CommonOK});
    SetNumber("count", _medalCnt);
}

PopupWindowGacha::PopupWindowGacha(const SetupDataPtr& setupData) {
    if (const auto* play = dynamic_cast<const GachaSetupData*>(setupData.get())) {
        m_LeftNum = play->m_LeftNum;
        m_RightNum = play->m_RightNum;
    }
}

void PopupWindowGacha::Initialize(engine::SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    SetAnswer({"prf_10_00_pup_btn_ora", eRESULT::OK, &PlaySE_OK, CommonOK});
    SetAnswer({"prf_10_00_pup_btn_gry", eRESULT::CANCEL, &PlaySE_Cancel, CommonCancel});
    switch (kind) {
        case eKIND::GACHA_ADS:
            SetText("prf_10_00_pup_text", Gacha1Time);
            break;
        case eKIND::GACHA_ADS_NEXT:
            SetText("prf_10_00_pup_text", Gacha1TimeContinue);
            break;
        case eKIND::GACHA_MEDAL_NEXT:
            SetText("prf_10_00_pup_text", GachaSpinContinue);
            break;
        default:
            SetText("prf_10_00_pup_text", GachaUseMedal);
            break;
    }
    if (kind == eKIND::GACHA_ADS || kind == eKIND::GACHA_ADS_NEXT) {
        SetNumber({"L"}, m_LeftNum);
        SetNumber({"R"}, m_RightNum);
    } else {
        SetNumber({"L1", "L10", "L100"}, m_LeftNum);
        SetNumber({"R1", "R10", "R100"}, m_RightNum);
    }
    if (kind == eKIND::GACHA_MEDAL_TUTO) {
        HideCancel();
    }
}

void PopupWindowGacha::SetNumber(std::initializer_list<std::string_view> names, int number) {
    std::vector<engine::ui::Image*> digits;
    for (const std::string_view name : names) {
        if (auto* digit = FindPart<engine::ui::Image>(name)) {
            digits.push_back(digit);
        }
    }
    NumberFont::LergeNumberObject object(false);
    object.SetRenderers(digits);
    object.SetNumber(number);
}

// The lesson has only one way on.
void PopupWindowGacha::HideCancel() {
    if (engine::SceneObject* cancel = FindPart("prf_10_00_pup_btn_gry")) {
        cancel->SetActive(false);
    }
    if (engine::SceneObject* ok = FindPart("prf_10_00_pup_btn_ora")) {
        ok->transform().SetLocalPosition({0.0f, ok->transform().LocalPosition().y, 0.0f});
    }
}

}  // namespace Popup
