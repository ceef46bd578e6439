#pragma once

#include <string_view>

#include "engine/audio/sound_clip.h"

namespace standin {

// A short tune or tone that follows from the name; music and surroundings loop without a break.
engine::SoundClipPtr SoundNamed(std::string_view name);

}  // namespace standin
