#pragma once

#include <span>

#include "engine/base/maths.h"
#include "game/home/stamp_album/stamp_data.h"

namespace Home::StampAlbum {

// Every stamp that can be collected, by its id. What the player has of them is in the save section.
std::span<const StampData> Stamps();

// Where the cover counts the stamps of each rank, in the world.
inline constexpr engine::Vector3 kCollectPlaces[] = {
    {-1.645f, 0.736f, -0.15f},   // NORMAL
    {-1.645f, -0.606f, -0.15f},  // RARE
    {-1.645f, -1.95f, -0.15f},   // SRARE
};

}  // namespace Home::StampAlbum
