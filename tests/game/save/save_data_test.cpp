#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/save/save_data_manager.h"

#include <map>
#include <string>

#include "catalogue/rsrc_hie_template.h"
#include "engine/device/device.h"
#include "engine/storage/json.h"
#include "engine/storage/store.h"
#include "game/save/save_data_info.h"
#include "tests/support/run_test.h"

namespace SaveData {
namespace {

using engine::TakeReportedErrors;
using Game::Common::GameDefine::DollID;
using testing::AllOf;
using testing::Each;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;
using testing::StartsWith;

class SaveDataTest : public engine::RunTest {
protected:
    SaveDataTest() { SaveDataManager::Initialize(); }

    // A new start of the program on the same store.
    void Restart() {
        SaveDataManager::Save();
        SaveDataManager::Initialize();
        SaveDataManager::Load();
    }
};

std::string List(int count, const std::string& element) {
    std::string text = "[";
    for (int i = 0; i < count; ++i) {
        text += (i > 0 ? "," : "") + element;
    }
    return text + "]";
}

const std::string kLock = R"({"openStatus":0,"isNotified":false})";
const std::string kNew = R"({"openStatus":1,"isNotified":false})";
const std::string kOpen = R"({"openStatus":2,"isNotified":false})";

std::string FreshDollHouse() {
    const int places[] = {1, 2, 3, 4, 5, 6, 11, 20, 12, 7, 0, 8, 9, 10, 13, 14, 15, 16, 17, 18, 19, 21, 22};
    std::string dolls;
    std::string status;
    for (int doll = 0; doll < 23; ++doll) {
        const std::string comma = doll > 0 ? "," : "";
        dolls += comma + R"({"placeInfo":{"houseNo":0,"posIdx":)" + std::to_string(places[doll]) + "}}";
        status += comma + (doll == 0 || doll == 10 ? kOpen : kLock);  // Mago and the black cat
    }
    return R"({"controlData":{"dollData":[)" + dolls + R"(]},"achievementData":{"status":[)" + status + "]}}";
}

TEST_F(SaveDataTest, AFreshStoreHoldsTheStartValuesOfEverySection) {
    engine::device::Data().application_version = "1.2.3";
    SaveDataManager::Load();
    SaveDataManager::Save();

    const std::map<std::string, std::string> expected = {
        {"AgreementData", R"({"IsAgreeTerms":false,"IsInputCountry":false,"IsAgreeGDPR":false,"IsAgreeCookie":false,)"
                          R"("InputCountryCode":0,"CountryCode":34,"Age":0})"},
        {"TitleData", R"({"IsShowDataTransferGuide":false})"},
        {"TVData", R"({"GiftIdx":0})"},
        {"OptionData", R"({"BgmVol":0.8,"SEVol":0.8})"},
        {"AchievementData", R"({"Flags":)" + List(43, "false") + "}"},
        {"MovieData", R"({"achievementData":{"status":)" + List(20, kLock) + "}}"},
        {"NewsData", R"({"achievementData":{"status":)" + List(31, kLock) + "}}"},
        {"HomeData", R"({"achievementData":{"status":[)" + kNew + "," + kNew + "," + kOpen + "," + kLock + "," + kOpen +
                         "," + kOpen + "," + kOpen + "," + kOpen + "," + kOpen + "," + kNew + "]}}"},
        {"DollHouseData", FreshDollHouse()},
        {"ClockData", R"({"isAnounced":false,"LastRefStgIdx":0})"},
        {"CostumeData", R"({"controlData":{"nowCostume":22},"achievementData":{"status":[)" + kOpen + "," + kOpen +
                            "," + List(20, kLock).substr(1, 20 * (kLock.size() + 1) - 1) + "," + kOpen + "]}}"},
        {"MedalData", R"({"MedalCnt":0})"},
        {"GalleryData", R"({"IsUnlockFlags":)" + List(97, "false") + R"(,"AchiveOpenStatus":)" + List(97, "0") + "}"},
        {"StampAlbumData", R"({"statusAry":)" + List(54, "1") + "}"},
        {"BaitBowlData", R"({"fishNumAry":[1,0,0,0],"recipeStatusAry":)" + List(15, "1") + R"(,"stampNumAry":)" +
                             List(15, "0") + R"(,"visitCharaAry":)" +
                             List(3, R"({"eChara":-1,"createTimeTick":0,"isHaveHeart":false})") + "}"},
        {"GachaData", R"({"PlayCMCnt":9,"LastPlayCMDateTime":"00010101000000","IsGetGiftFlags":)" + List(114, "false") +
                          R"(,"LastHousingType":2,"PlayCnt":0,"BackAdsCheckCnt":3})"},
        {"TutrialData", "{}"},
        {"WorldMapData",
         R"({"IsViewedOverAll":false,"IsViewedEntryPopupBefStgWbl":false,"IsViewedAddAlbumPopup":false,)"
         R"("IsViewedNoboshiEntMovie":false,"GetEsaCountRed":0,"GetEsaCountWbl":0,"GetEsaCountYel":0,)"
         R"("GetEsaCountGrn":0,"GetEsaCountMgo":0,"GetEsaCountAftStgClrPart1":0,"GetEsaCountBlu":0,)"
         R"("GetEsaCountCld":0,"GetEsaCountYng":0,"GetEsaCountAdu":0,"GetEsaCountOld":0,"GetEsaCountFnl":0,)"
         R"("GetEsaCountAftStgClrPart2":0,"achievementData":{"eventStatus":)" +
             List(62, kLock) + R"(,"albumStatus":)" + List(35, kLock) + "}}"},
        {"EndRollData", R"({"ReviewStatus":0})"},
        {"FldStgMngData", R"({"_ScnPlayStgID":-1,"_SelPlayStgID":-1,"_ClearedStgFlag":0})"},
    };
    ASSERT_THAT(expected, SizeIs(20));
    for (const auto& [section, text] : expected) {
        EXPECT_EQ(engine::storage::Get("SaveData." + section), text + "\n");
    }
    EXPECT_EQ(engine::storage::Get("Version"), "1.2.3");

    // The version stays that of the application that made the save.
    engine::device::Data().application_version = "2.0.0";
    Restart();
    EXPECT_EQ(SaveDataManager::Sections()._Version, "1.2.3");
}

TEST_F(SaveDataTest, AFreshStageIsStoredInItsOrder) {
    SaveDataManager::Load();
    SaveDataManager::Save();
    const std::string base =
        R"({"_IsPlaying":false,"_PlayFloatingID":0,"_StartInApPointId":-1,"_TargetCharaPos":{"x":0.0,"y":0.0,"z":0.0},)"
        R"("_TargetCharaRot":{"x":0.0,"y":0.0,"z":0.0,"w":0.0},"_TargetPartnerPos":{"x":0.0,"y":0.0,"z":0.0},)"
        R"("_TargetPartnerRot":{"x":0.0,"y":0.0,"z":0.0,"w":0.0},"_IsPartnerJoin":false,"_ClearCnt":0,)"
        R"("_achieveOenStatus":0,"_isNotified":false,"_FldStgItemInventory":{"_ItemContainer":[{"itemList":[]}],)"
        R"("currenListIdx":0},"_clearTime":0.0,)";
    const std::string door = R"({"_DoorZoomContentWork":{"_StatusPieces":[false,false,false,false]}})";

    EXPECT_EQ(
        engine::storage::Get("SaveData.FldStgDataAdu"),
        base + R"("_ProgressData":{"_House":{"m_state":0,"_PostStatus":0,"_BoxStatus":0,"fenceFlags":0}}})" + "\n");
    EXPECT_THAT(*engine::storage::Get("SaveData.FldStgDataRed"),
                AllOf(StartsWith(base + R"("_ProgressData":{"_CharaPlace":{"charaPlace":0},)"),
                      HasSubstr(R"("_Sdn1BringId":4,"_Sdn2BringId":3,"_Sdn3BringId":2,"_Sdn4BringId":1)"),
                      HasSubstr(R"("_LeafColors":[1,2,2,1,2,0,1,0,1,2],"_BaseColor":1)"), HasSubstr(door)));
    EXPECT_THAT(*engine::storage::Get("SaveData.FldStgDataOld"),
                StartsWith(base + R"("_FldStgOldGimickAdsBox":{"m_count":4,"m_isOpen":[false,false,false,false]},)" +
                           R"("_ProgressData":{"_Door")"));
    EXPECT_THAT(*engine::storage::Get("SaveData.FldStgDataMago"),
                HasSubstr(R"("_ItemContainer":[{"itemList":[]},{"itemList":[]}])"));
}

TEST_F(SaveDataTest, StoredListsAreFilledUpToTheirCatalogues) {
    SaveDataManager::Load();
    DollHouseControl control = SaveDataManager::GetDollHouseControl();
    control.dollData.resize(20);
    control.dollData[3].placeInfo = {1, 5};
    control.dollData[4].placeInfo = {2, -1};  // no such house
    SaveDataManager::SetDollHouseControl(control);
    MovieAchievement movies;
    movies.status = {{Achievement::eOpenStatus::OPEN, true}};
    SaveDataManager::SetMovieAchievement(movies);
    GalleryData gallery = SaveDataManager::GetGalleryData();
    gallery.IsUnlockFlags.assign(120, true);  // by a newer version
    SaveDataManager::SetGalleryData(gallery);
    SaveDataManager::SetCostumeControl({static_cast<Game::Common::GameDefine::eCostumeID>(400)});
    Restart();

    const std::vector<DollData> dolls = SaveDataManager::GetDollHouseControl().dollData;
    ASSERT_THAT(dolls, SizeIs(23));
    EXPECT_EQ(dolls[3].placeInfo, (Home::DollHouse::PlaceInfo{1, 5}));
    EXPECT_EQ(dolls[4].placeInfo, (Home::DollHouse::PlaceInfo{0, 5}));
    EXPECT_EQ(dolls[22].placeInfo, (Home::DollHouse::PlaceInfo{0, 22}));

    movies = SaveDataManager::GetMovieAchievement();
    ASSERT_THAT(movies.status, SizeIs(20));
    EXPECT_EQ(movies.status[0], (AchievementStatus{Achievement::eOpenStatus::OPEN, true}));
    EXPECT_EQ(movies.status[19], AchievementStatus());
    EXPECT_THAT(SaveDataManager::GetGalleryData().IsUnlockFlags, AllOf(SizeIs(120), Each(true)));
    EXPECT_EQ(SaveDataManager::GetCostumeControl().nowCostume, Game::Common::GameDefine::eCostumeID::_23_Sai);
}

TEST_F(SaveDataTest, ADamagedSectionStartsAfreshAndTheOthersLoad) {
    engine::storage::Set("SaveData.OptionData", "{\"BgmVol\":0.");
    engine::storage::Set("SaveData.MedalData", "{\"MedalCnt\":7,\"Dropped\":1}\n");
    engine::storage::Set("SaveData.ClockData", "{}\n");
    SaveDataManager::Load();
    EXPECT_THAT(TakeReportedErrors(), ElementsAre(HasSubstr("SaveData.OptionData")));
    EXPECT_EQ(SaveDataManager::GetOptionData().BgmVol, 0.8f);
    EXPECT_EQ(SaveDataManager::GetMedalData().MedalCnt, 7);
}

TEST_F(SaveDataTest, WhatIsDeletedIsWrittenBackByTheNextSave) {
    SaveDataManager::Load();
    SaveDataManager::SetMedalData({7});
    SaveDataManager::Save();
    SaveDataManager::DeleteAll();
    EXPECT_EQ(engine::storage::Get("SaveData.MedalData"), std::nullopt);
    SaveDataManager::Save();
    EXPECT_EQ(engine::storage::Get("SaveData.MedalData"), "{\"MedalCnt\":7}\n");
}

TEST_F(SaveDataTest, SavingBeforeTheFirstLoadKeepsTheStoredGame) {
    engine::storage::Set("SaveData.MedalData", "{\"MedalCnt\":7}\n");
    SaveDataManager::Save();
    EXPECT_THAT(TakeReportedErrors(), SizeIs(1));
    SaveDataManager::Load();
    EXPECT_EQ(SaveDataManager::GetMedalData().MedalCnt, 7);
}

TEST_F(SaveDataTest, ItemListsOfANewerVersionAreKept) {
    const std::string three =
        R"("_ItemContainer":[{"itemList":[]},{"itemList":[]},{"itemList":[{"item_id":1,"count_down":1}]}])";
    engine::storage::Set("SaveData.FldStgDataRed", "{\"_FldStgItemInventory\":{" + three + "}}\n");
    engine::storage::Set("SaveData.FldStgDataMago", R"({"_FldStgItemInventory":{"_ItemContainer":[]}})");
    SaveDataManager::Load();
    EXPECT_EQ(SaveDataManager::Sections()._FldStgRed._FldStgItemInventory.OwnListNum(), 1);
    SaveDataManager::Save();
    EXPECT_THAT(*engine::storage::Get("SaveData.FldStgDataRed"), HasSubstr(three));
    EXPECT_THAT(*engine::storage::Get("SaveData.FldStgDataMago"),
                HasSubstr(R"("_ItemContainer":[{"itemList":[]},{"itemList":[]}])"));
}

TEST_F(SaveDataTest, AResetStageKeepsWhatWasEarned) {
    SaveDataManager::Load();
    EXPECT_EQ(SaveDataManager::GetFldStgData(eStageID::None), nullptr);

    const engine::Owned<FldStgData> copy = SaveDataManager::GetFldStgData(eStageID::Red);
    auto& red = dynamic_cast<FldStgDataRed&>(*copy);
    red._ClearCnt = 3;
    red._clearTime = 12.5f;
    red._IsPlaying = true;
    red._ProgressData._Door._GimickDoorStatus = FldStg::Common::GimickDoor::GimickDoorStatus::OpenedDoor;
    red._FldStgRedGimickAdsBox.SetIsOpen(1, true);
    red._FldStgItemInventory.GetItemList(0) = {{Item::ItemCatalog::eItemID::Red_BUN, 1}};
    EXPECT_EQ(SaveDataManager::Sections()._FldStgRed._ClearCnt, 0) << "a copy is a copy";
    SaveDataManager::SetFldStgData(&red);
    Restart();
    EXPECT_TRUE(SaveDataManager::Sections()._FldStgRed._ProgressData._Door.IsOpenedDoor());

    SaveDataManager::ResetFldStgData(eStageID::Red);
    SaveDataManager::Initialize();
    SaveDataManager::Load();  // it was saved
    const FldStgDataRed& reset = SaveDataManager::Sections()._FldStgRed;
    EXPECT_EQ(reset._ClearCnt, 3);
    EXPECT_EQ(reset._clearTime, 12.5f);
    EXPECT_THAT(reset._FldStgRedGimickAdsBox.GetBoxState(), ElementsAre(false, true));
    EXPECT_EQ(reset._FldStgRedGimickAdsBox.GetOpenNum(), 1);
    EXPECT_FALSE(reset._IsPlaying);
    EXPECT_FALSE(reset._ProgressData._Door.IsOpenedDoor());
    EXPECT_THAT(FldStgDataRed(reset)._FldStgItemInventory.GetItemList(0), IsEmpty());
}

TEST(ProgressTest, AWorldBeginsAnew) {
    using FldStg::Common::GimickDoor::GimickDoorStatus;
    FldStg::Blue::FldStgMapProgressControlBlue blue;
    const std::string fresh = engine::ToJson(blue);
    blue._Door._GimickDoorStatus = GimickDoorStatus::SetPiece;
    blue._Central.m_state = FldStg::Blue::FldStgProgressCtrl_Central::StageState::SonarEnd;
    blue.StartUp();
    EXPECT_EQ(engine::ToJson(blue), fresh);

    FldStg::Yng::FldStgMapProgressControlYng yng;
    yng._Door._GimickDoorStatus = GimickDoorStatus::SetPiece;
    yng._Venice.isFirstEvent = true;
    yng.StartUp();
    EXPECT_FALSE(yng._Venice.isFirstEvent);
    EXPECT_TRUE(yng._Door.IsSetPieceStart()) << "its door stays";

    using Altar = FldStg::Green::FldStgProgressCtrl_Alter;
    EXPECT_TRUE(Altar().CheckStageState(Altar::StageState::Init));
    EXPECT_FALSE(Altar().CheckStageState(Altar::StageState::FirstEvent));
}

TEST_F(SaveDataTest, RedGimmicksKnowWhatWasBrought) {
    FldStgRedGimickBurger burger;
    burger.SetId(Item::ItemCatalog::eItemID::Red_BUN);
    burger.SetId(Item::ItemCatalog::eItemID::Red_APPLE);
    EXPECT_THAT(burger.giveItemIDs, ElementsAre(Item::ItemCatalog::eItemID::NONE, Item::ItemCatalog::eItemID::NONE,
                                                Item::ItemCatalog::eItemID::NONE, Item::ItemCatalog::eItemID::Red_BUN));

    using Object = FldStgRedGimickTomato::Object;
    FldStgRedGimickTomato tomato;
    tomato.SetId(Object{420}, Object{433});
    EXPECT_EQ(tomato.GetId(Object{420}), Object{433});
    tomato.SetId(Object{420}, Object{500});
    EXPECT_EQ(tomato.GetId(Object{420}), Object::NONE);
    EXPECT_EQ(tomato.GetId(Object{500}), Object::NONE);

    FldStgRedGimickCheese cheese;
    cheese.SetId(FldStg::Red::eCtrlMOUSEID::C, FldStg::Red::eCtrlBLOCKID::Wht);
    EXPECT_EQ(cheese.GetId(FldStg::Red::eCtrlMOUSEID::C), FldStg::Red::eCtrlBLOCKID::Wht);
    cheese.SetId(FldStg::Red::eCtrlMOUSEID::C);
    EXPECT_EQ(cheese.GetId(FldStg::Red::eCtrlMOUSEID::C), std::nullopt);
}

TEST_F(SaveDataTest, YellowPanelsAndBoxesAreTwoThings) {
    FldStgYelCommon yellow;
    yellow.SetCatPoint(FldStg::Yellow::ElectricPanel::CENTER_2);
    EXPECT_TRUE(yellow.IsCatStay(FldStg::Yellow::ElectricPanel::CENTER_2));
    EXPECT_FALSE(yellow.IsCatStay(FldStg::Yellow::ElectricPanel::CENTER_5));
    EXPECT_FALSE(yellow.IsCatStay(FldStg::Yellow::ElectricPanel::MAX));
    yellow.SetBatteryObject(FldStgYelCommon::Object{1273});
    EXPECT_EQ(yellow.m_batteryPoint, FldStgYelCommon::eBatteryPoint::CNT_GATEB1);
    EXPECT_EQ(yellow.GetBatteryObject(), FldStgYelCommon::Object{1273});
    yellow.SetBatteryObject(FldStgYelCommon::Object{5});
    EXPECT_EQ(yellow.GetBatteryObject(), FldStgYelCommon::Object::NONE);
}

TEST_F(SaveDataTest, CountsHaveTheirLimitsAndIdsTheirRange) {
    using Popup::BaitBowlData::eCHARA;
    using Popup::BaitBowlData::eFISH;
    SaveDataManager::Load();
    BaitBowlData bowl = SaveDataManager::GetBaitBowlData();
    bowl.AddFishNum(eFISH::RED, 1000);
    bowl.AddFishNum(eFISH::BLUE, -5);
    bowl.AddFishNum(eFISH::MAX, 1);
    bowl.AddStampNum(eCHARA::NONE);
    EXPECT_THAT(bowl.fishNumAry, ElementsAre(999, -5, 0, 0));
    EXPECT_EQ(bowl.GetVisitCharaData(Home::VisitChara::ePOS::NONE), nullptr);
    bowl.GetVisitCharaData(Home::VisitChara::ePOS::RIGHT)->eChara = eCHARA::OWL;
    EXPECT_EQ(bowl.visitCharaAry[2].eChara, eCHARA::OWL);

    GachaData gacha = SaveDataManager::GetGachaData();
    const engine::clock::DateTime date{2024, 2, 29, 7, 8, 9};
    gacha.SetLastPlayCMDateTime(date);
    EXPECT_EQ(gacha.LastPlayCMDateTime, "20240229070809");
    EXPECT_EQ(gacha.GetLastPlayCMDateTime(), date);
    for (const char* damaged : {"", "2024", "20230229070809", "20241329070809", "2024022x070809", "20240229250809"}) {
        gacha.LastPlayCMDateTime = damaged;
        EXPECT_EQ(gacha.GetLastPlayCMDateTime(), engine::clock::DateTime()) << damaged;
    }

    FldStgOldGimickMaze maze;
    maze.SetGateKind(FldStgOldGimickMaze::eGateKind::Maze6_C);
    EXPECT_EQ(maze.GateFlags, 64);
    maze.DelGateKind(FldStgOldGimickMaze::eGateKind::Maze6_C);
    EXPECT_EQ(maze.GateFlags, 0);
}

}  // namespace
}  // namespace SaveData
