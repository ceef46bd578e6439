#pragma once

#include "engine/base/maths.h"

namespace Zoom {

// How far a finger has gone round a hub, in degrees against the clock. What is turned by just as much stays under it.
inline float SweptRound(engine::Vector2 hub, engine::Vector2 from, engine::Vector2 to) {
    return SignedAngle(engine::Vector3{from - hub, 0.0f}, engine::Vector3{to - hub, 0.0f}, engine::Vector3::kForward);
}

}  // namespace Zoom
