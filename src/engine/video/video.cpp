#include "engine/video/video.h"

namespace engine::video {

void StepVideos() {}

}  // namespace engine::video
