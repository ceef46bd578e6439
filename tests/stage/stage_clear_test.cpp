#include <fmt/format.h>

#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_webm.h"
#include "engine/device/recorded_services.h"
#include "engine/scene/scene.h"
#include "game/save/save_data_manager.h"
#include "game/save/system_sections.h"
#include "game/screens/stage_clear/stage_clear_set_up_prm.h"
#include "game/system/pages/page_controller.h"
#include "game/system/pages/page_manager.h"
#include "game/unlocks/achievement_manager.h"
#include "tests/stage/played_test.h"

namespace {

using Stage::PlayType;
using Video = kvatRsrc::RsrcWebm::eID;
namespace AchievementManager = Achievement::AchievementManager;

class StageClearTest : public PlayedTest {
protected:
    StageClearTest() { Play("agree\n catch Home\n catch EndRoll\n until page has Update"); }

    void Clear(eStageID stage, PlayType type = PlayType::ScenarioPlay) {
        Page::PageManager::MainPage()->ReqNextPage(Page::PageID::StageClear,
                                                   std::make_shared<StageClear::StageClearSetUpPrm>(stage, type),
                                                   Page::PageDefine::ChangeType::WhiteOut);
        Play(R"(until page = "StageClear Update")");
    }
};

TEST_F(StageClearTest, EachStageShowsWhatItHasAndLeadsOn) {
    const struct {
        eStageID stage;
        PlayType type;
        const char* sees;  // one after the other
        const char* next_page;
        int reviews;
    } clears[] = {
        {eStageID::Tutrial, PlayType::ScenarioPlay, "expect prf101303tut02\n expect prf1000combtnskipfull", "Home", 0},
        {eStageID::Red, PlayType::SelectPlay, "expect prf1013clered0\n expect sounds has stageclear", "Home", 0},
        {eStageID::Red, PlayType::ScenarioPlay, "expect prf1013clered0\n picture clear/red", "Home", 1},
        {eStageID::WaterBlue, PlayType::ScenarioPlay,
         "expect prf1013clewbl0\n until prf101303stgwB01evening\n expect no prf1013clewbl0\n run 140\n picture "
         "clear/evening",
         "Home", 1},
        {eStageID::Mago, PlayType::SelectPlay,
         "expect prf101303stgmBhospital\n expect no prf1000combtnskipfull\n until prf1013clemgo0\n run 12\n"
         "expect no prf101303stgmBhospital",
         "Home", 1},
        {eStageID::Adu, PlayType::ScenarioPlay,
         "expect prf1013cleadu0\n until video = vid101303stg09Badu\n expect prf1000combtnskipfull", "Home", 1},
        {eStageID::Cld, PlayType::SelectPlay, "expect prf1013clecld0", "Home", 1},
        {eStageID::Fnl, PlayType::ScenarioPlay, "expect video = vid101303stg11Bfnl\n expect no prf1000combtnskipfull",
         "EndRoll", 1},
        {eStageID::Fnl, PlayType::SelectPlay, "tap prf1000combtnskipfull\n until page has EndRoll within 30", "EndRoll",
         1},
    };
    for (const auto& clear : clears) {
        SCOPED_TRACE(engine::NameOf(clear.stage));
        Play("set saved.FldStgMngData._ScnPlayStgID 1\n set saved.FldStgMngData._SelPlayStgID 1");
        Clear(clear.stage, clear.type);
        Play(fmt::format("{}\n until page = \"{} Update\" within 600", clear.sees, clear.next_page));
        EXPECT_TRUE(AchievementManager::IsUnlocked(clear.stage));
        EXPECT_EQ(engine::recorded_services::StoreReview().launched, clear.reviews);
        const SaveData::FldStgMngData in_play = SaveData::SaveDataManager::GetFldStgMngData();
        EXPECT_EQ(in_play._ScnPlayStgID, clear.type == PlayType::ScenarioPlay ? -1 : 1);
        EXPECT_EQ(in_play._SelPlayStgID, clear.type == PlayType::SelectPlay ? -1 : 1);
    }
    EXPECT_THAT(AchievementManager::GetUnlock<Video>(),
                testing::UnorderedElementsAre(Video::vid101303tut02, Video::vid101303stgwBevening,
                                              Video::vid101303stg09Badu, Video::vid101303stg11Bfnl));
    Play("restart\n until page has Update\n expect saved.FldStgDataFnl._ClearCnt = 2");
}

TEST_F(StageClearTest, TheLessonFromTheClockLeadsStraightHome) {
    Page::PageManager::MainPage()->ReqNextPage(
        Page::PageID::StageClear,
        std::make_shared<StageClear::StageClearSetUpPrm>(eStageID::Tutrial, PlayType::SelectPlay),
        Page::PageDefine::ChangeType::WhiteOut);
    Play("until page has StageClear\n expect no prf101303tut02\n until page has Home within 60");
}

TEST_F(StageClearTest, ATimelineWaitsWhileThePlayerIsAskedWhetherToSkipIt) {
    Clear(eStageID::Tutrial);
    Play(R"(
        tap prf1000combtnskipfull
        run 300
        answer MOVIE_SKIP with prf_10_00_pup_btn_gry
        run 30
        tap prf1000combtnskipfull
        answer MOVIE_SKIP
        until page has Home within 40
    )");
}

TEST_F(StageClearTest, AVideoThatFailsDoesntCostTheClear) {
    Clear(eStageID::Adu);
    Play("spoil vid101303stg09Badu\n until page = \"Home Update\"\n expect saved.FldStgDataAdu._ClearCnt = 1");
}

}  // namespace
