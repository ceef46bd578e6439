#include <gmock/gmock.h>

#include "engine/assets/assets.h"
#include "engine/run/clock.h"
#include "engine/run/wait.h"
#include "engine/scene/scene.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using testing::ElementsAre;

using FrameTest = RunTest;

struct Witness : Component {
    std::vector<std::string>* seen = nullptr;
    Ref<SceneObject> doomed;

    void Note(const std::string& phase) { seen->push_back(doomed ? phase : phase + ", doomed gone"); }
    void OnStart() override { engine::Start(Wait()); }
    void OnFrame() override { Note("frame"); }
    void OnLateFrame() override {
        Note("late");
        DestroyLater(doomed.get());
    }
    Task<> Wait() {
        co_await EndOfFrame();
        Note("end");
        co_await NextFrame();
        Note("next");
    }
};

TEST_F(FrameTest, PhasesComeInOrder) {
    std::vector<std::string> seen;
    auto* witness = SceneObject::Create("witness")->Add<Witness>();
    witness->seen = &seen;
    witness->doomed = SceneObject::Create("doomed");
    Step(2);
    EXPECT_THAT(seen, ElementsAre("frame", "late", "end, doomed gone", "next, doomed gone", "frame, doomed gone",
                                  "late, doomed gone"));
}

Task<> WaitForLoadAndFrame(std::vector<std::int64_t>* frames) {
    co_await assets::Initialise();
    frames->push_back(clock::FrameCount());
    co_await NextFrame();
    frames->push_back(clock::FrameCount());
}

TEST_F(FrameTest, TheNextFrameAfterALoadIsAnother) {
    std::vector<std::int64_t> frames;
    engine::Start(WaitForLoadAndFrame(&frames));
    Step(2);
    EXPECT_THAT(frames, ElementsAre(1, 2));
}

struct Promise : Component {
    TaskSource<> kept;
    std::shared_ptr<int> life;  // held by a task while it is there

    Task<> WaitFor(Task<> other) {
        co_await other;
        ADD_FAILURE() << "Suspended tasks end before the objects.";
    }
    Task<> SayGoodbye() {
        const std::shared_ptr<int> held = life;
        co_await NextFrame();
        ADD_FAILURE() << "The run is over.";
    }
    void OnDestroyed() override {
        kept.End();
        engine::Start(SayGoodbye());
    }
};

TEST_F(FrameTest, NoTaskOutlivesItsRun) {
    const auto life = std::make_shared<int>();
    auto* promise = SceneObject::Create("promise")->Add<Promise>();
    promise->life = life;
    engine::Start(promise->WaitFor(promise->kept.task()));
    run_.emplace();
    EXPECT_EQ(life.use_count(), 1);
    Step();
}

TEST_F(FrameTest, UniversalTimeIsThatOfTheDevice) {
    const int year = clock::FromTicks(clock::UniversalTicks()).year;
    EXPECT_NEAR(year, clock::LocalNow().year, 1);
    clock::SetCalendar(clock::ToTicks({2024, 2, 29, 23, 59, 59}), 60);
    Step(clock::kStepsPerSecond);
    EXPECT_EQ(clock::FromTicks(clock::UniversalTicks()), (clock::DateTime{2024, 3, 1, 0, 0, 0}));
    EXPECT_EQ(clock::LocalNow().ToText("yyyy/MM/dd HH:mm:ss"), "2024/03/01 01:00:00");
}

}  // namespace
}  // namespace engine
