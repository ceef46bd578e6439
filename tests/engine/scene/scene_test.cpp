#include <gmock/gmock.h>

#include "engine/run/wait.h"
#include "engine/scene/scene.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

using SceneTest = RunTest;

struct Diary : Component {
    std::vector<std::string>* entries = nullptr;
    Ref<SceneObject> friend_object;
    Ref<Diary> friend_diary;

    void Note(const std::string& what) {
        if (entries != nullptr) {
            entries->push_back(ObjectName() + " " + what);
        }
    }
    void OnCreated() override { Note("created"); }
    void OnEnabled() override { Note("enabled"); }
    void OnStart() override { Note("start"); }
    void OnFrame() override { Note("frame"); }
    void OnDisabled() override { Note("disabled"); }
    void OnDestroyed() override { Note("destroyed"); }
};

TEST_F(SceneTest, HooksRunInOrderAndOnlyWhileShown) {
    std::vector<std::string> entries;
    SceneObject* parent = SceneObject::Create("parent");
    parent->SetActive(false);
    SceneObject* child = SceneObject::Create("child", parent);
    child->Add<Diary>()->entries = &entries;
    Step();
    EXPECT_THAT(entries, IsEmpty());

    parent->SetActive(true);
    Step();
    parent->SetActive(false);
    Step();
    EXPECT_TRUE(child->IsActiveSelf());
    DestroyNow(parent);
    EXPECT_THAT(entries, ElementsAre("child created", "child enabled", "child start", "child frame", "child disabled",
                                     "child destroyed"));
}

TEST_F(SceneTest, ReferencesInsideATemplatePointIntoTheCopy) {
    const Owned<SceneObject> original = SceneObject::CreateTemplate("lamp");
    SceneObject* bulb = SceneObject::Create("bulb", original.get());
    SceneObject* outside = SceneObject::Create("outside");
    auto* diary = original->Add<Diary>();
    diary->friend_object = bulb;
    diary->friend_diary = bulb->Add<Diary>();
    bulb->Get<Diary>()->friend_object = outside;

    SceneObject* copy = Instantiate(original.get());
    SceneObject* copied_bulb = copy->FindChild("bulb");
    EXPECT_EQ(copy->name(), "lamp" + std::string(kCopySuffix));
    EXPECT_NE(copied_bulb, bulb);
    EXPECT_EQ(copy->Get<Diary>()->friend_object, copied_bulb);
    EXPECT_EQ(copy->Get<Diary>()->friend_diary, copied_bulb->Get<Diary>());
    EXPECT_EQ(copied_bulb->Get<Diary>()->friend_object, outside);
    EXPECT_EQ(diary->friend_object, bulb);
}

struct Fragile : Component {
    bool* went_on = nullptr;
    int value = 7;
    Ref<SceneObject> self;

    void OnStart() override {
        self = &object();
        engine::Start(Live());
    }
    Task<> Live() {
        DestroyNow(self.get());
        co_await NextFrame();
        *went_on = value == 7 && !self;
    }
};

TEST_F(SceneTest, ATaskOutlivesTheObjectThatItDestroys) {
    bool went_on = false;
    SceneObject* object = SceneObject::Create("fragile");
    const Ref<SceneObject> seen = object;
    object->Add<Fragile>()->went_on = &went_on;
    Step();
    EXPECT_FALSE(seen);
    EXPECT_THROW(seen->name(), NoneError);
    Step();
    EXPECT_TRUE(went_on);
}

struct Ending : Component {
    int* ends = nullptr;
    Callback<void()> then;

    void OnDestroyed() override {
        ++*ends;
        then();
    }
};

TEST_F(SceneTest, AnEndMayBringOtherEnds) {
    int ends = 0;
    Scene* scene = world::OpenScene("area");
    SceneObject* object = SceneObject::Create("object");
    const auto add = [&](SceneObject* to, Callback<void()> then) {
        auto* ending = to->Add<Ending>();
        ending->ends = &ends;
        ending->then = std::move(then);
        return Ref<Ending>(ending);
    };
    const Ref<Ending> first = add(object, nullptr);
    const Ref<Ending> second = add(object, [&] { DestroyNow(first.get()); });
    first->then = [&] { DestroyNow(second.get()); };
    add(object, [&] { add(SceneObject::Create("late child", object), nullptr); });
    SceneObject* child = SceneObject::Create("child", object);
    add(child, [&] {
        DestroyNow(object);
        child->SetParent(nullptr);  // too late
    });
    add(SceneObject::Create("other"), nullptr);
    add(object, [&] { world::CloseScene(scene); });

    DestroyNow(object);
    EXPECT_EQ(ends, 7);
    EXPECT_THAT(world::Scenes(), IsEmpty());
}

TEST_F(SceneTest, ACallbackMayReplaceItself) {
    std::string heard;
    Callback<void()> callback;
    callback = [&callback, &heard, text = std::string("too long to lie in the string itself")] {
        callback = nullptr;
        heard = text;
    };
    callback();
    EXPECT_EQ(heard, "too long to lie in the string itself");
}

TEST_F(SceneTest, TurnsReadBackAsWritten) {
    SceneObject* object = SceneObject::Create("object");
    Transform& transform = object->transform();
    transform.SetEulerAngles({30.0f, 313.5f, 0.0f});
    EXPECT_EQ(transform.Rotation(), (Quaternion{0.2378007f, -0.3812933f, 0.1021672f, 0.8874841f}));
    EXPECT_NEAR(transform.Forward().x, -0.628f, 0.001f);
    EXPECT_NEAR(transform.Forward().y, -0.5f, 0.001f);
    EXPECT_NEAR(transform.Forward().z, 0.596f, 0.001f);

    transform.SetLocalEulerAngles({});
    for (int i = 0; i < 1200; ++i) {
        transform.Rotate({0.0f, 0.0f, -30.0f});
    }
    EXPECT_EQ(transform.LocalEulerAngles().z, 0.0f);
    transform.Rotate({0.0f, 0.0f, -90.0f});
    EXPECT_EQ(transform.LocalEulerAngles().z, 270.0f);

    transform.SetLocalEulerAngles({0.0f, 180.0f, 0.0f});
    transform.Rotate({-60.0f, 0.0f, 0.0f});
    EXPECT_EQ(transform.LocalEulerAngles(), (Vector3{300.0f, 180.0f, 0.0f}));

    transform.SetLocalEulerAngles({-1e-6f, 0.0f, 0.0f});
    EXPECT_LT(transform.LocalEulerAngles().x, 360.0f);

    SceneObject* moved = SceneObject::Create("moved", SceneObject::Create("level"));
    moved->transform().SetEulerAngles({0.0f, 0.0f, 30.0f});
    moved->SetParent(nullptr);
    EXPECT_EQ(moved->transform().EulerAngles().z, 30.0f);

    SceneObject* child = SceneObject::Create("child", object, Keep::Local);
    child->transform().SetLocalPosition({0.0f, 0.0f, 2.0f});
    transform.SetLocalEulerAngles({0.0f, 90.0f, 0.0f});
    EXPECT_EQ(child->transform().Position(), (Vector3{2.0f, 0.0f, 0.0f}));
}

}  // namespace
}  // namespace engine
