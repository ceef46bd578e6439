#include "engine/physics3d/physics3d.h"

#include "engine/physics3d/character_body.h"
#include "engine/physics3d/trigger_volume.h"
#include "engine/picture/material.h"
#include "engine/scene/scene.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class Physics3DTest : public RunTest {
protected:
    static SceneObject* Place(const std::string& name, const Vector3& position, const Vector3& euler = {}) {
        SceneObject* object = SceneObject::Create(name);
        object->transform().SetPosition(position);
        object->transform().SetEulerAngles(euler);
        return object;
    }
    static BoxCollider* AddBox(const std::string& name, const Vector3& position, const Vector3& size,
                               const Vector3& euler = {}) {
        auto* box = Place(name, position, euler)->Add<BoxCollider>();
        box->SetSize(size);
        return box;
    }
    static std::vector<std::string> Names(const std::vector<RayHit>& hits) {
        std::vector<std::string> names;
        for (const RayHit& hit : hits) {
            names.push_back(hit.collider->ObjectName());
        }
        return names;
    }
};

TEST_F(Physics3DTest, ARayMeetsEveryShapeWhereItsSurfaceIs) {
    // A unit slope that faces up and back, as the far side of a ramp.
    const auto ramp = std::make_shared<Mesh>("ramp");
    ramp->points = {{-1, 0, -1}, {-1, 2, 1}, {1, 2, 1}, {1, 0, -1}};
    ramp->triangles = {0, 1, 2, 0, 2, 3};

    SceneObject* parent = Place("parent", {10, 0, 0}, {0, 90, 0});
    parent->transform().SetLocalScale({2, 2, 2});
    const auto below_parent = [&](const Vector3& local) {
        SceneObject* object = SceneObject::Create("shape", parent, Keep::Local);
        object->transform().SetLocalPosition(local);
        return object;
    };
    auto* box = below_parent({0, 0, 0})->Add<BoxCollider>();
    box->SetSize({1, 1, 3});
    auto* sphere = below_parent({0, 0, 10})->Add<SphereCollider>();
    auto* capsule = below_parent({0, 0, 20})->Add<CapsuleCollider>();
    capsule->SetAxis(CapsuleAxis::Z);
    capsule->SetHeight(4);
    auto* mesh = below_parent({0, 0, 30})->Add<MeshCollider>();
    mesh->SetMesh(ramp);

    struct Case {
        Collider* collider;
        Ray ray;
        float distance;
        Vector3 normal;
    };
    const Vector3 down{0, -3, 0};
    const Vector3 slant = Vector3{-1, 1, 0}.Normalised();
    for (const Case& c :
         {Case{box, {{12.9f, 100, 0.9f}, down}, 99, {0, 1, 0}}, Case{box, {{1000, 0, 0}, {-1, 0, 0}}, 987, {1, 0, 0}},
          Case{sphere, {{30, 100, 0}, down}, 99, {0, 1, 0}}, Case{capsule, {{52.9f, 100, 0}, down}, 99, {0, 1, 0}},
          Case{capsule, {{0, 0, 0}, {1, 0, 0}}, 46, {-1, 0, 0}}, Case{mesh, {{70, 100, 1.5f}, down}, 98, slant},
          Case{mesh, {{0, 1, 0}, {1, 0, 0}}, 69, slant}}) {
        const auto alone = c.collider->Raycast(c.ray);
        ASSERT_TRUE(alone);
        EXPECT_NEAR(alone->distance, c.distance, 0.001f);
        EXPECT_NEAR(Distance(alone->normal, c.normal), 0.0f, 0.001f);
        const std::vector<RayHit> all = physics3d::RaycastAll(c.ray);
        EXPECT_TRUE(std::ranges::any_of(all, [&](const RayHit& hit) { return hit.collider == c.collider; }));
        EXPECT_FALSE(c.collider->Raycast(c.ray, c.distance - 0.01f));
    }

    // From behind a mesh is hit on demand only, and its normal then points along the ray.
    const Ray from_below{{70, -100, 0}, {0, 1, 0}};
    EXPECT_FALSE(mesh->Raycast(from_below));
    const auto from_behind = mesh->Raycast(from_below, 200.0f, {.hits_back_faces = true});
    ASSERT_TRUE(from_behind);
    EXPECT_GT(from_behind->normal.y, 0.0f);
}

TEST_F(Physics3DTest, SwitchingAndMovingCountFromTheNextQuestionOn) {
    SceneObject* parent = SceneObject::Create("parent");
    BoxCollider* far = AddBox("far", {0, 0, 20}, {1, 1, 1});
    BoxCollider* near = AddBox("near", {0, 0, 10}, {1, 1, 0});  // flat
    near->object().SetParent(parent);
    near->SetTrigger(true);
    const Ray ray{{}, {0, 0, 1}};
    EXPECT_THAT(Names(physics3d::RaycastAll(ray)), ElementsAre("near", "far"));
    EXPECT_THAT(Names(physics3d::RaycastAll(ray, 15)), ElementsAre("near"));

    far->SetEnabled(false);
    EXPECT_THAT(Names(physics3d::RaycastAll(ray)), ElementsAre("near"));
    far->SetEnabled(true);
    parent->transform().SetPosition({0, 5, 0});
    EXPECT_THAT(Names(physics3d::RaycastAll(ray)), ElementsAre("far"));
    near->SetSize({1, 20, 1});
    EXPECT_THAT(Names(physics3d::RaycastAll(ray)), ElementsAre("near", "far"));
    parent->SetActive(false);
    EXPECT_THAT(Names(physics3d::RaycastAll(ray)), ElementsAre("far"));
    EXPECT_FALSE(near->Raycast(ray));
    DestroyNow(&far->object());
    EXPECT_THAT(physics3d::RaycastAll(ray), IsEmpty());
}

TEST_F(Physics3DTest, ASweptSphereFindsAllOnItsWay) {
    AddBox("beside", {0.7f, 0, 3}, {1, 1, 1});
    AddBox("around", {0, 0, 0}, {4, 4, 4})->SetTrigger(true);
    AddBox("beyond", {0, 0, 9}, {1, 1, 1});
    const std::vector<RayHit> hits = physics3d::SphereCastAll({}, 0.25f, {0, 0, 1}, 5);
    EXPECT_THAT(Names(hits), ElementsAre("around", "beside"));
    EXPECT_NEAR(hits[1].distance, 2.25f + 0.05f, 0.06f);
}

class BodyTest : public Physics3DTest {
protected:
    // Only one at a time: they would meet.
    CharacterBody* AddBody(const Vector3& position) {
        DestroyNow(world::FindActiveObject("body"));
        auto* body = Place("body", position)->Add<CharacterBody>();
        body->SetRadius(0.3f);
        body->SetHeight(1.7f);
        body->skin = 0.03f;
        body->SetCentre({0, 0.85f + body->skin, 0});
        body->slope_limit = 60.0f;
        body->step_height = 0.25f;
        body->on_contact = [this](const BodyContact& contact) { contacts.push_back(contact); };
        return body;
    }
    Vector3 Walk(CharacterBody* body, const Vector3& velocity, int steps) {
        for (int i = 0; i < steps; ++i) {
            contacts.clear();
            body->MoveAtSpeed(velocity);
        }
        return body->object().transform().Position();
    }

    std::vector<BodyContact> contacts;
};

TEST_F(BodyTest, StandsAndWalksOnFlatGround) {
    AddBox("floor", {0, -0.5f, 0}, {50, 1, 50});
    CharacterBody* body = AddBody({0, 0, 0});
    const Vector3 place = Walk(body, {1.5f, 0, 0}, 60);
    EXPECT_NEAR(place.x, 3.0f, 0.001f);
    EXPECT_NEAR(place.y, 0.0f, 0.003f);
    EXPECT_TRUE(body->IsGrounded());
    ASSERT_EQ(contacts.size(), 1u);
    EXPECT_LT(contacts[0].move_direction.y, 0.0f);
    EXPECT_NEAR(contacts[0].normal.y, 1.0f, 0.001f);

    const Ref<CharacterBody> ended = body;
    body->on_contact = [body](const BodyContact&) { DestroyNow(&body->object()); };  // a trap
    body->MoveAtSpeed({});
    EXPECT_FALSE(ended);
}

TEST_F(BodyTest, SlidesAlongWallsStepsUpAndStopsAtWhatIsTooHighOrTooSteep) {
    AddBox("floor", {0, -0.5f, 0}, {100, 1, 100});
    AddBox("wall", {5, 1, 0}, {1, 2, 20});
    AddBox("kerb", {-5, 0.1f, 0}, {4, 0.2f, 20});
    AddBox("bench", {0, 0.2f, 20}, {20, 0.4f, 4});
    AddBox("gentle", {0, 0, -20}, {20, 0.02f, 20}, {30, 0, 0});
    AddBox("steep", {30, 0, -20}, {20, 0.02f, 20}, {70, 0, 0});

    const Vector3 along = Walk(AddBody({4, 0, 0}), {1.5f, 0, 1.5f}, 60);
    EXPECT_NEAR(along.x, 4.17f, 0.01f);
    EXPECT_NEAR(along.z, 3.0f, 0.1f);
    for (const float speed : {0.3f, 3.0f}) {
        const Vector3 up = Walk(AddBody({-2, 0, 0}), {-speed, 0, 0}, static_cast<int>(90 / speed));
        EXPECT_NEAR(up.x, -5.0f, 0.01f) << speed;
        EXPECT_NEAR(up.y, 0.2f, 0.01f) << speed;
    }
    const Vector3 blocked = Walk(AddBody({0, 0, 17}), {0, 0, 1.5f}, 60);
    EXPECT_NEAR(blocked.z, 17.67f, 0.02f);
    EXPECT_NEAR(blocked.y, 0.0f, 0.01f);

    const Vector3 climbed = Walk(AddBody({0, 0, -18}), {0, 0, -3.0f}, 60);
    EXPECT_NEAR(climbed.z, -24.0f, 0.05f);
    EXPECT_NEAR(climbed.y, 4.0f * std::tan(30 * kDegreesToRadians), 0.1f);
    EXPECT_NEAR(contacts.back().normal.y, std::cos(30 * kDegreesToRadians), 0.01f);
    const Vector3 refused = Walk(AddBody({30, 0, -18}), {0, 0, -3.0f}, 60);
    EXPECT_LT(refused.y, 0.3f);
}

TEST_F(BodyTest, FallsFasterAndFasterAndPassesWhatDoesNotMeetItsLayer) {
    AddBox("floor", {0, -0.5f, 0}, {10, 1, 10});
    BoxCollider* ghost = AddBox("ghost", {0, 3, 0}, {10, 1, 10});
    ghost->object().SetLayer(5);
    CharacterBody* body = AddBody({0, 6, 0});
    body->object().SetLayer(20);
    EXPECT_NEAR(Walk(body, {}, 60).y, 3.5f, 0.01f);
    physics3d::SetLayersMeet(20, 5, false);
    const float before = body->object().transform().Position().y;
    const float first = before - Walk(body, {}, 1).y;
    EXPECT_FALSE(body->IsGrounded());
    EXPECT_GT(before - first - Walk(body, {}, 1).y, first * 1.5f);
    EXPECT_NEAR(Walk(body, {}, 60).y, 0.0f, 0.01f);

    body->object().transform().SetPosition({0, 0.4f, 0});
    body->Move({0, -0.45f, 0});
    EXPECT_NEAR(body->object().transform().Position().y, 0.0f, 0.003f);
    EXPECT_TRUE(body->IsGrounded());
}

TEST_F(Physics3DTest, AVolumeTellsWhatIsInsideAndWhatHasLeft) {
    SceneObject* finder = SceneObject::Create("finder");
    finder->Add<CapsuleCollider>()->SetTrigger(true);
    auto* volume = finder->Add<TriggerVolume>();
    std::vector<std::string> inside, left;
    volume->on_inside = [&](Collider& collider) { inside.push_back(collider.ObjectName()); };
    volume->on_left = [&](Collider& collider) { left.push_back(collider.ObjectName()); };
    const auto after_step = [&](const std::vector<std::string>& expected_inside,
                                const std::vector<std::string>& expected_left) {
        inside.clear();
        Step();
        EXPECT_EQ(inside, expected_inside);
        EXPECT_EQ(left, expected_left);
        left.clear();
    };
    const auto floor = std::make_shared<Mesh>("floor");
    floor->AddBox({0, -1, 0}, {10, 1.5f, 10});
    SceneObject::Create("mesh")->Add<MeshCollider>()->SetMesh(floor);
    BoxCollider* around = AddBox("around", {}, {9, 9, 9});
    BoxCollider* beside = AddBox("beside", {0.9f, 0, 0}, {1, 1, 1});
    beside->SetTrigger(true);
    BoxCollider* corner = AddBox("corner", {0.9f, 0, 0.9f}, {1, 1, 1});  // within the bounds, not within reach

    after_step({"mesh", "around", "beside"}, {});
    around->SetEnabled(false);
    beside->object().transform().SetPosition({5, 0, 0});
    after_step({"mesh"}, {"around", "beside"});
    corner->object().transform().SetPosition({0.5f, 0, 0});
    after_step({"mesh", "corner"}, {});
    DestroyNow(&corner->object());
    after_step({"mesh"}, {"corner"});
    finder->SetActive(false);
    after_step({}, {"mesh"});
}

}  // namespace
}  // namespace engine
