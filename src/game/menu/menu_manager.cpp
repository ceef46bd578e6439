#include "game/menu/menu_manager.h"

#include <vector>

#include "catalogue/rsrc_wav.h"
#include "engine/base/run_static.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/menu/menu_button_manager.h"
#include "game/menu/menu_tv_controller.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/sound/sound_manager.h"

namespace Menu::MenuManager {

using MenuButtonManager::IsTouch;
using MenuButtonManager::MainMenuType;
using MenuButtonManager::SubMenuType;
using Popup::PopupWindowManager::eKIND;
using Popup::PopupWindowManager::eRESULT;
using Popup::PopupWindowManager::GetResult;

namespace {

enum class CtrlStatus {
    Idle,
    OpenMainMenu,   // what a button of the bar has opened
    DeploySubMenu,  // the menu is unfolded
    OpenSubMenu,    // what a button of the menu has opened
    WaitTransferInput,
    WaitSubTransferInput,
    WaitTransferResult,
};
enum class OpenMainMenuPrm { None, OpenOption, OpenTV };

struct State {
    CtrlStatus _ctrlStatus = CtrlStatus::Idle;
    OpenMainMenuPrm _openMaimMenuPrm = OpenMainMenuPrm::None;
    eKIND _openPopupKind = eKIND::NONE;
    eKIND _transgerResPopupID = eKIND::NONE;
    std::vector<engine::Callback<void(MenuEvent)>> _menuEvHandlers;
    engine::Owned<MenuTVController> _tvCtrl = engine::Make<MenuTVController>();
};
engine::RunStatic<State> s_state;

void PlaySelect() {
    SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000seselitem);
}

void OpenPopup(eKIND kind) {
    s_state->_openPopupKind = kind;
    Popup::PopupWindowManager::Show(kind);
}

void NoticeEvent(MenuEvent event) {
    for (std::size_t i = 0; i < s_state->_menuEvHandlers.size(); ++i) {
        s_state->_menuEvHandlers[i](event);
    }
}

void OpenSubMenu() {
    PlaySelect();
    MenuButtonManager::ReqOpenSubMenu();
    NoticeEvent(MenuEvent::SubMenuOpen);
    s_state->_ctrlStatus = CtrlStatus::DeploySubMenu;
}

void CloseSubMenu() {
    PlaySelect();
    MenuButtonManager::ReqCloseSubMenu();
    NoticeEvent(MenuEvent::SubMenuClose);
    s_state->_ctrlStatus = CtrlStatus::Idle;
}

void WatchMainMenu() {
    if (IsTouch(MainMenuType::Menu)) {
        OpenSubMenu();
    } else if (IsTouch(MainMenuType::Option)) {
        OpenPopup(eKIND::OPTION);
        s_state->_ctrlStatus = CtrlStatus::OpenMainMenu;
        s_state->_openMaimMenuPrm = OpenMainMenuPrm::OpenOption;
    } else if (IsTouch(MainMenuType::TV)) {
        s_state->_tvCtrl->StartDrct();
        s_state->_ctrlStatus = CtrlStatus::OpenMainMenu;
        s_state->_openMaimMenuPrm = OpenMainMenuPrm::OpenTV;
    }
}

void WatchSubMenu() {
    if (IsTouch(MainMenuType::Menu) || MenuButtonManager::IsTouchSubMenuMask()) {
        CloseSubMenu();
    }
    if (IsTouch(SubMenuType::Option)) {
        OpenPopup(eKIND::OPTION);
        s_state->_ctrlStatus = CtrlStatus::OpenSubMenu;
    }
    if (IsTouch(SubMenuType::Topics)) {
        OpenPopup(eKIND::NEWS);
        s_state->_ctrlStatus = CtrlStatus::OpenSubMenu;
    }
}

// What the popup was opened for goes on here, unless its answer asks for the transfer code.
void WaitForPopup(CtrlStatus next, CtrlStatus transfer) {
    const eRESULT result = GetResult(s_state->_openPopupKind);
    if (result == eRESULT::EXEC) {
        return;
    }
    s_state->_openPopupKind = eKIND::NONE;
    s_state->_openMaimMenuPrm = OpenMainMenuPrm::None;
    s_state->_ctrlStatus = next;
    if (result == eRESULT::TRANSFER_INPUT) {
        OpenPopup(eKIND::TRANSFER_INPUT);
        s_state->_ctrlStatus = transfer;
    }
}

void WaitForMainMenu() {
    if (s_state->_openMaimMenuPrm == OpenMainMenuPrm::OpenOption) {
        WaitForPopup(CtrlStatus::Idle, CtrlStatus::WaitTransferInput);
    } else if (s_state->_tvCtrl->GetCtrlStatus() == MenuTVController::CtrlStatus::NotWork) {
        s_state->_openMaimMenuPrm = OpenMainMenuPrm::None;
        s_state->_ctrlStatus = CtrlStatus::Idle;
    }
}

// Tells how the transfer went. Only the bar waits until the player has read it.
void WaitForTransfer() {
    const bool is_sub_menu = s_state->_ctrlStatus == CtrlStatus::WaitSubTransferInput;
    const eRESULT result = GetResult(eKIND::TRANSFER_INPUT);
    if (result == eRESULT::EXEC) {
        return;
    }
    s_state->_openPopupKind = eKIND::NONE;
    s_state->_ctrlStatus = is_sub_menu ? CtrlStatus::DeploySubMenu : CtrlStatus::Idle;
    if (result != eRESULT::TRANSFER_RESUT_SUCC && result != eRESULT::TRANSFER_RESUT_MISS) {
        return;
    }
    const eKIND answer =
        result == eRESULT::TRANSFER_RESUT_SUCC ? eKIND::TRANSFER_RESULT_SUCC : eKIND::TRANSFER_RESULT_MISS;
    Popup::PopupWindowManager::Show(answer);
    if (!is_sub_menu) {
        s_state->_transgerResPopupID = answer;
        s_state->_ctrlStatus = CtrlStatus::WaitTransferResult;
    }
}

}  // namespace

void Initialize() {
    *s_state = {};
}

void GameUpdate() {
    switch (s_state->_ctrlStatus) {
        case CtrlStatus::Idle:
            WatchMainMenu();
            break;
        case CtrlStatus::OpenMainMenu:
            WaitForMainMenu();
            break;
        case CtrlStatus::DeploySubMenu:
            WatchSubMenu();
            break;
        case CtrlStatus::OpenSubMenu:
            WaitForPopup(CtrlStatus::DeploySubMenu, CtrlStatus::WaitSubTransferInput);
            break;
        case CtrlStatus::WaitTransferInput:
        case CtrlStatus::WaitSubTransferInput:
            WaitForTransfer();
            break;
        case CtrlStatus::WaitTransferResult:
            if (GetResult(s_state->_transgerResPopupID) == eRESULT::OK) {
                s_state->_transgerResPopupID = eKIND::NONE;
                s_state->_ctrlStatus = CtrlStatus::Idle;
            }
            break;
    }
    s_state->_tvCtrl->GameUpdate();
}

void SetUpForPage(Page::PageID page, engine::Callback<void(MenuEvent)> evHandler) {
    MenuButtonManager::Setup(page);
    if (evHandler) {
        s_state->_menuEvHandlers.push_back(std::move(evHandler));
    }
}

void CleanUp() {
    MenuButtonManager::CleanUp();
    s_state->_ctrlStatus = CtrlStatus::Idle;
    s_state->_menuEvHandlers.clear();
}

bool IsIdle() {
    return s_state->_ctrlStatus == CtrlStatus::Idle;
}

}  // namespace Menu::MenuManager
