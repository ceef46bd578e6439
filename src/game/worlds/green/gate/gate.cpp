#include "game/worlds/green/gate/gate.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/world_people.h"
#include "game/works/machines/lever.h"
#include "game/worlds/green/common/town_works.h"
#include "game/worlds/green/gate/sisters.h"
#include "game/worlds/green/green_map_control.h"

namespace FldStg::Green::Gate {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using State = FldStgProgressCtrl_Gate::StageState;

// The gate can be looked at for as long as it is shut.
class FSCW_GimmickGate final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimmickGate(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {scn_03_05_gre_mon_prf_03_05_act_mon_door, stGrn_24}) {}

private:
    void Update() override {
        if (Progress()._Gate.IsOpenGate() && !std::exchange(m_isOpen, true)) {
            m_targetObj()->_SetActionIconActive(false, false);
            m_targetObj()->ReqSetColliderActive(FldStgActionObject::eColliderTYPE::Touch, false);
        }
    }

    bool m_isOpen = false;
};

class FSCW_GimmickCenterMachine final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimmickCenterMachine(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_05_gre_mon_prf_03_05_act_mon_cnt,
                                      .zoomContentID = stGrn_26,
                                      .clearTL = scn_03_05_gre_mon_tl_03_05_que_mon_26_01_dooropen,
                                      .skipTL = scn_03_05_gre_mon_tl_03_05_que_mon_24_03_lev_blu2_L,
                                      .done = {Progress()._Gate.stageState, State::OpenGate}}) {}

private:
    Task<> LoadAsync() override {
        ReqAddLoadResource(snd0305seeleopen);
        return {};
    }
    void _LocalStartUpSetting() override { SetShown(scn_03_05_gre_mon_prf_10_00_emo_m_tre_bht, false); }
    void ActionTouchPoint() override { PlaySound(snd0305seeleopen); }
    void ClearZoomEvent() override {
        SetShown(scn_03_05_gre_mon_prf_10_00_emo_m_ase_gre_1, false);
        SetShown(scn_03_05_gre_mon_prf_10_00_emo_m_ase_gre_0, false);
    }
    void FinishEvent() override {
        Sister(Side::L).SetEnableGravity();
        Sister(Side::R).SetEnableGravity();
    }
};

}  // namespace

FldStgFloatingCtrl_Gate::FldStgFloatingCtrl_Gate(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_Outdoor(map, row) {
    m_LoadScnID = scn0305gremon;
    m_AreaPointParamsList = {
        {scn_03_05_gre_mon_prf_03_05_ApStart_Girl_A, scn_03_05_gre_mon_prf_03_05_ApStart_Cat_A,
         scn_03_05_gre_mon_prf_03_05_ApWarp_mon_A, eFloatingID::Alter, eAreaPointID::A},
        {scn_03_05_gre_mon_prf_03_05_ApStart_Girl_B, scn_03_05_gre_mon_prf_03_05_ApStart_Cat_B,
         scn_03_05_gre_mon_prf_03_05_ApWarp_mon_B, eFloatingID::Fortune, eAreaPointID::A},
        {scn_03_05_gre_mon_prf_03_05_ApStart_Girl_C, scn_03_05_gre_mon_prf_03_05_ApStart_Cat_C,
         scn_03_05_gre_mon_prf_03_05_ApWarp_mon_C, eFloatingID::MarketR, eAreaPointID::B},
        {scn_03_05_gre_mon_prf_03_05_ApStart_Girl_D, scn_03_05_gre_mon_prf_03_05_ApStart_Cat_D,
         scn_03_05_gre_mon_prf_03_05_ApWarp_mon_D, eFloatingID::MarketL, eAreaPointID::B},
    };
    m_ZoomNazotokiList = {stGrn_24, stGrn_26};
    AddAmbience(snd0305envmoncur00);
}

void FldStgFloatingCtrl_Gate::_LocalSettingBeforeResourceLoad() {
    const auto add_market_fence = [this](ObjectID fence, ObjectID collider, const Milestone& lever) {
        AddWork<FSCW_GimmickOpenGate>(
            {.door = {.objId = fence, .animId = ani0305actmonsakuonidl, .when = lever, .done = lever},
             .collider = collider});
    };

    AddWork<FSCW_GimmickEnterEvent>();
    AddWork<FSCW_GimmickSister>(Side::L);
    AddWork<FSCW_GimmickSister>(Side::R);
    AddWork<FSCW_GimmickGate>();
    AddWork<FSCW_GimmickCenterMachine>();
    add_market_fence(scn_03_05_gre_mon_prf_03_05_act_mon_saku_L, scn_03_05_gre_mon_prf_03_05_col_mon_saku_L,
                     [] { return Progress()._MarketL.IsSetLever(); });
    add_market_fence(scn_03_05_gre_mon_prf_03_05_act_mon_saku_R, scn_03_05_gre_mon_prf_03_05_col_mon_saku_R,
                     [] { return Progress()._MarketR.IsSetLever(); });
    AddWork<FSCW_GimickLeverCommonCtrl>({.leverObjID = scn_03_05_gre_mon_prf_03_05_act_mar_r_lever_grp,
                                         .doorObjID = scn_03_05_gre_mon_prf_03_05_act_mon_saku_C,
                                         .leverAnim = ani0305actmarrleveron,
                                         .doorAnim = ani0305actmonsakucon,
                                         .leverSound = snd1000selevmove,
                                         .doorSound = snd0305semovsaku,
                                         .colliderId = scn_03_05_gre_mon_prf_03_05_col_mon_saku_C,
                                         .done = Progress()._Gate.isOpenAlterFence});
    AddWork<FSCW_GimmickPotItem>(
        {scn_03_05_gre_mon_prf_03_05_act_sar_vase_itm, eItemID::Grn_ELEPARTS_RB, Progress()._Gate.isGetPartsRB});
    AddWork<FSCW_GimmickPotSnake>({scn_03_05_gre_mon_prf_03_05_act_sar_vase_snk,
                                   scn_03_05_gre_mon_prf_03_05_obj_snk_pot_ani,
                                   scn_03_05_gre_mon_prf_03_05_obj_snk_pot});
    AddWork<FSCW_GimmickGateLever>(Side::L);
    AddWork<FSCW_GimmickGateLever>(Side::R);
}

void FldStgFloatingCtrl_Gate::_LocalLoadedAfterSetting() {
    for (const Side side : {Side::R, Side::L}) {
        if (auto* sister = scr_CharaHmnGrnControl::HierTemplateInitSetting(ObjectOfSister(side))) {
            sister->SetMoveCtrlMode(scr_CharaBaseControl::eMoveCtrlMode::Scarecrow);
            RegistHumanControlTemplate(sister, true);
        }
    }
}

}  // namespace FldStg::Green::Gate
