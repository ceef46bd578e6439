#pragma once

namespace Popup::BaitBowlData {

enum class eFISH { RED, BLUE, YELLOW, WHITE, MAX };

// The visitors that fish call.
enum class eCHARA {
    NONE = -1,
    CAT_RED,
    CAT_YERROW,
    CAT_BLUE,
    DOG,
    CAT_PURPLE,
    CAT_GREEN,
    RAT,
    CAT_WHITE,
    BEAR,
    FOX,
    CAT_WATERBLUE,
    SQUIRREL,
    OWL,
    FROG,
    ALIAN,
    MAX,
};

enum class eRECIPE_STATUS {
    NONE,   // not listed
    CLOSE,  // listed, locked
    OPEN,
    NEW,  // its visitor has just come for the first time
    MAX,
};

inline constexpr int STAMP_MAX = 10;  // on one visitor's card
inline constexpr int kStampsForMedals = 3;
inline constexpr int kStampsForAlbum = 8;

}  // namespace Popup::BaitBowlData

namespace Home::BaitBowl {

inline constexpr int FishNumMax = 999;  // of one colour

}  // namespace Home::BaitBowl
