#pragma once

#include <vector>

#include "engine/base/callback.h"
#include "engine/physics3d/collider.h"

namespace engine {

// Watches what is inside the colliders of its object, once in every step. Triggers count like solid ones; the
// colliders of its own object don't.
class TriggerVolume final : public Component {
public:
    // For each collider inside, in every step.
    Callback<void(Collider&)> on_inside;
    // Once for each that is inside no more: moved out, switched off or hidden (told in the next step), or destroyed
    // (told before it goes). The same when the volume itself is switched off.
    Callback<void(Collider&)> on_left;

    const std::vector<Ref<Collider>>& Inside() const { return inside_; }  // as of the last step

    void OnCreated() override;
    void OnDestroyed() override;

private:
    friend class physics3d::Space;

    void Step();
    std::vector<Ref<Collider>> LookInside();
    void Leave(Collider& collider);

    std::vector<Ref<Collider>> inside_;
    std::vector<unsigned> compared_;  // the stamps of all that was near then
};

}  // namespace engine
