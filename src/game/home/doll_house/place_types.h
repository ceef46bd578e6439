#pragma once

#include "engine/base/fields.h"

namespace Home::DollHouse {

// A place on the shelves: which house, and where in it.
struct PlaceInfo {
    int houseNo = 0;
    int posIdx = 0;

    void Fields(engine::FieldVisitor& visit) {
        visit("houseNo", houseNo);
        visit("posIdx", posIdx);
    }
    friend bool operator==(const PlaceInfo&, const PlaceInfo&) = default;
};

namespace HouseCatalog {

enum class eHouseID { _A, _B };
inline constexpr int HouseMax = 2;
inline constexpr int PlaceMax = 24;  // in each house

}  // namespace HouseCatalog

}  // namespace Home::DollHouse
