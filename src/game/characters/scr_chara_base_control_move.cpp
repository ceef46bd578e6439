// The move modes: each turns what it knows into a wanted facing and a force for the next move, and sees afterwards
// whether the character has arrived.

#include <cmath>

#include "engine/picture/camera.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/approach/fld_stg_app_finder.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"

using engine::Vector3;

namespace {

// Used for touch moves only; following has its own m_CharaFollowDistance.
constexpr float kArrivalDistance = 0.03f;

}  // namespace

// Asking for the current mode does nothing, so a caller may repeat the request without restarting
// the approach or the walk.
void scr_CharaBaseControl::SetMoveCtrlMode(eMoveCtrlMode _CtrlMode) {
    if (m_MoveMode != _CtrlMode) {
        EnterMode(_CtrlMode);
    }
}

// Restarts the approach and the walk whatever the old mode was. For an approach the target has
// already been handed over by SendTo when Begin is called here.
void scr_CharaBaseControl::EnterMode(eMoveCtrlMode mode) {
    m_MoveMode = mode;
    m_Approach.Begin();
    m_Walk.BeginLastLeg();
}

// A request during an approach changes its target only; what comes after the first one still does.
void scr_CharaBaseControl::BeginApproach(eMoveCtrlMode next_mode, eMoveCtrlModeApproachMoveType move_type) {
    // The next mode and the pace are taken from every request, also from one made during an
    // approach. Only m_ModeBeforeApproach is spared then.
    m_ModeAfterApproach = next_mode;
    m_Approach.m_Pace = move_type;
    // An earlier tap is forgotten, so the character does not set off for it once free running
    // returns.
    m_TouchTargetStatus = eTouchTargetStatus::None;
    if (m_MoveMode != eMoveCtrlMode::MoveObjApproachPoint) {
        // Noted only on the way in from another mode; otherwise LastMode would lead back into the
        // approach itself. From UserFreeRun to one target and then, before arrival, to a second
        // with LastMode, the character still ends in UserFreeRun.
        m_ModeBeforeApproach = m_MoveMode;
        EnterMode(eMoveCtrlMode::MoveObjApproachPoint);
    }
}

void scr_CharaBaseControl::ReqMoveCtrlModeObjApproachPoint(FldStgActionObject* _ActObject,
                                                           eApproachPointTARGET _AppPointTarget,
                                                           eMoveCtrlMode _NextCtrlMode,
                                                           eMoveCtrlModeApproachMoveType _MoveType, bool _IsMoveCut) {
    // The target goes in first, because BeginApproach may start the approach at once.
    m_Approach.SendTo(_ActObject, _AppPointTarget, _IsMoveCut);
    BeginApproach(_NextCtrlMode, _MoveType);
}

void scr_CharaBaseControl::ReqMoveCtrlModeObjApproachPoint(const Vector3& _pos, const Quaternion& _rot,
                                                           MoveCtrlModeAppFinishEventHandler _EndEventHandler,
                                                           eMoveCtrlMode _NextCtrlMode,
                                                           eMoveCtrlModeApproachMoveType _MoveType) {
    m_Approach.SendTo(_pos, _rot, std::move(_EndEventHandler));
    BeginApproach(_NextCtrlMode, _MoveType);
}

void scr_CharaBaseControl::SetFreeRunMode(eMoveFreeRunMode _mode) {
    if (m_MoveCtrlFreeRunMode != _mode) {
        // The old mode's target and path are cleared before the new mode is set; repeating the
        // current mode keeps them.
        ClearFreeRunParam();
        m_MoveCtrlFreeRunMode = _mode;
    }
}

void scr_CharaBaseControl::ClearFreeRunParam() {
    m_TouchTargetStatus = eTouchTargetStatus::None;
    // The character's own position replaces the old point, so no distant target is left behind.
    m_TouchTargetPostion = GetPosition();
    m_Walk.ForgetStanding();
    if (m_MoveNaviController) {
        m_MoveNaviController->_Reset();
    }
}

void scr_CharaBaseControl::_SetTouchMoveTargetRes(const ReqSearchMoveTargetRES& _res) {
    // A search that found nothing leaves the present target alone, so the walk goes on.
    if (_res.m_ReqTauchTargetStatus != eTouchTargetStatus::None) {
        m_TouchTargetStatus = _res.m_ReqTauchTargetStatus;
        m_TouchTargetPostion = _res.m_ReqTauchTargetPostion;
        m_Walk.ForgetStanding();
    }
}

// Both variants also return free running to TouchMove. As each newly accepted action comes through
// here, VirtualPad has to be set again afterwards if it is wanted.
void scr_CharaBaseControl::_MoveCtrlParamReset(bool b_NavRelease) {
    m_TouchTargetStatus = eTouchTargetStatus::None;
    m_MoveCtrlFreeRunMode = eMoveFreeRunMode::TouchMove;
    m_MoveSpeedNow = m_MoveSpeedTarget = 0.0f;
    m_IsGroundBit = 1;
    if (m_MoveNaviController) {
        if (b_NavRelease) {
            // Released while the reference still stands, then dropped; the other branch keeps the
            // controller for the next walk.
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

// Only an active area that has cancelled free running forbids moving. No map, or no active area,
// means yes.
bool scr_CharaBaseControl::_IsCheckMoveEnable() const {
    return !m_AtachParentMapCtrl || !m_AtachParentMapCtrl->m_NowActiveFloatingCtrl ||
           !m_AtachParentMapCtrl->m_NowActiveFloatingCtrl->m_IsFreeRunCancel;
}

void scr_CharaBaseControl::_MoveCtrlModeUpdate() {
    // Notes which mode has to be checked after the move. _MoveCtrlModeUpdate_FinCheck compares it
    // with the current mode, so a mode entered in between is not judged by a move it did not make.
    m_AfterCheckMoveCtrlMode = eMoveCtrlMode::Unknow;
    const bool may_move = !m_IsActionNow() && _IsCheckMoveEnable();
    // An approach does not ask may_move: it goes on during an action and where free running is
    // cancelled.
    if (m_MoveMode == eMoveCtrlMode::MoveObjApproachPoint) {
        m_Approach.BeforeMove();
        m_AfterCheckMoveCtrlMode = m_MoveMode;
    } else if (m_MoveMode == eMoveCtrlMode::ControlCharaFollow && may_move) {
        _MoveCtrlUpdt_ControlCharaFollow();
        m_AfterCheckMoveCtrlMode = m_MoveMode;
    } else if (m_MoveMode == eMoveCtrlMode::UserFreeRun && may_move) {
        if (m_MoveCtrlFreeRunMode == eMoveFreeRunMode::VirtualPad) {
            // The stick has no target to arrive at, so this branch asks for no check after the
            // move.
            _MoveCtrlUpdt_FreeRunVirtualPad();
        } else {
            _MoveCtrlUpdt_FreeRunTouchMove();
            m_AfterCheckMoveCtrlMode = m_MoveMode;
        }
    } else {
        // Without this the force of the last frame would keep pushing a character that may not
        // move.
        m_MoveCtrlMoveForceNow = 0.0f;
    }
}

// The stick gives the direction as the camera sees it; how far it is pushed counts for the speed only.
void scr_CharaBaseControl::_MoveCtrlUpdt_FreeRunVirtualPad() {
    // The squared length is compared with the squared threshold, which saves a root. With 0.5 on
    // both axes push is 0.5; a threshold of 0.6 gives 0.36, so the stick counts as pushed, with a
    // force of 1 and 0.5 kept in m_MoveCtrlMoveForceNow_vsori.
    const float push = m_key_CalcValue_H * m_key_CalcValue_H + m_key_CalcValue_V * m_key_CalcValue_V;
    const bool is_pushed = push >= m_InputDirReactionThreshold * m_InputDirReactionThreshold;
    m_MoveCtrlMoveForceNow_vsori = is_pushed ? push : 0.0f;
    m_MoveCtrlMoveForceNow = is_pushed ? 1.0f : 0.0f;

    const engine::Camera* camera = CameraOf(m_AtachParentMapCtrl.get());
    // The force is already set at this point: without a camera the character moves on in its last
    // wanted direction.
    if (!is_pushed || camera == nullptr) {
        return;
    }
    const engine::Transform& view = camera->object().transform();
    // Forward is brought back to full length after flattening, or a camera looking steeply down
    // would weaken that axis against the sideways one.
    const Vector3 direction = view.Right() * m_key_CalcValue_H + view.Forward().Flat().Normalised() * m_key_CalcValue_V;
    // A direction of no length gives no facing, so the old one stays.
    if (direction.Normalised() != Vector3::kZero) {
        FaceTowards(direction.Normalised());
    }
}

void scr_CharaBaseControl::_MoveCtrlUpdt_FreeRunTouchMove() {
    if (m_TouchTargetStatus == eTouchTargetStatus::None) {
        m_Walk.HeadNowhere(GetPosition());
        m_MoveCtrlMoveForceNow = 0.0f;
    } else {
        HeadFor({.point = m_TouchTargetPostion, .is_skipped_near = m_TouchTargetStatus == eTouchTargetStatus::Floor});
    }
}

void scr_CharaBaseControl::_MoveCtrlUpdt_ControlCharaFollow() {
    const scr_CharaBaseControl* girl = GirlOf(m_AtachParentMapCtrl.get());
    // Without a girl the goal is the character's own position, so there is nowhere to go.
    WalkTowards({.point = girl != nullptr ? girl->GetPosition() : GetPosition(), .near = m_CharaFollowDistance});
}

void scr_CharaBaseControl::WalkTowards(const Character::Walk::Goal& goal) {
    // Touch moves call HeadFor directly and leave this request out.
    if (m_MoveNaviController) {
        m_MoveNaviController->_ReqActive();
    }
    HeadFor(goal);
}

// Without a way the character stays where it is, and the check after the move finds it stuck.
void scr_CharaBaseControl::HeadFor(const Character::Walk::Goal& goal) {
    const std::optional<Vector3> ahead =
        m_Walk.HeadFor(goal, GetPosition(), m_MoveCtrlQuatAttitudeTar, m_MoveNaviController.get());
    // There are three outcomes: no way means no force, a zero vector means force with the facing
    // kept, and any other vector means both force and a new facing.
    m_MoveCtrlMoveForceNow = ahead ? 1.0f : 0.0f;
    if (ahead && *ahead != Vector3::kZero) {
        FaceTowards(*ahead);
    }
}

scr_CharaBaseControl::eMoveResult scr_CharaBaseControl::CheckWalk(float near) {
    return m_Walk.Check(GetPosition(), near, HasGotOn());
}

// By at least a tenth of the way that its speed would give.
bool scr_CharaBaseControl::HasGotOn() const {
    // The speed test must come first, as it guards the division. At speed 2 and a frame of 0.1, a
    // step of 0.03 gives 0.15 and counts; a step of 0.01 gives 0.05 and does not.
    return m_MoveSpeedNow > 0.0f &&
           Distance(GetPosition(), m_BfrPosition) / engine::clock::FrameTime() / m_MoveSpeedNow >= 0.1f &&
           m_IsGroundCheck();
}

void scr_CharaBaseControl::_MoveCtrlModeUpdate_FinCheck() {
    if (m_AfterCheckMoveCtrlMode != m_MoveMode) {
        return;
    }
    if (m_MoveMode == eMoveCtrlMode::UserFreeRun) {
        _MoveCtrlUpdt_FreeRunTouchMove_FinCheck();
    } else if (m_MoveMode == eMoveCtrlMode::ControlCharaFollow) {
        // The result is dropped: reaching the girl ends nothing, and the mode stays.
        CheckWalk(m_CharaFollowDistance);
    } else if (m_MoveMode == eMoveCtrlMode::MoveObjApproachPoint && m_Approach.AfterMove()) {
        SetMoveCtrlMode(ModeThatFollows());  // whatever the handler has asked for
    }
}

void scr_CharaBaseControl::StandStill() {
    m_MoveSpeedNow = m_MoveSpeedTarget = m_MoveCtrlMoveForceNow = 0.0f;
}

void scr_CharaBaseControl::_MoveCtrlUpdt_FreeRunTouchMove_FinCheck() {
    // Who is held by a timeline walks on when it lets go.
    if (m_TouchTargetStatus == eTouchTargetStatus::None || m_IsTimeLineTarget) {
        return;
    }
    const eMoveResult result = CheckWalk(kArrivalDistance);
    if (result == eMoveResult::Reached) {
        StandStill();
    }
    // Any final result gives up the target, but only arrival stops the speed at once. Otherwise
    // the next update finds no target and sets the force to 0.
    if (result != eMoveResult::UnderWay) {
        m_TouchTargetStatus = eTouchTargetStatus::None;
    }
}

// Unknow stands for free running, and LastMode for the mode noted when the approach began.
scr_CharaBaseControl::eMoveCtrlMode scr_CharaBaseControl::ModeThatFollows() const {
    if (m_ModeAfterApproach == eMoveCtrlMode::Unknow) {
        return eMoveCtrlMode::UserFreeRun;
    }
    return m_ModeAfterApproach == eMoveCtrlMode::LastMode ? m_ModeBeforeApproach : m_ModeAfterApproach;
}

// Tells during an approach which mode will come after it; at other times it is the current mode.
scr_CharaBaseControl::eMoveCtrlMode scr_CharaBaseControl::ModeAfterApproach() const {
    return m_MoveMode == eMoveCtrlMode::MoveObjApproachPoint ? ModeThatFollows() : m_MoveMode;
}
