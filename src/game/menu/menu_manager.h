#pragma once

// What the menu's buttons open.
namespace Menu::MenuManager {

inline void Initialize() {}
inline void GameUpdate() {}

}  // namespace Menu::MenuManager
