#pragma once

namespace Movie::MovieAchivementCatalog {

// The story videos whose having been watched is saved.
enum class MovieID {
    TutorialEntry,
    StageClearEntryTut,
    StageClearEntryMgo,
    StageClearEndWbl,
    WorldmapEntryWbl,
    WorldmapEntryGrn,
    WorldmapEntryMgo,
    WorldmapEndMgo,
    EndRoll_EndRollPart1,
    EndRoll_TpPart2,
    Starge06_UFO,
    Mov10,
    Mov11,
    Mov12,
    Mov13,
    Mov14,
    Mov15,
    Mov16,
    Mov17,
    Mov18,
};
inline constexpr int kMovieCount = 20;

}  // namespace Movie::MovieAchivementCatalog
