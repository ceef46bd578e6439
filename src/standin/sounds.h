#pragma once

#include <string_view>

#include "engine/audio/sound_clip.h"
#include "engine/video/video_clip.h"

namespace standin {

// A short tune or tone that follows from the name; music and surroundings loop without a break.
engine::SoundClipPtr SoundNamed(std::string_view name);

// The girl and her cats hop through the picture, above the video's name; the last one shows the credits.
engine::VideoClipPtr VideoNamed(std::string_view name);

}  // namespace standin
