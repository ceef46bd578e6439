#pragma once

namespace engine::animation {

void StepAnimators();  // moves the animators on

}  // namespace engine::animation
