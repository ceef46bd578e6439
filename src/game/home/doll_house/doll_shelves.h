#pragma once

#include <array>
#include <optional>
#include <vector>

#include "game/home/doll_house/doll_object.h"

namespace Home::DollHouse {

// Which doll stands where in the two houses. A doll's place always names the cell that holds it, and no cell holds two.
class DollShelves {
public:
    static float scrollWidth();  // from one house to the next

    void SetDollPlace(DollObject& doll, PlaceInfo place);  // on the first free one if that is taken
    static void PutBack(DollObject& doll);                 // onto its place

    // The place of the shown house that a dragged doll is over. Another doll that it touches there comes first, and
    // is marked as the target.
    std::optional<PlaceInfo> Hover(const DollObject& dragged, int house);
    // Answers the doll that had to change places with it, if any.
    DollObject* Move(DollObject& doll, PlaceInfo place);

private:
    engine::Ref<DollObject>& At(PlaceInfo place) { return dollPlaceData.at(place.houseNo).at(place.posIdx); }
    PlaceInfo SearchBlankPlace();

    std::array<std::array<engine::Ref<DollObject>, HouseCatalog::PlaceMax>, HouseCatalog::HouseMax> dollPlaceData;
};

}  // namespace Home::DollHouse
