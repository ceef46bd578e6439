/*
 * Builds, copies, moves and destroys trees of objects and keeps their active state in line with
 * the tree. Most changes go in two phases: links and active flags are updated for the whole tree,
 * and only then do component hooks run, over Refs, because a hook may move or destroy what comes
 * next. A tree without a scene is treated as a template: its components aren't listed in the world
 * and run no hooks until EnterScene and RefreshActive bring it in. Destruction runs the hooks
 * first, then unlinks the tree, ends the Refs to it and retires the memory.
 */
#include "engine/scene/scene_object.h"

#include <algorithm>
#include <stdexcept>

#include "engine/scene/scene.h"
#include "engine/scene/world.h"

namespace engine {

SceneObject::SceneObject(std::string name) : name_(std::move(name)) {
    transform_.owner_ = this;
}

SceneObject::SceneObject(const SceneObject& original)
    : Tracked(original),
      name_(original.name_),
      transform_(original.transform_),
      layer_(original.layer_),
      active_self_(original.active_self_) {
    // Set again here, because the copied transform must belong to this object and not to the
    // original.
    transform_.owner_ = this;
}

SceneObject::~SceneObject() {
    // A component or child that is pinned can outlive this object. Its back pointer is cleared
    // before it is retired, so that it doesn't lead into freed memory.
    for (Component* component : components_) {
        component->object_ = nullptr;
        Retire(component);
    }
    for (SceneObject* child : children_) {
        child->parent_ = nullptr;
        Retire(child);
    }
}

SceneObject* SceneObject::Create(std::string name, SceneObject* parent, Keep keep) {
    auto* object = new SceneObject(std::move(name));
    if (parent != nullptr) {
        object->SetParent(parent, keep);
    } else {
        // The scene comes first: a root counts as active only when it has one.
        object->EnterScene(world::ActiveScene());
        object->RefreshActive();
    }
    return object;
}

Owned<SceneObject> SceneObject::CreateTemplate(std::string name) {
    return Owned<SceneObject>(new SceneObject(std::move(name)));
}

bool SceneObject::Attach(Component* component, const ComponentType& type) {
    // Refresh may run hooks in which the component destroys itself. The Ref then turns null and
    // the result is false. object_ and type_ are set before, as AddComponent and Refresh read
    // them.
    const Ref<Component> attached = component;
    component->object_ = this;
    component->type_ = &type;
    components_.push_back(component);
    if (scene_ != nullptr) {
        s_world->AddComponent(component);
        component->Refresh();
    }
    return attached != nullptr;
}

// Of the whole tree; a root also joins the scene's list.
void SceneObject::EnterScene(Scene* scene) {
    // Joining the list comes before the early return, because a child that becomes a root of its
    // own scene arrives with scene_ unchanged and would otherwise be in no list.
    if (parent_ == nullptr && scene != nullptr) {
        scene->roots_.push_back(this);
    }
    if (scene_ == scene) {
        return;
    }
    const bool was_template = scene_ == nullptr;
    scene_ = scene;
    // A move between scenes leaves the world's lists alone, since the components are in them
    // already; adding them again would double their frame hooks.
    if (was_template) {
        for (Component* component : components_) {
            s_world->AddComponent(component);
        }
    }
    for (SceneObject* child : children_) {
        child->EnterScene(scene);
    }
}

// Takes the object out of its list and leaves scene_ as it is. SetParent relies on that when it
// makes a child a root of the same scene.
void SceneObject::Detach() {
    if (std::vector<SceneObject*>* siblings = Siblings()) {
        if (!siblings->empty() && siblings->back() == this) {  // a scene closes from its end
            siblings->pop_back();
        } else if (const auto place = std::ranges::find(*siblings, this); place != siblings->end()) {
            siblings->erase(place);
        }
    }
    parent_ = nullptr;
}

void SceneObject::SetParent(SceneObject* parent, Keep keep) {
    if (being_destroyed_) {
        return;  // its hooks have run: it can't be saved any more
    }
    if (parent == parent_) {
        return;
    }
    // A loop in the tree would make IsBelow and the recursive walks endless.
    if (parent != nullptr && (parent == this || parent->IsBelow(*this))) {
        throw std::logic_error("An object can't be put below itself: " + name_);
    }
    if (parent != nullptr && parent->IsTemplate() && !IsTemplate()) {
        throw std::logic_error("An object of a scene can't become part of a template: " + name_);
    }
    // Read while the old parent still counts; after the change of parent these would give
    // different values.
    const Vector3 position = transform_.Position();
    const Quaternion rotation = transform_.Rotation();
    const Vector3 scale = transform_.Scale();

    Detach();
    parent_ = parent;
    if (parent != nullptr) {
        parent->children_.push_back(this);
    }
    transform_.Changed();
    if (keep == Keep::World) {
        transform_.SetPosition(position);
        transform_.SetRotation(rotation);
        // The local scale is the kept scale divided by the parent's: 6 under a parent of 2 becomes
        // 3. On an axis where the parent has 0, the 6 stays as it is instead of being divided by
        // zero.
        const Vector3 outer = parent != nullptr ? parent->transform_.Scale() : Vector3::kOne;
        transform_.SetLocalScale({outer.x != 0.0f ? scale.x / outer.x : scale.x,
                                  outer.y != 0.0f ? scale.y / outer.y : scale.y,
                                  outer.z != 0.0f ? scale.z / outer.z : scale.z});
    }
    EnterScene(parent != nullptr ? parent->scene_ : scene_);
    // Comes last because it runs hooks, which should find the links, the transform and the scene
    // in their final state.
    RefreshActive();
}

SceneObject* SceneObject::Child(int index) const {
    return index >= 0 && index < ChildCount() ? children_[index] : nullptr;
}

Scene* SceneObject::scene() const {
    return scene_;
}

std::vector<SceneObject*>* SceneObject::Siblings() const {
    // Null for a root outside every scene, which is in no list; SiblingIndex gives 0 for it.
    return parent_ != nullptr ? &parent_->children_ : scene_ != nullptr ? &scene_->roots_ : nullptr;
}

int SceneObject::SiblingIndex() const {
    const std::vector<SceneObject*>* siblings = Siblings();
    return siblings == nullptr ? 0 : static_cast<int>(std::ranges::find(*siblings, this) - siblings->begin());
}

bool SceneObject::IsBelow(const SceneObject& ancestor) const {
    for (const SceneObject* at = parent_; at != nullptr; at = at->parent_) {
        if (at == &ancestor) {
            return true;
        }
    }
    return false;
}

void SceneObject::SetActive(bool active) {
    if (active_self_ != active) {
        active_self_ = active;
        RefreshActive();
    }
}

void SceneObject::RefreshActive() {
    // Flags change throughout the tree before the first hook runs, so a hook that asks about a
    // child or sibling gets the new answer.
    std::vector<Ref<Component>> changed;
    CollectActiveChanges(changed);
    RunHooksOf(changed);
}

void SceneObject::RunHooksOf(const std::vector<Ref<Component>>& changed) {
    for (const Ref<Component>& component : changed) {
        if (component) {  // an earlier hook may have destroyed it
            component->Refresh();
        }
    }
}

void SceneObject::CollectActiveChanges(std::vector<Ref<Component>>& changed) {
    // A child reads its parent's flag, so parents are updated before children. If the value here
    // doesn't change, nothing below can change either and the walk stops. With A off and its
    // children B on and C off, turning A on collects the components of A and B, but none of C's.
    const bool active = active_self_ && (parent_ != nullptr ? parent_->active_in_scene_ : scene_ != nullptr);
    if (active_in_scene_ == active) {
        return;
    }
    active_in_scene_ = active;
    for (Component* component : components_) {
        changed.emplace_back(component);
    }
    for (SceneObject* child : children_) {
        child->CollectActiveChanges(changed);
    }
}

void SceneObject::SetLayerBelow(int layer) {
    for (SceneObject* child : children_) {
        child->SetLayerInTree(layer);
    }
}

void SceneObject::SetLayerInTree(int layer) {
    layer_ = layer;
    SetLayerBelow(layer);
}

void SceneObject::SetLayerInActiveTree(int layer) {
    layer_ = layer;
    // An inactive child keeps its layer, and so does all that is below it. The object on which
    // this is called takes the layer whether it is active or not.
    for (SceneObject* child : children_) {
        if (child->active_in_scene_) {
            child->SetLayerInActiveTree(layer);
        }
    }
}

SceneObject* SceneObject::FindChild(std::string_view name) const {
    for (SceneObject* child : children_) {
        if (child->name_ == name) {
            return child;
        }
    }
    return nullptr;
}

// An empty path gives this object, which Scene::FindPath needs for a path of just a root.
// FindChild takes the first of several equal names, and the others aren't tried when the rest of
// the path fails below it.
SceneObject* SceneObject::FindPath(std::string_view path) const {
    const SceneObject* at = this;
    while (!path.empty() && at != nullptr) {
        const std::size_t end = std::min(path.find('/'), path.size());
        at = at->FindChild(path.substr(0, end));
        path.remove_prefix(std::min(end + 1, path.size()));
    }
    return const_cast<SceneObject*>(at);
}

// Searches all that is below one child before looking at the next, so a deep match under the first
// child wins over a second child of that name.
SceneObject* SceneObject::FindBelow(std::string_view name) const {
    for (SceneObject* child : children_) {
        if (child->name_ == name) {
            return child;
        }
        if (SceneObject* found = child->FindBelow(name)) {
            return found;
        }
    }
    return nullptr;
}

// Lists each object before those below it, siblings in order; the two filters that follow keep
// this order.
std::vector<SceneObject*> SceneObject::AllBelow() const {
    std::vector<SceneObject*> all;
    const auto walk = [&all](const auto& self, const SceneObject& at) -> void {
        for (SceneObject* child : at.children_) {
            all.push_back(child);
            self(self, *child);
        }
    };
    walk(walk, *this);
    return all;
}

std::vector<SceneObject*> SceneObject::FindAllBelow(std::string_view name) const {
    std::vector<SceneObject*> found = AllBelow();
    std::erase_if(found, [name](const SceneObject* object) { return object->name_ != name; });
    return found;
}

std::vector<SceneObject*> SceneObject::FindAllBelowStartingWith(std::string_view prefix) const {
    std::vector<SceneObject*> found = AllBelow();
    std::erase_if(found, [prefix](const SceneObject* object) { return !object->name_.starts_with(prefix); });
    return found;
}

// Copies a tree in two steps: first every copy's memory is announced, then all are constructed in it.
class TreeCopier {
public:
    SceneObject* Copy(const SceneObject& original) {
        Announce(original);
        // Taken only now, since push_back may move the vector's storage while Announce runs.
        // Construct uses up the memory by position alone, so both walks must keep one order:
        // object, its components, then its children.
        next_ = memory_.begin();
        return Construct(original);
    }

private:
    void Announce(const SceneObject& original) {
        Allocate(original, sizeof(SceneObject), alignof(SceneObject));
        for (const Component* component : original.components_) {
            if (component->type_->copy == nullptr) {
                throw std::logic_error("Can't be part of a template: " + ReadableTypeName(*component->type_->info));
            }
            Allocate(*component, component->type_->size, component->type_->alignment);
        }
        for (const SceneObject* child : original.children_) {
            Announce(*child);
        }
    }

    void Allocate(const Tracked& original, std::size_t size, std::size_t alignment) {
        // The same choice that a new expression makes for the type, so that a later delete
        // expression uses the matching operator.
        void* memory = alignment > __STDCPP_DEFAULT_NEW_ALIGNMENT__ ? ::operator new(size, std::align_val_t(alignment))
                                                                    : ::operator new(size);
        memory_.push_back(memory);
        if (original.IsReferredTo()) {
            scope_.Announce(original, memory);
        }
    }

    SceneObject* Construct(const SceneObject& original) {
        auto* copy = new (*next_++) SceneObject(original);
        copy->components_.reserve(original.components_.size());
        for (const Component* component : original.components_) {
            Component* part = component->type_->copy(*next_++, *component);
            // The links are set directly, without Attach or SetParent, so no hook runs while the
            // tree is half built.
            part->object_ = copy;
            copy->components_.push_back(part);
        }
        copy->children_.reserve(original.children_.size());
        for (const SceneObject* child : original.children_) {
            SceneObject* below = Construct(*child);
            below->parent_ = copy;
            copy->children_.push_back(below);
        }
        return copy;
    }

    CopyScope scope_;
    std::vector<void*> memory_;
    std::vector<void*>::iterator next_;
};

SceneObject* Instantiate(const SceneObject* original, SceneObject* parent) {
    if (original == nullptr) {
        return nullptr;
    }
    // The copy starts outside every scene even when the original is in one, as the copy
    // constructor doesn't take the scene over. Bringing it in below may run hooks that destroy it;
    // the Ref then makes the result null.
    const Ref<SceneObject> copy = TreeCopier().Copy(*original);
    copy->name_ += kCopySuffix;
    if (parent != nullptr) {
        // The copied local position, rotation and scale are kept and now count relative to the new
        // parent.
        copy->SetParent(parent, Keep::Local);
    } else {
        copy->EnterScene(world::ActiveScene());
        copy->RefreshActive();
    }
    return copy.get();
}

bool SceneObject::RunDestroyHooks() {
    // Set before the first hook: from here on SetParent refuses to move the object, and a nested
    // DestroyNow for it returns at once.
    being_destroyed_ = true;
    bool any = false;
    for (std::size_t i = 0; i < components_.size(); ++i) {  // by index: a hook may destroy or add things here
        any |= components_[i]->RunLastHooks();
    }
    for (std::size_t i = 0; i < children_.size(); ++i) {
        any |= children_[i]->RunDestroyHooks();
    }
    return any;
}

void SceneObject::ExpireTree() {
    // The whole tree expires before any of it is retired, so no Ref still leads to one part while
    // another is being freed.
    Expire();
    active_in_scene_ = false;
    for (Component* component : components_) {
        component->Expire();
    }
    for (SceneObject* child : children_) {
        child->ExpireTree();
    }
}

void DestroyNow(SceneObject* object) {
    if (object == nullptr || object->being_destroyed_) {
        return;
    }
    const Pin pin(object);
    // RunLastHooks returns true just once per component, so the loop ends when a pass meets
    // nothing new. A tree with components whose hooks add nothing takes two passes: the first
    // gives true, the second false.
    while (!object->IsTemplate() && object->RunDestroyHooks()) {
        // Once more: the hooks may have added or moved something.
    }
    // Unlinked after the hooks, so that they can still reach the parent and the scene.
    object->Detach();
    object->ExpireTree();
    Retire(object);
}

void DestroyNow(Component* component) {
    if (component == nullptr || component->ended_ || component->object_ == nullptr) {
        return;
    }
    const Pin pin(component);
    if (!component->object_->IsTemplate()) {
        component->RunLastHooks();
    }
    // If a hook has destroyed the object, its destructor has cleared object_ and retired the
    // component already. Taking the pointer out here keeps the component from being retired twice.
    if (SceneObject* object = std::exchange(component->object_, nullptr)) {  // a hook may have destroyed it
        std::erase(object->components_, component);
        Retire(component);
    }
}

void DestroyLater(SceneObject* object) {
    if (object != nullptr) {
        // The object is just noted and stays active, so it still gets the hooks that come before
        // DestroyMarked in the frame. The Ref turns null if it is destroyed earlier, and
        // DestroyNow ignores null.
        s_world->marked_objects.emplace_back(object);
    }
}

void DestroyLater(Component* component) {
    if (component != nullptr) {
        s_world->marked_components.emplace_back(component);
    }
}

}  // namespace engine
