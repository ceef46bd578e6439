#include <gmock/gmock.h>

#include "engine/base/random.h"
#include "engine/run/wait.h"
#include "engine/scene/scene.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using random::Range;

// Components whose hooks and tasks make, move, switch and destroy things at random, also themselves.
struct Playground {
    std::vector<Ref<SceneObject>> objects;
    std::vector<Ref<Component>> components;
    int actions = 0;  // left in this frame
    int depth = 0;    // of hooks inside hooks
    int enabled = 0;

    template <class T>
    static T* Any(const std::vector<Ref<T>>& all) {
        return all.empty() ? nullptr : all[Range(0, static_cast<int>(all.size()))].get();
    }
    void ActInHook() {
        if (depth < 4) {
            ++depth;
            for (int i = Range(0, 3); i > 0; --i) {
                Act();
            }
            --depth;
        }
    }
    void Act();
};

struct Wild : Component {
    enum class Stage { New, Created, Enabled, Disabled, Destroyed };

    explicit Wild(Playground& w) : world(&w) {}
    Wild(const Wild& other) : Component(other), world(other.world) {}

    void Go(std::initializer_list<Stage> allowed, Stage next) {
        EXPECT_THAT(allowed, testing::Contains(stage));
        stage = next;
        world->enabled += next == Stage::Enabled ? 1 : next == Stage::Disabled ? -1 : 0;
        world->ActInHook();
    }
    void OnCreated() override { Go({Stage::New}, Stage::Created); }
    void OnEnabled() override { Go({Stage::Created, Stage::Disabled}, Stage::Enabled); }
    void OnStart() override {
        EXPECT_FALSE(std::exchange(started, true));
        engine::Start(Wait());
    }
    void OnFrame() override { EXPECT_TRUE(started && stage == Stage::Enabled); }
    void OnDisabled() override { Go({Stage::Enabled}, Stage::Disabled); }
    void OnDestroyed() override { Go({Stage::New, Stage::Created, Stage::Disabled}, Stage::Destroyed); }
    Task<> Wait() {
        co_await NextFrame();
        world->ActInHook();
        co_await EndOfFrame();
        world->ActInHook();
    }

    Playground* world;
    Stage stage = Stage::New;
    bool started = false;
};

void Playground::Act() {
    if (--actions < 0) {
        return;
    }
    SceneObject* object = Any(objects);
    SceneObject* other = Any(objects);
    Component* component = Any(components);
    const int choice = Range(0, 16);
    if (choice < 3) {
        objects.emplace_back(SceneObject::Create("object", object));
    } else if (choice == 3) {
        DestroyNow(component);
    } else if (choice == 4) {
        DestroyLater(component);
    } else if (choice == 5 && component != nullptr) {
        component->SetEnabled(!component->IsEnabled());
    } else if (choice == 6 && Range(0, 10) == 0) {
        world::SetActiveScene(world::OpenScene("scene"));
    } else if (object == nullptr) {
        return;
    } else if (choice == 7 && Range(0, 10) == 0) {
        world::CloseScene(object->scene());
    } else if (choice == 8) {
        DestroyNow(object);
    } else if (choice == 9) {
        DestroyLater(object);
    } else if (choice == 10) {
        object->SetActive(!object->IsActiveSelf());
    } else if (choice == 11 && other != nullptr && other != object && !other->IsBelow(*object)) {
        object->SetParent(Range(0, 3) == 0 ? nullptr : other);
    } else if (choice == 12 && object->AllBelow().size() < 30) {
        objects.emplace_back(Instantiate(object, other));
    } else if (choice > 12) {
        components.emplace_back(object->Add<Wild>(*this));
    }
}

TEST(LifetimeTest, HooksComeInOrderWhateverTheyDestroy) {
    for (int seed = 0; seed < 100; ++seed) {
        Playground world;
        {
            engine::Run run;
            random::Seed(static_cast<std::uint64_t>(seed));
            for (int step = 0; step < 30; ++step) {
                world.actions = 60;
                for (int i = 0; i < 15; ++i) {
                    world.Act();
                }
                run.Step();
                std::erase(world.objects, nullptr);
                std::erase(world.components, nullptr);
            }
            world.actions = 60;
        }
        EXPECT_EQ(world.enabled, 0);
        EXPECT_THAT(TakeReportedErrors(), testing::IsEmpty());
        ASSERT_FALSE(testing::Test::HasFailure()) << "seed " << seed;
    }
}

}  // namespace
}  // namespace engine
