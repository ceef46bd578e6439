/*
 * Gathers the colliders of an object once and makes them solid or triggers, depending on the
 * derived class. _InitializeSetUp fills m_AtachColliders and then calls _LocalInitializeSetUp,
 * where each kind chooses. A body also gets navigation obstacles, kept in a list parallel to the
 * colliders.
 */
#include "game/field/objects/field_object_collider.h"

#include "engine/scene/scene_object.h"
#include "game/system/layers.h"

using engine::BoxCollider;
using engine::CapsuleAxis;
using engine::CapsuleCollider;
using engine::NavObstacle;
using engine::SceneObject;
using engine::SphereCollider;
using engine::Vector3;

namespace {

// Makes the obstacle as large as its collider times the scale.
void Fit(NavObstacle& obstacle, const engine::Collider& collider, float scale) {
    engine::Transform& transform = obstacle.object().transform();
    if (const auto* box = dynamic_cast<const BoxCollider*>(&collider)) {
        transform.SetLocalPosition(box->centre() * scale);
        obstacle.SetBox(box->size() * scale);
    } else if (const auto* sphere = dynamic_cast<const SphereCollider*>(&collider)) {
        transform.SetLocalPosition(sphere->centre());
        // A sphere becomes a capsule as high as it is wide: radius 0.5 at scale 2 gives radius 1
        // and height 2.
        obstacle.SetCapsule(sphere->radius() * scale, sphere->radius() * 2.0f * scale);
    } else if (const auto* capsule = dynamic_cast<const CapsuleCollider*>(&collider)) {
        transform.SetLocalPosition(capsule->centre());
        // The obstacle's capsule stands along Y, so one along X or Z is laid down by a quarter
        // turn.
        transform.SetLocalEulerAngles(capsule->axis() == CapsuleAxis::X   ? Vector3{0.0f, 0.0f, 90.0f}
                                      : capsule->axis() == CapsuleAxis::Z ? Vector3{90.0f, 0.0f, 0.0f}
                                                                          : Vector3{});
        obstacle.SetCapsule(capsule->radius() * scale, capsule->height() * scale);
    }
}

}  // namespace

void FieldObjectCollider::_InitializeSetUp() {
    // The flag is set by the first call, so a repeated call can't add the colliders a second time.
    if (std::exchange(m_IsInitSetUpEnd, true)) {
        return;
    }
    for (engine::Collider* collider : object().GetAll<engine::Collider>()) {
        m_AtachColliders.emplace_back(collider);
    }
    _LocalInitializeSetUp();
}

void FieldObjectCollider::_SetActive(bool b_Enable) {
    for (const engine::Ref<engine::Collider>& collider : m_AtachColliders) {
        if (!collider) {
            continue;
        }
        const bool is_mesh = dynamic_cast<engine::MeshCollider*>(collider.get()) != nullptr;
        // Colliders other than meshes stay enabled in both cases, because a trigger has to go on
        // noticing touches.
        collider->SetEnabled(!is_mesh || b_Enable);
        collider->SetTrigger(!b_Enable);
    }
}

void FieldObjectColliderPhysics::_LocalInitializeSetUp() {
    for (const engine::Ref<engine::Collider>& collider : m_AtachColliders) {
        // Each obstacle gets a child object of its own, since Fit moves and turns it without
        // moving the collider.
        SceneObject* place = SceneObject::Create("NavMeshObstacle Object", &object(), engine::Keep::Local);
        NavObstacle* obstacle = nullptr;
        if (dynamic_cast<engine::MeshCollider*>(collider.get()) == nullptr) {
            obstacle = place->Add<NavObstacle>();
            Fit(*obstacle, *collider, 1.0f);
        }
        // A mesh adds an empty entry, which keeps both lists at the same indices for
        // _SetNavMeshObstacleSize.
        m_AtachNavMeshObstacles.emplace_back(obstacle);
    }
    _SetActive(true);
}

// Measures from the collider each time, so scales don't add up: 1.5 and then 1.0 gives the first
// size again. Entries without a collider or an obstacle are passed over.
void FieldObjectColliderPhysics::_SetNavMeshObstacleSize(float f_scale) {
    for (std::size_t i = 0; i < m_AtachColliders.size(); ++i) {
        if (m_AtachColliders[i] && m_AtachNavMeshObstacles[i]) {
            Fit(*m_AtachNavMeshObstacles[i], *m_AtachColliders[i], f_scale);
        }
    }
}

void FieldObjectColliderMapFloor::_LocalInitializeSetUp() {
    object().SetLayer(Layer::kFieldFloor);
    _SetActive(true);
}
