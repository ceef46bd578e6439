#pragma once

#include <string_view>

#include "engine/video/video_clip.h"

namespace standin {

// The film that is drawn under this name. A video that the game never plays has none, and is a dark second.
engine::VideoClipPtr VideoNamed(std::string_view name);
bool IsDrawn(const engine::VideoClip& video);

}  // namespace standin
