#include "game/worlds/yng/egypt/mirror_pillars.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_wav.h"
#include "game/worlds/yng/yng_area.h"

namespace FldStg::Yng::Egypt {

namespace {

using enum eDirection;
using Record = SaveData::FldStgYngGimickEgypt;

constexpr struct {
    ObjectID object;
    ObjectID light;
    Record::eMirrorAngle Record::*saved;
} kPillars[kPillarCount] = {
    {scn_03_28_yng_egy_prf_03_28_act_egy_mirrorplr_mov_A, scn_03_28_yng_egy_prf_03_28_eff_lsrlight_A,
     &Record::_PillerA},
    {scn_03_28_yng_egy_prf_03_28_act_egy_mirrorplr_mov_B, scn_03_28_yng_egy_prf_03_28_eff_lsrlight_B,
     &Record::_PillerB},
    {scn_03_28_yng_egy_prf_03_28_act_egy_mirrorplr_rot_C, scn_03_28_yng_egy_prf_03_28_eff_lsrlight_C,
     &Record::_PillerC},
    {scn_03_28_yng_egy_prf_03_28_act_egy_mirrorplr_rot_D, scn_03_28_yng_egy_prf_03_28_eff_lsrlight_D,
     &Record::_PillerD},
    {scn_03_28_yng_egy_prf_03_28_act_egy_mirrorplr_rot_E, scn_03_28_yng_egy_prf_03_28_eff_lsrlight_E,
     &Record::_PillerE},
    {scn_03_28_yng_egy_prf_03_28_act_egy_mirrorplr_rot_F, scn_03_28_yng_egy_prf_03_28_eff_lsrlight_F,
     &Record::_PillerF},
    {scn_03_28_yng_egy_prf_03_28_act_egy_mirrorplr_rot_G, scn_03_28_yng_egy_prf_03_28_eff_lsrlight_G,
     &Record::_PillerG},
    {scn_03_28_yng_egy_prf_03_28_act_egy_mirrorplr_rot_H, scn_03_28_yng_egy_prf_03_28_eff_lsrlight_H,
     &Record::_PillerH},
};

// What is seen of the beam when it leaves a pillar.
constexpr struct Ray {
    Pillar from;
    eDirection direction;
    ObjectID object;
    ObjectID long_object = kNoObject;  // where a moved pillar needs another
} kRays[] = {
    {Pillar::A, North, scn_03_28_yng_egy_prf_03_28_eff_lsr_A_no_T_R},
    {Pillar::A, South, scn_03_28_yng_egy_prf_03_28_eff_lsr_A_no_B_R},
    {Pillar::A, West, scn_03_28_yng_egy_prf_03_28_eff_lsr_D_A_L},
    {Pillar::A, East, scn_03_28_yng_egy_prf_03_28_eff_lsr_A_no_R_L},
    {Pillar::B, North, scn_03_28_yng_egy_prf_03_28_eff_lsr_B_prm_L, scn_03_28_yng_egy_prf_03_28_eff_lsr_B_prm_R},
    {Pillar::B, South, scn_03_28_yng_egy_prf_03_28_eff_lsr_B_no_L},
    {Pillar::C, North, scn_03_28_yng_egy_prf_03_28_eff_lsr_C_no_S},
    {Pillar::C, South, scn_03_28_yng_egy_prf_03_28_eff_lsr_C_D},
    {Pillar::C, West, scn_03_28_yng_egy_prf_03_28_eff_lsr_C_no_L},
    {Pillar::C, East, scn_03_28_yng_egy_prf_03_28_eff_lsr_H_C},
    {Pillar::D, North, scn_03_28_yng_egy_prf_03_28_eff_lsr_C_D},
    {Pillar::D, South, scn_03_28_yng_egy_prf_03_28_eff_lsr_D_no},
    {Pillar::D, West, scn_03_28_yng_egy_prf_03_28_eff_lsr_D_F},
    {Pillar::D, East, scn_03_28_yng_egy_prf_03_28_eff_lsr_D_A_L, scn_03_28_yng_egy_prf_03_28_eff_lsr_D_A_R},
    {Pillar::E, North, scn_03_28_yng_egy_prf_03_28_eff_lsr_E_A, scn_03_28_yng_egy_prf_03_28_eff_lsr_E_H},
    {Pillar::E, South, scn_03_28_yng_egy_prf_03_28_eff_lsr_E_no},
    {Pillar::F, North, scn_03_28_yng_egy_prf_03_28_eff_lsr_F_no},
    {Pillar::F, South, scn_03_28_yng_egy_prf_03_28_eff_lsr_F_G},
    {Pillar::G, West, scn_03_28_yng_egy_prf_03_28_eff_lsr_G_no},
    {Pillar::G, East, scn_03_28_yng_egy_prf_03_28_eff_lsr_G_B_L, scn_03_28_yng_egy_prf_03_28_eff_lsr_G_B_R},
    {Pillar::H, North, scn_03_28_yng_egy_prf_03_28_eff_lsr_H_no_L},
    {Pillar::H, South, scn_03_28_yng_egy_prf_03_28_eff_lsr_H_A},
    {Pillar::H, West, scn_03_28_yng_egy_prf_03_28_eff_lsr_H_C},
    {Pillar::H, East, scn_03_28_yng_egy_prf_03_28_eff_lsr_H_no_S},
};

constexpr int kQuarters = 4;
constexpr AnimID kTurnsTo[kQuarters] = {ani0328actegymirplrrot0, ani0328actegymirplrrot1, ani0328actegymirplrrot2,
                                        ani0328actegymirplrrot3};

constexpr TimelineID kGateIsHit = scn_03_28_yng_egy_tl_03_28_que_egy_07_09_prm_opn_0;
constexpr TimelineID kGateOpens = scn_03_28_yng_egy_tl_03_28_que_egy_07_09_prm_opn_1;
constexpr TimelineID kGateIsOpen = scn_03_28_yng_egy_tl_03_28_que_egy_07_09_prm_opn_2;

constexpr std::size_t IndexOf(Pillar pillar) {
    return static_cast<std::size_t>(pillar);
}

ObjectID RayOf(const Beam::Stop& stop) {
    for (const Ray& ray : kRays) {
        if (ray.from == stop.pillar && ray.direction == stop.onward) {
            return stop.length == eLength::Long && ray.long_object != kNoObject ? ray.long_object : ray.object;
        }
    }
    return kNoObject;
}

// To the nearest quarter: a yaw read back from a rotation is seldom exact.
int QuartersOf(const engine::SceneObject& pillar) {
    const float yaw = pillar.FindBelow("mirrorplr_offset")->transform().LocalEulerAngles().y;
    return (engine::RoundToInt(yaw / 90.0f) + kQuarters) % kQuarters;
}

}  // namespace

void ShowSphinxBeam(bool shown) {
    FldStgCtrlWork::SetShown(scn_03_28_yng_egy_prf_03_28_eff_lsr_sph_E, shown);
    FldStgCtrlWork::SetShown(scn_03_28_yng_egy_prf_03_28_eff_lsrlight_sph, shown);
}

engine::Task<> FSCW_GimickLeserManagerCtrl::LoadAsync() {
    area().ReqAddLoadResource(kTurnsTo);
    ReqAddLoadResource({snd0328semirrorplrrot, snd0328selsremit});
    return {};
}

void FSCW_GimickLeserManagerCtrl::InitializeSetting() {
    for (std::size_t i = 0; i < kPillarCount; ++i) {
        MirrorPillar& pillar = m_pillerList[i];
        const int saved = static_cast<int>(Saved()._Egypt.*kPillars[i].saved);
        pillar.object = AddActionObject(kPillars[i].object);
        pillar.placed = QuartersOf(ObjectOf(kPillars[i].object));
        pillar.step = saved >= 0 && saved < kQuarters ? saved : 0;
        pillar.mirror.SetObject(ObjectOf(kPillars[i].object));
        pillar.mirror.ShowEnd(kTurnsTo[pillar.step]);
    }
    Trace();
    ShowBeam(true);
    if (Progress()._Egypt.isOpenPyramidGate) {
        Restore(kGateOpens);
        Restore(kGateIsOpen, kGateOpens);
        SetFinish();
    }
}

void FSCW_GimickLeserManagerCtrl::ControlUpdate() {
    if (Progress()._Egypt.isOpenPyramidGate) {
        return;
    }
    const bool sphinx_has_woken = Progress()._Egypt.isClearSphinx && m_beam.stops.empty();
    if (std::exchange(m_isDue, false) || sphinx_has_woken) {
        RunEvent(&FSCW_GimickLeserManagerCtrl::Shine);
        return;
    }
    for (std::size_t i = 0; i < kPillarCount; ++i) {
        if (m_pillerList[i].object->_IsActionIconApproachCheck()) {
            RunEvent(&FSCW_GimickLeserManagerCtrl::Turn, static_cast<Pillar>(i));
            return;
        }
    }
}

engine::Task<> FSCW_GimickLeserManagerCtrl::Turn(Pillar pillar) {
    m_targetPillerKind = pillar;
    m_nextPillerKind = After(pillar);
    m_prevLeserCount = m_beam.stops.size();
    ShowBeam(false, pillar);

    MirrorPillar& turned = m_pillerList[IndexOf(pillar)];
    turned.step = (turned.step + 1) % kQuarters;
    Saved()._Egypt.*kPillars[IndexOf(pillar)].saved = static_cast<Record::eMirrorAngle>(turned.step);
    PlaySound(snd0328semirrorplrrot);
    co_await Play(&turned.mirror, kTurnsTo[turned.step]);
    co_await Shine();
}

engine::Task<> FSCW_GimickLeserManagerCtrl::Shine() {
    Trace();
    ShowBeam(true);
    const std::optional<Pillar> next = After(m_targetPillerKind);
    const bool is_longer = m_prevLeserCount != 0 && m_prevLeserCount < m_beam.stops.size() + m_beam.hitsPyramid;
    if (is_longer || (next && m_nextPillerKind && next != m_nextPillerKind)) {
        PlaySound(snd0328selsremit);
    }
    if (m_beam.hitsPyramid) {
        co_await Play(kGateIsHit);
        co_await Play(kGateOpens);
        co_await Play(kGateIsOpen);
        Progress()._Egypt.isOpenPyramidGate = true;
        SetFinish();
    }
}

void FSCW_GimickLeserManagerCtrl::SetFinish() {
    for (MirrorPillar& pillar : m_pillerList) {
        pillar.object->_SetActionIconActive(false, false);
    }
    SetShown(scn_03_28_yng_egy_prf_03_28_col_egy_floor_gate, true);
}

// --- The beam

void FSCW_GimickLeserManagerCtrl::LeserManualHide() {
    ShowSphinxBeam(false);
    ShowBeam(false);
}

void FSCW_GimickLeserManagerCtrl::LeserManualActive() {
    ShowSphinxBeam(Progress()._Egypt.isClearSphinx);
    m_isDue = true;
}

void FSCW_GimickLeserManagerCtrl::Trace() {
    const FldStgProgressCtrl_Egypt& egypt = Progress()._Egypt;
    Mirrors mirrors{.isAMoved = egypt.isPushGroundButton, .isBMoved = egypt.isMoveStoneB};
    for (std::size_t i = 0; i < kPillarCount; ++i) {
        mirrors.quarters[i] = (m_pillerList[i].placed + m_pillerList[i].step) % kQuarters;
    }
    m_beam = egypt.isClearSphinx ? TraceBeam(mirrors) : Beam();
}

// All of it, or from one pillar on.
void FSCW_GimickLeserManagerCtrl::ShowBeam(bool shown, std::optional<Pillar> from) const {
    bool has_begun = !from;
    for (const Beam::Stop& stop : m_beam.stops) {
        has_begun = has_begun || stop.pillar == from;
        if (has_begun) {
            SetShown(RayOf(stop), shown);
            SetShown(kPillars[IndexOf(stop.pillar)].light, shown && stop.onward != None);
        }
    }
}

std::optional<Pillar> FSCW_GimickLeserManagerCtrl::After(std::optional<Pillar> pillar) const {
    for (std::size_t i = 1; i < m_beam.stops.size(); ++i) {
        if (m_beam.stops[i - 1].pillar == pillar) {
            return m_beam.stops[i].pillar;
        }
    }
    return std::nullopt;
}

}  // namespace FldStg::Yng::Egypt
