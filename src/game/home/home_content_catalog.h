#pragma once

#include <optional>
#include <span>

#include "catalogue/ids.h"
#include "engine/base/maths.h"
#include "game/home/home_content_catalog_types.h"
#include "game/menu/menu_types.h"
#include "game/unlocks/achievement_info.h"

// What can be tapped in the home room: where it leads, its new mark, its touch area and its tutorial.
namespace Home {

struct AchievementInfo_Home : Achievement::AchievementInfo {
    Achievement::eUnlockCategory unlockCategory;
    int orderTutorial;  // the lower, the earlier
};

namespace HomeContentCatalog {

// What a content does that leads to no page.
enum class ePageNoneType {
    None,
    BaitBowl,  // opens the bowl
    Action,    // the visitor on the spot does something
};

struct ContentInfo {
    eHomeContentID id;
    Page::PageID nextPage;
    Page::PageDefine::ChangeType changeType;
    HomeContentCatalog::ePageNoneType ePageNoneType;
};

struct ContentData {
    ContentInfo contentInfo;
    std::optional<engine::Vector3> posNewMark;  // in the world; none: it never has a mark
    AchievementInfo_Home achievementInfo;
    // Takes the touches: a collider of its own, or a button of the menu.
    kvatRsrc::RsrcTemplate::eID prfColliderID;
    Menu::MenuButtonManager::MainMenuType menuID = Menu::MenuButtonManager::MainMenuType::None;
};

std::span<const ContentData> Contents();  // by eHomeContentID
const ContentInfo& GetContentInfo(eHomeContentID id);
const AchievementInfo_Home* GetHomeAchievementInfo(eHomeContentID id);  // none for no content

}  // namespace HomeContentCatalog

}  // namespace Home
