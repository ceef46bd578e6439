/*
 * Plays taps and drags in a small room through the chain of input, field camera, approach control
 * and action icons. Points in the room are turned into pixels by the field camera and fed in as
 * touches, and the character's target and position are checked after some frames. The camera must
 * therefore look at her before a point is turned into a pixel. UpdateTouches sets the order of the
 * work in a frame, and IconTest adds icon resources and a second, flat camera to the same room.
 */
#include "catalogue/rsrc_template.h"
#include "engine/assets/assets.h"
#include "engine/device/device.h"
#include "engine/input/input.h"
#include "engine/picture/material.h"
#include "game/field/approach/action_icon_manager.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "game/field/fld_stg_virtual_pad.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/system/input/game_input_manager.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "middle/input/input_upper_master.h"
#include "middle/resource/resource_manager.h"
#include "tests/game/characters/character_test.h"
#include "tests/support/catalogue_assets.h"

namespace {

using engine::SceneObject;
using engine::Vector2;
using engine::Vector3;
namespace GameInputManager = Game::Common::GameInputManager;

struct Walker final : scr_CharaBaseControl {
    using scr_CharaBaseControl::m_TouchTargetStatus;
};

// A room of 12 by 12 with the field's camera, and a finger.
class ApproachTest : public CharacterTest {
protected:
    ApproachTest() {
        // The order counts: the input managers are set up before RegistInputData, and the view is
        // put on the map before LookAtGirl, which reaches it through the map.
        kvatMiddle::Input::InputUpperMaster::Initialize();
        GameInputManager::Initialize();
        engine::device::Data().screen_width = 1024;
        engine::device::Data().screen_height = 576;

        // Centre at -0.4 and height 0.8 put the top of the floor at y = 0; it reaches to 6 on each
        // side. The wall's centre at z = 5 and depth of 0.2 put its near face at 4.9.
        SceneObject* floor = AddBox({0, -0.4f, 0}, {12, 0.8f, 12});
        floor->Add<FieldObjectColliderMapFloor>();
        SceneObject* wall = AddBox({0, 1, 5}, {12, 2, 0.2f});
        wall->Add<FieldObjectColliderMapWall>();
        SceneObject* edge = SceneObject::Create("edge");
        const auto mesh = std::make_shared<engine::Mesh>("edge");  // faces the room
        // One upright sheet at x = 6, where the floor ends. The order of the corners in the
        // triangles decides which side it faces; turned round, it would face away from the room.
        mesh->points = {{6, -5, -6}, {6, 9, -6}, {6, 9, 6}, {6, -5, 6}};
        mesh->triangles = {0, 2, 1, 0, 3, 2};
        edge->Add<engine::MeshCollider>()->SetMesh(mesh);
        edge->Add<FieldObjectColliderMapWallOut>();
        for (const SceneObject* object : {floor, wall, edge}) {
            area->_ColliderMapAdd(object);
        }

        map->m_ControlTargetCharaCtrl = girl;
        map->m_FldStgVirtualPad = FldStgVirtualPad::ReqCreate();
        map->m_FieldTouchInputCheck = GameInputManager::RegistInputData(GameInputManager::ePRIORITY::TOP);
        auto* view = SceneObject::Create("view")->Add<FldStgCameraViewControl>();
        view->m_AtachCamera = SceneObject::Create("camera")->Add<engine::Camera>();
        view->SetFldStgNormalTarget(&girl->object());
        view->ReqChangeCamCtrlMode(FldStgCameraViewControl::eCamCtrlMODE::FldStgTargetQV);
        map->m_FldStgCamViewCtrl = view;
        LookAtGirl();
    }
    void LookAtGirl() {
        // One view update outside the frames, so that Seen works with a camera that has caught up
        // with her. Needed after SetPostion and before the next Tap.
        map->m_FldStgCamViewCtrl->m_IsFldStgTargetQV_HoseiFitReset = true;
        map->m_FldStgCamViewCtrl->GameUpdate();
    }
    // Input comes first, so that icons and field see this frame's touch, and the icons run before
    // the approach control. The objects take two passes: all have done their base control before
    // the first icon view is updated. With objects empty, both passes do nothing.
    void UpdateTouches() override {
        GameInputManager::PreUpdate();
        GameInputManager::Update();
        icons->Update();
        area->m_FldStgApproachControl.Update();
        for (FldStgActionObject* object : objects) {
            object->_BaseControlUpdate();
        }
        for (FldStgActionObject* object : objects) {
            object->_ActionIconViewControlUpdate();
        }
    }

    Vector2 Seen(const Vector3& point) const {
        return map->m_FldStgCamViewCtrl->m_AtachCamera->WorldToPixel(point).xy();
    }
    // A finger that is down for some frames, on its way from one point to another.
    void Touch(Vector2 from, Vector2 to, int frames) {
        // The finger moves after each frame, so the first frame still sees it at its start. With
        // 150 pixels over 25 frames it goes on by 6 a frame, and the end is reached only after the
        // last one. The two frames behind the loop let the release be handled.
        engine::input::feed::TouchDown(1, from);
        for (int i = 1; i <= frames; ++i) {
            Frames(1);
            engine::input::feed::TouchMove(1, Lerp(from, to, static_cast<float>(i) / static_cast<float>(frames)));
        }
        engine::input::feed::TouchUp(1, to);
        Frames(2);
    }
    void Tap(const Vector3& point) { Touch(Seen(point), Seen(point), 2); }

    Walker* girl = AddCharacter<Walker>({0, 0, 0}, eMode::UserFreeRun);
    ActionIconManager* const icons = map->m_ActionIconManager.get();
    std::vector<FldStgActionObject*> objects;
};

TEST_F(ApproachTest, TheGirlStandsALittleBelowTheMiddleOfThePicture) {
    EXPECT_NEAR(Seen({0, 1, 0}).x, 512.0f, 1.0f);
    // 0.41 of 576 is about 236, and pixels count upwards from the bottom, so this is below the
    // middle at 288.
    EXPECT_NEAR(Seen({0, 1, 0}).y, 576.0f * 0.41f, 1.0f);
}

TEST_F(ApproachTest, TheViewStaysInItsBox) {
    FldStgCameraViewControl& view = *map->m_FldStgCamViewCtrl;
    const Vector3 start = view.NowMainCameraPostion();
    view.SetLimit(start, {1, 1, 1});  // in the frame in which the view was made
    Frames(1);
    // She moves 5 units, 4 along x and 3 along z. The limited view may follow by less than 2;
    // without the limit it goes more than 4.
    girl->SetPostion({4, 0, 3}, true, true);
    LookAtGirl();
    EXPECT_LT(Distance(view.NowMainCameraPostion(), start), 2.0f);
    view.SetLimit({}, {1, 1, 1});
    LookAtGirl();
    EXPECT_GT(Distance(view.NowMainCameraPostion(), start), 4.0f);
}

TEST_F(ApproachTest, ATapSendsHerThereAndAHeldFingerSteersHer) {
    const Vector3 goal{-2, 0, 1};
    Tap(goal);
    EXPECT_EQ(girl->m_TouchTargetStatus, eTarget::Floor);
    Frames(90);
    EXPECT_NEAR(Distance(girl->GetPosition(), goal), 0.0f, 0.05f);

    // She follows the finger as long as it is down, then stands.
    const Vector2 here = Seen(girl->GetPosition());
    const Vector3 before = girl->GetPosition();
    Touch(here, here + Vector2{150, 0}, 25);
    const Vector3 way = girl->GetPosition() - before;
    EXPECT_GT(way.Length(), 0.5f);
    // A share of 0.9 along the camera's right allows her to stray from it by about 26 degrees.
    EXPECT_GT(Dot(way, map->m_FldStgCamViewCtrl->m_AtachCamera->object().transform().Right()), way.Length() * 0.9f);
    Frames(10);
    const Vector3 end = girl->GetPosition();
    Frames(10);
    EXPECT_EQ(girl->GetPosition(), end);

    area->m_FldStgApproachControl.ReqSetTouchMoveLimit(FldStgApproachControl::eTouchMoveLimitMode::NotTouch);
    Tap({0, 0, 0});
    EXPECT_EQ(girl->m_TouchTargetStatus, eTarget::None);
}

TEST_F(ApproachTest, TheStickIsPulledAlongByTheFinger) {
    FldStgVirtualPad& pad = *map->m_FldStgVirtualPad;
    const auto hold_at = [&pad](float x) {
        pad._SetParams(x / 1024.0f, 0.5f);
        pad.OnFrame();
    };
    hold_at(400);
    // The stick starts at 400 and reaches 100 pixels, so 50 to the right give 0.5.
    hold_at(450);
    EXPECT_NEAR(pad.m_VirtualStickValue.x, 0.5f, 0.001f);
    // 200 away is more than the reach: the value stops at 1 and the middle follows to 600 - 100 =
    // 500. The long still hold must not count as the end of the touch, or the next call would
    // start the stick at 650 instead of pulling it to 550.
    for (int frame = 0; frame < 40; ++frame) {
        hold_at(600);
    }
    EXPECT_NEAR(pad.m_VirtualStickValue.x, 1.0f, 0.001f);
    EXPECT_NEAR(pad.m_VirtualStickStdPos.x, 500.0f, 0.1f);
    hold_at(650);
    EXPECT_NEAR(pad.m_VirtualStickStdPos.x, 550.0f, 0.1f) << "it's still the same touch";
}

TEST_F(ApproachTest, WallsAndEdgesEndTheWay) {
    Tap({-1, 1, 4.9f});  // on the wall
    Frames(120);
    // The wall's face is at 4.9; she stops about 0.2 before it, on the floor although the tap was
    // at height 1.
    EXPECT_NEAR(Distance(girl->GetPosition(), {-1, 0, 4.7f}), 0.0f, 0.15f);
    girl->SetPostion({4.5f, 0, 0}, true, true);
    LookAtGirl();
    Tap({6.6f, 0, 0.6f});  // beyond the outer wall
    Frames(60);
    EXPECT_GT(girl->GetPosition().x, 5.5f);
    EXPECT_LT(girl->GetPosition().x, 6.0f);
}

TEST_F(ApproachTest, ATapOnAThingLeadsToItsSide) {
    SceneObject* thing = AddBox({3, 0.4f, 0}, {0.8f, 0.8f, 0.8f});
    thing->Add<FieldObjectColliderTouch>();
    const auto work = engine::Make<FldStgCtrlWork>(area.get());
    const auto object = engine::Make<FldStgActionObject>(work.get(), thing);
    Tap({3, 0.6f, 0});
    EXPECT_EQ(girl->m_TouchTargetStatus, eTarget::SensorObject);
    FldStgAppSenBuoy& buoy = *object->m_LinkSensorBuoy;
    Frames(10);
    EXPECT_FALSE(buoy.m_IsTouchApproch());
    // The object isn't in objects, so UpdateTouches leaves it out and the buoy is checked by hand.
    // The first call raises the trigger, the second takes it down but keeps the touch.
    buoy._CheckBitSetTouch(true);
    EXPECT_TRUE(buoy.m_IsTouchApprochTriger());
    buoy._CheckBitSetTouch(false);
    EXPECT_TRUE(buoy.m_IsTouchApproch() && !buoy.m_IsTouchApprochTriger());
    Frames(120);
    // The box ends at z = 0.4, so she stands about 0.1 in front of its side.
    EXPECT_NEAR(Distance(girl->GetPosition(), {3, 0, 0.5f}), 0.0f, 0.1f);
}

class IconTest : public ApproachTest {
protected:
    // Source first, then the managers, then the loads; Step lets these go on before the icon
    // manager is initialized. The members below, put_picture among them, exist before this body
    // runs.
    IconTest() {
        using kvatRsrc::RsrcTemplate::eID;
        const auto assets = std::make_shared<engine::CatalogueAssets>();
        assets->fill[eID::prf0300icnactT] = [](SceneObject& icon) {
            icon.Add<engine::SpriteRenderer>();
            icon.Add<engine::BoxCollider>()->SetSize({0.7f, 0.7f, 0.1f});
            icon.Add<FieldObjectColliderTouch>();
        };
        assets->fill[eID::prf0300icnactput] = [this](SceneObject& icon) {
            icon.Add<engine::SpriteRenderer>()->sprite = put_picture;
            icon.Add<engine::BoxCollider>()->SetSize({0.7f, 0.7f, 0.1f});
            icon.Add<FieldObjectColliderTouch>();
        };
        engine::assets::SetSource(assets);
        HierarchyObject::HierarchyObjectManager::Initialize(engine::world::ActiveScene());
        kvatMiddle::ResourceManager::Initialize();
        Start(kvatMiddle::ResourceManager::ReqLoadResourceAsync(eID::prf0300icnactT));
        Start(kvatMiddle::ResourceManager::ReqLoadResourceAsync(eID::prf0300icnactput));
        Step(3);

        camera2D = SceneObject::Create("camera 2D")->Add<engine::Camera>();
        camera2D->orthographic = true;
        // Half the height: 5.76 units cover 576 pixels, so one unit is 100 pixels and an icon's
        // collider of 0.7 is 70 wide.
        camera2D->orthographic_size = 2.88f;
        camera2D->object().transform().SetPosition({0, 0, -10});
        GameInputManager::SetCamera2D(camera2D);
        icons->Initialize(map->m_FldStgCamViewCtrl->m_AtachCamera.get(), camera2D, 30);
    }
    FldStgActionObject* AddObject(const Vector3& position) {
        SceneObject* thing = AddBox(position, {0.6f, 0.6f, 0.6f});
        thing->SetParent(SceneObject::Create("group"));
        thing->Add<FieldObjectColliderSensor>();
        // kept owns the object, while objects only lists it for UpdateTouches. The pointer stays
        // good when kept grows, as only the owners move.
        kept.push_back(engine::Make<FldStgActionObject>(work.get(), thing));
        objects.push_back(kept.back().get());
        return objects.back();
    }
    bool IsShown(const FldStgActionObject* object) const { return object->m_ActionIconData->IsShown(); }

    engine::SpritePtr put_picture = std::make_shared<engine::Sprite>("put", nullptr, engine::Rect{});
    engine::Camera* camera2D = nullptr;
    engine::Owned<FldStgCtrlWork> work = engine::Make<FldStgCtrlWork>(area.get());
    std::vector<engine::Owned<FldStgActionObject>> kept;
};

TEST_F(IconTest, SheComesNearTapsTheIconAndArrives) {
    FldStgActionObject* lever = AddObject({1.5f, 0.3f, 0});
    Frames(5);
    EXPECT_FALSE(IsShown(lever));
    girl->SetPostion({1.0f, 0, 0.2f}, true, true);
    Frames(2);
    EXPECT_FALSE(IsShown(lever));  // only from the second frame on, and seen in the next
    Frames(3);
    EXPECT_TRUE(IsShown(lever));

    // What taps hit is above the point to which the icon points.
    const Vector3 seen = map->m_FldStgCamViewCtrl->m_AtachCamera->WorldToPixel(lever->_GetAIconPostsion());
    const Vector2 middle = camera2D->WorldToPixel(camera2D->PixelToWorld(seen) + Vector3{0, 0.38f, 0}).xy();
    engine::input::feed::TouchDown(1, middle);
    Frames(2);
    engine::input::feed::TouchUp(1, middle);
    int taps = 0;
    int arrivals = 0;
    for (int i = 0; i < 40; ++i) {
        Frames(1);
        // Adding up over 40 frames catches a trigger that stays raised as well as one that never
        // comes.
        taps += lever->m_IsTouchActionIconTrigger ? 1 : 0;
        arrivals += lever->_IsCheckAIconTouchApproach(true) ? 1 : 0;
    }
    EXPECT_EQ(taps, 1);
    EXPECT_EQ(arrivals, 1);
    EXPECT_EQ(girl->m_TouchTargetStatus, eTarget::None);  // the field behind it got nothing
    EXPECT_TRUE(IsShown(lever));
    lever->_SetActionIconActive(false, true);
    Frames(1);
    EXPECT_FALSE(IsShown(lever));
}

TEST_F(IconTest, NeighboursMakeWay) {
    girl->SetPostion({1.0f, 0, 0.2f}, true, true);
    FldStgActionObject* first = AddObject({1.5f, 0.3f, 0});
    FldStgActionObject* second = AddObject({1.6f, 0.3f, 0.1f});
    Frames(6);
    ASSERT_TRUE(IsShown(first) && IsShown(second));
    // From her place the first is about 0.54 away and the second about 0.61, so the first is
    // number one and gets TOP. Once it is cancelled, the second takes over.
    EXPECT_TRUE(first->m_LinkSensorBuoy->m_IsSensorOnNumberOne());
    EXPECT_FALSE(second->m_LinkSensorBuoy->m_IsSensorOnNumberOne());
    EXPECT_EQ(first->m_ActionIconData->m_eType(), eActionIconTYPE::TOP);
    EXPECT_NE(second->m_ActionIconData->m_eType(), eActionIconTYPE::TOP);
    first->m_ActionIconCancelOrder = true;
    Frames(2);
    EXPECT_EQ(second->m_ActionIconData->m_eType(), eActionIconTYPE::TOP);
}

TEST_F(IconTest, ThePutIconLooksAsBeforeAfterMakingWay) {
    girl->SetPostion({1.0f, 0, 0.2f}, true, true);
    FldStgActionObject* other = AddObject({1.5f, 0.3f, 0});
    AddObject({1.6f, 0.3f, 0.1f})->_ReqCreateActionIcon(eActionIconTYPE::PUT);
    const auto is_put_seen = [this] {
        return std::ranges::any_of(engine::world::FindAll<engine::SpriteRenderer>(),
                                   [this](const auto* renderer) { return renderer->sprite == put_picture; });
    };
    Frames(6);
    EXPECT_FALSE(is_put_seen());  // it points from the side
    other->m_ActionIconCancelOrder = true;
    Frames(2);
    EXPECT_TRUE(is_put_seen());
}

}  // namespace
