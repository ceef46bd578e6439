/*
 * Offers a step whose body is empty: calling it changes nothing.
 */
#include "engine/particles/particles.h"

namespace engine::particles {

void StepParticles() {}

}  // namespace engine::particles
