#pragma once

#include "engine/base/task.h"
#include "engine/picture/camera.h"
#include "engine/scene/scene_object.h"

// The game's cameras: the main one, which stays, and those that a stage adds for its own views. One is on at a time.

namespace GameCamera {

class CameraControl final : public engine::Tracked {
public:
    explicit CameraControl(engine::SceneObject* object);  // switches its camera off

    engine::SceneObject* Obj() const { return obj_.get(); }
    engine::Camera* Camera() const { return camera_.get(); }
    void SetEnable() { camera_->SetEnabled(true); }
    void SetDisable() { camera_->SetEnabled(false); }

private:
    engine::Ref<engine::SceneObject> obj_;
    engine::Ref<engine::Camera> camera_;
};

namespace CameraManager {

void Initialize();
engine::Task<> ReqLoadResourcesAsync();
void SetupAfterResouceLoaded();  // makes the main camera, still off

void StartUpMainCamera();
engine::Camera* GetMainCamera();

CameraControl* AddSubCamera();
void RemoveSubCamera(CameraControl* camCtrl);
void SetEnableCamera(CameraControl* activeCamCtrl);  // and all others off; none: the main camera

}  // namespace CameraManager

}  // namespace GameCamera
