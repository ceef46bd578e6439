#pragma once

#include "game/worlds/blue/blue_progress.h"
#include "game/worlds/blue/left/control_panel_devices.h"

namespace FldStg::Blue::Left {

// A lever turns a drum of three screens. The upper two are puzzles whose clues are on the monitor; each lights a lamp
// on the lowest, and then its cover opens. Under it lie the code for the hall, and a picture of the basement's answer.
class ZoomControlPanel final : public Zoom::AreaCloseUp<&FldStgMapProgressControlBlue::_Left>,
                               public Zoom::IZoomContentInput,
                               public Zoom::IZoomContentValidateControlable,
                               public Zoom::IZoomContentInputOK,
                               public Zoom::IZoomContentInputReset,
                               public Zoom::IZoomContentInputReturn {
public:
    enum eLeverPos { Top, Center, Bottom };  // device B, device A, the code

    ZoomControlPanel();

    void ReqLeverMove(int position);

private:
    void ContentInit() override;
    void ContentRunning() override;
    void OfferItems() override;

    Zoom::eValidateMode CheckValidateMode() override;
    bool IsValidatable() override { return IsAtPuzzle() && (m_NowLevPos == Top || _deviceA.IsFull()); }
    Zoom::eValidateResult Validate() override;
    bool IsActiveOK() override { return IsAtPuzzle() && m_NowLevPos == Top; }
    bool IsEnableOK() override { return _deviceB.IsPlaying(); }
    bool IsActiveRESET() override { return IsAtPuzzle(); }
    bool IsEnableRESET() override { return m_NowLevPos == Top ? _deviceB.IsPlaying() : _deviceA.IsPlaying(); }
    void PushRESET() override;
    bool IsActiveRETURN() override { return The(HintPicture).IsShown(); }
    void PushRETURN() override { The(HintPicture).Hide(); }

    ControlPanelState& State() const { return Record()._ControlPanelState; }
    bool IsAtPuzzle() const;  // one that isn't solved yet
    void ShowState();
    void UseCodeScreen();
    engine::Task<> LightNextLamp();
    engine::Task<> Pause();

    void ReqSendLever();
    engine::Task<> TurnDrum(int direction);
    void HangOn(PanelPart holder, int position) const;
    void UpdateContentsActive() const;

    ZoomControlPanelDeviceB _deviceB{*this};
    ZoomControlPanelDeviceA _deviceA{*this};
    ZoomControlPanleMonitor m_MonitorCtrl{*this};
    ControlPanelState m_BefState{};  // as it was shown last
    int m_NowLevPos = Bottom;
    int m_LeverDirection = -1;
};

}  // namespace FldStg::Blue::Left
