/*
 * Makes cameras from one template and keeps them in state that lasts for a run: a main camera and
 * a list of added ones, all created in one object group. The template has to be loaded before
 * SetupAfterResouceLoaded makes the group and the main camera, and AddSubCamera needs that group.
 * A new camera starts switched off; SetEnableCamera chooses the one that is on.
 */
#include "game/system/cameras/camera_manager.h"

#include <vector>

#include "catalogue/dev_template.h"
#include "engine/base/run_static.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "game/system/objects/hierarchy_object_manager.h"
#include "middle/resource/resource_manager.h"

namespace GameCamera {

using engine::Owned;

CameraControl::CameraControl(engine::SceneObject* object) : obj_(object), camera_(object->GetInTree<engine::Camera>()) {
    SetDisable();
}

namespace CameraManager {

namespace {

constexpr auto kGameCamera = kvatRsrc::DevTemplate::eID::prfGameCamera;

struct State {
    engine::Ref<HierarchyObject::HierarchyObjectGroup> group;  // no page change takes it
    Owned<CameraControl> main_camera;
    std::vector<Owned<CameraControl>> sub_cameras;
};

engine::RunStatic<State> s_state;

Owned<CameraControl> CreateCamera() {
    return engine::Make<CameraControl>(s_state->group->CreateSceneObject(kGameCamera));
}

}  // namespace

void Initialize() {
    *s_state = {};
}

engine::Task<> ReqLoadResourcesAsync() {
    co_await kvatMiddle::ResourceManager::ReqLoadResourceAsync(kGameCamera);
}

void SetupAfterResouceLoaded() {
    s_state->group =
        HierarchyObject::HierarchyObjectManager::CreateGroup("GameCamera.CameraManager", Page::PageID::None);
    s_state->main_camera = CreateCamera();
    GetMainCamera()->background = engine::Color::kBlack;
}

void StartUpMainCamera() {
    s_state->main_camera->SetEnable();
}

engine::Camera* GetMainCamera() {
    return s_state->main_camera->Camera();
}

CameraControl* AddSubCamera() {
    // The list holds owners, not the controls themselves, so the pointer handed out stays good
    // when the list grows.
    s_state->sub_cameras.push_back(CreateCamera());
    return s_state->sub_cameras.back().get();
}

void RemoveSubCamera(CameraControl* camCtrl) {
    std::erase_if(s_state->sub_cameras, [camCtrl](const Owned<CameraControl>& sub_camera) {
        if (sub_camera != camCtrl) {
            return false;
        }
        // The object is destroyed through the group that made it, while its control still exists.
        // Returning true then drops the control too, so the caller's pointer is dead afterwards. A
        // pointer that isn't in the list changes nothing.
        s_state->group->DestroySceneObject(camCtrl->Obj());
        return true;
    });
}

void SetEnableCamera(CameraControl* activeCamCtrl) {
    // All go off first and the chosen one comes on last, so it doesn't matter which was on before.
    s_state->main_camera->SetDisable();
    for (const Owned<CameraControl>& sub_camera : s_state->sub_cameras) {
        sub_camera->SetDisable();
    }
    (activeCamCtrl != nullptr ? activeCamCtrl : s_state->main_camera.get())->SetEnable();
}

}  // namespace CameraManager

}  // namespace GameCamera
