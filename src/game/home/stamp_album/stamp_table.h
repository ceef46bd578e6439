#pragma once

#include <span>

#include "game/home/stamp_album/stamp_types.h"

namespace Home::StampAlbum {

// Every stamp that can be collected, by its id. What the player has of them is in the save section.
std::span<const StampData> Stamps();

}  // namespace Home::StampAlbum
