#include "engine/physics3d/trigger_volume.h"

#include <algorithm>

#include "engine/physics3d/narrow_phase.h"
#include "engine/physics3d/space.h"
#include "engine/scene/hooks.h"
#include "engine/scene/scene_object.h"

namespace engine {

using physics3d::s_space;

void TriggerVolume::OnCreated() {
    s_space->AddVolume(*this);
}

void TriggerVolume::OnDestroyed() {
    s_space->RemoveVolume(*this);
}

void TriggerVolume::Step() {
    std::vector<Ref<Collider>> inside;
    if (IsActiveAndEnabled()) {
        s_space->Update();
        std::vector<const physics3d::Placed*> candidates;
        for (const Collider* own : object().GetAll<Collider>()) {
            if (!own->IsEnabled()) {
                continue;
            }
            const physics3d::Shape shape = own->ShapeInWorld();
            candidates.clear();
            s_space->FindNear(physics3d::BoundsOf(shape), candidates);
            std::ranges::sort(candidates, {}, &physics3d::Placed::order);
            for (const physics3d::Placed* placed : candidates) {
                const SceneObject& other = placed->collider->object();
                if (&other != &object() && s_space->LayersMeet(object().layer(), other.layer()) &&
                    std::ranges::find(inside, placed->collider) == inside.end() &&
                    physics3d::Overlap(shape, placed->shape)) {
                    inside.emplace_back(placed->collider);
                }
            }
        }
    }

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
    if (std::erase(inside_, &collider) > 0) {
        CallGame(*this, [&] { on_left(collider); });
    }
}

}  // namespace engine
