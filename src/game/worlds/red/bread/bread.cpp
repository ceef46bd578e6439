#include "game/worlds/red/bread/bread.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/worlds/red/bread/bridge.h"
#include "game/worlds/red/bread/shop.h"
#include "game/worlds/red/common/red_works.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red::Bread {

using namespace kvatRsrc::Names;

FldStgFloatingCtrl_Bread::FldStgFloatingCtrl_Bread(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonRed(map, row) {
    m_LoadScnID = scn0302redbrd;
    m_AreaPointParamsList = {
        {scn_03_02_red_brd_prf_03_02_brb_ApStart_Girl_A, scn_03_02_red_brd_prf_03_02_brb_ApStart_Cat_A,
         scn_03_02_red_brd_prf_03_02_brb_ApWarp_A, eFloatingID::Cheese, eAreaPointID::A},
        {scn_03_02_red_brd_prf_03_02_brb_ApStart_Girl_B, scn_03_02_red_brd_prf_03_02_brb_ApStart_Cat_B,
         scn_03_02_red_brd_prf_03_02_brb_ApWarp_B, eFloatingID::Tomato, eAreaPointID::A},
        {scn_03_02_red_brd_prf_03_02_brb_ApStart_Girl_C, scn_03_02_red_brd_prf_03_02_brb_ApStart_Cat_C,
         scn_03_02_red_brd_prf_03_02_brb_ApWarp_C, eFloatingID::Burger, eAreaPointID::A},
        {scn_03_02_red_brd_prf_03_02_brb_ApStart_Girl_D, scn_03_02_red_brd_prf_03_02_brb_ApStart_Cat_D,
         scn_03_02_red_brd_prf_03_02_brb_ApWarp_D, eFloatingID::Lettuce, eAreaPointID::A},
    };
    m_ZoomNazotokiList = {eZoomContentID::stRed_11};
}

void FldStgFloatingCtrl_Bread::_LocalSettingBeforeResourceLoad() {
    using Record = FldStgProgressCtrl_Bread;
    Record& bread = Progress()._Bread;
    AddWork<GimickBreadStaffCtrl>();
    AddWork<FSCW_GimickBreadShopCtrl>();
    AddWork<FSCW_GimickBreadBridgeCtrl>();
    AddWork<FSCW_GimickFoodBoxCommonCtrl>({.boxObjID = scn_03_02_red_brd_prf_03_02_que_sbox,
                                           .itemObjID = scn_03_02_red_brd_prf_03_02_que_sbox_item,
                                           .tlID = scn_03_02_red_brd_tl_03_02_que_brd_12_01_box_open,
                                           .itemID = eItemID::Red_PIECE_C,
                                           .when = {bread.stageState, Record::StageState::AcrossBrige},
                                           .opened = {bread.foodBoxState, Record::FoodBoxState::BoxOpen},
                                           .taken = {bread.foodBoxState, Record::FoodBoxState::GetPiece}});

    // One points to the tomatoes, the next to the cheese.
    const Milestone has_first_piece = [] { return Progress()._Tomato.IsGetPiece(); };
    AddWork<FSCW_GimmickGuide>({.guide = scn_03_02_red_brd_prf_03_02_obj_com_mouG_brd_0, .until = has_first_piece});
    AddWork<FSCW_GimmickGuide>({.guide = scn_03_02_red_brd_prf_03_02_obj_com_mouG_brd_1,
                                .from = has_first_piece,
                                .until = [] { return Progress()._Cheese.IsMoveBoard(); }});
}

}  // namespace FldStg::Red::Bread
