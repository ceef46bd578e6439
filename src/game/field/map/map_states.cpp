/*
 * Runs a stage as a state machine: each Update hands over to the one handler for m_Status, which
 * writes the next status once its condition holds. A start goes from Setuping through Start and
 * the camera limit to a fade wait, then to FieldPlaying. From there the panels' buttons open a
 * view or ask a question, and both lead back to FieldPlaying. ReqChangeFloating starts an area
 * change, which counts its own steps in m_ChangeStep and returns to play through a fade wait of
 * its own.
 */
#include "game/field/map/map_states.h"

#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/display/area_banner.h"
#include "game/field/display/stage_backdrop.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/map/progress_analytics.h"
#include "game/field/memo/fld_stg_memo_control.h"
#include "game/items/bar/item_selector.h"
#include "game/items/item_inventory_manager.h"
#include "game/menu/panels/stage_panels.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/analytics/analytics_base.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"

namespace FldStg::Common {

using PanelUI::Bit;
using Popup::PopupWindowManager::eKIND;
using Popup::PopupWindowManager::eRESULT;
using StagePanel = PanelUI::PanelControl2D_Stage;
using TutorialPanel = PanelUI::PanelControl2D_Tutrial;
using SystemFade::eFadeStatus;
namespace PopupWindowManager = Popup::PopupWindowManager;

MapStates::MapStates(FldStgMapControl* map, Memo::FldStgMemoControl* memo)
    : m_Map(map), m_MapView(map), m_MemoView(map, memo) {}

bool MapStates::HasMenu() const {
    return m_Status == eCtrlSTATUS::FieldOrder_StartFadeWait || m_Status == eCtrlSTATUS::FieldOrder_ChageFadeWait ||
           m_Status == eCtrlSTATUS::FieldPlaying;
}

void MapStates::Update() {
    switch (m_Status) {
        case eCtrlSTATUS::Setuping:
            return WaitForFirstArea();
        case eCtrlSTATUS::Start:
            return StartPlay();
        case eCtrlSTATUS::FieldOrder_StartFadeWaitSetCamLimit:  // the camera has its angle by now
            map().SetCameraLimit();
            m_Status = eCtrlSTATUS::FieldOrder_StartFadeWait;
            return;
        case eCtrlSTATUS::FieldOrder_StartFadeWait:
            // The opening fade is run elsewhere and reported through EndStartFade, whereas the
            // fade of an area change belongs to m_FadeCtrl and can be asked directly.
            return BeginFreeRun(m_IsEndStartFade);
        case eCtrlSTATUS::FieldOrder_ChageFadeWait:
            return BeginFreeRun(m_FadeCtrl.GetFadeStatus() == eFadeStatus::None);
        case eCtrlSTATUS::FieldPlaying:
            return Play();
        case eCtrlSTATUS::ConfirmFieldGimickReset:
            return WaitForResetAnswer();
        case eCtrlSTATUS::MapView:
            return Show(m_MapView);
        case eCtrlSTATUS::MemoView:
            return Show(m_MemoView);
        case eCtrlSTATUS::ChangeFloating:
            return ChangeArea();
        case eCtrlSTATUS::TutrialSkipPopup:
            return WaitForSkipAnswer();
        case eCtrlSTATUS::TutrialAftSelSkipPopup:
            return WaitForSkipNotice();
    }
}

// --- The start

void MapStates::WaitForFirstArea() {
    // Until the start is done, Change() names the first area as the one to come; StartPlay clears
    // it again through ForgetChange.
    m_Change.area = map().StartArea().id();
    if (map().StartArea().IsSetUped()) {
        m_Status = eCtrlSTATUS::Start;
    }
}

void MapStates::StartPlay() {
    const Map::FldStgMapStartUpPrm& start = map().m_StartUpPrm;
    // A resumed play with a stored point passes that point and false. A new play, or a resumed one
    // with NONE, passes A and true, so a stored A and the default A differ in the last argument.
    const bool is_at_point = start._IsResumePlay && start._StartInApPointId != eAreaPointID::NONE;
    // The status is written before the area is started, because the start may itself call
    // ReqChangeFloating. Written afterwards, it would wipe out that request.
    m_Status = eCtrlSTATUS::FieldOrder_StartFadeWaitSetCamLimit;
    map().m_FldStgCamViewCtrl->ReqChangeCamCtrlMode(FldStgCameraViewControl::eCamCtrlMODE::FldStgTargetQV);
    if (start._IsResumePlay) {
        map()._ReqSetJoinPartnerCatActive(start._IsPartnerJoin);
    }
    map()._ReqChangeActiveFloatingTarget(map().StartArea().id(),
                                         is_at_point ? start._StartInApPointId : eAreaPointID::A, !is_at_point);
    ForgetChange();
    map().m_Analytics->SetAnalyticsList();
    Item::ItemSelector::GetInstance().Open(Item::ItemInventoryManager::GetInventoryList());
    // The stage's music is started here just when the first area names none of its own.
    if (!IsSomething(map().StartArea().Music())) {
        map().PlayBGM();
    }
}

void MapStates::BeginFreeRun(bool is_uncovered) {
    // The fade and the backdrop finish independently, so this is tried at each update until both
    // are done. Until then the effects stay as they are and no panel button is read.
    if (is_uncovered && map().m_Backdrop->IsReady()) {
        map().SetCameraLimit();
        map().m_NowActiveFloatingCtrl->_StartUpFadeInEnd();
        Game::Common::ScreenEffectManager::SetVisible(true);
        m_Status = eCtrlSTATUS::FieldPlaying;
    }
}

// --- Play, and what the panels' buttons do

void MapStates::Play() {
    Item::ItemSelector::GetInstance().CallUpdate();
    map().m_memoCtrl->MemoUpdate();
    const std::uint32_t pushed = StagePanel::GetInstance().GetPanelInputData();
    const bool skips = (TutorialPanel::GetInstance().GetPanelInputData() & Bit(TutorialPanel::Skip)) != 0;
    // At most one button is obeyed per update, in the order map, memo, reset, skip. If Map and
    // Memo are pushed together, the map opens and the memo push is dropped. Skip also needs the
    // girl to be standing.
    if ((pushed & Bit(StagePanel::Map)) != 0) {
        ReqOpenFieldMap(m_ReqOnMapViewEvent, true);
    } else if ((pushed & Bit(StagePanel::Memo)) != 0) {
        m_MemoView.Open();
        m_Status = eCtrlSTATUS::MemoView;
    } else if ((pushed & Bit(StagePanel::Reset)) != 0) {
        Ask(eKIND::QUESTION_RESET, eCtrlSTATUS::ConfirmFieldGimickReset);
    } else if (skips && map().m_ControlTargetCharaCtrl->IsStanding()) {
        Ask(eKIND::STAGE_TUTO_IS_SKIP, eCtrlSTATUS::TutrialSkipPopup);
    }
}

void MapStates::ReqOpenFieldMap(Common::MapView::Listener onMapViewEvent, bool enableMenu) {
    m_MapView.Open(std::move(onMapViewEvent), enableMenu);
    // A listener set in advance serves one opening at most: it is dropped here even if the caller
    // brought another.
    m_ReqOnMapViewEvent = nullptr;
    m_Status = eCtrlSTATUS::MapView;
}

void MapStates::Show(StageView& view) {
    // A view returns true when it is through; until then the status stays and play stands still.
    if (view.Update()) {
        m_Status = eCtrlSTATUS::FieldPlaying;
    }
}

void MapStates::Ask(eKIND popup, eCtrlSTATUS waiting) {
    // The girl stays stopped until PlayOn, so each way out of a question has to end there. A
    // second question may follow directly, as after the skip answer, without letting her go in
    // between.
    map().m_NowActiveFloatingCtrl->m_IsFreeRunCancel = true;
    PopupWindowManager::Show(popup);
    m_Status = waiting;
}

void MapStates::PlayOn() {
    map().m_NowActiveFloatingCtrl->m_IsFreeRunCancel = false;
    m_Status = eCtrlSTATUS::FieldPlaying;
}

void MapStates::WaitForResetAnswer() {
    const eRESULT answer = PopupWindowManager::GetResult(eKIND::QUESTION_RESET);
    // With any other result the popup is still waiting, and the same question is looked at again
    // at the next update.
    if (answer == eRESULT::OK || answer == eRESULT::CANCEL) {
        PlayOn();
    }
    if (answer == eRESULT::OK) {
        // Comes after PlayOn, so the reset begins with the girl free and the status back at
        // FieldPlaying.
        StagePanel::GetInstance().PushRESET();
    }
}

void MapStates::WaitForSkipAnswer() {
    const eRESULT answer = PopupWindowManager::GetResult(eKIND::STAGE_TUTO_IS_SKIP);
    if (answer == eRESULT::OK) {
        Ask(eKIND::STAGE_TUTO_AFT_SEL_SKIP, eCtrlSTATUS::TutrialAftSelSkipPopup);
    } else if (answer == eRESULT::CANCEL) {
        PlayOn();
    }
}

void MapStates::WaitForSkipNotice() {
    if (PopupWindowManager::GetResult(eKIND::STAGE_TUTO_AFT_SEL_SKIP) == eRESULT::OK) {
        PlayOn();
        map()._SetMapClear();
        Analytics::AnalyticsBase::AnalyticsEvent(Analytics::AnalyticsBase::AnalyticsID::tutrial_skip);
    }
}

// --- From one area to another

void MapStates::ReqChangeFloating(const Map::FloatingChange& change) {
    m_Change = change;
    // Every request starts again from the first step, whatever the status was, and replaces the
    // target of a change under way.
    m_ChangeStep = eChangeFloatingCtrlPrm::StartFadeout;
    m_Status = eCtrlSTATUS::ChangeFloating;
}

void MapStates::ChangeArea() {
    switch (m_ChangeStep) {
        case eChangeFloatingCtrlPrm::StartFadeout:
            return CoverArea();
        case eChangeFloatingCtrlPrm::FadeOuting:
            return LeaveAreaWhenNextIsReady();
        case eChangeFloatingCtrlPrm::StartFadeIn:
            return EnterArea();
    }
}

void MapStates::CoverArea() {
    // When the screen is dark already, the fade is just made ready to open again. Either way the
    // next step waits for FadeOutHOLD.
    m_Change.is_dark_already ? m_FadeCtrl.ReadyFadeIn() : m_FadeCtrl.KickFadeOut();
    map().m_NowActiveFloatingCtrl->CallOnChageFloating();
    if (!m_IsReqAdsOnChangeFloating && !m_Change.is_without_banner) {
        map().banner().ReqShow(FldStgFloatingNameCtrl::Type::ChangeFloating, m_Change.area);
    }
    m_ChangeStep = eChangeFloatingCtrlPrm::FadeOuting;
}

void MapStates::LeaveAreaWhenNextIsReady() {
    FldStgFloatingControl& next = map().GetFldStgFloatingControl(m_Change.area);
    // The order of the conditions matters: PrepareStep isn't called before the screen is fully
    // covered. The old area is kept until the next one is ready, so there is always an area to be
    // active.
    if (m_FadeCtrl.GetFadeStatus() == eFadeStatus::FadeOutHOLD && next.PrepareStep()) {
        map().ActiveReleaseNowActiveFloating(next.Music());
        // The request for ads holds for one change and has done its work by now, which was to keep
        // the banner away.
        m_IsReqAdsOnChangeFloating = false;
        m_ChangeStep = eChangeFloatingCtrlPrm::StartFadeIn;
    }
}

void MapStates::EnterArea() {
    // As in StartPlay, this has to come before the area starts, or a change that the new area asks
    // for would be lost.
    m_Status = eCtrlSTATUS::FieldOrder_ChageFadeWait;
    map()._ReqChangeActiveFloatingTarget(m_Change.area, m_Change.point, false);
    ForgetChange();
    map().m_Analytics->SetAnalyticsData(map().GetStageID());
    map().SetCameraLimit();
    m_FadeCtrl.KickFadeIn();
}

// Unless the area that has just started sends her on.
void MapStates::ForgetChange() {
    // Both callers have just set another status, so ChangeFloating can only mean a new request
    // made during the start. Its target must survive; otherwise the empty area shows that no
    // change is pending.
    if (m_Status != eCtrlSTATUS::ChangeFloating) {
        m_Change.area = {};
    }
}

}  // namespace FldStg::Common
