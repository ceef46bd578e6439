#pragma once

namespace engine::audio {

void StepSounds();  // moves the sounds on

}  // namespace engine::audio
