#include "game/home/doll_house/doll_shelves.h"

#include <algorithm>
#include <stdexcept>

#include "game/home/doll_house/house_catalog.h"

namespace Home::DollHouse {

using HouseCatalog::GetPlaces;
using HouseCatalog::HouseMax;
using HouseCatalog::PlaceMax;

namespace {

// The shown house always stands where the catalogue has the places.
PlaceInfo GetNearPlace(const std::vector<PlaceInfo>& places, const engine::Vector3& point) {
    return std::ranges::min(
        places, {}, [&](PlaceInfo place) { return (GetPlaces()[place.posIdx].position - point).LengthSquared(); });
}

}  // namespace

float DollShelves::scrollWidth() {
    using enum HouseCatalog::eHouseID;
    return Distance(HouseCatalog::GetHouse(_A).position, HouseCatalog::GetHouse(_B).position);
}

void DollShelves::SetDollPlace(DollObject& doll, PlaceInfo place) {
    doll.place = At(place) ? SearchBlankPlace() : place;
    At(doll.place) = &doll;
}

PlaceInfo DollShelves::SearchBlankPlace() {
    for (int cell = 0; cell < HouseMax * PlaceMax; ++cell) {
        if (const PlaceInfo place{cell / PlaceMax, cell % PlaceMax}; !At(place)) {
            return place;
        }
    }
    throw std::logic_error("the doll house has more dolls than places");
}

void DollShelves::PutBack(DollObject& doll) {
    const engine::Vector3 house{scrollWidth() * static_cast<float>(doll.place.houseNo), 0.0f};
    doll.StandAt(house + GetPlaces()[doll.place.posIdx].position);
}

std::optional<PlaceInfo> DollShelves::Hover(const DollObject& dragged, int house) {
    const engine::Rect rect = dragged.GetUpdateRect();
    std::vector<PlaceInfo> of_dolls;
    std::vector<PlaceInfo> of_shelves;
    for (PlaceInfo place{house, 0}; place.posIdx < PlaceMax; ++place.posIdx) {
        const DollObject* doll = At(place).get();
        if (doll != nullptr && doll->DragStatus() == DollObject::eDragStatus::NONE &&
            doll->GetUpdateRect().Overlaps(rect)) {
            of_dolls.push_back(place);
        }
        if (GetPlaces()[place.posIdx].rect.Overlaps(rect)) {
            of_shelves.push_back(place);
        }
    }
    if (!of_dolls.empty()) {
        const PlaceInfo place = GetNearPlace(of_dolls, dragged.Position());
        At(place)->target = true;
        return place;
    }
    return of_shelves.empty() ? std::nullopt : std::optional(GetNearPlace(of_shelves, dragged.Position()));
}

DollObject* DollShelves::Move(DollObject& doll, PlaceInfo place) {
    DollObject* occupant = At(place).get();
    if (occupant != nullptr) {
        occupant->place = doll.place;
        PutBack(*occupant);
    }
    At(doll.place) = occupant;
    At(place) = &doll;
    doll.place = place;
    return occupant;
}

}  // namespace Home::DollHouse
