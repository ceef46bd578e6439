#pragma once

#include <vector>

#include "engine/navigation/navigation.h"
#include "engine/physics3d/collider.h"

// Says what the colliders of an object are for, and sets them up accordingly, once.
class FieldObjectCollider : public engine::Component {
public:
    void _InitializeSetUp();
    // Solid or a mere trigger. Meshes can't be triggers: they are switched off instead.
    void _SetActive(bool b_Enable);

    std::vector<engine::Ref<engine::Collider>> m_AtachColliders;
    bool m_SensorHitOff = false;  // never makes its object count as reached

    void OnCreated() override { _InitializeSetUp(); }
    void Fields(engine::FieldVisitor& visit) override { visit("m_SensorHitOff", m_SensorHitOff); }

protected:
    virtual void _LocalInitializeSetUp() {}

private:
    bool m_IsInitSetUpEnd = false;
};

// A body: nobody walks through it, and the ways on the ground lead round it.
class FieldObjectColliderPhysics final : public FieldObjectCollider {
public:
    // Of all obstacles, relative to their colliders.
    void _SetNavMeshObstacleSize(float f_scale);

    std::vector<engine::Ref<engine::NavObstacle>> m_AtachNavMeshObstacles;  // one for each collider; none for a mesh

protected:
    void _LocalInitializeSetUp() override;
};

template <bool solid>
class FieldObjectColliderOfKind : public FieldObjectCollider {
protected:
    void _LocalInitializeSetUp() override { _SetActive(solid); }
};

class FieldObjectColliderTouch final : public FieldObjectColliderOfKind<false> {};    // what taps hit
class FieldObjectColliderSensor final : public FieldObjectColliderOfKind<false> {};   // what the girl must touch
class FieldObjectColliderApWarp final : public FieldObjectColliderOfKind<false> {};   // leads to another area
class FieldObjectColliderApStart final : public FieldObjectColliderOfKind<false> {};  // where one comes from there
class FieldObjectColliderMapWall final : public FieldObjectColliderOfKind<true> {};
class FieldObjectColliderMapWallOut final : public FieldObjectColliderOfKind<true> {};     // tapped from behind
class FieldObjectColliderMapShielding final : public FieldObjectColliderOfKind<false> {};  // hides what is behind it
class FieldObjectColliderNoPut final : public FieldObjectColliderOfKind<false> {};         // nothing is put down here

class FieldObjectColliderMapFloor final : public FieldObjectCollider {
protected:
    void _LocalInitializeSetUp() override;
};
