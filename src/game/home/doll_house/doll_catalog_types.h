#pragma once

#include "engine/base/fields.h"
#include "game/system/game_define.h"
#include "game/unlocks/achievement_types.h"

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

namespace DollCatalog {

// Where a doll stands and how it is unlocked before the player does anything.
struct DollStart {
    PlaceInfo place;
    Achievement::eUnlockCategory unlockCategory;
};

// By DollID; no two dolls share a place.
inline constexpr DollStart kDollStarts[Game::Common::GameDefine::DollMax] = {
    {{0, 1}, Achievement::eUnlockCategory::Default},  // Mago
    {{0, 2}, Achievement::eUnlockCategory::Event},    // RedObasan
    {{0, 3}, Achievement::eUnlockCategory::Event},    // WblBoy
    {{0, 4}, Achievement::eUnlockCategory::Event},    // YelDocter
    {{0, 5}, Achievement::eUnlockCategory::Event},    // GrnOld
    {{0, 6}, Achievement::eUnlockCategory::Event},    // GrnYoung
    {{0, 11}, Achievement::eUnlockCategory::Event},   // BluYouth
    {{0, 20}, Achievement::eUnlockCategory::Event},   // PupLady
    {{0, 12}, Achievement::eUnlockCategory::Event},   // Grandfather
    {{0, 7}, Achievement::eUnlockCategory::Event},    // RedCat
    {{0, 0}, Achievement::eUnlockCategory::Default},  // BlkCat
    {{0, 8}, Achievement::eUnlockCategory::Event},    // WblCat
    {{0, 9}, Achievement::eUnlockCategory::Event},    // YelCat
    {{0, 10}, Achievement::eUnlockCategory::Event},   // GrnCat
    {{0, 13}, Achievement::eUnlockCategory::Event},   // Mother
    {{0, 14}, Achievement::eUnlockCategory::Event},   // Father
    {{0, 15}, Achievement::eUnlockCategory::Event},   // BluCat
    {{0, 16}, Achievement::eUnlockCategory::Event},   // Bear
    {{0, 17}, Achievement::eUnlockCategory::Event},   // Rat
    {{0, 18}, Achievement::eUnlockCategory::Event},   // Alien
    {{0, 19}, Achievement::eUnlockCategory::Event},   // GrandMother
    {{0, 21}, Achievement::eUnlockCategory::Event},   // PupCat
    {{0, 22}, Achievement::eUnlockCategory::Event},   // WhtGirl
};

}  // namespace DollCatalog

}  // namespace Home::DollHouse
