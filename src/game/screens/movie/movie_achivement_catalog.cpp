/*
 * Translates between a video's resource id and its MovieID, in both directions, through one table
 * whose positions are the MovieID values.
 */
#include "game/screens/movie/movie_achivement_catalog.h"

#include <algorithm>

#include "catalogue/rsrc_webm.h"

namespace Movie::MovieAchivementCatalog {

namespace {

using enum kvatRsrc::RsrcWebm::eID;

// The order must stay that of MovieID, because saved marks are indexed by it: a moved row would
// give its mark to another video.
constexpr kvatRsrc::RsrcWebm::eID kMovies[kMovieCount] = {
    vid101303tut01,          // TutorialEntry
    vid101303tut02,          // StageClearEntryTut
    vid101303stgmBhospital,  // StageClearEntryMgo
    vid101303stgwBevening,   // StageClearEndWbl
    vid101302wldwAalbum,     // WorldmapEntryWbl
    vid101302wldgAcamera,    // WorldmapEntryGrn
    vid101302wldmAphone,     // WorldmapEntryMgo
    vid101303stginmgo,       // WorldmapEndMgo
    vid101303stgmCend,       // EndRoll_EndRollPart1
    vid101303stgmDafter,     // EndRoll_TpPart2
    vid101303stgbAUFO,       // Starge06_UFO
    vid101303stg07Bcld,      // Mov10
    vid101303stg08Byng,      // Mov11
    vid101303stg09Badu,      // Mov12
    vid101303stginoutold,    // Mov13
    vid101303stg10Bold,      // Mov14
    vid101303stg11Bfnl,      // Mov15
    vid101303stg11Cend,      // Mov16
    vid101303stginoutfnl,    // Mov17
    vid101303stginoutcld,    // Mov18
};

}  // namespace

// The distance from the table's start is the result: vid101303tut02 is found at 1, which is
// StageClearEntryTut.
std::optional<MovieID> Find(kvatRsrc::RsrcWebm::eID movie) {
    const auto* found = std::ranges::find(kMovies, movie);
    return found != std::end(kMovies) ? std::optional(static_cast<MovieID>(found - kMovies)) : std::nullopt;
}

// Indexes the table directly, so the id must be one of the enum's values, 0 to 19.
kvatRsrc::RsrcWebm::eID GetMovie(MovieID id) {
    return kMovies[static_cast<std::size_t>(id)];
}

}  // namespace Movie::MovieAchivementCatalog
