#include "game/field/approach/fld_stg_action_object_bring.h"

#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/fld_stg_map_control.h"

using engine::Quaternion;
using engine::Vector3;

FldStgActionObjectBring::FldStgActionObjectBring(FldStgCtrlWork* _ParentCtrlWork, engine::SceneObject* object)
    : FldStgActionObject(_ParentCtrlWork, object), m_Init(PresentPlacement()), m_LastPut(m_Init) {}

FldStgActionObjectBring::Placement FldStgActionObjectBring::PresentPlacement() const {
    const engine::Transform& transform = m_AtachSceneObject->transform();
    return {m_AtachSceneObject->Parent(), transform.LocalPosition(), transform.LocalRotation()};
}

void FldStgActionObjectBring::PutAt(const Placement& placement) {
    m_AtachSceneObject->SetParent(placement.parent.get(), engine::Keep::Local);
    m_AtachSceneObject->transform().SetLocalPosition(placement.position);
    m_AtachSceneObject->transform().SetLocalRotation(placement.rotation);
}

void FldStgActionObjectBring::_PickUp() {
    m_LastApproachCtrlMode = m_ApproachCtrlMode;
    _SetApproachCtrlMode(eApproachCtrlMODE::VisualOnly);
    _PickUpEvent();
}

void FldStgActionObjectBring::_SetLastPutTransform() {
    m_LastPutActObjPlace = m_ActObjPlace;
    m_LastPut = PresentPlacement();
    m_LastPutApproachCtrlMode = m_ApproachCtrlMode;
}

void FldStgActionObjectBring::_PutPlace() {
    _SetLastApproachCtrlMode();
    _PutEvent(false);
}

void FldStgActionObjectBring::_PutFree(const Vector3& v_floorPos, const Vector3& v_floorNor) {
    engine::Transform& transform = m_AtachSceneObject->transform();
    const Quaternion lean = Quaternion::AngleAxis(Angle(Vector3::kUp, v_floorNor), Cross(Vector3::kUp, v_floorNor));
    transform.SetRotation(lean * transform.Rotation());
    const float height = m_OffsetSettings ? m_OffsetSettings->Default_Postion.y : 0.0f;
    transform.SetPosition(v_floorPos + Vector3::kUp * height);
    _PutFree();
}

void FldStgActionObjectBring::_PutFree() {
    _SetLastApproachCtrlMode();
    _PutEvent(true);
    _CatchLinkRelease();
}

void FldStgActionObjectBring::_CatchLinkRelease() {
    if (m_ActObjPlace) {
        m_ActObjPlace->_PlaceReset();
    }
    m_ActObjPlace = nullptr;
}

void FldStgActionObjectBring::SetInitParent() {
    m_AtachSceneObject->SetParent(m_Init.parent.get());
}

void FldStgActionObjectBring::InitValueReset(bool b_LastPutValue) {
    m_ActionIconCancelOrder = false;
    _CatchLinkRelease();
    PutAt(b_LastPutValue ? m_LastPut : m_Init);
    if (auto* place = dynamic_cast<FldStgActionObjectPlace*>(m_LastPutActObjPlace.get()); place && b_LastPutValue) {
        place->_Passed_LinkOnly(this);
    }
    _SetApproachCtrlMode(b_LastPutValue ? m_LastPutApproachCtrlMode : eApproachCtrlMODE::Active);
}

void FldStgActionObjectPlace::_Passed(FldStgActionObjectBring* _BringObject, ePassTYPE _PassType) {
    if (_BringObject != nullptr && _BringObject->m_AtachSceneObject && m_AtachSceneObject) {
        engine::SceneObject& object = *_BringObject->m_AtachSceneObject;
        if (m_PlaceObjSettings && m_PlaceObjSettings->m_PlacePoint) {
            object.SetParent(m_PlaceObjSettings->m_PlacePoint.get(), engine::Keep::Local);
            object.transform().SetLocalPosition({});
            object.transform().SetLocalRotation({});
        } else {
            object.SetParent(m_AtachSceneObject.get(), engine::Keep::Local);
            object.transform().SetLocalPosition(m_OffsetPostion);
            if (_PassType == ePassTYPE::RotClear) {
                object.transform().SetLocalEulerAngles(m_OffsetFotEuler);
            }
        }
    }
    _Passed_LinkOnly(_BringObject);
}

void FldStgActionObjectPlace::_Passed_LinkOnly(FldStgActionObjectBring* _BringObject) {
    if (_BringObject != nullptr) {
        _BringObject->m_ActObjPlace = this;
    }
    m_PassedActionObject = _BringObject;
    _PassedEvent(_BringObject);
}

void FldStgActionObjectPlace::SeatAsHeld(FldStgActionObjectBring& thing) const {
    engine::Transform& transform = thing.m_AtachSceneObject->transform();
    thing.m_AtachSceneObject->SetParent(m_AtachSceneObject.get());
    thing.ReqSetLocalOffset(eOffsetTYPE::Catch);
    transform.SetLocalPosition(transform.LocalPosition() + m_OffsetPostion);
    transform.SetLocalRotation(Quaternion::Euler(m_OffsetFotEuler) * transform.LocalRotation());
}

bool FldStgActionObjectPlace::_LocalCheckActionIconEnable() const {
    const scr_CharaBaseControl* girl = GirlOf(m_MapControl());
    return !m_PassedActionObject || girl == nullptr || !girl->m_IsNowPickUp();
}
