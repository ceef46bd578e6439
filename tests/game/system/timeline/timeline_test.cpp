/*
 * Runs timelines through the director manager with a fixed frame time and checks when they end,
 * when their places become free and what their markers set off. FrameDriver passes each frame on
 * to the manager. The tests start a timeline, step a counted number of frames and then read the
 * director, the player or the recorded lines. The counts are exact: the first frame after the
 * start shows time 0, and later ones add 0.25 each until the end.
 */
#include "engine/base/log.h"
#include "engine/run/clock.h"
#include "engine/scene/scene.h"
#include "game/system/objects/tracking_obj.h"
#include "game/system/timeline/playable_director.h"
#include "tests/support/marker_recorder.h"
#include "tests/support/run_test.h"

namespace {

using engine::SceneObject;
using engine::TimelineAsset;
using engine::TimelinePlayer;
using engine::TrackKind;
using testing::Contains;
using testing::ElementsAre;
namespace Manager = kvatPlayableDirectorManager;

struct FrameDriver : engine::Component {
    void OnFrame() override { Manager::Update(); }
    void OnLateFrame() override { Manager::LateUpdate(); }
};

struct Ends : engine::Tracked {
    int count = 0;
    // Stops the director from inside its own end callback; the count shows whether that stop tells
    // the end a second time.
    void OnEnd(kvatPlayableDirector* director) {
        ++count;
        director->Stop();
    }
};

struct Log : engine::Tracked {
    std::vector<std::string> lines;
    void Add(const std::string& text, const std::string&, engine::LogKind) { lines.push_back(text); }
};

// Frames of a quarter of a second.
class TimelineTest : public engine::RunTest {
protected:
    TimelineTest() {
        // A quarter is exact in binary, so sums of frames can be compared without a tolerance.
        engine::clock::SetFrameTime(0.25f);
        engine::world::SetFrameDriver(SceneObject::Create("driver")->Add<FrameDriver>());
        engine::log::OnReceived().Add(Bind(&log_, &Log::Add));
    }
    static TimelinePlayer* MakePlayer(double duration) {
        return SceneObject::Create("tl")->Add<TimelinePlayer>(std::make_shared<TimelineAsset>("opening", duration));
    }
    // Without ends_itself a director keeps its place after the timeline has run out, until it is
    // stopped or released. A null result means that no place was free.
    static kvatPlayableDirector* Play(TimelinePlayer* player, bool ends_itself = true) {
        return Manager::Create(player, true, ends_itself, nullptr);
    }
    static int CountTaken() {
        return static_cast<int>(std::ranges::count_if(Manager::m_PDList(), &kvatPlayableDirector::m_IsUse));
    }

    Log log_;
    Ends ends_;
};

TEST_F(TimelineTest, EndIsToldInTheUpdateAndThePlaceIsFreeOneFrameLater) {
    TimelinePlayer* player = MakePlayer(0.6);
    kvatPlayableDirector* director = Play(player);
    director->m_PlayEndEventHandler = Bind(&ends_, &Ends::OnEnd);
    Step(4);
    // Four frames show 0, 0.25, 0.5 and 0.75: the player is already past 0.6, but the end is told
    // only in the next frame.
    EXPECT_EQ(ends_.count, 0);
    EXPECT_EQ(player->Time(), 0.75);
    Step();
    EXPECT_EQ(ends_.count, 1);  // though the handler has stopped it once more
    // The overrun is 0.75 - 0.6 = 0.15; the tolerance is needed because 0.6 has no exact binary
    // form.
    EXPECT_NEAR(director->m_EndOverTime, 0.15, 1e-9);
    EXPECT_EQ(player->Time(), 0.0);
    EXPECT_TRUE(director->m_IsUse());
    Step();
    EXPECT_FALSE(director->m_IsUse());

    // The next user hears nothing of the last one's handlers.
    director->m_PlayEndEventHandler = Bind(&ends_, &Ends::OnEnd);
    // The same place is handed out again, and Create has to clear the handler bound just above:
    // the count still reads 1 after this second run has ended.
    EXPECT_EQ(Play(player), director);
    director->SetEndTime();
    Step(3);
    EXPECT_EQ(ends_.count, 1);
    EXPECT_EQ(CountTaken(), 0);
}

TEST_F(TimelineTest, PlaceIsKeptUntilStoppedOrReleased) {
    TimelinePlayer* player = MakePlayer(0.5);
    kvatPlayableDirector* director = Play(player, false);
    Step(10);
    EXPECT_TRUE(director->m_IsUse());
    // The time stops at the duration instead of running on to 2.25, and Release leaves it there,
    // whereas the end in the test above puts it back to 0.
    EXPECT_EQ(player->Time(), 0.5);
    director->Release();
    Step();
    EXPECT_FALSE(director->m_IsUse());
    EXPECT_EQ(player->Time(), 0.5);

    // A timeline that is destroyed while it plays gives its place back.
    director = Play(MakePlayer(10));
    DestroyNow(&director->AtachPD()->object());
    // The player is gone at this point, so Pause and GetPlayableAsset have to cope with a director
    // that has lost it.
    director->Pause(true);
    EXPECT_EQ(director->GetPlayableAsset(), nullptr);
    Step(2);
    EXPECT_EQ(CountTaken(), 0);
}

TEST_F(TimelineTest, SixteenRunAtOnce) {
    std::vector<kvatPlayableDirector*> directors;
    for (int i = 0; i < Manager::LIST_MAX; ++i) {
        // Only the sixth timeline is short: it shows 0.25 in the second frame, ends in the third
        // and frees its place in the fourth, which is why four frames are enough below.
        directors.push_back(Play(MakePlayer(i == 5 ? 0.25 : 10)));
    }
    TimelinePlayer* late = MakePlayer(1);
    EXPECT_EQ(Play(late), nullptr);
    EXPECT_TRUE(late->IsStopped());
    EXPECT_THAT(log_.lines, ElementsAre("GetFreePlayableDirector is Noting!!!"));
    Step(4);
    EXPECT_EQ(Play(late), directors[5]);
}

TEST_F(TimelineTest, FindsNestedTimelinesOneLevelDeep) {
    TimelinePlayer* outer = MakePlayer(1);
    TimelinePlayer* inner = MakePlayer(1);
    TimelinePlayer* innermost = MakePlayer(1);
    for (const auto& [player, nested] : {std::pair(outer, inner), std::pair(inner, innermost)}) {
        // Each player resolves the clip's name through its own references, so the same name leads
        // to a different timeline at each level.
        player->asset->AddTrack("control", TrackKind::Control)->clips = {{.length = 1, .controlled = "nested"}};
        player->references["nested"] = &nested->object();
    }
    auto* animator = SceneObject::Create("lamp")->Add<engine::Animator>();
    outer->Bind(*outer->asset->AddTrack<AnimStateChangeTrack>("state"), animator);
    // The animator is bound to two tracks, yet the list below must name it once.
    outer->Bind(*outer->asset->AddTrack("motion", TrackKind::Animation), animator);

    const kvatPlayableDirector* director = Play(outer);
    EXPECT_TRUE(director->IsSamePlayableAsset(outer->asset.get()));
    EXPECT_TRUE(director->IsSamePlayableAsset(inner->asset.get()));
    EXPECT_FALSE(director->IsSamePlayableAsset(innermost->asset.get()));
    EXPECT_FALSE(director->IsSamePlayableAsset(nullptr));
    EXPECT_THAT(director->GetBindAnimatorList(), ElementsAre(animator));
}

TEST_F(TimelineTest, MarkersReachTheStageTheSoundsAndTheCaller) {
    using namespace CallBackEventControl;
    using TouchControl::TouchControlDefine::eTYPE;

    MarkerRecorder recorder;
    TimelinePlayer* player = MakePlayer(2);
    TimelineAsset& asset = *player->asset;
    SceneObject& object = player->object();
    object.Add<TouchControl::TouchControlReceiver>();
    object.Add<PlaySoundMarker::PlaySoundMarkerReceiver>();
    object.Add<EventControl::CheckColliderMarkerReceiver>();
    object.Add<EventControl::KeepLastMotionMarkerReceiver>();
    object.Add<CallBackEventMarkerReceiver>();
    object.Add<BgmControlMerker::BgmControlMarkerReceiver>();

    auto* touch = asset.AddTrack<TouchControl::TouchControlTrack>("touch");
    touch->AddMarker<TouchControl::TouchControlMarker>(0.0)->typeList = {eTYPE::MASK_START};
    // This marker has no types and leaves no line. The one at 2.0 has two types and still leaves a
    // single line, "touch 1".
    touch->AddMarker<TouchControl::TouchControlMarker>(1.0);
    touch->AddMarker<TouchControl::TouchControlMarker>(2.0)->typeList = {eTYPE::MASK_END, eTYPE::MASK_START};
    auto* group = asset.AddTrack("sounds", TrackKind::Group);
    auto* sound = asset.AddTrack<PlaySoundMerker::PlaySoundTrack>("sound");
    // The message for the missing clip ends in "sounds", the name of this parent group, not in the
    // name of the track.
    sound->parent = group;
    sound->AddMarker<PlaySoundMarker::PlaySEMarker>(0.5)->Clip =
        std::make_shared<engine::SoundClip>("snd_01_01_bgm_home_00", 1.0f, nullptr);
    sound->AddMarker<PlaySoundMarker::PlaySEMarker>(0.6);
    auto* music = asset.AddTrack<BgmControlMerker::BgmControlTrack>("music");
    music->AddMarker<BgmControlMerker::BgmFadeOutMarker>(0.7)->time = 1.5f;
    auto* floor = asset.AddTrack<EventControl::CheckColliderTrack>("floor");
    floor->AddMarker<EventControl::CheckColliderMarker>(0.8)->typeList = {
        EventControl::MarkerCommonDefine::eTYPE::CAT, EventControl::MarkerCommonDefine::eTYPE::CHARA};
    floor->AddMarker<EventControl::KeepLastMotionMarker>(0.9)->isEnable = true;
    auto* call = asset.AddTrack<CallBackEventTrack>("call");
    call->AddMarker<CallBackEventMarker>(1.1)->stringPrm = "se_lp_in";
    for (const auto& track : asset.tracks) {
        player->Bind(*track, &object);
    }

    Manager::Create(player, true, true, [&recorder](const std::string& text) { recorder.heard.push_back(text); });
    // The 2 seconds are reached in the ninth frame; two more cover the end and the freeing of the
    // place. The lines come in order of marker time across the tracks, whatever the order in which
    // the tracks were added.
    Step(11);
    EXPECT_THAT(recorder.heard, ElementsAre("touch 0", "silent? opening", "silent? opening", "floor false for 2",
                                            "keep true for 0", "se_lp_in", "touch 1"));
    EXPECT_THAT(log_.lines, ElementsAre("Error!!! PlaySEMarker clip is null:sounds", "OnNotify : BGMFadeOut"));

    // Shown at its end by a stage that skips it: silent, and without a caller. The sound isn't even looked up.
    dynamic_cast<PlaySoundMarker::PlaySEMarker&>(*sound->markers[0]).Clip =
        std::make_shared<engine::SoundClip>("no sound", 1.0f, nullptr);
    recorder.heard.clear();
    log_.lines.clear();
    recorder.skips = true;
    Play(player)->SetEndTime();
    Step(3);
    // Jumping to the end still sets off the markers that were passed over. There are six lines
    // instead of seven because this run has no caller to hear "se_lp_in".
    EXPECT_EQ(recorder.heard.size(), 6u);
    EXPECT_EQ(log_.lines.size(), 2u);
    recorder.skips = false;
    Play(player)->SetEndTime();
    Step(3);
    EXPECT_THAT(log_.lines, Contains("指定のクリップのIDが見つかりません:no sound"));
}

TEST_F(TimelineTest, MarkersSetAnimatorParameters) {
    auto lamp = std::make_shared<engine::AnimatorController>();
    lamp->states = {{"off"}, {"on"}, {"broken"}};
    lamp->parameters = {{"on"}, {"face", engine::ParameterKind::Int}};
    // The order matters: "broken" can be reached only from "on", so the face value 3 has no effect
    // until the bool has been set.
    lamp->transitions = {
        {.from = "off", .to = "on", .conditions = {{"on"}}},
        {.from = "on", .to = "broken", .conditions = {{"face", engine::AnimatorCondition::Test::Equals, 3}}}};
    SceneObject* object = SceneObject::Create("lamp");
    auto* animator = object->Add<engine::Animator>(lamp);
    object->Add<AnimStateChangeMerker::AnimStateChangeMerkerReceiver>();

    TimelinePlayer* player = MakePlayer(1);
    auto* track = player->asset->AddTrack<AnimStateChangeTrack>("state");
    auto* on = track->AddMarker<AnimStateChangeMerker::AnimStateBoolChangeMerker>(0.25);
    on->PrmName = "on";
    on->Prm = true;
    auto* face = track->AddMarker<AnimStateChangeMerker::AnimStateIntChangeMerker>(0.75);
    face->PrmName = "face";
    face->Prm = 3;
    player->Bind(*track, animator);
    Play(player);
    // Three frames show 0, 0.25 and 0.5, past the first marker but before the one at 0.75; two
    // more reach 1.0 and set the face to 3.
    Step(3);
    EXPECT_EQ(animator->StateName(), "on");
    Step(2);
    EXPECT_EQ(animator->StateName(), "broken");
}

TEST_F(TimelineTest, FollowerComesNearerAndStepsAside) {
    SceneObject* cat = SceneObject::Create("cat");
    SceneObject* girl = SceneObject::Create("girl");
    const auto next_from = [&](const engine::Vector3& place) {
        cat->transform().SetLocalPosition(place);
        engine::Vector3 next;
        // GetTargetPos has to write next even when the cat should stay, because the difference
        // from its place is what gets compared.
        TrackingObj::GetTargetPos(cat->transform(), girl->transform(), next);
        return next - place;
    };
    EXPECT_EQ(next_from({0, 0, -5}), engine::Vector3(0, 0, 0.1f));
    EXPECT_EQ(next_from({0, 0, -1}), engine::Vector3());
    // Both parts are 0.1 / √2 ≈ 0.0707, so the slanted step is as long as the straight one of 0.1.
    EXPECT_EQ(next_from({0, 0, 1.5f}), engine::Vector3(-0.0707107f, 0, -0.0707107f));
}

}  // namespace
