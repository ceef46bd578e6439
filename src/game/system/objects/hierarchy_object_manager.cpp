/*
 * Keeps a registry of scene objects, each with the page it was made for, and destroys them singly
 * or by page. The ways to create end in Register, which enters only objects that were really made;
 * those without a parent go below one root object. Initialize has to come first, as it makes that
 * root.
 */
#include "game/system/objects/hierarchy_object_manager.h"

#include <algorithm>
#include <vector>

#include "engine/base/run_static.h"
#include "engine/scene/scene.h"
#include "game/system/objects/create_object.h"
#include "game/system/objects/hierarchy_object_group.h"
#include "middle/resource/resource_manager.h"

namespace HierarchyObject::HierarchyObjectManager {

using engine::Ref;
using kvatMiddle::ResourceManager::GetLoadedResource;

namespace {

struct HierarchyObjectPrm {
    PageID page;
    Ref<SceneObject> object;
};

struct Registry {
    Ref<SceneObject> root;
    std::vector<HierarchyObjectPrm> objects;  // in the order of their creation
};

engine::RunStatic<Registry> s_registry;

SceneObject* Register(SceneObject* object, PageID page) {
    if (object != nullptr) {
        s_registry->objects.push_back({page, object});
    }
    return object;
}

SceneObject* ParentOrRoot(SceneObject* parent) {
    return parent != nullptr ? parent : &*s_registry->root;
}

}  // namespace

void Initialize(engine::Scene* scene) {
    SceneObject* root = SceneObject::Create("HierarchyObject.HierarchyObjectManager");
    scene->MoveHere(root);
    *s_registry = {root, {}};
}

SceneObject* CreateSceneObject(kvatRsrc::RsrcTemplate::eID id, PageID page, SceneObject* parent) {
    return CreateSceneObject(GetLoadedResource(id), page, parent);
}
SceneObject* CreateSceneObject(kvatRsrc::DevTemplate::eID id, PageID page, SceneObject* parent) {
    return CreateSceneObject(GetLoadedResource(id), page, parent);
}
SceneObject* CreateSceneObject(const SceneObject* original, PageID page, SceneObject* parent) {
    return Register(CopyTemplate(original, ParentOrRoot(parent)), page);
}
SceneObject* CreateSceneObject(std::string name, PageID page, SceneObject* parent) {
    return Register(SceneObject::Create(std::move(name), ParentOrRoot(parent)), page);
}

HierarchyObjectGroup* CreateGroup(std::string name, PageID page) {
    // The group's object is registered like others, so CleanUp of the page destroys it, and the
    // group's OnDestroyed then releases what was made through it.
    return CreateSceneObject(std::move(name), page)->Add<HierarchyObjectGroup>();
}

void DestroySceneObject(const SceneObject* object) {
    std::vector<HierarchyObjectPrm>& objects = s_registry->objects;
    // None stands for an object that is gone already.
    const auto found =
        std::ranges::find(objects, object, [](const HierarchyObjectPrm& prm) { return prm.object.get(); });
    if (found != objects.end()) {
        engine::DestroyLater(found->object.get());
        objects.erase(found);
    }
}

void CleanUp(PageID page) {
    std::vector<HierarchyObjectPrm>& objects = s_registry->objects;
    // Runs backwards, so erasing an entry doesn't move those still to be visited, and the newest
    // goes first.
    for (std::size_t i = objects.size(); i-- > 0;) {
        // With three entries, the hook of entry 2 may take out the other two; i is then 1 while
        // the size is 0. If it takes out only entry 0, the former entry 1 is found at 0.
        if (i < objects.size() && objects[i].page == page) {  // a destroy hook may have taken others out
            // The reference is copied and the entry erased before the object is destroyed, because
            // hooks that run meanwhile may change the vector and would find the entry still
            // listed.
            const Ref<SceneObject> object = objects[i].object;
            objects.erase(objects.begin() + static_cast<std::ptrdiff_t>(i));
            engine::DestroyNow(object.get());
        }
    }
}

}  // namespace HierarchyObject::HierarchyObjectManager
