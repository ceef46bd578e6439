#pragma once

#include "game/worlds/fnl/fnl_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Fnl::River {

struct ElectricParam final : Zoom::IZoomContentParameter {
    explicit ElectricParam(bool is_electric) : isElectric(is_electric) {}
    bool isElectric;
};

// The post box. Its cover opens while the panel at the other end of its cable has power, and the socket inside has the
// shape of the button that lies under water.
class ZoomElectricBox final : public Zoom::AreaCloseUp<&FldStgMapProgressControlFnl::_River>,
                              public Zoom::IZoomContentInput {
public:
    ZoomElectricBox();

private:
    void ContentLocalStart() override;
    void ContentRunning() override;
    void AcceptItems() override;
    Zoom::eValidateResult Validate() override;

    void ShowState() const;
    engine::Task<> SetButton();
    engine::Task<> PressButton();
    ElectricBoxState& State() const { return Record().zoomElectricBoxState; }
};

}  // namespace FldStg::Fnl::River
