#include "game/worlds/yng/nether/nether.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/works/cats/sonar_point.h"
#include "game/works/everyday/idlers.h"
#include "game/works/machines/lever.h"
#include "game/worlds/yng/common/rewards.h"
#include "game/worlds/yng/nether/fences.h"
#include "game/worlds/yng/yng_area.h"

namespace FldStg::Yng::Nether {

namespace {

constexpr struct Button {
    ObjectID object;
    ObjectID collider;
} kButtons[] = {
    {scn_03_28_yng_ned_prf_03_28_act_ned_btn_A, scn_03_28_yng_ned_prf_03_28_col_ned_btn_A},
    {scn_03_28_yng_ned_prf_03_28_act_ned_btn_B, scn_03_28_yng_ned_prf_03_28_col_ned_btn_B},
    {scn_03_28_yng_ned_prf_03_28_act_ned_btn_C, scn_03_28_yng_ned_prf_03_28_col_ned_btn_C},
    {scn_03_28_yng_ned_prf_03_28_act_ned_btn_D, scn_03_28_yng_ned_prf_03_28_col_ned_btn_D},
    {scn_03_28_yng_ned_prf_03_28_act_ned_btn_E, scn_03_28_yng_ned_prf_03_28_col_ned_btn_E},
    {scn_03_28_yng_ned_prf_03_28_act_ned_btn_F, scn_03_28_yng_ned_prf_03_28_col_ned_btn_F},
    {scn_03_28_yng_ned_prf_03_28_act_ned_btn_G, scn_03_28_yng_ned_prf_03_28_col_ned_btn_G},
    {scn_03_28_yng_ned_prf_03_28_act_ned_btn_H, scn_03_28_yng_ned_prf_03_28_col_ned_btn_H},
    {scn_03_28_yng_ned_prf_03_28_act_ned_btn_I, scn_03_28_yng_ned_prf_03_28_col_ned_btn_I},
    {scn_03_28_yng_ned_prf_03_28_act_ned_btn_J, scn_03_28_yng_ned_prf_03_28_col_ned_btn_J},
    {scn_03_28_yng_ned_prf_03_28_act_ned_btn_K, scn_03_28_yng_ned_prf_03_28_col_ned_btn_K},
    {scn_03_28_yng_ned_prf_03_28_act_ned_btn_L, scn_03_28_yng_ned_prf_03_28_col_ned_btn_L},
};

constexpr ObjectID kIronCard = scn_03_28_yng_ned_prf_03_28_obj_crd_irn;

// The mother rabbit is sad until she has her child back.
class FSCW_GimickGiveRabbitCtrl final : public RequestForPiece {
public:
    explicit FSCW_GimickGiveRabbitCtrl(FldStgFloatingControl* area)
        : RequestForPiece(area,
                          {.targetObjectID = scn_03_28_yng_ned_prf_03_28_obj_rbt_mom,
                           .eItemIDs = {eItemID::Yng_Rabbit},
                           .clearTlID = scn_03_28_yng_ned_tl_03_28_que_ned_05_01_reunion,
                           .isRestored = false,
                           .done = Progress()._Nether.isMoveRabbit},
                          {.piece = scn_03_28_yng_ned_prf_03_28_obj_pce_B,
                           .item = eItemID::Yng_PIECE_B,
                           .stepsAside = scn_03_28_yng_ned_tl_03_28_que_ned_05_02_mov_side}) {}

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource({ani0328objrbtmomaniidlsad, ani0328objrbtmomaniidlsmi});
        return RequestForPiece::LoadAsync();
    }
    void InitializeSetting() override {
        m_mother.SetObject(ObjectOf(scn_03_28_yng_ned_prf_03_28_obj_rbt_mom_ani));
        RequestForPiece::InitializeSetting();
    }
    void _LocalStartUpSetting() override { ShowMood(); }
    Task<> Thank() override {
        ShowMood();
        return RequestForPiece::Thank();
    }

    void ShowMood() { m_mother.Loop(CheckClear() ? ani0328objrbtmomaniidlsmi : ani0328objrbtmomaniidlsad); }

    AnimClass m_mother;
};

// The windmill gets going when its gears are right, and turns ever after. Then the card is there, whether or not the
// timeline has brought it.
class FSCW_GimickZoomGearCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickZoomGearCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_28_yng_ned_prf_03_28_act_ned_winm_c,
                                      .zoomContentID = stYng_14,
                                      .clearTL = scn_03_28_yng_ned_tl_03_28_que_ned_05_06_windmill,
                                      .done = {Progress()._Nether.gearState, GearState::Finish}}) {}

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource({ani0328actnedwinmrot, ani0328actnedwinmrotidl, snd0328sewinmmovstart});
        return {};
    }
    void Initialize() override { m_sails.SetObject(ObjectOf(m_zoomClass.targetObjID)); }
    void SetClearObject() override { KeepTurning(); }
    void ClearZoomEvent() override {
        m_sails.Play(ani0328actnedwinmrot);
        m_isGettingGoing = true;
        PlaySound(snd0328sewinmmovstart);
    }
    void FinishEvent() override { SetShown(kIronCard, true); }
    void Update() override {
        if (m_isGettingGoing && m_sails.HasEnded()) {
            KeepTurning();
        }
    }

    void KeepTurning() {
        m_isGettingGoing = false;
        m_sails.Loop(ani0328actnedwinmrotidl);
    }

    AnimClass m_sails;
    bool m_isGettingGoing = false;
};

// No Prize: it comes with the end of the windmill's timeline, not as soon as the gears are right.
class FSCW_GimickGetIronCardCtrl final : public FSCW_CommonGetItem {
public:
    explicit FSCW_GimickGetIronCardCtrl(FldStgFloatingControl* area)
        : FSCW_CommonGetItem(area, {.objId = kIronCard,
                                    .itemId = eItemID::Yng_IronCard,
                                    .when = {Progress()._Nether.gearState, GearState::Finish},
                                    .done = Progress()._Nether.isIronCard}) {}

private:
    void _LocalStartUpSetting() override { object().SetActive(Progress()._Nether.IsZoomGearClear() && !CheckClear()); }
};

}  // namespace

FldStgFloating_Nether::FldStgFloating_Nether(FldStgMapControl* map, const FloatingLIST_I& row) : SonarArea(map, row) {
    m_LoadScnID = scn0328yngned;
    m_AreaPointParamsList = {
        Way(scn_03_28_yng_ned_prf_03_28_ApStart_Girl_A, scn_03_28_yng_ned_prf_03_28_ApWarp_ned_A, eFloatingID::Paris,
            Point::C),
        Way(scn_03_28_yng_ned_prf_03_28_ApStart_Girl_B, scn_03_28_yng_ned_prf_03_28_ApWarp_ned_B, eFloatingID::Egypt,
            Point::B),
    };
    m_NextFloatingIDs = {eFloatingID::Egypt, eFloatingID::Paris};
    m_ZoomNazotokiList = {stYng_13, stYng_14};
    AddAmbience(snd0328envned00);
}

void FldStgFloating_Nether::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Nether& nether = Progress()._Nether;
    for (const Button& button : kButtons) {
        AddWork<FSCW_GimickFenceButton>(button.object, button.collider);
    }
    AddWork<FSCW_CommonFirstInEvent>(
        {.tlId = scn_03_28_yng_ned_tl_03_28_que_ned_04_01_event, .done = nether.isFirstEvent});
    AddWork<FSCW_GimickFence>();

    const auto add_lever = [this](ObjectID lever, ObjectID door, bool& is_pulled) {
        AddWork<FSCW_GimickLeverCommonCtrl>({.leverObjID = lever,
                                             .doorObjID = door,
                                             .leverAnim = ani0328actnedleveron,
                                             .doorAnim = ani0328actneddooropen,
                                             .leverSound = snd0328selvr2,
                                             .doorSound = snd0328sedor2,
                                             .done = is_pulled});
    };
    add_lever(scn_03_28_yng_ned_prf_03_28_act_ned_lever_a, scn_03_28_yng_ned_prf_03_28_act_ned_door_a,
              Saved()._Nether._IsOnLeverA);
    add_lever(scn_03_28_yng_ned_prf_03_28_act_ned_lever_b, scn_03_28_yng_ned_prf_03_28_act_ned_door_b,
              Saved()._Nether._IsOnLeverB);

    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_28_yng_ned_prf_03_28_obj_rbt_cld, .itemId = eItemID::Yng_Rabbit, .done = nether.isGetRabbit});
    AddWork<Idlers>({{scn_03_28_yng_ned_prf_03_28_obj_rbt_cld_ani, ani0328objrbtcldaniidldef}});
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_28_yng_ned_prf_03_28_obj_oars, .itemId = eItemID::Yng_Oar, .done = nether.isGetOar});
    AddWork<FSCW_CommonGetItem>(
        {.objId = scn_03_28_yng_ned_prf_03_28_obj_gear, .itemId = eItemID::Yng_Gear, .done = nether.isGetGear});

    constexpr TimelineID kGrassParts = scn_03_28_yng_ned_tl_03_28_que_ned_05_05_app;
    StayFor(AddWork<FldStgSonarPoint2ndCommon>(
        {.panel = {scn_03_28_yng_ned_prf_03_26_act_com_sonar, scn_03_28_yng_ned_prf_03_28_eff_sonar,
                   scn_03_28_yng_ned_tl_03_28_que_ned_00_00_snr_on, scn_03_28_yng_ned_tl_03_28_que_ned_00_00_snr_off},
         .icons = {{scn_03_28_yng_ned_prf_03_28_act_ned_grass_close_a, kGrassParts}},
         .restoredTlId = kGrassParts,
         .done = nether.isSonarEnd}));
    AddWork<FSCW_GimickGiveRabbitCtrl>();
    AddWork<GimickZoomCommonCtrl>({scn_03_28_yng_ned_prf_03_28_act_ned_sign, stYng_13});
    AddWork<FSCW_GimickZoomGearCtrl>();
    AddWork<FSCW_GimickGetIronCardCtrl>();
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_2, scn_03_28_yng_ned_prf_03_00_act_cm_tbox);
}

}  // namespace FldStg::Yng::Nether
