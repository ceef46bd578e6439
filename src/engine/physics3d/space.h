#pragma once

#include <memory>
#include <set>
#include <utility>
#include <vector>

#include "engine/base/run_static.h"
#include "engine/physics3d/collider.h"

struct btDbvtNode;

namespace engine {

class Transform;
class TriggerVolume;

namespace physics3d {

// A collider as it was at the last update.
struct Placed {
    Collider* collider = nullptr;
    int order = 0;       // of switching on
    unsigned stamp = 0;  // another one after each change: where all stamps are as before, so is every answer
    Shape shape;
    Bounds bounds;
    btDbvtNode* node = nullptr;
    bool is_ground = false;  // people could walk on it or have to walk round it
};

// All colliders that are switched on and shown, in a tree of their bounds. Nothing happens when one is switched or
// moved: the next query compares placements and mends the tree where one has changed.
class Space {
public:
    Space();
    ~Space();

    void Add(Collider& collider);
    void SwitchOff(Collider& collider);
    void Remove(Collider& collider);
    void ShapeChanged(Collider& collider);

    void Update();
    // After Update(), the last two add to `found`.
    const Placed& At(const Collider& shown) const { return *entries_[static_cast<std::size_t>(shown.place_)].placed; }
    void FindNear(const Bounds& box, std::vector<const Placed*>& found) const;
    void FindAlong(const Ray& ray, float length, std::vector<const Placed*>& found) const;

    bool LayersMeet(int a, int b) const { return !apart_.contains({a, b}); }
    void SetLayersMeet(int a, int b, bool meet);

    void AddVolume(TriggerVolume& volume) { volumes_.push_back(&volume); }
    void RemoveVolume(TriggerVolume& volume) { std::erase(volumes_, &volume); }
    void StepVolumes();

private:
    struct Tree;
    struct Entry {
        const Transform* transform = nullptr;
        unsigned version = 0;
        bool is_on = true;
        bool is_stale = true;
        std::unique_ptr<Placed> placed;
    };

    void Place(Entry& entry);
    void Drop(std::size_t index);

    std::unique_ptr<Tree> tree_;
    std::vector<Entry> entries_;
    std::vector<TriggerVolume*> volumes_;
    std::set<std::pair<int, int>> apart_;
    int next_order_ = 0;
    unsigned last_stamp_ = 0;
};

extern RunStatic<Space> s_space;

}  // namespace physics3d

}  // namespace engine
