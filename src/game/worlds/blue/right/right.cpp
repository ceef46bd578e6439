#include "game/worlds/blue/right/right.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/worlds/blue/blue_records.h"
#include "game/worlds/blue/common/sonar_point.h"
#include "game/worlds/blue/ship/elevator.h"
#include "game/worlds/blue/ship/lever_machine.h"
#include "game/worlds/blue/ship/transfer_machine.h"

namespace FldStg::Blue::Right {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;

FldStgFloating_Right::FldStgFloating_Right(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_UFO(map, row) {
    m_LoadScnID = scn0326blurgh;
    m_AreaPointParamsList = {
        {scn_03_26_blu_rgh_prf_03_26_ApStart_Girl_A, scn_03_26_blu_rgh_prf_03_26_ApStart_Cat_A,
         scn_03_26_blu_rgh_prf_03_26_ApWarp_rgh_A, eFloatingID::Central, eAreaPointID::C},
        {scn_03_26_blu_rgh_prf_03_26_ApStart_Girl_B, scn_03_26_blu_rgh_prf_03_26_ApStart_Cat_B,
         scn_03_26_blu_rgh_prf_03_26_ApWarp_rgh_B, eFloatingID::Left, eAreaPointID::B},
        {scn_03_26_blu_rgh_prf_03_26_ApStart_Girl_C, scn_03_26_blu_rgh_prf_03_26_ApStart_Cat_C,
         scn_03_26_blu_rgh_prf_03_26_ApWarp_rgh_C, eFloatingID::Left, eAreaPointID::C},
        {scn_03_26_blu_rgh_prf_03_26_act_rgh_tensou_loc_A, scn_03_26_blu_rgh_prf_03_26_act_rgh_tensou_loc_A, kNoObject,
         eFloatingID::RightB1, eAreaPointID::D},
    };
    m_ZoomNazotokiList = {stBlue_1_3, stBlue_3_9, stBlue_3_10, stBlue_3_11};
}

void FldStgFloating_Right::AddWorks() {
    FldStgProgressCtrl_Right& right = RightRecord();
    AddSonarPoints();
    AddSecretPassage(scn_03_26_blu_rgh_prf_03_26_act_rgh_door_1f, right.isOpen1F);
    AddSecretPassage(scn_03_26_blu_rgh_prf_03_26_act_rgh_door_2f, right.isOpen2F);
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_26_blu_rgh_prf_03_26_obj_lev_B_rgh,
                                 .itemId = eItemID::Blu_LEVER_B,
                                 .done = right.isGetLeverB});
    AddWork<GimickTransferMachineCommonCtrl>(eMachineKind::Right1F);
    AddWork<GimickTransferMachineCommonCtrl>(eMachineKind::Right2F);
    AddWork<GimickTransferMachineCommonCtrl>(eMachineKind::Right3F);
    AddElevator();
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_2, scn_03_26_blu_rgh_prf_03_00_act_cm_tbox_2f);
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_3, scn_03_26_blu_rgh_prf_03_00_act_cm_tbox_3f);
}

void FldStgFloating_Right::AddSonarPoints() {
    constexpr ObjectID kLatch = scn_03_26_blu_rgh_prf_03_26_act_rgh_latch_2f;
    FldStgProgressCtrl_Right& right = RightRecord();
    AddWork<FldStgSonarPointCommon>({.panel = scn_03_26_blu_rgh_prf_03_26_act_rgh_sonar_A,
                                     .waves = scn_03_26_blu_rgh_prf_03_26_eff_sonar_A,
                                     .sonarTL = scn_03_26_blu_rgh_tl_03_26_que_rgh_00_00_snr_1F,
                                     .spots = {{.object = scn_03_26_blu_rgh_prf_03_26_act_rgh_btn_1f,
                                                .cover = scn_03_26_blu_rgh_prf_03_26_act_rgh_lid_1f,
                                                .sound = snd0302sebgrjdgpnldown,
                                                .found = right.isFindLever1F,
                                                .openTL = scn_03_26_blu_rgh_tl_03_26_que_rgh_00_00_opndor_1F,
                                                .opened = right.isOpen1F}}});
    AddWork<FldStgSonarPointCommon>(
        {.panel = scn_03_26_blu_rgh_prf_03_26_act_rgh_sonar_B,
         .waves = scn_03_26_blu_rgh_prf_03_26_eff_sonar_B,
         .sonarTL = scn_03_26_blu_rgh_tl_03_26_que_rgh_00_00_snr_2F,
         .spots = {{.object = scn_03_26_blu_rgh_prf_03_26_act_rgh_btn_2f,
                    .cover = scn_03_26_blu_rgh_prf_03_26_act_rgh_lid_2f,
                    .sound = snd0302sebgrjdgpnldown,
                    .found = right.isFindDoor2F,
                    .openTL = scn_03_26_blu_rgh_tl_03_26_que_rgh_00_00_opndor_2F,
                    .opened = right.isOpen2F},
                   {.object = kLatch, .cover = kLatch, .sound = snd0305seeleprtfit, .found = right.isFindLever2F}}});
}

void FldStgFloating_Right::AddElevator() {
    constexpr ObjectID kMachine = scn_03_26_blu_rgh_prf_03_26_act_rgh_lever_org;
    FldStgProgressCtrl_Right& right = RightRecord();
    AddWork<FSCW_GimickElevatorCommonCtrl>({.m_leverID = kMachine,
                                            .m_elevatorID = scn_03_26_blu_rgh_prf_03_26_act_rgh_plf,
                                            .m_upColID = scn_03_26_blu_rgh_prf_03_26_col_rgh_plf_up,
                                            .m_downColID = scn_03_26_blu_rgh_prf_03_26_col_rgh_plf_dn,
                                            .m_upAnim = ani0326actrghplfup,
                                            .m_downAnim = ani0326actrghplfdown,
                                            .place = &Saved()._Right._ElvatorPos,
                                            .when = right.isClearLever});
    AddWork<FSCW_GimickLeverMachine>({.kind = eLeverMachine::Right2F,
                                      .machine = kMachine,
                                      .closeUp = stBlue_1_3,
                                      .handles = {scn_03_26_blu_rgh_prf_03_26_act_rgh_lever_pnk_hdl_2f,
                                                  scn_03_26_blu_rgh_prf_03_26_act_rgh_lever_org_hdl_2f,
                                                  scn_03_26_blu_rgh_prf_03_26_act_rgh_lever_gre_hdl_2f},
                                      .when = right.isFindLever2F,
                                      .done = right.isClearLever});
}

}  // namespace FldStg::Blue::Right
