#pragma once

// Pictures that lie over the whole screen for a while.
namespace Game::Common::ScreenEffectManager {

inline void Initialize() {}
inline void GameUpdate() {}

}  // namespace Game::Common::ScreenEffectManager
