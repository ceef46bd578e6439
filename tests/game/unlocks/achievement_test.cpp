/*
 * Starts the game on a save folder of its own and checks what is unlocked, what counts as newly
 * arrived, how this survives a restart and how notices are shown. The type of an id selects the
 * list that GetUnlock and GetNewArrival report and that RequestAchievementOpen changes. Tests that
 * restart call Save first, so that the next run reads their changes from the same folder. Notices
 * wait per page until RequestAchievementNotice names that page, and CheckControlStatus tells how
 * far they are.
 */
#include <fstream>

#include "engine/storage/store.h"
#include "engine/ui/controls.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/home/bait_bowl/bait_bowl_controller.h"
#include "game/home/gallery/gallery_item.h"
#include "game/home/home_content_catalog_types.h"
#include "game/home/stamp_album/stamp_album_controller.h"
#include "game/popups/popup_window_manager.h"
#include "game/save/save_data_info.h"
#include "game/save/save_data_manager.h"
#include "game/screens/news/news_catalog.h"
#include "game/unlocks/achievement_manager.h"
#include "game/worldmap/world_map_catalog_types.h"
#include "game/worldmap/world_map_define.h"
#include "tests/game/system/system_test.h"
#include "tests/support/temporary_folder.h"

namespace Achievement {
namespace {

using namespace AchievementManager;
using Game::Common::GameDefine::DollID;
using Game::Common::GameDefine::eCostumeID;
using Home::Gallery::GalleryItem::ItemCode;
using Home::HomeContentCatalog::eHomeContentID;
using Page::PageID;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;
using testing::Optional;
using testing::SizeIs;
using WorldMap::WorldMapCatalog::AlbumContentID;
using WorldMap::WorldMapDefine::NiboshiEventCode;
using WorldMap::WorldMapDefine::OptionalEventCode;
using WorldMap::WorldMapDefine::RequireEventCode;

// The started game, on a store of its own.
class AchievementTest : public PageTest {
protected:
    AchievementTest() {
        // Set before the boot, so that the starting game already works on this folder.
        engine::storage::SetFolder(folder_.path());
        BootTo(PageID::Agreement);
    }

    void Restart() {
        // The old run is destroyed before the new one is made, so two never exist at once. The new
        // run needs the fixture's settings again before it boots: the folder, the asset source,
        // the test page in place of the agreement page and the start scene. Using the same folder
        // lets it find the old save.
        run_.reset();
        run_.emplace();
        engine::storage::SetFolder(folder_.path());
        engine::assets::SetSource(assets_);
        Page::ReplacePageClass({PageID::Agreement, "Test.TestPage", &Page::MakePage<TestPage>});
        OpenStartScene();
        BootTo(PageID::Agreement);
    }

    // Counts entries by searching the file's text for their key field, so the result doesn't
    // depend on the game's own reader. A file that can't be opened gives an empty text and thus 0.
    int StoredEntries() const {
        std::ifstream file(folder_ / "save.json");
        const std::string text{std::istreambuf_iterator<char>(file), {}};
        int entries = 0;
        for (std::size_t at = text.find("\"key\":"); at != text.npos; at = text.find("\"key\":", at + 1)) {
            ++entries;
        }
        return entries;
    }

    TemporaryFolder folder_;
};

TEST_F(AchievementTest, AFreshGameHasWhatComesWithTheFirstSevenStages) {
    // The second pass runs after Save and Restart: the same lists must come out of the store, and
    // the clear count must stay 1 instead of growing with another start.
    for (const char* start : {"first", "second"}) {
        SCOPED_TRACE(start);
        using enum eStageID;
        EXPECT_THAT(GetUnlock<eStageID>(), ElementsAre(Tutrial, Red, WaterBlue, Yellow, Green, Mago, Blue));
        EXPECT_THAT(GetUnlock<DollID>(),
                    ElementsAre(DollID::Mago, DollID::RedObasan, DollID::WblBoy, DollID::YelDocter, DollID::GrnOld,
                                DollID::GrnYoung, DollID::BluYouth, DollID::BlkCat, DollID::Mother, DollID::Father));
        EXPECT_THAT(GetUnlock<eHomeContentID>(), SizeIs(10));
        EXPECT_THAT(
            GetNewArrival<eHomeContentID>(),
            Optional(ElementsAre(eHomeContentID::TutrialStage, eHomeContentID::BaitBowl, eHomeContentID::Gacha)));
        EXPECT_THAT(GetUnlock<eCostumeID>(),
                    ElementsAre(eCostumeID::_01_Def, eCostumeID::_02_Ptp, eCostumeID::_23_Sai));
        // The whole first album, and of the second what belongs to the seventh stage.
        EXPECT_THAT(GetUnlock<AlbumContentID>(), SizeIs(9 + 9));
        EXPECT_THAT(GetUnlock<AlbumContentID>(), Not(Contains(AlbumContentID::GrandFather_01)));
        EXPECT_THAT(GetUnlock<RequireEventCode>(), IsEmpty());
        EXPECT_THAT(GetUnlock<kvatRsrc::RsrcWebm::eID>(), IsEmpty());
        EXPECT_THAT(GetUnlock<ItemCode>(), IsEmpty());
        EXPECT_TRUE(News::NewsCatalog::IsNewArrival());
        EXPECT_EQ(SaveData::SaveDataManager::Sections()._FldStgRed._ClearCnt, 1);
        SaveData::SaveDataManager::Save();
        int sections = 0;
        // The sections are counted on a fresh record rather than written down as a number, so the
        // comparison with the file holds when sections are added.
        SaveData::SaveDataInfo().ForEachSection([&](const auto&) { ++sections; });
        EXPECT_GE(sections, 32);
        EXPECT_EQ(StoredEntries(), sections + 1);  // and the version
        Restart();
    }
}

TEST_F(AchievementTest, ACostumeIsNewThenOpen) {
    constexpr eCostumeID kCostume = eCostumeID::_05_Kmn;
    EXPECT_EQ(RequestAchievementOpen(kCostume), AchievementCatalog::eNoticeType::None);
    EXPECT_THAT(GetNewArrival<eCostumeID>(), Optional(ElementsAre(kCostume)));
    // Its notice belongs to a page that hasn't started.
    EXPECT_THAT(GetRequiredNoticeAchievementInfo(PageID::Gacha), SizeIs(1));
    // The notice waits under Gacha, so a request for Home finds nothing to show.
    RequestAchievementNotice(PageID::Home);
    EXPECT_EQ(CheckControlStatus(), eControlStatus::NotWork);

    SetOpenStatus(kCostume, eOpenStatus::OPEN);
    EXPECT_THAT(GetNewArrival<eCostumeID>(), Optional(IsEmpty()));
    EXPECT_THAT(GetUnlock<eCostumeID>(), Contains(kCostume));
    // Asking once more for a costume that is open must not make it new again.
    RequestAchievementOpen(kCostume);
    EXPECT_THAT(GetNewArrival<eCostumeID>(), Optional(IsEmpty()));
}

// Whoever goes back to an older version finds everything again when the newer one is back.
TEST_F(AchievementTest, WhatOnlyANewerVersionHasIsKeptAndNotSeen) {
    namespace Saves = SaveData::SaveDataManager;
    // Gathers the visible lists into one value. It reads the game anew at each call, so the same
    // lambda serves before and after the restart.
    const auto known = [] {
        return std::tuple(GetUnlock<DollID>(), GetNewArrival<DollID>(), GetUnlock<eCostumeID>(),
                          GetNewArrival<eHomeContentID>(), GetUnlock<ItemCode>(), GetUnlock<AlbumContentID>(),
                          GetNewArrival<AlbumContentID>(), GetUnlock<RequireEventCode>(),
                          GetUnlock<kvatRsrc::RsrcWebm::eID>(), GetNewArrival<News::NewsCatalog::ContentID>());
    };
    const auto before = known();
    // Takes the record by value: the entry is added to a copy, and the live section changes only
    // when a setter gets that copy. The entry goes to the end, behind those that have an id in
    // this game.
    const auto with_more = [](auto record) {
        record.status.push_back({eOpenStatus::NEW, false});
        return record;
    };
    const SaveData::SaveDataInfo& saved = Saves::Sections();
    Saves::SetDollHouseAchievement(with_more(saved._DollHouse.achievementData));
    Saves::SetCostumeAchievement(with_more(saved._Costume.achievementData));
    Saves::SetHomeAchievement(with_more(saved._Home.achievementData));
    Saves::SetMovieAchievement(with_more(saved._Movie.achievementData));
    Saves::SetNewsAchievement(with_more(saved._News.achievementData));
    SaveData::WorldMapAchievement map = Saves::GetWorldMapAchievement();
    map.eventStatus.push_back({eOpenStatus::OPEN, true});
    map.albumStatus.push_back({eOpenStatus::NEW, true});
    Saves::SetWorldMapAchievement(map);
    SaveData::GalleryData gallery = Saves::GetGalleryData();
    gallery.AchiveOpenStatus.push_back(eOpenStatus::NEW);
    Saves::SetGalleryData(gallery);
    SaveData::StampAlbumData stamps = Saves::GetStampAlbumData();
    stamps.statusAry.push_back(Home::StampAlbum::StampData::eSTATE::NEW);
    Saves::SetStampAlbumData(stamps);
    SaveData::BaitBowlData bowl = Saves::GetBaitBowlData();
    bowl.recipeStatusAry.push_back(SaveData::BaitBowlData::eRECIPE_STATUS::NEW);
    Saves::SetBaitBowlData(bowl);
    Saves::Save();
    Restart();

    EXPECT_EQ(known(), before);
    EXPECT_FALSE(Home::StampAlbum::StampAlbumController::IsExistNewStamp());
    EXPECT_FALSE(Home::BaitBowl::BaitBowlController::IsExistRecipeNew());
    // The additional entries must be hidden, not cut off: a shorter list here would mean that the
    // next save loses them.
    EXPECT_THAT(Saves::GetWorldMapAchievement().albumStatus, SizeIs(map.albumStatus.size()));
    EXPECT_THAT(Saves::GetStampAlbumData().statusAry, SizeIs(stamps.statusAry.size()));
}

// Two kinds of events may have the same number.
TEST_F(AchievementTest, TheTypeOfAnIdTellsWhatItIs) {
    // The braces make the scoped enum from a bare number. If only the 5 were kept, it could be
    // read as either kind of event.
    RequestAchievementOpen(OptionalEventCode{5});
    EXPECT_THAT(GetUnlock<OptionalEventCode>(), ElementsAre(OptionalEventCode{5}));
    EXPECT_THAT(GetUnlock<NiboshiEventCode>(), IsEmpty());
    // No value at all, unlike an empty list, means that new arrivals aren't tracked for this type.
    EXPECT_EQ(GetNewArrival<OptionalEventCode>(), std::nullopt);
    EXPECT_EQ(GetNewArrival<kvatRsrc::RsrcWebm::eID>(), std::nullopt);
    enum class eUnknown { A };
    // A type the manager doesn't know gives an empty list, and a request to open one of its ids
    // must simply return.
    EXPECT_THAT(GetUnlock<eUnknown>(), IsEmpty());
    RequestAchievementOpen(eUnknown::A);
}

TEST_F(RealAssetsTest, NoticesComeOneAfterTheOther) {
    using namespace Popup::PopupWindowManager;
    // The first doll that has come with a stage, and a costume.
    RequestAchievementNotice(PageID::DollHouse);
    RequestAchievementOpen(eCostumeID::_05_Kmn);
    RequestAchievementNotice(PageID::Gacha);
    // Both pages have been asked for before the first step, so one notice has to wait for the
    // other.
    EXPECT_EQ(CheckControlStatus(), eControlStatus::AnyWork);
    for (const eKIND kind : {eKIND::DOOL_HOUSE_ANOUNCE, eKIND::GET_CLOTH}) {
        // For the second kind this also proves the order: its result is still NONE after the first
        // popup has been answered.
        EXPECT_EQ(GetResult(kind), eRESULT::NONE);
        StepUntil([kind] { return GetResult(kind) == eRESULT::EXEC; });
        EXPECT_EQ(CheckControlStatus(), eControlStatus::PopupWork);
        // The condition itself presses the button, at each check until the result is OK. The
        // button may not be on screen yet, hence the null check.
        StepUntil([kind] {
            const auto* button = engine::world::FindActiveObject("prf_10_00_pup_btn_ora");
            if (button != nullptr) {
                button->Get<engine::ui::Button>()->clicked.Raise();
            }
            return GetResult(kind) == eRESULT::OK;
        });
    }
    StepUntil([] { return CheckControlStatus() == eControlStatus::NotWork; });
}

TEST_F(AchievementTest, TheGalleryFollowsWhatIsUnlockedElsewhere) {
    // The item states are worked out from the other unlocks in this call, so it is made again
    // below after an event has been opened.
    Home::Gallery::GalleryItem::UpdateItemAchivement();
    EXPECT_THAT(GetUnlock<ItemCode>(), Contains(ItemCode::Red_ClrPict));
    EXPECT_THAT(GetUnlock<ItemCode>(), Not(Contains(ItemCode::GranF_ClrPict07)));
    EXPECT_THAT(GetUnlock<ItemCode>(), Not(Contains(ItemCode::Red_EvMovOptAftClr)));
    // Once open, this item no longer counts as new, so it is missing from the list expected at the
    // end.
    SetOpenStatus(ItemCode::Red_ClrPict, eOpenStatus::OPEN);
    RequestAchievementOpen(OptionalEventCode::Red__BefFnlStg);
    Home::Gallery::GalleryItem::UpdateItemAchivement();
    EXPECT_THAT(Home::Gallery::GalleryItem::GetNewArrivalDollID(DollID::RedObasan),
                ElementsAre(ItemCode::Red_EpisodeComic, ItemCode::Red_EvMovOptBefST11));
}

}  // namespace
}  // namespace Achievement
