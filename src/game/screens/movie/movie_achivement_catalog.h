#pragma once

#include <optional>

#include "catalogue/ids.h"
#include "game/screens/movie/movie_achivement_catalog_types.h"

namespace Movie::MovieAchivementCatalog {

// Where it is saved that a video has been watched; none for videos that nobody keeps count of.
std::optional<MovieID> Find(kvatRsrc::RsrcWebm::eID movie);
kvatRsrc::RsrcWebm::eID GetMovie(MovieID id);

}  // namespace Movie::MovieAchivementCatalog
