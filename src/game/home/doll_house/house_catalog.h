#pragma once

#include <array>

#include "catalogue/ids.h"
#include "engine/base/maths.h"
#include "game/home/doll_house/place_types.h"

// The two houses that the dolls stand in. Both have the same places.
namespace Home::DollHouse::HouseCatalog {

struct HouseData {
    kvatRsrc::RsrcTemplate::eID interiorTemplateID;  // its furniture
    engine::Vector3 position;                        // in the world, before anything is scrolled
    engine::Vector3 scale;
};

struct PlaceHolder {
    engine::Vector3 position;  // of a doll, seen from its house
    engine::Rect rect;         // catches a doll that is dragged here
};

const HouseData& GetHouse(eHouseID id);
const std::array<PlaceHolder, PlaceMax>& GetPlaces();

}  // namespace Home::DollHouse::HouseCatalog
