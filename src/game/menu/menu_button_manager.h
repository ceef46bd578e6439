#pragma once

#include "engine/base/enum_key.h"
#include "game/menu/menu_object.h"
#include "game/menu/menu_types.h"
#include "game/system/pages/page_define.h"

// The bar of buttons that stays on the screen over a page: what it holds, what is touched, and the menu's own buttons,
// which unfold below it. MenuManager does what the buttons are for; a page asks for those that lead elsewhere:
//
//     if (MenuButtonManager::IsTouch(MainMenuType::Gacha)) { ... }

namespace Menu::MenuButtonManager {

using Menu::ChangeDrawStatusType;

void Initialize();
void RegistReqLoadResources();

void Setup(Page::PageID page);  // pages that aren't known have no bar
void CleanUp();                 // the buttons go with their page

void GameEarlyUpdate();
void GameUpdate();

void Show(ChangeDrawStatusType type);
void Hide(ChangeDrawStatusType type);

// Of MainMenuType or SubMenuType; buttons that the bar doesn't have are never touched.
bool IsTouch(engine::EnumKey type);
void SetFunctionMask(engine::EnumKey type, bool flag, bool colorMask);  // true: it takes touches and does nothing
inline void DisableFunction(engine::EnumKey type, bool colorMask) {
    SetFunctionMask(type, true, colorMask);
}
inline void EnableFunction(engine::EnumKey type) {
    SetFunctionMask(type, false, false);
}

void UpdateNewIcons();

void ReqOpenSubMenu();
void ReqCloseSubMenu();
bool IsTouchSubMenuMask();  // the player has touched something else than the open menu

}  // namespace Menu::MenuButtonManager
