#pragma once

#include "game/worlds/fnl/fnl_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Fnl::Container {

// The lock on the gate: seven buttons in a honeycomb, one of them missing, and five to be pressed in order. The board
// by the rails gives the button, and shows the order as a bee's flight. Open, the lock can be taken along.
class ZoomRingLock final : public Zoom::AreaCloseUp<&FldStgMapProgressControlFnl::_Container>,
                           public Zoom::IZoomContentInput,
                           public Zoom::IZoomContentInputOK,
                           public Zoom::IZoomContentInputReset,
                           public Zoom::IZoomContentValidateFailureCustomizable {
public:
    enum class ButtonID { A, B, C, D, E, F, G };

    ZoomRingLock();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    void AcceptItems() override;
    void OfferItems() override;

    bool IsActiveOK() override { return Status() == RingLockStatus::Solving; }
    bool IsEnableOK() override { return !_needReset && !_pressOrder.empty(); }
    bool IsActiveRESET() override { return Status() < RingLockStatus::Solved; }
    bool IsEnableRESET() override { return IsEnableOK(); }
    void PushRESET() override;
    Zoom::eValidateResult Validate() override;

    // After a wrong code all buttons spring back.
    bool IsEndActionFailure() override { return _needReset = true; }
    Zoom::eSelfReset CheckSelfReset() override;

    void PressTappedButton();
    void ShowStatus() const;
    RingLockStatus& Status() const { return Record().zoomRingLockStatus; }

    std::vector<ButtonID> _pressOrder;
    bool _needReset = false;
};

}  // namespace FldStg::Fnl::Container
