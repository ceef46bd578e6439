/*
 * Makes scene objects and lists them, so that releasing the group destroys them together with its
 * own object. The ways to create end in Keep, and both ways to destroy single objects begin with
 * Forget, which takes the object off the list and yields none for one that isn't listed.
 */
#include "game/system/objects/hierarchy_object_group.h"

#include <algorithm>

#include "game/system/objects/create_object.h"
#include "middle/resource/resource_manager.h"

namespace HierarchyObject {

using engine::Ref;
using kvatMiddle::ResourceManager::GetLoadedResource;

HierarchyObjectGroup* HierarchyObjectGroup::CreateInstance(std::string name) {
    return SceneObject::Create(std::move(name))->Add<HierarchyObjectGroup>();
}

engine::SceneObject* HierarchyObjectGroup::CreateSceneObject(kvatRsrc::RsrcTemplate::eID id, SceneObject* parent) {
    return CreateSceneObject(GetLoadedResource(id), parent);
}
engine::SceneObject* HierarchyObjectGroup::CreateSceneObject(kvatRsrc::DevTemplate::eID id, SceneObject* parent) {
    return CreateSceneObject(GetLoadedResource(id), parent);
}
engine::SceneObject* HierarchyObjectGroup::CreateSceneObject(const SceneObject* original, SceneObject* parent) {
    return Keep(CopyTemplate(original, parent != nullptr ? parent : &object()));
}
engine::SceneObject* HierarchyObjectGroup::CreateSceneObject(std::string name, SceneObject* parent) {
    return Keep(SceneObject::Create(std::move(name), parent != nullptr ? parent : &object()));
}

engine::SceneObject* HierarchyObjectGroup::Keep(SceneObject* object) {
    if (object != nullptr) {
        game_objects_.emplace_back(object);
    }
    return object;
}

Ref<engine::SceneObject> HierarchyObjectGroup::Forget(const SceneObject* object) {
    const auto found = std::ranges::find(game_objects_, object, &Ref<SceneObject>::get);
    if (found == game_objects_.end()) {
        return nullptr;
    }
    // Copied before the erase, which destroys the listed reference and leaves the iterator
    // invalid.
    const Ref<SceneObject> listed = *found;
    game_objects_.erase(found);
    return listed;
}

void HierarchyObjectGroup::DestroySceneObject(const SceneObject* object) {
    engine::DestroyLater(Forget(object).get());
}
void HierarchyObjectGroup::DestroyImmediateSceneObject(const SceneObject* object) {
    engine::DestroyNow(Forget(object).get());
}

void HierarchyObjectGroup::Release() {
    // Destroying the group's own object wouldn't be enough: an object made with a parent of its
    // own may hang elsewhere in the scene.
    for (const Ref<SceneObject>& object : game_objects_) {
        engine::DestroyLater(object.get());
    }
    // OnDestroyed calls Release too, so it can run again for the same group, over a list that
    // isn't emptied here.
    engine::DestroyLater(&object());
}

}  // namespace HierarchyObject
