#pragma once

#include "game/worlds/old/old_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Old::Evening {

// A wooden box with ten signs in two rows, and the yellow bell inside. The railway signal flashes the answer.
class ZoomTreeBox final : public Zoom::AreaCloseUp<&FldStgMapProgressControlOld::_Evening>,
                          public Zoom::IZoomContentInput,
                          public Zoom::IZoomContentInputOK {
public:
    ZoomTreeBox();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return Status() == TreeBoxStatus::Solving; }
    Zoom::eValidateResult Validate() override;
    void OfferItems() override;

    void ShowOpen();
    TreeBoxStatus& Status() const { return Record().treeBoxStatus; }
};

}  // namespace FldStg::Old::Evening
