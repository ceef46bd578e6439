#pragma once

#include <vector>

#include "engine/base/run_static.h"
#include "engine/scene/scene.h"

namespace engine {

// The state behind the functions of `world`, for the scene room's own sources.
class World {
public:
    void AddComponent(Component* component);  // its object has entered a scene
    void QueueStart(Component* component);

    void RunFrameHooks();
    void RunLateHooks();
    void DestroyMarked();

    std::vector<Owned<Scene>> scenes;
    std::vector<Owned<Scene>> closed_scenes;  // until the end of the frame: a closing hook may still run in one
    Ref<Scene> active_scene;
    Ref<Component> driver;
    std::vector<Ref<SceneObject>> marked_objects;
    std::vector<Ref<Component>> marked_components;

private:
    void StartIfDue(Component* component);
    void RunStartHooks();
    template <class Hook>
    void ForEachRunning(std::vector<Ref<Component>>& list, Hook hook);

    // In creation order.
    std::vector<Ref<Component>> with_frame_hook_;
    std::vector<Ref<Component>> with_late_hook_;
    std::vector<Ref<Component>> due_to_start_;
};

extern RunStatic<World> s_world;

}  // namespace engine
