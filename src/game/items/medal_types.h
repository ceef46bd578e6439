#pragma once

namespace Game::Common::Medal::MedalManager {

inline constexpr int MedalCntMax = 999;  // that AddMedalCnt leads to

}  // namespace Game::Common::Medal::MedalManager
