#include "game/home/home_content_catalog.h"

#include "catalogue/rsrc_template.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"

namespace Home::HomeContentCatalog {

namespace {

using Achievement::AchievementCatalog::eNoticeType;
using Achievement::eUnlockCategory::Default;
using Achievement::eUnlockCategory::Event;
using Page::PageID;
using Page::PageDefine::ChangeType;
using Popup::PopupWindowManager::eKIND;
using Template = kvatRsrc::RsrcTemplate::eID;
using enum eHomeContentID;

const AchievementInfo_Home kAlwaysThere{{}, Default, 0};

// There from the start, and new until its tutorial has been seen.
AchievementInfo_Home WithTutorial(eKIND popup, int order) {
    return {{.noticeType = eNoticeType::Tutorial, .noticePage = PageID::Home, .popupID = popup}, Default, order};
}

ContentInfo Leads(eHomeContentID id, PageID page) {
    return {id, page, ChangeType::Loading, ePageNoneType::None};
}
ContentInfo Stays(eHomeContentID id, ePageNoneType action) {
    return {id, PageID::None, ChangeType::Fade, action};
}

const ContentData kContents[] = {
    {Leads(TutrialStage, PageID::WorldMap),
     {},
     WithTutorial(eKIND::GUIDE_TUTORIALSTAGE, 1),
     Template::prf0101homcolalbum},
    {Stays(BaitBowl, ePageNoneType::BaitBowl),
     {{2.0f, -1.25f, -1.0f}},
     WithTutorial(eKIND::BAIT_BOWL_TUTO1, 4),
     Template::prf0101homcolfed},
    {Leads(Clock, PageID::Clock), {{-1.7f, 1.35f, -0.1f}}, kAlwaysThere, Template::prf0101homcolclock},
    {Leads(DollHouse, PageID::DollHouse),
     {{-4.3f, -0.15f, -0.1f}},
     {{.noticePage = PageID::Home, .popupID = eKIND::DOOL_HOUSE_OPEN}, Event, 2},
     Template::prf0101homcoldoll},
    {Leads(TravelBag, PageID::TravelBag), {{3.25f, -0.95f, -0.1f}}, kAlwaysThere, Template::prf0101homcolbag},
    {Leads(StampAlbum, PageID::StampAlbum), {{3.6f, 0.6f, -1.0f}}, kAlwaysThere, Template::prf0101homcolpost},
    {Stays(VisitChara1, ePageNoneType::Action), {}, kAlwaysThere, Template::prf0101homcolstpL},
    {Stays(VisitChara2, ePageNoneType::Action), {}, kAlwaysThere, Template::prf0101homcolstpC},
    {Stays(VisitChara3, ePageNoneType::Action), {}, kAlwaysThere, Template::prf0101homcolstpR},
    {Leads(Gacha, PageID::Gacha),
     {},
     WithTutorial(eKIND::GACHA_DETAIL_TUTO, 2),
     Template::NONE,
     Menu::MenuButtonManager::MainMenuType::Gacha},
};
static_assert(std::size(kContents) == ContentMax);

}  // namespace

std::span<const ContentData> Contents() {
    return kContents;
}

const ContentInfo& GetContentInfo(eHomeContentID id) {
    return kContents[static_cast<std::size_t>(id)].contentInfo;
}

const AchievementInfo_Home* GetHomeAchievementInfo(eHomeContentID id) {
    const auto index = static_cast<std::size_t>(id);
    return index < std::size(kContents) ? &kContents[index].achievementInfo : nullptr;
}

}  // namespace Home::HomeContentCatalog
