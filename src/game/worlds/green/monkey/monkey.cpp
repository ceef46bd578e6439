#include "game/worlds/green/monkey/monkey.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/works/machines/doorway.h"
#include "game/works/requests/request.h"
#include "game/worlds/green/common/town_works.h"
#include "game/worlds/green/green_map_control.h"
#include "game/worlds/green/monkey/monkey_family.h"

namespace FldStg::Green::Monkey {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using State = FldStgProgressCtrl_Monkey::StageState;

constexpr DoorWayPrm kDoorways[] = {
    {scn_03_05_gre_sar_prf_03_05_MoveSet_A, scn_03_05_gre_sar_prf_03_05_MoveSet_E},
    {scn_03_05_gre_sar_prf_03_05_MoveSet_B, scn_03_05_gre_sar_prf_03_05_MoveSet_D},
    {scn_03_05_gre_sar_prf_03_05_MoveSet_C, scn_03_05_gre_sar_prf_03_05_MoveSet_H},
    {scn_03_05_gre_sar_prf_03_05_MoveSet_D, scn_03_05_gre_sar_prf_03_05_MoveSet_B},
    {scn_03_05_gre_sar_prf_03_05_MoveSet_E, scn_03_05_gre_sar_prf_03_05_MoveSet_G},
    {scn_03_05_gre_sar_prf_03_05_MoveSet_F, scn_03_05_gre_sar_prf_03_05_MoveSet_C},
    {scn_03_05_gre_sar_prf_03_05_MoveSet_G, scn_03_05_gre_sar_prf_03_05_MoveSet_C},
    {scn_03_05_gre_sar_prf_03_05_MoveSet_H, scn_03_05_gre_sar_prf_03_05_MoveSet_C},
};

// The little monkey can tell from the record that the girl is on her way through this circle.
class FSCW_GimmickMagicCircleF final : public FSCW_CommonMagicCircle2nd {
public:
    explicit FSCW_GimmickMagicCircleF(FldStgFloatingControl* area)
        : FSCW_CommonMagicCircle2nd(area, {.objId = scn_03_05_gre_sar_prf_03_05_act_mag_F,
                                           .tlId = scn_03_05_gre_sar_tl_03_05_que_sar_14_00_mag_F,
                                           .active = eACTIVESTATE::POWEROFF,
                                           .when = {Progress()._Monkey.stageState, State::ClearMaze},
                                           .activeTlId = scn_03_05_gre_sar_tl_03_05_que_sar_14_02_active_F}) {}

private:
    void ControlUpdate_Active() override {
        FSCW_CommonMagicCircle2nd::ControlUpdate_Active();
        Progress()._Monkey.isPlayMagicCircleF = IsInScript();
    }
    void UseFinishEvent() override { Progress()._Monkey.isPlayMagicCircleF = false; }
};

// The lady at the theatre's gate wants a ticket, and smiles from then on. When one of the players has run out of the
// show, she is busy scolding him.
class FSCW_GimmickReception final : public GimickRequest {
public:
    explicit FSCW_GimmickReception(FldStgFloatingControl* area)
        : GimickRequest(area, {.targetObjectID = kLady,
                               .eItemIDs = {eItemID::Grn_TICKET},
                               .clearTlID = scn_03_05_gre_sar_tl_03_05_que_sar_16_02_useticket,
                               .done = {Progress()._Monkey.stageState, State::GiveTicket}}) {}

private:
    static constexpr ObjectID kLady = scn_03_05_gre_sar_prf_03_05_obj_nsi;

    Task<> LoadAsync() override {
        ReqAddLoadResource({ani0305objnsidef, ani0305objnsismi, ani0305objnsipre});
        return {};
    }

    void InitializeSetting() override {
        GimickRequest::InitializeSetting();
        m_anim.SetObject(ObjectOf(scn_03_05_gre_sar_prf_03_05_obj_nsi_var));
        m_anim.Loop(ani0305objnsidef);
        m_smile = m_anim.player()._CreateAnimClipPack(ani0305objnsismi, ClipPackPlayer::eAnimPlayMODE::Loop);
        m_idle = m_anim.player()._CreateAnimClipPack(ani0305objnsidef, ClipPackPlayer::eAnimPlayMODE::Loop);
        if (CheckClear()) {
            LetHerIn();
        }
    }

    void _LocalStartUpSetting() override {
        if (CheckClear() && Progress()._ShadowPict.GetIsFirstEvent()) {
            Scold();
        }
    }

    void ControlUpdate() override {
        if (!CheckClear()) {
            GimickRequest::ControlUpdate();
        } else if (m_targetObj()->_IsActionIconApproachCheck()) {
            RunEvent(&FSCW_GimmickReception::Smile);
        }
    }

    Task<> Thank() override {
        LetHerIn();
        return {};
    }

    void LetHerIn() {
        m_targetObj()->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
        SetShown(scn_03_05_gre_sar_prf_03_05_col_sar_gate, false);
    }

    Task<> Smile() {
        constexpr float kBlend = 0.2f;
        m_anim.player()._ChangeSetAnimClipPack(m_smile.get(), kBlend, m_idle.get(), kBlend, nullptr);
        while (!m_anim.player().m_IsPlayingMainAcp()) {
            co_await NextUpdate();
        }
    }

    void Scold() {
        m_anim.Loop(ani0305objnsipre);
        ObjectOf(kLady).transform().SetLocalPosition({2.1f, 2.132f, 3.6f});
        ObjectOf(kLady).transform().SetLocalEulerAngles({});
        m_targetObj()->_SetActionIconActive(false, false);
        SetShown(scn_03_05_gre_sar_prf_03_05_obj_gisi_A, true);
    }

    AnimClass m_anim;
    engine::Ref<AnimatiionClipPack> m_smile;
    engine::Ref<AnimatiionClipPack> m_idle;
};

}  // namespace

FldStgFloatingCtrl_Monkey::FldStgFloatingCtrl_Monkey(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_Outdoor(map, row) {
    m_LoadScnID = scn0305gresar;
    m_AreaPointParamsList = {
        {scn_03_05_gre_sar_prf_03_05_ApStart_Girl_A, scn_03_05_gre_sar_prf_03_05_ApStart_Cat_A,
         scn_03_05_gre_sar_prf_03_05_ApWarp_sar_A, eFloatingID::Alter, eAreaPointID::B},
        {scn_03_05_gre_sar_prf_03_05_ApStart_Girl_B, scn_03_05_gre_sar_prf_03_05_ApStart_Cat_B,
         scn_03_05_gre_sar_prf_03_05_ApWarp_sar_B, eFloatingID::MarketR, eAreaPointID::A},
        {scn_03_05_gre_sar_prf_03_05_ApStart_Girl_C, scn_03_05_gre_sar_prf_03_05_ApStart_Cat_C,
         scn_03_05_gre_sar_prf_03_05_ApWarp_sar_C, eFloatingID::ShadowPict, eAreaPointID::A},
    };
    m_ZoomNazotokiList = {stGrn_14, stGrn_18};
}

void FldStgFloatingCtrl_Monkey::_LocalSettingBeforeResourceLoad() {
    State& state = Progress()._Monkey.stageState;
    AddWork<FSCW_CommonFirstInEvent>(
        {.tlId = scn_03_05_gre_sar_tl_03_05_que_sar_13_01_event, .done = {state, State::FinishFirstEvent}});
    AddWork<FSCW_CommonMagicCircle2nd>(
        {scn_03_05_gre_sar_prf_03_05_act_mag_E, scn_03_05_gre_sar_tl_03_05_que_sar_13_00_mag_E});
    AddWork<FSCW_GimmickPotItem>(
        {scn_03_05_gre_sar_prf_03_05_act_sar_vase_itm, eItemID::Grn_ELEPARTS_RA, Progress()._Monkey.isGetElePartsRA});
    AddWork<FSCW_GimmickPotSnake>({scn_03_05_gre_sar_prf_03_05_act_sar_vase_snk,
                                   scn_03_05_gre_sar_prf_03_05_obj_snk_pot_ani,
                                   scn_03_05_gre_sar_prf_03_05_obj_snk_pot});
    AddWork<FSCW_GimmickMother>();
    AddWork<FSCW_GimmickChild>();
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_05_gre_sar_prf_03_05_act_sar_lab,
                                   .zoomContentID = stGrn_14,
                                   .seen = {state, State::OpenMaze},
                                   .done = {state, State::ClearMaze}});
    AddWork<FSCW_GimmickMagicCircleF>();
    AddWork<FSCW_GimmickReception>();
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_05_gre_sar_prf_03_05_bg_hkg_nik,
                                   .zoomContentID = stGrn_18,
                                   .isRePlay = true,
                                   .done = {state, State::ClearPaw}});
    AddWork<FSCW_GimmickOpenGate>(FSCW_GimmickOpenGate::PawDoor(scn_03_05_gre_sar_prf_03_05_act_sar_door,
                                                                scn_03_05_gre_sar_prf_03_05_col_sar_door,
                                                                {state, State::ClearPaw}, {state, State::OpenGate}));
    AddWork<FSCW_DoorWay>({kDoorways});
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_1, scn_03_05_gre_sar_prf_03_00_act_cm_tbox);
}

}  // namespace FldStg::Green::Monkey
