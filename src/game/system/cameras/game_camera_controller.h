#pragma once

#include <memory>

#include "engine/picture/camera.h"
#include "engine/scene/scene_object.h"

// How a camera follows an object.
class GameCameraTargetSetting final : public engine::Tracked {
public:
    engine::Ref<engine::SceneObject> Target;
    float Distance = -30.0f;
    float OffsetX = 0.0f;
    float OffsetY = 0.0f;
    float LookAtOffsetY = 0.0f;
};

// Keeps a camera at its place beside the target, looking at it. No scene has one today: the stages have their own
// camera, FldStgCameraViewControl.
class GameCameraController final : public engine::Tracked {
public:
    engine::Ref<engine::Camera> controlCamera;
    engine::Ref<engine::SceneObject> controlCameraObj;  // moved in its place, when the camera hangs on something
    std::shared_ptr<GameCameraTargetSetting> targetSetting;

    void GameUpdate() const {
        engine::SceneObject* moved = controlCameraObj.get();
        if (moved == nullptr && controlCamera) {
            moved = &controlCamera->object();
        }
        if (moved == nullptr || targetSetting == nullptr || !targetSetting->Target) {
            return;
        }
        const GameCameraTargetSetting& setting = *targetSetting;
        const engine::Vector3 target = setting.Target->transform().Position();
        moved->transform().SetPosition(target + engine::Vector3(setting.OffsetX, setting.OffsetY, setting.Distance));
        moved->transform().LookAt(target + engine::Vector3(0.0f, setting.LookAtOffsetY, 0.0f));
    }
};
