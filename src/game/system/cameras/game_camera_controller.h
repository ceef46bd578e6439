#pragma once

#include <memory>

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

// Keeps a camera at its place beside the target, looking at it.
class GameCameraController final : public engine::Tracked {
public:
    engine::Ref<engine::SceneObject> controlCameraObj;
    std::shared_ptr<GameCameraTargetSetting> targetSetting;

    void GameUpdate() const {
        if (controlCameraObj && targetSetting != nullptr && targetSetting->Target) {
            const engine::Vector3 target = targetSetting->Target->transform().Position();
            engine::Transform& camera = controlCameraObj->transform();
            camera.SetPosition(
                target + engine::Vector3(targetSetting->OffsetX, targetSetting->OffsetY, targetSetting->Distance));
            camera.LookAt(target + engine::Vector3(0.0f, targetSetting->LookAtOffsetY, 0.0f));
        }
    }
};
