#pragma once

namespace Home::HomeContentCatalog {

// What can be tapped in the home room.
enum class eHomeContentID {
    TutrialStage,
    BaitBowl,
    Clock,
    DollHouse,
    TravelBag,
    StampAlbum,
    VisitChara1,
    VisitChara2,
    VisitChara3,
    Gacha,
};
inline constexpr int ContentMax = 10;

}  // namespace Home::HomeContentCatalog
