/*
 * Works out a follower's next position from a step toward the target and a step aside.
 */
#include "game/system/objects/tracking_obj.h"

#include "engine/base/log.h"

void TrackingObj::GetTargetPos(const engine::Transform& myTrans, const engine::Transform& targetTrans,
                               engine::Vector3& nextPos) {
    const engine::Vector3 place = myTrans.Position();
    const engine::Vector3 target = targetTrans.Position();
    nextPos = place;
    if (Distance(place, target) > TRACK_DISTANCE) {
        nextPos += (target - place).Normalised() * TRACK_SPEED;
    }
    // Measured from the old place, so both steps can apply: 2.5 units straight ahead of the target
    // is over 2.0 from it, yet 0.5 from this spot.
    if (Distance(place, target + targetTrans.Forward() * 2.0f) < AVOID_DISTANCE) {
        const auto aside = engine::Quaternion::AngleAxis(45.0f, engine::Vector3::kUp);
        nextPos -= (aside * myTrans.Forward()).Normalised() * TRACK_SPEED;
        engine::log::Write("回避するよ");
    }
}
