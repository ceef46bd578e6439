#include "game/worlds/fnl/into_water/water_flow.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/worlds/fnl/common/area.h"

namespace FldStg::Fnl::IntoWater {

namespace {

struct Current {
    bool flowsInB;  // else in the flow that a new game begins with
    ObjectID flaps;
    ObjectID wall;
    ObjectID effect;
};
constexpr Current kCurrents[] = {
    {false, scn_03_31_fnl_uwt_prf_03_31_act_uwt_hira_grp_1, scn_03_31_fnl_uwt_prf_03_31_col_uwt_hira_1_wallOut,
     scn_03_31_fnl_uwt_prf_03_31_eff_pap_hira_1},
    {true, scn_03_31_fnl_uwt_prf_03_31_act_uwt_hira_grp_2, scn_03_31_fnl_uwt_prf_03_31_col_uwt_hira_2_wallOut,
     scn_03_31_fnl_uwt_prf_03_31_eff_pap_hira_2},
    {false, scn_03_31_fnl_uwt_prf_03_31_act_uwt_hira_grp_3, scn_03_31_fnl_uwt_prf_03_31_col_uwt_hira_3_wallOut,
     scn_03_31_fnl_uwt_prf_03_31_eff_pap_hira_3},
    {true, scn_03_31_fnl_uwt_prf_03_31_act_uwt_hira_grp_4, scn_03_31_fnl_uwt_prf_03_31_col_uwt_hira_4_wallOut,
     scn_03_31_fnl_uwt_prf_03_31_eff_pap_hira_4},
    {false, scn_03_31_fnl_uwt_prf_03_31_act_uwt_hira_grp_5, scn_03_31_fnl_uwt_prf_03_31_col_uwt_hira_5_wallOut,
     scn_03_31_fnl_uwt_prf_03_31_eff_pap_hira_5},
};

struct Flap {
    std::string_view name;
    AnimID resting;
};
constexpr Flap kFlaps[] = {
    {"prf_03_31_act_uwt_hira_0_low", ani0331actuwthiraidl0low},
    {"prf_03_31_act_uwt_hira_1_r", ani0331actuwthiraidl1r},
    {"prf_03_31_act_uwt_hira_2_mid", ani0331actuwthiraidl2mid},
    {"prf_03_31_act_uwt_hira_3_hi", ani0331actuwthiraidl3hi},
    {"prf_03_31_act_uwt_hira_4_l", ani0331actuwthiraidl1r},
};

constexpr engine::Vector3 kOnTheStand{1.003f, -2.12f, 4.532f};
constexpr TimelineID kEraserIsWashed = scn_03_31_fnl_uwt_tl_03_31_que_uwt_22_01_eraser_flow;
constexpr ObjectID kBigFencesWall = scn_03_31_fnl_uwt_prf_03_31_col_uwt_sakubig_wallOut;

FldStgProgressCtrl_IntoWater& Record() {
    return Progress()._IntoWater;
}

bool IsEraserReady() {
    return Record().isDaizaPlaceEraser && !Record().isEvent22;
}

}  // namespace

// --- The stand

FSCW_GimickEraserCtrl::FSCW_GimickEraserCtrl(FldStgFloatingControl* area)
    : TouchGimmick(area, {.objId = scn_03_31_fnl_uwt_prf_03_31_act_uwt_daiza, .done = Record().isDaizaPlaceEraser}) {}

Task<> FSCW_GimickEraserCtrl::LoadAsync() {
    ReqAddLoadResource(snd1000seitmmovem);
    return {};
}

TouchGimmick::eTriggerCheckResult FSCW_GimickEraserCtrl::TriggerCheck() {
    const bool is_put = m_obj()->_IsActionIconApproachCheck() && UseItem(eItemID::Fnl_Eraser);
    return is_put ? eTriggerCheckResult::Play : eTriggerCheckResult::None;
}

Task<> FSCW_GimickEraserCtrl::Perform() {
    PlaySound(snd1000seitmmovem);
    ShowAsDone();
    return {};
}

// The pick-up hides what she has taken; on the stand it is seen again.
void FSCW_GimickEraserCtrl::_LocalStartUpSetting() {
    if (m_isFinish()) {
        ShowAsDone();
    }
}

void FSCW_GimickEraserCtrl::ShowAsDone() {
    ObjectOf(kEraser).transform().SetLocalPosition(kOnTheStand);
    SetShown(kEraser, !Record().isEvent22);
}

// --- The button

FSCW_GimickWaterFlowCtrl::FSCW_GimickWaterFlowCtrl(FldStgFloatingControl* area)
    : FSCW_GimickButtonAnimCommonCtrl(area, {.targetBtnObjID = scn_03_31_fnl_uwt_prf_03_31_act_uwt_btn,
                                             .parentName = "posY",
                                             .onAnimID = ani0331actuwtbtnon,
                                             .offAnimID = ani0331actuwtbtnoff,
                                             .sound = snd0331sesuiswi,
                                             .isReplay = true,
                                             .done = Record().isEvent22}) {}

Task<> FSCW_GimickWaterFlowCtrl::LoadAsync() {
    ReqAddLoadResource({ani0331actuwthiraon, snd0303seireshlmoveudw});
    for (const Flap& flap : kFlaps) {
        ReqAddLoadResource(flap.resting);
    }
    return FSCW_GimickButtonAnimCommonCtrl::LoadAsync();
}

void FSCW_GimickWaterFlowCtrl::InitializeSetting() {
    for (std::size_t current = 0; current < std::size(kCurrents); ++current) {
        for (std::size_t flap = 0; flap < std::size(kFlaps); ++flap) {
            m_flaps[current][flap].SetObject(*ObjectOf(kCurrents[current].flaps).FindBelow(kFlaps[flap].name));
        }
    }
    if (Record().isEvent22) {
        m_fieldButtonClass.finishTlID = kEraserIsWashed;  // only to be restored
        SetShown(kBigFencesWall, false);
    }
    FSCW_GimickButtonAnimCommonCtrl::InitializeSetting();
}

void FSCW_GimickWaterFlowCtrl::OnRestored() {
    m_fieldButtonClass.finishTlID = kNoTimeline;
}

void FSCW_GimickWaterFlowCtrl::PushAction() {
    PlaySound(snd0303seireshlmoveudw);
    Saved()._IntoWater._IsOnWaterFlowB ^= true;
    ShowCurrents();
    m_fieldButtonClass.finishTlID = IsEraserReady() ? kEraserIsWashed : kNoTimeline;
}

void FSCW_GimickWaterFlowCtrl::FinishTiming() {
    if (IsEraserReady()) {
        Record().isEvent22 = true;
        SetShown(kBigFencesWall, false);
    }
}

void FSCW_GimickWaterFlowCtrl::ShowCurrents() {
    for (std::size_t current = 0; current < std::size(kCurrents); ++current) {
        const bool flows = kCurrents[current].flowsInB == Saved()._IntoWater._IsOnWaterFlowB;
        SetShown(kCurrents[current].wall, flows);
        SetShown(kCurrents[current].effect, flows);
        for (std::size_t flap = 0; flap < std::size(kFlaps); ++flap) {
            m_flaps[current][flap].Loop(flows ? ani0331actuwthiraon : kFlaps[flap].resting);
        }
    }
}

}  // namespace FldStg::Fnl::IntoWater
