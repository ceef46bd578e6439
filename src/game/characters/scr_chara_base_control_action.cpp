// Actions, the animations that go with them, and what a character carries.

#include <array>
#include <utility>

#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"

namespace {

constexpr float kActionBlend = 0.2f;
constexpr float kFaceBlend = 0.1f;

}  // namespace

// With b_SameCheck, a request for the action already running changes nothing: its handler and its
// step stay. Otherwise the parameters are replaced as a whole, so no step of the previous action
// is carried over, and the previous handler is overwritten here without being told of an end.
void scr_CharaBaseControl::_ActionCtrlReqChange(engine::EnumKey _ActionId, bool b_SameCheck,
                                                ActionEventHandler _ActionEventHandler) {
    if (b_SameCheck && _IsCheckNowActionCtrlID(_ActionId)) {
        return;
    }
    m_ActionCtrlParams = {.m_ActionId = _ActionId};
    m_ActionEventHandler = std::move(_ActionEventHandler);
    _ReqMoveCtrlStatusIdleOverrideClear();
    // False resets the navigation controller but keeps it, so the character can walk again after
    // the action.
    _MoveCtrlParamReset(false);
}

// Meant to be called on each update with the same params, since the step is kept there. The first
// call starts the motion as an intro with the second pack connected behind it; later calls only
// wait until the main pack plays. The cat's meal, for example, passes Eat and Idle, so the action
// ends when Idle takes over.
void scr_CharaBaseControl::PlayOnce(ActionCtrlParams& params, AcpID motion, AcpID then) {
    if (params.m_CtrlStatus == eActionStep::Begin) {
        _ReqChangeAnimClipPack(then, kActionBlend, motion, kActionBlend);
        params.m_CtrlStatus = eActionStep::Intro;
    } else if (m_MdlMtnCtrl->m_IsPlayingMainAcp()) {
        _ActionEnd();
    }
}

// Whatever the callback asks for is lost: who wants another action asks in a frame of his own.
void scr_CharaBaseControl::_ActionEnd() {
    // The event goes out before the wipe below, so whoever is told still finds the finished
    // action's id in place.
    Tell(ActionCBEventCODE::ActionEnd);
    m_ActionEventHandler = nullptr;
    m_ActionCtrlParams = {};
}

void scr_CharaBaseControl::_SetAnimClipPackSetList(std::span<const AnimClipPackSetInfo> table) {
    CreateClipPacks(*object().Get<scr_ModelMotionController>(), table, m_ArryAnimClipPackList,
                    m_ArryFaceAnimClipPackList);
}

AnimatiionClipPack* scr_CharaBaseControl::_ReqGetRegAnimClipPack(AcpID _AcpId) const {
    // The None id gives null, which callers must expect; any other id is used as an index into the
    // list. The pointer is borrowed: the list goes on holding the pack.
    return _AcpId.IsNone() ? nullptr : m_ArryAnimClipPackList.at(_AcpId.Index()).get();
}

// With an intro, the intro is started first and _AcpId is handed over as the pack to connect to;
// without one, _AcpId starts directly. JumpOnBack, for example, asks for PiggyBack_Lp with
// PiggyBack_In: In blends in over 0.1, and Lp follows with a connecting blend of 0.
void scr_CharaBaseControl::_ReqChangeAnimClipPack(AcpID _AcpId, float f_BlendTimeSet, AcpID _AcpId_Intro,
                                                  float _ConnectBlendTimeSec, AnimClipExecEventHandler _EventHandler) {
    m_AnimClipExecEventHandler = std::move(_EventHandler);
    const bool has_intro = !_AcpId_Intro.IsNone();
    const AcpID first = has_intro ? _AcpId_Intro : _AcpId;
    AnimatiionClipPack* pack = _ReqGetRegAnimClipPack(first);
    if (has_intro && pack != nullptr) {
        // The mode is set on the registered pack itself, so it stays there after this call.
        pack->m_AnimPlayMode = eAnimPlayMODE::TermEnd;
    }
    m_MdlMtnCtrl->_ChangeSetAnimClipPack(
        eLayerLIST::MainAnim, pack, f_BlendTimeSet, has_intro ? _ReqGetRegAnimClipPack(_AcpId) : nullptr,
        has_intro ? _ConnectBlendTimeSec : 0.0f, Bind(this, &scr_CharaBaseControl::_AnimClipExecEventHandler), 1.0f);
    // The face belongs to whichever pack goes first. With an intro, the main pack's own face is
    // set later, by _AnimClipExecEventHandler. A pack without a face leaves the face layer as it
    // is.
    AnimatiionClipPack* face = first.IsNone() ? nullptr : m_ArryFaceAnimClipPackList.at(first.Index()).get();
    if (face != nullptr) {
        m_MdlMtnCtrl->_ChangeSetAnimClipPack(eLayerLIST::FaceAnim, face, f_BlendTimeSet, nullptr, 0.0f, nullptr, 1.0f);
    }
    // The main pack is noted, not the intro, so SelectUnlessPlaying counts it as playing while its
    // intro still runs.
    m_NowSetAnimClipPackId = _AcpId.Index();
}

void scr_CharaBaseControl::_AnimClipExecEventHandler(SceneObject* character, eLayerLIST layer,
                                                     ClipPackPlayer::eUpdateRES result, ClipPackPlayer::eTermINFO term,
                                                     bool _IsIntro) {
    // The handler comes first and may ask for another pack; the lines below then read the id it
    // has left behind.
    m_AnimClipExecEventHandler(character, layer, result, term, _IsIntro);

    // The intro has handed over: the face follows.
    if (!IsTermOver(result) || term != ClipPackPlayer::eTermINFO::Intro || m_NowSetAnimClipPackId < 0) {
        return;
    }
    if (AnimatiionClipPack* face = m_ArryFaceAnimClipPackList.at(m_NowSetAnimClipPackId).get()) {
        m_MdlMtnCtrl->_ChangeSetAnimClipPack(eLayerLIST::FaceAnim, face, kFaceBlend, nullptr, 0.0f, nullptr, 1.0f);
    }
}

void scr_CharaBaseControl::_ReqChangeAnimClip(eLayerLIST layer, engine::AnimationClipPtr clip, float startOffsetTime,
                                              float f_BlendTimeSet, float f_UpdtSpeedValue, eAnimPlayMODE playMode) {
    AnimatiionClipPack* pack = m_MdlMtnCtrl->_CreateAnimClipPack(std::move(clip));
    pack->m_AnimPlayMode = playMode;
    m_MdlMtnCtrl->_ChangeSetAnimClipPack(layer, pack, f_BlendTimeSet, nullptr, 0.0f, nullptr, f_UpdtSpeedValue);
    // The offset is asked for by layer, not by pack, so it follows the change that puts the new
    // pack there.
    m_MdlMtnCtrl->_ReqSetStartOffsetTime(layer, startOffsetTime);
    // A single clip has no place in the list. With -1 the next SelectUnlessPlaying for a
    // registered pack starts it, and the event handler looks for no face.
    m_NowSetAnimClipPackId = -1;
}

// Can be called every frame: asking again for the current pack would start it over.
void scr_CharaBaseControl::SelectUnlessPlaying(AcpID _AcpId, float f_BlendTimeSet) {
    if (m_NowSetAnimClipPackId != _AcpId.Index()) {
        _ReqChangeAnimClipPack(_AcpId, f_BlendTimeSet);
    }
}

void scr_CharaBaseControl::ReqOrderIdleMotion(AcpID id, bool isFirstChangeBlendZero) {
    m_AcpId_OrderIdle = id;
    m_isOrderIdleFirstChangeBlendZero = isFirstChangeBlendZero;
}

float scr_CharaBaseControl::BlendToOrderIdle(float usual) {
    // Reading spends the flag, even if the caller then finds the pack already playing; later
    // changes get the usual blend.
    return std::exchange(m_isOrderIdleFirstChangeBlendZero, false) ? 0.0f : usual;
}

void scr_CharaBaseControl::MixWalkAndRun(AnimatiionClipPack* pack, const Gait& gait) const {
    if (pack == nullptr) {
        return;
    }
    const float speed = m_MoveSpeedNow / gait.walk;
    // Up to walking speed only the walk clip counts, and the product below comes to m_MoveSpeedNow
    // / walk_clip. At speed 1 with a walk_clip of 2, the clip plays at half speed.
    if (m_MoveSpeedNow <= gait.walk) {
        pack->_SetBlendValue(std::array{1.0f, 0.0f});
        pack->m_BaseAnimSpeedValue = speed * (gait.walk / gait.walk_clip);
        return;
    }
    // The walk's share falls evenly from 1 at walking speed to 0 at running speed: with walk 1,
    // run 3 and a speed of 2 it is 0.5. The two speeds must differ.
    const float walk = 1.0f - (m_MoveSpeedNow - gait.walk) / (gait.run - gait.walk);
    pack->_SetBlendValue(std::array{walk, 1.0f - walk});
    const float lengths = pack->ClipLength(0) > 0.0f ? pack->ClipLength(1) / pack->ClipLength(0) : 1.0f;
    pack->m_BaseAnimSpeedValue = speed * lengths + 1.0f + walk * (gait.walk / gait.walk_clip - 1.0f) +
                                 (1.0f - walk) * (gait.run / gait.run_clip - 1.0f);
}

// Without a map or an active area the answer is no, whereas _IsCheckMoveEnable takes the same
// absence as permission.
bool scr_CharaBaseControl::MayIdleFreely() const {
    const FldStgFloatingControl* area =
        m_AtachParentMapCtrl ? m_AtachParentMapCtrl->m_NowActiveFloatingCtrl.get() : nullptr;
    return area != nullptr && area->m_FieldCtrlMode() == FldStgFloatingControl::eFieldCtrlMODE::FreeRun &&
           !area->m_IsFreeRunCancel;
}

void scr_CharaBaseControl::_FreeRunIdleRandumAnimCtrlClear() {
    m_i_FreeRunIdleAnimLoopCount = 0;
    _local_FreeRunIdleRandumAnimCtrlClear();
}

void scr_CharaBaseControl::_FreeRunIdleRandumAnimCtrl_AnimClipExecEventHandler(SceneObject*, eLayerLIST layer,
                                                                               ClipPackPlayer::eUpdateRES result,
                                                                               ClipPackPlayer::eTermINFO, bool) {
    // Only the main layer counts, or the end of a face clip would add a loop.
    if (layer == eLayerLIST::MainAnim && IsTermOver(result)) {
        ++m_i_FreeRunIdleAnimLoopCount;
    }
}

void scr_CharaBaseControl::_NowBringReset() {
    if (m_NowBringActionObjTarget) {
        m_NowBringActionObjTarget->m_ActionIconCancelOrder = false;
        m_NowBringActionObjTarget = nullptr;
    }
    // The hook runs even if nothing was carried.
    _LocalNowBringReset();
}

void scr_CharaBaseControl::_NowPlaceReset() {
    if (m_NowPlaceActionObjTarget) {
        m_NowPlaceActionObjTarget->_PlaceReset();
        m_NowPlaceActionObjTarget = nullptr;
    }
}

void scr_CharaBaseControl::_PickUpReset() {
    _NowBringReset();
    _NowPlaceReset();
}

// The item is reset only if its place is the object held in m_FldStgActObject. In every other case
// just the reference is dropped, and unlike in _NowBringReset no hook is called.
void scr_CharaBaseControl::_ReqCatchItemReturn() {
    if (m_NowBringActionObjTarget && m_FldStgActObject &&
        m_NowBringActionObjTarget->m_ActObjPlace == m_FldStgActObject.get()) {
        m_NowBringActionObjTarget->InitValueReset(true);
    }
    m_NowBringActionObjTarget = nullptr;
}
