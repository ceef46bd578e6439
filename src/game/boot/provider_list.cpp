/*
 * Builds a list that pairs enum types with provider objects. The type itself is the key, so
 * whoever holds the list can pick a provider by the kind of ID at hand. MakeProviders fills it
 * through Add, one call for each kind.
 */
#include "game/unlocks/provider_list.h"

#include "game/home/doll_house/doll_provider.h"
#include "game/home/gallery/gallery_provider.h"
#include "game/home/home_provider.h"
#include "game/screens/movie/movie_provider.h"
#include "game/screens/news/news_provider.h"
#include "game/screens/stage_clear/stage_clear_provider.h"
#include "game/unlocks/costume_provider.h"
#include "game/worldmap/world_map_define.h"
#include "game/worldmap/world_map_providers.h"

namespace Achievement {

namespace {

// T serves only as the key and Provider only as the class to make, so the pairing is decided by
// the call alone.
template <engine::Enum T, class Provider>
void Add(std::vector<ProviderOfKind>& list) {
    list.push_back({&engine::TypeOf<T>(), std::make_unique<Provider>()});
}

}  // namespace

std::vector<ProviderOfKind> MakeProviders() {
    using namespace WorldMap::WorldMapDefine;
    std::vector<ProviderOfKind> list;
    Add<Home::HomeContentCatalog::eHomeContentID, Home::AchievementProvider_Home>(list);
    Add<Game::Common::GameDefine::eCostumeID, Costume::AchievementProvider_Costume>(list);
    Add<Game::Common::GameDefine::DollID, Home::DollHouse::AchievementProvider_DollHouse>(list);
    Add<eStageID, StageClear::AchievementProvider_StageClear>(list);
    // One provider template serves the three kinds of world map events; each kind still gets an
    // object of its own, as the enum is the template argument.
    Add<RequireEventCode, WorldMap::AchievementProvider_WorldMapEvent<RequireEventCode>>(list);
    Add<OptionalEventCode, WorldMap::AchievementProvider_WorldMapEvent<OptionalEventCode>>(list);
    Add<NiboshiEventCode, WorldMap::AchievementProvider_WorldMapEvent<NiboshiEventCode>>(list);
    Add<WorldMap::WorldMapCatalog::AlbumContentID, WorldMap::AchievementProvider_WorldMapAlbum>(list);
    Add<Home::Gallery::GalleryItem::ItemCode, Home::Gallery::AchievementProvider_GalleryItem>(list);
    Add<kvatRsrc::RsrcWebm::eID, Movie::AchievementProvider_Movie>(list);
    Add<News::NewsCatalog::ContentID, News::AchievementProvider_News>(list);
    return list;
}

}  // namespace Achievement
