#pragma once

#include "game/worlds/cld/cld_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Cld::Flower {

// The bed of the white flower. Power from the electric box lights its ground and its button, the button turns on its
// lamp, and then water makes it grow: a flower, and a piece among its leaves.
class ZoomContentFlower final : public Zoom::AreaCloseUp<&FldStgMapProgressControlCld::_Flower> {
public:
    struct ElectricParam : Zoom::IZoomContentParameter {
        explicit ElectricParam(bool is_on) : isElectric(is_on) {}
        bool isElectric;
    };

    ZoomContentFlower();

private:
    void ContentInit() override;
    void ContentLocalStart() override;
    void ContentRunning() override;
    void AcceptItems() override;
    void OfferItems() override;

    void ShowState();
    engine::Task<> LightUp();
    engine::Task<> SwitchOn();
    engine::Task<> WaterInVain(Zoom::AnimID clip, Zoom::SoundID sound);
    engine::Task<> Grow();
    bool GetisElectrification() const;
    FlowerState& State() const { return Record().flowerState; }
};

}  // namespace FldStg::Cld::Flower
