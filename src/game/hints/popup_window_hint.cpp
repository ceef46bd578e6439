#include "game/hints/popup_window_hint.h"

#include <fmt/format.h>

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "engine/ui/controls.h"
#include "engine/ui/layout_rect.h"
#include "engine/ui/scroll_view.h"
#include "engine/ui/text.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/hints/hint_manager.h"
#include "game/hints/popup_window_hint_zoom.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/create_object.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/texts/localization_manager.h"
#include "middle/resource/resource_manager.h"

namespace Popup {

namespace GameInputManager = Game::Common::GameInputManager;
namespace HintManager = FldStg::Hint::HintManager;
namespace ui = engine::ui;
using engine::Bind;
using engine::SceneObject;
using FldStg::Hint::ePIECE;
using FldStg::Hint::eSTATUS;
using kvatMiddle::ResourceManager::GetLoadedResource;
using Localization::LocalizationManager::SetLocalizeText;

namespace {

constexpr std::string_view kShowHintButton = "prf_10_00_pup_btn_wbl";
constexpr std::string_view kTabs[] = {"prf_10_00_pup_b_hnt_A", "prf_10_00_pup_b_hnt_B", "prf_10_00_pup_b_hnt_C",
                                      "prf_10_00_pup_b_hnt_D"};

// A hint or its answer is seen for the first time.
void ReportReading(const FldStg::Hint::HintData& hint, bool is_answer) {
    using namespace Analytics::AnalyticsBase;
    const int world = StageNumber(hint.m_eStageID);
    const auto step = AnalyticsHintData(hint.m_eHintID);
    const auto steps = engine::ValueOf<ParameterID>(fmt::format("view{}_st_{}", is_answer ? "answer" : "hint", world));
    const auto total = engine::ValueOf<ParameterWordID>(fmt::format("ST{}_NonAds", world));
    if (!step || !steps || !total) {  // the words are a fixed list
        return;
    }
    AnalyticsEvent(is_answer ? AnalyticsID::view_answer : AnalyticsID::view_hint, *steps, *step);
    AnalyticsEvent(AnalyticsID::view_hint_answer_total, is_answer ? ParameterID::answer : ParameterID::hint, *total);
}

}  // namespace

PopupWindowHint::PopupWindowHint(const SetupDataPtr& setupData) {
    if (const auto* setup = dynamic_cast<const SetupData*>(setupData.get())) {
        m_eStageID = setup->m_eStageID;
    }
}

void PopupWindowHint::Initialize(SceneObject* object, eKIND kind, Templates addTemplates) {
    PopupWindow::Initialize(object, kind, addTemplates);
    MakePanels();
    MakeTabs();
    ChangePage(HintManager::GetLastPiecePage());
}

void PopupWindowHint::MakePanels() {
    using Template = kvatRsrc::RsrcTemplate::eID;
    const auto make = [base = FindPart("prf_10_00_pup_b_base")](Template panel) {
        return HierarchyObject::CopyTemplate(GetLoadedResource(panel), base);
    };
    m_TextObj = make(Template::prf1000pupbhnttxt);
    m_TextPngObj = make(Template::prf1000pupbhnttxtS);
    m_ThumbObj = make(Template::prf1000pupbhntimg);
    m_ClearObj = FindPart("prf_10_00_pup_b_obi_img_clear");
    _btnShowHint = FindPart(kShowHintButton);
    auto* show_hint = _btnShowHint->GetInTree<ui::Button>();
    show_hint->clicked.Add(Bind(this, &PopupWindowHint::OnClickShowHint));
    buttons_ = {
        show_hint,
        SetButton(m_ThumbObj.get(), "btn", Bind(this, &PopupWindowHint::OnClickThumbnail)),
        SetButton(HintPictures::kLeftArrow, Bind(this, &PopupWindowHint::OnClickArrow, -1)),
        SetButton(HintPictures::kRightArrow, Bind(this, &PopupWindowHint::OnClickArrow, +1)),
    };
}

void PopupWindowHint::MakeTabs() {
    for (const ePIECE piece : FldStg::Hint::kPieces) {
        m_PageList.emplace_back(m_eStageID, piece, *FindPart(kTabs[static_cast<int>(piece)]));
    }
}

// Frames.

void PopupWindowHint::Update() {
    switch (m_NowCtrlStatus) {
        case CtrlStatus::Start:
            WatchTouches();
            break;
        case CtrlStatus::Default:
            TakeTouch();
            break;
        case CtrlStatus::ZoomWait:
            WaitForZoom();
            break;
    }
    PopupWindow::Update();
}

void PopupWindowHint::WatchTouches() {
    for (HintTabPage& page : m_PageList) {
        page.RegistInputData();
    }
    m_InputCheck = GameInputManager::RegistInputDataUI(GameInputManager::ePRIORITY::POPUP,
                                                       *FindPart<ui::LayoutRect>("prf_10_00_pup_b_btn_cls"), false);
    m_NowCtrlStatus = CtrlStatus::Default;
}

void PopupWindowHint::TakeTouch() {
    if (const HintTabPage* touched = engine::FindIn(m_PageList, true, &HintTabPage::IsRelease)) {
        SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000seselitem);
        ChangePage(touched->Piece());
    }
    if (GameInputManager::IsRelease(m_InputCheck.get())) {
        OnClickClose();
    }
}

// Any answer will do: a large view that couldn't be shown must not lock the book.
void PopupWindowHint::WaitForZoom() {
    if (PopupWindowManager::GetResult(eKIND::HINT_ZOOM) != eRESULT::EXEC) {
        EnableButtons(true);
        m_NowCtrlStatus = CtrlStatus::Default;
        Redraw();
    }
}

// What is shown.

void PopupWindowHint::ChangePage(ePIECE piece) {
    now_piece_ = piece;
    HintManager::SetLastPiecePage(piece);
    for (HintTabPage& page : m_PageList) {
        page.SetEnable(page.Piece() == piece);
    }
    Redraw();
}

void PopupWindowHint::Redraw() {
    for (const auto& part : {m_TextObj, m_TextPngObj, m_ThumbObj, m_ClearObj}) {
        part->SetActive(false);
    }
    const eSTATUS status = NowPage().Status();
    _btnShowHint->SetActive(status != eSTATUS::END && status != eSTATUS::CLOSE);
    switch (status) {
        case eSTATUS::CLOSE:
            break;
        case eSTATUS::OPEN:
            ShowMessage(*m_TextObj, StringCode::StageHint, StringCode::HintHint);
            break;
        case eSTATUS::HINT:
            ShowPages(StringCode::HintAns);
            break;
        case eSTATUS::ANSWER:
            ShowPages(StringCode::HintBackHint);
            break;
        case eSTATUS::HINT_ANS:
            ShowPages(StringCode::HintBackAns);
            break;
        case eSTATUS::END:
            m_ClearObj->SetActive(true);
            HintPictures::SetPicture(*m_ClearObj, NowPage().DonePicture());
            break;
    }
}

void PopupWindowHint::ShowPages(StringCode button_label) {
    const HintTabPage& page = NowPage();
    const bool has_picture = page.ThumbIndex() < std::ssize(page.Pictures());
    ShowMessage(has_picture ? *m_TextPngObj : *m_TextObj, page.Message(), button_label);
    if (has_picture) {
        m_ThumbObj->SetActive(true);
        HintPictures::Show(*m_ThumbObj, page.Pictures(), page.ThumbIndex());
    }
}

void PopupWindowHint::ShowMessage(SceneObject& panel, StringCode message, StringCode button_label) {
    panel.SetActive(true);
    SetLocalizeText(panel.FindBelow("prf_10_00_pup_b_obi_text")->GetInTree<ui::Text>(), message);
    if (auto* scroll = panel.GetInTree<ui::ScrollView>()) {
        scroll->SetPosition(1.0f);
    }
    SetLocalizeText(_btnShowHint->GetInTree<ui::Text>(), button_label);
}

void PopupWindowHint::EnableButtons(bool are_enabled) {
    for (const engine::Ref<ui::Button>& button : buttons_) {
        button->SetEnabled(are_enabled);
    }
}

// What the player does.

void PopupWindowHint::OnClickShowHint() {
    PlaySE_OK();
    const eSTATUS before = NowPage().Status();
    NowPage().ReadOn();
    if (before == eSTATUS::OPEN || before == eSTATUS::HINT) {
        ReportReading(*NowPage().Hint(), before == eSTATUS::HINT);
    }
    Redraw();
}

void PopupWindowHint::OnClickArrow(int step) {
    HintTabPage& page = NowPage();
    page.SetThmbIndex(HintPictures::TurnPage(page.Pictures(), page.ThumbIndex(), step));
    Redraw();
}

void PopupWindowHint::OnClickThumbnail() {
    auto setup = std::make_shared<PopupWindowHintZoom::SetupData>();
    setup->m_eSpriteIDList = NowPage().Pictures();
    setup->m_ThumbIndex = NowPage().ThumbIndex();
    setup->m_CloseEvent = Bind(this, &PopupWindowHint::OnZoomClosed);
    PopupWindowManager::Show(eKIND::HINT_ZOOM, std::move(setup));
    EnableButtons(false);
    m_NowCtrlStatus = CtrlStatus::ZoomWait;
}

void PopupWindowHint::OnZoomClosed() {
    using Result = PopupWindowHintZoom::HintZoomResultData;
    NowPage().SetThmbIndex(PopupWindowManager::GetResultData<Result>(eKIND::HINT_ZOOM)->m_ThumbIndex);
    Redraw();
}

void PopupWindowHint::OnClickClose() {
    PlaySE_Cancel();
    GameInputManager::RemoveInputData(m_InputCheck.get());
    for (HintTabPage& page : m_PageList) {
        page.RemoveInputData();
        HintManager::SetPopupState(page.State());
    }
    Answer(eRESULT::OK);
}

}  // namespace Popup
