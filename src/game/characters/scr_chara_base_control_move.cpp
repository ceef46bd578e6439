// The move modes: each turns what it knows into a wanted facing and a force for the next move, and sees afterwards
// whether the character has arrived.

#include <cmath>

#include "engine/base/run_static.h"
#include "engine/picture/camera.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/approach/fld_stg_app_finder.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"

using engine::Vector3;

namespace {

constexpr float kStartDistance = 0.01f;  // nearer to its target nobody starts walking
constexpr float kArrivalDistance = 0.03f;
constexpr float kNearBehind = 0.3f;  // a tapped point nearer than this is not worth turning round for
constexpr float kStuckSeconds = 0.3f;
constexpr float kFacingReached = 0.1f;  // degrees

engine::RunStatic<int> s_placements;

}  // namespace

int scr_CharaBaseControl::PlacementsOfStuckCharacters() {
    return *s_placements;
}

void scr_CharaBaseControl::SetMoveCtrlMode(eMoveCtrlMode _CtrlMode) {
    if (m_MoveMode != _CtrlMode) {
        EnterMode(_CtrlMode);
    }
}

void scr_CharaBaseControl::EnterMode(eMoveCtrlMode mode) {
    m_MoveMode = mode;
    m_ApproachStep = eApproachStep::Walk;
    m_IsApproachWalking = m_NeedsNoWalk = false;
    m_MoveCtrlFinCheckStatus = eLastLeg::NotBegun;
    m_MovePartnerCtrl = nullptr;
}

// A request during an approach changes its target only; what comes after the first one still does.
void scr_CharaBaseControl::BeginApproach(eMoveCtrlModeApproachTYPE type, eMoveCtrlMode next_mode,
                                         eMoveCtrlModeApproachMoveType move_type) {
    m_MoveCtrlModeAppType = type;
    m_MoveCtrlModeAppObjModeNext = next_mode;
    m_MoveCtrlModeAppMoveType = move_type;
    m_TouchTargetStatus = eTouchTargetStatus::None;
    if (m_MoveMode != eMoveCtrlMode::MoveObjApproachPoint) {
        m_MoveCtrlModeAppObjModeLast = m_MoveMode;
        EnterMode(eMoveCtrlMode::MoveObjApproachPoint);
    }
}

void scr_CharaBaseControl::ReqMoveCtrlModeObjApproachPoint(FldStgActionObject* _ActObject,
                                                           eApproachPointTARGET _AppPointTarget,
                                                           eMoveCtrlMode _NextCtrlMode,
                                                           eMoveCtrlModeApproachMoveType _MoveType) {
    m_MoveCtrlModeAppObjTargetActObj = _ActObject;
    m_MoveCtrlModeAppPointTarget = _AppPointTarget;
    m_MoveCtrlModeAppFinishEventHandler = nullptr;
    BeginApproach(eMoveCtrlModeApproachTYPE::ActionObject, _NextCtrlMode, _MoveType);
}

void scr_CharaBaseControl::ReqMoveCtrlModeObjApproachPoint(const Vector3& _pos, const Quaternion& _rot,
                                                           MoveCtrlModeAppFinishEventHandler _EndEventHandler,
                                                           eMoveCtrlMode _NextCtrlMode,
                                                           eMoveCtrlModeApproachMoveType _MoveType) {
    m_MoveCtrlModeAppObjTargetPosition = _pos;
    m_MoveCtrlModeAppObjTargetRotation = _rot;
    m_MoveCtrlModeAppPointTarget = eApproachPointTARGET::ControlChara;
    m_MoveCtrlModeAppFinishEventHandler = std::move(_EndEventHandler);
    BeginApproach(eMoveCtrlModeApproachTYPE::PosRotFit, _NextCtrlMode, _MoveType);
}

void scr_CharaBaseControl::SetFreeRunMode(eMoveFreeRunMode _mode) {
    if (m_MoveCtrlFreeRunMode != _mode) {
        ClearFreeRunParam();
        m_MoveCtrlFreeRunMode = _mode;
    }
}

void scr_CharaBaseControl::ClearFreeRunParam() {
    m_TouchTargetStatus = eTouchTargetStatus::None;
    m_TouchTargetPostion = GetPosition();
    m_TouchTargetCaughtTimer = 0.0f;
    if (m_MoveNaviController) {
        m_MoveNaviController->_Reset();
    }
}

void scr_CharaBaseControl::_SetTouchMoveTargetRes(const ReqSearchMoveTargetRES& _res) {
    if (_res.m_ReqTauchTargetStatus != eTouchTargetStatus::None) {
        m_TouchTargetStatus = _res.m_ReqTauchTargetStatus;
        m_TouchTargetPostion = _res.m_ReqTauchTargetPostion;
        m_TouchTargetCaughtTimer = 0.0f;
    }
}

void scr_CharaBaseControl::_MoveCtrlParamReset(bool b_NavRelease) {
    m_TouchTargetStatus = eTouchTargetStatus::None;
    m_MoveCtrlFreeRunMode = eMoveFreeRunMode::TouchMove;
    m_MoveSpeedNow = m_MoveSpeedTarget = 0.0f;
    m_IsGroundBit = 1;
    if (m_MoveNaviController) {
        if (b_NavRelease) {
            m_MoveNaviController->_Release();
            m_MoveNaviController = nullptr;
        } else {
            m_MoveNaviController->_Reset();
        }
    }
    if (m_AppFinder) {
        m_AppFinder->_Reset();
    }
}

bool scr_CharaBaseControl::_IsCheckMoveEnable() const {
    return !m_AtachParentMapCtrl || !m_AtachParentMapCtrl->m_NowActiveFloatingCtrl ||
           !m_AtachParentMapCtrl->m_NowActiveFloatingCtrl->m_IsFreeRunCancel;
}

void scr_CharaBaseControl::_MoveCtrlModeUpdate() {
    m_AfterCheckMoveCtrlMode = eMoveCtrlMode::Unknow;
    const bool may_move = !m_IsActionNow() && _IsCheckMoveEnable();
    if (m_MoveMode == eMoveCtrlMode::MoveObjApproachPoint) {
        _MoveCtrlUpdt_MoveObjApproachPoint();
        m_AfterCheckMoveCtrlMode = m_MoveMode;
    } else if (m_MoveMode == eMoveCtrlMode::ControlCharaFollow && may_move) {
        _MoveCtrlUpdt_ControlCharaFollow();
        m_AfterCheckMoveCtrlMode = m_MoveMode;
    } else if (m_MoveMode == eMoveCtrlMode::UserFreeRun && may_move) {
        if (m_MoveCtrlFreeRunMode == eMoveFreeRunMode::VirtualPad) {
            _MoveCtrlUpdt_FreeRunVirtualPad();
        } else {
            _MoveCtrlUpdt_FreeRunTouchMove();
            m_AfterCheckMoveCtrlMode = m_MoveMode;
        }
    } else {
        m_MoveCtrlMoveForceNow = 0.0f;
    }
}

// The stick gives the direction as the camera sees it; how far it is pushed counts for the speed only.
void scr_CharaBaseControl::_MoveCtrlUpdt_FreeRunVirtualPad() {
    const float push = m_key_CalcValue_H * m_key_CalcValue_H + m_key_CalcValue_V * m_key_CalcValue_V;
    const bool is_pushed = push >= m_InputDirReactionThreshold * m_InputDirReactionThreshold;
    m_MoveCtrlMoveForceNow_vsori = is_pushed ? push : 0.0f;
    m_MoveCtrlMoveForceNow = is_pushed ? 1.0f : 0.0f;

    const engine::Camera* camera = CameraOf(m_AtachParentMapCtrl.get());
    if (!is_pushed || camera == nullptr) {
        return;
    }
    const engine::Transform& view = camera->object().transform();
    const Vector3 direction = view.Right() * m_key_CalcValue_H + view.Forward().Flat().Normalised() * m_key_CalcValue_V;
    if (direction.Normalised() != Vector3::kZero) {
        FaceTowards(direction.Normalised());
    }
}

void scr_CharaBaseControl::_MoveCtrlUpdt_FreeRunTouchMove() {
    const bool has_target = m_TouchTargetStatus != eTouchTargetStatus::None;
    _MoveCtrlUpdt_TargetPointMove_Req(has_target ? m_TouchTargetPostion : GetPosition(), has_target, kStartDistance,
                                      m_TouchTargetStatus == eTouchTargetStatus::Floor);
}

void scr_CharaBaseControl::_MoveCtrlUpdt_ControlCharaFollow() {
    if (m_MoveNaviController) {
        m_MoveNaviController->_ReqActive();
    }
    const scr_CharaBaseControl* girl = GirlOf(m_AtachParentMapCtrl.get());
    _MoveCtrlUpdt_TargetPointMove_Req(girl != nullptr ? girl->GetPosition() : GetPosition(), true,
                                      m_CharaFollowDistance, false);
}

void scr_CharaBaseControl::_MoveCtrlUpdt_MoveObjApproachPoint() {
    if (m_ApproachStep != eApproachStep::Walk) {
        return;
    }
    Vector3 target = m_MoveCtrlModeAppObjTargetPosition;
    if (m_MoveCtrlModeAppType == eMoveCtrlModeApproachTYPE::ActionObject) {
        using eRotMODE = FldStgActionObject::eAIconTouchMoveRotMODE;
        const FldStgActionObject* object = m_MoveCtrlModeAppObjTargetActObj.get();
        m_MoveTarget_HitAppPoint =
            object != nullptr ? object->_GetApproachPointObject(m_MoveCtrlModeAppPointTarget) : nullptr;
        target = m_MoveTarget_HitAppPoint ? m_MoveTarget_HitAppPoint->object().transform().Position() : GetPosition();
        const Vector3 way = target - GetPosition();
        const bool only_turns = object != nullptr && (object->m_ActionIconTouchMoveRotMode == eRotMODE::RotOnly ||
                                                      object->m_ActionIconTouchMoveRotMode == eRotMODE::Cancel);
        // What shows its icon to somebody whom a timeline keeps seated is within reach.
        if (m_IsTimeLineTarget || only_turns || (std::abs(way.y) < 1.0f && way.Flat().Length() < kStartDistance)) {
            m_NeedsNoWalk = true;
            return;
        }
    }
    if (m_MoveNaviController) {
        m_MoveNaviController->_ReqActive();
    }
    _MoveCtrlUpdt_TargetPointMove_Req(target, true, kStartDistance, false);
    m_IsApproachWalking = true;
}

// Heads for the next corner of the way to a point. Without a way the character stays where it is, and the check
// after the move finds it stuck.
void scr_CharaBaseControl::_MoveCtrlUpdt_TargetPointMove_Req(const Vector3& _TargetPostion, bool b_TargetMoveActive,
                                                             float f_OnCheckParam, bool b_FreeRunNeqrCheck) {
    const Vector3 position = GetPosition();
    m_TargetPointMoveResult = eMoveResult::UnderWay;
    m_TargetPointMove_RelayPointLast = false;
    m_TargetPointMove_FinPos = _TargetPostion;
    m_MoveTargetDistance = b_TargetMoveActive ? Distance(position, _TargetPostion) : 0.0f;

    Vector3 aim = _TargetPostion;
    bool has_path = false;
    if (b_TargetMoveActive && m_MoveNaviController && m_MoveNaviController->IsActive()) {
        m_MoveNaviController->_ReqSetTargetGoalPoint(_TargetPostion);
        if (m_MoveNaviController->IsPathEnable()) {
            has_path = true;
            aim = m_MoveNaviController->m_RefTargetRelayPoint;
            m_TargetPointMove_FinPos = m_MoveNaviController->m_RefNavLastPoint;
            m_TargetPointMove_RelayPointLast = m_MoveNaviController->m_IsRefRargetRelayPointLast;
            m_MoveTargetDistance = m_MoveNaviController->m_TargetGoalDistance;
        }
    }

    const bool is_new_target = m_MoveCtrlLastPosFin != _TargetPostion;
    if (is_new_target || !b_TargetMoveActive || !m_TargetPointMove_RelayPointLast) {
        m_MoveCtrlFinCheckStatus = eLastLeg::NotBegun;
    }
    if (is_new_target) {
        m_TouchTargetCaughtTimer = 0.0f;
    }
    m_MoveCtrlLastPosFin = _TargetPostion;

    const float to_end = (m_TargetPointMove_FinPos - position).Flat().Length();
    const Vector3 to_aim = (aim - position).Flat();
    bool moves = has_path && to_end >= f_OnCheckParam;
    if (moves && to_aim != Vector3::kZero) {
        const bool is_behind =
            Dot(to_aim.Normalised(), m_MoveCtrlQuatAttitudeTar * Vector3::kForward) < 0.4f && to_end < kNearBehind;
        if (b_FreeRunNeqrCheck && m_TargetPointMove_RelayPointLast && is_behind) {
            moves = false;
        } else {
            FaceTowards(to_aim);
        }
    }
    m_MoveCtrlMoveForceNow = moves ? 1.0f : 0.0f;
}

scr_CharaBaseControl::eMoveResult scr_CharaBaseControl::_MoveCtrlUpdt_TargetPointMove_Check(bool b_TargetMoveActive,
                                                                                            float f_OnCheckParam) {
    m_TargetPointMoveResult = eMoveResult::UnderWay;
    if (!b_TargetMoveActive || m_IsTimeLineTarget) {  // who is held by a timeline walks on when it lets go
        return m_TargetPointMoveResult;
    }
    if (m_TargetPointMove_RelayPointLast && m_MoveCtrlFinCheckStatus != eLastLeg::Over) {
        const Vector3 rest = (m_TargetPointMove_FinPos - GetPosition()).Flat();
        const Vector3 direction = rest.Normalised();
        const bool has_passed =
            m_MoveCtrlFinCheckStatus == eLastLeg::Walking && Dot(direction, m_MoveCtrlLastCheckSub) < 0.0f;
        m_MoveCtrlFinCheckStatus = rest.Length() <= f_OnCheckParam || has_passed ? eLastLeg::Over : eLastLeg::Walking;
        m_MoveCtrlLastCheckSub = direction;
    }
    if (m_MoveCtrlFinCheckStatus == eLastLeg::Over) {
        m_TargetPointMoveResult = eMoveResult::Reached;
    } else if (IsStuck()) {
        m_TargetPointMoveResult = eMoveResult::Stuck;
    }
    return m_TargetPointMoveResult;
}

// For some time it has covered less than a tenth of the way that its speed would give.
bool scr_CharaBaseControl::IsStuck() {
    const float time = engine::clock::FrameTime();
    if (m_MoveSpeedNow > 0.0f && Distance(GetPosition(), m_BfrPosition) / time / m_MoveSpeedNow >= 0.1f &&
        m_IsGroundCheck()) {
        m_TouchTargetCaughtTimer = 0.0f;
        return false;
    }
    m_TouchTargetCaughtTimer += time;
    return m_TouchTargetCaughtTimer > kStuckSeconds;
}

void scr_CharaBaseControl::_MoveCtrlModeUpdate_FinCheck() {
    if (m_AfterCheckMoveCtrlMode != m_MoveMode) {
        return;
    }
    if (m_MoveMode == eMoveCtrlMode::UserFreeRun) {
        _MoveCtrlUpdt_FreeRunTouchMove_FinCheck();
    } else if (m_MoveMode == eMoveCtrlMode::ControlCharaFollow) {
        _MoveCtrlUpdt_TargetPointMove_Check(true, m_CharaFollowDistance);
    } else if (m_MoveMode == eMoveCtrlMode::MoveObjApproachPoint) {
        _MoveCtrlUpdt_MoveObjApproachPoint_FinCheck();
        _MoveCtrlUpdt_MoveObjApproachPointAfter();
    }
}

void scr_CharaBaseControl::StandStill() {
    m_MoveSpeedNow = m_MoveSpeedTarget = m_MoveCtrlMoveForceNow = 0.0f;
}

void scr_CharaBaseControl::_MoveCtrlUpdt_FreeRunTouchMove_FinCheck() {
    const bool has_target = m_TouchTargetStatus != eTouchTargetStatus::None;
    const eMoveResult result = _MoveCtrlUpdt_TargetPointMove_Check(has_target, kArrivalDistance);
    if (result == eMoveResult::Reached) {
        StandStill();
    }
    if (result != eMoveResult::UnderWay) {
        m_TouchTargetStatus = eTouchTargetStatus::None;
    }
}

void scr_CharaBaseControl::_MoveCtrlUpdt_MoveObjApproachPoint_FinCheck() {
    if (m_ApproachStep != eApproachStep::Walk) {
        return;
    }
    const eMoveResult result =
        m_IsApproachWalking ? _MoveCtrlUpdt_TargetPointMove_Check(true, kArrivalDistance) : eMoveResult::UnderWay;
    m_MoveCtrlStatusNoMoveCheck = m_MoveCtrlStatusNoMoveCheck || m_NeedsNoWalk;
    if (result == eMoveResult::UnderWay && !m_NeedsNoWalk) {
        return;
    }
    TurnForApproach();
    if (result != eMoveResult::UnderWay) {
        *s_placements += result == eMoveResult::Stuck ? 1 : 0;
        SetPostion(m_TargetPointMove_FinPos, true, true);
        StandStill();
    }
    m_ApproachStep = eApproachStep::Turn;
}

void scr_CharaBaseControl::TurnForApproach() {
    if (m_MoveCtrlModeAppType == eMoveCtrlModeApproachTYPE::PosRotFit) {
        m_MoveCtrlQuatAttitudeTar = m_MoveCtrlModeAppObjTargetRotation;
        _UpdteDiffCheckMoveCtrlQuatAttitudeTar();
        return;
    }
    using eRotMODE = FldStgActionObject::eAIconTouchMoveRotMODE;
    const FldStgActionObject* object = m_MoveCtrlModeAppObjTargetActObj.get();
    if (object == nullptr || object->m_ActionIconTouchMoveRotMode == eRotMODE::MoveOnly ||
        object->m_ActionIconTouchMoveRotMode == eRotMODE::Cancel) {
        return;
    }
    const FiledObjectApproachPointBase* point = m_MoveTarget_HitAppPoint.get();
    const Vector3 direction = point != nullptr && point->m_Mode == FiledObjectApproachPointBase::eMODE::POSROT
                                  ? point->object().transform().Forward().Flat()
                                  : (object->_GetAIconPostsion() - GetPosition()).Flat();
    if (direction.Normalised() != Vector3::kZero) {
        FaceTowards(direction);
    }
}

void scr_CharaBaseControl::_MoveCtrlUpdt_MoveObjApproachPointAfter() {
    if (m_ApproachStep == eApproachStep::Walk) {
        return;
    }
    StandStill();  // also one who was on the way elsewhere and needs no walk
    if (m_ApproachStep == eApproachStep::Turn &&
        (std::abs(m_MoveCtrlQuatAttitudeDiffAngle) < kFacingReached || !m_IsGroundCheck())) {
        m_ApproachStep = eApproachStep::WaitForPartner;
    }
    if (m_ApproachStep == eApproachStep::WaitForPartner &&
        (!m_MovePartnerCtrl || m_MovePartnerCtrl->m_MoveMode != eMoveCtrlMode::MoveObjApproachPoint)) {
        m_ApproachStep = eApproachStep::Finish;
    }
    if (m_ApproachStep == eApproachStep::Finish) {
        m_ApproachStep = eApproachStep::Finished;
        ReportApproach();
        LeaveApproach();
    }
}

void scr_CharaBaseControl::ReportApproach() {
    if (m_MoveCtrlModeAppType == eMoveCtrlModeApproachTYPE::PosRotFit) {
        SetRotattion(m_MoveCtrlModeAppObjTargetRotation);
        m_MoveCtrlModeAppFinishEventHandler(this);
    } else if (m_MoveCtrlModeAppPointTarget == eApproachPointTARGET::ControlChara && m_MoveCtrlModeAppObjTargetActObj &&
               m_MoveCtrlModeAppObjTargetActObj->m_LinkSensorBuoy) {
        m_MoveCtrlModeAppObjTargetActObj->m_LinkSensorBuoy->_CheckBitSetActionIconApproach(m_MoveCtrlStatusNoMoveCheck);
    }
}

// The handler has run: what it asked for is overruled by the mode that was to follow.
void scr_CharaBaseControl::LeaveApproach() {
    SetMoveCtrlMode(ModeThatFollows());
}

scr_CharaBaseControl::eMoveCtrlMode scr_CharaBaseControl::ModeThatFollows() const {
    if (m_MoveCtrlModeAppObjModeNext == eMoveCtrlMode::Unknow) {
        return eMoveCtrlMode::UserFreeRun;
    }
    return m_MoveCtrlModeAppObjModeNext == eMoveCtrlMode::LastMode ? m_MoveCtrlModeAppObjModeLast
                                                                   : m_MoveCtrlModeAppObjModeNext;
}

scr_CharaBaseControl::eMoveCtrlMode scr_CharaBaseControl::ModeAfterApproach() const {
    return m_MoveMode == eMoveCtrlMode::MoveObjApproachPoint ? ModeThatFollows() : m_MoveMode;
}
