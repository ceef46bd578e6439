#pragma once

#include "game/worlds/green/green_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Green::Alter {

// A monkey's stall. Its price tags show what it wants: a banana for the ticket, a mango for the elephant's flower.
class ZoomStreetVendorCtrl final : public Zoom::AreaCloseUp<&FldStgMapProgressControlGreen::_Alter> {
public:
    struct Offer;

    ZoomStreetVendorCtrl();

private:
    void ContentLocalStart() override;
    void AcceptItems() override;

    void ShowOffer(const Offer& offer) const;
    void ShowMonkey() const;
    engine::Task<> Trade(const Offer* offer);
    engine::Task<> Reject();
};

}  // namespace FldStg::Green::Alter
