/*
 * Answers ray and sphere queries over all colliders in two stages. The space first names the
 * candidates whose boxes lie on the way, then AskAll puts the exact question to each shape and
 * sorts the answers. s_space->Update() has to come before the search, since colliders that moved
 * or changed are placed anew only there. Layers and steps are passed straight on to the space.
 */
#include "engine/physics3d/physics3d.h"

#include <algorithm>

#include "engine/physics3d/narrow_phase.h"
#include "engine/physics3d/space.h"

namespace engine::physics3d {

namespace {

// Asks every candidate for its nearest touch; the nearest comes first, the older collider first where they are equal.
template <class Ask>
std::vector<RayHit> AskAll(const std::vector<const Placed*>& candidates, Ask ask) {
    std::vector<std::pair<Touch, const Placed*>> touched;
    for (const Placed* placed : candidates) {
        if (const std::optional<Touch> touch = ask(placed->shape)) {
            touched.emplace_back(*touch, placed);
        }
    }
    std::ranges::sort(touched, [](const auto& a, const auto& b) {
        return std::pair(a.first.distance, a.second->order) < std::pair(b.first.distance, b.second->order);
    });
    std::vector<RayHit> hits;
    hits.reserve(touched.size());
    for (const auto& [touch, placed] : touched) {
        hits.push_back({placed->collider, touch.point, touch.normal, touch.distance});
    }
    return hits;
}

}  // namespace

std::vector<RayHit> RaycastAll(const Ray& ray, float length) {
    const Ray straight{ray.origin, ray.direction.Normalised()};
    // Without a direction there is no ray, and nothing is hit.
    if (straight.direction == Vector3::kZero) {
        return {};
    }
    s_space->Update();
    std::vector<const Placed*> candidates;
    s_space->FindAlong(straight, length, candidates);
    return AskAll(candidates, [&](const Shape& shape) { return CastRay(straight, length, shape, false); });
}

std::vector<RayHit> SphereCastAll(const Vector3& start, float radius, const Vector3& direction, float length) {
    const Capsule ball{start, start, radius};
    const Vector3 straight = direction.Normalised();
    Bounds swept = BoundsOf(ball);
    swept.Include(Bounds{start + straight * length, swept.extents});
    s_space->Update();
    std::vector<const Placed*> candidates;
    s_space->FindNear(swept, candidates);
    return AskAll(candidates, [&](const Shape& shape) {
        // Overlap is asked first because Sweep passes over what the ball touches without moving
        // into it. Such a hit has no real point of contact, so it gets the start and a normal
        // against the way. `length` must be finite here.
        return Overlap(ball, shape) ? std::optional(Touch{0.0f, start, -straight})
                                    : Sweep(ball, straight, length, shape);
    });
}

void SetLayersMeet(int layer, int other, bool meet) {
    s_space->SetLayersMeet(layer, other, meet);
}

void Step() {
    s_space->StepVolumes();
}

}  // namespace engine::physics3d
