#pragma once

#include <array>

#include "catalogue/ids.h"
#include "game/worldmap/album/album_types.h"

namespace WorldMap::Album {

// What the viewer of an album is made of.
struct AlbumTemplates {
    kvatRsrc::RsrcTemplate::eID base;
    kvatRsrc::RsrcTemplate::eID cover;
    kvatRsrc::RsrcTemplate::eID opened;
    std::array<kvatRsrc::RsrcTemplate::eID, 6> thumbnails;  // by ThumbnailPos; NONE for a place that it hasn't got
    kvatRsrc::RsrcTemplate::eID zoomHorizontal;
    kvatRsrc::RsrcTemplate::eID zoomVertical;
};

const AlbumTemplates& GetAlbumTemplates(Type album);

}  // namespace WorldMap::Album
