#pragma once

#include "game/worlds/blue/blue_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Blue::Central {

// With the battery in it, five buttons show signs, and all but the first step through eight of them. The monitor in the
// hall plays the answer.
class ZoomContentSonar final : public Zoom::AreaCloseUp<&FldStgMapProgressControlBlue::_Central>,
                               public Zoom::IZoomContentInput,
                               public Zoom::IZoomContentInputOK {
public:
    ZoomContentSonar();

private:
    void ContentInit() override;
    void ContentRunning() override;
    void AcceptItems() override;
    bool IsEnableOK() override { return m_isAction; }
    Zoom::eValidateResult Validate() override;

    engine::Task<> LightUp();
    void PressButtons();
    SonarState& State() const { return Record().m_sonarState; }

    bool m_isAction = false;  // a sign has been changed
};

// That monitor: its button plays the five signs, one after the other.
class ZoomContentSonarHint final : public Zoom::CloseUp {
public:
    ZoomContentSonarHint();

private:
    void ContentRunning() override;
};

}  // namespace FldStg::Blue::Central
