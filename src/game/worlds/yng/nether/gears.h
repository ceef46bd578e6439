#pragma once

#include "game/worlds/yng/yng_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Yng::Nether {

// The windmill's three gears, of which the right one has to be found first. A tap turns one by a tooth. The sign in the
// fields shows where their pointers belong.
class ZoomContentGear final : public Zoom::AreaCloseUp<&FldStgMapProgressControlYng::_Nether>,
                              public Zoom::IZoomContentInput,
                              public Zoom::IZoomContentInputOK,
                              public Zoom::IZoomContentInputReset {
public:
    ZoomContentGear();

private:
    void ContentInit() override;
    void ContentRunning() override;
    void AcceptItems() override;
    bool IsEnableOK() override { return m_isAction; }
    void PushRESET() override;
    Zoom::eValidateResult Validate() override;

    engine::Task<> FitGear();
    void SetTeeth(int gear, int teeth);

    int m_teeth[3] = {};      // by which each is turned, from the left
    bool m_isAction = false;  // one has been turned
};

}  // namespace FldStg::Yng::Nether
