#pragma once

#include <array>

#include "game/zoom/kit/close_up.h"

namespace FldStg::Blue::LeftB1 {

// A cross of four buttons, each with a row of up to four dots. The picture under the cover of the left wing's control
// panel shows the answer.
class ZoomMemory final : public Zoom::CloseUp, public Zoom::IZoomContentInput, public Zoom::IZoomContentInputOK {
public:
    ZoomMemory();

private:
    void ContentInit() override;
    void ContentRunning() override;
    bool IsEnableOK() override { return _isPlaying; }
    Zoom::eValidateResult Validate() override;

    std::array<int, 4> m_PointNum{};  // by button
    bool _isPlaying = false;
};

}  // namespace FldStg::Blue::LeftB1
