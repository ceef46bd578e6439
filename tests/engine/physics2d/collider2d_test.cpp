#include "engine/physics2d/collider2d.h"

#include "engine/picture/sprite_renderer.h"
#include "engine/scene/scene_object.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using Collider2DTest = RunTest;

TEST_F(Collider2DTest, ShapesHoldWhatLiesInThem) {
    // Every shape is 4 wide and 2 high round (1, 0) of an object that is turned by 90 degrees and doubled.
    SceneObject* object = SceneObject::Create("object");
    object->transform().SetPosition({10.0f, 20.0f, 5.0f});
    object->transform().SetEulerAngles({0.0f, 0.0f, 90.0f});
    object->transform().SetLocalScale({2.0f, 2.0f, 1.0f});
    auto* box = object->Add<BoxCollider2D>();
    box->SetSize({4.0f, 2.0f});
    auto* circle = object->Add<CircleCollider2D>();
    circle->SetRadius(1.0f);
    auto* capsule = object->Add<CapsuleCollider2D>();
    capsule->SetSize({4.0f, 2.0f});
    for (Collider2D* collider : object->GetAll<Collider2D>()) {
        collider->SetOffset({1.0f, 0.0f});
    }

    const struct {
        Vector2 local;  // seen from the offset
        bool in_box, in_circle, in_capsule;
    } points[] = {
        {{0.0f, 0.0f}, true, true, true},     {{0.0f, 0.9f}, true, true, true},  {{1.9f, 0.0f}, true, false, true},
        {{-1.9f, 0.9f}, true, false, false},  {{0.9f, 0.9f}, true, false, true}, {{2.1f, 0.0f}, false, false, false},
        {{0.0f, -1.1f}, false, false, false},
    };
    for (const auto& p : points) {
        const Vector2 world = object->transform().TransformPoint(p.local + Vector2{1.0f, 0.0f}).xy();
        EXPECT_EQ(box->HoldsPoint(world), p.in_box) << p.local.x << " " << p.local.y;
        EXPECT_EQ(circle->HoldsPoint(world), p.in_circle) << p.local.x << " " << p.local.y;
        EXPECT_EQ(capsule->HoldsPoint(world), p.in_capsule) << p.local.x << " " << p.local.y;
    }
    EXPECT_EQ(box->WorldBounds().centre, (Vector3{10.0f, 22.0f, 5.0f}));
    EXPECT_EQ(box->WorldBounds().Size(), (Vector3{4.0f, 8.0f, 0.0f}));
    EXPECT_EQ(capsule->WorldBounds().Size(), (Vector3{4.0f, 8.0f, 0.0f}));
}

TEST_F(Collider2DTest, WithoutASizeItTakesThatOfTheSprite) {
    const auto sprite = std::make_shared<Sprite>("cat", nullptr, Rect{0.0f, 0.0f, 200.0f, 100.0f}, Vector2{0.0f, 0.0f});
    sprite->SetOutline({{0.0f, 0.0f}, {2.0f, 1.0f}, {2.0f, 0.0f}});
    SceneObject* object = SceneObject::Create("cat");
    auto* renderer = object->Add<SpriteRenderer>();
    renderer->sprite = sprite;
    renderer->SetEnabled(false);
    const auto* box = object->Add<BoxCollider2D>();
    const auto* polygon = object->Add<PolygonCollider2D>();
    renderer->sprite = nullptr;
    EXPECT_EQ(box->size(), (Vector2{2.0f, 1.0f}));
    EXPECT_TRUE(box->HoldsPoint({0.5f, 0.9f}));
    EXPECT_FALSE(polygon->HoldsPoint({0.5f, 0.9f}));
    EXPECT_TRUE(polygon->HoldsPoint({1.5f, 0.1f}));
}

TEST_F(Collider2DTest, SwitchingCountsFromTheNextQuestionOn) {
    SceneObject* parent = SceneObject::Create("parent");
    SceneObject* object = SceneObject::Create("object", parent);
    auto* first = object->Add<BoxCollider2D>();
    auto* second = object->Add<CircleCollider2D>();
    const auto seen = [] { return physics2d::AllAt({0.1f, 0.1f}); };
    EXPECT_THAT(seen(), testing::UnorderedElementsAre(first, second));

    first->SetEnabled(false);
    EXPECT_THAT(seen(), testing::ElementsAre(second));
    parent->SetActive(false);
    EXPECT_THAT(seen(), testing::IsEmpty());
    EXPECT_FALSE(second->HoldsPoint({}));
    parent->SetActive(true);
    object->transform().SetPosition({5.0f, 0.0f});
    EXPECT_THAT(seen(), testing::IsEmpty());
    object->transform().SetPosition({});
    DestroyNow(second);
    first->SetEnabled(true);
    EXPECT_THAT(seen(), testing::ElementsAre(first));
}

}  // namespace
}  // namespace engine
