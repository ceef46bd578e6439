#include "game/worlds/green/gate/sisters.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_mat.h"
#include "catalogue/rsrc_wav.h"
#include "engine/picture/material.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/characters/cast/world_people.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/system/sound/sound_manager.h"
#include "game/worlds/green/green_map_control.h"
#include "middle/resource/resource_manager.h"

namespace FldStg::Green::Gate {

namespace {

using namespace kvatRsrc::Names;
using engine::Task;
using SisterState = FldStgProgressCtrl_Gate::SisterState;
using Material = kvatRsrc::RsrcMat::eID;

struct SisterData {
    ObjectID object, lever;
    TimelineID arrives, goesUpFirst, goesUpSecond, staysUp;
    Material marker;
    SisterState FldStgProgressCtrl_Gate::*state;
};

constexpr SisterData kYounger{
    .object = scn_03_05_gre_mon_prf_10_10_chr_gre_1,
    .lever = scn_03_05_gre_mon_prf_03_05_act_mon_swt_blu_L,
    .arrives = scn_03_05_gre_mon_tl_03_05_que_mon_24_01_event_imo,
    .goesUpFirst = scn_03_05_gre_mon_tl_03_05_que_mon_24_02_lev_blu1_L,
    .goesUpSecond = scn_03_05_gre_mon_tl_03_05_que_mon_24_03_lev_blu2_L,
    .staysUp = scn_03_05_gre_mon_tl_03_05_que_mon_24_04_lev_blu_idl_L,
    .marker = Material::mtl0305actmonmrkr,
    .state = &FldStgProgressCtrl_Gate::sisterStateL,
};
constexpr SisterData kOlder{
    .object = scn_03_05_gre_mon_prf_10_10_chr_gre_0,
    .lever = scn_03_05_gre_mon_prf_03_05_act_mon_swt_blu_R,
    .arrives = scn_03_05_gre_mon_tl_03_05_que_mon_24_01_event_ane,
    .goesUpFirst = scn_03_05_gre_mon_tl_03_05_que_mon_24_02_lev_blu1_R,
    .goesUpSecond = scn_03_05_gre_mon_tl_03_05_que_mon_24_03_lev_blu2_R,
    .staysUp = scn_03_05_gre_mon_tl_03_05_que_mon_24_04_lev_blu_idl_R,
    .marker = Material::mtl0305actmonmrkl,
    .state = &FldStgProgressCtrl_Gate::sisterStateR,
};
constexpr TimelineID kBothArrive = scn_03_05_gre_mon_tl_03_05_que_mon_24_01_event_two;
constexpr ObjectID kMachineCollider = scn_03_05_gre_mon_prf_03_05_col_mon_cnt;
const engine::Color kMarkerDark = engine::Color::FromBytes(0, 69, 35);
const engine::Color kMarkerLit = engine::Color::FromBytes(0, 255, 129);

const SisterData& DataOf(Side side) {
    return side == Side::L ? kYounger : kOlder;
}

SisterState& StateOf(Side side) {
    return Progress()._Gate.*DataOf(side).state;
}

bool IsWaiting(Side side) {
    return StateOf(side) == SisterState::FinishEnterEvent;
}

bool IsUp(Side side) {
    return Progress()._Gate.IsUpLever(side);
}

TimelineID ArrivalOf(bool left, bool right) {
    return left && right ? kBothArrive : DataOf(left ? Side::L : Side::R).arrives;
}

void HearTheLift(const std::string& text) {
    if (text == "se_lp_in" && !SoundManager::IsPlay(snd0305seeleuplp)) {  // it still does after the map view
        SoundManager::PlayListedSE(snd0305seeleuplp, true);
    } else if (text == "se_lp_end") {
        SoundManager::StopSE(snd0305seeleuplp);
    }
}

}  // namespace

ObjectID ObjectOfSister(Side side) {
    return DataOf(side).object;
}

scr_CharaHumanControl& Sister(Side side) {
    return *FldStgCtrlWork::ObjectOf(ObjectOfSister(side)).Get<scr_CharaHmnGrnControl>();
}

// --- They arrive

void FSCW_GimmickEnterEvent::InitializeSetting() {
    if (IsWaiting(Side::L) || IsWaiting(Side::R)) {
        Restore(ArrivalOf(IsWaiting(Side::L), IsWaiting(Side::R)));
    }
}

// One who is still waiting takes part in the other's arrival.
void FSCW_GimmickEnterEvent::ControlUpdate() {
    const bool left_comes = Progress()._MarketL.IsStartFirstEvent() && StateOf(Side::L) == SisterState::Init;
    const bool right_comes = Progress()._MarketR.IsStartFirstEvent() && StateOf(Side::R) == SisterState::Init;
    if (left_comes || right_comes) {
        Run(Arrive(left_comes || IsWaiting(Side::L), right_comes || IsWaiting(Side::R)));
    }
}

Task<> FSCW_GimmickEnterEvent::Arrive(bool left, bool right) {
    FldStgPlayableDirector::Create({.eID = ArrivalOf(left, right), .eType = eSTART_TYPE::NOT_MOVE});
    co_await WaitForEvent();
    co_await WaitFor(ArrivalOf(left, right));
    _ReqFieldCtrlEventFinsh();
    if (left) {
        StateOf(Side::L) = SisterState::FinishEnterEvent;
    }
    if (right) {
        StateOf(Side::R) = SisterState::FinishEnterEvent;
    }
}

// --- They go up

Task<> FSCW_GimmickSister::LoadAsync() {
    ReqAddLoadResource({DataOf(m_side).marker, snd0305seeleuplp});
    return {};
}

// Whoever was the second, it is the left one's timeline that brings the machine back.
void FSCW_GimmickSister::InitializeSetting() {
    _ReqActionObjectAdd(Sister(m_side).m_FldStgActObject.get());
    if (m_side == Side::L && Progress()._Gate.IsOpenCenter()) {
        Sister(m_side).SetDisableGravity();
        Restore(kYounger.goesUpSecond);
        SetShown(kMachineCollider, true);
    } else if (IsUp(m_side)) {
        Sister(m_side).SetDisableGravity();
        Restore(DataOf(m_side).goesUpFirst);
    }
}

void FSCW_GimmickSister::_LocalStartUpSetting() {
    kvatMiddle::ResourceManager::GetLoadedResource(DataOf(m_side).marker)->color =
        IsUp(m_side) ? kMarkerLit : kMarkerDark;
    if (!IsUp(m_side) || Progress()._Gate.IsOpenGate()) {
        return;
    }
    HoldOn(true);
    // After a look at the map only the older one's lift is heard again.
    const bool is_silent = m_side == Side::L && area().m_reqResettingOnBackFromMapView();
    if (!Progress()._Gate.IsOpenCenter() && !is_silent) {
        HearTheLift("se_lp_in");
    }
}

void FSCW_GimmickSister::ControlUpdate() {
    FldStgActionObject& sister = *Sister(m_side).m_FldStgActObject;
    if (Progress()._Gate.IsOpenCenter()) {
        sister._SetActionIconActive(false, false);
    } else if (sister._IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimmickSister::Talk);
    }
}

Task<> FSCW_GimmickSister::Talk() {
    const SisterData& data = DataOf(m_side);
    const bool is_other_up = IsUp(m_side == Side::L ? Side::R : Side::L);
    const TimelineID timeline = IsUp(m_side) ? data.staysUp : is_other_up ? data.goesUpSecond : data.goesUpFirst;
    FldStgPlayableDirector::Create({.eID = timeline, .b_isTLKickWait = true, .onEvent = HearTheLift});
    while (!FldStgPlayableDirector::IsTLKickWait(timeline)) {
        co_await NextUpdate();
    }
    HoldOn(false);
    FldStgPlayableDirector::TLKickWaitToGo(timeline);
    co_await WaitFor(timeline);

    StateOf(m_side) = SisterState::UpLever;
    if (timeline == data.goesUpSecond) {
        SetShown(kMachineCollider, true);
        Progress()._Gate.stageState = FldStgProgressCtrl_Gate::StageState::OpenCenter;
    }
}

void FSCW_GimmickSister::HoldOn(bool at_once) const {
    Sister(m_side).ReqOrderIdleMotion(scr_CharaHmnGrnControl::eAcpHumanGreenID::IdleLeverUp, at_once);
    Sister(m_side).SetDisableGravity();
}

void FSCW_GimmickSister::_ReqActiveRelease() {
    Sister(m_side).ClearOrderIdleMotion();
    Sister(m_side).SetEnableGravity();
    HearTheLift("se_lp_end");
}

// --- The girl tries it herself

void FSCW_GimmickGateLever::InitializeSetting() {
    m_obj = AddActionObject(DataOf(m_side).lever);
}

void FSCW_GimmickGateLever::ControlUpdate() {
    if (IsUp(m_side)) {
        m_obj->_SetActionIconActive(false, false);
    } else if (m_obj->_IsActionIconApproachCheck()) {
        _ReqFieldCtrlEventStart();
        _ReqControlCharaAction(eHumanActionID::ReachOut, engine::Bind(this, &FSCW_GimmickGateLever::OnReaching));
    }
}

void FSCW_GimmickGateLever::OnReaching(scr_CharaBaseControl* girl, eCharaActionEventCODE code) {
    scr_SpeechBubbleManager& bubbles = *map().m_SpeechBubbleManager;
    if (code == eCharaActionEventCODE::ReachOutLPStartPoint) {
        bubbles.ShowOwnBubble(&girl->object());
    } else if (code == eCharaActionEventCODE::ReachOutLPEndPoint) {
        bubbles.DisPlaySpeechBubble(&girl->object(), false, true);
    } else if (code == eCharaActionEventCODE::ActionEnd) {
        _ReqFieldCtrlEventFinsh();
    }
}

}  // namespace FldStg::Green::Gate
