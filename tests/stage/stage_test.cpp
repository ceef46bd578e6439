#include "catalogue/rsrc_template.h"
#include "engine/assets/assets.h"
#include "engine/base/log.h"
#include "engine/picture/camera.h"
#include "engine/scene/scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/save/save_data_manager.h"
#include "game/save/unlock_sections.h"
#include "game/screens/stage/direct_start.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/pages/page_controller.h"
#include "game/system/pages/page_manager.h"
#include "game/system/timeline/playable_director.h"
#include "game/worlds/tutorial/tutorial_progress.h"
#include "tests/stage/played_test.h"
#include "tests/stage/practice_world.h"

namespace {

using practice::Area;
using practice::TheBench;
using testing::ElementsAre;
using eMode = FldStgFloatingControl::eFieldCtrlMODE;

// The real game, in the practice world.
class StageTest : public PlayedTest {
protected:
    StageTest() : PlayedTest(practice::ReplaceWorlds) { Play("agree\n stage Yellow\n wait"); }

    void Enter(eStageID stage, Stage::PlayType type) {
        Page::PageManager::MainPage()->ReqNextPage(Page::PageID::Stage, Stage::PrepareDirectStart(stage, type),
                                                   Page::PageDefine::ChangeType::Loading);
        Play("until page = \"Stage Starting\"");
    }
    static FldStgFloatingControl& area() { return *map().m_NowActiveFloatingCtrl; }
};

TEST_F(StageTest, TheGirlWalksAndCarriesAndHerCatFollows) {
    Play(R"(
        look stage/yard
        # A tap near her: she walks there, on boards.
        tap 460,215
        until sounds has sefotdefst
        expect girl.m_MoveSpeedNow < 1.6
        until girl.m_MoveSpeedNow = 0
        # Behind the hedge: she runs round it.
        tap behind
        until girl.m_MoveSpeedNow > 3.4
        until girl.m_MoveSpeedNow = 0

        touch prf_03_00_act_cm_tbox
        until prf_03_00_act_cm_tbox.position.y > 0.6
        # There is room before her: she puts it down, upright, and takes it again.
        until prf_03_00_icn_act_put
        look stage/carrying
        tap prf_03_00_icn_act_put/picture
        until prf_03_00_act_cm_tbox.position.y = 0
        expect prf_03_00_act_cm_tbox.angles.x = 0
        touch prf_03_00_act_cm_tbox
        wait
        # Over the rug, which sounds different, to the plate.
        tap prf_03_04_bg_gai_floatrocklite
        until sounds has sefotrug
        touch prf_03_04_bg_gai_floatrocklite
        check prf_03_00_act_cm_tbox.position.y = 0.3
        # Left alone, the cat lies down sooner or later.
        until cat/bone/body.position.y < 0.15 within 3000
    )");
    EXPECT_LT(Distance(map().m_ControlTargetCharaCtrl->GetPosition(), map().m_ControlTargetPartnerCtrl->GetPosition()),
              3.0f);
}

TEST_F(StageTest, AreasChangeInOrderAndThePlayIsResumedWhereSheEntered) {
    Play(R"(
        expect saved.FldStgDataYellow._PlayFloatingID = -1
        expect sounds has bgm00street
        warp A
        expect area = cm_2
        picture stage/banner
        expect prf0300mapfrmmov
        until no prf0300mapfrmmov
        expect sounds has bgm00sea
        expect sounds has envwind
        expect sounds lacks bgm00street
        expect prf0302bgfield
        expect prf0302effsparkle
        expect saved.FldStgDataYellow._PlayFloatingID = 1
    )");
    EXPECT_THAT(TheBench().calls,
                ElementsAre("Yard set-up", "Yard start-up", "Meadow set-up", "Yard release", "Meadow start-up"));
    Play(R"(
        touch prf_03_00_act_cm_tbox
        check items = Yel_PIECE_A
        expect saved.FldStgDataYellow._FldStgYelGimickCentral._DoorZoomContentWork._StatusPieces.0 = false
        come-back
        expect area = cm_2
        expect items = Yel_PIECE_A
        expect no prf_03_00_act_cm_tbox
        expect saved.FldStgDataYellow._clearTime > 8
        expect sounds has bgm00sea
        expect sounds lacks bgm00street
    )");
    EXPECT_EQ(map().m_ChgReqApPointId(), eAreaPointID::NONE);
    Play(R"(
        warp A
        run 15
        expect sounds has bgm00street
        expect sounds lacks envwind
        expect sounds lacks bgm00sea
        expect prf0304bgfield
        expect no prf0302effsparkle
    )");
}

TEST_F(StageTest, AShutWarpOpensWithAPuzzleAndShutsWithTheResetButton) {
    Play(R"(
        expect prf1000objApWarpunm
        walk prf_03_04_ApWarp_cm3_B
        check area = cm_3
        warp A
        touch prf_03_04_act_cm_2_post
        until prf1000queeffclear
        expect sounds has sequetrue
        until no prf1000queeffclear within 16
        until prf1001actbtnreset
        look stage/meadow
        tap prf1001actbtnreset
        answer QUESTION_RESET
        warp A
        expect prf1000objApWarpunm

        warp A
        touch prf_03_04_act_cm_2_post
        warp A
        expect no prf1000objApWarpunm
        warp B
        expect area = cm_1
        until sounds has envdou002
        until sounds has envdou001 within 900
        # From one area's own music to another's.
        warp B
        run 15
        expect sounds has bgm00sea
        expect sounds lacks bgm02battle
        expect sounds lacks envdou
    )");
}

TEST_F(StageTest, TheMapAndTheMemoGiveTheFieldBackAsItWas) {
    Play(R"(
        warp A
        until prf1001actbtnmap
        run 10
        tap prf1001actbtnmap
        until prf0300icnchrbht
        run 20
        picture stage/map
        expect no girl
        expect no root_03_04_bg_cm_2
        tap prf1001actbtnnum
        until no prf0300icnchrbht
        tap prf1001actbtnmap
        until girl
        wait
        expect cat
    )");
    EXPECT_EQ(std::ranges::count(TheBench().calls, "Meadow start-up"), 2);
    Play(R"(
        run 20
        expect sounds = "snd0303bgm00sea snd0304envwind00"
        tap prf1001actbtnmemo
        run 20
        picture stage/memo
        expect no prf1001actbtnmap
    )");
    EXPECT_EQ(area().m_FieldCtrlMode(), eMode::Memo);
}

TEST_F(StageTest, TheMenuFollowsWhatThePlayerMayDo) {
    Play(R"(
        until prf1001actbtnmap
        tap behind
        until no prf1001actbtnmap within 15
        until girl.m_MoveSpeedNow = 0
        until prf1001actbtnmap within 15
        run 15
    )");
    map().SetStageMenuFunctionMask(FldStg::Map::kStageMenuMap);
    map().SetMainMenuFunctionMask(FldStg::Map::kWholeMenu);
    Play(
        "run 2\n tap prf1001actbtnmap prf_10_01_mnu_hint prf_10_01_mnu_menu\n run 20\n expect girl\n expect popup = "
        "none");
    Play("expect no prf0300mapfrmmov");  // it would have come with the menu
    map().ReSetStageMenuFunctionMask();
    map().ReSetMainMenuFunctionMask();
    Play(R"(
        wait
        run 20
        tap prf_10_01_mnu_menu
        run 150
        picture stage/menu
        expect prf0300mapfrmmov
        tap prf_10_01_mnu_home
        answer BACK_TO_HOME with prf_10_00_pup_btn_gry
        run 10
        tap prf_10_01_mnu_menu
        until no prf0300mapfrmmov
        check page = "Stage Update"
    )");
}

TEST_F(StageTest, SheDoesNotLeaveWhileHerCatIsNeeded) {
    Play("warp A");
    TheBench().is_cat_needed = true;
    const auto is_refusing = [] { return GirlOf(&map())->_IsCheckNowActionCtrlID(eHumanActionID::IyaIya); };
    Play("tap prf_03_04_ApWarp_cm2_A");
    game.StepUntil(is_refusing, "No refusal", 90);
    Play("run 150\n expect area = cm_2");
    // Once is enough, also when she is sent on from the warp's edge.
    Play("tap prf_03_04_ApWarp_cm2_A");
    for (int step = 0; step < 90; ++step) {
        ASSERT_FALSE(is_refusing());
        game.Step();
    }
    TheBench().is_cat_needed = false;
    Play("until area = cm_3");
}

TEST_F(StageTest, TheLessonsHaveTheirOwnButtonsAndCanBeSkipped) {
    Play(R"(
        set saved.FldStgDataTutrial._IsPlaying true
        set saved.FldStgDataTutrial._ClearCnt 0
        set saved.FldStgDataTutrial._clearTime 1200
        go BackEnd
        until page = "BackEnd Update"
    )");
    Enter(eStageID::Tutrial, Stage::PlayType::ScenarioPlay);
    Play(R"(
        until prf1001actbtnskiptut
        run 30
        expect no prf1001actbtnmap
        expect saved.FldStgMngData._ScnPlayStgID = 1
        expect saved.FldStgMngData._SelPlayStgID = 4
    )");
    map().m_TutrialCtrl.ReqStartStep(FldStg::Common::FldStgTutrialCtrl::TutrilaStep::_11_FieldMap);
    FldStg::ProgressOf<FldStg::Tutrial::FldStgMapProgressControlTut>()._02.m_isGetPieceA = true;
    Play(R"(
        until prf1001actbtnmap
        run 15
        picture stage/lessons
        expect no prf1001actbtnmemo
        tap prf1001actbtnskiptut
        answer STAGE_TUTO_IS_SKIP
        answer STAGE_TUTO_AFT_SEL_SKIP
        until page has StageClear
        expect analytics has "stageclear(ST0_20_30"
        expect analytics has stageprog(A)
        expect analytics has tutrial_skip
    )");
}

TEST_F(StageTest, FieldModesChangeByTheirTable) {
    const auto start_up = [] { area()._ReqStartUpSetting(eAreaPointID::A, false); };
    const auto event = [] { area()._ReqFieldCtrlEventStart(false); };
    const auto start_up_event = [] { area()._ReqFieldCtrlEventStart(true); };
    const auto event_ends = [] { area()._ReqFieldCtrlEventFinish(); };
    const auto fade_ends = [] { area()._StartUpFadeInEnd(); };
    const auto memo = [] { area()._ReqFieldCtrlMemoStart(); };
    const auto memo_ends = [] { area()._ReqFieldCtrlMemoFinish(); };
    const auto close_up = [] { area().ReqZoomNazotokiSuspendControl(Zoom::eZoomWindowSuspendControl::Resume); };
    const auto ask_result = [] { area().ReqCheckZoomNazotokiStatus(); };
    const struct {
        void (*request)();
        eMode mode;
        bool is_held;
    } kSteps[] = {
        {event, eMode::NowEvent_Default, true},
        {memo, eMode::NowEvent_Default, true},
        {close_up, eMode::NowEvent_Default, true},
        {event_ends, eMode::FreeRun, false},
        {close_up, eMode::ExecZoomContent, true},
        {memo, eMode::Memo, true},
        {event, eMode::Memo, true},
        {memo_ends, eMode::ExecZoomContent, true},
        {ask_result, eMode::FreeRun, false},
        {close_up, eMode::ExecZoomContent, true},
        {event, eMode::NowEvent_Default, true},
        {event_ends, eMode::FreeRun, false},
        {start_up, eMode::StartUp, false},
        {event, eMode::StartUp, false},
        {start_up_event, eMode::NowEvent_StartUp, true},
        {event_ends, eMode::StartUp, true},
        {start_up_event, eMode::NowEvent_StartUp, true},
        {fade_ends, eMode::NowEvent_Default, true},
        {event_ends, eMode::FreeRun, false},
    };
    for (const auto& step : kSteps) {
        SCOPED_TRACE(&step - kSteps);
        step.request();
        EXPECT_EQ(area().m_FieldCtrlMode(), step.mode);
        EXPECT_EQ(area().m_IsFreeRunCancel, step.is_held);
    }
}

TEST_F(StageTest, ASubAreaIsShownInsteadOfHersAndNobodyEntersIt) {
    TheBench().calls.clear();
    map().ReqSubFloating(Area::Fountain);
    Play(
        "until no girl\n expect root_03_04_bg_cm_1\n run 15\n expect sounds = snd0303bgm02battle\n expect area = cm_3");
    EXPECT_NE(engine::Camera::Main(), nullptr);
    map().ReqClearSubFloating();
    Play("until girl\n expect no root_03_04_bg_cm_1\n run 15\n expect sounds has bgm00street");
    EXPECT_NE(engine::Camera::Main(), nullptr);
    EXPECT_THAT(TheBench().calls, ElementsAre("Fountain set-up", "Fountain release"));
}

TEST_F(StageTest, AStoredPlaceThatIsNoneLeadsToTheStart) {
    for (const char* damage :
         {"_PlayFloatingID 3", "_PlayFloatingID -7", "_StartInApPointId 1", "_StartInApPointId 99"}) {
        SCOPED_TRACE(damage);
        Play("warp A\n set saved.FldStgDataYellow._FldStgItemInventory.currenListIdx 1");
        Play(std::string("set saved.FldStgDataYellow.") + damage);
        Play("restart\n stage Yellow\n check area = cm_3\n expect saved.FldStgDataYellow._StartInApPointId = -1");
        Play("grant Yel_BELL\n come-back\n expect items = Yel_BELL");
    }
}

TEST_F(StageTest, AnAreaThatFailsToLoadHoldsUpNoOtherAndIsTriedAgain) {
    game.Restart(eStageID::Yellow);
    TheBench().failing_loads = 1;
    game.Step(200);
    EXPECT_THAT(engine::TakeReportedErrors(), ElementsAre(testing::HasSubstr("the disk is away")));
    EXPECT_TRUE(map().GetFldStgFloatingControl(Area::Meadow).IsRsrcLoadStart());
    map().ReqChangeFloating({Area::Fountain, eAreaPointID::B, true, true});
    Play("until area = cm_1\n wait\n expect no prf0300mapfrmmov");
}

TEST_F(StageTest, ACostumeThatIsChangedBackIsSavedToo) {
    for (const auto costume : {practice::kOtherCostume, map().startCostume()}) {
        area()._ReqControlTargetGirlChangeCostume(costume);
        Play("warp A");
        EXPECT_EQ(SaveData::SaveDataManager::GetCostumeControl().nowCostume, costume);
    }
}

TEST_F(StageTest, TwentyVisitsLeaveAsMuchAsOne) {
    const auto visit = [this](int steps) {
        Play("go BackEnd\n until page = \"BackEnd Update\"");
        Enter(eStageID::Yellow, Stage::PlayType::SelectPlay);
        steps > 0 ? game.Step(steps) : Play("warp A");
    };
    const auto count = [this] {
        Play("go BackEnd\n until page = \"BackEnd Update\"\n run 30");
        std::size_t objects = 0;
        for (const engine::SceneObject* root : engine::world::AllRoots()) {
            objects += 1 + root->AllBelow().size();
        }
        return std::tuple(
            objects, engine::assets::LoadedCount(),
            std::ranges::count_if(kvatPlayableDirectorManager::m_PDList(), &kvatPlayableDirector::m_IsUse),
            Game::Common::GameInputManager::AreaCount());
    };
    visit(0);
    const auto once = count();
    for (int i = 1; i < 20; ++i) {
        visit(i % 4);  // also while the other areas are still being loaded
    }
    EXPECT_EQ(count(), once);
}

}  // namespace
