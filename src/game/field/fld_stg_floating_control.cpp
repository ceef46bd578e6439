#include "game/field/fld_stg_floating_control.h"

#include "engine/base/lists.h"
#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/approach/fld_stg_app_finder.h"
#include "game/field/fld_stg_map_control.h"

namespace {

// Does the finder touch the object? Only its sensor counts when it has one.
bool IsReached(const FldStgActionObject& object, const FldStgAppFinder& finder) {
    using eColliderTYPE = FldStgActionObject::eColliderTYPE;
    const auto touches = [&](eColliderTYPE type) {
        FieldObjectCollider* collider = object.Collider(type);
        return collider != nullptr && (type == eColliderTYPE::Sensor || !collider->m_SensorHitOff) &&
               engine::Contains(finder.m_HitFieldObjectColliders, collider);
    };
    return object.Collider(eColliderTYPE::Sensor) != nullptr
               ? touches(eColliderTYPE::Sensor)
               : touches(eColliderTYPE::Physics) || touches(eColliderTYPE::Touch) || touches(eColliderTYPE::ApWarp);
}

}  // namespace

FldStgFloatingControl::FldStgFloatingControl(FldStgMapControl* _ParentMapCtrl)
    : m_ParentMapCtrl(_ParentMapCtrl), m_FldStgApproachControl(this) {}

void FldStgFloatingControl::_ColliderMapAdd(const engine::SceneObject* object) {
    if (object == nullptr) {
        return;
    }
    for (FieldObjectCollider* collider : object->GetAllInActiveTree<FieldObjectCollider>()) {
        if (dynamic_cast<FieldObjectColliderMapFloor*>(collider) != nullptr) {
            m_ColliderMapFloors.emplace_back(collider);
        } else if (dynamic_cast<FieldObjectColliderMapWall*>(collider) != nullptr) {
            m_ColliderMapWalls.emplace_back(collider);
        } else if (dynamic_cast<FieldObjectColliderMapWallOut*>(collider) != nullptr) {
            m_ColliderMapWallOuts.emplace_back(collider);
        } else if (dynamic_cast<FieldObjectColliderMapShielding*>(collider) != nullptr) {
            m_ColliderMapShieldings.emplace_back(collider);
        }
    }
}

void FldStgFloatingControl::ApproachingSensorBuoyFreamTopReset() {
    m_i_MoveObjAppPointEndTriger = 0;
    for (const engine::Ref<FldStgAppSenBuoy>& buoy : m_FldStgSppSenBuoyList) {
        if (buoy) {
            buoy->_CheckBitShiftClear();
        }
    }
}

void FldStgFloatingControl::ApproachingSensorBuoyUpdate() {
    m_HitSensorCheckBit = 0;
    const scr_CharaBaseControl* girl = GirlOf(m_ParentMapCtrl.get());
    if (girl == nullptr || !girl->m_AppFinder) {
        return;
    }
    FldStgAppSenBuoy* first = nullptr;
    for (const engine::Ref<FldStgAppSenBuoy>& buoy : m_FldStgSppSenBuoyList) {
        if (!buoy || girl->m_FldStgAppSenBuoy == buoy.get() || !buoy->m_FldStgActObject ||
            !buoy->m_FldStgActObject->m_AtachSceneObject || !IsReached(*buoy->m_FldStgActObject, *girl->m_AppFinder)) {
            continue;
        }
        m_HitSensorCheckBit |= buoy->m_Enalbe ? 3 : 2;
        buoy->_CheckBitSet();
        if (first == nullptr && buoy->m_Enalbe) {
            first = buoy.get();
        }
    }
    if (first != nullptr) {
        first->_CheckBitSetNumberOne();
    }
}

void FldStgFloatingControl::AnimClipEvent(const engine::ClipEvent& event) {
    _local_AnimClipEvent(event, event.text);
    m_OnAnimClipEvents.Raise(event, event.text);
}
