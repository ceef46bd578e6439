#pragma once

#include "game/worlds/mago/mago_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Mago::Mother {

// The drawer with the scissors: four number buttons, each under a shape. The dresser's knobs have these shapes, and a
// number each.
class ZoomDrawerCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlMago::_Mother>,
                             public Zoom::IZoomContentInput,
                             public Zoom::IZoomContentInputOK {
public:
    ZoomDrawerCtrl();

private:
    void ContentInit() override;
    void ContentLocalStart() override;
    void ContentRunning() override;
    bool IsActiveOK() override { return Step() == DrawerSteps::Zoom; }
    bool IsEnableOK() override { return m_isActive; }
    Zoom::eValidateResult Validate() override;
    void OfferItems() override;

    void ShowCover();
    DrawerSteps& Step() const { return Record().drawerStep; }

    bool m_isActive = false;  // a button has been pressed
    bool m_hasSlidOpen = false;
};

}  // namespace FldStg::Mago::Mother
