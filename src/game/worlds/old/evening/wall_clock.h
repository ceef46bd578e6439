#pragma once

#include "game/worlds/old/old_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Old::Evening {

// The station's clock. With power its buttons take a code of nine, which the note in the phone box shows under the red
// card. That uncovers a slot for the same card, and the card opens the door before the phone box's key.
class ZoomWallClock final : public Zoom::AreaCloseUp<&FldStgMapProgressControlOld::_Evening>,
                            public Zoom::IZoomContentInput,
                            public Zoom::IZoomContentInputReset {
public:
    ZoomWallClock();

private:
    void ContentInit() override;
    void ContentLocalStart() override;
    void ContentRunning() override;
    Zoom::eValidateResult Validate() override;
    void AcceptItems() override;
    void OfferItems() override;

    bool IsActiveRESET() override;
    bool IsEnableRESET() override { return !_pushBtnIDs.empty(); }
    void PushRESET() override { _pushBtnIDs.clear(); }

    void FollowButtons();
    bool IsAnyButtonDown() const;
    void ShowAsRecorded();
    engine::Task<> OpenCover();
    engine::Task<> SwallowCard();
    WallClockStatus& Status() const { return Record().wallClockStatus; }

    std::vector<int> _pushBtnIDs;
};

}  // namespace FldStg::Old::Evening
