#include "engine/audio/audio.h"

namespace engine::audio {

void StepSounds() {}

}  // namespace engine::audio
