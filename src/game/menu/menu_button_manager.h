#pragma once

// The buttons of the menu bar.
namespace Menu::MenuButtonManager {

inline void Initialize() {}
inline void RegistReqLoadResources() {}
inline void GameEarlyUpdate() {}
inline void GameUpdate() {}
inline void UpdateNewIcons() {}

}  // namespace Menu::MenuButtonManager
