#include "engine/timeline/timeline.h"

namespace engine::timeline {

void StepTimelines() {}

}  // namespace engine::timeline
