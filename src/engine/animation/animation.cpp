/*
 * Defines the animators' step with an empty body: calling it changes nothing.
 */
#include "engine/animation/animation.h"

namespace engine::animation {

void StepAnimators() {}

}  // namespace engine::animation
