#include "game/characters/scr_chara_base_control.h"

#include <algorithm>
#include <cmath>

#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "game/field/approach/fld_stg_app_finder.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/fld_stg_virtual_pad.h"
#include "game/system/kvat_middle_util.h"
#include "middle/input/lower/input_lower_master.h"
#include "middle/input/middle/input_middle_master.h"
#include "middle/resource/resource_manager.h"

using engine::Quaternion;
using engine::SceneObject;
using engine::Vector3;

namespace {

constexpr float kSpeedUp = 15.0f;  // units per second and second
constexpr float kSlowDown = 15.0f;
constexpr float kTurningSpeed = 1080.0f;  // degrees per second
constexpr float kTurnOnTheSpot = 70.0f;   // who has to turn further stops first
constexpr float kStepDown = 0.45f;
constexpr float kSlowestOnSlope = 0.2f;
constexpr float kBehind = 0.9f;

// Moves the value of a pair of keys toward where they push it.
float Push(float value, bool down, bool up) {
    return engine::MoveTowards(value, down ? -1.0f : up ? 1.0f : 0.0f, 0.3f);
}

}  // namespace

void scr_CharaBaseControl::AddBodyAndPlayer(SceneObject* _obj, float f_Height, float f_radius) {
    auto* body = _obj->Add<engine::CharacterBody>();
    body->slope_limit = 60.0f;
    body->step_height = 0.25f;
    body->skin = f_radius * 0.1f;
    body->SetHeight(f_Height);
    body->SetRadius(f_radius);
    body->SetCentre({0.0f, f_Height * 0.5f + body->skin, 0.0f});
    _obj->Add<scr_ModelMotionController>();
}

void scr_CharaBaseControl::_TemplateInitSetting(SceneObject* _obj, float f_Height, float f_radius) {
    AddBodyAndPlayer(_obj, f_Height, f_radius);
    auto* obstacle = _obj->Add<engine::NavObstacle>();
    obstacle->SetCapsule(f_radius, f_Height);
    obstacle->SetEnabled(false);
}

SceneObject* scr_CharaBaseControl::_Instantiate(kvatRsrc::RsrcTemplate::eID id, float f_Height, float f_radius) {
    SceneObject* character = engine::Instantiate(kvatMiddle::ResourceManager::GetLoadedResource(id));
    if (character != nullptr) {
        _TemplateInitSetting(character, f_Height, f_radius);
    }
    return character;
}

void scr_CharaBaseControl::OnCreated() {
    const Vector3 position = GetPosition();
    const Quaternion rotation = object().transform().Rotation();
    m_ChrCtrl = object().Get<engine::CharacterBody>();
    m_MdlMtnCtrl = object().Get<scr_ModelMotionController>();
    m_NavMeshObstacle = object().Get<engine::NavObstacle>();
    if (HasActionObject()) {
        m_FldStgActObject = engine::Make<FldStgActionObject_CharaBease>(&object(), this);
        m_FldStgAppSenBuoy = engine::Make<FldStgAppSenBuoy>(nullptr, m_FldStgActObject.get());
    }
    if (m_ChrCtrl) {
        m_ChrCtrl->on_contact = Bind(this, &scr_CharaBaseControl::OnControllerColliderHit);
        m_AppFinder = SceneObject::Create("FldStgAppFinder")->Add<FldStgAppFinder>();
        m_AppFinder->_CreateSetting(&object(), m_ChrCtrl->radius() * 1.75f, m_ChrCtrl->height() * 1.1f,
                                    m_ChrCtrl->centre().y);
    }
    SetPostion(position, false, true);
    SetRotattion(rotation);
    _LocalAwake();
}

void scr_CharaBaseControl::Fields(engine::FieldVisitor& visit) {
    visit("m_MoveSpeedNow", m_MoveSpeedNow);
    visit("m_NowSetAnimClipPackId", m_NowSetAnimClipPackId);
}

void scr_CharaBaseControl::_SetCreateFldStgControls(FldStgMapControl* _MapControl, eActionIconTYPE _AIconType) {
    m_AtachParentMapCtrl = _MapControl;
    if (m_FldStgActObject) {
        m_FldStgActObject->_ReqCreateActionIcon(_AIconType);
    }
}

void scr_CharaBaseControl::_SetNavMeshObstacleActive(bool b_Value) {
    if (m_NavMeshObstacle) {
        m_NavMeshObstacle->SetEnabled(b_Value);
    }
}

void scr_CharaBaseControl::_GameUpdate() {
    if (!object().IsActiveSelf()) {
        return;
    }
    _GetUserInputMoveControlParams();
    _MoveCtrlModeUpdate();
    UpdateStatus();
    _CharaCtrlUpdate();
    _ActionCtrlUpdate(m_ActionCtrlParams);
}

void scr_CharaBaseControl::_AfterGameUpdate() {
    _CharacterControlTransformUpdate();
    if (!m_IsTimeLineTarget) {
        _CharaMoveCtrlAnimUpdate();
    }
    TurnToTarget();
    _MoveCtrlModeUpdate_FinCheck();
    _UpdateChangeMovRotation();
    if (m_MdlMtnCtrl) {
        m_MdlMtnCtrl->_MotionUpdate();
    }
}

// In a stage only a finger steers, so that what keeps touches off keeps her still. Elsewhere the keys and the stick do.
void scr_CharaBaseControl::_GetUserInputMoveControlParams() {
    if (m_AtachParentMapCtrl) {
        const FldStgVirtualPad* pad = m_AtachParentMapCtrl->m_FldStgVirtualPad.get();
        m_key_CalcValue_H = pad != nullptr ? pad->m_VirtualStickValue.x : 0.0f;
        m_key_CalcValue_V = pad != nullptr ? pad->m_VirtualStickValue.y : 0.0f;
        return;
    }
    using namespace kvatMiddle::Input;
    const auto held = [](Code::eKVATKEYCODE key) {
        return Low::InputLowerMaster::GetKey(key, Code::eKVATINPUTMODE::PRESS);
    };
    const auto stick = [](Code::eKVATINPUTAXIS axis, float keys) {
        const float value = Middle::InputMiddleMaster::GetPadStick_Float(Code::eKVATPADSTICKCODE::L, axis, false);
        return std::abs(value) > 0.01f ? value : keys;
    };
    const bool left = held(Code::eKVATKEYCODE::A);
    const bool right = held(Code::eKVATKEYCODE::D);
    m_key_CalcValue_H = Push(m_key_CalcValue_H, left && !right, right && !left);
    m_key_CalcValue_V = Push(m_key_CalcValue_V, held(Code::eKVATKEYCODE::S), held(Code::eKVATKEYCODE::W));
    m_key_CalcValue_H = stick(Code::eKVATINPUTAXIS::X, m_key_CalcValue_H);
    m_key_CalcValue_V = stick(Code::eKVATINPUTAXIS::Y, m_key_CalcValue_V);
}

void scr_CharaBaseControl::UpdateStatus() {
    if (!m_IsGroundCheck()) {
        m_NowCharaMoveCtrlStatus = m_FallForce < 0.0f ? eCharaMoveCtrlStatus::Fall : eCharaMoveCtrlStatus::Jump;
    } else if (m_MoveSpeedNow != 0.0f) {
        m_NowCharaMoveCtrlStatus = eCharaMoveCtrlStatus::Forward;
    } else if (m_NowCharaMoveCtrlStatus != eCharaMoveCtrlStatus::IdleOverride) {
        m_NowCharaMoveCtrlStatus = eCharaMoveCtrlStatus::Idle;
    }
}

void scr_CharaBaseControl::_ReqMoveCtrlStatusIdleOverrideClear() {
    if (m_NowCharaMoveCtrlStatus == eCharaMoveCtrlStatus::IdleOverride) {
        m_NowCharaMoveCtrlStatus = eCharaMoveCtrlStatus::Idle;
    }
}

void scr_CharaBaseControl::_CharacterControlTransformUpdate() {
    m_BfrPosition = GetPosition();
    if (m_ExternalMode != eExternalMODE::NONE || m_IsTimeLineTarget || m_IsMoveChild) {
        return;
    }
    if (!m_CancelGravity) {
        m_FallForce -= kvatMiddleUtil::f_G_ACC * engine::clock::FrameTime();
    }
    UpdateSpeed();
    const Vector3 way = WayOfFrame();

    m_OnCCHC_CheckGrdNormal = m_OnCCHC_CheckHitPoint = {};
    if (object().IsActiveInScene() && m_MoveMode != eMoveCtrlMode::Scarecrow) {
        m_ChrCtrl->MoveAtSpeed(way.Normalised() * (SlopeFactor() * m_MoveSpeedNow));
    }
    m_OnCCHC_LastGroundNormal = m_OnCCHC_CheckGrdNormal;

    // Down a step or a slope the character stays on the ground.
    if (!m_CancelGravity && m_FallForce < 0.0f && !m_ChrCtrl->IsGrounded() && (m_IsGroundBit & 1) != 0) {
        _GroundFit();
    }
    m_IsGroundBit <<= 1;
    if (m_ChrCtrl->IsGrounded() || m_CancelGravity) {
        m_FallForce = 0.0f;
        m_IsGroundBit |= 1;
    }
    object().transform().SetRotation(m_MoveCtrlQuatAttitudeNow);
}

void scr_CharaBaseControl::UpdateSpeed() {
    m_MoveSpeedTarget = m_MoveCtrlMoveForceNow * m_MoveSpeedMax;
    if (!m_IsGroundCheck()) {
        return;
    }
    const bool stops = std::abs(m_MoveCtrlQuatAttitudeDiffAngle) > kTurnOnTheSpot;
    const float goal = stops ? 0.0f : m_MoveSpeedTarget;
    const float change = goal > m_MoveSpeedNow ? kSpeedUp : kSlowDown;
    m_MoveSpeedNow = engine::MoveTowards(m_MoveSpeedNow, goal, change * engine::clock::FrameTime());
}

// Along the wanted facing: only what is seen turns slowly. In the air the last way on the ground goes on.
Vector3 scr_CharaBaseControl::WayOfFrame() {
    if (!m_IsGroundCheck()) {
        return m_LastAddMove.Flat();
    }
    const Quaternion upright = Quaternion::FromToRotation(m_MoveCtrlQuatAttitudeTar * Vector3::kUp, Vector3::kUp);
    const Vector3 direction = upright * m_MoveCtrlQuatAttitudeTar * Vector3::kForward;
    m_LastAddMove = direction * (m_MoveSpeedNow * engine::clock::FrameTime());
    return m_LastAddMove;
}

// Up or down a slope is slower, across it isn't. Who has touched no ground creeps.
float scr_CharaBaseControl::SlopeFactor() const {
    const Vector3& normal = m_OnCCHC_LastGroundNormal;
    const float upright = Dot(Vector3::kUp, normal);
    if (upright >= 1.0f) {
        return upright;
    }
    const Vector3 ahead = Cross(object().transform().Right(), normal).Normalised();
    const Vector3 across = Cross(Vector3::kUp, normal).Normalised();
    const float slowest = std::max(upright, kSlowestOnSlope);
    return slowest + (1.0f - slowest) * std::abs(Dot(ahead, across));
}

void scr_CharaBaseControl::OnControllerColliderHit(const engine::BodyContact& contact) {
    if (contact.normal.y <= 0.0f || contact.move_direction.y >= 0.0f) {
        return;
    }
    const bool is_first = m_OnCCHC_CheckGrdNormal == Vector3::kZero;
    const bool is_new_point = (contact.point - m_OnCCHC_CheckHitPoint).LengthSquared() > 0.0f;
    m_OnCCHC_CheckGrdNormal = is_first || is_new_point ? contact.normal : m_OnCCHC_LastGroundNormal;
    m_OnCCHC_CheckHitPoint = contact.point;
}

// Down to the ground if it is near, else nowhere.
void scr_CharaBaseControl::_GroundFit() {
    const Vector3 position = GetPosition();
    const Vector3 normal = m_OnCCHC_LastGroundNormal;
    m_OnCCHC_CheckGrdNormal = m_OnCCHC_CheckHitPoint = {};
    if (object().IsActiveInScene()) {
        m_ChrCtrl->Move({0.0f, -kStepDown, 0.0f});
    }
    m_OnCCHC_LastGroundNormal = m_OnCCHC_CheckGrdNormal;
    if (!m_ChrCtrl->IsGrounded()) {
        object().transform().SetPosition(position);
        m_OnCCHC_LastGroundNormal = normal;
    }
}

void scr_CharaBaseControl::SetPostion(const Vector3& pos, bool b_GroundFit, bool b_IsBfrPosUpdate) {
    object().transform().SetPosition(pos);
    if (m_MoveNaviController) {
        m_MoveNaviController->_PosSync();
    }
    if (b_GroundFit && object().IsActiveInScene() && !m_CancelGravity) {
        _GroundFit();
    }
    if (b_IsBfrPosUpdate) {
        m_BfrPosition = GetPosition();
    }
}

void scr_CharaBaseControl::StandAt(const engine::Transform& place) {
    SetPostion(place.Position(), false, true);
    SetRotattion(place.Rotation());
}

Vector3 scr_CharaBaseControl::PlaceBehind() const {
    return GetPosition() - GetRotation() * Vector3::kForward * kBehind;
}

void scr_CharaBaseControl::SetLocalPostion(const Vector3& pos, bool b_GroundFit) {
    object().transform().SetLocalPosition(pos);
    if (m_MoveNaviController) {
        m_MoveNaviController->_PosSync();
    }
    if (b_GroundFit) {
        _GroundFit();
    }
    m_BfrPosition = GetPosition();
}

void scr_CharaBaseControl::SetRotattion(const Quaternion& rot) {
    m_MoveCtrlQuatAttitudeNow = m_MoveCtrlQuatAttitudeTar = rot;
    _UpdteDiffCheckMoveCtrlQuatAttitudeTar();
}

void scr_CharaBaseControl::TurnToTarget() {
    if (!m_IsGroundCheck()) {
        return;
    }
    _UpdteDiffCheckMoveCtrlQuatAttitudeTar();
    const float difference = std::abs(m_MoveCtrlQuatAttitudeDiffAngle);
    if (difference != 0.0f) {
        const float part = std::min(1.0f, kTurningSpeed * engine::clock::FrameTime() / difference);
        m_MoveCtrlQuatAttitudeNow = Slerp(m_MoveCtrlQuatAttitudeNow, m_MoveCtrlQuatAttitudeTar, part);
    }
}

void scr_CharaBaseControl::_UpdteDiffCheckMoveCtrlQuatAttitudeTar() {
    m_MoveCtrlQuatAttitudeDiffAngle = SignedAngle(m_MoveCtrlQuatAttitudeNow * Vector3::kForward,
                                                  m_MoveCtrlQuatAttitudeTar * Vector3::kForward, Vector3::kUp);
}

void scr_CharaBaseControl::TurnTo(const Quaternion& facing) {
    m_MoveCtrlQuatAttitudeTar = facing;
    _UpdteDiffCheckMoveCtrlQuatAttitudeTar();
}

void scr_CharaBaseControl::_ReqChangeMoveRotation(const Quaternion& _base, const Quaternion& _target, float _time) {
    m_chgMovRot_BaseQ = _base;
    m_chgMovRot_TargetQ = _target;
    m_chgMovRot_SetTime = m_chgMovRot_NowTime = _time;
}

void scr_CharaBaseControl::_UpdateChangeMovRotation() {
    if (m_chgMovRot_SetTime <= 0.0f) {
        return;
    }
    const float time = m_chgMovRot_SetTime;
    m_chgMovRot_NowTime -= engine::clock::FrameTime();
    if (m_chgMovRot_NowTime < 0.0f) {
        m_chgMovRot_NowTime = m_chgMovRot_SetTime = 0.0f;
    }
    SetRotattion(Lerp(m_chgMovRot_BaseQ, m_chgMovRot_TargetQ, 1.0f - m_chgMovRot_NowTime / time));
}

void scr_CharaBaseControl::OnClipEvent(const engine::ClipEvent& event) {
    if (event.function != "BrenikEvent") {
        return;
    }
    AnimClipEvent(event, event.text);
}

void scr_CharaBaseControl::FldStgActionObject_CharaBease::_LocalPlaceReset() {
    if (m_AtachCaraBaseCtrl && m_AtachCaraBaseCtrl->m_NowBringActionObjTarget) {
        m_AtachCaraBaseCtrl->_NowBringReset();
    }
}

FldStgMapControl* scr_CharaBaseControl::FldStgActionObject_CharaBease::_LocalGetMapControl() const {
    return m_AtachCaraBaseCtrl ? m_AtachCaraBaseCtrl->m_AtachParentMapCtrl.get() : nullptr;
}

// Her own icon puts down what she carries, but only where nothing else is in reach. Others can be acted on while her
// hands are free.
bool scr_CharaBaseControl::FldStgActionObject_CharaBease::_LocalCheckActionIconEnable() const {
    const scr_CharaBaseControl* girl = GirlOf(m_MapControl());
    if (girl != nullptr && m_AtachCaraBaseCtrl == girl) {
        return !m_ParentCtrlWork || !m_ParentCtrlWork->m_ParentFloatingCtrl ||
               !m_ParentCtrlWork->m_ParentFloatingCtrl->m_IsAnySensorOn;
    }
    return girl == nullptr || !girl->m_IsNowPickUp();
}
