#pragma once

#include "game/worlds/old/old_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Old::Star {

// The box in the bench: twelve lines round four squares of stars, and the blue bell behind them. Each street lamp shows
// one square; its coloured stars tell which, and that one of them is turned.
class ZoomBench final : public Zoom::AreaCloseUp<&FldStgMapProgressControlOld::_Star>,
                        public Zoom::IZoomContentInput,
                        public Zoom::IZoomContentInputOK {
public:
    ZoomBench();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return Status() == BenchStatus::Soloving; }
    Zoom::eValidateResult Validate() override;
    void OfferItems() override;

    void ShowAsRecorded();
    BenchStatus& Status() const { return Record().benchStatus; }
};

}  // namespace FldStg::Old::Star
