#pragma once

#include "game/worlds/green/green_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Green::WallPaint {

// Five birds on a pedestal, each with a button that changes it; three of the buttons have to be found first. A bird
// that is touched rises and shows an emblem, and the painted wall tells which bird has that emblem.
class ZoomBirdStatueCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlGreen::_WallPaint>,
                                 public Zoom::IZoomContentInput,
                                 public Zoom::IZoomContentInputOK,
                                 public Zoom::IZoomContentSaveData {
public:
    ZoomBirdStatueCtrl();

private:
    void ContentInit() override;
    void ContentRunning() override;
    void ContentLocalCloseEnd() override;
    bool IsActiveOK() override { return State() == BirdStatueState::Zoom; }
    bool IsEnableOK() override { return m_isActive; }
    Zoom::eValidateResult Validate() override;
    void AcceptItems() override;
    void OfferItems() override;

    void PressButton(int place);
    void RaiseOrLower(Zoom::Prop& bird);
    void SetButton(int place);
    engine::Task<> OpenCover();
    void ShowOpen() const;
    void ShowInTheLane() const;
    BirdStatueState& State() const { return Record().birdStatueState; }

    bool m_isActive = false;  // a button has been pressed
};

}  // namespace FldStg::Green::WallPaint
