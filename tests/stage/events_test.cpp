/*
 * Runs timelines and speech bubbles in a real stage whose square is replaced by the layout below.
 * The fixture enters the stage, and each test then starts timelines through the static functions
 * of the director, steps the game until a timeline reaches a step or its end, and checks where
 * people, things and camera are. Most tests finish by checking that the girl, the cat and the
 * camera have been released, because a timeline holds them while it plays. Positions are written
 * in the layout's own numbers and converted by At().
 */
#include <fstream>

#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "engine/assets/assets.h"
#include "engine/base/log.h"
#include "engine/picture/camera.h"
#include "engine/scene/scene.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/system/timeline/playable_director.h"
#include "middle/resource/resource_manager.h"
#include "standin/scenes/area_plan.h"
#include "standin/standin.h"
#include "tests/stage/played_test.h"

// Timelines and speech bubbles in a running stage: the Yellow world's square, with things and events of the test's own.

namespace {

using engine::SceneObject;
using engine::Vector3;
using Director = FldStgPlayableDirector;
using eCamCtrlMODE = FldStgCameraViewControl::eCamCtrlMODE;
using eMoveCtrlMode = scr_CharaBaseControl::eMoveCtrlMode;
using FldStg::eSTART_TYPE;
using FldStg::eTimelineSTEP;
using testing::ElementsAre;
using Timeline = kvatRsrc::RsrcHieTimeline::eID;

// The fences leave a gap that only the post at 3 0 closes, so walking to "6 -2" tells whether the
// gate is open. A third number is a height: "by = 0 0 1" lifts the chick by 1, and "by = 0 0 -2"
// sinks the post. Each timeline's name is the tail of a Timeline id below.
constexpr const char* kSquare = R"(
scn_03_04_yel_cnt
    floor               size = 16 8, look = cobbles
    floor               at = 0 7 1.5, size = 6 3, look = planks
    fence               at = 3 -4, to = 3 -1
    fence               at = 3 1, to = 3 4
    cnt_post            is = gate, at = 3 0, turn = left, size = 2
    cnt_glscase         is = chest, at = -4 2
    cnt_ebox_1          is = cutout, at = -2 2, picture = 🐣, body = no
    chr_yel             at = 6 2
    dor_door            is = exit_door, at = -7 3
    ApStart_Girl_A      at = 0 -2

    timeline comedoctor
        start girl cat      at = glscase
        look glscase
        tilt glscase/lid    to = 100
        picture ebox_1      to = 🐥
        say girl ❗
        and do girl startled
        and hop cat
        send surprised
        follow chr_yel
        walk chr_yel        to = 4.5 0
        hide cnt_post
        do chr_yel wave
        sound docque1
    timeline yelmove
        walk girl cat       to = 0 3
        jump girl cat       to = 0 7
        do girl sit         keep = yes
        darken
    timeline downpost
        move cnt_post       by = 0 0 -2
    timeline ebx_1_on
        move ebox_1         by = 0 0 1
        sound ebxarrlamp
    timeline ebx_1_off
        move ebox_1         by = 0 0 2
    timeline start
        wait
)";
constexpr Timeline kDoctorComes = Timeline::scn_03_04_yel_cnt_tl_03_04_que_cnt_15_02_comedoctor;
constexpr Timeline kToTheIsland = Timeline::scn_03_04_yel_cnt_tl_03_04_que_cnt_16_01_yelmove;
constexpr Timeline kGateSinks = Timeline::scn_03_04_yel_cnt_tl_03_04_que_cnt_13_03_downpost;   // has a camera only
constexpr Timeline kChickRises = Timeline::scn_03_04_yel_cnt_tl_03_04_que_cnt_00_00_ebx_1_on;  // has nobody
constexpr Timeline kChickRisesMore = Timeline::scn_03_04_yel_cnt_tl_03_04_que_cnt_00_00_ebx_1_off;
constexpr Timeline kSheWaits = Timeline::scn_03_04_yel_cnt_tl_03_04_que_cnt_01_01_start;  // for a second

void UseTheTestsSquare() {
    // The folder is static, so it is filled on the first call only and shared by all later starts;
    // the source is set anew each time. The layout is written after the copy in order to replace
    // the one that came with it, and the temporary stream is closed before the source is made.
    static const TemporaryFolder folder;
    if (std::filesystem::is_empty(folder.path())) {
        std::filesystem::copy("data/standin", folder.path(), std::filesystem::copy_options::recursive);
        std::ofstream(folder / "worlds/yellow/square.layout") << kSquare;
    }
    engine::assets::SetSource(standin::MakeStandinSource(folder.path()));
}

class EventsTest : public PlayedTest {
protected:
    EventsTest() : PlayedTest(UseTheTestsSquare) { Play("agree\n stage Yellow\n wait"); }

    // These look the object up on every call instead of keeping a reference, so a call after a
    // change of costume gets whoever the map controls by then.
    static scr_CharaBaseControl& girl() { return *map().m_ControlTargetCharaCtrl; }
    static scr_CharaBaseControl& cat() { return *map().m_ControlTargetPartnerCtrl; }
    static FldStgCameraViewControl& camera() { return *map().m_FldStgCamViewCtrl; }
    static SceneObject& Thing(std::string_view name) {
        // The name has to exist below the scene's first root, as the result is dereferenced at
        // once.
        return *kvatMiddle::ResourceManager::GetLoadedResource(kScene)->Roots().front()->FindBelow(name);
    }
    static Vector3 At(std::string_view place) { return standin::PlanOf(kScene).InWorld(standin::NumbersOf(place)); }
    // Measured from the ground of the square, so the chick's place in the layout counts as 0.
    static float ChickHeight() { return Thing("prf_03_04_act_cnt_ebox_1").transform().Position().y - At("0 0").y; }
    static auto DirectorsInUse() {
        return std::ranges::count_if(kvatPlayableDirectorManager::m_PDList(), &kvatPlayableDirector::m_IsUse);
    }

    void WaitForEnd(Timeline timeline) {
        game.StepUntil([timeline] { return Director::IsPlayEnd(timeline); }, "It doesn't end.", 600);
    }
    void WaitForStep(Timeline timeline, eTimelineSTEP step) {
        // Tests for exactly this step, so it has to be called before the timeline has gone past
        // it.
        game.StepUntil([=] { return Director::ReqCheckStep(timeline) == step; }, "It doesn't get there.", 600);
    }
    // She sets out by herself, and is somewhere after a while.
    float DistanceAfterWalkTo(const Vector3& goal) {
        // She gets 150 steps, five seconds, whether she arrives or not. A closed way shows as a
        // large remaining distance, an open one as nearly none.
        girl().ReqMoveCtrlModeObjApproachPoint(goal, {}, nullptr);
        game.Step(150);
        return Distance(girl().GetPosition(), goal);
    }
    // What a finished timeline has to leave behind: the player steers the girl, the cat follows
    // her, and the camera is back on its target.
    static void ExpectEverybodyFree() {
        EXPECT_EQ(girl().m_MoveCtrlMode(), eMoveCtrlMode::UserFreeRun);
        EXPECT_EQ(cat().m_MoveCtrlMode(), eMoveCtrlMode::ControlCharaFollow);
        EXPECT_FALSE(girl().m_IsTimeLineTarget);
        EXPECT_TRUE(camera().CheckChagnedCamCtrlMode(eCamCtrlMODE::FldStgTargetQV));
    }

    static constexpr auto kScene = kvatRsrc::RsrcScene::eID::scn0304yelcnt;
};

TEST_F(EventsTest, AnEventGathersEverybodyOpensTheWayAndLetsThemGo) {
    EXPECT_GT(DistanceAfterWalkTo(At("6 -2")), 2.0f) << "the gate is shut";
    std::vector<std::string> heard;
    // With b_isTLKickWait the director gathers everybody and then holds at TIMELINE_KICK_WAIT
    // until TLKickWaitToGo is called.
    Director::Create({.eID = kDoctorComes, .b_isTLKickWait = true, .onEvent = [&heard](const std::string& text) {
                          heard.push_back(text);
                      }});
    EXPECT_EQ(Director::ReqCheckStep(kDoctorComes), eTimelineSTEP::MOVE_START_POS);
    WaitForStep(kDoctorComes, eTimelineSTEP::TIMELINE_KICK_WAIT);
    // Two more seconds show that the director really holds there, with girl and cat at the chest
    // and the camera already taken over.
    game.Step(60);
    EXPECT_TRUE(Director::IsTLKickWait(kDoctorComes));
    EXPECT_LT(Distance(girl().GetPosition(), At("-4 2")), 1.3f);
    EXPECT_LT(Distance(cat().GetPosition(), At("-4 2")), 2.0f);
    EXPECT_TRUE(camera().CheckChagnedCamCtrlMode(eCamCtrlMODE::PD_TimeLine));

    Director::TLKickWaitToGo(kDoctorComes);
    Play("run 40\n picture events/surprise\n run 50\n picture events/doctor");
    EXPECT_THAT(heard, ElementsAre("surprised"));
    Play("until sounds has docque1\n picture events/open");
    WaitForEnd(kDoctorComes);
    ExpectEverybodyFree();
    EXPECT_LT(Distance(Thing("prf_10_10_chr_yel").transform().Position(), At("4.5 0")), 0.01f);
    // The same walk that failed at the start now succeeds, because the timeline has hidden the
    // post.
    EXPECT_LT(DistanceAfterWalkTo(At("6 -2")), 0.3f);
    EXPECT_EQ(DirectorsInUse(), 0);
}

TEST_F(EventsTest, SheIsCarriedInAnyCostumeAndAlsoAfterARestore) {
    Director::Restore(kToTheIsland);  // takes her off its tracks
    const Vector3 before = girl().GetPosition();
    Play("run 20\n expect prf_10_00_com_pnl_fade.color.a = 0");
    // Restoring the timeline neither moves her nor darkens the picture, although its lines do both
    // when it is played.
    EXPECT_EQ(girl().GetPosition(), before);
    // The restore took her off the tracks, and the costume is changed on top of that. Playing the
    // timeline afterwards must carry her all the same.
    map()._ReqControlTargetGirlChangeCostume(map().startCostume());
    girl().SetPostion(before, true, true);
    girl().SetMoveCtrlMode(eMoveCtrlMode::UserFreeRun);

    Director::Create(kToTheIsland);
    Play("run 72\n picture events/jump\n run 30\n picture events/sits");
    EXPECT_NEAR(camera().m_AtachCamera->WorldToPixel(girl().GetPosition()).y, 0.3f * 576, 20.0f) << "it follows her";
    WaitForEnd(kToTheIsland);
    Play("run 30\n expect prf_10_00_com_pnl_fade.color.a = 1");
    EXPECT_LT(Distance(girl().GetPosition(), At("0 7")), 0.1f);
    EXPECT_LT(Distance(cat().GetPosition(), At("0 7")), 1.0f);
    // ExpectEverybodyFree() would fail here: "keep = yes" leaves her sitting after the end, so her
    // idle pose is still overridden. The lowered bone shows that the pose itself is held.
    EXPECT_EQ(girl().m_GetNowCharaMoveCtrlStatus(), scr_CharaBaseControl::eCharaMoveCtrlStatus::IdleOverride);
    EXPECT_LT(girl().object().FindChild("bone")->transform().LocalPosition().y, -0.2f) << "she goes on sitting";
}

TEST_F(EventsTest, RestoresAreSilentAndKeepTheirOrderWhicheverIsAskedForFirst) {
    // The first is to come after the second, though it is asked for before it.
    Director::CreateOrderSkip(kChickRisesMore, kChickRises);
    Director::Restore(kChickRises);
    // A timeline that is being restored counts as ended for IsPlayEnd; IsSkip tells that it is
    // still under way.
    EXPECT_TRUE(Director::IsPlayEnd(kChickRises));
    int frames = 0;
    for (; Director::IsSkip(kChickRises); ++frames) {
        Play("run 1\n expect sounds lacks ebxarrlamp");
        // The height is 1 while the first restore runs and 2 once the second has taken over. It is
        // never 1 + 2 = 3, since each move starts from the chick's place in the layout and not
        // from where the last one left it.
        EXPECT_FLOAT_EQ(ChickHeight(), Director::IsSkip(kChickRises) ? 1.0f : 2.0f);
    }
    EXPECT_EQ(frames, 12);
    EXPECT_FALSE(Director::IsAllPlayEnd());
    game.StepUntil([] { return Director::IsAllPlayEnd(); }, "It doesn't end.", 20);
    EXPECT_FLOAT_EQ(ChickHeight(), 2.0f);

    SceneObject* by_object = kvatMiddle::ResourceManager::GetLoadedResource(kChickRises);
    // Started by its object and played, not restored, the same timeline is heard. It also brings
    // the chick from 2 back to 1, for the reason given above.
    Director::Create(by_object);
    Play("until sounds has ebxarrlamp");
    EXPECT_FALSE(Director::IsPlayEnd(by_object));
    game.StepUntil([by_object] { return Director::IsPlayEnd(by_object); }, "It doesn't end.", 60);
    EXPECT_FLOAT_EQ(ChickHeight(), 1.0f);
}

TEST_F(EventsTest, TheGirlHasOneTimelineAtATimeAndComesFreeOfAll) {
    // On her way somewhere: she isn't sent there again afterwards.
    girl().ReqMoveCtrlModeObjApproachPoint(At("-6 -2"), {}, nullptr);
    game.Step(5);
    ASSERT_NE(Director::Create(kSheWaits), nullptr);
    const Vector3 stopped = girl().GetPosition();
    // A refused request returns null. Asking twenty times shows that refusals use up no directors:
    // afterwards just two are in use, for kSheWaits and kChickRises.
    for (int i = 0; i < 20; ++i) {
        EXPECT_EQ(Director::Create(kToTheIsland), nullptr);
    }
    // A timeline that was refused counts as ended, so nobody waits for it in vain.
    EXPECT_TRUE(Director::IsPlayEnd(kToTheIsland));
    EXPECT_NE(Director::Create(kChickRises), nullptr) << "it doesn't want her";
    EXPECT_EQ(DirectorsInUse(), 2);
    WaitForEnd(kSheWaits);
    // Had her earlier walk been taken up again after the timeline, she would be well on her way to
    // "-6 -2".
    EXPECT_LT(Distance(girl().GetPosition(), stopped), 0.5f);
    WaitForEnd(kChickRises);
    ExpectEverybodyFree();

    // Stopped in the middle, and followed by another while the camera is still on its way back.
    Director::Create(kDoctorComes);
    // Waits for the girl's line, so that the stop comes while a bubble is showing; the bubble must
    // be gone at the end.
    Play(R"(until "bubble of a line" within 600)");
    Director::ReqStop(kDoctorComes, true);
    game.Step();
    ASSERT_NE(Director::Create(kSheWaits), nullptr);
    game.StepUntil([] { return Director::IsAllPlayEnd(); }, "They don't end.", 300);
    Play(R"(expect no "bubble of a line")");
    ExpectEverybodyFree();
}

// Whoever sent her waits for her.
TEST_F(EventsTest, AWalkDuringATimelineIsOverAtLast) {
    Director::Create(kSheWaits);
    // By END_CAMERA_WAIT the girl is free again and only the camera is still returning. That is
    // why another timeline that needs her is accepted here, unlike in the middle of one.
    WaitForStep(kSheWaits, eTimelineSTEP::END_CAMERA_WAIT);
    ASSERT_NE(Director::Create(kDoctorComes), nullptr);
    WaitForStep(kDoctorComes, eTimelineSTEP::TIMELINE_WAIT);
    game.Step(10);
    EXPECT_LT(Distance(girl().GetPosition(), At("-4 2")), 1.3f);
    game.StepUntil([] { return Director::IsAllPlayEnd(); }, "They don't end.", 900);
    ExpectEverybodyFree();

    // Counts the reports that her walk is over. The timeline cancels the walk after five steps,
    // and whoever sent her must still hear of it exactly once.
    struct Listener : engine::Tracked {
        int calls = 0;
        void OnEnd(scr_CharaBaseControl*) { ++calls; }
    } listener;
    girl().ReqMoveCtrlModeObjApproachPoint(At("-6 -2"), {}, engine::Bind(&listener, &Listener::OnEnd));
    game.Step(5);
    // NOT_MOVE leaves out the gathering at the start, so her walk is ended by the timeline itself
    // and not by another walk.
    ASSERT_NE(Director::Create({.eID = kDoctorComes,
                                .eType = eSTART_TYPE::NOT_MOVE,
                                ._MoveAppMoceChr = FldStg::eControlTargetMoveAppMODE::Cancel,
                                ._MoveAppMoceCat = FldStg::eControlTargetMoveAppMODE::Cancel}),
              nullptr);
    WaitForEnd(kDoctorComes);
    EXPECT_EQ(listener.calls, 1);
}

TEST_F(EventsTest, OneWithoutLinesIsReportedWhenItIsPlayedNotWhenItIsRestored) {
    // The layout above has no timeline of this name, so there is an id but nothing to play.
    constexpr Timeline kForgotten = Timeline::scn_03_04_yel_cnt_tl_03_04_que_cnt_16_02_dooropen;
    Director::Restore(kForgotten);
    // Steps the driver directly: Play() checks for reported errors after every line and would
    // throw on the one expected here.
    game.Step(10);
    Director::Create({.eID = kForgotten, .eType = eSTART_TYPE::NOT_MOVE});
    game.Step(10);
    EXPECT_THAT(engine::TakeReportedErrors(), ElementsAre(testing::HasSubstr("_dooropen is played and has no lines")));
}

TEST_F(EventsTest, ATimelineWithoutACameraBringsBackThatOfTheOneBefore) {
    // The camera changes over within this call, before any step. As isEndAdjustCamera is false, it
    // also stays where it is after the end, and kGateSinks leaves it to a later timeline to bring
    // it back.
    Director::Create({.eID = kGateSinks, .eType = eSTART_TYPE::NOT_MOVE, .isEndAdjustCamera = false});
    EXPECT_TRUE(camera().CheckChagnedCamCtrlMode(eCamCtrlMODE::PD_TimeLine)) << "a cut";
    WaitForEnd(kGateSinks);
    EXPECT_EQ(camera().m_CamCtrlMode, eCamCtrlMODE::PD_TimeLine);
    // The timeline moves only the post, so the camera looks there: the post's place is at the
    // middle of the picture's width, 512.
    EXPECT_NEAR(camera().m_AtachCamera->WorldToPixel(At("3 0")).x, 512.0f, 2.0f) << "at the first thing named";
    Director::Create(kChickRises);
    WaitForEnd(kChickRises);
    ExpectEverybodyFree();
    // Sunk by 2, its own size, the post no longer blocks the gap.
    EXPECT_LT(DistanceAfterWalkTo(At("6 -2")), 0.3f) << "over the gate that has sunk";
}

TEST_F(EventsTest, ABubbleHangsHalfwayToTheCameraGoesInTimeAndIsUsedAgain) {
    scr_SpeechBubbleManager& bubbles = *map().m_SpeechBubbleManager;
    SceneObject* her = &girl().object();
    using Table = SpeechBubble::SpeechBubbleData::eStageID;
    EXPECT_EQ(bubbles.SetupResourceList(Table{10}), bubbles.SetupResourceList(Table::ST3)) << "there is no such table";
    EXPECT_EQ(bubbles.ShowOwnBubble(&cat().object()), nullptr) << "the table has none for the cat";
    // She has no bubble yet, so there is nothing to count down.
    EXPECT_EQ(bubbles.SetDeleteCount(her, 1.0f), nullptr);

    SceneObject* frame = bubbles.ShowOwnBubble(her);
    Play("run 1\n expect sounds has emopop\n run 15\n picture events/bubble");
    // The bubble hangs midway between a point 1.6 above her feet and the camera. At half the
    // distance, half the scale makes it look as large as a full-sized one beside her.
    const Vector3 halfway = Lerp(girl().GetPosition() + Vector3{0, 1.6f, 0}, camera().NowMainCameraPostion(), 0.5f);
    EXPECT_LT(Distance(frame->Parent()->transform().Position(), halfway), 0.05f);
    EXPECT_EQ(frame->Parent()->transform().LocalScale(), Vector3::kOne * 0.5f);

    const auto* counted = bubbles.SetDeleteCount(her, 1.0f);
    // 15 steps are half a second and leave 0.5 of the 1.0. After 31 steps the count stands at 0,
    // not below, and the frame is hidden but not destroyed.
    game.Step(15);
    EXPECT_NEAR(bubbles.GetDeleteCount(counted), 0.5f, 0.01f);
    game.Step(16);
    EXPECT_EQ(bubbles.GetDeleteCount(counted), 0.0f);
    EXPECT_FALSE(frame->IsActiveSelf());

    // The hidden frame is shown again instead of a second one being built, so its parent keeps one
    // child and the frame one content. With the sound switched off it appears silently.
    bubbles.RegisterSpeechBubble(her, *bubbles.GetOwnBubble(her));
    bubbles.RegisterSpeechBubbleSound(false);
    Play("run 1\n expect sounds lacks emopop");
    EXPECT_TRUE(frame->IsActiveSelf());
    EXPECT_EQ(frame->Parent()->ChildCount(), 1);
    EXPECT_EQ(bubbles.GetSpeechBubbleContent(frame).size(), 1u);
}

TEST_F(EventsTest, ABigBubbleWaitsHiddenAndASmallOneTakesItsPlaceUnlessToldNotTo) {
    scr_SpeechBubbleManager& bubbles = *map().m_SpeechBubbleManager;
    const SpeechBubble::SpeechBubbleClass& wish =
        SpeechBubble::SpeechBubbleData::ST3_speechBubbleDataList[0].speechBubbleList[0];
    const SpeechBubble::SpeechBubbleClass& thought = *bubbles.GetOwnBubble(&girl().object());
    SceneObject* chick = &Thing("prf_03_04_act_cnt_ebox_1");

    // Created inactive, the bubble stays hidden until DisPlaySpeechBubble turns it on.
    SceneObject* big = bubbles.CreateSpeechBubble(chick, wish, {.isActive = false});
    EXPECT_FALSE(big->IsActiveSelf());
    bubbles.DisPlaySpeechBubble(chick, true, true);
    Play("run 15\n picture events/wish");
    EXPECT_TRUE(bubbles.GetSpeechBubbleContent(big).at(0)->IsActiveInScene());
    // With isDuplication both bubbles show at once. Without it, the new bubble hides the one the
    // chick already had.
    bubbles.CreateSpeechBubble(chick, thought, {.isDuplication = true});
    EXPECT_TRUE(big->IsActiveSelf());
    bubbles.CreateSpeechBubble(chick, thought);
    EXPECT_FALSE(big->IsActiveSelf());
    // Asking for the same wish again returns the same frame, and its content isn't added a second
    // time.
    EXPECT_EQ(bubbles.CreateSpeechBubble(chick, wish), big);
    EXPECT_EQ(bubbles.GetSpeechBubbleContent(big).size(), 1u);
}

}  // namespace
