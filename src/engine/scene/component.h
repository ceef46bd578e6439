#pragma once

#include <concepts>
#include <cstddef>
#include <new>
#include <string>
#include <type_traits>

#include "engine/base/fields.h"
#include "engine/base/tracked.h"

namespace engine {

class SceneObject;
class Component;
class TimelineMarker;
class TimelinePlayer;
struct ClipEvent;

// What the engine must know of a component class; one constant object for each.
struct ComponentType {
    const std::type_info* info;
    std::size_t size;
    std::size_t alignment;
    Component* (*copy)(void* memory, const Component& original);  // none: can't be part of a template
    bool has_start_hook;
    bool has_frame_hook;
    bool has_late_hook;
};

template <class T>
const ComponentType& ComponentTypeOf();

// Something that an object can do or be. Subclasses override the hooks that they need; a hook that isn't
// overridden costs nothing.
//
// A component's memory outlives its destruction while one of its hooks or tasks runs, so it may destroy itself.
class Component : public Tracked {
public:
    SceneObject& object() const;  // throws when this isn't part of an object
    SceneObject* object_or_none() const { return object_; }
    const std::string& ObjectName() const;

    bool IsEnabled() const { return enabled_; }
    void SetEnabled(bool enabled);
    bool IsActiveAndEnabled() const;

    // Runs once, inside the call that adds or copies the component when its object is active in the scene, else
    // when that first becomes active. Sibling components are there.
    virtual void OnCreated() {}
    virtual void OnEnabled() {}
    // Once, before the first frame hook. A start that has to wait starts a task.
    virtual void OnStart() {}
    virtual void OnFrame() {}
    virtual void OnLateFrame() {}
    virtual void OnDisabled() {}
    // Also runs for a component that was never created, so that made things can be undone in one place.
    virtual void OnDestroyed() {}
    virtual void OnSuspend(bool /*suspended*/) {}
    // A function that an animation clip of this object calls by name, with a text.
    virtual void OnClipEvent(const ClipEvent& /*event*/) {}
    // A timeline passes a marker on a track that is bound to this object. Called inside the timeline's evaluation.
    virtual void OnTimelineMarker(TimelinePlayer& /*player*/, const TimelineMarker& /*marker*/) {}

    // The values that a scene or template sets.
    virtual void Fields(FieldVisitor&) {}

protected:
    Component() = default;
    Component(const Component& other) : Tracked(other), enabled_(other.enabled_), type_(other.type_) {}

private:
    friend class SceneObject;
    friend class TreeCopier;
    friend class World;
    friend void DestroyNow(Component* component);

    void Refresh();       // runs the created, enabled or disabled hook when it is due
    bool RunLastHooks();  // disabled and destroyed; false when they have begun already

    SceneObject* object_ = nullptr;
    bool enabled_ = true;
    bool created_ = false;
    bool started_ = false;
    bool running_ = false;  // enabled, and its object active in the scene: the enabled hook has run
    bool ended_ = false;    // its last hooks are running or have run
    const ComponentType* type_ = nullptr;
};

template <class T>
const ComponentType& ComponentTypeOf() {
    static const ComponentType type = [] {
        ComponentType t{&typeid(T), sizeof(T), alignof(T), nullptr, false, false, false};
        if constexpr (std::copy_constructible<T>) {
            t.copy = [](void* memory, const Component& original) -> Component* {
                return new (memory) T(static_cast<const T&>(original));
            };
        }
        // The type of &T::OnFrame names the class that declares it last.
        t.has_start_hook = !std::is_same_v<decltype(&T::OnStart), void (Component::*)()>;
        t.has_frame_hook = !std::is_same_v<decltype(&T::OnFrame), void (Component::*)()>;
        t.has_late_hook = !std::is_same_v<decltype(&T::OnLateFrame), void (Component::*)()>;
        return t;
    }();
    return type;
}

}  // namespace engine
