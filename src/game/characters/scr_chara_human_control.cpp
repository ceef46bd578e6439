/*
 * Drives a person: picks the speed limit, the clip pack for standing, walking, jumping or falling,
 * and steps the running action. An action is a small state machine: Begin starts an intro and a
 * main pack, and later calls wait until the main pack plays, the sign that the intro is over. Clip
 * events do the work in mid-clip, such as moving a carried thing into the hand or out of it. They
 * read m_NowBringActionObjTarget and m_NowPlaceActionObjTarget, so these must be right before the
 * action is requested.
 */
#include "game/characters/scr_chara_human_control.h"

#include <algorithm>
#include <cmath>

#include "catalogue/rsrc_wav.h"
#include "engine/base/log.h"
#include "engine/physics3d/physics3d.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_cat_base_control.h"
#include "game/field/approach/action_icon_manager.h"
#include "game/field/approach/fld_stg_app_finder.h"
#include "game/field/fld_stg_map_control.h"
#include "game/system/sound/sound_manager.h"

using engine::Quaternion;
using engine::SceneObject;
using engine::Vector3;
using eAcpBaseID = scr_CharaBaseControl::eAcpCharaBaseID;

namespace {

constexpr float kBlend = 0.2f;
// The gap between the two limits keeps the gait from flickering: with 0.7 left, a runner goes on
// running and a walker goes on walking.
constexpr float kRunOnDistance = 0.6f;  // who runs already, runs on to here
constexpr float kRunDistance = 0.75f;   // who walks doesn't start to run nearer than this
// Counted from the moment the loop plays, not from the start of the action.
constexpr float kReachOutSeconds = 1.0f;
constexpr float kTurnToCameraSeconds = 0.4f;

}  // namespace

// Hands each attachment point to the visitor under the member's own name. A new point needs a line
// here too, or the visitor doesn't meet it.
void scr_CharaHumanSettings::Fields(engine::FieldVisitor& visit) {
    visit("m_Atach_loc_c", m_Atach_loc_c);
    visit("m_Atach_loc_rot", m_Atach_loc_rot);
    visit("m_Atach_loc_CatPiggyBack", m_Atach_loc_CatPiggyBack);
    visit("m_Atach_MdlRoot", m_Atach_MdlRoot);
    visit("m_Atach_RigRoot", m_Atach_RigRoot);
    visit("m_Atach_BoneRoot", m_Atach_BoneRoot);
    visit("m_Atach_PtpHane", m_Atach_PtpHane);
}

// Looks for the settings in the object's tree and adds a blank component if there is none. A blank
// one has no catch points, so the carrying code then falls back to the human's own object.
void scr_CharaHumanControl::_LocalAwake() {
    m_CharaHumanSettings = object().GetInTree<scr_CharaHumanSettings>();
    if (!m_CharaHumanSettings) {
        m_CharaHumanSettings = object().Add<scr_CharaHumanSettings>();
    }
}

// --- Speed

void scr_CharaHumanControl::_CharaCtrlUpdate() {
    if (m_MoveCtrlMode() == eMoveCtrlMode::UserFreeRun && m_IsNowPickUp() && m_IsGroundCheck() && !m_IsActionNow() &&
        m_FldStgAppSenBuoy && m_FldStgAppSenBuoy->m_IsActionIconTouchTriger()) {
        // LetGo reads this when the clip reaches PutPoint, and null sends the thing to the floor.
        // A place kept from an earlier hand-over would receive it instead.
        m_NowPlaceActionObjTarget = nullptr;
        _ActionCtrlReqChange(eActionID::ObjPut_Def);
    }
    m_MoveSpeedMax = ChooseSpeed();
    CheckPutIcon();
}

// Gives the upper limit for the speed. Running is possible only by pad, by touch, when following,
// or on an approach whose pace isn't Walk; during an action and in every other mode the limit is
// walking speed.
float scr_CharaHumanControl::ChooseSpeed() const {
    if (m_IsActionNow()) {
        return m_ChrWalkSpeed;
    }
    const bool is_under_way = MoveResult() == eMoveResult::UnderWay;
    switch (m_MoveCtrlMode()) {
        case eMoveCtrlMode::UserFreeRun:
            if (m_MoveCtrlFreeRunMode == eMoveFreeRunMode::VirtualPad) {
                return SpeedByPad();
            }
            // The condition is the whole of the part before the question mark: either a walk under
            // way or a touch target is enough to go by distance.
            return is_under_way || m_TouchTargetStatus != eTouchTargetStatus::None ? SpeedByDistance() : m_ChrWalkSpeed;
        case eMoveCtrlMode::MoveObjApproachPoint:
            if (m_Approach.m_Pace == eMoveCtrlModeApproachMoveType::Walk) {
                return m_ChrWalkSpeed;
            }
            // An approach at another pace than Walk follows the same rule as following does.
            [[fallthrough]];
        case eMoveCtrlMode::ControlCharaFollow:
            return is_under_way ? SpeedByDistance() : m_ChrWalkSpeed;
        default:
            return m_ChrWalkSpeed;
    }
}

// Maps the push of the pad to a speed along a quarter sine, which rises fast at first and flattens
// towards full push. With the default speeds the least push gives 0.6 * 1.5 = 0.9, halfway to full
// gives 0.9 + 2.6 * 0.707, about 2.74, and a full push of 1 gives 3.5. Both lower limits are taken
// to lie below 1, since the range above them is the divisor.
float scr_CharaHumanControl::SpeedByPad() const {
    const float least = std::max(m_InputDirMoveMinimumValue, m_InputDirReactionThreshold);
    // Raising the push to the lower limit keeps the sine from going negative, so the speed doesn't
    // fall below the slowest.
    const float push = std::max(m_MoveCtrlMoveForceNow_vsori, least);
    const float part = std::sin((push - least) / (1.0f - least) * engine::kPi / 2.0f);
    const float slowest = 0.6f * m_ChrWalkSpeed;
    const float speed = slowest + (m_ChrRunSpeed - slowest) * part;
    // A human who never runs keeps the slow end of the curve and is only cut off at walking speed.
    return m_isWalk ? std::min(speed, m_ChrWalkSpeed) : speed;
}

float scr_CharaHumanControl::SpeedByDistance() const {
    // IsRuninig goes by the speed of the moment, not by the last limit chosen, so the longer
    // distance applies until the human has really passed walking speed.
    const bool runs = !m_isWalk && m_Walk.DistanceLeft() > (IsRuninig() ? kRunOnDistance : kRunDistance);
    return runs ? m_ChrRunSpeed : m_ChrWalkSpeed;
}

// The icon that puts down what the human carries shows only where there is room.
void scr_CharaHumanControl::CheckPutIcon() {
    if (!m_FldStgActObject) {
        return;
    }
    // Any movement cancels the icon, whether something is carried or not. Standing still, only a
    // PUT icon is judged, and its order is written anew on each call, so it comes back once the
    // way is clear.
    if (m_MoveSpeedNow != 0.0f) {
        m_FldStgActObject->m_ActionIconCancelOrder_1frm = true;
    } else if (m_IsNowPickUp() && m_FldStgActObject->m_ActionIconData &&
               m_FldStgActObject->m_ActionIconData->m_eType() == eActionIconTYPE::PUT) {
        m_FldStgActObject->m_ActionIconCancelOrder_1frm = IsBlockedAhead();
    }
}

bool scr_CharaHumanControl::IsBlockedAhead() const {
    const Vector3 forward = object().transform().Forward();
    const Vector3 start = GetPosition() + Vector3::kUp * 0.35f + forward * 0.25f;
    const scr_CharaBaseControl* partner =
        m_AtachParentMapCtrl ? m_AtachParentMapCtrl->m_ControlTargetPartnerCtrl.get() : nullptr;
    return std::ranges::any_of(
        engine::physics3d::SphereCastAll(start, 0.25f, forward, 0.3f), [&](const engine::RayHit& hit) {
            const SceneObject& other = hit.collider->object();
            // The sweep begins right at the human, so the human's own object and finder must not
            // count as obstacles.
            if (&other == &object() || (m_AppFinder && &other == &m_AppFinder->object())) {
                return false;
            }
            // The partner is known by its finder's object; other things block only if they carry
            // one of these four collider components.
            return (partner != nullptr && partner->m_AppFinder && &other == &partner->m_AppFinder->object()) ||
                   other.Get<FieldObjectColliderPhysics>() != nullptr ||
                   other.Get<FieldObjectColliderMapWall>() != nullptr ||
                   other.Get<FieldObjectColliderMapWallOut>() != nullptr ||
                   other.Get<FieldObjectColliderNoPut>() != nullptr;
        });
}

// --- Walking and standing

void scr_CharaHumanControl::_CharaMoveCtrlAnimUpdate() {
    // An action plays its own packs, so this leaves the clips alone and only drops the random
    // idle.
    if (m_IsActionNow()) {
        _FreeRunIdleRandumAnimCtrlClear();
        return;
    }
    switch (m_GetNowCharaMoveCtrlStatus()) {
        case eCharaMoveCtrlStatus::Idle:
            // Returns early because AnimateIdle decides for itself whether the random idle lives
            // on; the other states clear it below.
            AnimateIdle();
            return;
        case eCharaMoveCtrlStatus::Forward:
            AnimateWalk();
            break;
        case eCharaMoveCtrlStatus::Jump:
            SelectUnlessPlaying(eAcpBaseID::Jump, 0.04f);
            break;
        case eCharaMoveCtrlStatus::Fall:
            SelectUnlessPlaying(eAcpBaseID::Fall, 0.04f);
            break;
        default:
            break;
    }
    _FreeRunIdleRandumAnimCtrlClear();
}

// Chooses in order of rank: the carrying idle, then an ordered idle, then a random one if the
// human may idle freely, and otherwise the plain idle.
void scr_CharaHumanControl::AnimateIdle() {
    AcpID target = eAcpBaseID::Idle;
    AcpID intro;
    float blend = kBlend;
    bool is_random = false;
    if (m_IsNowPickUp()) {
        target = m_AcpId_PickUp_Idle;
    } else if (!m_AcpId_OrderIdle.IsNone()) {
        target = m_AcpId_OrderIdle;
        blend = BlendToOrderIdle(kBlend);
    } else if (MayIdleFreely()) {
        const AcpID random = _FreeRunIdleRandumAnimCtrlUpdate(blend, intro);
        target = random.IsNone() ? target : random;
        // Set even when no random pack came back: the random control is still at work then, and
        // clearing it below would undo its progress on each call.
        is_random = true;
    }
    // Asks only for a pack that isn't set yet, since this runs again and again while the human
    // stands.
    if (m_NowSetAnimClipPackId != target.Index()) {
        // Out of the carrying idle the change is made without a blend. The IsNone test keeps a
        // class that has no such pack from matching by an unset index.
        const bool has_carried = m_NowSetAnimClipPackId == m_AcpId_PickUp_Idle.Index() && !m_AcpId_PickUp_Idle.IsNone();
        _ReqChangeAnimClipPack(target, has_carried ? 0.0f : blend, intro, 0.0f,
                               Bind(this, &scr_CharaHumanControl::_FreeRunIdleRandumAnimCtrl_AnimClipExecEventHandler));
    }
    if (!is_random) {
        _FreeRunIdleRandumAnimCtrlClear();
    }
}

void scr_CharaHumanControl::AnimateWalk() {
    const AcpID walk = m_IsNowPickUp() ? m_AcpId_PickUp_Walk : AcpID(eAcpBaseID::WalkRun);
    SelectUnlessPlaying(walk, kBlend);
    // Called even when the pack already plays, because the speed can change while the pack stays
    // the same.
    MixWalkAndRun(_ReqGetRegAnimClipPack(walk), {m_ChrWalkSpeed, m_ChrRunSpeed});
}

// --- Actions

void scr_CharaHumanControl::_ActionCtrlUpdate(ActionCtrlParams& ActCtrlParams) {
    // An id that belongs to another class's actions gives no value here and is left alone.
    const std::optional<eActionID> action = ActCtrlParams.m_ActionId.As<eActionID>();
    if (!action) {
        return;
    }
    switch (*action) {
        case eActionID::IyaIya:
            return m_IsNowPickUp() ? PlayOnce(ActCtrlParams, m_AcpId_IyaIya_Pick, m_AcpId_PickUp_Idle)
                                   : PlayOnce(ActCtrlParams, m_AcpId_IyaIya_Def, eAcpBaseID::Idle);
        case eActionID::ObjPickUp_Def:
        case eActionID::ObjPickUp_High:
            return PickUp(ActCtrlParams);
        case eActionID::ObjPut_Def:
        case eActionID::ObjPut_High:
            return PutDown(ActCtrlParams);
        case eActionID::GetItemAction:
        case eActionID::GetItemActionRar:
            return GetItem(ActCtrlParams);
        case eActionID::Peek:
        case eActionID::PeekFail:
        case eActionID::PeekSurprise:
            return Peek(ActCtrlParams);
        case eActionID::ReachOut:
            return ReachOut(ActCtrlParams);
        case eActionID::ChangeCos:
            return PlayOnce(ActCtrlParams, m_AcpId_ChangeCos, eAcpBaseID::Idle);
        case eActionID::CatPiggyBack_ON:
            return TakeCatOnBack(ActCtrlParams);
        case eActionID::Free:
        case eActionID::CatPiggyBack_OFF:
            return;
    }
}

// The intro runs first and the main pack follows. The actions below rely on this:
// m_IsPlayingMainAcp stays false until the intro is over.
void scr_CharaHumanControl::PlayAction(AcpID main, AcpID intro) {
    _ReqChangeAnimClipPack(main, kBlend, intro, kBlend);
}

// For actions that hand control back to the user. PickUp calls _ActionEnd alone and so leaves the
// move mode as it was.
void scr_CharaHumanControl::EndAndRunFree() {
    _ActionEnd();
    SetMoveCtrlMode(eMoveCtrlMode::UserFreeRun);
}

// The two flags have opposite senses: one switches the icon off, the other switches the approach
// check on. Either object may be missing.
void scr_CharaHumanControl::ShowOwnIcon(bool shown) {
    if (m_FldStgActObject) {
        m_FldStgActObject->m_ActionIconOff = !shown;
    }
    if (m_FldStgAppSenBuoy) {
        m_FldStgAppSenBuoy->m_ApproachCheckEnable = shown;
    }
}

// The clip tells when the hand is there; see AnimClipEvent.
void scr_CharaHumanControl::PickUp(ActionCtrlParams& params) {
    if (params.m_CtrlStatus == eActionStep::Begin) {
        const bool is_high = _IsCheckNowActionCtrlID(eActionID::ObjPickUp_High);
        PlayAction(m_AcpId_PickUp_Idle, is_high ? m_AcpId_PickUp_High : m_AcpId_PickUp_Def);
        params.m_CtrlStatus = eActionStep::Intro;
    } else if (m_MdlMtnCtrl->m_IsPlayingMainAcp()) {
        // If TakeIntoHand has run, m_ActObjPlace is by now the human's own action object, so the
        // cancel order lifted here is that one's.
        if (m_NowBringActionObjTarget && m_NowBringActionObjTarget->m_ActObjPlace) {
            m_NowBringActionObjTarget->m_ActObjPlace->m_ActionIconCancelOrder = false;
        }
        _ActionEnd();
        // While something is carried, the human's own icon is what offers to put it down; PutDown
        // takes it away again.
        ShowOwnIcon(true);
    }
}

void scr_CharaHumanControl::PutDown(ActionCtrlParams& params) {
    if (params.m_CtrlStatus == eActionStep::Begin) {
        const bool is_high = _IsCheckNowActionCtrlID(eActionID::ObjPut_High);
        PlayAction(eAcpBaseID::Idle, is_high ? m_AcpId_Put_High : m_AcpId_Put_Def);
        params.m_CtrlStatus = eActionStep::Intro;
        ShowOwnIcon(false);
    } else if (m_MdlMtnCtrl->m_IsPlayingMainAcp()) {
        // LetGo still needs the carried thing while the intro plays, so the reset waits until the
        // main pack is on.
        _PickUpReset();
        EndAndRunFree();
    }
}

// Holds the thing up until whoever asked for it asks for something else.
void scr_CharaHumanControl::GetItem(ActionCtrlParams& params) {
    if (params.m_CtrlStatus == eActionStep::Begin) {
        if (_IsCheckNowActionCtrlID(eActionID::GetItemActionRar)) {
            PlayAction(eAcpHumanBlackID::GetItemActionLP_pce, eAcpHumanBlackID::GetItemActionIN_pce);
            SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000semotpiece);
        } else {
            PlayAction(eAcpBaseID::Idle, eAcpHumanBlackID::GetItemActionIN_def);
        }
        params.m_CtrlStatus = eActionStep::Intro;
    } else if (params.m_CtrlStatus == eActionStep::Intro && m_MdlMtnCtrl->m_IsPlayingMainAcp()) {
        // Moving on to Hold makes the event go out once. Hold has no branch here, so the pose
        // stays until another request replaces the action.
        params.m_CtrlStatus = eActionStep::Hold;
        Tell(ActionCBEventCODE::ItemGetRaisePoint);
    }
}

// All three kinds look in first. A plain Peek ends as soon as its loop starts; the other two then
// play an ending with Idle behind it, and end once that Idle plays.
void scr_CharaHumanControl::Peek(ActionCtrlParams& params) {
    if (params.m_CtrlStatus == eActionStep::Begin) {
        PlayAction(eAcpHumanBlackID::PeekLP, eAcpHumanBlackID::PeekIN);
        params.m_CtrlStatus = eActionStep::Intro;
        return;
    }
    if (!m_MdlMtnCtrl->m_IsPlayingMainAcp()) {
        return;
    }
    if (params.m_CtrlStatus == eActionStep::Outro || _IsCheckNowActionCtrlID(eActionID::Peek)) {
        EndAndRunFree();
        return;
    }
    const bool is_surprised = _IsCheckNowActionCtrlID(eActionID::PeekSurprise);
    PlayAction(eAcpBaseID::Idle, is_surprised ? eAcpHumanBlackID::PeekENDSurprised : eAcpHumanBlackID::PeekENDFail);
    // The new ending is an intro again, so the next calls wait at the test above until it has run
    // out.
    params.m_CtrlStatus = eActionStep::Outro;
    Tell(ActionCBEventCODE::PeekPoint);
}

void scr_CharaHumanControl::ReachOut(ActionCtrlParams& params) {
    if (params.m_CtrlStatus == eActionStep::Begin) {
        PlayAction(eAcpHumanBlackID::ReachOutLP, eAcpHumanBlackID::ReachOutIN);
        params.m_CtrlStatus = eActionStep::Intro;
        return;
    }
    if (!m_MdlMtnCtrl->m_IsPlayingMainAcp()) {
        return;
    }
    // The timer is still 0 only on the first call in the loop, so the start is told once. At 60
    // frames a second the end follows after about 60 calls.
    if (params.m_CtrlTimer == 0.0f) {
        Tell(ActionCBEventCODE::ReachOutLPStartPoint);
    }
    params.m_CtrlTimer += engine::clock::FrameTime();
    if (params.m_CtrlTimer >= kReachOutSeconds) {
        Tell(ActionCBEventCODE::ReachOutLPEndPoint);
        EndAndRunFree();
    }
}

// The cat comes behind her, jumps, and tells when it has gone up.
void scr_CharaHumanControl::TakeCatOnBack(ActionCtrlParams& params) {
    if (params.m_CtrlStatus != eActionStep::Begin) {
        return;
    }
    // Leaving Begin at once keeps the cat from being sent again on each call. From here the
    // callbacks carry the action: OnCatBehind makes the cat jump, and OnCatAction ends the action.
    params.m_CtrlStatus = eActionStep::Hold;
    const FldStgMapControl* map_control = m_AtachParentMapCtrl.get();
    if (map_control != nullptr && map_control->m_IsPartnerCat_Join && map_control->m_ControlTargetPartnerCtrl &&
        map_control->m_ControlTargetCharaCtrl) {
        const scr_CharaBaseControl& girl = *map_control->m_ControlTargetCharaCtrl;
        map_control->m_ControlTargetPartnerCtrl->ReqMoveCtrlModeObjApproachPoint(
            girl.PlaceBehind(), girl.GetRotation(), Bind(this, &scr_CharaHumanControl::OnCatBehind));
    }
}

void scr_CharaHumanControl::OnCatBehind(scr_CharaBaseControl* cat) {
    cat->_ActionCtrlReqChange(eCatActionID::PiggyBackUp_Jmp, false, Bind(this, &scr_CharaHumanControl::OnCatAction));
}

void scr_CharaHumanControl::OnCatAction(scr_CharaBaseControl*, ActionCBEventCODE code) {
    // The action ends at the moment the cat reports, not at the end of the cat's own action; other
    // codes change nothing.
    if (code == ActionCBEventCODE::CatPiggyBackUpTiming) {
        _ActionEnd();
    }
}

// --- Carrying

bool scr_CharaHumanControl::_ReqPickUpBringObject(FldStgActionObjectBring* _ActObject, bool b_iTargetHigh) {
    if (_ActObject == nullptr || !m_IsGroundCheck() || m_IsActionNow() || m_IsNowPickUp()) {
        return false;
    }
    // Set before the action is requested, as TakeIntoHand finds the thing through this field when
    // the clip reaches PickUpPoint.
    m_NowBringActionObjTarget = _ActObject;
    _ActionCtrlReqChange(b_iTargetHigh ? eActionID::ObjPickUp_High : eActionID::ObjPickUp_Def);
    if (_ActObject->m_ActObjPlace) {
        _ActObject->m_ActObjPlace->m_ActionIconCancelOrder = true;
    }
    // Must happen while the thing still stands in its old spot; at PickUpPoint it moves to the
    // hand and its transform changes.
    _ActObject->_SetLastPutTransform();
    return true;
}

bool scr_CharaHumanControl::_ReqHandOverPlaceObject(FldStgActionObjectPlace* _ActObject, bool b_IsHigh,
                                                    eCatchLocationTYPE _CatchLocType) {
    if (_ActObject == nullptr || !m_IsGroundCheck() || m_IsActionNow() || !m_IsNowPickUp()) {
        return false;
    }
    SceneObject* hand = m_CharaHumanSettings ? m_CharaHumanSettings->CatchLocation(_CatchLocType) : nullptr;
    // The thing changes to the catch point this place asks for before the clip starts; without
    // such a point it hangs on the human's own object.
    m_NowBringActionObjTarget->m_AtachSceneObject->SetParent(hand != nullptr ? hand : &object());
    m_NowPlaceActionObjTarget = _ActObject;
    _ActObject->m_ActionIconCancelOrder = true;
    _ActionCtrlReqChange(b_IsHigh ? eActionID::ObjPut_High : eActionID::ObjPut_Def);
    return true;
}

void scr_CharaHumanControl::_LocalNowBringReset() {
    ShowOwnIcon(false);
}

// The names must match the event names in the clips letter for letter; an unknown name does
// nothing. Steps make no request for a sound while there is no finder to say what the foot stands
// on.
void scr_CharaHumanControl::AnimClipEvent(const engine::ClipEvent&, const std::string& EventName) {
    if (EventName == "PickUpPoint") {
        TakeIntoHand();
    } else if (EventName == "PutPoint") {
        LetGo();
    } else if (EventName == "ItemGetPoint") {
        Tell(ActionCBEventCODE::ItemGetPickUpPoint);
    } else if (EventName == "GetAftRot") {
        TurnToCamera();
    } else if ((EventName == "FootSE_L" || EventName == "FootSE_R") && m_AppFinder) {
        m_FootSeCtrl.ReqPlay(m_AppFinder->m_HitFieldObjectColliders);
    }
}

void scr_CharaHumanControl::TakeIntoHand() {
    FldStgActionObjectBring* thing = m_NowBringActionObjTarget.get();
    if (thing == nullptr) {
        return;
    }
    SceneObject* hand =
        m_CharaHumanSettings ? m_CharaHumanSettings->CatchLocation(thing->m_CatchLocationType) : nullptr;
    if (hand == nullptr) {
        engine::log::Write("location 無いよ！");
        hand = &object();
    }
    thing->m_AtachSceneObject->SetParent(hand);
    // The offset is local to the parent, so it comes after SetParent.
    thing->ReqSetLocalOffset(FldStgActionObject::eOffsetTYPE::Catch);
    if (thing->m_ActObjPlace) {
        // The old place has to be cleared before the link to it is overwritten below.
        thing->m_ActObjPlace->_PlaceReset();
    }
    thing->m_ActObjPlace = m_FldStgActObject.get();
    thing->_PickUp();
}

// With a place set, the thing is detached and passed on to it. Otherwise it goes back to its first
// parent and lands under its present spot: held at (2, 1.1, 5) by a human standing at height 0, it
// is put at (2, 0, 5).
void scr_CharaHumanControl::LetGo() {
    FldStgActionObjectBring* thing = m_NowBringActionObjTarget.get();
    if (thing == nullptr) {
        return;
    }
    if (m_NowPlaceActionObjTarget) {
        thing->m_AtachSceneObject->SetParent(nullptr);
        thing->_PutPlace();
        m_NowPlaceActionObjTarget->_Passed(thing, FldStgActionObjectPlace::ePassTYPE::RotKeep);
    } else {
        thing->SetInitParent();
        const Vector3 place = thing->m_AtachSceneObject->transform().Position();
        thing->_PutFree({place.x, GetPosition().y, place.z}, Vector3::kUp);
    }
}

void scr_CharaHumanControl::TurnToCamera() {
    const engine::Camera* camera = CameraOf(m_AtachParentMapCtrl.get());
    if (camera == nullptr) {
        return;
    }
    // Without the height the human turns about the upright axis only and doesn't tilt towards a
    // raised camera.
    const Vector3 direction = (camera->object().transform().Position() - GetPosition()).Flat();
    // A camera straight above or below leaves no direction to look in, so the human keeps the
    // present rotation.
    if (direction.Normalised() != Vector3::kZero) {
        _ReqChangeMoveRotation(GetRotation(), Quaternion::LookRotation(direction), kTurnToCameraSeconds);
    }
}
