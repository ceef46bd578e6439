#pragma once

#include <vector>

#include "engine/scene/component.h"
#include "game/field/objects/field_object_collider.h"

// A character's feelers: the field colliders within its reach, as of the last physics step. It surrounds the
// character on an object of its own.
class FldStgAppFinder final : public engine::Component {
public:
    void _CreateSetting(engine::SceneObject* _ParentSceneObject, float f_Radius, float f_Height, float f_OffsetY);
    void _Reset() { m_HitFieldObjectColliders.clear(); }

    std::vector<engine::Ref<FieldObjectCollider>> m_HitFieldObjectColliders;  // 32 at most

private:
    void OnInside(engine::Collider& collider);
    void OnLeft(engine::Collider& collider);

    engine::Ref<engine::SceneObject> m_ParentSceneObject;
};
