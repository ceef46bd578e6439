#pragma once

#include <string>
#include <vector>

#include "catalogue/ids.h"
#include "engine/scene/scene_object.h"

namespace HierarchyObject {

// An object that takes everything made through it along when it goes. Each page has one.
class HierarchyObjectGroup final : public engine::Component {
public:
    using SceneObject = engine::SceneObject;

    static HierarchyObjectGroup* CreateInstance(std::string name);  // in the active scene

    // As those of the manager; without a parent they land below the group's object.
    SceneObject* CreateSceneObject(kvatRsrc::RsrcTemplate::eID id, SceneObject* parent = nullptr);
    SceneObject* CreateSceneObject(kvatRsrc::DevTemplate::eID id, SceneObject* parent = nullptr);
    SceneObject* CreateSceneObject(const SceneObject* original, SceneObject* parent = nullptr);
    SceneObject* CreateSceneObject(std::string name, SceneObject* parent = nullptr);

    // What wasn't made here stays.
    void DestroySceneObject(const SceneObject* object);           // at the end of the frame
    void DestroyImmediateSceneObject(const SceneObject* object);  // at once

    void Release();  // everything made here and the group's own object, at the end of the frame

    void OnDestroyed() override { Release(); }

private:
    SceneObject* Keep(SceneObject* object);
    engine::Ref<SceneObject> Forget(const SceneObject* object);

    std::vector<engine::Ref<SceneObject>> game_objects_;
};

}  // namespace HierarchyObject
