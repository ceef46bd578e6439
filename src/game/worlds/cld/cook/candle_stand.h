#pragma once

#include "game/worlds/cld/cld_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Cld::Cook {

// The candle stand. A stick is stuck where its middle cup belongs. A candle in that cup, lit or not, opens the cap over
// the yellow bell. The burning candle lights those at the sides, and with three flames they all burn down.
class ZoomCandleStick final : public Zoom::AreaCloseUp<&FldStgMapProgressControlCld::_Cook> {
public:
    ZoomCandleStick();

private:
    void ContentInit() override;
    void ContentRunning() override;
    void AcceptItems() override;
    void OfferItems() override;

    void AcceptCandle();
    void ShowState();
    engine::Task<> OpenCap();
    engine::Task<> CloseCap();
    engine::Task<> BurnDown();
    CandleState& State() const { return Record().m_candleState; }
};

}  // namespace FldStg::Cld::Cook
