#include "game/worlds/fnl/container/magnets.h"

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/worlds/fnl/common/area.h"

namespace FldStg::Fnl::Container {

namespace {

using enum ContainerPlace;
using Machine = SaveData::FldStgDataFnl::FldStgFnlGimickContainer;

constexpr TimelineID kLeverToS = scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_lev_S;
constexpr TimelineID kLeverToN = scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_lev_N;
constexpr TimelineID kMagnetsToS = scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_SNctn_S;
constexpr TimelineID kMagnetsToN = scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_SNctn_N;
constexpr TimelineID kMagnetRises = scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_SNctn_B_up;
constexpr TimelineID kMagnetSinks = scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_SNctn_B_dwn;
constexpr TimelineID kFenceComes = scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_saku_mov_R;
constexpr TimelineID kFenceGoes = scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_saku_mov_L;
constexpr TimelineID kSwitchDown = scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_swh_0;
constexpr TimelineID kSwitchUp = scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_swh_1;

enum class Magnet { A, D };
enum class Pole { N, S };
constexpr auto B = &Machine::containerB;
constexpr auto C = &Machine::containerC;

struct Move {
    Magnet magnet;
    Pole pole;
    ContainerPlace Machine::*container;
    ContainerPlace from;
    ContainerPlace to;
    TimelineID timeline;
};
// The first that fits moves a container. The middle is a stop only with the fence locked.
constexpr Move kMoves[] = {
    {Magnet::A, Pole::N, B, LeftLower, RightLower, scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_Sctn_A_A_att},
    {Magnet::A, Pole::N, C, RightUpper, RightLower, scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_Scnt_B_A_att},
    {Magnet::A, Pole::S, B, RightLower, LeftLower, scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_Scnt_A_A_rep},
    {Magnet::A, Pole::S, C, RightLower, RightUpper, scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_Scnt_B_A_rep},
    {Magnet::D, Pole::N, C, Middle, LeftUpper, scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_Scnt_B_B_att_saku},
    {Magnet::D, Pole::N, C, RightUpper, LeftUpper, scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_Scnt_B_B_att},
    {Magnet::D, Pole::S, C, LeftUpper, Middle, scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_Scnt_B_B_rep_saku},
    {Magnet::D, Pole::S, C, LeftUpper, RightUpper, scn_03_31_fnl_ctn_tl_03_31_que_ctn_00_00_Scnt_B_B_rep},
};

Machine& State() {
    return Saved()._Container;
}

bool IsFenceLocked() {
    return Progress()._Container.zoomPoleStatus == PoleStatus::Solved;
}

// And with it the switch is down.
bool IsFenceRight() {
    return State().containerC == LeftUpper || IsFenceLocked();
}

bool IsMagnetRaised() {
    return State().containerB != LeftLower;
}

}  // namespace

// --- The two buttons

FSCW_GimickButtonCtrl::FSCW_GimickButtonCtrl(FldStgFloatingControl* area)
    : FSCW_GimickButtonTLCommonCtrl(area, {.targetBtnObjID = scn_03_31_fnl_ctn_prf_03_31_act_ctn_swh,
                                           .parentName = "ctn_swh_pivot",
                                           .pushStartTlID = kSwitchDown,
                                           .pushFinishTlID = kSwitchUp,
                                           .finishTlID = kFenceComes,
                                           .endTlID = kFenceGoes,
                                           .isReplay = true,
                                           .isReversePosition = true}) {}

void FSCW_GimickButtonCtrl::PushAction() {
    girl()._MoveCtrlParamReset(false);
}

FSCW_GimickWallButtonCtrl::FSCW_GimickWallButtonCtrl(FldStgFloatingControl* area)
    : TouchGimmick(area, {.objId = scn_03_31_fnl_ctn_prf_03_31_act_ctn_powbox, .isReUse = true}) {}

Task<> FSCW_GimickWallButtonCtrl::LoadAsync() {
    ReqAddLoadResource({ani0331actctnpowboxon, ani0331actctnpowboxoff});
    return {};
}

void FSCW_GimickWallButtonCtrl::InitializeSetting() {
    TouchGimmick::InitializeSetting();
    m_button.SetObject(object());
}

Task<> FSCW_GimickWallButtonCtrl::Perform() {
    co_await Play(&m_button, ani0331actctnpowboxon);
    co_await Play(kMagnetSinks);
    co_await Play(&m_button, ani0331actctnpowboxoff);
    co_await Play(kMagnetRises);
}

// --- The machine as it was left

void FSCW_GimickContainerCtrl::InitializeSetting() {
    m_levers = {AddActionObject(scn_03_31_fnl_ctn_prf_03_31_act_ctn_lever),
                AddActionObject(scn_03_31_fnl_ctn_prf_03_31_act_ctn_lever_b)};
    for (const auto& box : {m_boxes.forD, m_boxes.forRaisedD, m_boxes.forA}) {
        box->onPower = engine::Bind(this, &FSCW_GimickContainerCtrl::OnPower);
    }
    RestoreContainers();
    if (IsMagnetRaised()) {
        Restore(kMagnetRises);
    }
    if (IsFenceRight()) {
        Restore(kFenceComes);
        Restore(kSwitchDown);
    }
    if (State()._IsOnLever) {
        Restore(kLeverToS);
        Restore(kMagnetsToS);
    }
    ShowWhatCanBeUsed();
}

// Any move that ends at a container's place shows it there.
void FSCW_GimickContainerCtrl::RestoreContainers() {
    for (const auto container : {B, C}) {
        const auto* move = std::ranges::find_if(kMoves, [container](const Move& each) {
            return each.container == container && each.to == State().*container;
        });
        Restore(move != std::end(kMoves) ? move->timeline : kNoTimeline);
    }
}

void FSCW_GimickContainerCtrl::ShowWhatCanBeUsed() const {
    m_boxes.forD->VisibleActionIcon(!IsMagnetRaised());
    m_boxes.forRaisedD->VisibleActionIcon(IsMagnetRaised());
    m_boxes.forA->VisibleActionIcon(Progress()._Container.isEvent19);
    m_groundSwitch->m_buttonObj()->_SetActionIconActive(!IsFenceRight(), false);
    m_wallButton->m_obj()->_SetActionIconActive(IsMagnetRaised(), false);

    SetShown(scn_03_31_fnl_ctn_prf_03_31_col_ctn_cont_snb_floor, !IsMagnetRaised());
    SetShown(scn_03_31_fnl_ctn_prf_03_31_col_ctn_cont_snb_wallOut, IsMagnetRaised());
    SetShown(scn_03_31_fnl_ctn_prf_03_31_col_ctn_cont_floor, State().containerC == Middle);
    SetShown(scn_03_31_fnl_ctn_prf_03_31_col_ctn_cont_s_1_wallOut, State().containerC == RightLower);
}

// --- The machine at work

bool FSCW_GimickContainerCtrl::HasPower() const {
    return m_boxes.forD->GetisElectric() || m_boxes.forRaisedD->GetisElectric() || m_boxes.forA->GetisElectric();
}

void FSCW_GimickContainerCtrl::ControlUpdate() {
    if (m_levers[0]->_IsActionIconApproachCheck() || m_levers[1]->_IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickContainerCtrl::PullLever);
    }
}

void FSCW_GimickContainerCtrl::OnPower() {
    RunEvent(&FSCW_GimickContainerCtrl::MoveContainers);
}

Task<> FSCW_GimickContainerCtrl::PullLever() {
    const bool turns_to_s = !State()._IsOnLever;
    Progress()._Container.isMoveLever = true;
    co_await Play(turns_to_s ? kLeverToS : kLeverToN);
    State()._IsOnLever = turns_to_s;
    co_await Play(turns_to_s ? kMagnetsToS : kMagnetsToN);
    co_await MoveContainers();
}

// What a container lets go of moves with it; what it comes to moves after it.
Task<> FSCW_GimickContainerCtrl::MoveContainers() {
    const bool was_fence_right = IsFenceRight();
    const bool was_raised = IsMagnetRaised();
    std::vector<TimelineID> first = ApplyMagnets();
    std::vector<TimelineID> then;
    if (was_fence_right && !IsFenceRight()) {
        first.push_back(kFenceGoes);
        then.push_back(kSwitchUp);
    } else if (!was_fence_right && IsFenceRight()) {
        then.push_back(kFenceComes);
    }
    if (was_raised != IsMagnetRaised()) {
        was_raised ? then.push_back(kMagnetSinks) : first.push_back(kMagnetRises);
    }
    co_await PlayTogether(first);
    if (State().containerC == LeftUpper) {
        FldStgPlayableDirector::Restore(kSwitchDown);
    }
    co_await PlayTogether(then);
    ShowWhatCanBeUsed();
}

// Notes the containers' new places, and answers the timelines that take them there.
std::vector<TimelineID> FSCW_GimickContainerCtrl::ApplyMagnets() const {
    const Pole pole = State()._IsOnLever ? Pole::S : Pole::N;
    std::vector<TimelineID> timelines;
    for (const Move& move : kMoves) {
        const bool has_power = (move.magnet == Magnet::A ? m_boxes.forA : m_boxes.forD)->GetisElectric();
        if (has_power && move.pole == pole && State().*move.container == move.from &&
            (move.to != Middle || IsFenceLocked())) {
            State().*move.container = move.to;
            timelines.push_back(move.timeline);
        }
    }
    Progress()._Container.isHintB1_4 |= State().containerB == RightLower && State().containerC == RightLower;
    return timelines;
}

Task<> FSCW_GimickContainerCtrl::PlayTogether(std::vector<TimelineID> timelines) {
    for (const TimelineID timeline : timelines) {
        FldStgPlayableDirector::Create(timeline);
    }
    for (const TimelineID timeline : timelines) {
        co_await WaitFor(timeline);
    }
}

}  // namespace FldStg::Fnl::Container
