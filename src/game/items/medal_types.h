#pragma once

namespace Game::Common::Medal::MedalManager {

inline constexpr int MedalCntMax = 999;  // that the player can have

}  // namespace Game::Common::Medal::MedalManager
