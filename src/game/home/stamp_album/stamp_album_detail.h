#pragma once

#include <span>

#include "game/home/stamp_album/stamp_data.h"

namespace Home::StampAlbum::StampAlbumDetail {

inline constexpr std::span<const StampData> s_StampDataList;  // one for each id, in their order

}  // namespace Home::StampAlbum::StampAlbumDetail
