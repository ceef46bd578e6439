#include "engine/physics3d/collider.h"
#include "engine/scene/scene_object.h"
#include "game/characters/chara_postion_move_navigator.h"
#include "tests/support/run_test.h"

namespace {

using engine::SceneObject;
using engine::Vector3;
using Status = CharaPostionMoveNavigator::NaviController::NaviCtrlSTATUS;

class NavigatorTest : public engine::RunTest {
protected:
    NavigatorTest() {
        SceneObject::Create("surface")->Add<engine::NavSurface>();
        AddBox({0, -0.5f, 0}, {12, 1, 12});
        controller->_ReqActive();
    }
    static void AddBox(const Vector3& centre, const Vector3& size) {
        SceneObject* object = SceneObject::Create("box");
        object->transform().SetPosition(centre);
        object->Add<engine::BoxCollider>()->SetSize(size);
    }

    SceneObject* girl = SceneObject::Create("girl");
    CharaPostionMoveNavigator navigator;
    CharaPostionMoveNavigator::NaviController* controller = navigator._CreateNaviController(girl);
};

TEST_F(NavigatorTest, LeadsFromCornerToCorner) {
    AddBox({0, 1, 3}, {8, 2, 0.2f});
    const Vector3 goal{0, 0, 5};
    controller->_ReqSetTargetGoalPoint(goal);
    EXPECT_TRUE(controller->IsNowExecute());
    navigator.Update();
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
    EXPECT_EQ(controller->m_NaviCtrlStatus, Status::None);
    EXPECT_EQ(controller->m_RefTargetRelayPoint, girl->transform().Position());
    EXPECT_FALSE(controller->IsPathEnable());
}

TEST_F(NavigatorTest, AsksFourTimesForAGoalThatCannotBeReached) {
    const auto requests_for = [this](const Vector3& goal) {
        controller->_ReqSetTargetGoalPoint(goal);
        int requests = 0;
        for (int i = 0; i < 20; ++i) {
            requests += controller->IsNowExecute() ? 1 : 0;
            navigator.Update();
        }
        return requests;
    };
    EXPECT_EQ(requests_for({0, 0, 9}), 4);
    EXPECT_EQ(requests_for({0, 0, 9}), 0);
    EXPECT_EQ(requests_for({0, 0, 4}), 1);

    girl->transform().SetPosition({30, 0, 0});
    EXPECT_EQ(requests_for({0, 0, 1}), 0);
    EXPECT_EQ(controller->m_NaviCtrlStatus, Status::ReqWait);
}

}  // namespace
