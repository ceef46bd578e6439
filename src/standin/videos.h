#pragma once

#include <string_view>

#include "engine/video/video_clip.h"

namespace standin {

// The girl and her cats hop through the picture, above the video's name; the last one shows the credits.
engine::VideoClipPtr VideoNamed(std::string_view name);

}  // namespace standin
