#pragma once

#include "game/worlds/fnl/fnl_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Fnl::Container {

// The pole at the end of the sliding fence's rail. Hung on it while the fence is there, the ring lock holds the fence
// for good; hung without the fence, it can be taken back. Pole and fence have eyes that meet.
class ZoomPole final : public Zoom::AreaCloseUp<&FldStgMapProgressControlFnl::_Container>,
                       public Zoom::IZoomContentSaveData {
public:
    ZoomPole();

private:
    void ContentLocalStart() override { ShowLockAndFence(); }
    void AcceptItems() override;
    void OfferItems() override;

    void ShowLockAndFence() const;
    bool IsSolved() const { return Record().zoomPoleStatus == PoleStatus::Solved; }
};

}  // namespace FldStg::Fnl::Container
