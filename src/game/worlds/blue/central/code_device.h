#pragma once

#include "game/worlds/blue/blue_progress.h"
#include "game/zoom/kit/drag.h"

namespace FldStg::Blue::Central {

// Six plates with signs are dragged onto six lamps. The sheet from the left wing lights the lamps, and shows each sign
// in the colour of its own.
class ZoomContentCode final : public Zoom::AreaCloseUp<&FldStgMapProgressControlBlue::_Central>,
                              public Zoom::IZoomContentInput,
                              public Zoom::IZoomContentInputOK {
public:
    ZoomContentCode();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    void AcceptItems() override;
    bool IsEnableOK() override { return m_isAction; }
    Zoom::eValidateResult Validate() override;

    engine::Task<> LightLamps();
    void ShowState() const;
    CodeState& State() const { return Record().m_codeState; }

    Zoom::SocketBoard _board;
    bool m_isAction = false;  // a plate has been set
};

}  // namespace FldStg::Blue::Central
