#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "engine/base/tracked.h"
#include "engine/scene/scene_object.h"

namespace engine {

// A loaded scene: a name and its root objects in order.
class Scene final : public Tracked {
public:
    explicit Scene(std::string name) : name_(std::move(name)) {}
    ~Scene() override;

    const std::string& name() const { return name_; }
    const std::vector<SceneObject*>& Roots() const { return roots_; }
    SceneObject* FindRoot(std::string_view name) const;
    SceneObject* FindPath(std::string_view path) const;  // begins with the name of a root

    // Takes trees that were built outside every scene. Their hooks run when all of them are here.
    void Adopt(std::vector<Owned<SceneObject>> roots);
    // Takes a root object from another scene.
    void MoveHere(SceneObject* root);

    void DestroyRoots();  // at once, newest first

private:
    friend class SceneObject;

    std::string name_;
    std::vector<SceneObject*> roots_;
};

// All that is loaded: the open scenes, and the components that want to be called each frame.
namespace world {

// Makes an empty scene beside the open ones. The first becomes the active one.
Scene* OpenScene(std::string name);
void CloseScene(Scene* scene);  // destroys its objects at once
const std::vector<Owned<Scene>>& Scenes();

// Where new objects without a parent land.
Scene* ActiveScene();
void SetActiveScene(Scene* scene);

// Over all open scenes; an inactive object isn't found by name.
SceneObject* FindActiveObject(std::string_view name);
std::vector<SceneObject*> AllRoots();
template <class T>
std::vector<T*> FindAll() {  // inactive ones included
    std::vector<T*> found;
    for (SceneObject* root : AllRoots()) {
        const std::vector<T*> below = root->GetAllInTree<T>();
        found.insert(found.end(), below.begin(), below.end());
    }
    return found;
}
template <class T>
T* FindFirst() {
    for (SceneObject* root : AllRoots()) {
        if (T* found = root->GetInTree<T>()) {
            return found;
        }
    }
    return nullptr;
}

// The component whose frame hooks run before all others: the game's frame driver.
void SetFrameDriver(Component* component);

// The parts of a frame that concern components; called by the frame in its order.
void RunFrameHooks();
void RunLateHooks();
void DestroyMarked();
void TellSuspended(bool suspended);
void CloseAllScenes();

}  // namespace world

}  // namespace engine
