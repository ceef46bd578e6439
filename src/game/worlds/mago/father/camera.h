#pragma once

#include <optional>
#include <vector>

#include "game/system/tween.h"
#include "game/worlds/mago/father/lens_dial.h"
#include "game/worlds/mago/mago_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago::Father {

// The father's camera. With the lens from the journal it picks colours, and a strip shows the last five. The photos on
// the desk tell which, when they are piled like the rings of the lens. Then it slides off a drawer with the wall's key.
class ZoomCameraCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlMago::_Father>,
                             public Zoom::IZoomContentInput,
                             public Zoom::IZoomContentInputOK,
                             public Zoom::IZoomContentInputReset {
public:
    ZoomCameraCtrl();

private:
    void ContentInit() override;
    void ContentLocalStart() override;
    void ContentRunning() override;
    bool HoldWindow() override { return m_iconMove || AreaCloseUp::HoldWindow(); }
    bool IsActiveOK() override { return State() <= CameraState::Lens; }
    bool IsEnableOK() override { return !m_selectSignList.empty() && !m_iconMove; }
    bool IsActiveRESET() override { return IsActiveOK(); }
    bool IsEnableRESET() override { return IsEnableOK(); }
    void PushRESET() override;
    Zoom::eValidateResult Validate() override;
    void AcceptItems() override;
    void OfferItems() override;

    engine::Task<> FitLens();
    void WorkTheLens();
    void MoveStrip();
    void ShowStrip(float slid = 1.0f);
    engine::Task<> SlideAside();
    void ShowCase();
    float Shift() const;
    CameraState& State() const { return Record().cameraState; }

    std::optional<LensDial> m_dial;
    std::vector<LensDial::eSign> m_selectSignList;  // the oldest first; a sixth only while it slides out
    std::optional<Tween> m_iconMove;
};

}  // namespace FldStg::Mago::Father
