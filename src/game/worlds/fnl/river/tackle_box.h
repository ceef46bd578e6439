#pragma once

#include "game/worlds/fnl/fnl_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Fnl::River {

// The tackle box: eleven buttons on its lid, each blue or green, and a lure inside. A picture of the lid hangs in the
// container yard, behind the magnet on the crane.
class ZoomTackleBox final : public Zoom::AreaCloseUp<&FldStgMapProgressControlFnl::_River>,
                            public Zoom::IZoomContentInput,
                            public Zoom::IZoomContentInputOK {
public:
    ZoomTackleBox();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return Status() == TackleBoxStatus::Solving; }
    Zoom::eValidateResult Validate() override;
    void OfferItems() override;

    void SwitchTappedButton();
    void OpenLid();
    TackleBoxStatus& Status() const { return Record().zoomTackleBoxStatus; }
};

}  // namespace FldStg::Fnl::River
