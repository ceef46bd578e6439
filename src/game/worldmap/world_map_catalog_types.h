#pragma once

namespace WorldMap::WorldMapCatalog {

// World-map events whose having been seen is saved, by their place in the catalogue's list.
inline constexpr int kEventCount = 62;

// The pictures of the two albums.
enum class AlbumContentID {
    BlkCat,
    GrandFather,
    WblBoy,
    YelDoctor,
    BluYouth,
    PurLady,
    RedObasan,
    GrnSisters,
    Family,
    GrandFather_01,
    GrandFather_02,
    GrandFather_03,
    GrandFather_04,
    GrandFather_05,
    GrandFather_06,
    GrandFather_07,
    GrandFather_08,
    GrandFather_09,
    GrandFather_10,
    GrandFather_11,
    GrandFather_12,
    GrandFather_13,
    GrandFather_14,
    GrandFather_15,
    GrandFather_16,
    GrandFather_17,
    GrandFather_18,
    GrandFather_19,
    GrandFather_20,
    GrandFather_21,
    GrandFather_22,
    GrandFather_23,
    GrandFather_24,
    GrandFather_25,
    GrandFather_26,
};
inline constexpr int kAlbumContentCount = 35;

}  // namespace WorldMap::WorldMapCatalog
