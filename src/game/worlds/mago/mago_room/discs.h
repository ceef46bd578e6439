#pragma once

#include <array>

#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago::MagoRoom {

// The lock of Mago's door: three discs, each turned a quarter by a tap. Upright, they show her family.
class ZoomContentDoorToRoka final : public Zoom::CloseUp,
                                    public Zoom::IZoomContentInput,
                                    public Zoom::IZoomContentInputOK,
                                    public Zoom::IZoomContentInputReset {
public:
    ZoomContentDoorToRoka();

private:
    void ContentInit() override { PushRESET(); }
    void ContentRunning() override;
    bool IsEnableOK() override { return _isActive && !IsPlayingAside(); }
    bool IsEnableRESET() override { return IsEnableOK(); }
    void PushRESET() override;
    Zoom::eValidateResult Validate() override;

    engine::Task<> Turn(int disc);

    std::array<int, 3> _angles{};  // 0 to 270, against the clock
    bool _isActive = false;        // one has been turned
};

}  // namespace FldStg::Mago::MagoRoom
