#include "game/worlds/green/alter/alter.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/cats.h"
#include "game/works/cats/cat_meeting.h"
#include "game/works/machines/doorway.h"
#include "game/worlds/green/common/town_works.h"
#include "game/worlds/green/green_map_control.h"

namespace FldStg::Green::Alter {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using State = FldStgProgressCtrl_Alter::StageState;

constexpr TimelineID kOpening = scn_03_05_gre_sai_tl_03_05_que_sai_01_01_event;

constexpr DoorWayPrm kDoorways[] = {
    {scn_03_05_gre_sai_prf_03_05_MoveSet_A, scn_03_05_gre_sai_prf_03_05_MoveSet_B},
    {scn_03_05_gre_sai_prf_03_05_MoveSet_B, scn_03_05_gre_sai_prf_03_05_MoveSet_C},
    {scn_03_05_gre_sai_prf_03_05_MoveSet_C, scn_03_05_gre_sai_prf_03_05_MoveSet_B},
    {scn_03_05_gre_sai_prf_03_05_MoveSet_D, scn_03_05_gre_sai_prf_03_05_MoveSet_B},
};

// The green cat sits on a roof until the girl comes to it. Then it gives her its bell, and follows her.
class GimickCatEncount final : public CatMeeting {
public:
    using CatMeeting::CatMeeting;

private:
    using Cat = Character::Cat::scr_CharaCatGreControl;

    void _LocalStartUpSetting() override { Progress()._Alter.IsCatJoin() ? CatJoin() : SitAndWait(); }

    void ControlUpdate() override {
        if (!Progress()._Alter.IsCatJoin() && partner()->m_FldStgActObject->_IsActionIconApproachCheck()) {
            RunEvent(&GimickCatEncount::Meet);
        }
    }

    void SitAndWait() {
        scr_CharaBaseControl& cat = *partner();
        map().m_IsPartnerCat_Join = false;
        cat.object().SetActive(true);
        cat.SetLocalPostion({-3.254f, 4.378f, -0.975f}, false);
        cat.SetRotattion(engine::Vector3{0.0f, 180.0f, 0.0f});
        cat.SetMoveCtrlMode(Cat::eMoveCtrlMode::Unknow);
        cat.m_AcpId_OrderIdle = Cat::eAcpCatGreID::FisrtEventIdle;
        cat.m_FldStgActObject->_SetActionIconActive(true, false);
        cat.m_FldStgActObject->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
    }

    Task<> Meet() {
        co_await TakeBell({.eID = scn_03_05_gre_sai_tl_03_05_que_sai_02_01_bell,
                           ._MoveAppMoceCat = eControlTargetMoveAppMODE::Cancel},
                          eItemID::Grn_BELL, scn_03_05_gre_sai_prf_10_00_eff_kira);
        co_await Announce(JoinBuddyType::GreenCat);
        _ReqControlCharaAction(eHumanActionID::Free);
        CatJoin();
        Milestone(Progress()._Alter.stageState, State::CatJoin).Reach();
    }

    void CatJoin() {
        partner()->object().SetActive(true);  // a timeline may have hidden it
        partner()->SetMoveCtrlMode(Cat::eMoveCtrlMode::ControlCharaFollow);
        map()._ReqSetJoinPartnerCatActive(true);
    }
};

class GimickPawMachineCtrl final : public GimickZoomCommonCtrl {
public:
    explicit GimickPawMachineCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_05_gre_sai_prf_03_05_act_com_nik,
                                      .zoomContentID = stGrn_5_3,
                                      .clearTL = scn_03_05_gre_sai_tl_03_05_que_sai_05_01_open,
                                      .skipTL = kOpening,
                                      .isRePlay = true,
                                      .done = {Progress()._Alter.stageState, State::SucPawMachine}}) {}

private:
    void FinishEvent() override { SetClearObject(); }
    void SetClearObject() override {
        SetShown(scn_03_05_gre_sai_prf_03_05_col_sai_saku_L, false);
        SetShown(scn_03_05_gre_sai_prf_03_05_col_sai_saku_R, false);
    }
};

// The monkey at the stall sleeps once it has had both fruits.
class GimickStreetVendorCtrl final : public GimickZoomCommonCtrl {
public:
    explicit GimickStreetVendorCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {scn_03_05_gre_sai_prf_03_05_col_sai_mky_shp, stGrn_3}) {}

private:
    void Initialize() override { ChangeMky(); }
    void CloseZoomEvent() override { ChangeMky(); }

    static void ChangeMky() {
        SetShown(scn_03_05_gre_sai_prf_03_05_obj_mky_shp, !Progress()._Alter.IsSleepMonkey());
        SetShown(scn_03_05_gre_sai_prf_03_05_obj_mky_shp_slp, Progress()._Alter.IsSleepMonkey());
    }
};

// The fence towards the great gate, whose lever is on the other side.
class GimmickGateCtrl final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource(ani0305actsaisakuConidl);
        return {};
    }
    void InitializeSetting() override { m_fence.SetObject(ObjectOf(scn_03_05_gre_sai_prf_03_05_act_sai_saku_C)); }
    void _LocalStartUpSetting() override {
        if (Progress()._Gate.isOpenAlterFence) {
            m_fence.Loop(ani0305actsaisakuConidl);
            SetShown(scn_03_05_gre_sai_prf_03_05_col_sai_saku_C, false);
        }
    }

    AnimClass m_fence;
};

}  // namespace

FldStgFloatingCtrl_Alter::FldStgFloatingCtrl_Alter(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_Outdoor(map, row) {
    m_LoadScnID = scn0305gresai;
    m_MapStartPointObjID = scn_03_05_gre_sai_prf_FieldObjectMapStartPoint;
    m_MapPartnerStartPointObjID = scn_03_05_gre_sai_prf_FieldObjectMapStartPoint_Partner;
    m_AreaPointParamsList = {
        {scn_03_05_gre_sai_prf_03_05_ApStart_Girl_A, scn_03_05_gre_sai_prf_03_05_ApStart_Cat_A,
         scn_03_05_gre_sai_prf_03_05_ApWarp_sai_A, eFloatingID::Gate, eAreaPointID::A},
        {scn_03_05_gre_sai_prf_03_05_ApStart_Girl_B, scn_03_05_gre_sai_prf_03_05_ApStart_Cat_B,
         scn_03_05_gre_sai_prf_03_05_ApWarp_sai_B, eFloatingID::Monkey, eAreaPointID::A},
        {scn_03_05_gre_sai_prf_03_05_ApStart_Girl_C, scn_03_05_gre_sai_prf_03_05_ApStart_Cat_C,
         scn_03_05_gre_sai_prf_03_05_ApWarp_sai_C, eFloatingID::WallPaint, eAreaPointID::A},
    };
    m_ZoomNazotokiList = {stGrn_3, stGrn_5_1, stGrn_5_2, stGrn_5_3};
}

void FldStgFloatingCtrl_Alter::_LocalSettingBeforeResourceLoad() {
    State& state = Progress()._Alter.stageState;
    AddWork<FSCW_CommonFirstInEvent>(
        {.tlId = kOpening, .popup = PopupKind::STAGE4_START, .done = {state, State::FirstEvent}});
    AddWork<GimickCatEncount>();
    AddWork<FSCW_DoorWay>({kDoorways});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_05_gre_sai_prf_03_05_act_sai_sdn_L,
                                   .zoomContentID = stGrn_5_1,
                                   .solved = {Progress()._Alter.altarLeftSteps, AltarSteps::Finish}});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_05_gre_sai_prf_03_05_act_sai_sdn_R,
                                   .zoomContentID = stGrn_5_2,
                                   .solved = {Progress()._Alter.altarRightSteps, AltarSteps::Finish}});
    AddWork<GimickPawMachineCtrl>();
    AddWork<FSCW_CommonGetPiece>({.objId = scn_03_05_gre_sai_prf_03_05_obj_pce_A,
                                  .itemId = eItemID::Grn_PIECE_A,
                                  .when = {state, State::SucPawMachine},
                                  .done = {state, State::GetPiece}});
    AddWork<NotedMagicCircle>(
        NotedMagicCircle::Setup{scn_03_05_gre_sai_prf_03_05_act_mag_A, scn_03_05_gre_sai_tl_03_05_que_sai_02_00_mag_A},
        Milestone(state, State::UseMagicCircle));
    AddWork<GimickStreetVendorCtrl>();
    AddWork<GimmickGateCtrl>();
}

}  // namespace FldStg::Green::Alter
