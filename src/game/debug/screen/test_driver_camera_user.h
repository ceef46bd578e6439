#pragma once

#include "game/debug/frame/gui_window.h"
#include "game/debug/frame/test_driver.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"

namespace Debug {

// Sets the game's cameras and a field camera up outside a stage, and takes the field camera down again.
class testDriverCameraUser final : public TestDriver {
public:
    void OnLateFrame() override;

private:
    void Begin() override;
    engine::Task<> OnClick_FldStgCameraTest();
    engine::Task<> SetUpCameras();
    void OnClick_FldStgCameraCleanUp();

    GuiWindow gui_;
    bool isFldStgCameraInit = false;
    bool is_setting_up_ = false;
    engine::Ref<FldStgCameraViewControl> fldStgCameraViewControl;
};

}  // namespace Debug
