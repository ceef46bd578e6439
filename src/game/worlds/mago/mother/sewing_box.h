#pragma once

#include "game/worlds/mago/mago_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago::Mother {

// The sewing box. The small key opens its right lid, over a button. That is the one that the left lid's lock lacks; the
// cloth in the sewing machine has the three buttons too, with as many stitches as their digits.
class ZoomSewingBoxCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlMago::_Mother>,
                                public Zoom::IZoomContentInput,
                                public Zoom::IZoomContentInputOK {
public:
    ZoomSewingBoxCtrl();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return State() < SewingBoxState::OpenLCvr; }
    bool IsEnableOK() override { return m_isPush; }
    Zoom::eValidateResult Validate() override;
    void AcceptItems() override;
    void OfferItems() override;

    engine::Task<> UnlockRightLid();
    void PressButtons();
    void ShowLids();
    SewingBoxState& State() const { return Record().sweingBoxState; }

    bool m_isPush = false;  // a digit has been changed
};

}  // namespace FldStg::Mago::Mother
