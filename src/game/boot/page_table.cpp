/*
 * Tells which class stands behind a page and how to make it. FindPageClass looks at the
 * replacements first and falls back on the fixed table, so a row given to ReplacePageClass hides
 * the table's row for the same page without changing it. Both lists hold PageClass rows and go
 * through the same search.
 */
#include "game/system/pages/page_table.h"

#include <vector>

#include "engine/base/lists.h"
#include "engine/base/run_static.h"
#include "game/gacha/gacha_controller.h"
#include "game/home/clock/clock_controller.h"
#include "game/home/doll_house/doll_house_controller.h"
#include "game/home/gallery/gallery_controller.h"
#include "game/home/home_controller.h"
#include "game/home/stamp_album/stamp_album_controller.h"
#include "game/home/travel_bag/travel_bag_controller.h"
#include "game/screens/end_roll/end_roll_controller.h"
#include "game/screens/logo/company_logo_controller.h"
#include "game/screens/opening/opening_controller.h"
#include "game/screens/stage/stage_controller.h"
#include "game/screens/stage_clear/stage_clear_controller.h"
#include "game/screens/title/title_controller.h"
#include "game/screens/tutorial/tutorial_controller.h"
#include "game/services/consent/agreement_controller.h"
#include "game/system/pages/back_end_controller.h"
#include "game/worldmap/world_map_controller.h"

namespace Page {

namespace {

// Every page of the game.
constexpr PageClass kPageCtrlDefine[] = {
    {PageID::BackEnd, "Page.BackEnd.BackEndController", &MakePage<BackEnd::BackEndController>},
    {PageID::Agreement, "Agreement.AgreementController", &MakePage<Agreement::AgreementController>},
    {PageID::CompanyLogo, "CompanyLogo.CompanyLogoController", &MakePage<CompanyLogo::CompanyLogoController>},
    {PageID::Opening, "Opening.OpeningController", &MakePage<Opening::OpeningController>},
    {PageID::Title, "Title.TitleController", &MakePage<Title::TitleController>},
    {PageID::Tutorial, "Tutorial.TutorialController", &MakePage<Tutorial::TutorialController>},
    {PageID::Home, "Home.HomeController", &MakePage<Home::HomeController>},
    {PageID::Clock, "Home.Clock.ClockController", &MakePage<Home::Clock::ClockController>},
    {PageID::DollHouse, "Home.DollHouse.DollHouseController", &MakePage<Home::DollHouse::DollHouseController>},
    {PageID::Gallery, "Home.Gallery.GalleryController", &MakePage<Home::Gallery::GalleryController>},
    {PageID::TravelBag, "Home.TravelBag.TravelBagController", &MakePage<Home::TravelBag::TravelBagController>},
    {PageID::StampAlbum, "Home.StampAlbum.StampAlbumController", &MakePage<Home::StampAlbum::StampAlbumController>},
    {PageID::Gacha, "Gacha.GachaController", &MakePage<Gacha::GachaController>},
    {PageID::Stage, "Stage.StageController", &MakePage<Stage::StageController>},
    {PageID::WorldMap, "WorldMap.WorldMapController", &MakePage<WorldMap::WorldMapController>},
    {PageID::StageClear, "StageClear.StageClearController", &MakePage<StageClear::StageClearController>},
    {PageID::EndRoll, "EndRoll.EndRollController", &MakePage<EndRoll::EndRollController>},
};

// Rows that override kPageCtrlDefine, the newest in front. Exists is asked before reading, so a
// run without replacements goes straight to the table.
engine::RunStatic<std::vector<PageClass>> s_replaced;

// A template because it has to search both the fixed array and the vector; it compares the page
// member of the rows.
template <class List>
const PageClass* FindIn(const List& list, PageID page) {
    return engine::FindIn(list, page, &PageClass::page);
}

}  // namespace

// Null when neither list has the page, so the caller must check. A pointer to a replaced row
// points into the vector and holds only until the next ReplacePageClass, whose insert moves the
// rows.
const PageClass* FindPageClass(PageID page) {
    if (const PageClass* replaced = s_replaced.Exists() ? FindIn(*s_replaced, page) : nullptr) {
        return replaced;
    }
    return FindIn(kPageCtrlDefine, page);
}

void ReplacePageClass(const PageClass& page_class) {
    // In front, so that the later of two replacements for one page is met first: Home replaced by
    // A and then by B gives the list B, A.
    s_replaced->insert(s_replaced->begin(), page_class);
}

}  // namespace Page
