#include "game/worlds/blue/right_b1/right_b1.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/cast/world_people.h"
#include "game/worlds/blue/blue_records.h"
#include "game/worlds/blue/common/sonar_point.h"
#include "game/worlds/blue/ship/transfer_machine.h"

namespace FldStg::Blue::RightB1 {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using State = FldStgProgressCtrl_RightB1::eState;

FldStgFloating_RightB1::FldStgFloating_RightB1(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_Basement(map, row) {
    m_LoadScnID = scn0326blurgb;
    m_AreaPointParamsList = {
        {scn_03_26_blu_rgb_prf_03_26_ApStart_Girl_A, scn_03_26_blu_rgb_prf_03_26_ApStart_Cat_A,
         scn_03_26_blu_rgb_prf_03_26_ApWarp_rgb_A, eFloatingID::Central, eAreaPointID::A},
        {scn_03_26_blu_rgb_prf_03_26_ApStart_Girl_B, scn_03_26_blu_rgb_prf_03_26_ApStart_Cat_B,
         scn_03_26_blu_rgb_prf_03_26_ApWarp_rgb_B, eFloatingID::LeftB1, eAreaPointID::B},
        {scn_03_26_blu_rgb_prf_03_26_act_rgb_tensou_loc, scn_03_26_blu_rgb_prf_03_26_act_rgb_tensou_loc, kNoObject,
         eFloatingID::Right, eAreaPointID::C},
    };
    m_ZoomNazotokiList = {stBlue_6, stBlue_3_8};
}

void FldStgFloating_RightB1::AddWorks() {
    constexpr ObjectID kAlien = scn_03_26_blu_rgb_prf_10_10_chr_ali;
    FldStgProgressCtrl_RightB1& record = RightB1Record();
    const Milestone drained{record.state, State::ClearValve};
    AddFlood({.alien = kAlien,
              .pose = scr_CharaAlianControl::eAcpAlianID::IdleAtft,
              .device = scn_03_26_blu_rgb_prf_03_26_act_rgb_souchi,
              .closeUp = stBlue_6,
              .drainTL = scn_03_26_blu_rgb_tl_03_26_que_rgb_08_01_water,
              .drained = drained,
              .visited = record._IsFirstVisit});
    _fscsGimickSonarCtrl =
        AddWork<FldStgSonarPointCommon>({.panel = scn_03_26_blu_rgb_prf_03_26_act_rgb_sonar,
                                         .waves = scn_03_26_blu_rgb_prf_03_26_eff_sonar,
                                         .sonarTL = scn_03_26_blu_rgb_tl_03_26_que_rgb_00_00_snr_B1F,
                                         .spots = {{.object = scn_03_26_blu_rgb_prf_03_26_act_rgb_btn,
                                                    .cover = scn_03_26_blu_rgb_prf_03_26_act_rgb_lid,
                                                    .sound = snd0302sebgrjdgpnldown,
                                                    .found = record.isFindOpenDoor,
                                                    .openTL = scn_03_26_blu_rgb_tl_03_26_que_rgb_00_00_opndor,
                                                    .opened = record.isOpenDoor}}});
    AddSecretPassage(scn_03_26_blu_rgb_prf_03_26_act_rgb_door, record.isOpenDoor);
    AddWork<GimickTransferMachineCommonCtrl>(eMachineKind::RightB1F);
    AddWork<FSCW_CommonPlayTimeline>(
        {.objId = kAlien, .tlId = scn_03_26_blu_rgb_tl_03_26_que_rgb_00_00_hello, .isReUse = true, .when = drained});
    AddWork<FSCW_CommonGetPiece>(
        {.objId = scn_03_26_blu_rgb_prf_03_26_obj_pce_B_rgb,
         .itemId = eItemID::Blu_PIECE_B,
         .done = {&IsPieceBTaken, [] { Milestone(RightB1Record().state, State::GetPieceB).Reach(); }}});
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_26_blu_rgb_prf_03_26_obj_lev_C_rgb,
                                 .itemId = eItemID::Blu_LEVER_C,
                                 .done = {record.state, State::GetLeverC}});
}

void FldStgFloating_RightB1::BeginToDrain() {
    FldStgFloatingCtrl_Basement::BeginToDrain();
    _fscsGimickSonarCtrl->CatLeave();
}

}  // namespace FldStg::Blue::RightB1
