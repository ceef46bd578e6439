/*
 * Holds one constant table of templates per album and hands out a reference to the one asked for,
 * which stays valid for the whole run.
 */
#include "game/worldmap/album/album_catalog.h"

#include "catalogue/rsrc_template.h"

namespace WorldMap::Album {

const AlbumTemplates& GetAlbumTemplates(Type album) {
    using enum kvatRsrc::RsrcTemplate::eID;
    // The thumbnails stand in the order of ThumbnailPos, so prf02albphotosmnL is at index 4, Left;
    // index 5, Right, has no template in this album.
    static constexpr AlbumTemplates kMago{
        .base = prf02albbase,
        .cover = prf02albbasecls,
        .opened = prf02albbaseopn,
        .thumbnails = {prf02albphotosmnLT, prf02albphotosmnLB, prf02albphotosmnRT, prf02albphotosmnRB,
                       prf02albphotosmnL, NONE},
        .zoomHorizontal = prf02albphotozom,
        .zoomVertical = prf02albphotozomver,
    };
    static constexpr AlbumTemplates kGrandFather{
        .base = prf02al2base,
        .cover = prf02al2basecls,
        .opened = prf02al2baseopn,
        .thumbnails = {prf02al2photosmnLT, prf02al2photosmnLB, prf02al2photosmnRT, prf02al2photosmnRB,
                       prf02al2photosmnL, prf02al2photosmnR},
        .zoomHorizontal = prf02al2photozom,
        .zoomVertical = prf02al2photozomver,
    };
    // Whatever isn't GrandFather gets kMago, None included.
    return album == Type::GrandFather ? kGrandFather : kMago;
}

}  // namespace WorldMap::Album
