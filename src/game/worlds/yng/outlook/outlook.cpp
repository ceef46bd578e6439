#include "game/worlds/yng/outlook/outlook.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_template.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/cast/world_people.h"
#include "game/works/everyday/idlers.h"
#include "game/works/exits/exit_door.h"
#include "game/worlds/yng/common/rewards.h"
#include "game/worlds/yng/yng_area.h"

namespace FldStg::Yng::Outlook {

namespace {

// Solved, it is full of popcorn, and its empty cup gives way to a full one.
class FSCW_GimickZoomPopcornCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickZoomPopcornCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_28_yng_obs_prf_03_28_act_obs_machine,
                                      .zoomContentID = stYng_16,
                                      .done = Progress()._Outlook.isClearPopcorn}) {}

private:
    void SetClearObject() override {
        SetShown(scn_03_28_yng_obs_prf_03_28_act_obs_pop_B, true);
        SetShown(scn_03_28_yng_obs_prf_03_28_act_obs_pop_A, false);
        SetShown(scn_03_28_yng_obs_prf_03_28_act_obs_cup_A, false);
    }
    void ClearZoomEvent() override {
        SetClearObject();
        m_zoomClass.done.Reach();
    }
};

// The grandfather is at a loss without his camera.
class FSCW_GimickGiveCameraCtrl final : public RequestForPiece {
public:
    explicit FSCW_GimickGiveCameraCtrl(FldStgFloatingControl* area)
        : RequestForPiece(area,
                          {.eItemIDs = {eItemID::Yng_Camera},
                           .clearTlID = scn_03_28_yng_obs_tl_03_28_que_obs_10_01_photo,
                           .isRestored = false,
                           .done = Progress()._Outlook.isGiveCamera},
                          {.piece = scn_03_28_yng_obs_prf_03_28_obj_pce_D,
                           .item = eItemID::Yng_PIECE_D,
                           .stepsAside = scn_03_28_yng_obs_tl_03_28_que_obs_10_02_mov_gparents}) {}

private:
    using Motion = scr_CharaHmnYngGfControl::eAcpHumanYngGfID;

    FldStgActionObject* Target() override { return Grandfather().m_FldStgActObject.get(); }
    void InitializeSetting() override {
        RequestForPiece::InitializeSetting();
        ShowMood();
    }
    Task<> Thank() override {
        ShowMood();
        return RequestForPiece::Thank();
    }

    void ShowMood() { Grandfather().ReqOrderIdleMotion(CheckClear() ? Motion::Idle : Motion::Kmr, true); }
    scr_CharaHumanControl& Grandfather() const { return dynamic_cast<FldStgFloating_Outlook&>(area())._ChrGfCtrl(); }
};

constexpr struct Penguin {
    ObjectID object;
    int waits;  // frames after the one before it
} kPenguins[] = {
    {scn_03_28_yng_obs_prf_03_28_obj_pgn_0, 3},  //
    {scn_03_28_yng_obs_prf_03_28_obj_pgn_1, 5},  //
    {scn_03_28_yng_obs_prf_03_28_obj_pgn_2, 8},  //
    {scn_03_28_yng_obs_prf_03_28_obj_pgn_3, 9},  //
    {scn_03_28_yng_obs_prf_03_28_obj_pgn_4, 10},
};

// The first penguin asks for all. Then they begin to eat, one after the other.
class FSCW_GimickGivePopcornCtrl final : public GimickRequest {
public:
    explicit FSCW_GimickGivePopcornCtrl(FldStgFloatingControl* area)
        : GimickRequest(area, {.targetObjectID = kPenguins[0].object,
                               .eItemIDs = {eItemID::Yng_Popcorn},
                               .clearTlID = scn_03_28_yng_obs_tl_03_28_que_obs_10_03_give_popcorn,
                               .done = Progress()._Outlook.isGivePopcorn}) {}

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource(ani0328objpgnanieat);
        return GimickRequest::LoadAsync();
    }
    void InitializeSetting() override {
        GimickRequest::InitializeSetting();
        for (std::size_t i = 0; i < std::size(kPenguins); ++i) {
            m_pgnAnimList[i].SetObject(*ObjectOf(kPenguins[i].object).FindBelow("prf_03_28_obj_pgn_ani"));
        }
    }
    // In a later play all are eating by the time that the area is seen.
    void SetupUpdate() override {
        if (AreAllEating()) {
            GimickRequest::SetupUpdate();
        } else if (!IsRestoring()) {
            BeginToEatInTurn();
        }
    }
    void ControlUpdate() override {
        if (CheckClear() && !AreAllEating()) {
            BeginToEatInTurn();
        }
        GimickRequest::ControlUpdate();
    }

    bool AreAllEating() const { return m_animPlayCount == std::size(kPenguins); }
    void BeginToEatInTurn() {
        if (++m_waitFrame == kPenguins[m_animPlayCount].waits) {
            m_pgnAnimList[m_animPlayCount++].Loop(ani0328objpgnanieat);
            m_waitFrame = 0;
        }
    }

    AnimClass m_pgnAnimList[std::size(kPenguins)];
    std::size_t m_animPlayCount = 0;  // penguins that eat
    int m_waitFrame = 0;
};

}  // namespace

FldStgFloating_Outlook::FldStgFloating_Outlook(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0328yngobs;
    m_AreaPointParamsList = {Way(scn_03_28_yng_obs_prf_03_28_ApStart_Girl_A, scn_03_28_yng_obs_prf_03_28_ApWarp_obs_A,
                                 eFloatingID::Stairs, Point::F)};
    m_ZoomNazotokiList = {stYng_15, stYng_16, stYng_Door};
    m_bgPrefID = prf0328bgfield02;
    AddAmbience(snd0328envitk00);
}

void FldStgFloating_Outlook::_LocalSettingBeforeResourceLoad() {
    constexpr ObjectID kFrame = scn_03_28_yng_obs_prf_03_28_act_dor_pcegrp;
    FldStgProgressCtrl_Outlook& outlook = Progress()._Outlook;
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_28_yng_obs_prf_03_28_obj_umbrella,
                                 .itemId = eItemID::Yng_Umbrella,
                                 .when = outlook.isGivePopcorn,
                                 .done = outlook.isGetUmbrella});
    AddWork<GimickZoomCommonCtrl>({scn_03_28_yng_obs_prf_03_28_act_obs_poster, stYng_15});
    AddWork<FSCW_GimickZoomPopcornCtrl>();
    AddWork<FSCW_EventExitPicFrameCommonCtrl>({.prfDoor = kFrame,
                                               .tlExitDoor = scn_03_28_yng_obs_tl_03_28_que_obs_11_02_warp,
                                               .progress = &Progress()._Door,
                                               .done = outlook.isEscape});
    AddWork<FSCW_GimickPicFrameCommonCtrl>({.prfDoor = kFrame,
                                            .zoomContentDoor = stYng_Door,
                                            .tlDoorOpen = scn_03_28_yng_obs_tl_03_28_que_obs_11_01_dooropen,
                                            .progress = &Progress()._Door});
    AddWork<FSCW_GimickGiveCameraCtrl>();
    AddWork<FSCW_GimickGivePopcornCtrl>();
    AddWork<Prize>({.objId = scn_03_28_yng_obs_prf_03_28_act_obs_cup_B,
                    .itemId = eItemID::Yng_Popcorn,
                    .when = outlook.isClearPopcorn,
                    .done = outlook.isGetPopcorn});
    AddWork<Idlers>({{scn_03_28_yng_obs_prf_03_28_obj_mou_pap_ani, ani0328objmoupapaniidl},
                     {scn_03_28_yng_obs_prf_03_28_obj_mou_mom_ani, ani0328objmoumomaniidl},
                     {scn_03_28_yng_obs_prf_03_28_obj_mou_kid_ani, ani0328objmoukidaniidl}});
}

void FldStgFloating_Outlook::_LocalLoadedAfterSetting() {
    m_grandfather = scr_CharaHmnYngGfControl::HierTemplateInitSetting(scn_03_28_yng_obs_prf_10_10_chr_gf2);
    RegistHumanControlTemplate(m_grandfather.get(), true);
    RegistHumanControlTemplate(scr_CharaHmnYngGmControl::HierTemplateInitSetting(scn_03_28_yng_obs_prf_10_10_chr_gm2),
                               false);
}

}  // namespace FldStg::Yng::Outlook
