#pragma once

#include "catalogue/ids.h"
#include "engine/physics3d/character_body.h"
#include "game/characters/chara_action_types.h"
#include "game/characters/moves/approach.h"
#include "game/characters/moves/walk.h"
#include "game/field/approach/fld_stg_action_object_bring.h"
#include "game/system/animation/clip_pack_table.h"
#include "game/system/animation/model_motion_controller.h"

class FldStgAppFinder;
class FldStgMapControl;

// What every character is: a body on the ground that turns, walks and stops, and an animation player.
//
// The stage steps all its characters through _GameUpdate and _AfterGameUpdate; they do nothing by
// themselves. A *move mode* says where the character wants to go, an *action* is what it does besides. Subclasses
// choose the speed and the animations, and give the actions their state machines.
class scr_CharaBaseControl : public engine::Component {
public:
    using Vector3 = engine::Vector3;
    using Quaternion = engine::Quaternion;
    using SceneObject = engine::SceneObject;
    using NaviController = CharaPostionMoveNavigator::NaviController;
    using ActionCBEventCODE = eCharaActionEventCODE;
    using ActionEventHandler = CharaActionEventHandler;
    using AcpID = CharaAcpID;
    using AnimClipExecEventHandler = scr_ModelMotionController::AnimClipExecEventHandler;
    using eLayerLIST = scr_ModelMotionController::eLayerLIST;
    using eAnimPlayMODE = ClipPackPlayer::eAnimPlayMODE;

    enum class eCharaMoveCtrlStatus { Unknow, Idle, Forward, Jump, Fall, IdleOverride };
    enum class eExternalMODE { NONE, PD_TimeLine, ETC };  // something outside moves the character
    enum class eAcpCharaBaseID { Idle, WalkRun, Jump, Fall, Landing, END };

    enum class eMoveCtrlMode {
        Unknow,    // as what follows an approach: UserFreeRun
        LastMode,  // the same: the mode before it
        Wait,
        UserFreeRun,
        ControlCharaFollow,
        MoveObjApproachPoint,
        Scarecrow,
    };
    enum class eMoveFreeRunMode { TouchMove, VirtualPad };
    using eMoveCtrlModeApproachMoveType = Character::Approach::ePace;
    using eMoveResult = Character::Walk::eResult;
    // What a touched point is.
    enum class eTouchTargetStatus { None, Floor, SensorObject };

    using eApproachPointTARGET = FldStgActionObject::eApproachPointTARGET;
    using MoveCtrlModeAppFinishEventHandler = Character::Approach::FinishHandler;

    // A walk target that a touch has found.
    struct ReqSearchMoveTargetRES {
        eTouchTargetStatus m_ReqTauchTargetStatus = eTouchTargetStatus::None;
        Vector3 m_ReqTauchTargetPostion;
    };

    // The character as something that others can act on: the girl hands things to it.
    class FldStgActionObject_CharaBease final : public FldStgActionObject {
    public:
        FldStgActionObject_CharaBease(SceneObject* object, scr_CharaBaseControl* character)
            : FldStgActionObject(nullptr, object), m_AtachCaraBaseCtrl(character) {}

        void _LocalPlaceReset() override;

        engine::Ref<scr_CharaBaseControl> m_AtachCaraBaseCtrl;

    protected:
        FldStgMapControl* _LocalGetMapControl() const override;
        bool _LocalCheckActionIconEnable() const override;
    };

    // Gives a character's object its body, its animation player and its obstacle.
    static void _TemplateInitSetting(SceneObject* _obj, float f_Height, float f_radius);
    static void AddBodyAndPlayer(SceneObject* _obj, float f_Height, float f_radius);  // for one who bars no way
    static SceneObject* _Instantiate(kvatRsrc::RsrcTemplate::eID id, float f_Height, float f_radius);
    void _SetCreateFldStgControls(FldStgMapControl* _MapControl, eActionIconTYPE _AIconType = eActionIconTYPE::TOP);
    void _SetNavMeshObstacleActive(bool b_Value);

    void _GameUpdate();
    void _AfterGameUpdate();

    // --- The body

    void SetDisableGravity() { m_CancelGravity = true; }
    void SetEnableGravity() { m_CancelGravity = false; }
    void _SetExternalMode(eExternalMODE _mode) { m_ExternalMode = _mode; }
    void _ReqMoveCtrlStatusIdleOverride() { m_NowCharaMoveCtrlStatus = eCharaMoveCtrlStatus::IdleOverride; }
    void _ReqMoveCtrlStatusIdleOverrideClear();

    void SetPostion(const Vector3& pos, bool b_GroundFit, bool b_IsBfrPosUpdate);
    void StandAt(const engine::Transform& place);  // at once, and turned as it is
    void SetLocalPostion(const Vector3& pos, bool b_GroundFit);
    void SetRotattion(const Quaternion& rot);
    void SetRotattion(const Vector3& degrees) { SetRotattion(Quaternion::Euler(degrees)); }
    Vector3 GetPosition() const { return object().transform().Position(); }
    Quaternion GetRotation() const { return m_MoveCtrlQuatAttitudeNow; }
    Vector3 PlaceBehind() const;  // where a cat jumps on its back, and gets down again
    void _ReqChangeMoveRotation(const Quaternion& _base, const Quaternion& _target, float _time);
    float m_CharRadius() const { return m_ChrCtrl ? m_ChrCtrl->radius() : 0.25f; }
    bool m_IsGroundCheck() const { return (m_IsGroundBit & 3) != 0; }  // in this frame or the last
    eCharaMoveCtrlStatus m_GetNowCharaMoveCtrlStatus() const { return m_NowCharaMoveCtrlStatus; }
    bool IsStanding() const {
        return m_NowCharaMoveCtrlStatus == eCharaMoveCtrlStatus::Idle ||
               m_NowCharaMoveCtrlStatus == eCharaMoveCtrlStatus::IdleOverride;
    }
    float m_GetMoveCtrlQuatAttitudeDiffAngle() const { return m_MoveCtrlQuatAttitudeDiffAngle; }
    virtual bool IsRuninig() const { return false; }

    // --- Where it goes

    // Nothing changes when the character is in that mode already.
    void SetMoveCtrlMode(eMoveCtrlMode _CtrlMode);
    eMoveCtrlMode m_MoveCtrlMode() const { return m_MoveMode; }
    eMoveCtrlMode ModeAfterApproach() const;  // the present one, when that is no approach
    void SetMovePaterCtrl(scr_CharaBaseControl* partner) { m_Approach.WaitFor(partner); }

    // Walks to the object's approach point and turns as the object wants it. Cut, it has arrived where it stands.
    void ReqMoveCtrlModeObjApproachPoint(FldStgActionObject* _ActObject, eApproachPointTARGET _AppPointTarget,
                                         eMoveCtrlMode _NextCtrlMode = eMoveCtrlMode::LastMode,
                                         eMoveCtrlModeApproachMoveType _MoveType = eMoveCtrlModeApproachMoveType::Auto,
                                         bool _IsMoveCut = false);
    // Walks to a place and ends up facing as given. The handler runs before the next mode begins.
    void ReqMoveCtrlModeObjApproachPoint(const Vector3& _pos, const Quaternion& _rot,
                                         MoveCtrlModeAppFinishEventHandler _EndEventHandler,
                                         eMoveCtrlMode _NextCtrlMode = eMoveCtrlMode::LastMode,
                                         eMoveCtrlModeApproachMoveType _MoveType = eMoveCtrlModeApproachMoveType::Auto);

    void SetFreeRunMode(eMoveFreeRunMode _mode);
    void ClearFreeRunParam();
    void _SetTouchMoveTargetRes(const ReqSearchMoveTargetRES& _res);
    void _ResetTouchMoveTargetParams() { m_TouchTargetStatus = eTouchTargetStatus::None; }
    void _MoveCtrlParamReset(bool b_NavRelease);
    bool _IsCheckMoveEnable() const;
    eMoveResult MoveResult() const { return m_Walk.Result(); }  // a follower has reached her while it is near

    // --- What it does

    // The callback of an action that still runs is dropped unheard.
    void _ActionCtrlReqChange(engine::EnumKey _ActionId, bool b_SameCheck = false,
                              ActionEventHandler _ActionEventHandler = nullptr);
    bool _IsCheckNowActionCtrlID(engine::EnumKey _ActionId) const {
        return m_ActionCtrlParams.m_ActionId.value() == _ActionId.value();
    }
    bool m_IsActionNow() const { return m_ActionCtrlParams.m_ActionId.value() != 0; }

    void _SetAnimClipPackSetList(std::span<const AnimClipPackSetInfo> table);
    AnimatiionClipPack* _ReqGetRegAnimClipPack(AcpID _AcpId) const;
    // With an intro that plays first, once: its pack keeps that play mode for good.
    void _ReqChangeAnimClipPack(AcpID _AcpId, float f_BlendTimeSet, AcpID _AcpId_Intro = {},
                                float _ConnectBlendTimeSec = 0.0f, AnimClipExecEventHandler _EventHandler = nullptr);
    // A clip that no table lists.
    void _ReqChangeAnimClip(eLayerLIST layer, engine::AnimationClipPtr clip, float startOffsetTime,
                            float f_BlendTimeSet, float f_UpdtSpeedValue, eAnimPlayMODE playMode);
    // An idle that replaces all others but that of carrying.
    void ReqOrderIdleMotion(AcpID id, bool isFirstChangeBlendZero);
    void ClearOrderIdleMotion() { m_AcpId_OrderIdle = {}; }
    void _FreeRunIdleRandumAnimCtrlClear();

    bool m_IsNowPickUp() const { return static_cast<bool>(m_NowBringActionObjTarget); }
    void _PickUpReset();
    void _ReqCatchItemReturn();

    void OnCreated() override;
    void Fields(engine::FieldVisitor& visit) override;  // what tests ask for; scenes set nothing
    void OnClipEvent(const engine::ClipEvent& event) override;

    engine::Ref<engine::CharacterBody> m_ChrCtrl;
    engine::Ref<scr_ModelMotionController> m_MdlMtnCtrl;
    engine::Ref<FldStgAppFinder> m_AppFinder;
    engine::Owned<FldStgActionObject_CharaBease> m_FldStgActObject;  // none for the girl at home
    engine::Owned<FldStgAppSenBuoy> m_FldStgAppSenBuoy;
    engine::Ref<FldStgMapControl> m_AtachParentMapCtrl;  // none at home
    engine::Ref<NaviController> m_MoveNaviController;

    eExternalMODE m_ExternalMode = eExternalMODE::NONE;
    bool m_IsTimeLineTarget = false;  // a timeline drives it
    bool m_IsMoveChild = false;       // it rides on somebody
    int m_NowSetAnimClipPackId = -1;  // -1 for a clip of no table
    AcpID m_AcpId_OrderIdle;
    engine::Ref<FldStgActionObjectBring> m_NowBringActionObjTarget;  // what it carries, or is about to

protected:
    // An action begins by choosing its clips: an intro, and a pack that follows it.
    enum class eActionStep {
        Begin,
        Intro,
        Hold,   // until somebody asks for another action
        Outro,  // a second intro, that leads out of it
    };
    struct ActionCtrlParams {
        engine::EnumKey m_ActionId{0};  // a state machine steps only values of its own enum
        eActionStep m_CtrlStatus = eActionStep::Begin;
        float m_CtrlTimer = 0.0f;
    };

    scr_CharaBaseControl() = default;

    virtual bool HasActionObject() const { return true; }
    virtual void _LocalNowBringReset() {}
    virtual void _LocalAwake() {}
    virtual void _CharaCtrlUpdate() {}  // chooses m_MoveSpeedMax
    virtual void _CharaMoveCtrlAnimUpdate() {}
    virtual void AnimClipEvent(const engine::ClipEvent& /*event*/, const std::string& /*EventName*/) {}
    virtual void _ActionCtrlUpdate(ActionCtrlParams& /*ActCtrlParams*/) {}
    // The next idle of a character that has nothing to do; none for the usual one.
    virtual AcpID _FreeRunIdleRandumAnimCtrlUpdate(float& /*f_Blend*/, AcpID& /*_IntroAcpId*/) { return {}; }
    virtual void _local_FreeRunIdleRandumAnimCtrlClear() {}

    // How fast a character walks and runs, and how fast its clips for that do when they play at their own rate.
    struct Gait {
        float walk;
        float run;
        float walk_clip = 1.2f;
        float run_clip = 4.0f;
    };
    // Mixes the two clips of a pack by the present speed.
    void MixWalkAndRun(AnimatiionClipPack* pack, const Gait& gait) const;
    void SelectUnlessPlaying(AcpID _AcpId, float f_BlendTimeSet);
    float BlendToOrderIdle(float usual);  // the first time it may come at once
    bool WantsToMove() const { return m_MoveSpeedTarget > 0.0f; }
    // The active area lets its characters idle as they like.
    bool MayIdleFreely() const;

    // An action that is one motion, and ends when that has led into the pack behind it.
    void PlayOnce(ActionCtrlParams& params, AcpID motion, AcpID then);
    void Tell(ActionCBEventCODE code) { m_ActionEventHandler(this, code); }  // who asked for the action
    void _ActionEnd();
    void _NowBringReset();
    void _NowPlaceReset();
    void _FreeRunIdleRandumAnimCtrl_AnimClipExecEventHandler(SceneObject* character, eLayerLIST layer,
                                                             ClipPackPlayer::eUpdateRES result,
                                                             ClipPackPlayer::eTermINFO term, bool _IsIntro);

    ActionCtrlParams m_ActionCtrlParams;
    engine::Ref<FldStgActionObjectPlace> m_NowPlaceActionObjTarget;  // where it puts what it carries
    int m_i_FreeRunIdleAnimLoopCount = 0;

    float m_MoveSpeedNow = 0.0f;  // units per second
    float m_MoveSpeedMax = 1.5f;
    float m_MoveCtrlMoveForceNow_vsori = 0.0f;  // the squared length of the stick's deflection
    float m_InputDirReactionThreshold = 0.06f;
    float m_InputDirMoveMinimumValue = 0.18f;
    float m_CharaFollowDistance = 2.5f;
    eMoveFreeRunMode m_MoveCtrlFreeRunMode = eMoveFreeRunMode::TouchMove;
    eTouchTargetStatus m_TouchTargetStatus = eTouchTargetStatus::None;
    Character::Walk m_Walk;
    Character::Approach m_Approach{*this};
    eCharaMoveCtrlStatus m_NowCharaMoveCtrlStatus = eCharaMoveCtrlStatus::Unknow;

private:
    friend class Character::Approach;

    void _GetUserInputMoveControlParams();
    void UpdateStatus();
    void _CharacterControlTransformUpdate();
    void UpdateSpeed();
    Vector3 WayOfFrame();
    float SlopeFactor() const;
    void OnControllerColliderHit(const engine::BodyContact& contact);
    void _GroundFit();
    void TurnToTarget();
    void _UpdteDiffCheckMoveCtrlQuatAttitudeTar();
    void _UpdateChangeMovRotation();
    void TurnTo(const Quaternion& facing);  // by and by
    void FaceTowards(const Vector3& direction) { TurnTo(Quaternion::LookRotation(direction)); }

    void _MoveCtrlModeUpdate();
    void StandStill();
    void _MoveCtrlUpdt_FreeRunVirtualPad();
    void _MoveCtrlUpdt_FreeRunTouchMove();
    void _MoveCtrlUpdt_ControlCharaFollow();
    void WalkTowards(const Character::Walk::Goal& goal);  // on the ground's ways
    void HeadFor(const Character::Walk::Goal& goal);
    eMoveResult CheckWalk(float near);
    bool HasGotOn() const;
    void _MoveCtrlModeUpdate_FinCheck();
    void _MoveCtrlUpdt_FreeRunTouchMove_FinCheck();
    eMoveCtrlMode ModeThatFollows() const;
    void BeginApproach(eMoveCtrlMode next_mode, eMoveCtrlModeApproachMoveType move_type);
    void EnterMode(eMoveCtrlMode mode);

    void _AnimClipExecEventHandler(SceneObject* character, eLayerLIST layer, ClipPackPlayer::eUpdateRES result,
                                   ClipPackPlayer::eTermINFO term, bool _IsIntro);

    engine::Ref<engine::NavObstacle> m_NavMeshObstacle;

    // Gravity and ground.
    int m_IsGroundBit = 1;  // frames on the ground, the newest in bit 0
    float m_key_CalcValue_V = 0.0f;
    float m_key_CalcValue_H = 0.0f;
    float m_FallForce = 0.0f;  // tells a fall from a jump
    Vector3 m_LastAddMove;     // of the last frame on the ground; kept in the air
    bool m_CancelGravity = false;
    Vector3 m_OnCCHC_CheckHitPoint;
    Vector3 m_OnCCHC_CheckGrdNormal = Vector3::kUp;  // collected during a move; zero without any ground
    Vector3 m_OnCCHC_LastGroundNormal = Vector3::kUp;

    // Facing and speed.
    Quaternion m_MoveCtrlQuatAttitudeNow;
    Quaternion m_MoveCtrlQuatAttitudeTar;  // the way it goes, however it still stands
    float m_MoveCtrlQuatAttitudeDiffAngle = 0.0f;
    float m_MoveCtrlMoveForceNow = 0.0f;
    float m_MoveSpeedTarget = 0.0f;
    Quaternion m_chgMovRot_BaseQ;
    Quaternion m_chgMovRot_TargetQ;
    float m_chgMovRot_SetTime = 0.0f;
    float m_chgMovRot_NowTime = 0.0f;

    // Move modes.
    eMoveCtrlMode m_MoveMode = eMoveCtrlMode::Unknow;
    eMoveCtrlMode m_AfterCheckMoveCtrlMode = eMoveCtrlMode::Unknow;  // ran in this frame and may have arrived
    eMoveCtrlMode m_ModeAfterApproach = eMoveCtrlMode::Unknow;
    eMoveCtrlMode m_ModeBeforeApproach = eMoveCtrlMode::Unknow;
    Vector3 m_TouchTargetPostion;
    Vector3 m_BfrPosition;  // before the last move

    // Actions and animation.
    ActionEventHandler m_ActionEventHandler;
    ClipPackSlots m_ArryAnimClipPackList;
    ClipPackSlots m_ArryFaceAnimClipPackList;
    AnimClipExecEventHandler m_AnimClipExecEventHandler;
    bool m_isOrderIdleFirstChangeBlendZero = false;
};
