#include "game/field/display/stage_menu.h"

#include "game/characters/scr_chara_base_control.h"
#include "game/field/display/area_banner.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/menu/menu_button_manager.h"
#include "game/menu/panels/stage_panels.h"
#include "game/system/stage_id.h"
#include "game/zoom/zoom_window_control.h"

namespace FldStg::Common {

using enum StageMenu::MenuViewType;
using Level = StageMenu::Level;
using Wish = StageMenu::Wish;
using eMode = FldStgFloatingControl::eFieldCtrlMODE;
using eMoveMode = scr_CharaBaseControl::eMoveCtrlMode;
using Menu::MenuButtonManager::MainMenuType;
using StagePanel = PanelUI::PanelControl2D_Stage;
using TutorialPanel = PanelUI::PanelControl2D_Tutrial;
namespace MenuButtonManager = Menu::MenuButtonManager;

namespace {

bool ReturnsAtOnce(Zoom::ZoomContentBase* content) {
    auto* returning = dynamic_cast<Zoom::IZoomContentInputReturn*>(content);
    return returning != nullptr && returning->ReturnActionStart() == Zoom::eReturnAction::Immediate;
}

// None wherever the menu is to be hidden.
std::optional<Level> LevelInCloseUp() {
    using enum Zoom::eZoomWindowStatus;
    const Zoom::ZoomWindowControl& window = Zoom::ZoomWindowControl::GetInstance();
    const Zoom::eZoomContentStatus content = window.CheckStatusCurrentContent();
    const bool is_at_rest =
        content == Zoom::eZoomContentStatus::Running || content == Zoom::eZoomContentStatus::Completed;
    switch (window.ZoomWindowStatus()) {
        case Closed:
        case Suspend:
        case CancelSequence:
            return Level::CloseUp;
        case ResetSequence:
            return Level::Busy;
        case Opened:
            return is_at_rest ? std::optional(Level::CloseUp) : std::nullopt;
        case ReturnSequence:
            return is_at_rest && ReturnsAtOnce(window.CurrentContent()) ? std::optional(Level::CloseUp) : std::nullopt;
        default:
            return std::nullopt;
    }
}

std::optional<Level> LevelOnField(const FldStgMapControl& map) {
    const scr_CharaBaseControl& girl = *map.m_ControlTargetCharaCtrl;
    const int arrival = map.m_NowActiveFloatingCtrl->m_i_MoveObjAppPointEndTriger;
    if ((arrival & FldStgFloatingControl::kWithoutWalking) == 0 &&
        (arrival == FldStgFloatingControl::kArrived || girl.m_MoveCtrlMode() == eMoveMode::MoveObjApproachPoint)) {
        return Level::Busy;
    }
    const bool is_at_rest = girl.m_MoveCtrlMode() == eMoveMode::UserFreeRun && !girl.m_IsActionNow() &&
                            girl.IsStanding() && girl.m_GetMoveCtrlQuatAttitudeDiffAngle() == 0.0f;
    return is_at_rest ? std::optional(Level::Free) : std::nullopt;
}

StageMenu::MenuViewType ViewInLesson(FldStgTutrialCtrl::TutrilaStep step) {
    using enum FldStgTutrialCtrl::TutrilaStep;
    return step == _xx_None ? ShowAll : step == _11_FieldMap ? ShowMapOnly : Hide;
}

Wish WishOf(const FldStgMapControl& map) {
    const FldStgFloatingControl& area = *map.ShownArea();
    std::optional<Level> level;
    if (area.m_FieldCtrlMode() == eMode::ExecZoomContent) {
        level = LevelInCloseUp();
    } else if (area.m_FieldCtrlMode() == eMode::FreeRun && !area.m_IsFreeRunCancel) {
        level = LevelOnField(map);
    }
    if (!level) {
        return {};
    }
    return {.view = area.IsOnFieldMap() ? ViewInLesson(map.m_TutrialCtrl._NowStep()) : HideMapOnly,
            .level = level,
            .shows_skip = map.m_TutrialCtrl.IsRunning()};
}

void Enable(MainMenuType button, bool is_enabled) {
    is_enabled ? MenuButtonManager::EnableFunction(button) : MenuButtonManager::DisableFunction(button, true);
}

void Enable(PanelUI::PanelControl2D& panel, int icon, bool is_enabled) {
    is_enabled ? panel.ReSetEnableMask(icon) : panel.SetEnableMask(icon);
}

void Show(PanelUI::PanelControl2D& panel, int icon, bool is_shown) {
    is_shown ? panel.ReSetDispMask(icon) : panel.SetDispMask(icon);
}

// One that is on its way in or out gets there first.
void OpenOrClose(PanelUI::PanelControl2D& panel, bool is_open) {
    if (is_open && panel.IsPanelClose()) {
        panel.Open();
    } else if (!is_open && panel.IsPanelOperable()) {
        panel.Close();
    }
}

}  // namespace

void StageMenu::UpdateStageMenu(FldStgMapControl& map) {
    const Wish wish = WishOf(map);
    const Level now = wish.level.value_or(Level::Free);
    // What is switched off goes at once, and comes back a frame later.
    const Level level = now != Level::Free ? now : m_LastWish.level.value_or(Level::Free);
    m_IsFreeToLeave = wish.level == Level::Free && (m_MainMenuFuncMask & Map::kMainMenuMenu) == 0;
    m_NowStageMenuViewType = ViewFor(wish);
    m_LastWish = wish;

    SetMenuBar(level, map.GetStageID() != eStageID::Tutrial);
    SetStagePanel(level, map.banner().IsShow());
    SetTutorialPanel(level, wish.shows_skip);
    StagePanel::GetInstance().GameUpdate();
    TutorialPanel::GetInstance().GameUpdate();
}

StageMenu::MenuViewType StageMenu::ViewFor(const Wish& wish) const {
    const bool is_at_once = m_LastWish.view == None || wish.view == Hide || wish.view == HideMapOnly ||
                            m_NowStageMenuViewType == ShowAll || m_NowStageMenuViewType == ShowMapOnly;
    return is_at_once ? wish.view : m_LastWish.view;
}

void StageMenu::SetMenuBar(Level level, bool has_hints) const {
    if (m_NowStageMenuViewType == Hide || m_NowStageMenuViewType == ShowMapOnly) {
        MenuButtonManager::Hide(Menu::ChangeDrawStatusType::Fade);
        return;
    }
    MenuButtonManager::Show(Menu::ChangeDrawStatusType::Fade);
    if (m_MainMenuFuncMask == 0) {
        Enable(MainMenuType::Menu, level == Level::Free);
        Enable(MainMenuType::Hint, has_hints && level != Level::Busy);
    }
    if ((m_MainMenuFuncMask & Map::kMainMenuMenu) != 0) {
        Enable(MainMenuType::Menu, false);
    }
    if ((m_MainMenuFuncMask & Map::kMainMenuHint) != 0) {
        Enable(MainMenuType::Hint, false);
    }
}

void StageMenu::SetStagePanel(Level level, bool is_banner_shown) const {
    StagePanel& panel = StagePanel::GetInstance();
    if (m_NowStageMenuViewType == Hide) {
        OpenOrClose(panel, false);
        return;
    }
    if (m_StageMenuFuncMask == 0) {
        Show(panel, StagePanel::Reset, level == Level::Free && !is_banner_shown);
        Enable(panel, StagePanel::Reset, true);
        Enable(panel, StagePanel::Map, level == Level::Free);
        Enable(panel, StagePanel::Memo, level != Level::Busy);
        if (level == Level::Free) {
            Show(panel, StagePanel::Map, true);
            Show(panel, StagePanel::Memo, true);
        }
    }
    for (const int icon : {StagePanel::Map, StagePanel::Memo, StagePanel::Reset}) {
        if ((m_StageMenuFuncMask & PanelUI::Bit(icon)) != 0) {
            Enable(panel, icon, false);
        }
    }
    if (m_NowStageMenuViewType == HideMapOnly) {
        Show(panel, StagePanel::Map, false);
    } else if (m_NowStageMenuViewType == ShowMapOnly) {
        Show(panel, StagePanel::Reset, false);
        Show(panel, StagePanel::Memo, false);
    }
    OpenOrClose(panel, true);
}

void StageMenu::SetTutorialPanel(Level level, bool is_shown) const {
    TutorialPanel& panel = TutorialPanel::GetInstance();
    if (is_shown && m_StageMenuFuncMask == 0) {
        Enable(panel, TutorialPanel::Skip, level == Level::Free);
    } else if (is_shown && (m_StageMenuFuncMask & Map::kStageMenuMap) != 0) {
        Enable(panel, TutorialPanel::Skip, false);
    }
    OpenOrClose(panel, is_shown);
}

}  // namespace FldStg::Common
