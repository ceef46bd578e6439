#pragma once

#include "game/worlds/green/green_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Green::Fortune {

// A crystal ball with a star side and a moon side, each of which wants three digits and holds a corner of the frame. A
// side lights some of twelve lamps. A lamp is worth the dots in the same corner of the card of its colour, which lies
// beside the ball, and each digit is the sum of the four lamps above it.
class ZoomSphereCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlGreen::_Fortune>,
                             public Zoom::IZoomContentInput,
                             public Zoom::IZoomContentInputOK,
                             public Zoom::IZoomContentInputReturn {
public:
    struct Side;

    ZoomSphereCtrl();

private:
    void ContentInit() override;
    void ContentLocalStart() override { PushRETURN(); }
    void ContentRunning() override;
    bool HoldWindow() override { return m_solved != nullptr; }
    // Not while the second piece comes out. A solved side whose piece was never taken can be solved again.
    bool IsActiveOK() override { return m_solved != nullptr ? !Record().IsSucSphere() : !IsEmpty(); }
    bool IsEnableOK() override { return m_side != nullptr && m_isActive && m_isZoom; }
    bool IsActiveRETURN() override { return m_isZoom; }
    void PushRETURN() override;
    Zoom::eValidateResult Validate() override;

    void TakeInput();
    void ChangeSphere(const Side* side);
    void ShowView() const;
    engine::Task<> HandOut();
    bool IsEmpty() const { return Record().isGetFrame_lt && Record().isGetFrame_rt; }

    const Side* m_side = nullptr;    // that is chosen
    const Side* m_solved = nullptr;  // whose door is about to open, or open
    bool m_isZoom = false;
    bool m_isActive = false;  // a digit has been changed
};

}  // namespace FldStg::Green::Fortune
