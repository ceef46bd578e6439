/*
 * Gives a cat its top speed, its animations and its actions, on top of what scr_CharaBaseControl
 * does for moving and playing packs. While no action runs, the move status picks the pack.
 * Standing where free idling is allowed runs a small state machine instead: a timer ends the plain
 * standing, and the animation callbacks lead through the special idles and back. Actions advance
 * by the step in their parameters, on repeated updates or, for the jump, from a callback. Riding
 * makes the cat a child of the girl's object, until getting down puts it back under the map's
 * root.
 */
#include "game/characters/scr_chara_cat_base_control.h"

#include "engine/base/random.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/system/sound/sound_manager.h"

using eAcp = scr_CharaCatBaseControl::eAcpCatBaseID;
using eUpdateRES = ClipPackPlayer::eUpdateRES;
using eTermINFO = ClipPackPlayer::eTermINFO;

namespace {

constexpr float kBlend = 0.2f;
constexpr float kRunDistance = 0.6f;
constexpr float kRunDistanceToTap = 2.0f;

// How likely each idle is: none for the usual one, then stretching, hunting, aiming and the five ways to lie.
constexpr int kIdleWeights[] = {0, 100, 50, 50, 100, 100, 100, 100, 100};

// The packs of a way to lie.
struct Lying {
    // Played only as the intro to the loop, when the cat lies down.
    eAcp in;
    eAcp loop;
    eAcp one_action;
    eAcp get_up;
};
// BeginLyingPart finds the row by the distance of the idle mode from Egy, so the rows must keep
// the order of eCatIdleMODE.
constexpr Lying kLying[] = {
    {eAcp::Idle_Egy_In, eAcp::Idle_Egy_Lp, eAcp::Idle_Egy_Grm, eAcp::Idle_Egy_EndFst},
    {eAcp::Idle_Kbk_In, eAcp::Idle_Kbk_Lp, eAcp::Idle_Kbk_Tail, eAcp::Idle_Kbk_EndFst},
    {eAcp::Idle_Sph_In, eAcp::Idle_Sph_Lp, eAcp::Idle_Sph_Tail, eAcp::Idle_Sph_EndFst},
    {eAcp::Idle_DwnL_In, eAcp::Idle_DwnL_Lp, eAcp::Idle_DwnL_Tail, eAcp::Idle_DwnL_EndFst},
    {eAcp::Idle_DwnR_In, eAcp::Idle_DwnR_Lp, eAcp::Idle_DwnR_Tail, eAcp::Idle_DwnR_EndFst},
};
constexpr int kLyingWeights[] = {100, 100, 20};  // by eLyingPart

// Draws an index by weight, leaving one out. The number 0 belongs to the first that is left.
int Draw(std::span<const int> weights, int without) {
    int sum = 0;
    for (int i = 0; i < std::ssize(weights); ++i) {
        sum += i != without ? weights[i] : 0;
    }
    // Each weight is taken off the drawn number until nothing is left. With the lying weights and
    // index 0 left out the sum is 120: a draw of 100 ends at index 1, while 101 leaves 1 over and
    // ends at index 2.
    int rest = engine::random::Range(0, sum);
    for (int i = 0; i < std::ssize(weights); ++i) {
        const int weight = weights[i];
        // The test for a weight above zero matters for a draw of 0, which would otherwise pick an
        // entry that must never come.
        if (i != without && weight > 0 && (rest -= weight) <= 0) {
            return i;
        }
    }
    // Reached when no other entry has any weight: the left-out index is then the only answer.
    return without;
}

}  // namespace

void scr_CharaCatBaseControl::ReqCallCrySE() const {
    // An id of -1 means that the cat has no cry.
    if (m_CrySEID != kvatRsrc::RsrcWav::eID{-1}) {
        SoundManager::PlaySE(m_CrySEID);
    }
}

void scr_CharaCatBaseControl::_CharaCtrlUpdate() {
    // Near the goal the cat falls back to walking, even while the walk is still under way.
    const bool is_under_way = MoveResult() == eMoveResult::UnderWay && m_Walk.DistanceLeft() > kRunDistance;
    bool runs = false;
    if (!m_IsActionNow()) {
        switch (m_MoveCtrlMode()) {
            case eMoveCtrlMode::UserFreeRun:
                // The stick makes the cat run at once, a new tap only if it lies more than 2.0
                // away. For a tap at 1.5 the cat starts at a walk, and may run once the check
                // after the move reports UnderWay, as then the limit of 0.6 applies.
                runs = is_under_way || m_MoveCtrlFreeRunMode == eMoveFreeRunMode::VirtualPad ||
                       (m_TouchTargetStatus != eTouchTargetStatus::None && m_Walk.DistanceLeft() > kRunDistanceToTap);
                break;
            case eMoveCtrlMode::ControlCharaFollow:
            case eMoveCtrlMode::MoveObjApproachPoint:
                runs = is_under_way;
                break;
            default:
                break;
        }
    }
    // During an action runs stays false, so the walking speed is the limit.
    m_MoveSpeedMax = runs ? m_ChrRunSpeed : m_ChrWalkSpeed;
}

void scr_CharaCatBaseControl::_CharaMoveCtrlAnimUpdate() {
    if (!m_IsActionNow()) {
        if (m_GetNowCharaMoveCtrlStatus() == eCharaMoveCtrlStatus::Forward) {
            SelectUnlessPlaying(eAcp::WalkRun, kBlend);
            // Mixed anew on every update, because the speed changes while the pack stays the same.
            MixWalkAndRun(_ReqGetRegAnimClipPack(eAcp::WalkRun), {m_ChrWalkSpeed, m_ChrRunSpeed});
        } else if (m_GetNowCharaMoveCtrlStatus() == eCharaMoveCtrlStatus::Idle) {
            if (m_AcpId_OrderIdle.IsNone() && MayIdleFreely()) {
                _FreeRunIdleRandActAnimCtrlUpdate();
                // Leaving here skips the clearing below, which would throw the free idle back to
                // its start on every frame.
                return;
            }
            AnimateIdle();
        }
    }
    // Moving, an action or an ordered idle all end up here, so the next free idle begins with a
    // new wait.
    _FreeRunIdleRandumAnimCtrlClear();
}

void scr_CharaCatBaseControl::AnimateIdle() {
    if (m_AcpId_OrderIdle.IsNone()) {
        SelectUnlessPlaying(eAcp::Idle, kBlend);
    } else {
        // An ordered idle may start without a blend the first time; BlendToOrderIdle decides that.
        SelectUnlessPlaying(m_AcpId_OrderIdle, BlendToOrderIdle(kBlend));
    }
}

// --- The free idle: a while of standing, then something special, never the same twice in a row

void scr_CharaCatBaseControl::_local_FreeRunIdleRandumAnimCtrlClear() {
    m_HasIdleBegun = false;
    m_IdleMode = eCatIdleMODE::StartUp;
}

void scr_CharaCatBaseControl::StandAWhile() {
    // The wait is drawn anew each time, and Idle is not restarted if it is already playing.
    m_ReadyTimer = engine::random::Range(1.0f, 3.0f);
    SelectUnlessPlaying(eAcp::Idle, kBlend);
}

void scr_CharaCatBaseControl::_FreeRunIdleRandActAnimCtrlUpdate() {
    // The first call only sets up the wait; the following ones count it down. Modes above Default
    // are left alone here, since their callbacks lead on.
    if (m_IdleMode == eCatIdleMODE::StartUp && !m_HasIdleBegun) {
        m_HasIdleBegun = true;
        m_LastIdleMode = eCatIdleMODE::Default;
        StandAWhile();
    } else if (m_IdleMode <= eCatIdleMODE::Default) {
        m_ReadyTimer -= engine::clock::FrameTime();
        if (m_ReadyTimer <= 0.0f) {
            _FreeRunIdleRandumAnimCtrlRefresh();
        }
    }
}

void scr_CharaCatBaseControl::_FreeRunIdleRandumAnimCtrlRefresh() {
    // A special idle is always followed by standing. m_LastIdleMode is not touched on this way, so
    // the next draw still knows which special idle to leave out.
    if (m_IdleMode > eCatIdleMODE::Default) {
        m_IdleMode = eCatIdleMODE::Default;
        StandAWhile();
        return;
    }
    // The mode's value serves as index into the weights, and for the short idles into kShort too,
    // so the enum and both tables must agree in order.
    m_IdleMode = m_LastIdleMode = static_cast<eCatIdleMODE>(Draw(kIdleWeights, static_cast<int>(m_LastIdleMode)));
    if (IsLying()) {
        BeginLyingPart(eLyingPart::Idle, true);
        return;
    }
    constexpr eAcp kShort[] = {eAcp::Idle, eAcp::Idle_Nobi, eAcp::Idle_Hunt, eAcp::Idle_Aim};
    _ReqChangeAnimClipPack(kShort[static_cast<std::size_t>(m_IdleMode)], kBlend, {}, 0.0f,
                           Bind(this, &scr_CharaCatBaseControl::OnShortIdle));
}

void scr_CharaCatBaseControl::OnShortIdle(SceneObject*, eLayerLIST layer, eUpdateRES result, eTermINFO, bool) {
    if (layer == eLayerLIST::MainAnim && IsTermOver(result)) {
        _FreeRunIdleRandumAnimCtrlRefresh();
    }
}

void scr_CharaCatBaseControl::BeginLyingPart(eLyingPart part, bool with_intro) {
    // Valid only while a lying mode is set, as the subtraction would otherwise point outside the
    // table. The callers see to that with IsLying.
    const Lying& packs = kLying[static_cast<int>(m_IdleMode) - static_cast<int>(eCatIdleMODE::Egy)];
    const AcpID pack = part == eLyingPart::Idle        ? packs.loop
                       : part == eLyingPart::OneAction ? packs.one_action
                                                       : packs.get_up;
    m_LyingPart = part;
    // Counts for the loop only; a single action gives way after one term.
    m_LoopsLeft = engine::random::Range(2, 6);
    _ReqChangeAnimClipPack(pack, kBlend, with_intro ? AcpID(packs.in) : AcpID(), 0.0f,
                           Bind(this, &scr_CharaCatBaseControl::OnLying));
}

void scr_CharaCatBaseControl::DrawLyingPart() {
    // The present part is left out of the draw. From the loop, 100 stands for the single action
    // and 20 for getting up, so the cat gets up in about one case of six.
    BeginLyingPart(static_cast<eLyingPart>(Draw(kLyingWeights, static_cast<int>(m_LyingPart))), false);
}

void scr_CharaCatBaseControl::OnLying(SceneObject*, eLayerLIST layer, eUpdateRES result, eTermINFO, bool _IsIntro) {
    if (layer != eLayerLIST::MainAnim || !IsLying()) {
        return;
    }
    if (IsTermOver(result)) {
        // Once up, the cat goes back to plain standing. While it lies in the loop, each finished
        // term takes one off, the intro's included: with 2 drawn, the end of the intro leaves 1
        // and the end of the first loop draws the next part.
        if (m_LyingPart == eLyingPart::Fin) {
            _FreeRunIdleRandumAnimCtrlRefresh();
        } else if (m_LyingPart == eLyingPart::OneAction || --m_LoopsLeft <= 0) {
            DrawLyingPart();
        }
    } else if (m_LyingPart != eLyingPart::Fin && !_IsIntro && WantsToMove()) {
        // A wish to move cuts the loop or the single action short, but neither the lying down nor
        // a getting up that has already begun.
        BeginLyingPart(eLyingPart::Fin, false);
    }
}

// --- Actions

void scr_CharaCatBaseControl::_ActionCtrlUpdate(ActionCtrlParams& ActCtrlParams) {
    // An id that is not one of the cat's own actions is ignored.
    const std::optional<eActionID> action = ActCtrlParams.m_ActionId.As<eActionID>();
    if (!action) {
        return;
    }
    switch (*action) {
        case eActionID::MoyaEat:
            return PlayOnce(ActCtrlParams, eAcp::Eat, eAcp::Idle);
        case eActionID::PiggyBackUp_Jmp:
            return JumpOnBack(ActCtrlParams);
        case eActionID::PiggyBackUp_Imm:
            return BePutOnBack(ActCtrlParams);
        case eActionID::PiggyBackDown:
            return GetDown(ActCtrlParams);
        case eActionID::Free:
            // Nothing ends this action from here: it lasts until another one is requested.
            return;
    }
}

void scr_CharaCatBaseControl::JumpOnBack(ActionCtrlParams& params) {
    if (params.m_CtrlStatus == eActionStep::Begin) {
        _ReqChangeAnimClipPack(eAcp::PiggyBack_Lp, 0.1f, eAcp::PiggyBack_In, 0.0f,
                               Bind(this, &scr_CharaCatBaseControl::OnJump));
        // Keeps the next update from starting the jump again; from here OnJump takes over.
        params.m_CtrlStatus = eActionStep::Intro;
    }
}

void scr_CharaCatBaseControl::OnJump(SceneObject*, eLayerLIST layer, eUpdateRES, eTermINFO term, bool) {
    // The cat changes parent on a main-layer event of the intro. Hold has no branch in the update,
    // so the cat rides until another action is asked for.
    if (layer == eLayerLIST::MainAnim && term == eTermINFO::Intro) {
        m_ActionCtrlParams.m_CtrlStatus = eActionStep::Hold;
        _local_PiggyBackUp();
    }
}

void scr_CharaCatBaseControl::BePutOnBack(ActionCtrlParams& params) {
    if (params.m_CtrlStatus == eActionStep::Begin) {
        // No intro and no blend: the cat is in place within this one call.
        _ReqChangeAnimClipPack(eAcp::PiggyBack_Lp, 0.0f);
        params.m_CtrlStatus = eActionStep::Hold;
        _local_PiggyBackUp();
    }
}

void scr_CharaCatBaseControl::_local_PiggyBackUp() {
    // Needs a map with a controlled character; both are used without a check.
    const scr_CharaBaseControl& girl = *m_AtachParentMapCtrl->m_ControlTargetCharaCtrl;
    SceneObject* back = &girl.object();
    const auto* human = dynamic_cast<const scr_CharaHumanControl*>(&girl);
    // A character that is not human, or has no attachment point, carries the cat at its own
    // origin.
    if (human != nullptr && human->m_CharaHumanSettings && human->m_CharaHumanSettings->m_Atach_loc_CatPiggyBack) {
        back = human->m_CharaHumanSettings->m_Atach_loc_CatPiggyBack.get();
    }
    m_IsMoveChild = true;
    object().SetParent(back);
    // Local values count from the parent, so they are cleared only after the new parent is set.
    object().transform().SetLocalPosition({});
    object().transform().SetLocalRotation({});
    // Told last, when the cat already sits in its place.
    Tell(ActionCBEventCODE::CatPiggyBackUpTiming);
}

void scr_CharaCatBaseControl::GetDown(ActionCtrlParams& params) {
    if (params.m_CtrlStatus == eActionStep::Begin) {
        // The first blend belongs to PiggyBack_Ed, which starts at once; kBlend leads from there
        // into Idle.
        _ReqChangeAnimClipPack(eAcp::Idle, 0.0f, eAcp::PiggyBack_Ed, kBlend);
        const scr_CharaBaseControl& girl = *m_AtachParentMapCtrl->m_ControlTargetCharaCtrl;
        // The cat leaves the girl first and is then placed behind her, facing as she does, so that
        // her later moves no longer carry it along.
        object().SetParent(m_AtachParentMapCtrl->m_NowActiveFloatingCtrl->m_MapRootObject());
        SetPostion(girl.PlaceBehind(), false, true);
        SetRotattion(girl.GetRotation());
        params.m_CtrlStatus = eActionStep::Intro;
    } else if (m_MdlMtnCtrl->m_IsPlayingMainAcp()) {
        // The mark stays until Idle has taken over from the climb down, and is removed before the
        // end is told.
        m_IsMoveChild = false;
        _ActionEnd();
    }
}
