#pragma once

#include <functional>
#include <memory>
#include <string>

#include "engine/audio/sound_clip.h"
#include "engine/picture/texture.h"

namespace engine {

// A video is a source of pictures, painted one by one as they are shown.
class VideoClip : public Tracked {
public:
    std::string name;
    float length = 1.0f;  // seconds
    int width = 0;
    int height = 0;
    int frame_count = 0;
    SoundClipPtr sound;  // none for a silent video
    std::function<Image(int frame)> paint;
};

using VideoClipPtr = std::shared_ptr<VideoClip>;

}  // namespace engine
