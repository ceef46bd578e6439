#include "game/works/everyday/gift_box.h"

#include <fmt/format.h>

#include <algorithm>

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_wav.h"
#include "game/field/fld_stg_map_control.h"
#include "game/items/medal_manager.h"
#include "game/popups/windows/setup_data.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/system/analytics/analytics_base.h"

namespace FldStg::Common::AdsBox {

namespace {

using enum eAdsBoxID;

struct Box {
    eStageID stage;
    eAdsBoxID number;
    ObjectID object;
};

// clang-format off
constexpr Box kBoxes[] = {
    {eStageID::Tutrial,   _1, ObjectID::scn_03_10_tut_tu3_prf_03_00_act_cm_tbox},
    {eStageID::Red,       _1, ObjectID::scn_03_02_red_cm_0_prf_03_02_act_cm_tbox},
    {eStageID::Red,       _2, ObjectID::scn_03_02_red_cm_1_prf_03_02_act_cm_tbox},
    {eStageID::WaterBlue, _1, ObjectID::scn_03_03_wbl_ikd_prf_03_02_act_cm_tbox},
    {eStageID::WaterBlue, _2, ObjectID::scn_03_03_wbl_cm_1_udw_prf_03_02_act_cm_tbox},
    {eStageID::WaterBlue, _3, ObjectID::scn_03_03_wbl_cm_2_udw_prf_03_02_act_cm_tbox},
    {eStageID::WaterBlue, _4, ObjectID::scn_03_03_wbl_dou_udw_prf_03_02_act_cm_tbox},
    {eStageID::Yellow,    _1, ObjectID::scn_03_04_yel_cm_4_prf_03_00_act_cm_tbox},
    {eStageID::Yellow,    _2, ObjectID::scn_03_04_yel_cm_3_prf_03_00_act_cm_tbox},
    {eStageID::Yellow,    _3, ObjectID::scn_03_04_yel_cm_1_prf_03_00_act_cm_tbox},
    {eStageID::Yellow,    _4, ObjectID::scn_03_04_yel_cm_2_prf_03_00_act_cm_tbox},
    {eStageID::Green,     _1, ObjectID::scn_03_05_gre_sar_prf_03_00_act_cm_tbox},
    {eStageID::Green,     _2, ObjectID::scn_03_05_gre_mar_r_prf_03_00_act_cm_tbox},
    {eStageID::Green,     _3, ObjectID::scn_03_05_gre_hkg_prf_03_00_act_cm_tbox},
    {eStageID::Green,     _4, ObjectID::scn_03_05_gre_mar_l_prf_03_00_act_cm_tbox},
    {eStageID::Mago,      _1, ObjectID::scn_03_06_mgo_cm1_prf_03_00_act_cm_tbox},
    {eStageID::Mago,      _2, ObjectID::scn_03_06_mgo_rou_1_prf_03_00_act_cm_tbox},
    {eStageID::Mago,      _3, ObjectID::scn_03_06_mgo_cm2_prf_03_00_act_cm_tbox},
    {eStageID::Mago,      _4, ObjectID::scn_03_06_mgo_rou_2_prf_03_00_act_cm_tbox},
    {eStageID::Blue,      _1, ObjectID::scn_03_26_blu_frs_prf_03_00_act_cm_tbox},
    {eStageID::Blue,      _2, ObjectID::scn_03_26_blu_rgh_prf_03_00_act_cm_tbox_2f},
    {eStageID::Blue,      _3, ObjectID::scn_03_26_blu_rgh_prf_03_00_act_cm_tbox_3f},
    {eStageID::Blue,      _4, ObjectID::scn_03_26_blu_lef_prf_03_00_act_cm_tbox},
    {eStageID::Cld,       _1, ObjectID::scn_03_27_cld_cm1_prf_03_00_act_cm_tbox},
    {eStageID::Cld,       _2, ObjectID::scn_03_27_cld_cm2_prf_03_00_act_cm_tbox},
    {eStageID::Yng,       _1, ObjectID::scn_03_28_yng_itk_prf_03_00_act_cm_tbox},
    {eStageID::Yng,       _2, ObjectID::scn_03_28_yng_ned_prf_03_00_act_cm_tbox},
    {eStageID::Yng,       _3, ObjectID::scn_03_28_yng_udw_prf_03_00_act_cm_tbox},
    {eStageID::Yng,       _4, ObjectID::scn_03_28_yng_stp_prf_03_00_act_cm_tbox},
    {eStageID::Old,       _1, ObjectID::scn_03_30_old_dsk_prf_03_00_act_cm_tbox},
    {eStageID::Old,       _2, ObjectID::scn_03_30_old_sds_prf_03_00_act_cm_tbox},
    {eStageID::Old,       _3, ObjectID::scn_03_30_old_ma4_prf_03_00_act_cm_tbox},
    {eStageID::Old,       _4, ObjectID::scn_03_30_old_ma5_prf_03_00_act_cm_tbox},
    {eStageID::Fnl,       _1, ObjectID::scn_03_31_fnl_trc_prf_03_00_act_cm_tbox},
    {eStageID::Fnl,       _2, ObjectID::scn_03_31_fnl_hom_prf_03_00_act_cm_tbox_0},
    {eStageID::Fnl,       _3, ObjectID::scn_03_31_fnl_hom_prf_03_00_act_cm_tbox_1},
    {eStageID::Fnl,       _4, ObjectID::scn_03_31_fnl_mst_prf_03_00_act_cm_tbox},
    {eStageID::Fnl,       _5, ObjectID::scn_03_31_fnl_ctn_prf_03_00_act_cm_tbox},
};
// clang-format on

constexpr AnimID kOpens = AnimID::ani0300actcmtboxopen;
constexpr AnimID kStandsOpen = AnimID::ani0300actcmtboxopenidl;
constexpr SoundID kOpeningSound = SoundID::snd1000seopnboxcm;

constexpr int NOR_GETNUM = 1;  // medals in the tutorial
constexpr int TRI_GETNUM = 3;  // everywhere else

ObjectID GetPrfId(eStageID stage, eAdsBoxID box) {
    const auto row =
        std::ranges::find_if(kBoxes, [=](const Box& each) { return each.stage == stage && each.number == box; });
    return row != std::end(kBoxes) ? row->object : kNoObject;
}

}  // namespace

engine::Task<> AdsBoxFldStgCtrlWork::LoadAsync() {
    ReqAddLoadResource({kOpeningSound, kOpens, kStandsOpen});
    return {};
}

void AdsBoxFldStgCtrlWork::InitializeSetting() {
    m_box = AddActionObject(GetPrfId(map().GetStageID(), m_boxId));
    m_box->m_ApproachMovePointType = FldStgActionObject::eMovePointTYPE::CtrlCharaLine;
    m_lid.SetObject(*m_box->m_AtachSceneObject);
    if (StageRecord().GiftBoxes()->GetIsOpen(static_cast<int>(m_boxId))) {
        m_box->_SetActionIconActive(false, false);
        m_lid.ShowEnd(kOpens);
    }
}

void AdsBoxFldStgCtrlWork::ControlUpdate() {
    if (m_CtrlStatus() == eCtrlSTATUS::Unsolved && m_box->_IsActionIconApproachCheck()) {
        Run(Open());
    }
}

engine::Task<> AdsBoxFldStgCtrlWork::Open() {
    _ReqFieldCtrlEventStart();
    m_isPlaying = true;
    PlaySound(kOpeningSound);
    m_box->_SetActionIconActive(false, false);
    co_await Play(&m_lid, kOpens);
    m_lid.ShowEnd(kStandsOpen);
    co_await GiveMedals();

    _ReqFieldCtrlEventFinsh();
    m_isPlaying = false;
    SendAnalytics();
    _ReqChangeCtrlStatus(eCtrlSTATUS::Solved);
}

// They are hers while the popup is still open, and in the same save the box is open: nobody gets them twice.
engine::Task<> AdsBoxFldStgCtrlWork::GiveMedals() {
    const int medals = map().GetStageID() == eStageID::Tutrial ? NOR_GETNUM : TRI_GETNUM;
    Game::Common::Medal::MedalManager::AddMedalCnt(medals, false);
    StageRecord().GiftBoxes()->SetIsOpen(static_cast<int>(m_boxId), true);
    map()._ReqActiveFloatingManualSave();
    return ShowPopup(PopupKind::GETMEDAL, std::make_shared<Popup::GetMedalSetupData>(medals));
}

void AdsBoxFldStgCtrlWork::SendAnalytics() const {
    using namespace Analytics::AnalyticsBase;
    const std::string word = fmt::format("ST{}_{}", StageNumber(map().GetStageID()), static_cast<int>(m_boxId) + 1);
    AnalyticsEvent(AnalyticsID::open_box, ParameterID::box, engine::ValueOf<ParameterWordID>(word).value());
}

}  // namespace FldStg::Common::AdsBox
