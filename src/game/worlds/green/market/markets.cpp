#include "game/worlds/green/market/markets.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/worlds/green/common/town_works.h"
#include "game/worlds/green/green_map_control.h"
#include "game/worlds/green/market/cacti.h"

namespace FldStg::Green::Market {

using namespace kvatRsrc::Names;
using Power = NotedMagicCircle::eACTIVESTATE;

struct FldStgFloatingCtrl_Market::Things {
    ObjectID part;
    eItemID partItem;
    ObjectID lever;
    TimelineID leverTimeline;
    ObjectID tarp;
    TimelineID tarpTimeline;
    ObjectID piece;
    eItemID pieceItem;
    ObjectID pieceCollider;
    eAdsBoxID giftBox;
    ObjectID giftBoxObject;
};

template <class State>
void FldStgFloatingCtrl_Market::AddWorksAfterTheCircle(const Things& things, State& state) {
    AddWork<FSCW_CommonGetItem>({.objId = things.part, .itemId = things.partItem, .done = {state, State::GetParts}});
    AddWork<FSCW_CommonPlayTimeline>({.objId = things.lever,
                                      .tlId = things.leverTimeline,
                                      .when = {state, State::GetParts},
                                      .done = {state, State::SetLever}});
    AddWork<FSCW_CommonPlayTimeline>({.objId = things.tarp, .tlId = things.tarpTimeline, .isReUse = true});
    AddWork<FSCW_CommonGetPiece>({.objId = things.piece,
                                  .itemId = things.pieceItem,
                                  .colliderId = things.pieceCollider,
                                  .when = {state, State::SetLever},
                                  .done = {state, State::GetPiece}});
    m_adsBox = AddWork<AdsBoxFldStgCtrlWork>(things.giftBox, things.giftBoxObject);
}

// --- On the left

FldStgFloatingCtrl_MarketL::FldStgFloatingCtrl_MarketL(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_Market(map, row) {
    m_LoadScnID = scn0305gremarl;
    m_AreaPointParamsList = {
        {scn_03_05_gre_mar_l_prf_03_05_ApStart_Girl_A, scn_03_05_gre_mar_l_prf_03_05_ApStart_Cat_A,
         scn_03_05_gre_mar_l_prf_03_05_ApWarp_mar_l_A, eFloatingID::WallPaint, eAreaPointID::B},
        {scn_03_05_gre_mar_l_prf_03_05_ApStart_Girl_B, scn_03_05_gre_mar_l_prf_03_05_ApStart_Cat_B,
         scn_03_05_gre_mar_l_prf_03_05_ApWarp_mar_l_B, eFloatingID::Gate, eAreaPointID::D},
    };
}

void FldStgFloatingCtrl_MarketL::_LocalSettingBeforeResourceLoad() {
    using State = FldStgProgressCtrl_MarketL::StageState;
    State& state = Progress()._MarketL.stageState;
    AddWork<FSCW_CommonFirstInEvent>(
        {.tlId = scn_03_05_gre_mar_l_tl_03_05_que_mar_l_11_01_event, .done = {state, State::FinishFirstEvent}});
    AddWork<CactusOnTheCircle>();
    AddWork<NotedMagicCircle>(NotedMagicCircle::Setup{.objId = scn_03_05_gre_mar_l_prf_03_05_act_mag_D,
                                                      .tlId = scn_03_05_gre_mar_l_tl_03_05_que_mar_l_12_00_mag_D,
                                                      .active = Power::ICONOFF,
                                                      .when = Progress()._MarketL.isUseMagicCircle},
                              Milestone(state, State::UseMagicCircle));
    AddWorksAfterTheCircle({.part = scn_03_05_gre_mar_l_prf_03_05_obj_ele_LB_str,
                            .partItem = eItemID::Grn_ELEPARTS_LB,
                            .lever = scn_03_05_gre_mar_l_prf_03_05_act_mar_l_lever,
                            .leverTimeline = scn_03_05_gre_mar_l_tl_03_05_que_mar_l_12_02_lever,
                            .tarp = scn_03_05_gre_mar_l_prf_03_05_act_mar_l_tarp,
                            .tarpTimeline = scn_03_05_gre_mar_l_tl_03_05_que_mar_l_12_03_tarp,
                            .piece = scn_03_05_gre_mar_l_prf_03_05_obj_pce_B,
                            .pieceItem = eItemID::Grn_PIECE_B,
                            .pieceCollider = scn_03_05_gre_mar_l_prf_03_05_col_mar_l_saku,
                            .giftBox = eAdsBoxID::_4,
                            .giftBoxObject = scn_03_05_gre_mar_l_prf_03_00_act_cm_tbox},
                           state);
}

// --- On the right

FldStgFloatingCtrl_MarketR::FldStgFloatingCtrl_MarketR(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_Market(map, row) {
    m_LoadScnID = scn0305gremarr;
    m_AreaPointParamsList = {
        {scn_03_05_gre_mar_r_prf_03_05_ApStart_Girl_A, scn_03_05_gre_mar_r_prf_03_05_ApStart_Cat_A,
         scn_03_05_gre_mar_r_prf_03_05_ApWarp_mar_r_A, eFloatingID::Monkey, eAreaPointID::B},
        {scn_03_05_gre_mar_r_prf_03_05_ApStart_Girl_B, scn_03_05_gre_mar_r_prf_03_05_ApStart_Cat_B,
         scn_03_05_gre_mar_r_prf_03_05_ApWarp_mar_r_B, eFloatingID::Gate, eAreaPointID::C},
    };
}

void FldStgFloatingCtrl_MarketR::_LocalSettingBeforeResourceLoad() {
    using State = FldStgProgressCtrl_MarketR::StageState;
    State& state = Progress()._MarketR.stageState;
    AddWork<FSCW_CommonFirstInEvent>(
        {.tlId = scn_03_05_gre_mar_r_tl_03_05_que_mar_r_22_01_event, .done = {state, State::FinishFirstEvent}});
    AddWork<FSCW_GimmickPlantCarriage>();
    AddWork<NotedMagicCircle>(NotedMagicCircle::Setup{.objId = scn_03_05_gre_mar_r_prf_03_05_act_mag_G,
                                                      .tlId = scn_03_05_gre_mar_r_tl_03_05_que_mar_r_23_00_mag_G,
                                                      .active = Power::POWEROFF,
                                                      .when = {state, State::SetPlant}},
                              Milestone(state, State::UseMagicCircle));
    AddWorksAfterTheCircle({.part = scn_03_05_gre_mar_r_prf_03_05_obj_ele_RC_tri_02,
                            .partItem = eItemID::Grn_ELEPARTS_RC,
                            .lever = scn_03_05_gre_mar_r_prf_03_05_act_mar_r_lever,
                            .leverTimeline = scn_03_05_gre_mar_r_tl_03_05_que_mar_r_23_02_lever,
                            .tarp = scn_03_05_gre_mar_r_prf_03_05_act_mar_r_tarp,
                            .tarpTimeline = scn_03_05_gre_mar_r_tl_03_05_que_mar_r_23_03_tarp,
                            .piece = scn_03_05_gre_mar_r_prf_03_05_obj_pce_C,
                            .pieceItem = eItemID::Grn_PIECE_C,
                            .pieceCollider = scn_03_05_gre_mar_r_prf_03_05_col_mar_r_saku,
                            .giftBox = eAdsBoxID::_2,
                            .giftBoxObject = scn_03_05_gre_mar_r_prf_03_00_act_cm_tbox},
                           state);
}

}  // namespace FldStg::Green::Market
