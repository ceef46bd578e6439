#pragma once

#include <string_view>

#include "engine/video/video_clip.h"

namespace standin {

// The film that is drawn under this name. Without one the girl and her cats hop through the picture.
engine::VideoClipPtr VideoNamed(std::string_view name);

}  // namespace standin
