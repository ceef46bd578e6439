#pragma once

namespace engine::timeline {

void StepTimelines();  // moves the timelines on, markers included

}  // namespace engine::timeline
