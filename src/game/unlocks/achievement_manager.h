#pragma once

#include <vector>

#include "game/field/stage_id.h"

// The registry of everything that is locked at first.
namespace Achievement::AchievementManager {

inline void Initialize() {}
inline bool IsInitialized() {
    return false;
}
inline void GameUpdate() {}

template <class T>
std::vector<T> GetUnlock() {
    return {};
}
inline void RequestAchievementOpen(eStageID /*stage*/) {}

}  // namespace Achievement::AchievementManager
