#pragma once

#include "engine/base/callback.h"
#include "game/system/pages/page_define.h"

// What the menu's buttons open.
namespace Menu::MenuManager {

enum class MenuEvent { SubMenuOpen, SubMenuClose };

inline void Initialize() {}
inline void GameUpdate() {}

inline void SetUpForPage(Page::PageID /*page*/, engine::Callback<void(MenuEvent)> /*evHandler*/) {}
inline void CleanUp() {}
inline bool IsIdle() {
    return true;
}

}  // namespace Menu::MenuManager
