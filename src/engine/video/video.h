#pragma once

namespace engine::video {

void StepVideos();  // moves the video players on

}  // namespace engine::video
