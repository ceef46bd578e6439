#pragma once

#include "engine/scene/transform.h"

// One step of somebody who follows a target and keeps out of its way. Nobody does so today: the cats find their ways on
// the ground (game/characters/moves).
namespace TrackingObj {

inline constexpr float TRACK_DISTANCE = 2.0f;  // farther away it follows
inline constexpr float TRACK_SPEED = 0.1f;     // units per step
inline constexpr float AVOID_DISTANCE = 0.8f;  // nearer to the place in front of the target it steps aside

void GetTargetPos(const engine::Transform& myTrans, const engine::Transform& targetTrans, engine::Vector3& nextPos);

}  // namespace TrackingObj
