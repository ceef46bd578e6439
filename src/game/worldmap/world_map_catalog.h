#pragma once

#include <span>

#include "catalogue/ids.h"
#include "engine/base/enum_key.h"
#include "game/system/stage_id.h"
#include "game/worldmap/album/album_types.h"
#include "game/worldmap/world_map_catalog_types.h"

// What can be unlocked on the world map: its events, and the pictures of the albums.
namespace WorldMap::WorldMapCatalog {

struct AlbumContentData {
    kvatRsrc::RsrcSprite::eID _SprID;
    Album::Type _Type;
    Album::Page _Page;
    Album::ThumbnailPos _Pos;
    eStageID _StageID;  // unlocks it when this stage is cleared, or any after it
};

// The codes of all events, of three enums. Their places are those of the saved states.
std::span<const engine::EnumKey> Events();

const AlbumContentData& GetAlbumContent(AlbumContentID picture);

}  // namespace WorldMap::WorldMapCatalog
