#pragma once

#include "game/worlds/old/old_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Old::Star {

// One of the four plates that the blue cat has found in the grass. A tap takes it.
class ZoomPlate final : public Zoom::AreaCloseUp<&FldStgMapProgressControlOld::_Star> {
public:
    ZoomPlate(PlateType type, Zoom::eItemID item);

private:
    void ContentLocalStart() override;
    void OfferItems() override;

    PlateType _type;
    Zoom::eItemID _itemID;
};

}  // namespace FldStg::Old::Star
