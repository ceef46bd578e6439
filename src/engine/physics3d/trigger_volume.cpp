/*
 * Finds the colliders that overlap those of the volume's own object and turns the difference
 * between two steps into callbacks. Step() takes the present list from LookInside(), puts it into
 * inside_, then calls on_left for what has gone and on_inside for what is there. LookInside()
 * relies on the stamps of the placed colliders: equal stamps in equal order mean an equal answer,
 * so the old list serves again. Leave() takes out a single collider without a new search.
 */
#include "engine/physics3d/trigger_volume.h"

#include <algorithm>

#include "engine/physics3d/narrow_phase.h"
#include "engine/physics3d/space.h"
#include "engine/scene/hooks.h"
#include "engine/scene/scene_object.h"

namespace engine {

using physics3d::Placed;
using physics3d::s_space;

void TriggerVolume::OnCreated() {
    s_space->AddVolume(*this);
}

void TriggerVolume::OnDestroyed() {
    s_space->RemoveVolume(*this);
}

// Things stand still most of the time: only when something near has changed are shapes compared.
std::vector<Ref<Collider>> TriggerVolume::LookInside() {
    std::vector<unsigned> compared;
    std::vector<std::pair<const Placed*, const Placed*>> pairs;
    // A volume that is off collects no pairs, so its list comes out empty and Step() tells on_left
    // for all that was inside.
    if (IsActiveAndEnabled()) {
        s_space->Update();
        std::vector<const Placed*> candidates;
        for (const Collider* collider : object().GetAll<Collider>()) {
            if (!collider->IsEnabled()) {
                continue;
            }
            const Placed& own = s_space->At(*collider);
            candidates.clear();
            s_space->FindNear(own.bounds, candidates);
            // The stamps are compared as a sequence, so the same neighbours have to come in the
            // same order each time, whatever order the tree finds them in.
            std::ranges::sort(candidates, {}, &Placed::order);
            for (const Placed* placed : candidates) {
                const SceneObject& other = placed->collider->object();
                if (&other != &object() && s_space->LayersMeet(object().layer(), other.layer())) {
                    pairs.emplace_back(&own, placed);
                    compared.insert(compared.end(), {own.stamp, placed->stamp});
                }
            }
        }
    }
    if (compared == compared_) {
        return inside_;
    }
    compared_ = std::move(compared);
    std::vector<Ref<Collider>> inside;
    for (const auto& [own, placed] : pairs) {
        // Two colliders of this object may touch the same one, which must be listed once.
        if (std::ranges::find(inside, placed->collider) == inside.end() &&
            physics3d::Overlap(own->shape, placed->shape)) {
            inside.emplace_back(placed->collider);
        }
    }
    return inside;
}

void TriggerVolume::Step() {
    const std::vector<Ref<Collider>> inside = LookInside();

    // The callbacks may destroy, hide and move what they like, this volume included.
    const std::vector<Ref<Collider>> before = std::exchange(inside_, inside);
    for (const Ref<Collider>& collider : before) {
        if (collider && std::ranges::find(inside, collider) == inside.end()) {
            CallGame(*this, [&] { on_left(*collider); });
        }
    }
    for (const Ref<Collider>& collider : inside) {
        if (collider && !IsExpired()) {
            CallGame(*this, [&] { on_inside(*collider); });
        }
    }
}

void TriggerVolume::Leave(Collider& collider) {
    // Taken out before the call, so that the next Step() doesn't tell the same leaving again.
    if (std::erase(inside_, &collider) > 0) {
        CallGame(*this, [&] { on_left(collider); });
    }
}

}  // namespace engine
