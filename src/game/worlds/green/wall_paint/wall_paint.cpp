#include "game/worlds/green/wall_paint/wall_paint.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/works/machines/doorway.h"
#include "game/worlds/green/common/town_works.h"
#include "game/worlds/green/green_map_control.h"

namespace FldStg::Green::WallPaint {

namespace {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using State = FldStgProgressCtrl_WallPaint::StageState;

constexpr DoorWayPrm kDoorways[] = {
    {scn_03_05_gre_hkg_prf_03_05_MoveSet_A, scn_03_05_gre_hkg_prf_03_05_MoveSet_C},
    {scn_03_05_gre_hkg_prf_03_05_MoveSet_B, scn_03_05_gre_hkg_prf_03_05_MoveSet_J},
    {scn_03_05_gre_hkg_prf_03_05_MoveSet_C, scn_03_05_gre_hkg_prf_03_05_MoveSet_A},
    {scn_03_05_gre_hkg_prf_03_05_MoveSet_D, scn_03_05_gre_hkg_prf_03_05_MoveSet_C},
    {scn_03_05_gre_hkg_prf_03_05_MoveSet_E, scn_03_05_gre_hkg_prf_03_05_MoveSet_H},
    {scn_03_05_gre_hkg_prf_03_05_MoveSet_F, scn_03_05_gre_hkg_prf_03_05_MoveSet_G},
    {scn_03_05_gre_hkg_prf_03_05_MoveSet_G, scn_03_05_gre_hkg_prf_03_05_MoveSet_C},
    {scn_03_05_gre_hkg_prf_03_05_MoveSet_H, scn_03_05_gre_hkg_prf_03_05_MoveSet_D},
    {scn_03_05_gre_hkg_prf_03_05_MoveSet_I, scn_03_05_gre_hkg_prf_03_05_MoveSet_H},
    {scn_03_05_gre_hkg_prf_03_05_MoveSet_J, scn_03_05_gre_hkg_prf_03_05_MoveSet_C},
};

}  // namespace

FldStgFloatingCtrl_WallPaint::FldStgFloatingCtrl_WallPaint(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_Outdoor(map, row) {
    m_LoadScnID = scn0305grehkg;
    m_AreaPointParamsList = {
        {scn_03_05_gre_hkg_prf_03_05_ApStart_Girl_A, scn_03_05_gre_hkg_prf_03_05_ApStart_Cat_A,
         scn_03_05_gre_hkg_prf_03_05_ApWarp_hkg_A, eFloatingID::Alter, eAreaPointID::C},
        {scn_03_05_gre_hkg_prf_03_05_ApStart_Girl_B, scn_03_05_gre_hkg_prf_03_05_ApStart_Cat_B,
         scn_03_05_gre_hkg_prf_03_05_ApWarp_hkg_B, eFloatingID::MarketL, eAreaPointID::A},
    };
    m_ZoomNazotokiList = {stGrn_9_1, stGrn_9_2, stGrn_10};
}

void FldStgFloatingCtrl_WallPaint::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_WallPaint& wall = Progress()._WallPaint;
    const Milestone machine_solved(wall.stageState, State::SucPawMachine);
    const auto add_bird_button = [this](ObjectID object, eItemID item, bool& taken) {
        AddWork<FSCW_CommonGetItem>({.objId = object, .itemId = item, .done = taken});
    };

    AddWork<FSCW_CommonFirstInEvent>(
        {.tlId = scn_03_05_gre_hkg_tl_03_05_que_hkg_06_01_event, .done = {wall.stageState, State::FirstEvent}});
    AddWork<FSCW_DoorWay>({kDoorways});
    add_bird_button(scn_03_05_gre_hkg_prf_03_05_obj_bird_A, eItemID::Grn_BIRDBTN_A, wall.isBirdBtnA);
    add_bird_button(scn_03_05_gre_hkg_prf_03_05_obj_bird_B, eItemID::Grn_BIRDBTN_B, wall.isBirdBtnB);
    add_bird_button(scn_03_05_gre_hkg_prf_03_05_obj_bird_C, eItemID::Grn_BIRDBTN_C, wall.isBirdBtnC);
    AddWork<FSCW_CommonMagicCircle2nd>(
        {scn_03_05_gre_hkg_prf_03_05_act_mag_B, scn_03_05_gre_hkg_tl_03_05_que_hkg_06_00_mag_B});
    AddWork<FSCW_CommonMagicCircle2nd>(
        {scn_03_05_gre_hkg_prf_03_05_act_mag_C, scn_03_05_gre_hkg_tl_03_05_que_hkg_06_00_mag_C});
    AddWork<FSCW_GimmickPotSnake>({scn_03_05_gre_hkg_prf_03_05_act_sar_vase_snk,
                                   scn_03_05_gre_hkg_prf_03_05_obj_snk_pot_ani,
                                   scn_03_05_gre_hkg_prf_03_05_obj_snk_pot_hkg});
    AddWork<FSCW_GimmickPotItem>({scn_03_05_gre_hkg_prf_03_05_act_sar_vase_itm, eItemID::Grn_MANGO, wall.isGetMango});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_05_gre_hkg_prf_03_05_act_hkg_nik,
                                   .zoomContentID = stGrn_10,
                                   .isRePlay = true,
                                   .done = machine_solved});
    AddWork<GimickZoomCommonCtrl>({.targetObjID = scn_03_05_gre_hkg_prf_03_05_act_hkg_tri,
                                   .zoomContentID = stGrn_9_2,
                                   .solved = {wall.birdStatueState, BirdStatueState::GetItem}});
    AddWork<GimickZoomCommonCtrl>({scn_03_05_gre_hkg_prf_03_05_act_hkg_thg, stGrn_9_1});
    AddWork<FSCW_GimmickOpenGate>(FSCW_GimmickOpenGate::PawDoor(scn_03_05_gre_hkg_prf_03_05_act_hkg_door,
                                                                scn_03_05_gre_hkg_prf_03_05_col_door, machine_solved,
                                                                {wall.stageState, State::OpenGate}));
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_3, scn_03_05_gre_hkg_prf_03_00_act_cm_tbox);
}

}  // namespace FldStg::Green::WallPaint
