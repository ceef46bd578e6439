#pragma once

// Darkens what lies behind a popup, a menu or a lesson.
namespace Game::Common::BlackPanel::BlackPanelManager {

inline void Initialize() {}
inline void RegistReqLoadResources() {}
inline void GameUpdate() {}

}  // namespace Game::Common::BlackPanel::BlackPanelManager
