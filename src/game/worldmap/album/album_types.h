#pragma once

// The two photo albums and where their pictures are.

namespace WorldMap::Album {

// AlbumControl calls it its own.
enum class Type { None = -1, Mago, GrandFather };

// AlbumViewer calls these its own.
enum class Page { _01_02, _03_04, _05_06, _07_08, _09_10, _11_12, _13_14 };  // two at a time
enum class ThumbnailPos { LU, LD, RU, RD, Left, Right };                     // four on two pages, or one on each

}  // namespace WorldMap::Album
