#include "game/worlds/fnl/river/river.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/works/cats/moya.h"
#include "game/works/cats/ropes.h"
#include "game/works/cats/sonar_point.h"
#include "game/works/everyday/idlers.h"
#include "game/worlds/fnl/common/area.h"
#include "game/worlds/fnl/river/power.h"

namespace FldStg::Fnl::River {

namespace {

struct Dive {
    ObjectID rope;
    TimelineID timeline;
    Point below;
};
constexpr Dive kDives[] = {
    {scn_03_31_fnl_mst_prf_03_31_act_mst_ikd_A, scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_ika_A_div, Point::A},
    {scn_03_31_fnl_mst_prf_03_31_act_mst_ikd_B, scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_ika_B_div, Point::B},
    {scn_03_31_fnl_mst_prf_03_31_act_mst_ikd_C, scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_ika_C_div, Point::D},
    {scn_03_31_fnl_mst_prf_03_31_act_mst_ikd_D, scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_ika_D_div, Point::E},
};

// The blue cat finds the catch of the fence, which then sinks.
class FSCW_GimickSonar final : public FldStgSonarPoint2ndCommon {
public:
    explicit FSCW_GimickSonar(FldStgFloatingControl* area)
        : FldStgSonarPoint2ndCommon(
              area, {.panel = {scn_03_31_fnl_mst_prf_03_26_act_com_sonar_C, scn_03_31_fnl_mst_prf_03_26_eff_sonar,
                               scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_snr_C_on,
                               scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_snr_C_off},
                     .icons = {{kFence}},
                     .done = Progress()._River.isSonarEnd}) {}

private:
    static constexpr ObjectID kFence = scn_03_31_fnl_mst_prf_03_31_act_mst_saku;
    static constexpr ObjectID kWall = scn_03_31_fnl_mst_prf_03_31_col_mst_saku_wall;

    Task<> LoadAsync() override {
        ReqAddLoadResource({ani0331actmstsakudwn, snd0331sesakudwn});
        return FldStgSonarPoint2ndCommon::LoadAsync();
    }

    void InitializeSetting() override {
        m_fence.SetObject(ObjectOf(kFence));
        m_setup.icons.front().m_blueIconTouchFunc = engine::Bind(this, &FSCW_GimickSonar::Anim);
        FldStgSonarPoint2ndCommon::InitializeSetting();
    }

    void SetUpStart() override {
        Restore(&m_fence, ani0331actmstsakudwn);
        SetShown(kWall, false);
    }

    bool Anim() {
        if (!std::exchange(m_isSinking, true)) {
            m_fence.Play(ani0331actmstsakudwn);
            PlaySound(snd0331sesakudwn);
        }
        if (m_fence.HasEnded()) {
            SetShown(kWall, false);
        }
        return m_fence.HasEnded();
    }

    void RidePoint() override { dynamic_cast<CatArea&>(area()).ChangeSpdIndex(CatArea::Missed::BlueCat); }
    void EndEventDefaultIconTouch() override { Progress()._River.isDownSaku = true; }

    AnimClass m_fence;
    bool m_isSinking = false;
};

}  // namespace

FldStgFloating_River::FldStgFloating_River(FldStgMapControl* map, const FloatingLIST_I& row)
    : CatArea(map, row, Missed::YellowCat) {
    m_LoadScnID = scn0331fnlmst;
    m_AreaPointParamsList = {
        Way(scn_03_31_fnl_mst_prf_03_31_ApStart_Girl_A, scn_03_31_fnl_mst_prf_03_31_ApWarp_mst_A, Area::Container,
            Point::B),
        Way(scn_03_31_fnl_mst_prf_03_31_ApStart_Girl_B, scn_03_31_fnl_mst_prf_03_31_ApWarp_mst_B, Area::AlbumC,
            Point::A),
        Way(scn_03_31_fnl_mst_prf_03_31_ApStart_Girl_C, scn_03_31_fnl_mst_prf_03_31_ApWarp_mst_C, Area::Home, Point::B),
        Way(scn_03_31_fnl_mst_prf_03_31_ApStart_Girl_D, kNoObject, Area::IntoWater, Point::A),
        Way(scn_03_31_fnl_mst_prf_03_31_ApStart_Girl_E, kNoObject, Area::IntoWater, Point::B),
        Way(scn_03_31_fnl_mst_prf_03_31_ApStart_Girl_F, kNoObject, Area::IntoWater, Point::D),
        Way(scn_03_31_fnl_mst_prf_03_31_ApStart_Girl_G, kNoObject, Area::IntoWater, Point::E),
    };
    m_ZoomNazotokiList = {stFnl_10, stFnl_11};
    AddAmbience(snd0303envire00);
}

bool FldStgFloating_River::GetIsUseCat() {
    return m_sonar->isOn() || m_panelA->GetisCatElectric() || m_panelB->GetisCatElectric();
}

FldStgFloating_River::Panel& FldStgFloating_River::PanelA() const {
    return *m_panelA;
}

FldStgFloating_River::Panel& FldStgFloating_River::PanelB() const {
    return *m_panelB;
}

void FldStgFloating_River::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_River& river = Progress()._River;
    AddRopes();
    m_sonar = AddWork<FSCW_GimickSonar>();
    AddPanels();
    AddWork<FSCW_GimickElectricBox>(this);
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_31_fnl_mst_prf_03_31_obj_bell_gre, .itemId = eItemID::Grn_BELL, .done = river.isGetGreenBell});
    AddWork<GimickMoyaEatCtrl_2ndCommon>({.targetObjectId = scn_03_31_fnl_mst_prf_03_31_obj_moy_F,
                                          .moyaTl = scn_03_31_fnl_mst_tl_03_31_que_mst_12_03_moya_F,
                                          .catBusy = CatBusy(),
                                          .done = river.isMoyaEat});
    AddWork<Opening<FSCW_CommonFirstInEvent, scn_03_31_fnl_mst_prf_03_31_col_mst_ikada_wallOut>>(
        {.tlId = scn_03_31_fnl_mst_tl_03_31_que_mst_12_02_raft_1,
         .when = Progress()._Home.isEvent12,
         .done = river.isEvent12});
    AddWork<FSCW_GimickEvent16>(this);  // after the box, which notes where the battery is
    AddWork<Opening<FSCW_CommonPlayTimeline, scn_03_31_fnl_mst_prf_03_31_col_mst_hasi_wallOut>>(
        {.objId = scn_03_31_fnl_mst_prf_03_31_obj_dol_gr1,
         .tlId = scn_03_31_fnl_mst_tl_03_31_que_mst_18_01_make_bridge,
         .done = river.isEvent18});
    AddMagicCircle(scn_03_31_fnl_mst_prf_03_05_act_mag_F_0, scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_mag_F_L);
    AddMagicCircle(scn_03_31_fnl_mst_prf_03_05_act_mag_F_1, scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_mag_F_R);
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_31_fnl_mst_prf_03_31_act_mst_box,
                                   .zoomContentID = stFnl_10,
                                   .solved = {river.zoomTackleBoxStatus, TackleBoxStatus::Solved}});
    AddWork<Idlers>({{scn_03_31_fnl_mst_prf_03_31_obj_dol_wbl_ani, ani0331objdolwblaniidl},
                     {scn_03_31_fnl_mst_prf_03_31_obj_dol_gr1_ani, ani0331objdolgr1aniidl},
                     {scn_03_31_fnl_mst_prf_03_31_obj_dol_gr2_ani, ani0331objdolgr2aniidl}});
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_4, scn_03_31_fnl_mst_prf_03_00_act_cm_tbox);
}

void FldStgFloating_River::AddRopes() {
    for (const auto& [rope, timeline, below] : kDives) {
        AddWork<GimickRopeInDownCommonCtrl>(
            {rope, timeline, Area::IntoWater, below, scn_03_31_fnl_mst_prf_10_00_com_pnl_fade, CatBusy()});
    }
}

void FldStgFloating_River::AddPanels() {
    m_panelA = AddWork<FSCW_GimickElectricCtrl>(
        Panel::Setup{.panelID = scn_03_31_fnl_mst_prf_03_31_act_mst_ebox_0,
                     .effID = scn_03_31_fnl_mst_prf_03_04_eff_panel_kami,
                     .tlStartPanel = scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_ebx_A_on,
                     .tlEndPanel = scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_ebx_A_off,
                     .tlNoCatStartPanel = scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_ebx_A_on_coff,
                     .tlNoCatEndPanel = scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_ebx_A_off_coff,
                     .catBusy = CatBusy()},
        Milestone(Progress()._River.isUseYelCat));
    m_panelB = AddWork<FSCW_GimickElectricCtrl>(
        Panel::Setup{.panelID = scn_03_31_fnl_mst_prf_03_31_act_mst_ebox_1,
                     .effID = scn_03_31_fnl_mst_prf_03_04_eff_panel_kami,
                     .tlStartPanel = scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_ebx_B_on,
                     .tlEndPanel = scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_ebx_B_off,
                     .tlNoCatStartPanel = scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_ebx_B_on_coff,
                     .tlNoCatEndPanel = scn_03_31_fnl_mst_tl_03_31_que_mst_00_00_ebx_B_off_coff,
                     .catBusy = CatBusy()},
        Milestone());
}

void FldStgFloating_River::_LocalStartUpSetting() {
    m_isLeft = false;
    if (Progress()._IntoWater.isEvent21) {  // the board that was cut loose has floated up
        FldStgCtrlWork::SetShown(scn_03_31_fnl_mst_prf_03_31_act_mst_ita, true);
        FldStgCtrlWork::SetShown(scn_03_31_fnl_mst_prf_03_31_col_mst_ita_wallOut, false);
    }
}

}  // namespace FldStg::Fnl::River
