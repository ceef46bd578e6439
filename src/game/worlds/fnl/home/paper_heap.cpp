#include "game/worlds/fnl/home/paper_heap.h"

#include "game/worlds/fnl/common/area.h"

namespace FldStg::Fnl::Home {

namespace {

constexpr TimelineID kPaperFlies = scn_03_31_fnl_hom_tl_03_31_que_hom_18_06_pap_off;

}  // namespace

// --- The sonar

FSCW_GimickSonar::FSCW_GimickSonar(FldStgFloatingControl* area)
    : FldStgSonarPoint2ndCommon(
          area, {.panel = {scn_03_31_fnl_hom_prf_03_26_act_com_sonar_B, scn_03_31_fnl_hom_prf_03_26_eff_sonar,
                           scn_03_31_fnl_hom_tl_03_31_que_hom_00_00_snr_B_on,
                           scn_03_31_fnl_hom_tl_03_31_que_hom_00_00_snr_B_off},
                 .icons = {{scn_03_31_fnl_hom_prf_03_31_act_hom_pap_off}},
                 .restoredTlId = kPaperFlies,
                 .done = Progress()._Home.isSonarEnd}) {}

void FSCW_GimickSonar::InitializeSetting() {
    FldStgSonarPoint2ndCommon::InitializeSetting();
    SetTl(false);
}

void FSCW_GimickSonar::SetTl(bool isSuc) {
    IconData& heap = m_icons.front()->m_iconData;
    heap.m_blueIconTouchTLId = isSuc ? kPaperFlies : kNoTimeline;
    heap.m_blueIconTouchFunc = nullptr;
    if (!isSuc) {
        heap.m_blueIconTouchFunc = engine::Bind(this, &FSCW_GimickSonar::Iyaiya);
    }
}

bool FSCW_GimickSonar::GetIsContinueBlueIcon() {
    return static_cast<bool>(m_icons.front()->m_iconData.m_blueIconTouchFunc);
}

bool FSCW_GimickSonar::Iyaiya() {
    Refuse();
    return true;
}

// --- The rope

FSCW_GimickUseRopeCtrl::FSCW_GimickUseRopeCtrl(FldStgFloatingControl* area, FSCW_GimickSonar* sonar)
    : FSCW_CommonPlayTimeline(area, {.objId = scn_03_31_fnl_hom_prf_03_31_act_hom_rope_off,
                                     .tlId = scn_03_31_fnl_hom_tl_03_31_que_hom_18_05_rop_B_userope,
                                     .done = Progress()._Home.isAvailableRope}),
      m_sonar(sonar) {}

void FSCW_GimickUseRopeCtrl::SetClear() {
    m_sonar->SetTl(true);
    FSCW_CommonPlayTimeline::SetClear();
}

FSCW_GimickRopeCtrl::FSCW_GimickRopeCtrl(FldStgFloatingControl* area, FSCW_GimickSonar* sonar)
    : FSCW_GimickRopeCommonCtrl(
          area,
          {.foot = {scn_03_31_fnl_hom_prf_03_31_obj_hom_rope_up, scn_03_31_fnl_hom_tl_03_31_que_hom_00_00_rop_B_clim},
           .top = {scn_03_31_fnl_hom_prf_03_31_act_hom_rope_on, scn_03_31_fnl_hom_tl_03_31_que_hom_00_00_rop_B_down},
           .when = Progress()._Home.isAvailableRope}),
      m_sonar(sonar) {}

Task<> FSCW_GimickRopeCtrl::RopeUp() {
    m_sonar->SetTl(false);
    return FSCW_GimickRopeCommonCtrl::RopeUp();
}

Task<> FSCW_GimickRopeCtrl::RopeDown() {
    m_sonar->SetTl(true);
    return FSCW_GimickRopeCommonCtrl::RopeDown();
}

}  // namespace FldStg::Fnl::Home
