/*
 * Brings the game's cameras up outside a stage and puts a field camera on top of them. The first
 * press of the test button runs SetUpCameras, and once that has ended, each press makes a field
 * camera and enables it. Cleaning up removes the field camera but keeps the managers, so the next
 * press can do without the set-up.
 */
#include "game/debug/screen/test_driver_camera_user.h"

#include "catalogue/rsrc_template.h"
#include "engine/base/log.h"
#include "engine/ui/canvas.h"
#include "game/system/cameras/camera_manager.h"
#include "game/system/layers.h"
#include "game/system/objects/create_object.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "middle/resource/resource_manager.h"

namespace Debug {

namespace CameraManager = GameCamera::CameraManager;
namespace ResourceManager = kvatMiddle::ResourceManager;

void testDriverCameraUser::Begin() {
    AddButton("OnClick_FldStgCameraTest", &testDriverCameraUser::OnClick_FldStgCameraTest);
    AddButton("OnClick_FldStgCameraCleanUp", &testDriverCameraUser::OnClick_FldStgCameraCleanUp);
    // The engine doesn't time the graphics card, and so has no samplers to record or to list.
    AddButton("OnClick_CheckProfilingSampler",
              [] { engine::log::Write("この環境ではGPU Recordに対応していません", engine::LogKind::Error); });
}

void testDriverCameraUser::OnLateFrame() {
    gui_.BeginPass();
    gui_.Box(engine::ui::ScreenSize() * 0.05f, "used memory: 0 KB");
}

engine::Task<> testDriverCameraUser::OnClick_FldStgCameraTest() {
    // The exchange lets only the first press in. A press while the set-up is still waiting skips
    // it, finds isFldStgCameraInit false and does nothing.
    if (!std::exchange(is_setting_up_, true)) {
        co_await SetUpCameras();
    }
    if (isFldStgCameraInit) {
        fldStgCameraViewControl = FldStgCameraViewControl::ReqCreateCameraViewControl();
        CameraManager::SetEnableCamera(fldStgCameraViewControl->m_AtachCameraCtrl.get());
    }
}

engine::Task<> testDriverCameraUser::SetUpCameras() {
    constexpr auto kSomethingFlat = kvatRsrc::RsrcTemplate::eID::prf1001itmboxbase;
    // The order matters: the managers come first, then their resources, then the step that needs
    // these resources, and the main camera last.
    HierarchyObject::HierarchyObjectManager::Initialize(object().scene());
    CameraManager::Initialize();
    co_await CameraManager::ReqLoadResourcesAsync();
    CameraManager::SetupAfterResouceLoaded();
    co_await ResourceManager::ReqLoadResourceAsync(kSomethingFlat);
    // Gives the 2D layer something to show. Without a copy the set-up simply goes on.
    if (auto* flat = HierarchyObject::CopyTemplate(ResourceManager::GetLoadedResource(kSomethingFlat), nullptr)) {
        flat->SetLayer(Layer::k2D);
    }
    CameraManager::StartUpMainCamera();
    // Set only after the last wait, so no field camera is made on cameras that are half set up.
    isFldStgCameraInit = true;
}

void testDriverCameraUser::OnClick_FldStgCameraCleanUp() {
    if (fldStgCameraViewControl) {
        // The 2D camera is reached through the control, so its object goes first. The object that
        // carries the control goes last, after CleanUp.
        engine::DestroyNow(&fldStgCameraViewControl->cam2D->object());
        fldStgCameraViewControl->CleanUp();
        engine::DestroyNow(&fldStgCameraViewControl->object());
    }
}

}  // namespace Debug
