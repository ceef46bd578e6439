/*
 * Reads a clip at a given time: the value of a curve, or the events between two times.
 */
#include "engine/animation/animation_clip.h"

#include <algorithm>
#include <cmath>

namespace engine {

float AnimationClip::Sample(const ClipCurve& curve, double time) const {
    if (curve.keys.empty()) {
        return 0.0f;
    }
    // The end itself doesn't wrap: with length 2, time 2 stays 2 and time 5 becomes 1.
    if (is_looping && time > length) {
        time = std::fmod(time, static_cast<double>(length));
    }
    const auto at = static_cast<float>(time);
    // The first key later than the time, so the divisor below is above 0 even if two keys share a
    // time.
    const auto next = std::ranges::upper_bound(curve.keys, at, {}, &CurveKey::time);
    if (next == curve.keys.begin()) {
        return next->value;
    }
    const CurveKey& before = *std::prev(next);
    if (next == curve.keys.end() || curve.property == Animated::Sprite) {
        return before.value;
    }
    return before.value + (next->value - before.value) * ((at - before.time) / (next->time - before.time));
}

void AnimationClip::CollectEvents(double from, double to, std::vector<ClipEvent>& passed) const {
    for (const ClipEvent& event : events) {
        // In a looping clip the event comes again with every round: it is passed when the number of times grows.
        const double round = is_looping ? length : HUGE_VAL;
        // With length 2 and an event at 0.5, time 2 gives 1 and time 3 gives 2, so that step
        // passes it. Without looping the endless round keeps the count at 1.
        const auto times_until = [&](double time) {
            return time < event.time ? 0.0 : std::floor((time - event.time) / round) + 1.0;
        };
        if (times_until(to) > times_until(from)) {
            passed.push_back(event);
        }
    }
}

}  // namespace engine
