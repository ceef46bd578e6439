#include "game/worlds/yng/egypt/egypt.h"

#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/works/cats/sonar_point.h"
#include "game/worlds/yng/common/arrival_event.h"
#include "game/worlds/yng/egypt/mirror_pillars.h"
#include "game/worlds/yng/yng_area.h"

namespace FldStg::Yng::Egypt {

namespace {

constexpr ObjectID kSphinx = scn_03_28_yng_egy_prf_03_28_act_egy_spnx;
constexpr ObjectID kStoneButtonA = scn_03_28_yng_egy_prf_03_28_act_egy_gem_A;

// The switch that sinks the wall round the way from the Nether.
class FSCW_GimickOpenWallCtrl final : public FSCW_CommonPlayTimeline {
public:
    explicit FSCW_GimickOpenWallCtrl(FldStgFloatingControl* area)
        : FSCW_CommonPlayTimeline(area, {.objId = scn_03_28_yng_egy_prf_03_28_act_egy_swh,
                                         .tlId = scn_03_28_yng_egy_tl_03_28_que_egy_06_02_opn_wall,
                                         .done = Progress()._Egypt.isLeverON}) {}

private:
    void OnRestored() override { LayThreshold(); }
    void SetClear() override {
        FSCW_CommonPlayTimeline::SetClear();
        LayThreshold();
    }

    static void LayThreshold() { SetShown(scn_03_28_yng_egy_prf_03_28_col_egy_floor_kabe, true); }
};

class FSCW_GimickGroundPictureBCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickGroundPictureBCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {scn_03_28_yng_egy_prf_03_28_act_egy_jmg_B, stYng_11}) {}

private:
    void CloseZoomEvent() override { Progress()._Egypt.isWatctGroundPicB = true; }
};

// Its timeline raises stairs, which then bear her.
class FSCW_GimickPyramidCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickPyramidCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_28_yng_egy_prf_03_28_act_egy_pyr,
                                      .zoomContentID = stYng_12,
                                      .clearTL = scn_03_28_yng_egy_tl_03_28_que_egy_07_07_stairs_app_L,
                                      .done = Progress()._Egypt.isClearPyramid,
                                      .solved = {Progress()._Egypt._PyramidStatus, PyramidStatus::PanelSetted}}) {}

private:
    void SetClearObject() override {
        SetShown(scn_03_28_yng_egy_prf_03_28_col_egy_strb_on, true);
        SetShown(scn_03_28_yng_egy_prf_03_28_col_egy_strb_wallOut_off, false);
    }
    void FinishEvent() override { SetClearObject(); }
};

// It raises stairs too, and counts as solved only when its beam shines.
class FSCW_GimickSphinxCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickSphinxCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = kSphinx,
                                      .zoomContentID = stYng_10,
                                      .clearTL = scn_03_28_yng_egy_tl_03_28_que_egy_07_04_stairs_app_C,
                                      .when = Progress()._Egypt.is506SonarEnd}) {}

private:
    static constexpr TimelineID kEyesGlow = scn_03_28_yng_egy_tl_03_28_que_egy_07_03_laser_0;
    static constexpr TimelineID kBeamShines = scn_03_28_yng_egy_tl_03_28_que_egy_07_03_laser_1;

    bool CheckClear() override { return Progress()._Egypt.isClearSphinx; }
    void Initialize() override {
        if (CheckClear()) {
            Restore(kEyesGlow);
            Restore(kBeamShines, kEyesGlow);
        }
    }
    void SetClearObject() override {
        SetShown(scn_03_28_yng_egy_prf_03_28_col_egy_stra_on, true);
        SetShown(scn_03_28_yng_egy_prf_03_28_col_egy_stra_wallOut_off, false);
    }
    void FinishEvent() override { SetClearObject(); }
    void ControlUpdate_Finish() override {
        if (!CheckClear()) {
            RunEvent(&FSCW_GimickSphinxCtrl::Wake);
        }
    }

    Task<> Wake() {
        co_await PlayInPlace(kEyesGlow);
        ShowSphinxBeam(true);
        co_await PlayInPlace(kBeamShines);
        Progress()._Egypt.isClearSphinx = true;
    }
};

// It moves a pillar, and the beam is dark meanwhile.
class StoneButton final : public FSCW_CommonPlayTimeline {
public:
    using FSCW_CommonPlayTimeline::FSCW_CommonPlayTimeline;

    void Connect(FSCW_GimickLeserManagerCtrl* mirrors) { m_mirrors = mirrors; }

private:
    Task<> Perform() override {
        m_mirrors->LeserManualHide();
        co_await FSCW_CommonPlayTimeline::Perform();
        NoteAsDone();
        m_mirrors->LeserManualActive();
    }

    engine::Ref<FSCW_GimickLeserManagerCtrl> m_mirrors;
};

// The first stone button lies under a heap of sand.
class FSCW_GimickSonarB final : public FldStgSonarPoint2ndCommon {
public:
    explicit FSCW_GimickSonarB(FldStgFloatingControl* area)
        : FldStgSonarPoint2ndCommon(
              area, {.panel = {scn_03_28_yng_egy_prf_03_26_act_com_sonar_B, scn_03_28_yng_egy_prf_03_28_eff_sonar_B,
                               scn_03_28_yng_egy_tl_03_28_que_egy_00_00_snr_prm_on,
                               scn_03_28_yng_egy_tl_03_28_que_egy_00_00_snr_prm_off},
                     .icons = {{.m_objId = kStoneButtonA,
                                .m_blueIconTouchTLId = kButtonAppears,
                                .m_blueIconTouchFunc = [] { return HideSand(); }}},
                     .restoredTlId = kButtonAppears,
                     .done = Progress()._Egypt.is510SonarEnd}) {}

private:
    static constexpr TimelineID kButtonAppears = scn_03_28_yng_egy_tl_03_28_que_egy_07_05_btnA_app;

    static bool HideSand() {
        SetShown(scn_03_28_yng_egy_prf_03_28_col_egy_floor_sanda_on, false);
        SetShown(scn_03_28_yng_egy_prf_03_28_col_egy_floor_sanda_off, true);
        return true;
    }
    void SetUpStart() override {
        HideSand();
        FldStgSonarPoint2ndCommon::SetUpStart();
    }
};

}  // namespace

FldStgFloating_Egypt::FldStgFloating_Egypt(FldStgMapControl* map, const FloatingLIST_I& row) : SonarArea(map, row) {
    m_LoadScnID = scn0328yngegy;
    m_AreaPointParamsList = {
        Way(scn_03_28_yng_egy_prf_03_28_ApStart_Girl_A, scn_03_28_yng_egy_prf_03_28_ApWarp_egy_A, eFloatingID::Paris,
            Point::D),
        Way(scn_03_28_yng_egy_prf_03_28_ApStart_Girl_B, scn_03_28_yng_egy_prf_03_28_ApWarp_egy_B, eFloatingID::Nether,
            Point::B),
    };
    m_ZoomNazotokiList = {stYng_9, stYng_10, stYng_11, stYng_12};
    AddAmbience(snd0328envegy00);
}

void FldStgFloating_Egypt::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Egypt& egypt = Progress()._Egypt;
    AddWork<ArrivalEvent>({.tlId = scn_03_28_yng_egy_tl_03_28_que_egy_06_01_event,
                           .isRestored = true,
                           .when = [] { return IsArrivingAt(eFloatingID::Egypt, Point::B); },
                           .done = egypt.isFirstEvent});
    AddWork<FSCW_CommonGetPiece>(
        {.objId = scn_03_28_yng_egy_prf_03_28_obj_pce_C, .itemId = eItemID::Yng_PIECE_C, .done = egypt.isGetPieceC});
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_28_yng_egy_prf_03_28_obj_crd_stn,
                                 .itemId = eItemID::Yng_StoneCard,
                                 .done = egypt.isGetStoneCard});
    AddWork<FSCW_GimickGetBellCommon>({.objId = scn_03_28_yng_egy_prf_03_28_obj_bell_wbl,
                                       .itemId = eItemID::Wbl_BELL,
                                       .popup = PopupKind::CAT_SKYBLUE,
                                       .done = egypt.isGetWaterBlueBell});
    AddWork<GimickZoomCommonCtrl>({scn_03_28_yng_egy_prf_03_28_act_egy_jmg_A, stYng_9});
    AddWork<FSCW_GimickGroundPictureBCtrl>();
    AddWork<FSCW_GimickOpenWallCtrl>();
    AddWork<FSCW_GimickPyramidCtrl>();
    AddWork<FSCW_GimickSphinxCtrl>();
    auto* button_b = AddWork<StoneButton>({.objId = scn_03_28_yng_egy_prf_03_28_act_egy_gem_B,
                                           .tlId = scn_03_28_yng_egy_tl_03_28_que_egy_07_08_mirrorplr_mov_sph,
                                           .when = egypt.isClearPyramid,
                                           .done = egypt.isMoveStoneB});
    auto* button_a = AddWork<StoneButton>({.objId = kStoneButtonA,
                                           .tlId = scn_03_28_yng_egy_tl_03_28_que_egy_07_06_mirrorplr_mov_pir,
                                           .when = egypt.is510SonarEnd,
                                           .done = egypt.isPushGroundButton});

    constexpr TimelineID kSphinxRises = scn_03_28_yng_egy_tl_03_28_que_egy_07_02_sph_app;
    StayFor(AddWork<FldStgSonarPoint2ndCommon>(
        {.panel = {scn_03_28_yng_egy_prf_03_26_act_com_sonar_A, scn_03_28_yng_egy_prf_03_28_eff_sonar_A,
                   scn_03_28_yng_egy_tl_03_28_que_egy_00_00_snr_sph_on,
                   scn_03_28_yng_egy_tl_03_28_que_egy_00_00_snr_sph_off},
         .icons = {{kSphinx, kSphinxRises}},
         .cancelCatDistance = 5.92f,
         .restoredTlId = kSphinxRises,
         .done = egypt.is506SonarEnd}));
    StayFor(AddWork<FSCW_GimickSonarB>());

    auto* mirrors = AddWork<FSCW_GimickLeserManagerCtrl>();  // last, to follow the others in the same frame
    button_a->Connect(mirrors);
    button_b->Connect(mirrors);
}

}  // namespace FldStg::Yng::Egypt
