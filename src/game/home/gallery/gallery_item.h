#pragma once

#include <array>
#include <span>
#include <vector>

#include "catalogue/ids.h"
#include "engine/base/enum_key.h"
#include "game/home/gallery/gallery_item_types.h"
#include "game/system/game_define.h"

// What the gallery shows: pictures, videos and comics of the story. Each doll has a page with some of them.
namespace Home::Gallery::GalleryItem {

enum class GalleryItemType {
    Picture,         // a template
    Movie,           // a video, with music
    MovieWMEvent,    // of the world map: up to three videos, one after the other, in a frame
    EpsodeComic,     // a comic
    MovieTL,         // a template with a timeline, with music
    MovieTLWMEvent,  // the same in a frame
};

enum class EpisodeComicCode { RedObasan, WblBoy, YelDocter, GrnSisters, BlueMan };

struct GalleryItemPrm {
    GalleryItemType _ItemType;
    std::array<engine::EnumKey, 3> _RsrcIDs;  // what its kind says; the rest is none
    kvatRsrc::RsrcWav::eID _wavID;
    kvatRsrc::RsrcSprite::eID _smnSprID;  // the thumbnail
};

struct EpisodeComicPrm {
    kvatRsrc::RsrcTemplate::eID _PrfID;  // shows one page
    std::span<const kvatRsrc::RsrcPng::eID> _TexIDs;
    std::span<const kvatRsrc::RsrcSprite::eID> _SprIDs;  // the pages
};

const GalleryItemPrm* GetItem(ItemCode item);  // none for the one that is never shown
const EpisodeComicPrm& GetComic(EpisodeComicCode comic);
std::span<const ItemCode> GetDollItems(Game::Common::GameDefine::DollID doll);

// Unlocks everything whose video, stage, event or doll is unlocked by now, and saves.
void UpdateItemAchivement();
// What is new on a doll's page.
std::vector<ItemCode> GetNewArrivalDollID(Game::Common::GameDefine::DollID dollID);

}  // namespace Home::Gallery::GalleryItem
