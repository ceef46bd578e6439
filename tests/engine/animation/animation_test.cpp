#include <gmock/gmock.h>

#include "engine/animation/animator.h"
#include "engine/animation/clip_graph.h"
#include "engine/physics2d/collider2d.h"
#include "engine/picture/sprite_renderer.h"
#include "engine/ui/graphic.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct Listener : Component {
    std::vector<std::string> heard;
    bool ends_itself = false;

    void OnClipEvent(const ClipEvent& event) override {
        heard.push_back(event.text);
        if (ends_itself) {
            DestroyNow(&object());
        }
    }
};

// Moves x from `from` to `to` and calls "start", "middle" and "end" on its way.
AnimationClipPtr Slide(std::string name, float from, float to, float length = 1.0f, bool is_looping = false,
                       std::string path = "") {
    auto clip = std::make_shared<AnimationClip>();
    clip->name = std::move(name);
    clip->length = length;
    clip->is_looping = is_looping;
    clip->curves = {{std::move(path), Animated::PositionX, {{0.0f, from}, {length, to}}}};
    clip->events = {{0.0f, "Call", "start"}, {length / 2, "Call", "middle"}, {length, "Call", "end"}};
    return clip;
}

struct AnimationTest : RunTest {
    SceneObject* object = SceneObject::Create("door");
    Listener* listener = object->Add<Listener>();

    float X() const { return object->transform().LocalPosition().x; }
};

TEST_F(AnimationTest, ParameterHasChangedTheStateByTheNextFrame) {
    auto door = std::make_shared<AnimatorController>();
    door->states = {{"closed", Slide("shut", 0, 0)}, {"opening", Slide("open", 0, 3)}, {"open"}};
    door->parameters = {{"open", ParameterKind::Trigger}, {"locked", ParameterKind::Bool, 1}};
    door->transitions = {
        {.from = "closed", .to = "opening", .conditions = {{"open"}, {"locked", AnimatorCondition::Test::IsNotSet}}},
        {.from = "opening", .to = "open", .exit_time = 1.0f},
        {.to = "closed", .conditions = {{"locked"}}},
    };
    auto* animator = object->Add<Animator>(door);
    animator->SetTrigger("open");
    animator->SetTrigger("nobody knows this one");
    Step();
    EXPECT_EQ(animator->StateName(), "closed");

    animator->SetBool("locked", false);
    Step();
    EXPECT_EQ(animator->StateName(), "opening");
    EXPECT_EQ(animator->ClipName(), "open");
    EXPECT_EQ(X(), 0.0f);
    Step(15);
    EXPECT_NEAR(X(), 1.5f, 1e-5f);
    EXPECT_NEAR(animator->NormalizedTime(), 0.5f, 1e-5f);

    animator->speed = 10000.0f;
    Step();
    EXPECT_EQ(animator->StateName(), "open");

    // Shown again it begins anew, parameters too.
    object->SetActive(false);
    object->SetActive(true);
    EXPECT_EQ(animator->StateName(), "closed");
    animator->SetTrigger("open");
    animator->speed = 1.0f;
    Step();
    EXPECT_EQ(animator->StateName(), "closed");

    animator->keeps_state_while_hidden = true;
    animator->Play("opening", 0.5f);
    object->SetActive(false);
    Step(5);
    object->SetActive(true);
    EXPECT_EQ(animator->StateName(), "opening");
    animator->SetBool("locked", false);
    Step();
    EXPECT_NEAR(X(), 1.5f, 1e-5f);
}

TEST_F(AnimationTest, StatesCallEveryEventOnce) {
    auto bubble = std::make_shared<AnimatorController>();
    bubble->states = {{"in", Slide("in", 0, 1, 0.1f)}, {"out", Slide("out", 1, 0, 0.1f)}};
    bubble->transitions = {{.from = "in", .to = "out", .exit_time = 1.0f}};
    object->Add<Animator>(bubble);
    Step(20);
    EXPECT_THAT(listener->heard, ElementsAre("start", "middle", "end", "start", "middle", "end"));

    // A copy plays by itself, and a listener may end it inside the call.
    SceneObject* copy = Instantiate(object);
    copy->Get<Listener>()->ends_itself = true;
    const Ref<SceneObject> kept = copy;
    Step();
    EXPECT_FALSE(kept);
}

TEST_F(AnimationTest, GraphMixesInputsAndLayers) {
    SceneObject* lid = SceneObject::Create("lid", object);
    ClipGraph graph(*object, 2);
    graph.Connect(0, 0, graph.AddClip(Slide("a", 2, 2)));
    graph.Connect(0, 1, graph.AddClip(Slide("b", 6, 6)));
    graph.SetWeight(0, 0, 0.25f);
    graph.SetWeight(0, 1, 0.75f);
    ClipNode* face = graph.AddClip(Slide("face", 9, 9, 1.0f, false, "lid"));
    graph.Connect(1, 15, face);
    graph.SetWeight(1, 15, 1.0f);
    graph.Evaluate();
    EXPECT_NEAR(X(), 5.0f, 1e-5f);
    EXPECT_EQ(lid->transform().LocalPosition().x, 9.0f);

    // Without weight the last pose stays, and code's values too.
    graph.SetWeight(0, 0, 0.0f);
    graph.SetWeight(0, 1, 0.0f);
    graph.RemoveClip(face);
    lid->transform().SetLocalPosition({1, 0, 0});
    graph.Evaluate();
    EXPECT_NEAR(X(), 5.0f, 1e-5f);
    EXPECT_EQ(lid->transform().LocalPosition().x, 1.0f);
}

TEST_F(AnimationTest, MovedNodesCallWhatTheyPassAndSetNodesDoNot) {
    ClipGraph graph(*object, 1);
    ClipNode* node = graph.AddClip(Slide("walk", 0, 1));
    graph.Connect(0, 0, node);
    graph.SetWeight(0, 0, 1.0f);
    const auto heard_after = [&](auto move) {
        listener->heard.clear();
        move();
        graph.Evaluate();
        return listener->heard;
    };
    EXPECT_THAT(heard_after([&] { node->SetTime(0.0f); }), IsEmpty());
    EXPECT_THAT(heard_after([&] { node->MoveTo(0.1f); }), ElementsAre("start"));
    EXPECT_THAT(heard_after([&] { node->MoveTo(0.1f); }), IsEmpty());
    EXPECT_THAT(heard_after([&] { node->MoveTo(0.5f); }), ElementsAre("middle"));
    EXPECT_THAT(heard_after([&] { node->MoveTo(0.05f); }), ElementsAre("end", "start"));  // across the wrap
    EXPECT_THAT(heard_after([&] { node->SetTime(1.0f); }), IsEmpty());
    EXPECT_THAT(heard_after([&] { node->MoveTo(1.0f); }), IsEmpty());

    // Without weight nothing is called, and it isn't made up for.
    graph.SetWeight(0, 0, 0.0f);
    node->SetTime(0.2f);
    EXPECT_THAT(heard_after([&] { node->MoveTo(0.6f); }), IsEmpty());
    graph.SetWeight(0, 0, 1.0f);
    EXPECT_THAT(heard_after([&] { node->MoveTo(0.4f); }), IsEmpty());
    EXPECT_THAT(heard_after([&] { node->MoveTo(0.6f); }), ElementsAre("middle"));
}

TEST_F(AnimationTest, BlendedAnglesTakeTheShortWay) {
    const auto turn = [](float degrees) {
        auto clip = std::make_shared<AnimationClip>();
        clip->curves = {{"", Animated::AngleY, {{0.0f, degrees}}}};
        return clip;
    };
    ClipGraph graph(*object, 1);
    graph.Connect(0, 0, graph.AddClip(turn(350)));
    graph.Connect(0, 1, graph.AddClip(turn(20)));
    graph.SetWeight(0, 0, 0.5f);
    graph.SetWeight(0, 1, 0.5f);
    graph.Evaluate();
    EXPECT_NEAR(object->transform().LocalEulerAngles().y, 5.0f, 1e-3f);
}

TEST_F(AnimationTest, ClipsDriveWhatIsSeen) {
    const auto sprite = [](const char* name) {
        return std::make_shared<Sprite>(name, std::make_shared<Texture>(name, 8, 8), Rect{0, 0, 8, 8});
    };
    auto clip = std::make_shared<AnimationClip>();
    clip->sprites = {sprite("shut"), sprite("open")};
    clip->curves = {{"", Animated::Sprite, {{0.0f, 0.0f}, {0.5f, 1.0f}, {1.0f, -1.0f}}},
                    {"", Animated::ColorA, {{0.0f, 0.0f}, {1.0f, 1.0f}}},
                    {"", Animated::ColliderEnabled, {{0.0f, 0.0f}, {1.0f, 1.0f}}},
                    {"child", Animated::Active, {{0.0f, 1.0f}, {1.0f, 0.0f}}},
                    {"child", Animated::Enabled, {{0.0f, 0.0f}}},
                    {"child", Animated::ColorR, {{0.0f, 0.5f}}},
                    {"nobody", Animated::Active, {{0.0f, 0.0f}}}};
    auto* renderer = object->Add<SpriteRenderer>();
    auto* collider = object->Add<BoxCollider2D>();
    SceneObject* child = SceneObject::Create("child", object);
    auto* image = child->Add<ui::Image>();

    ClipGraph graph(*object, 1);
    ClipNode* node = graph.AddClip(clip);
    graph.Connect(0, 0, node);
    graph.SetWeight(0, 0, 1.0f);
    graph.Evaluate();
    EXPECT_EQ(renderer->sprite->name(), "shut");
    EXPECT_FALSE(collider->IsEnabled());
    EXPECT_FALSE(image->IsEnabled());
    EXPECT_EQ(image->color, Color(0.5f, 1, 1, 1));
    node->SetTime(0.75f);
    graph.Evaluate();
    EXPECT_EQ(renderer->sprite->name(), "open");
    EXPECT_EQ(renderer->color.a, 0.75f);
    EXPECT_TRUE(collider->IsEnabled());
    EXPECT_FALSE(child->IsActiveSelf());
    node->SetTime(1.0f);
    graph.Evaluate();
    EXPECT_EQ(renderer->sprite, nullptr);
}

}  // namespace
}  // namespace engine
