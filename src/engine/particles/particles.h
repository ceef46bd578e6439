#pragma once

namespace engine::particles {

void StepParticles();  // moves the particle systems on

}  // namespace engine::particles
