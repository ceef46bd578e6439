#pragma once

#include "game/worlds/fnl/fnl_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Fnl::RailCar {

// A board with a picture of the yard's ring lock, and a slot for the honeycomb from the diorama. Once that is in, it
// shows the order of the lock's buttons, and the button that the lock lacks drops out.
class ZoomRingLockHint final : public Zoom::AreaCloseUp<&FldStgMapProgressControlFnl::_RailCar>,
                               public Zoom::IZoomContentInput {
public:
    ZoomRingLockHint();

private:
    bool HoldWindow() override;
    void ContentLocalStart() override;
    void ContentRunning() override;
    Zoom::eValidateResult Validate() override;
    void AcceptItems() override;
    void OfferItems() override;

    engine::Task<> DropButton();
    RingLockHintStatus& Status() const { return Record().ringLockHintStatus; }
};

}  // namespace FldStg::Fnl::RailCar
