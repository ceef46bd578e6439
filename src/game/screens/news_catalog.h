#pragma once

// The game's news.
namespace News::NewsCatalog {

inline void RequestAchievementOpen() {}  // of everything that is listed

}  // namespace News::NewsCatalog
