#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Blue::NightForest {

// The fence's lock: three keys that step through arrows, each under a tent. The mice in the tents of the same colours
// dream of the answer.
class ZoomFenceCtrl final : public Zoom::CloseUp, public Zoom::IZoomContentInput, public Zoom::IZoomContentInputOK {
public:
    ZoomFenceCtrl();

private:
    enum class eState { Play, SlideBar, Finish };

    void ContentInit() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return m_eState == eState::Play; }
    bool IsEnableOK() override { return m_IsActiveOK; }
    Zoom::eValidateResult Validate() override;

    void TurnTouchedKey();
    engine::Task<> SlideBar();

    eState m_eState = eState::Play;
    bool m_IsActiveOK = false;
};

}  // namespace FldStg::Blue::NightForest
