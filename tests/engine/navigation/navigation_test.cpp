#include "engine/navigation/navigation.h"

#include "engine/physics3d/character_body.h"
#include "engine/picture/material.h"
#include "engine/scene/scene_object.h"
#include "tests/support/run_test.h"

namespace engine {
namespace {

class NavigationTest : public RunTest {
protected:
    NavigationTest() { surface = SceneObject::Create("surface")->Add<NavSurface>(); }

    static BoxCollider* AddBox(const Vector3& centre, const Vector3& size, const Vector3& euler = {}) {
        SceneObject* object = SceneObject::Create("box");
        object->transform().SetPosition(centre);
        object->transform().SetEulerAngles(euler);
        auto* box = object->Add<BoxCollider>();
        box->SetSize(size);
        return box;
    }
    // How long the way is; -1 when there is none, or when it ends elsewhere.
    static float WayLength(NavAgent* agent, const Vector3& goal) {
        if (!agent->RequestPath(goal) || Distance(agent->Corners().back(), goal) > 0.1f) {
            return -1.0f;
        }
        float length = 0.0f;
        for (std::size_t i = 1; i < agent->Corners().size(); ++i) {
            length += Distance(agent->Corners()[i - 1], agent->Corners()[i]);
        }
        return length;
    }
    static NavAgent* AddAgent(const Vector3& position) {
        SceneObject* object = SceneObject::Create("agent");
        object->transform().SetPosition(position);
        return object->Add<NavAgent>();
    }

    NavSurface* surface = nullptr;
};

TEST_F(NavigationTest, WaysLeadRoundWhateverIsInTheWayNow) {
    AddBox({0, -0.5f, 0}, {30, 1, 14});
    NavAgent* agent = AddAgent({-6, 0, 0.3f});
    const Vector3 goal{6, 0, 0.3f};
    EXPECT_NEAR(WayLength(agent, goal), 12.0f, 0.01f);
    EXPECT_EQ(agent->Corners().size(), 2u);
    EXPECT_NEAR(Distance(agent->Corners().front(), {-6, 0, 0.3f}), 0.0f, 0.05f);

    // Straight, also where it passes the corners of tiles.
    agent->SetNextPosition({-5, 0, 0});
    EXPECT_TRUE(agent->RequestPath({-1.8f, 0, -1.3f}));
    EXPECT_EQ(agent->Corners().size(), 2u);
    agent->SetNextPosition({-6, 0, 0.3f});

    // A wall with a way round each end; a thin one, to see that it isn't lost between cells.
    const float round = 2.0f * std::hypot(6.0f, 3.95f);
    BoxCollider* wall = AddBox({0, 1, 0}, {0.01f, 2, 8});
    EXPECT_NEAR(WayLength(agent, goal), round, 0.3f);
    EXPECT_GE(agent->Corners().size(), 3u);
    wall->SetTrigger(true);
    EXPECT_NEAR(WayLength(agent, goal), 12.0f, 0.01f);
    wall->SetTrigger(false);
    wall->object().SetActive(false);
    EXPECT_NEAR(WayLength(agent, goal), 12.0f, 0.01f);

    SceneObject* bar = SceneObject::Create("bar");
    auto* obstacle = bar->Add<NavObstacle>();
    obstacle->SetBox({8, 1, 0.1f});
    bar->transform().SetEulerAngles({0, 90, 0});
    EXPECT_NEAR(WayLength(agent, goal), round, 0.3f);
    obstacle->SetCapsule(0.3f, 1.7f);
    EXPECT_NEAR(WayLength(agent, goal), 12.0f, 0.2f);
    EXPECT_GE(agent->Corners().size(), 3u);
    obstacle->SetEnabled(false);
    EXPECT_EQ(agent->RequestPath(goal), true);
    EXPECT_EQ(agent->Corners().size(), 2u);

    // What a character carries is in nobody's way.
    wall->object().SetActive(true);
    SceneObject* carrier = SceneObject::Create("carrier");
    carrier->Add<CharacterBody>();
    wall->object().SetParent(carrier);
    EXPECT_NEAR(WayLength(agent, goal), 12.0f, 0.01f);
}

TEST_F(NavigationTest, AnUnreachableGoalGetsTheWayToTheNearestPoint) {
    AddBox({0, -0.5f, 0}, {10, 1, 10});
    AddBox({20, -0.5f, 0}, {10, 1, 10});
    NavAgent* agent = AddAgent({0, 0, 0});
    ASSERT_TRUE(agent->RequestPath({20, 0, 1}));
    EXPECT_NEAR(Distance(agent->Corners().back(), {4.7f, 0, 1}), 0.0f, 0.3f);
    ASSERT_TRUE(agent->RequestPath({0, 0, 9}));
    EXPECT_NEAR(Distance(agent->Corners().back(), {0, 0, 4.7f}), 0.0f, 0.15f);

    // Off the ground there is no way, until the agent is put back.
    agent->object().transform().SetPosition({10, 0, 0});
    EXPECT_FALSE(agent->IsOnGround());
    EXPECT_FALSE(agent->RequestPath({0, 0, 0}));
    agent->SetNextPosition({16, 0, 0});
    EXPECT_TRUE(agent->IsOnGround());
    EXPECT_NEAR(WayLength(agent, {20, 0, 0}), 4.0f, 0.01f);
    EXPECT_EQ(agent->object().transform().Position(), (Vector3{10, 0, 0}));
    EXPECT_FALSE(navigation::NearestGround({10, 0, 0}, 0.6f));
    EXPECT_TRUE(navigation::NearestGround({10, 0, 0}, 6.0f));
}

TEST_F(NavigationTest, GroundHasStepsAndSlopesWhereASurfaceIsShown) {
    // A floor, a ramp, and a floor that lies a step higher than the ramp's end.
    const auto mesh = std::make_shared<Mesh>("ground");
    mesh->points = {{-5, 0, -2}, {-5, 0, 2},    {5, 0, 2},    {5, 0, -2},    {9, 3, 2},
                    {9, 3, -2},  {9, 3.2f, -2}, {9, 3.2f, 2}, {15, 3.2f, 2}, {15, 3.2f, -2}};
    mesh->triangles = {0, 1, 2, 0, 2, 3, 3, 2, 4, 3, 4, 5, 6, 7, 8, 6, 8, 9};
    SceneObject* ground = SceneObject::Create("ground");
    ground->transform().SetPosition({100, 10, -100});
    ground->Add<MeshCollider>()->SetMesh(mesh);
    NavAgent* agent = AddAgent({96, 10, -100});
    EXPECT_NEAR(WayLength(agent, {112, 13.2f, -100}), std::hypot(16.0f, 3.2f), 0.1f);

    surface->SetEnabled(false);
    EXPECT_FALSE(agent->RequestPath({112, 13.2f, -100}));
    surface->SetEnabled(true);
    EXPECT_TRUE(agent->RequestPath({112, 13.2f, -100}));
}

}  // namespace
}  // namespace engine
