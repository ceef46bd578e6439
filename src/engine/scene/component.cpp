/*
 * Works out which of a component's hooks are due and runs them. Refresh compares what should hold
 * (enabled, object active in the scene) with what running_ records and runs a hook only for a
 * difference, so calling it with nothing changed does nothing. RunLastHooks sets ended_, after
 * which Refresh returns at once.
 */
#include "engine/scene/component.h"

#include <stdexcept>

#include "engine/scene/hooks.h"
#include "engine/scene/scene_object.h"
#include "engine/scene/world.h"

namespace engine {

SceneObject& Component::object() const {
    if (object_ == nullptr) {
        ThrowNone(typeid(*this));
    }
    return *object_;
}

const std::string& Component::ObjectName() const {
    return object().name();
}

void Component::SetEnabled(bool enabled) {
    if (enabled_ != enabled) {
        enabled_ = enabled;
        Refresh();
    }
}

bool Component::IsActiveAndEnabled() const {
    return enabled_ && object_ != nullptr && object_->IsActiveInScene();
}

void Component::Refresh() {
    if (ended_ || object_ == nullptr || object_->IsTemplate()) {
        return;
    }
    const Pin pin(this);
    if (object_->IsActiveInScene() && !created_) {
        created_ = true;
        RunHook(*this, &Component::OnCreated);
    }
    if (IsActiveAndEnabled() == running_) {
        return;
    }
    // The flag flips before the hook runs, so a hook that calls SetEnabled causes a nested Refresh
    // that compares against the new state.
    running_ = !running_;
    if (running_ && !started_ && type_->has_start_hook) {
        s_world->QueueStart(this);
    }
    RunHook(*this, running_ ? &Component::OnEnabled : &Component::OnDisabled);
}

bool Component::RunLastHooks() {
    if (std::exchange(ended_, true)) {
        return false;
    }
    const Pin pin(this);
    if (std::exchange(running_, false)) {
        RunHook(*this, &Component::OnDisabled);
    }
    RunHook(*this, &Component::OnDestroyed);
    return true;
}

}  // namespace engine
