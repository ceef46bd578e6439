#pragma once

#include "game/popups/popup_types.h"
#include "game/system/pages/page_define.h"
#include "game/unlocks/achievement_types.h"

namespace Achievement {

// How the player hears of an unlock. Each catalogue adds what it needs to know of its own things.
struct AchievementInfo {
    bool useNotice = false;
    AchievementCatalog::eNoticeType noticeType = AchievementCatalog::eNoticeType::None;
    Page::PageID noticePage = Page::PageID::None;  // the page that gives the notice; None: at once

    // What noticeType Popup shows.
    Popup::PopupWindowManager::eKIND popupID{};
    Popup::PopupWindowManager::SetupDataPtr setupData = nullptr;
};

}  // namespace Achievement
