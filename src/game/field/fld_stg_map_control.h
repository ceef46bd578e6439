#pragma once

#include <vector>

#include "engine/base/enum_key.h"
#include "engine/base/tracked.h"

namespace engine {
class Camera;
}
namespace Game::Common {
class InputCheckData;
}

class ActionIconManager;
class FldStgApproachTargetEffControl;
class FldStgCameraViewControl;
class FldStgFloatingControl;
class FldStgVirtualPad;
class scr_CharaBaseControl;

// The controller of a running stage: its areas, characters, camera and panels.
class FldStgMapControl : public engine::Tracked {
public:
    FldStgMapControl();  // says who bumps into whom

    void ReqAddLoadResource(engine::EnumKey id);  // into what the stage's page loads

    // For timelines. This field has neither a banner nor an item bar yet.
    void ReqHideFloatingName() {}
    void NotTouchItemList() {}
    void TouchItemList() {}

    std::vector<engine::Ref<scr_CharaBaseControl>> m_CharaBaseControls;  // all that the stage steps
    engine::Ref<FldStgCameraViewControl> m_FldStgCamViewCtrl;
    engine::Ref<scr_CharaBaseControl> m_ControlTargetCharaCtrl;    // the girl
    engine::Ref<scr_CharaBaseControl> m_ControlTargetPartnerCtrl;  // the partner cat
    bool m_IsPartnerCat_Join = false;
    engine::Ref<FldStgVirtualPad> m_FldStgVirtualPad;
    engine::Ref<FldStgFloatingControl> m_NowActiveFloatingCtrl;
    engine::Ref<ActionIconManager> m_ActionIconManager;
    engine::Ref<Game::Common::InputCheckData> m_FieldTouchInputCheck;  // touches on the field
    engine::Ref<FldStgApproachTargetEffControl> m_EffCtrl;             // marks where a tap sends the girl
};

// None outside of a stage, and before the stage has them.
scr_CharaBaseControl* GirlOf(const FldStgMapControl* map_control);
const engine::Camera* CameraOf(const FldStgMapControl* map_control);
