#pragma once

#include "game/items/medal_types.h"

// The game's money: medals.
namespace Game::Common::Medal::MedalManager {

int GetMedalCnt();
void AddMedalCnt(int cnt, bool isSave = true);  // never above the most
void SubMedalCnt(int cnt, bool isSave);         // never below 0

}  // namespace Game::Common::Medal::MedalManager
