#include "game/field/approach/fld_stg_app_finder.h"

#include "engine/base/lists.h"
#include "engine/physics3d/trigger_volume.h"
#include "engine/scene/scene_object.h"

using engine::Bind;

namespace {

constexpr std::size_t kMostColliders = 32;

}  // namespace

void FldStgAppFinder::_CreateSetting(engine::SceneObject* _ParentSceneObject, float f_Radius, float f_Height,
                                     float f_OffsetY) {
    m_ParentSceneObject = _ParentSceneObject;
    object().SetParent(_ParentSceneObject, engine::Keep::Local);
    object().transform().SetLocalPosition({});
    object().transform().SetLocalRotation({});
    object().transform().SetLocalScale(engine::Vector3::kOne);

    auto* reach = object().Add<engine::CapsuleCollider>();
    reach->SetTrigger(true);
    reach->SetRadius(f_Radius);
    reach->SetHeight(f_Height);
    reach->SetCentre({0.0f, f_OffsetY, 0.0f});

    auto* volume = object().Add<engine::TriggerVolume>();
    volume->on_inside = Bind(this, &FldStgAppFinder::OnInside);
    volume->on_left = Bind(this, &FldStgAppFinder::OnLeft);
}

void FldStgAppFinder::OnInside(engine::Collider& collider) {
    const engine::SceneObject* parent = collider.object().Parent();
    if (parent == nullptr || m_ParentSceneObject == parent || m_HitFieldObjectColliders.size() >= kMostColliders) {
        return;
    }
    auto* field_collider = collider.object().Get<FieldObjectCollider>();
    if (field_collider != nullptr && !engine::Contains(m_HitFieldObjectColliders, field_collider)) {
        m_HitFieldObjectColliders.emplace_back(field_collider);
    }
}

void FldStgAppFinder::OnLeft(engine::Collider& collider) {
    std::erase(m_HitFieldObjectColliders, collider.object().Get<FieldObjectCollider>());
}
