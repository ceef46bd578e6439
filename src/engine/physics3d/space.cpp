/*
 * Keeps every collider's placed shape in a list and its box in a Bullet tree, from which queries
 * take their candidates. Switching and changing only leave marks in the list; Update carries them
 * out, so it must run before FindNear or FindAlong. Remove acts at once, because the collider is
 * about to go. A collider's place_ is its index in entries_, and Add and Drop keep the two in
 * step. Ground that comes, goes or moves is reported to navigation along the way.
 */
#include "engine/physics3d/space.h"

#include <BulletCollision/BroadphaseCollision/btDbvt.h>

#include <algorithm>

#include "engine/navigation/ground.h"
#include "engine/physics3d/character_body.h"
#include "engine/physics3d/narrow_phase.h"
#include "engine/physics3d/trigger_volume.h"
#include "engine/scene/scene_object.h"

namespace engine::physics3d {

RunStatic<Space> s_space;

struct Space::Tree {
    btDbvt tree;
    btAlignedObjectArray<const btDbvtNode*> stack;  // kept, so that queries allocate nothing
};

namespace {

btVector3 ToBullet(const Vector3& v) {
    return {v.x, v.y, v.z};
}

// A little larger, so that nothing flat is lost to rounding.
btDbvtVolume VolumeOf(const Bounds& bounds) {
    return btDbvtVolume::FromCE(ToBullet(bounds.centre), ToBullet(bounds.extents + Vector3::kOne * 0.001f));
}

struct Collect final : btDbvt::ICollide {
    using ICollide::Process;

    explicit Collect(std::vector<const Placed*>& f) : found(f) {}
    // The data of a leaf is the Placed that Place gave to the tree.
    void Process(const btDbvtNode* leaf) override { found.push_back(static_cast<const Placed*>(leaf->data)); }
    std::vector<const Placed*>& found;
};

// What a character carries moves with it and is no ground.
bool IsGround(const Collider& collider) {
    return !collider.IsTrigger() && collider.object().GetInParents<CharacterBody>() == nullptr;
}

}  // namespace

Space::Space() : tree_(std::make_unique<Tree>()) {}
Space::~Space() = default;

// A collider switched off and on again before the next Update still has its entry, and so keeps
// its node and its order. After a Drop it gets a new entry and counts as younger.
void Space::Add(Collider& collider) {
    if (collider.place_ < 0) {
        collider.place_ = static_cast<int>(entries_.size());
        Entry& entry = entries_.emplace_back();
        entry.transform = &collider.object().transform();
        // Allocated on its own, so that its address stays the same when entries_ grows or is
        // reordered; the tree's leaves point to it.
        entry.placed = std::make_unique<Placed>();
        entry.placed->collider = &collider;
        entry.placed->order = next_order_++;
    }
    entries_[static_cast<std::size_t>(collider.place_)].is_on = true;
}

void Space::SwitchOff(Collider& collider) {
    if (collider.place_ >= 0) {
        entries_[static_cast<std::size_t>(collider.place_)].is_on = false;
    }
}

void Space::ShapeChanged(Collider& collider) {
    if (collider.place_ >= 0) {
        entries_[static_cast<std::size_t>(collider.place_)].is_stale = true;
    }
}

void Space::Remove(Collider& collider) {
    for (std::size_t i = 0; i < volumes_.size(); ++i) {
        volumes_[i]->Leave(collider);
    }
    if (collider.place_ >= 0) {
        Drop(static_cast<std::size_t>(collider.place_));
    }
}

// Fills the gap with the last entry instead of shifting the rest: dropping 1 of 4 entries at index
// 1 moves the one from index 3 there and sets its place_ to 1. The node has to leave the tree
// first, as it points to the Placed that is freed here.
void Space::Drop(std::size_t index) {
    Placed& placed = *entries_[index].placed;
    if (placed.node != nullptr) {
        tree_->tree.remove(placed.node);
    }
    if (placed.is_ground) {
        navigation::MarkChanged(placed.bounds);
    }
    placed.collider->place_ = -1;
    if (index + 1 < entries_.size()) {
        entries_[index] = std::move(entries_.back());
        entries_[index].placed->collider->place_ = static_cast<int>(index);
    }
    entries_.pop_back();
}

void Space::Place(Entry& entry) {
    Placed& placed = *entry.placed;
    // Both the old and the new area are reported, since ground vanishes from one and appears in
    // the other.
    if (placed.is_ground) {
        navigation::MarkChanged(placed.bounds);
    }
    placed.stamp = ++last_stamp_;
    placed.shape = placed.collider->ShapeInWorld();
    placed.bounds = BoundsOf(placed.shape);
    placed.is_ground = IsGround(*placed.collider);
    if (placed.is_ground) {
        navigation::MarkChanged(placed.bounds);
    }
    btDbvtVolume volume = VolumeOf(placed.bounds);
    if (placed.node == nullptr) {
        placed.node = tree_->tree.insert(volume, &placed);
    } else {
        tree_->tree.update(placed.node, volume);
    }
}

void Space::Update() {
    for (std::size_t i = 0; i < entries_.size();) {
        Entry& entry = entries_[i];
        if (!entry.is_on) {
            // `i` stays, so that the entry moved here is looked at too.
            Drop(i);  // another takes its place in the list
            continue;
        }
        const unsigned version = entry.transform->Version();
        if (entry.is_stale || version != entry.version) {
            entry.version = version;
            entry.is_stale = false;
            Place(entry);
        }
        ++i;
    }
}

// Adds to `found` without clearing it. Only boxes are compared, so the exact test is left to the
// caller.
void Space::FindNear(const Bounds& box, std::vector<const Placed*>& found) const {
    Collect collect(found);
    tree_->tree.collideTVNoStackAlloc(tree_->tree.m_root, VolumeOf(box), tree_->stack, collect);
}

void Space::FindAlong(const Ray& ray, float length, std::vector<const Placed*>& found) const {
    const btVector3 direction = ToBullet(ray.direction);
    btVector3 inverse;
    unsigned signs[3];
    for (int i = 0; i < 3; ++i) {
        // Stands in for the infinity that dividing by zero would give; an infinite length is cut
        // to the same number below.
        inverse[i] = direction[i] == 0.0f ? BT_LARGE_FLOAT : 1.0f / direction[i];
        signs[i] = inverse[i] < 0.0f ? 1 : 0;
    }
    Collect collect(found);
    const btVector3 from = ToBullet(ray.origin);
    tree_->tree.rayTestInternal(tree_->tree.m_root, from, from, inverse, signs, std::min(length, BT_LARGE_FLOAT),
                                btVector3(0, 0, 0), btVector3(0, 0, 0), tree_->stack, collect);
}

void Space::SetLayersMeet(int a, int b, bool meet) {
    // Stored in both orders, so a lookup needn't sort its two layers.
    for (const std::pair<int, int>& pair : {std::pair(a, b), std::pair(b, a)}) {
        if (meet) {
            apart_.erase(pair);
        } else {
            apart_.insert(pair);
        }
    }
}

void Space::StepVolumes() {
    // Works on a copy, because a volume's step may add or destroy volumes. New ones wait for the
    // next step, and those that are gone by their turn are skipped.
    const std::vector<Ref<TriggerVolume>> volumes(volumes_.begin(), volumes_.end());
    for (const Ref<TriggerVolume>& volume : volumes) {
        if (volume) {
            const Pin pin(volume.get());
            volume->Step();
        }
    }
}

}  // namespace engine::physics3d
