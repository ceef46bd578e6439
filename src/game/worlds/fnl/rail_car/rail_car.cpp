#include "game/worlds/fnl/rail_car/rail_car.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/works/cats/sonar_point.h"
#include "game/works/everyday/idlers.h"
#include "game/worlds/fnl/common/area.h"
#include "game/worlds/fnl/common/rope.h"
#include "game/worlds/fnl/rail_car/track.h"

namespace FldStg::Fnl::RailCar {

namespace {

constexpr TimelineID kGrassParts = scn_03_31_fnl_trc_tl_03_31_que_trc_18_03_road_app;

class FSCW_GimickSonar final : public FldStgSonarPoint2ndCommon {
public:
    using FldStgSonarPoint2ndCommon::FldStgSonarPoint2ndCommon;

private:
    static constexpr ObjectID kWall = scn_03_31_fnl_trc_prf_03_31_col_trc_grass_wallOut;

    void SetUpStart() override {
        Restore(kGrassParts);
        SetShown(kWall, false);
    }
    void EndEventBlueIconTouch() override {
        SetShown(kWall, false);
        FldStgSonarPoint2ndCommon::EndEventBlueIconTouch();
    }
};

class FSCW_GimickSetBriggeCtrl final
    : public Opening<FSCW_CommonPlayTimeline, scn_03_31_fnl_trc_prf_03_31_col_trc_apple_wallOut> {
public:
    using Opening::Opening;

private:
    void ShowAsDone() override {
        Opening::ShowAsDone();
        ShowFloor();
    }
    void SetClear() override {
        Opening::SetClear();
        ShowFloor();
    }
    static void ShowFloor() { SetShown(scn_03_31_fnl_trc_prf_03_31_col_trc_apple_floor, true); }
};

// Tells what he wants of the car, until it has run.
class FSCW_GimickGrandFatherCtrl final : public Gimmick {
public:
    FSCW_GimickGrandFatherCtrl(FldStgFloatingControl* area, const Grandfather& grandfather)
        : Gimmick(area), m_grandfather(grandfather) {}

private:
    void ControlUpdate() override {
        FldStgActionObject& him = m_grandfather.ActionObject();
        if (Progress()._RailCar.isClearRailCar) {
            him._SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        } else if (him._IsActionIconApproachCheck()) {
            RunEvent(&FSCW_GimickGrandFatherCtrl::Tell);
        }
    }
    Task<> Tell() { return Play(scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_gf3_trc); }

    const Grandfather& m_grandfather;
};

}  // namespace

FldStgFloating_RailCar::FldStgFloating_RailCar(FldStgMapControl* map, const FloatingLIST_I& row)
    : CatArea(map, row, Missed::BlueCat) {
    m_LoadScnID = scn0331fnltrc;
    m_AreaPointParamsList = {
        Way(scn_03_31_fnl_trc_prf_03_31_ApStart_Girl_A, scn_03_31_fnl_trc_prf_03_31_ApWarp_trc_A, Area::AlbumA,
            Point::A),
        Way(scn_03_31_fnl_trc_prf_03_31_ApStart_Girl_B, scn_03_31_fnl_trc_prf_03_31_ApWarp_trc_B, Area::Home, Point::D),
        Way(scn_03_31_fnl_trc_prf_03_31_ApStart_Girl_C, scn_03_31_fnl_trc_prf_03_31_ApWarp_trc_C, Area::Container,
            Point::A),
        Way(scn_03_31_fnl_trc_prf_03_31_ApStart_Girl_D, scn_03_31_fnl_trc_prf_03_31_ApWarp_trc_D, Area::Home, Point::C),
    };
    m_ZoomNazotokiList = {stFnl_2, stFnl_3, stFnl_4, stFnl_5};
    AddAmbience(snd1000envbird00);
}

bool FldStgFloating_RailCar::GetIsUseCat() {
    return m_sonar->isOn();
}

void FldStgFloating_RailCar::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_RailCar& rails = Progress()._RailCar;
    std::vector<engine::Ref<FSCW_GimickMoyaEat>> moyas;
    for (const Moya kind : {Moya::A, Moya::B, Moya::C, Moya::D, Moya::E}) {
        moyas.emplace_back(AddWork<FSCW_GimickMoyaEat>(kind, CatBusy()));
    }
    auto* walls = AddWork<FSCW_GimickWallCtrl>(moyas);
    m_sonar = AddWork<FSCW_GimickSonar>(
        {.panel = {scn_03_31_fnl_trc_prf_03_26_act_com_sonar_A, scn_03_31_fnl_trc_prf_03_26_eff_sonar,
                   scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_snr_A_on,
                   scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_snr_A_off},
         .icons = {{scn_03_31_fnl_trc_prf_03_31_act_trc_grass, kGrassParts}},
         .done = rails.isSonarEnd});

    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_31_fnl_trc_prf_03_31_act_trc_box,
                                   .zoomContentID = stFnl_4,
                                   .isRePlay = true,
                                   .solved = {rails.dioramaStatus, DioramaStatus::Solved}});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_31_fnl_trc_prf_03_31_act_trc_kanban_0,
                                   .zoomContentID = stFnl_2,
                                   .seen = rails.isWatchHint1});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_31_fnl_trc_prf_03_31_act_trc_kanban_1,
                                   .zoomContentID = stFnl_3,
                                   .seen = rails.isWatchHint2});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_31_fnl_trc_prf_03_31_act_trc_hintring,
                                   .zoomContentID = stFnl_5,
                                   .solved = {rails.ringLockHintStatus, RingLockHintStatus::SetBeeHivePanel}});
    AddWork<FSCW_GimickRailCarCtrl>(walls);

    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_31_fnl_trc_prf_03_31_obj_bell_red, .itemId = eItemID::Red_BELL, .done = rails.isGetRedBell});
    AddWork<FSCW_CommonPlayTimeline>({.objId = scn_03_31_fnl_trc_prf_03_31_obj_dol_red,
                                      .tlId = scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_red_act,
                                      .isReUse = true});
    AddWork<FSCW_GimickSetBriggeCtrl>({.objId = scn_03_31_fnl_trc_prf_03_31_obj_bridge,
                                       .tlId = scn_03_31_fnl_trc_tl_03_31_que_trc_09_01_setbridge,
                                       .done = rails.isSetBridge});
    AddMagicCircle(scn_03_31_fnl_trc_prf_03_05_act_mag_A_0, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_mag_A_L);
    AddMagicCircle(scn_03_31_fnl_trc_prf_03_05_act_mag_A_1, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_mag_A_R);
    AddWork<FSCW_GimickGrandFatherCtrl>(m_grandfather);
    AddWork<FSCW_GimickRopeCommonCtrl>(
        {.foot = {scn_03_31_fnl_trc_prf_03_31_obj_trc_rope_up, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_rop_A_clim},
         .top = {scn_03_31_fnl_trc_prf_03_31_act_trc_rope_on, scn_03_31_fnl_trc_tl_03_31_que_trc_00_00_rop_A_down},
         .when = rails.isClearRailCar});
    AddWork<Idlers>({{scn_03_31_fnl_trc_prf_03_31_obj_dol_red_ani, ani0331objdolredaniidl},
                     {scn_03_31_fnl_trc_prf_03_06_obj_bea_ani, ani0306objbeasiteat},
                     {scn_03_31_fnl_trc_prf_03_31_obj_fox_ani, ani0331objfoxsiteat}});
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_1, scn_03_31_fnl_trc_prf_03_00_act_cm_tbox);
}

void FldStgFloating_RailCar::_LocalLoadedAfterSetting() {
    m_grandfather.SetUp(*this, scn_03_31_fnl_trc_prf_10_10_chr_gf3, Grandfather::Icon::Yes);
}

void FldStgFloating_RailCar::_LocalStartUpSetting() {
    m_grandfather.Show(!Progress()._RailCar.isGetKeyA);
}

}  // namespace FldStg::Fnl::RailCar
