#pragma once

#include "game/worlds/old/old_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Old::Evening {

// The car's trunk: four of its twelve buttons, in the order of the route on the signboard. It opens in the street, and
// the next look finds the red card inside.
class ZoomTruck final : public Zoom::AreaCloseUp<&FldStgMapProgressControlOld::_Evening>,
                        public Zoom::IZoomContentInput,
                        public Zoom::IZoomContentInputOK,
                        public Zoom::IZoomContentInputReset,
                        public Zoom::IZoomContentValidateFailureCustomizable {
public:
    ZoomTruck();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    void OfferItems() override;

    bool IsActiveOK() override { return Status() == TrunkStatus::Solving; }
    Zoom::eValidateResult Validate() override;
    bool IsEndActionFailure() override;

    bool IsActiveRESET() override { return Status() == TrunkStatus::Solving; }
    bool IsEnableRESET() override { return !_pressBtnOrder.empty(); }
    Zoom::eSelfReset CheckSelfReset() override;
    void PushRESET() override;

    void PressTappedButton();
    void ShowOpen();
    TrunkStatus& Status() const { return Record().trunkStatus; }

    std::vector<Zoom::Code> _pressBtnOrder;
    bool _needReset = false;
};

}  // namespace FldStg::Old::Evening
