/*
 * Keeps the layout of the doll houses in compile-time tables and hands out const references to
 * them, so nothing here is built or changed at run time.
 */
#include "game/home/doll_house/house_catalog.h"

#include "catalogue/rsrc_template.h"

namespace Home::DollHouse::HouseCatalog {

namespace {

using enum kvatRsrc::RsrcTemplate::eID;

// GetHouse uses the enum value as the index, so the rows must stay in the order of eHouseID.
constexpr HouseData kHouses[HouseMax] = {
    {prf0102dolfurA, {0.0f, 0.0f, 0.0f}, {1.13f, 1.13f, 1.13f}},
    {prf0102dolfurB, {10.0f, 0.0f, 0.0f}, {1.13f, 1.13f, 1.13f}},
};

// Three shelves on the left, then three on the right, from above.
constexpr engine::Vector2 kPlaces[PlaceMax] = {
    {-3.845f, 0.2f},      {-2.85f, 0.2f},   {-1.868f, 0.2f},   {-0.922f, 0.2f},    //
    {-3.845f, -1.19f},    {-2.85f, -1.19f}, {-1.876f, -1.19f}, {-0.91f, -1.19f},   //
    {-3.845f, -2.58f},    {-2.85f, -2.58f}, {-1.868f, -2.58f}, {-0.922f, -2.58f},  //
    {0.9430001f, 0.2f},   {1.938f, 0.2f},   {2.92f, 0.2f},     {3.866f, 0.2f},     //
    {0.9430001f, -1.19f}, {1.938f, -1.19f}, {2.912f, -1.19f},  {3.878f, -1.19f},   //
    {0.9430001f, -2.58f}, {1.938f, -2.58f}, {2.92f, -2.58f},   {3.866f, -2.58f},   //
};

constexpr auto kPlaceHolders = [] {
    std::array<PlaceHolder, PlaceMax> places{};
    for (int i = 0; i < PlaceMax; ++i) {
        const auto [x, y] = kPlaces[i];
        // The rectangle starts half its width to the left of the place and a little below it. For
        // {-3.845, 0.2} it starts at {-4.325, 0.11488} and is 0.96 wide and 1.12 high.
        places[i] = {{x, y, -1.0f}, {x - 0.48f, y - 0.08512f, 0.96f, 1.12f}};
    }
    return places;
}();

}  // namespace

const HouseData& GetHouse(eHouseID id) {
    return kHouses[static_cast<std::size_t>(id)];
}

const std::array<PlaceHolder, PlaceMax>& GetPlaces() {
    return kPlaceHolders;
}

}  // namespace Home::DollHouse::HouseCatalog
