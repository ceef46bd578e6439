#pragma once

#include "game/worlds/fnl/fnl_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Fnl::Home {

// The panel with the album's photos behind it. Two emblems turn its ring, and the ring's five slots then take the five
// bells until it opens. Each slot has a rim in its bell's colour.
class ZoomCatBell final : public Zoom::AreaCloseUp<&FldStgMapProgressControlFnl::_Home>,
                          public Zoom::IZoomContentInput,
                          public Zoom::IZoomContentInputOK {
public:
    ZoomCatBell();

private:
    enum class Status { BeforeEmblemSet, Rotated, Solved, CoverOpend };

    void ContentInit() override;
    void ContentLocalStart() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return _status == Status::Rotated; }
    bool IsEnableOK() override { return IsActiveOK(); }
    Zoom::eValidateResult Validate() override;
    void AcceptItems() override;
    void OfferItems() override;

    void AcceptEmblem();
    void AcceptBell(int slot);
    std::optional<int> TappedSlot() const;
    std::optional<int> BellIn(int slot) const;
    void ShowWhatIsSet() const;
    engine::Task<> TurnRing();
    void OpenCover();
    void HandBackBells();

    Status _status = Status::BeforeEmblemSet;
};

}  // namespace FldStg::Fnl::Home
