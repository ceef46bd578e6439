#pragma once

#include "engine/scene/component.h"

namespace engine {
class Camera;
}

// Turns toward the camera, unless that is orthographic.
class kvatBillBoard final : public engine::Component {
public:
    void BillBoard(const engine::Camera* camera);

    void OnCreated() override;
};

// Turns all billboards that have been made since the stage began.
namespace BillBoardManager {

void Initialize();
void SettingBillBorad(engine::Camera* camera);  // begins anew, with this camera
void SetBillBoard(engine::SceneObject* object);
void LateUpdate();

}  // namespace BillBoardManager
