#include "game/field/approach/fld_stg_app_finder.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "tests/game/characters/character_test.h"

namespace {

using engine::Make;
using engine::Quaternion;
using engine::SceneObject;
using engine::Vector3;
using eStatus = scr_CharaBaseControl::eCharaMoveCtrlStatus;
using eApproachPoint = FldStgActionObject::eApproachPointTARGET;

struct Walker final : scr_CharaBaseControl {
    using scr_CharaBaseControl::m_MoveSpeedNow;
    using scr_CharaBaseControl::m_TouchTargetStatus;
};

class WalkTest : public CharacterTest {
protected:
    WalkTest() { map->m_ControlTargetCharaCtrl = girl; }
    void Tap(const Vector3& point) { Send(girl, point); }

    Walker* girl = AddCharacter<Walker>({0, 0, 0}, eMode::UserFreeRun);
};

TEST_F(WalkTest, WalksToATappedPointRoundWhatIsInTheWay) {
    AddBox({0, 1, 3}, {6, 2, 0.5f});
    const Vector3 goal{0, 0, 6};
    Tap(goal);
    Frames(30);
    EXPECT_EQ(girl->m_GetNowCharaMoveCtrlStatus(), eStatus::Forward);
    EXPECT_NEAR(girl->m_MoveSpeedNow, 1.5f, 0.01f);
    Frames(200);
    EXPECT_NEAR(Distance(girl->GetPosition(), goal), 0.0f, 0.05f);
    EXPECT_EQ(girl->m_TouchTargetStatus, eTarget::None);
    EXPECT_EQ(girl->m_GetNowCharaMoveCtrlStatus(), eStatus::Idle);

    // Just behind her back nothing is worth turning round for.
    const Quaternion facing = girl->GetRotation();
    Tap(girl->GetPosition() + facing * Vector3{0, 0, -0.2f});
    Frames(15);
    EXPECT_EQ(girl->GetRotation(), facing);
    EXPECT_EQ(girl->m_TouchTargetStatus, eTarget::None);

    // Where there is no way she stays; the target is dropped.
    Tap({0, 0, 30});
    girl->SetPostion({50, 0, 0}, false, true);
    Frames(15);
    EXPECT_EQ(girl->m_TouchTargetStatus, eTarget::None);
    EXPECT_NEAR(girl->GetPosition().x, 50.0f, 0.01f);
}

TEST_F(WalkTest, StaysOnTheGroundDownStepsAndFallsFromLedges) {
    AddBox({0, 0.1f, 0}, {4, 0.2f, 4});
    girl->SetPostion({0, 0.4f, 0}, true, true);
    EXPECT_NEAR(girl->GetPosition().y, 0.2f, 0.005f);
    Tap({5, 0, 0});
    for (int i = 0; i < 110; ++i) {
        Frames(1);
        EXPECT_TRUE(girl->m_IsGroundCheck()) << i;
    }
    EXPECT_NEAR(girl->GetPosition().y, 0.0f, 0.005f);

    girl->SetPostion({0, 1.5f, 0}, true, true);  // too high to fit
    EXPECT_EQ(girl->GetPosition().y, 1.5f);
    Frames(5);
    EXPECT_EQ(girl->m_GetNowCharaMoveCtrlStatus(), eStatus::Fall);
    Frames(30);
    EXPECT_NEAR(girl->GetPosition().y, 0.2f, 0.005f);
    EXPECT_EQ(girl->m_GetNowCharaMoveCtrlStatus(), eStatus::Idle);
}

TEST_F(WalkTest, AnApproachEndsExactlyWhereItWasAskedFor) {
    struct Listener : engine::Tracked {
        int calls = 0;
        void OnEnd(scr_CharaBaseControl*) { ++calls; }
    } listener;
    const Quaternion facing = Quaternion::Euler(0, 200, 0);
    girl->ReqMoveCtrlModeObjApproachPoint({2, 0, 0}, {}, nullptr);
    Frames(5);
    // A second one while the first is under way goes elsewhere, and still back to the mode before both.
    girl->ReqMoveCtrlModeObjApproachPoint({0, 0, 2}, facing, Bind(&listener, &Listener::OnEnd));
    Frames(100);
    EXPECT_EQ(listener.calls, 1);
    EXPECT_NEAR(Distance(girl->GetPosition(), {0, 0, 2}), 0.0f, 0.005f);
    EXPECT_EQ(girl->GetRotation(), facing);
    EXPECT_EQ(girl->m_MoveCtrlMode(), eMode::UserFreeRun);
    EXPECT_EQ(Character::Approach::PlacementsOfStuck(), 0);

    // Without a way the character is put there after a while, and that is counted. One that a timeline takes on its way
    // stays where it is, and one that is sent while it is held is put there at once.
    girl->SetDisableGravity();
    const auto send_without_way = [&] {
        girl->SetPostion({50, 0, 0}, false, true);
        girl->ClearFreeRunParam();
        girl->ReqMoveCtrlModeObjApproachPoint({3, 0, 3}, facing, Bind(&listener, &Listener::OnEnd));
        Frames(1);
    };
    send_without_way();
    Frames(7);
    EXPECT_NEAR(girl->GetPosition().x, 50.0f, 0.01f);
    Frames(5);
    EXPECT_NEAR(Distance(girl->GetPosition(), {3, 0, 3}), 0.0f, 0.005f);
    EXPECT_EQ(listener.calls, 2);
    send_without_way();
    girl->m_IsTimeLineTarget = true;
    Frames(30);
    EXPECT_NEAR(girl->GetPosition().x, 50.0f, 0.01f);
    EXPECT_EQ(listener.calls, 3);
    send_without_way();
    EXPECT_NEAR(Distance(girl->GetPosition(), {3, 0, 3}), 0.0f, 0.005f);
    Frames(30);
    EXPECT_EQ(listener.calls, 4);
    EXPECT_EQ(Character::Approach::PlacementsOfStuck(), 1);
}

TEST_F(WalkTest, AFollowerKeepsItsDistance) {
    Walker* cat = AddCharacter<Walker>({-5, 0, 0}, eMode::ControlCharaFollow);
    Frames(90);
    EXPECT_NEAR(Distance(cat->GetPosition(), girl->GetPosition()), 2.5f, 0.15f);
    EXPECT_EQ(cat->MoveResult(), scr_CharaBaseControl::eMoveResult::Reached);
    Tap({7, 0, 0});
    Frames(60);  // it walks while she does
    EXPECT_LT(Distance(cat->GetPosition(), girl->GetPosition()), 2.8f);
}

TEST_F(WalkTest, TheGimmickLearnsThatSheHasArrived) {
    SceneObject* lever = AddBox({0, 0.5f, 3}, {0.5f, 1, 0.5f});
    lever->Add<FieldObjectColliderPhysics>();
    SceneObject* sensor = SceneObject::Create("sensor", lever, engine::Keep::Local);
    sensor->Add<engine::BoxCollider>()->SetSize({2, 1, 2});
    sensor->Add<FieldObjectColliderSensor>();
    SceneObject* point = SceneObject::Create("point", lever, engine::Keep::Local);
    point->transform().SetLocalPosition({0, -0.5f, -0.8f});
    point->Add<FiledObjectApproachPoint>()->m_Mode = FiledObjectApproachPointBase::eMODE::POSROT;

    const auto work = Make<FldStgCtrlWork>(area.get());
    const auto object = Make<FldStgActionObject>(work.get(), lever);
    EXPECT_TRUE(sensor->Get<engine::BoxCollider>()->IsTrigger());
    Frames(2);
    EXPECT_FALSE(object->m_LinkSensorBuoy->m_IsSensorOn());

    // Cut, she has arrived where she stands.
    const Vector3 start = girl->GetPosition();
    girl->ReqMoveCtrlModeObjApproachPoint(object.get(), eApproachPoint::ControlChara, eMode::LastMode,
                                          scr_CharaBaseControl::eMoveCtrlModeApproachMoveType::Auto, true);
    Frames(1);
    EXPECT_EQ(girl->m_MoveCtrlMode(), eMode::UserFreeRun);
    Frames(1);
    EXPECT_TRUE(object->_IsCheckAIconTouchApproach(true));
    EXPECT_NEAR(Distance(girl->GetPosition(), start), 0.0f, 0.01f);
    Frames(2);

    girl->ReqMoveCtrlModeObjApproachPoint(object.get(), eApproachPoint::ControlChara);
    int arrivals = 0;
    int sensor_triggers = 0;
    for (int i = 0; i < 100; ++i) {
        Frames(1);
        arrivals += object->_IsCheckAIconTouchApproach(true) ? 1 : 0;
        sensor_triggers += object->m_LinkSensorBuoy->m_IsSensorOnTriger() ? 1 : 0;
    }
    EXPECT_EQ(arrivals, 1);
    EXPECT_EQ(sensor_triggers, 1);
    EXPECT_NEAR(Distance(girl->GetPosition(), {0, 0, 2.2f}), 0.0f, 0.01f);
    EXPECT_EQ(girl->GetRotation(), Quaternion::kIdentity);
    EXPECT_EQ(girl->m_MoveCtrlMode(), eMode::UserFreeRun);

    object->m_LinkSensorBuoy->m_Enalbe = false;
    EXPECT_TRUE(object->m_LinkSensorBuoy->m_IsSensorCheckBit());
    EXPECT_FALSE(object->m_LinkSensorBuoy->m_IsSensorOn());

    // Gone while she touches it: nothing is reached any more.
    lever->SetActive(false);
    Frames(2);
    EXPECT_TRUE(girl->m_AppFinder->m_HitFieldObjectColliders.empty());
    EXPECT_FALSE(area->m_IsAnySensorOn);
}

TEST_F(WalkTest, ObstaclesOfABodyAreResizedAndNotDoubled) {
    SceneObject* crate = AddBox({0, 0.5f, 3}, {2, 1, 2});
    auto* body = crate->Add<FieldObjectColliderPhysics>();
    body->_InitializeSetUp();
    EXPECT_FALSE(engine::navigation::NearestGround({0, 0, 2.2f}, 0.3f));
    body->_SetNavMeshObstacleSize(0.5f);
    EXPECT_EQ(crate->GetAllInTree<engine::NavObstacle>().size(), 1u);
    EXPECT_TRUE(engine::navigation::NearestGround({0, 0, 2.2f}, 0.3f));
}

}  // namespace
