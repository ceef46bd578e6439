/*
 * Checks the cameras from three sides: which one is enabled, how flat ones are sized to the
 * screen, and how one is placed behind a target. The first test goes through the camera manager of
 * a booted game, while the other two build their cameras by hand. Sizes follow the screen during a
 * Step, whereas the following camera moves when its controller's GameUpdate is called directly.
 */
#include "engine/device/device.h"
#include "engine/picture/picture.h"
#include "game/system/cameras/camera_manager.h"
#include "game/system/cameras/game_camera_controller.h"
#include "game/system/cameras/ortho_camera_controller.h"
#include "game/system/cameras/overlay_camera_builder.h"
#include "game/system/layers.h"
#include "tests/game/system/system_test.h"

using GameCamera::CameraControl;
namespace CameraManager = GameCamera::CameraManager;

TEST_F(PageTest, OneCameraIsOnAtATime) {
    BootTo(PageID::Agreement);
    const engine::Camera* main_camera = CameraManager::GetMainCamera();
    EXPECT_EQ(engine::Camera::Main(), main_camera);
    CameraControl* first = CameraManager::AddSubCamera();
    CameraControl* second = CameraManager::AddSubCamera();
    EXPECT_FALSE(second->Camera()->IsEnabled());
    // Enabling a sub camera switches the main one off too, and passing null hands the picture back
    // to the main camera.
    CameraManager::SetEnableCamera(second);
    EXPECT_EQ(engine::picture::EnabledCameras(), std::vector<engine::Camera*>{second->Camera()});
    CameraManager::SetEnableCamera(nullptr);
    EXPECT_EQ(engine::Camera::Main(), main_camera);

    // The weak reference is taken before the removal, as `first` must not be used afterwards. It
    // turns null once the object is gone, which is checked after a frame.
    const engine::Ref<engine::SceneObject> object = first->Obj();
    CameraManager::RemoveSubCamera(first);
    Step();
    EXPECT_FALSE(object);
}

TEST_F(SystemTest, FlatCamerasFitTheScreen) {
    using OverlayCameraBuilder::eTargetLayer;
    auto* camera = engine::SceneObject::Create("camera")->Add<engine::Camera>();
    OrthoCamera::OrthoCameraController::SetUpCamera(camera);
    engine::Camera* overlay = OverlayCameraBuilder::CreateOverlayCamera(eTargetLayer::cam2D, camera);
    EXPECT_EQ(overlay->layers, engine::LayerBit(Layer::k2D));
    // The two cameras split the layers between them, so nothing is drawn twice or left out.
    EXPECT_EQ(camera->layers, ~overlay->layers);
    EXPECT_EQ(camera->overlays, std::vector<engine::Ref<engine::Camera>>{overlay});
    // A value outside the enum yields no camera instead of a wrongly layered one.
    EXPECT_EQ(OverlayCameraBuilder::CreateOverlayCamera(static_cast<eTargetLayer>(2), camera), nullptr);

    struct Case {
        int width, height;
        float size, overlay_size;
    };
    // On a screen narrower than 16:9 the overlay keeps its width and grows in height: 2.88 * 1024
    // / 576 and 3.84 * 1024 / 768 both give a half width of 5.12. On the wider 1950 x 900 it keeps
    // its height, 2.88.
    for (const Case& screen :
         {Case{1024, 576, 2.8713f, 2.88f}, {1950, 900, 2.86f, 2.88f}, {1024, 768, 3.835f, 3.84f}}) {
        engine::device::Data().screen_width = screen.width;
        engine::device::Data().screen_height = screen.height;
        Step();
        EXPECT_NEAR(camera->orthographic_size, screen.size, 0.0005f);
        EXPECT_NEAR(overlay->orthographic_size, screen.overlay_size, 0.0001f);
    }
}

TEST_F(SystemTest, ACameraFollowsItsTarget) {
    engine::SceneObject* cat = engine::SceneObject::Create("cat");
    cat->transform().SetPosition({10.0f, 1.0f, 20.0f});
    GameCameraController controller;
    controller.GameUpdate();  // nothing to move yet
    controller.controlCamera = engine::SceneObject::Create("camera")->Add<engine::Camera>();
    controller.targetSetting = std::make_shared<GameCameraTargetSetting>();
    controller.targetSetting->Target = cat;
    controller.targetSetting->OffsetY = 5.0f;
    controller.targetSetting->LookAtOffsetY = 2.0f;
    controller.GameUpdate();
    // The point looked at is the target plus LookAtOffsetY, 1 + 2 = 3, and must fall in the middle
    // of the view. The camera itself stands at 1 + 5 = 6; its distance of 30 in z is not set by
    // this test.
    const engine::Vector3 seen = controller.controlCamera->WorldToViewport({10.0f, 3.0f, 20.0f});
    EXPECT_EQ(controller.controlCamera->object().transform().Position(), engine::Vector3(10.0f, 6.0f, -10.0f));
    EXPECT_NEAR(seen.x, 0.5f, 1e-4f);
    EXPECT_NEAR(seen.y, 0.5f, 1e-4f);
}
