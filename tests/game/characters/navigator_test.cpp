#include "engine/physics3d/character_body.h"
#include "engine/scene/scene_object.h"
#include "game/characters/chara_postion_move_navigator.h"
#include "tests/support/run_test.h"

namespace {

using engine::SceneObject;
using engine::Vector3;

class NavigatorTest : public engine::RunTest {
protected:
    NavigatorTest() {
        SceneObject::Create("surface")->Add<engine::NavSurface>();
        AddBox({0, -0.5f, 0}, {12, 1, 12});
        controller->_ReqActive();
    }
    static SceneObject* AddBox(const Vector3& centre, const Vector3& size) {
        SceneObject* object = SceneObject::Create("box");
        object->transform().SetPosition(centre);
        object->Add<engine::BoxCollider>()->SetSize(size);
        return object;
    }

    SceneObject* girl = SceneObject::Create("girl");
    CharaPostionMoveNavigator navigator;
    CharaPostionMoveNavigator::NaviController* controller = navigator._CreateNaviController(girl);
};

TEST_F(NavigatorTest, LeadsFromCornerToCorner) {
    AddBox({0, 1, 3}, {8, 2, 0.2f});
    const Vector3 goal{0, 0, 5};
    controller->_ReqSetTargetGoalPoint(goal);
    ASSERT_TRUE(controller->IsPathEnable());
    EXPECT_FALSE(controller->m_IsRefRargetRelayPointLast);
    EXPECT_NEAR(Distance(controller->m_RefNavLastPoint, goal), 0.0f, 0.05f);
    EXPECT_EQ(girl->transform().Position(), Vector3::kZero);

    // Near a corner the next one counts; the estimate is still that from the old one.
    const Vector3 corner = controller->m_RefTargetRelayPoint;
    girl->transform().SetPosition(corner + Vector3{0, 0, -0.2f});
    controller->_PosSync();
    navigator.Update();
    EXPECT_NE(controller->m_RefTargetRelayPoint, corner);
    const float before = controller->m_TargetGoalDistance;
    navigator.Update();
    EXPECT_NE(controller->m_TargetGoalDistance, before);

    controller->_Reset();
    EXPECT_FALSE(controller->IsActive());
    EXPECT_EQ(controller->m_RefTargetRelayPoint, girl->transform().Position());
    EXPECT_FALSE(controller->IsPathEnable());
}

TEST_F(NavigatorTest, LooksThreeTimesMoreForAGoalThatCannotBeReached) {
    SceneObject* gate = AddBox({0, 1, 3}, {12, 2, 0.2f});
    const auto reaches = [&](const Vector3& goal, int updates_before_it_opens) {
        gate->SetActive(true);
        controller->_ReqSetTargetGoalPoint({0, 0, 1});
        controller->_ReqSetTargetGoalPoint(goal);
        EXPECT_TRUE(controller->IsPathEnable());
        EXPECT_GT(Distance(controller->m_RefNavLastPoint, goal), 1.0f);
        for (int i = 0; i < updates_before_it_opens; ++i) {
            navigator.Update();
        }
        gate->SetActive(false);
        navigator.Update();
        return Distance(controller->m_RefNavLastPoint, goal) < 0.1f;
    };
    EXPECT_TRUE(reaches({0, 0, 5}, 2));
    EXPECT_FALSE(reaches({0, 0, 5}, 3));

    // Off the ground nothing is asked.
    girl->transform().SetPosition({30, 0, 0});
    const Vector3 before = controller->m_RefNavLastPoint;
    controller->_ReqSetTargetGoalPoint({1, 0, 1});
    EXPECT_EQ(controller->m_RefNavLastPoint, before);
}

TEST_F(NavigatorTest, GoesStraightToTheEdgeOfASmallLanding) {
    AddBox({30, -0.5f, 0}, {2, 1, 2});
    girl->Add<engine::CharacterBody>()->SetCentre({0, 1.08f, 0});
    girl->transform().SetPosition({30, 0, 0});
    controller->_ReqSetTargetGoalPoint({0, 0, 0});
    EXPECT_LT(controller->m_RefTargetRelayPoint.x, 29.5f);
}

}  // namespace
