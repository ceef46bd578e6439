/*
 * Checks how a TimelinePlayer drives other objects: their pose, their activity, other players
 * nested in it, and listeners that hear its markers. The fixture's door writes markers and clip
 * events into one list, so a test can compare their order as well as their number. A test builds
 * an asset, binds its tracks to receivers, calls Play and then moves frames with Step. The first
 * step after Play shows the start without moving time, so n steps reach (n - 1) / 30 seconds at
 * the usual frame time.
 */
#include <gmock/gmock.h>

#include "engine/run/clock.h"
#include "engine/timeline/timeline_player.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct Note : TimelineMarker {
    std::string text;
};

struct NoteListener : Component {
    std::vector<std::string> heard;
    bool stops_player = false;
    bool plays_again = false;

    void OnTimelineMarker(TimelinePlayer& player, const TimelineMarker& marker) override {
        // The cast is to a reference, so a marker of another type would throw std::bad_cast here
        // and not be passed over.
        heard.push_back(dynamic_cast<const Note&>(marker).text);
        // Stop comes before Play, so with both flags set the player goes back to 0 and runs again
        // from there.
        if (stops_player) {
            player.Stop();
        }
        if (plays_again) {
            player.Play();
        }
    }
    void OnClipEvent(const ClipEvent& event) override { heard.push_back(event.text); }
};

AnimationClipPtr Slide(float from, float to, Animated property = Animated::PositionX) {
    auto clip = std::make_shared<AnimationClip>();
    clip->curves = {{"", property, {{0.0f, from}, {1.0f, to}}}};
    // The event lies at 0.5 of the clip's own time. In a clip that starts at 1.5 with a time_scale
    // of 2 that is 1.5 + 0.5 / 2 = 1.75 on the timeline.
    clip->events = {{0.5f, "Call", "step"}};
    return clip;
}

void AddNotes(TimelineTrack* track, std::initializer_list<double> moments) {
    for (const double moment : moments) {
        // The text is the track's name and the moment in tenths: 0.5 on track "n" gives "n5", 2.0
        // gives "n20".
        track->AddMarker<Note>(moment)->text = track->name + std::to_string(static_cast<int>(moment * 10));
    }
}

struct TimelineTest : RunTest {
    // Members are initialised in the order they stand in, so the object must come before the
    // components added to it. The player sits on an object of its own, so either can be hidden
    // without the other.
    SceneObject* object = SceneObject::Create("door");
    Animator* animator = object->Add<Animator>();
    NoteListener* listener = object->Add<NoteListener>();
    TimelinePlayer* player = SceneObject::Create("opening")->Add<TimelinePlayer>();

    // The door moves to 1 and rests there, then rises to 2; there are notes at 0, 0.5 and 1.
    void SetUpOpening() {
        player->asset = std::make_shared<TimelineAsset>("opening", 2.0);
        TimelineTrack* track = player->asset->AddTrack("door", TrackKind::Animation);
        track->clips = {
            {.length = 1.0, .animation = Slide(0, 1)},
            {.start = 1.5, .length = 0.5, .time_scale = 2.0, .animation = Slide(0, 2, Animated::PositionY)}};
        player->Bind(*track, animator);
        TimelineTrack* notes = player->asset->AddTrack("n");
        // Added out of order, yet expected by time: n0, n5, n20.
        AddNotes(notes, {0.0, 2.0, 0.5});
        player->Bind(*notes, object);
        // This track is not bound, so its marker at 0 has no receiver and "unbound0" stands in no
        // expected list.
        AddNotes(player->asset->AddTrack("unbound"), {0.0});
    }
    Vector3 Place() const { return object->transform().LocalPosition(); }
};

TEST_F(TimelineTest, ShowsItsStartAtOnceAndItsLastFrameUntilStopped) {
    SetUpOpening();
    object->transform().SetLocalPosition({7, 7, 7});
    player->Play();
    Step();
    EXPECT_EQ(player->Time(), 0.0);
    // The clip at 0 moves x alone, and the one that moves y starts at 1.5, so y and z keep their
    // 7.
    EXPECT_EQ(Place(), Vector3(0, 7, 7));
    EXPECT_THAT(listener->heard, ElementsAre("n0"));

    Step(15);
    EXPECT_NEAR(Place().x, 0.5f, 1e-5f);
    player->Pause();
    Step(3);
    EXPECT_NEAR(player->Time(), 0.5, 1e-6);
    player->Resume();

    clock::SetFrameTime(0.4f);
    // Four steps of 0.4 bring 0.5 to 2.1, past the duration of 2, and the other three leave it
    // there.
    Step(7);
    EXPECT_NEAR(player->Time(), 2.1, 1e-6);  // the last step isn't cut
    Step(2);
    EXPECT_NEAR(player->Time(), 2.1, 1e-6);
    EXPECT_THAT(listener->heard, ElementsAre("n0", "n5", "step", "step", "n20"));

    // Whatever else writes the pose, also a state machine, the timeline holds it. A stop undoes nothing.
    const auto sinking = std::make_shared<AnimatorController>();
    sinking->states = {{"sinking", Slide(0, -9, Animated::PositionY)}};
    animator->SetController(sinking);
    object->transform().SetLocalPosition({0, 0, 0});
    Step();
    // The second clip ends at 0.5 * 2 = 1.0 of its own time, where y is 2. That must win over the
    // state's slide towards -9.
    EXPECT_EQ(Place().y, 2.0f);
    animator->SetController(nullptr);
    player->Stop();
    EXPECT_EQ(player->Time(), 0.0);
    Step();
    EXPECT_EQ(Place().y, 2.0f);
    object->transform().SetLocalPosition({5, 5, 5});
    Step();
    EXPECT_EQ(Place(), Vector3(5, 5, 5));
}

TEST_F(TimelineTest, JumpLeavesWhatPlayingLeavesAndPassesAllMarkersInOrder) {
    SetUpOpening();
    player->Play();
    // The jump comes before the first step, so that step shows 2.0 itself and passes all three
    // notes together.
    player->SetTime(player->Duration());
    Step();
    EXPECT_EQ(player->Time(), 2.0);
    EXPECT_EQ(Place(), Vector3(1, 2, 0));
    EXPECT_THAT(listener->heard, ElementsAre("n0", "n5", "n20"));  // the clips call nothing
    Step(5);
    EXPECT_EQ(listener->heard.size(), 3u);

    // Of two that end in the same frame the one started later wins.
    SceneObject* other = SceneObject::Create("closing");
    auto* closing = other->Add<TimelinePlayer>(std::make_shared<TimelineAsset>("closing", 1.0));
    TimelineTrack* track = closing->asset->AddTrack("door", TrackKind::Animation);
    track->clips = {{.length = 1.0, .animation = Slide(0, -4, Animated::PositionY)}};
    closing->Bind(*track, animator);
    closing->Play();
    closing->SetTime(1.0);
    // Stopping and playing again makes this player the later starter, so its 2 wins. Below, the
    // same is done to the other one and -4 wins.
    player->Stop();
    player->Play();
    player->SetTime(2.0);
    Step();
    EXPECT_EQ(Place().y, 2.0f);
    closing->Stop();
    closing->Play();
    closing->SetTime(1.0);
    Step();
    EXPECT_EQ(Place().y, -4.0f);
}

TEST_F(TimelineTest, NestedTimelineRunsInsideItsClip) {
    SceneObject* inner = SceneObject::Create("inner");
    auto* nested = inner->Add<TimelinePlayer>(std::make_shared<TimelineAsset>("inner", 1.0));
    TimelineTrack* shown = nested->asset->AddTrack("shown", TrackKind::Activation);
    shown->clips = {{.start = 0.5, .length = 0.5}};
    nested->Bind(*shown, object);
    AddNotes(shown, {0.0, 0.4, 1.0});

    player->asset = std::make_shared<TimelineAsset>("outer", 3.0);
    TimelineTrack* outer = player->asset->AddTrack("o", TrackKind::Control);
    outer->clips = {{.start = 1.0, .length = 1.0, .controlled = "key"}};
    player->references["key"] = inner;
    AddNotes(outer, {1.2, 2.5});
    player->Bind(*outer, object);

    player->Play();
    // Thirty steps reach 29/30, just short of the clip's start at 1. Two more reach 31/30, which
    // is 1/30 inside the nested timeline, where the object stays hidden until 0.5.
    Step(30);
    EXPECT_THAT(listener->heard, IsEmpty());
    EXPECT_TRUE(object->IsActiveSelf());
    Step(2);
    EXPECT_FALSE(object->IsActiveSelf());
    EXPECT_THAT(listener->heard, ElementsAre("shown0"));
    Step(30);
    EXPECT_TRUE(object->IsActiveSelf());  // as its last frame shows it

    // The steps above also passed the note at 1.2, so the list must be emptied before the jump is
    // checked.
    listener->heard.clear();
    player->Stop();
    player->Play();
    player->SetTime(3.0);
    Step();
    // The nested moments shift by the clip's start: 0, 0.4 and 1 fall at 1, 1.4 and 2, and so mix
    // with the outer notes at 1.2 and 2.5.
    EXPECT_THAT(listener->heard, ElementsAre("shown0", "o12", "shown4", "shown10", "o25"));
}

TEST_F(TimelineTest, HidingHaltsAndShowingRestartsOnlyWhatIsToldTo) {
    SetUpOpening();
    player->Play();
    // Ten steps reach 9/30 = 0.3. The ten while hidden add nothing, and the next one after showing
    // gives 10/30.
    Step(10);
    player->object().SetActive(false);
    Step(10);
    player->object().SetActive(true);
    EXPECT_NEAR(player->Time(), 0.3, 1e-6);
    Step();
    EXPECT_NEAR(player->Time(), 10.0 / 30, 1e-6);

    player->plays_when_shown = true;
    player->object().SetActive(false);
    player->object().SetActive(true);
    EXPECT_EQ(player->Time(), 0.0);
    EXPECT_FALSE(player->IsStopped());

    listener->heard.clear();
    listener->stops_player = true;
    Step(3);
    EXPECT_THAT(listener->heard, ElementsAre("n0"));
    EXPECT_TRUE(player->IsStopped());
}

TEST_F(TimelineTest, MarkerMayStartItsTimelineAnewWithoutHaltingOthers) {
    SetUpOpening();
    auto* other = SceneObject::Create("other")->Add<TimelinePlayer>(std::make_shared<TimelineAsset>("other", 9.0));
    player->Play();
    other->Play();
    Step();
    listener->stops_player = listener->plays_again = true;
    // A note passed by this jump restarts the player at 0. From then on the note at 0 restarts it
    // again in each step, while the other player counts its three steps undisturbed.
    player->SetTime(2.0);
    Step(3);
    EXPECT_NEAR(other->Time(), 3.0 / 30, 1e-6);
    EXPECT_FALSE(player->IsStopped());
    EXPECT_EQ(player->Time(), 0.0);  // there is a marker at its start, too
}

TEST_F(TimelineTest, BindingsFollowACopiedTemplate) {
    const Owned<SceneObject> original = SceneObject::CreateTemplate("box");
    SceneObject* lid = SceneObject::Create("lid", original.get());
    auto* box = original->Add<TimelinePlayer>(std::make_shared<TimelineAsset>("box", 1.0));
    TimelineTrack* track = box->asset->AddTrack("lid", TrackKind::Animation);
    track->clips = {{.length = 1.0, .animation = Slide(0, 1)}};
    box->Bind(*track, lid->Add<Animator>());
    box->references["lid"] = lid;

    SceneObject* copy = Instantiate(original.get());
    auto* copied = copy->Get<TimelinePlayer>();
    // The template's track is still the key in the copy, but it must lead to the copy's own lid.
    // Otherwise playing the copy would move the template, which the last check rules out.
    EXPECT_EQ(copied->Bound<Animator>(*track), copy->FindPath("lid")->Get<Animator>());
    EXPECT_EQ(copied->references["lid"], copy->FindPath("lid"));
    copied->Play();
    copied->SetTime(1.0);
    Step();
    EXPECT_EQ(copy->FindPath("lid")->transform().LocalPosition().x, 1.0f);
    EXPECT_EQ(lid->transform().LocalPosition().x, 0.0f);
}

}  // namespace
}  // namespace engine
