#pragma once

#include "engine/base/callback.h"
#include "game/system/pages/page_define.h"

// What the menu bar's buttons do: options, news, data transfer, the TV's gift, and the menu's own buttons. A page puts
// its bar up and takes it down:
//
//     MenuManager::SetUpForPage(PageID::Home, Bind(this, &HomeController::OnMenu));
//     ...
//     MenuManager::CleanUp();

namespace Menu::MenuManager {

enum class MenuEvent { SubMenuOpen, SubMenuClose };

void Initialize();
void GameUpdate();

void SetUpForPage(Page::PageID page, engine::Callback<void(MenuEvent)> evHandler = nullptr);
void CleanUp();

bool IsIdle();  // nothing that the bar has opened is open

}  // namespace Menu::MenuManager
