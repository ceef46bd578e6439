#include "game/worlds/old/star/plate.h"

#include "game/zoom/puzzle.h"

namespace FldStg::Old::Star {

namespace {

enum class Part { Base, Plate };

constexpr Slot kParts[] = {
    Slot(Part::Base, prf0330queplabase),
    Slot(Part::Plate, prf0330queplapla).Tapped(),
};

}  // namespace

ZoomPlate::ZoomPlate(PlateType type, eItemID item) : AreaCloseUp(kParts), _type(type), _itemID(item) {}

void ZoomPlate::ContentLocalStart() {
    AreaCloseUp::ContentLocalStart();
    The(Part::Plate).Show(!Record().IsPlateGetted(_type));
}

void ZoomPlate::OfferItems() {
    if (Take(Part::Plate, _itemID)) {
        Record().SetPlateGetted(_type);
    }
}

}  // namespace FldStg::Old::Star
