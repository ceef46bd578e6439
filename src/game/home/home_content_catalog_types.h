#pragma once

#include "game/unlocks/achievement_types.h"

namespace Home::HomeContentCatalog {

// What can be tapped in the home room.
enum class eHomeContentID {
    TutrialStage,
    BaitBowl,
    Clock,
    DollHouse,
    TravelBag,
    StampAlbum,
    VisitChara1,
    VisitChara2,
    VisitChara3,
    Gacha,
};
inline constexpr int ContentMax = 10;

// How a content is unlocked; none of them asks for a notice when that happens.
struct ContentUnlock {
    Achievement::eUnlockCategory unlockCategory;
    Achievement::AchievementCatalog::eNoticeType noticeType;
};

// By eHomeContentID.
inline constexpr ContentUnlock kContentUnlocks[ContentMax] = {
    {Achievement::eUnlockCategory::Default, Achievement::AchievementCatalog::eNoticeType::Tutorial},
    {Achievement::eUnlockCategory::Default, Achievement::AchievementCatalog::eNoticeType::Tutorial},
    {Achievement::eUnlockCategory::Default, Achievement::AchievementCatalog::eNoticeType::None},
    {Achievement::eUnlockCategory::Event, Achievement::AchievementCatalog::eNoticeType::None},
    {Achievement::eUnlockCategory::Default, Achievement::AchievementCatalog::eNoticeType::None},
    {Achievement::eUnlockCategory::Default, Achievement::AchievementCatalog::eNoticeType::None},
    {Achievement::eUnlockCategory::Default, Achievement::AchievementCatalog::eNoticeType::None},
    {Achievement::eUnlockCategory::Default, Achievement::AchievementCatalog::eNoticeType::None},
    {Achievement::eUnlockCategory::Default, Achievement::AchievementCatalog::eNoticeType::None},
    {Achievement::eUnlockCategory::Default, Achievement::AchievementCatalog::eNoticeType::Tutorial},
};

}  // namespace Home::HomeContentCatalog
