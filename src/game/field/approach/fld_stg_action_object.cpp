#include "game/field/approach/fld_stg_action_object.h"

#include <algorithm>
#include <cmath>

#include "engine/physics3d/physics3d.h"
#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/approach/action_icon_manager.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"

using engine::SceneObject;
using engine::Vector3;
using eMoveMode = scr_CharaBaseControl::eMoveCtrlMode;

namespace {

template <class T>
bool Is(const FieldObjectCollider* collider) {
    return dynamic_cast<const T*>(collider) != nullptr;
}

// How high the icon of an object stands above what taps hit.
float TopOf(const engine::Collider* collider, const SceneObject& touch_object, bool above_boxes) {
    if (const auto* sphere = dynamic_cast<const engine::SphereCollider*>(collider)) {
        return sphere->centre().y + sphere->radius();
    }
    if (const auto* capsule = dynamic_cast<const engine::CapsuleCollider*>(collider)) {
        const bool is_upright = capsule->axis() == engine::CapsuleAxis::Y;
        return capsule->centre().y +
               (is_upright ? std::max(capsule->height() * 0.5f, capsule->radius()) : capsule->radius());
    }
    if (const auto* box = dynamic_cast<const engine::BoxCollider*>(collider)) {
        return touch_object.transform().LocalPosition().y + box->centre().y +
               (above_boxes ? box->size().y * 0.5f : 0.0f);
    }
    return 0.5f;
}

// What is switched off below the object doesn't count. The object itself may still be hidden.
FldStgActionIconOrder* IconOrderOf(const SceneObject& object) {
    auto* found = object.Get<FldStgActionIconOrder>();
    for (const SceneObject* child : object.Children()) {
        if (found == nullptr && child->IsActiveSelf()) {
            found = IconOrderOf(*child);
        }
    }
    return found;
}

}  // namespace

FldStgActionObject::FldStgActionObject(FldStgCtrlWork* _ParentCtrlWork, SceneObject* object)
    : FldStgActionObject(_ParentCtrlWork, object, SetOPTION()) {}

FldStgActionObject::FldStgActionObject(FldStgCtrlWork* _ParentCtrlWork, SceneObject* object, const SetOPTION& _SetOpt)
    : m_ParentCtrlWork(_ParentCtrlWork),
      m_AtachSceneObject(object),
      m_PlaceObjSettings(object->Get<FieldPlaceObjectSettings>()),
      m_OffsetSettings(object->Get<FieldObjectOffsetSettings>()),
      m_ApproachPoint(object->GetInTree<FiledObjectApproachPoint>()),
      m_ApproachPoint_Partner(object->GetInTree<FiledObjectApproachPointPartner>()),
      m_ApproachPoint_TouchMove(object->GetInTree<FiledObjectApproachPointTouchMove>()) {
    m_AIconOrder = IconOrderOf(*object);
    for (FieldObjectCollider* collider : object->GetAllInTree<FieldObjectCollider>()) {
        const eColliderTYPE type = _GetColliderType(collider);
        if (type != eColliderTYPE::Unknow && Collider(type) == nullptr) {
            m_Colliders[static_cast<std::size_t>(type)] = collider;
            collider->_InitializeSetUp();
        }
    }
    m_ActionIconLocalOffset = IconOffset(_SetOpt);
}

void FldStgActionObject::Init() {
    _ReqCreateActionIcon(m_AIconOrder ? m_AIconOrder->Type : eActionIconTYPE::TOP);
    if (m_ParentCtrlWork && m_ParentCtrlWork->m_ParentFloatingCtrl) {
        m_OwnSensorBuoy = engine::Make<FldStgAppSenBuoy>(m_ParentCtrlWork.get(), this);
        m_ParentCtrlWork->m_ParentFloatingCtrl->_ReqSensorBuoyAdd(m_OwnSensorBuoy.get());
    }
}

Vector3 FldStgActionObject::IconOffset(const SetOPTION& options) const {
    if (m_AIconOrder) {
        return m_AIconOrder->object().transform().LocalPosition();
    }
    if (options.m_AIconSettingPosOrder == eAIconSettingPosORDER::OrderOffset) {
        return options.m_AIconSettingOrderOffset;
    }
    const FieldObjectCollider* touch = Collider(eColliderTYPE::Touch);
    if (touch == nullptr) {
        return {};
    }
    const bool above_boxes = options.m_AIconColBoxSetPosMode == eAIconColBoxSetPosMODE::Top;
    float top = 0.0f;
    for (const engine::Ref<engine::Collider>& collider : touch->m_AtachColliders) {
        top = std::max(top, TopOf(collider.get(), touch->object(), above_boxes));
    }
    return {0.0f, top * m_AtachSceneObject->transform().LocalScale().y, 0.0f};
}

FldStgActionObject::eColliderTYPE FldStgActionObject::_GetColliderType(const FieldObjectCollider* collider) {
    return Is<FieldObjectColliderPhysics>(collider)      ? eColliderTYPE::Physics
           : Is<FieldObjectColliderSensor>(collider)     ? eColliderTYPE::Sensor
           : Is<FieldObjectColliderTouch>(collider)      ? eColliderTYPE::Touch
           : Is<FieldObjectColliderMapFloor>(collider)   ? eColliderTYPE::MapFloor
           : Is<FieldObjectColliderMapWall>(collider)    ? eColliderTYPE::MapWall
           : Is<FieldObjectColliderMapWallOut>(collider) ? eColliderTYPE::MapWallOut
           : Is<FieldObjectColliderApWarp>(collider)     ? eColliderTYPE::ApWarp
                                                         : eColliderTYPE::Unknow;
}

FieldObjectCollider* FldStgActionObject::_GetTouchCollider() const {
    FieldObjectCollider* touch = Collider(eColliderTYPE::Touch);
    return touch != nullptr ? touch : Collider(eColliderTYPE::Sensor);
}

FiledObjectApproachPointBase* FldStgActionObject::_GetApproachPointObject(eApproachPointTARGET target) const {
    switch (target) {
        case eApproachPointTARGET::ControlChara:
            return m_ApproachPoint.get();
        case eApproachPointTARGET::PartnerChara:
            return m_ApproachPoint_Partner.get();
    }
    return nullptr;
}

Vector3 FldStgActionObject::_GetAIconPostsion() const {
    const engine::Transform& transform = m_AtachSceneObject->transform();
    return transform.Position() + transform.Rotation() * m_ActionIconLocalOffset;
}

engine::Vector2 FldStgActionObject::PlaceOfIcon() const {
    return m_MapControl()->m_FldStgCamViewCtrl->On2DLayer(_GetAIconPostsion()) + m_ActionIconData->TouchOffset();
}

float FldStgActionObject::_GetSensorCheckBoundZRadius() const {
    float radius = 0.2f;
    for (const eColliderTYPE type : {eColliderTYPE::Physics, eColliderTYPE::Sensor, eColliderTYPE::Touch}) {
        if (const FieldObjectCollider* collider = Collider(type)) {
            for (const engine::Ref<engine::Collider>& shape : collider->m_AtachColliders) {
                if (shape && shape->IsEnabled()) {
                    radius = std::min(radius, shape->WorldBounds().extents.z);
                }
            }
            break;
        }
    }
    return radius;
}

void FldStgActionObject::_SetApproachCtrlMode(eApproachCtrlMODE _CtrlMode) {
    m_ApproachCtrlMode = _CtrlMode;
    ReqSetColliderActive(eColliderTYPE::Physics, _CtrlMode != eApproachCtrlMODE::VisualOnly);
    if (m_LinkSensorBuoy) {
        m_LinkSensorBuoy->m_Enalbe = _CtrlMode == eApproachCtrlMODE::Active;
    }
}

void FldStgActionObject::ReqSetColliderActive(eColliderTYPE type, bool b_Enable) {
    if (FieldObjectCollider* collider = Collider(type)) {
        collider->object().SetActive(b_Enable);
    }
}

void FldStgActionObject::_SetActionIconActive(bool b_Enable, bool b_SyncAppCheckEnable) {
    m_ActionIconOff = !b_Enable;
    if (m_LinkSensorBuoy && (b_Enable || b_SyncAppCheckEnable)) {
        m_LinkSensorBuoy->m_ApproachCheckEnable = b_Enable;
    }
}

void FldStgActionObject::_ReqCreateActionIcon(eActionIconTYPE type) {
    const FldStgMapControl* map_control = m_MapControl();
    if (map_control == nullptr || !map_control->m_ActionIconManager) {
        return;
    }
    map_control->m_ActionIconManager->Remove(m_ActionIconData.get());
    m_ActionIconData = map_control->m_ActionIconManager->Create(m_AtachSceneObject->transform().Position(), type);
    if (m_ActionIconData) {
        m_ActionIconData->SetVisible(false);
    }
}

void FldStgActionObject::ReqSetLocalOffset(eOffsetTYPE type) {
    engine::Transform& transform = m_AtachSceneObject->transform();
    if (type == eOffsetTYPE::Catch) {
        transform.SetLocalPosition(m_OffsetSettings ? m_OffsetSettings->Catch_Postion : Vector3{});
        transform.SetLocalEulerAngles(m_OffsetSettings ? m_OffsetSettings->Catch_Rotation : Vector3{});
    } else {
        if (m_OffsetSettings) {
            transform.SetLocalPosition(transform.LocalPosition() + m_OffsetSettings->Default_Postion);
        }
        transform.SetLocalEulerAngles(m_OffsetSettings ? m_OffsetSettings->Default_Rotation : Vector3{});
    }
}

void FldStgActionObject::_PlaceReset() {
    m_ActionIconCancelOrder = false;
    _LocalPlaceReset();
}

FldStgMapControl* FldStgActionObject::_LocalGetMapControl() const {
    return m_ParentCtrlWork && m_ParentCtrlWork->m_ParentFloatingCtrl
               ? m_ParentCtrlWork->m_ParentFloatingCtrl->m_ParentMapCtrl.get()
               : nullptr;
}

bool FldStgActionObject::_LocalCheckActionIconEnable() const {
    const scr_CharaBaseControl* girl = GirlOf(m_MapControl());
    return girl == nullptr || !girl->m_IsNowPickUp();
}

void FldStgActionObject::_BaseControlUpdate() {
    m_IsTouchActionIconTrigger = false;
    if (m_ActionIconData && m_ActionIconData->IsRelease() && m_LinkSensorBuoy) {
        OnIconTapped();
    }
    ControlUpdate();
}

void FldStgActionObject::OnIconTapped() {
    m_LinkSensorBuoy->_CheckBitSetActionIconTouch();
    if (m_ActionIconTouchMoveRotMode == eAIconTouchMoveRotMODE::Cancel) {
        m_LinkSensorBuoy->_CheckBitSetActionIconApproach(false);
        return;
    }
    const FldStgMapControl* map_control = m_MapControl();
    scr_CharaBaseControl* girl = GirlOf(map_control);
    if (girl == nullptr || girl->m_FldStgActObject.get() == this || girl->m_MoveCtrlMode() != eMoveMode::UserFreeRun ||
        girl->m_IsActionNow()) {
        return;
    }
    m_IsTouchActionIconTrigger = true;
    girl->ReqMoveCtrlModeObjApproachPoint(this, eApproachPointTARGET::ControlChara);

    // The partner comes along when there is a place for it; the girl then waits for it.
    scr_CharaBaseControl* partner = map_control->m_ControlTargetPartnerCtrl.get();
    if (partner != nullptr && m_ApproachPoint_Partner && partner->m_FldStgActObject.get() != this &&
        partner->m_MoveCtrlMode() == eMoveMode::ControlCharaFollow && !partner->m_IsActionNow()) {
        partner->ReqMoveCtrlModeObjApproachPoint(this, eApproachPointTARGET::PartnerChara);
        girl->SetMovePaterCtrl(partner);
    }
}

void FldStgActionObject::_ActionIconViewControlUpdate() {
    const bool shows = MayShowIcon() && !m_ActionIconCancelOrder && !m_ActionIconCancelOrder_1frm;
    m_b_AIconViewOnCheckBit = shows ? static_cast<std::uint8_t>(m_b_AIconViewOnCheckBit << 1 | 1) : 0;
    if (m_ActionIconData) {
        m_ActionIconData->SetVisible((m_b_AIconViewOnCheckBit & 3) == 3);
        m_ActionIconData->SetPosition(_GetAIconPostsion());
    }
    m_ActionIconCancelOrder_1frm = false;
}

bool FldStgActionObject::MayShowIcon() const {
    using eFieldCtrlMODE = FldStgFloatingControl::eFieldCtrlMODE;
    const FldStgMapControl* map_control = m_MapControl();
    if (map_control == nullptr || !map_control->m_ControlTargetCharaCtrl || !m_LinkSensorBuoy || m_ActionIconOff) {
        return false;
    }
    const scr_CharaBaseControl& girl = *map_control->m_ControlTargetCharaCtrl;
    const FldStgFloatingControl* active = map_control->m_NowActiveFloatingCtrl.get();
    const FldStgFloatingControl* own = m_ParentCtrlWork ? m_ParentCtrlWork->m_ParentFloatingCtrl.get() : nullptr;
    if (girl.m_IsActionNow() || girl.m_MoveCtrlMode() != eMoveMode::UserFreeRun ||
        m_LinkSensorBuoy->m_IsActionIconApprochTriger() ||
        (active != nullptr && active->m_FieldCtrlMode() != eFieldCtrlMODE::FreeRun) ||
        (own != nullptr && !own->m_IsActionIconEnable())) {
        return false;
    }
    const bool is_unconditional = m_ActionIconEmergeType == eActionIconEmergeTYPE::Unconditional;
    if ((!is_unconditional && !m_LinkSensorBuoy->m_IsSensorOn()) || !_LocalCheckActionIconEnable()) {
        return false;
    }
    return is_unconditional || !CanBeBehindWalls() || !IsBehindWall();
}

bool FldStgActionObject::IsBehindWall() const {
    const Vector3 start = m_AtachSceneObject->transform().Position();
    const Vector3 girl = GirlOf(m_MapControl())->GetPosition();
    const Vector3 line{girl.x - start.x, 0.05f, girl.z - start.z};
    return std::ranges::any_of(engine::physics3d::RaycastAll({start, line}, line.Length()),
                               [](const engine::RayHit& hit) {
                                   const SceneObject& object = hit.collider->object();
                                   return object.Get<FieldObjectColliderMapWall>() != nullptr ||
                                          object.Get<FieldObjectColliderMapWallOut>() != nullptr;
                               });
}

void FldStgActionObject::_ActionIconViewControlOnActiveRelease() {
    m_b_AIconViewOnCheckBit = 0;
    if (m_ActionIconData) {
        m_ActionIconData->SetVisible(false);
    }
}

bool FldStgActionObject::_IsCheckAIconTouchApproach(bool isCondiOK) {
    return m_LinkSensorBuoy && m_LinkSensorBuoy->_IsCheckSensorOnNumberOneApproach(isCondiOK);
}
