#pragma once

#include <string_view>

#include "engine/audio/sound_clip.h"

namespace standin {

// Music, surroundings or an effect, as the name says; always the same for the same name. Loops close without a break.
engine::SoundClipPtr SoundNamed(std::string_view name);

}  // namespace standin
