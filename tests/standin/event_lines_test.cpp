#include <fstream>

#include "engine/animation/animator.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene.h"
#include "engine/timeline/timeline_player.h"
#include "game/system/timeline/timeline_markers.h"
#include "standin/figures/clips.h"
#include "standin/standin.h"
#include "standin/templates.h"
#include "tests/support/run_test.h"
#include "tests/support/temporary_folder.h"

namespace standin {
namespace {

using engine::SceneObject;
using engine::TimelinePlayer;
using engine::Vector3;
using testing::ElementsAre;
using testing::HasSubstr;

struct Listener : engine::Component {
    std::vector<std::string> heard;

    void OnTimelineMarker(TimelinePlayer&, const engine::TimelineMarker& marker) override {
        if (const auto* event = dynamic_cast<const CallBackEventControl::CallBackEventMarker*>(&marker)) {
            heard.push_back(event->stringPrm);
        }
    }
};

MATCHER_P(IsAt, place, "") {
    const Vector3 at = arg->transform().Position();
    *result_listener << "is at " << at.x << " " << at.y << " " << at.z;
    return engine::Distance(at, place) < 0.001f;
}

constexpr const char* kToy = R"(
toy
    chest                   at = 1 0 0
        lid                 at = 0 1 0
    key                     hidden = yes
        + SpriteRenderer    sprite = 🔑
    hook                    at = 4 2 0
    timeline tl_open
        move chest/lid      by = 0 0 2, time = 1
        and turn lid        to = 90, time = 1
        send open
        show key
        move key            from = chest, to = hook, arc = 1
        paint key           to = #FF0000
        hide chest
    timeline tl_close
        move lid            by = 0, time = 1
)";

class EventLinesTest : public engine::RunTest {
protected:
    void Write(const std::string& layouts) {
        std::ofstream(folder_ / "test.layout") << layouts;
        source_ = MakeStandinSource(folder_.path());
    }
    SceneObject& Copy(const char* name) { return *engine::Instantiate(MakeTemplate(name).get()); }

    void Play(const SceneObject& root, const char* timeline, int frames) {
        auto* player = root.GetBelow<TimelinePlayer>(timeline);
        player->Stop();
        player->Play();
        Step(frames);
    }
    void JumpToEnd(const SceneObject& root, const char* timeline) {
        auto* player = root.GetBelow<TimelinePlayer>(timeline);
        player->Play();
        player->SetTime(player->Duration());
        Step();
        player->Stop();
    }
    void PlayClip(SceneObject& object, const char* name, int frames) {
        auto controller = std::make_shared<engine::AnimatorController>();
        controller->states = {{name, ClipNamed(name)}};
        object.GetOrAdd<engine::Animator>()->SetController(controller);
        Step(frames);
    }

    TemporaryFolder folder_;
    decltype(MakeStandinSource({})) source_;
};

TEST_F(EventLinesTest, PlayingAndJumpingLeaveTheSameHoweverOften) {
    Write(kToy);
    SceneObject& played = Copy("toy");
    SceneObject& restored = Copy("toy");
    restored.FindBelow("key")->SetParent(nullptr);  // code takes parts out of templates
    const SceneObject* keys[] = {played.FindBelow("key"), engine::world::AllRoots().back()};
    const auto* listener = played.FindBelow("tl_open")->Add<Listener>();

    Play(played, "tl_open", 16);
    EXPECT_THAT(played.FindBelow("lid"), IsAt(Vector3(1, 2, 0))) << "half way";
    EXPECT_FALSE(keys[0]->IsActiveSelf());
    EXPECT_THAT(listener->heard, testing::IsEmpty());
    Step(90);
    EXPECT_THAT(listener->heard, ElementsAre("open"));
    restored.SetActive(false);  // like an area that is being set up
    JumpToEnd(restored, "tl_open");
    JumpToEnd(restored, "tl_open");
    restored.SetActive(true);
    Step(5);

    for (const SceneObject* toy : {&played, &restored}) {
        EXPECT_THAT(toy->FindBelow("lid"), IsAt(Vector3(1, 3, 0)));
        EXPECT_NEAR(toy->FindBelow("lid")->transform().EulerAngles().y, 90.0f, 0.01f);
        EXPECT_FALSE(toy->FindChild("chest")->IsActiveSelf());
    }
    for (const SceneObject* key : keys) {
        EXPECT_THAT(key, IsAt(Vector3(4, 2, 0)));
        EXPECT_TRUE(key->IsActiveSelf());
        EXPECT_EQ(key->transform().Scale(), Vector3::kOne);
        EXPECT_EQ(key->Get<engine::SpriteRenderer>()->color.g, 0.0f);
    }

    Play(restored, "tl_close", 16);
    EXPECT_THAT(restored.FindBelow("lid"), IsAt(Vector3(1, 2, 0))) << "from where the other left it";
}

TEST_F(EventLinesTest, AClipMovesPartsFromWhereTheyWerePut) {
    Write(std::string(kToy) + R"(
opens
    move lid    by = 0 0 2
    hide hook
is_open         end_of = opens
is_shut         start_of = opens
shuts           reverse = opens
slides
    slide it    by = 0 -50
)");
    SceneObject& toy = Copy("toy");
    const struct {
        const char* clip;
        int frames;
        float height;
        bool has_hook;
    } steps[] = {{"opens", 13, 2, true},
                 {"opens", 40, 3, false},
                 {"is_shut", 1, 1, true},
                 {"is_open", 1, 3, false},
                 {"shuts", 40, 1, true}};
    for (const auto& step : steps) {
        PlayClip(toy, step.clip, step.frames);
        EXPECT_THAT(toy.FindBelow("lid"), IsAt(Vector3(1, step.height, 0))) << step.clip;
        EXPECT_EQ(toy.FindBelow("hook")->IsActiveSelf(), step.has_hook) << step.clip;
    }

    JumpToEnd(toy, "tl_open");
    PlayClip(toy, "is_open", 2);
    EXPECT_THAT(toy.FindBelow("lid"), IsAt(Vector3(1, 3, 0))) << "a timeline and a clip don't add up";

    toy.transform().SetPosition({0, 10, 0});
    PlayClip(toy, "slides", 40);
    EXPECT_THAT(&toy, IsAt(Vector3(0, 10.5f, 0)));
}

TEST_F(EventLinesTest, MistakesNameTheirLines) {
    Write(R"(toy
    left_lid
    right_lid
    timeline
        hide lid
        hide drawer
        twirl left_lid
        turn left_lid    by = 90
        look left_lid
        hide right_lid
)");
    SceneObject& toy = Copy("toy");
    EXPECT_THAT(engine::TakeReportedErrors(),
                ElementsAre(HasSubstr(":5: 'lid' may be left_lid or right_lid"), HasSubstr(":6: nothing in toy"),
                            HasSubstr(":7: a timeline can't 'twirl'"), HasSubstr(":8: 'turn' has no 'by'"),
                            HasSubstr(":9: this timeline has no camera")));
    toy.Get<TimelinePlayer>()->Play();
    Step(2);
    EXPECT_FALSE(toy.FindChild("right_lid")->IsActiveSelf()) << "the other lines count";
}

}  // namespace
}  // namespace standin
