#include "game/field/display/stage_views.h"

#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/approach/action_icon_manager.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/map/field_map.h"
#include "game/field/memo/fld_stg_memo_control.h"
#include "game/items/bar/item_selector.h"
#include "game/menu/menu_button_manager.h"
#include "game/menu/panels/stage_panels.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/input/game_input_manager.h"

namespace FldStg::Common {

using eCamCtrlMODE = FldStgCameraViewControl::eCamCtrlMODE;
using Map::MapViewEvent;
using MapPanel = PanelUI::PanelControl2D_Map;
using Menu::ChangeDrawStatusType;
using SystemFade::eFadeStatus;
namespace GameInputManager = Game::Common::GameInputManager;
namespace MenuButtonManager = Menu::MenuButtonManager;
namespace PopupWindowManager = Popup::PopupWindowManager;

namespace {

constexpr float kMemoFadeSec = 0.15f;

// Answers whether it was shown.
bool StopAndShow(scr_CharaBaseControl* character, bool is_shown) {
    if (character == nullptr) {
        return false;
    }
    const bool was_shown = character->object().IsActiveSelf();
    character->_MoveCtrlParamReset(false);
    character->object().SetActive(is_shown);
    return was_shown;
}

}  // namespace

StageView::StageView(FldStgMapControl* map) : map_(map) {}

void StageView::Begin() {
    step_ = Step::Start;
    PanelUI::PanelControl2D_Stage::GetInstance().Close(MapPanel::eControlType::Immediate);
    PanelUI::PanelControl2D_Tutrial::GetInstance().Close(MapPanel::eControlType::Immediate);
}

bool StageView::Update() {
    EachFrame();
    const eFadeStatus fade = fade_.GetFadeStatus();
    const bool is_dark = fade == eFadeStatus::FadeOutHOLD;
    const bool is_clear = fade == eFadeStatus::FadeInEND || fade == eFadeStatus::None;
    if (step_ == Step::Start) {
        fade_.KickFadeOut();
        TakeField();
        step_ = Step::FadingOut;
    } else if (step_ == Step::FadingOut && is_dark) {
        ShowView();
        fade_.KickFadeIn();
        step_ = Step::FadingIn;
    } else if (step_ == Step::FadingIn && is_clear) {
        OnViewSeen();
        step_ = Step::Browsing;
    } else if (step_ == Step::Browsing && Browse()) {
        fade_.KickFadeOut();
        step_ = Step::FadingOutAgain;
    } else if (step_ == Step::FadingOutAgain && is_dark) {
        ShowField();
        fade_.KickFadeIn();
        step_ = Step::FadingInAgain;
    } else if (step_ == Step::FadingInAgain && is_clear) {
        GiveFieldBack();
        return true;
    }
    return false;
}

void StageView::SetFieldInterfaceVisible(bool is_visible) const {
    map().m_ActionIconManager->SetAllEnable(is_visible);
    map().SetItemSelectorVisible(is_visible);
}

// --- The map

void MapView::Open(Listener onMapViewEvent, bool enableMenu) {
    m_OnMapViewEvent = std::move(onMapViewEvent);
    m_IsEnableMapMenu = enableMenu;
    Begin();
    if (!enableMenu || map().m_NowActiveFloatingCtrl->IsInEvent()) {
        MenuButtonManager::Hide(ChangeDrawStatusType::Fade);
    }
}

void MapView::EachFrame() {
    Item::ItemSelector::GetInstance().CallUpdate();
    MapPanel::GetInstance().GameUpdate();
}

void MapView::TakeField() {
    m_IsReqCloseFieldMap = false;
    map().m_NowActiveFloatingCtrl->_ReqFieldCtrlEventStart();
}

void MapView::ShowView() {
    map().m_NowActiveFloatingCtrl->ReqActiveReleaseOnFldCamMapFixed();
    map().m_FldStgCamViewCtrl->ReqChangeCamCtrlMode(eCamCtrlMODE::FldMapFixed);
    SetFieldInterfaceVisible(false);
    m_WasGirlShown = StopAndShow(map().m_ControlTargetCharaCtrl.get(), false);
    m_WasPartnerShown = StopAndShow(map().m_ControlTargetPartnerCtrl.get(), false);
    ShowMenu();
    map().fieldMap().SetEnable(true);
    map().fieldMap().SetIconActive(MapPanel::GetInstance().GetPanelInputStatus(MapPanel::Info));
    map().m_FldStgCamViewCtrl->m_AtachCameraCtrl->Obj()->SetParent(nullptr);  // the area is hidden now
    m_OnMapViewEvent(MapViewEvent::OnEndToViewFadeOut);
}

void MapView::ShowMenu() const {
    MapPanel& panel = MapPanel::GetInstance();
    if (!m_IsEnableMapMenu) {
        MenuButtonManager::Hide(ChangeDrawStatusType::Fade);
        panel.Close(MapPanel::eControlType::Immediate);
        return;
    }
    if (!map().m_TutrialCtrl.IsRunning()) {
        MenuButtonManager::Show(ChangeDrawStatusType::Fade);
    }
    panel.Open(map()._LocalGetAdsBoxStates());
}

bool MapView::Browse() {
    MapPanel& panel = MapPanel::GetInstance();
    const std::uint32_t pushed = panel.GetPanelInputData();
    if ((pushed & PanelUI::Bit(MapPanel::Info)) != 0) {
        map().fieldMap().SetIconActive(panel.GetPanelInputStatus(MapPanel::Info));
    }
    const bool is_wanted = std::exchange(m_IsReqCloseFieldMap, false) || (pushed & PanelUI::Bit(MapPanel::Map)) != 0;
    const bool is_lesson_open =
        PopupWindowManager::GetResult(PopupWindowManager::eKIND::STAGE_TUTO14) == PopupWindowManager::eRESULT::EXEC;
    if (!is_wanted || is_lesson_open) {
        return false;
    }
    panel.Close();
    return true;
}

void MapView::ShowField() {
    map().m_FldStgCamViewCtrl->ReqChangeCamCtrlMode(eCamCtrlMODE::FldStgTargetQV);
    SetFieldInterfaceVisible(true);
    StopAndShow(map().m_ControlTargetCharaCtrl.get(), m_WasGirlShown);
    StopAndShow(map().m_ControlTargetPartnerCtrl.get(), m_WasPartnerShown);
    map().m_NowActiveFloatingCtrl->ReqResettingOnBackFromMapView();
    map().fieldMap().SetEnable(false);
    map().m_NowActiveFloatingCtrl->TakeInCamera();
    m_OnMapViewEvent(MapViewEvent::OnEndFromViewFadeOut);
}

void MapView::GiveFieldBack() {
    map().m_NowActiveFloatingCtrl->_ReqFieldCtrlEventFinish();
    std::exchange(m_OnMapViewEvent, nullptr)(MapViewEvent::OnEndFromViewFadeIn);
}

// --- The memo

MemoView::MemoView(FldStgMapControl* map, Memo::FldStgMemoControl* memo) : StageView(map), m_memoCtrl(memo) {
    fade_.SetFadeTime(kMemoFadeSec);
}

void MemoView::Open() {
    Begin();
    MenuButtonManager::Hide(ChangeDrawStatusType::Fade);
    map().ReqHideFloatingName();
    Mask();
}

void MemoView::EachFrame() {
    MapPanel::GetInstance().GameUpdate();
}

void MemoView::TakeField() {
    map().m_NowActiveFloatingCtrl->_ReqFieldCtrlMemoStart();
}

void MemoView::ShowView() {
    SetFieldInterfaceVisible(false);
    m_memoCtrl->MemoOpen();
}

bool MemoView::Browse() {
    m_memoCtrl->MemoUpdate();
    if (!m_memoCtrl->CheckIsFinish() && !GameInputManager::HasPlayerLeft()) {
        return false;
    }
    Mask();
    return true;
}

void MemoView::ShowField() {
    SetFieldInterfaceVisible(true);
    m_memoCtrl->MemoClose();
}

void MemoView::GiveFieldBack() {
    map().m_NowActiveFloatingCtrl->_ReqFieldCtrlMemoFinish();
    Unmask();
}

void MemoView::Mask() {
    m_fullMask = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::BLACK_CURTAIN);
}

void MemoView::Unmask() {
    GameInputManager::RemoveInputData(m_fullMask.get());
}

}  // namespace FldStg::Common
