#pragma once

#include <cstdint>
#include <memory>
#include <span>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/base/tracked.h"
#include "engine/scene/component.h"
#include "engine/scene/transform.h"

namespace engine {

class Scene;

// What re-parenting keeps: the place in the world, or the values relative to the parent.
enum class Keep { World, Local };

// One thing in a scene: a name, a place, children and components. Objects are made with Create, Instantiate or
// by a scene, and belong to their parent or scene; others hold a Ref<SceneObject>.
//
// Searches answer none or an empty list when nothing is found. "Below" never includes the object itself; the
// order is depth first, parent before children, children in order, inactive ones included.
class SceneObject final : public Tracked {
public:
    // An empty object below `parent`, or at the root of the active scene. It lies at the origin of the world, or with
    // Keep::Local at that of its parent.
    static SceneObject* Create(std::string name, SceneObject* parent = nullptr, Keep keep = Keep::World);
    // An object outside every scene, as the start of a template. Its hooks never run.
    static Owned<SceneObject> CreateTemplate(std::string name);

    ~SceneObject() override;

    const std::string& name() const { return name_; }
    void SetName(std::string name) { name_ = std::move(name); }

    // Where it is.
    Transform& transform() { return transform_; }
    const Transform& transform() const { return transform_; }

    bool IsActiveSelf() const { return active_self_; }         // its own flag
    bool IsActiveInScene() const { return active_in_scene_; }  // it and all its ancestors
    void SetActive(bool active);

    int layer() const { return layer_; }
    void SetLayer(int layer) { layer_ = layer; }
    void SetLayerBelow(int layer);         // everything below, not the object itself
    void SetLayerInTree(int layer);        // the object and everything below
    void SetLayerInActiveTree(int layer);  // the object and what is active in the scene below

    SceneObject* Parent() const { return parent_; }
    void SetParent(SceneObject* parent, Keep keep = Keep::World);  // none: a root of the scene it is in
    int ChildCount() const { return static_cast<int>(children_.size()); }
    SceneObject* Child(int index) const;  // none outside the list
    const std::vector<SceneObject*>& Children() const { return children_; }
    int SiblingIndex() const;
    bool IsBelow(const SceneObject& ancestor) const;
    Scene* scene() const;  // none for a template
    bool IsTemplate() const { return scene() == nullptr; }

    SceneObject* FindPath(std::string_view path) const;   // "a/b/c" step by step; "" is the object itself
    SceneObject* FindChild(std::string_view name) const;  // direct children only
    SceneObject* FindBelow(std::string_view name) const;
    std::vector<SceneObject*> FindAllBelow(std::string_view name) const;
    std::vector<SceneObject*> FindAllBelowStartingWith(std::string_view prefix) const;
    std::vector<SceneObject*> AllBelow() const;

    // None when the component has ended itself in its created hook.
    template <class T, class... Args>
    T* Add(Args&&... args) {
        auto* component = new T(std::forward<Args>(args)...);
        return Attach(component, ComponentTypeOf<T>()) ? component : nullptr;
    }

    // T is a component class or a capability interface; "this or derived" counts.
    template <class T>
    T* Get() const {
        for (Component* component : components_) {
            if (auto* found = dynamic_cast<T*>(component)) {
                return found;
            }
        }
        return nullptr;
    }
    template <class T>
    std::vector<T*> GetAll() const {
        std::vector<T*> found;
        CollectOwn(found);
        return found;
    }
    template <class T>
    T* GetOrAdd() {
        T* component = Get<T>();
        return component != nullptr ? component : Add<T>();
    }
    // On the object and everything below, inactive ones included.
    template <class T>
    T* GetInTree() const {
        if (T* own = Get<T>()) {
            return own;
        }
        for (const SceneObject* child : children_) {
            if (T* found = child->GetInTree<T>()) {
                return found;
            }
        }
        return nullptr;
    }
    // On the first object below that has this name.
    template <class T>
    T* GetBelow(std::string_view name) const {
        const SceneObject* found = FindBelow(name);
        return found != nullptr ? found->Get<T>() : nullptr;
    }
    template <class T>
    std::vector<T*> GetAllInTree() const {
        std::vector<T*> found;
        Collect(found, false);
        return found;
    }
    // On the object and everything below that is active in the scene.
    template <class T>
    std::vector<T*> GetAllInActiveTree() const {
        std::vector<T*> found;
        Collect(found, true);
        return found;
    }
    template <class T>
    T* GetInParents() const {  // the object first, then its ancestors
        for (const SceneObject* at = this; at != nullptr; at = at->parent_) {
            if (T* found = at->Get<T>()) {
                return found;
            }
        }
        return nullptr;
    }

    const std::vector<Component*>& Components() const { return components_; }

private:
    friend class Component;
    friend class Scene;
    friend class TreeCopier;
    friend void DestroyNow(SceneObject* object);
    friend void DestroyNow(Component* component);
    friend SceneObject* Instantiate(const SceneObject* original, SceneObject* parent);

    explicit SceneObject(std::string name);
    SceneObject(const SceneObject& original);  // name, flags and placement; TreeCopier adds the rest

    bool Attach(Component* component, const ComponentType& type);  // false when it is gone again
    void EnterScene(Scene* scene);
    void Detach();                                // from its parent or scene
    std::vector<SceneObject*>* Siblings() const;  // the list that it is in; none for the root of a template
    void RefreshActive();                         // works out who is active below, then runs the hooks
    void CollectActiveChanges(std::vector<Ref<Component>>& changed);
    static void RunHooksOf(const std::vector<Ref<Component>>& changed);
    bool RunDestroyHooks();  // of the whole tree; false when there were none left
    void ExpireTree();

    template <class T>
    void CollectOwn(std::vector<T*>& found) const {
        for (Component* component : components_) {
            if (auto* match = dynamic_cast<T*>(component)) {
                found.push_back(match);
            }
        }
    }
    template <class T>
    void Collect(std::vector<T*>& found, bool only_active) const {
        if (only_active && !active_in_scene_) {
            return;
        }
        CollectOwn(found);
        for (const SceneObject* child : children_) {
            child->Collect(found, only_active);
        }
    }

    std::string name_;
    Transform transform_;
    SceneObject* parent_ = nullptr;
    Scene* scene_ = nullptr;
    std::vector<SceneObject*> children_;
    std::vector<Component*> components_;
    int layer_ = 0;
    bool active_self_ = true;
    bool active_in_scene_ = false;
    bool being_destroyed_ = false;  // its hooks are running or have run
};

// Every copy is called like its template plus this suffix, until code renames it.
inline constexpr std::string_view kCopySuffix = " (copy)";

// A deep copy with children, components and local placement; references inside the tree point into the copy.
// Complete when the call returns. Without a parent it lands at the root of the active scene. None for none, and for a
// copy that has ended itself in a created hook.
SceneObject* Instantiate(const SceneObject* original, SceneObject* parent = nullptr);

// Gone before the call returns, with everything below. None and what is gone already are fine.
void DestroyNow(SceneObject* object);
void DestroyNow(Component* component);
// Gone at the end of the frame; found and stepped until then.
void DestroyLater(SceneObject* object);
void DestroyLater(Component* component);

}  // namespace engine
