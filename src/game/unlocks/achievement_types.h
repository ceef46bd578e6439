#pragma once

// What every unlockable thing has: a status, a notice and the way it is unlocked.

namespace Achievement {

enum class eOpenStatus {
    LOCK,
    NEW,  // unlocked, but not yet looked at
    OPEN,
};

enum class eUnlockCategory { Default = 0, Event = 1, Shop = 2, NotRelease = 3 };

namespace AchievementCatalog {

enum class eNoticeType { None, NewMark, Popup, Tutorial };

}  // namespace AchievementCatalog

}  // namespace Achievement
