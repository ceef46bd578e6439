/*
 * Calls component hooks each frame and opens and closes scenes, all on the shared s_world.
 * Components join the frame and late lists when they come into a scene, and the start queue when
 * they are enabled before their start. The lists hold Refs, so a component that a hook destroys
 * turns null in its place and is swept out after the loop. A closed scene loses its objects at
 * once, but the Scene itself waits in closed_scenes until DestroyMarked.
 */
#include "engine/scene/scene.h"

#include <algorithm>

#include "engine/base/log.h"
#include "engine/scene/hooks.h"
#include "engine/scene/world.h"

namespace engine {

RunStatic<World> s_world;

Scene::~Scene() {
    DestroyRoots();
}

SceneObject* Scene::FindRoot(std::string_view name) const {
    const auto found = std::ranges::find(roots_, name, &SceneObject::name);
    return found != roots_.end() ? *found : nullptr;
}

SceneObject* Scene::FindPath(std::string_view path) const {
    // For "Door/Lock/Key" end is 4: the root is "Door" and "Lock/Key" goes on from 5. For "Door"
    // alone both positions are clamped to 4, so the rest is empty and the root itself is the
    // result; unclamped, substr(5) would throw.
    const std::size_t end = std::min(path.find('/'), path.size());
    const SceneObject* root = FindRoot(path.substr(0, end));
    return root != nullptr ? root->FindPath(path.substr(std::min(end + 1, path.size()))) : nullptr;
}

void Scene::Adopt(std::vector<Owned<SceneObject>> roots) {
    std::vector<Ref<Component>> changed;
    for (Owned<SceneObject>& root : roots) {
        SceneObject* object = root.Release();
        object->EnterScene(this);
        object->CollectActiveChanges(changed);
    }
    SceneObject::RunHooksOf(changed);
}

void Scene::DestroyRoots() {
    // The list is read anew each round because destroy hooks may add or remove roots. DestroyNow
    // takes a root out through Detach, but returns at once for one already being destroyed, so
    // without the pop the loop wouldn't end.
    while (!roots_.empty()) {
        if (roots_.back()->being_destroyed_) {
            roots_.pop_back();  // one of its hooks has brought us here: it goes by itself
        } else {
            DestroyNow(roots_.back());
        }
    }
}

void Scene::MoveHere(SceneObject* root) {
    if (root != nullptr && root->Parent() == nullptr && root->scene() != this) {
        // Detach must come first: it finds the old list through scene_, which EnterScene
        // overwrites.
        root->Detach();
        root->EnterScene(this);
    }
}

void ReportHookError(const Component& component, const std::exception& error) {
    const SceneObject* object = component.object_or_none();
    ReportError(ReadableTypeName(typeid(component)) + " on \"" + (object != nullptr ? object->name() : "") +
                "\": " + error.what());
}

// Disabled components stay listed and are skipped by running_. A second call for the same
// component would run its hooks twice a frame.
void World::AddComponent(Component* component) {
    if (component->type_->has_frame_hook) {
        with_frame_hook_.emplace_back(component);
    }
    if (component->type_->has_late_hook) {
        with_late_hook_.emplace_back(component);
    }
}

void World::QueueStart(Component* component) {
    due_to_start_.emplace_back(component);
}

void World::StartIfDue(Component* component) {
    if (component->running_ && !component->started_) {
        // Set before the call, so a start hook that throws is reported once and not tried again.
        component->started_ = true;
        if (component->type_->has_start_hook) {
            RunHook(*component, &Component::OnStart);
        }
    }
}

// A component that was switched off before its start waits for its next turn: it queues itself again.
void World::RunStartHooks() {
    if (Component* first = driver.get()) {
        const Pin pin(first);
        StartIfDue(first);
    }
    // The size is read each round: a start hook that enables further components appends them here,
    // and they start in this same pass. A component queued twice is stopped by started_ the second
    // time.
    for (std::size_t i = 0; i < due_to_start_.size(); ++i) {
        if (Component* component = due_to_start_[i].get()) {
            const Pin pin(component);
            StartIfDue(component);
        }
    }
    due_to_start_.clear();
}

template <class Hook>
void World::ForEachRunning(std::vector<Ref<Component>>& list, Hook hook) {
    const auto run = [&](Component* component) {
        if (component != nullptr && component->running_) {
            const Pin pin(component);
            // Catches components enabled by a hook after the start queue was emptied: they start
            // right before their first frame hook. The start may disable or destroy the component,
            // hence the second look at running_.
            StartIfDue(component);
            if (component->running_) {
                RunHook(*component, hook);
            }
        }
    };
    // A copy, so that a hook which sets another driver changes the order from the next pass on,
    // while this one is still skipped in the list.
    const Ref<Component> first = driver;
    run(first.get());
    for (std::size_t i = 0; i < list.size(); ++i) {  // grows when hooks add components
        if (Component* component = list[i].get(); component != first.get()) {
            run(component);
        }
    }
    std::erase(list, nullptr);
}

void World::RunFrameHooks() {
    RunStartHooks();
    ForEachRunning(with_frame_hook_, &Component::OnFrame);
    RunStartHooks();  // of those that were added meanwhile and have no frame hook
}

void World::RunLateHooks() {
    ForEachRunning(with_late_hook_, &Component::OnLateFrame);
}

void World::DestroyMarked() {
    // What a destroy hook marks now goes in this frame too.
    while (!marked_components.empty() || !marked_objects.empty()) {
        // The exchange leaves an empty list behind, so hooks that mark more don't grow the vector
        // being walked; the outer loop picks those up.
        for (const Ref<Component>& component : std::exchange(marked_components, {})) {
            DestroyNow(component.get());
        }
        for (const Ref<SceneObject>& object : std::exchange(marked_objects, {})) {
            DestroyNow(object.get());
        }
    }
    // The scenes are freed when this local ends, with the member list already empty.
    const std::vector<Owned<Scene>> freed_now = std::exchange(closed_scenes, {});
}

namespace world {

Scene* OpenScene(std::string name) {
    Scene* scene = s_world->scenes.emplace_back(Make<Scene>(std::move(name))).get();
    if (!s_world->active_scene) {
        s_world->active_scene = scene;
    }
    return scene;
}

void CloseScene(Scene* scene) {
    std::vector<Owned<Scene>>& scenes = s_world->scenes;
    if (std::find(scenes.begin(), scenes.end(), scene) == scenes.end()) {
        return;
    }
    scene->DestroyRoots();  // while the scene can still be found by what its objects do at their end
    // Looked up again because hooks run by DestroyRoots may have opened or closed scenes, which
    // invalidates iterators.
    const auto place = std::find(scenes.begin(), scenes.end(), scene);
    if (place == scenes.end()) {
        return;  // one of them has closed it
    }
    // Ends the Refs to the scene. If it was the active one, the oldest scene still open takes its
    // place below.
    scene->Expire();
    s_world->closed_scenes.push_back(std::move(*place));
    scenes.erase(place);
    if (!s_world->active_scene && !scenes.empty()) {
        s_world->active_scene = scenes.front().get();
    }
}

const std::vector<Owned<Scene>>& Scenes() {
    return s_world->scenes;
}

Scene* ActiveScene() {
    // OpenScene makes its scene active when there is none, so the caller gets a scene here in any
    // case.
    if (!s_world->active_scene) {
        OpenScene("");
    }
    return s_world->active_scene.get();
}

void SetActiveScene(Scene* scene) {
    s_world->active_scene = scene;
}

std::vector<SceneObject*> AllRoots() {
    std::vector<SceneObject*> roots;
    for (const Owned<Scene>& scene : s_world->scenes) {
        roots.insert(roots.end(), scene->Roots().begin(), scene->Roots().end());
    }
    return roots;
}

SceneObject* FindActiveObject(std::string_view name) {
    // Depth first, an object before its children, scenes in the order of opening. An inactive
    // object is skipped with all that is below it, since nothing there can be active.
    const auto find = [name](const auto& self, const std::vector<SceneObject*>& objects) -> SceneObject* {
        for (SceneObject* object : objects) {
            if (!object->IsActiveInScene()) {
                continue;
            }
            if (object->name() == name) {
                return object;
            }
            if (SceneObject* below = self(self, object->Children())) {
                return below;
            }
        }
        return nullptr;
    };
    for (const Owned<Scene>& scene : s_world->scenes) {
        if (SceneObject* found = find(find, scene->Roots())) {
            return found;
        }
    }
    return nullptr;
}

void SetFrameDriver(Component* component) {
    s_world->driver = component;
}

void RunFrameHooks() {
    s_world->RunFrameHooks();
}
void RunLateHooks() {
    s_world->RunLateHooks();
}
void DestroyMarked() {
    s_world->DestroyMarked();
}

void TellSuspended(bool suspended) {
    const std::vector<Component*> all = FindAll<Component>();
    // A snapshot of Refs: a component that an earlier hook destroyed is skipped, and one that a
    // hook adds isn't told.
    for (const Ref<Component>& component : std::vector<Ref<Component>>(all.begin(), all.end())) {
        if (component && component->IsActiveAndEnabled()) {
            const Pin pin(component.get());
            RunHook(*component, &Component::OnSuspend, suspended);
        }
    }
}

void CloseAllScenes() {
    while (!s_world->scenes.empty()) {
        CloseScene(s_world->scenes.back().get());
        // Handles what the closing hooks have marked and frees the closed scene. Hooks may also
        // open new scenes, so the loop goes on until none is left.
        s_world->DestroyMarked();
    }
}

}  // namespace world

}  // namespace engine
