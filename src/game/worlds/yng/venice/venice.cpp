#include "game/worlds/yng/venice/venice.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/works/cats/ropes.h"
#include "game/works/machines/lever.h"
#include "game/works/requests/request.h"
#include "game/worlds/yng/common/arrival_event.h"
#include "game/worlds/yng/common/bridges.h"
#include "game/worlds/yng/yng_area.h"

namespace FldStg::Yng::Venice {

namespace {

constexpr BridgeColour kBridges[] = {
    {.kind = BridgeKind::Red,
     .blocker = scn_03_28_yng_ven_prf_03_28_col_ven_brg_D,
     .up = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_brg_D_up,
     .down = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_brg_D_dwn,
     .pressed = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_swh_D_0,
     .released = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_swh_D_1},
    {.kind = BridgeKind::Blu,
     .blocker = scn_03_28_yng_ven_prf_03_28_col_ven_brg_E,
     .up = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_brg_E_up,
     .down = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_brg_E_dwn,
     .pressed = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_swh_E_0,
     .released = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_swh_E_1},
    {.kind = BridgeKind::Gre,
     .blocker = scn_03_28_yng_ven_prf_03_28_col_ven_brg_F,
     .up = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_brgF_up,
     .down = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_brdF_dwn,
     .pressed = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_swhF_0,
     .released = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_swhF_1},
};

constexpr BridgeButton kButtons[] = {
    {BridgeKind::Red, scn_03_28_yng_ven_prf_03_28_act_ven_swh_D_1, scn_03_28_yng_ven_prf_03_28_col_ven_swi_D_1},
    {BridgeKind::Red, scn_03_28_yng_ven_prf_03_28_act_ven_swh_D_2, scn_03_28_yng_ven_prf_03_28_col_ven_swi_D_2},
    {BridgeKind::Red, scn_03_28_yng_ven_prf_03_28_act_ven_swh_D_3, scn_03_28_yng_ven_prf_03_28_col_ven_swi_D_3},
    {BridgeKind::Red, scn_03_28_yng_ven_prf_03_28_act_ven_swh_D_4, scn_03_28_yng_ven_prf_03_28_col_ven_swi_D_4},
    {BridgeKind::Red, scn_03_28_yng_ven_prf_03_28_act_ven_swh_D_6, scn_03_28_yng_ven_prf_03_28_col_ven_swi_D_6},
    {BridgeKind::Blu, scn_03_28_yng_ven_prf_03_28_act_ven_swh_E_1, scn_03_28_yng_ven_prf_03_28_col_ven_swi_E_1},
    {BridgeKind::Blu, scn_03_28_yng_ven_prf_03_28_act_ven_swh_E_2, scn_03_28_yng_ven_prf_03_28_col_ven_swi_E_2},
    {BridgeKind::Blu, scn_03_28_yng_ven_prf_03_28_act_ven_swh_E_4, scn_03_28_yng_ven_prf_03_28_col_ven_swi_E_4},
    {BridgeKind::Gre, scn_03_28_yng_ven_prf_03_28_act_ven_swh_F_1, scn_03_28_yng_ven_prf_03_28_col_ven_swi_F_1},
    {BridgeKind::Gre, scn_03_28_yng_ven_prf_03_28_act_ven_swh_F_2, scn_03_28_yng_ven_prf_03_28_col_ven_swi_F_2},
};

bool IsArrivingFromItsuku() {
    return IsArrivingAt(eFloatingID::Venice, Point::B) || IsArrivingAt(eFloatingID::Venice, Point::C);
}

// The handle that she fits in the close-up is seen on the sluice afterwards.
class FSCW_GimickSluiceGateCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickSluiceGateCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_28_yng_ven_prf_03_28_act_ven_Wgate,
                                      .zoomContentID = stYng_2,
                                      .clearTL = scn_03_28_yng_ven_tl_03_28_que_ven_03_03_opn_sluice,
                                      .done = Progress()._Venice.isClearSluiceGate}) {}

private:
    void Initialize() override { ShowHandle(); }
    void CloseZoomEvent() override { ShowHandle(); }
    void ClearZoomEvent() override { ShowHandle(); }

    static void ShowHandle() {
        SetShown(scn_03_28_yng_ven_prf_03_28_act_ven_handl, Progress()._Venice.isSetSluiceGateHandle);
    }
};

class FSCW_GimickTeleScopeCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickTeleScopeCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {scn_03_28_yng_ven_prf_03_28_act_ven_telescope, stYng_1}) {}

private:
    void CloseZoomEvent() override { Progress()._Venice.isOpenTeleScope = true; }
};

// With oars the gondolier rows to where his boat is a bridge.
class FSCW_GimickGondolaCtrl final : public GimickRequest {
public:
    explicit FSCW_GimickGondolaCtrl(FldStgFloatingControl* area)
        : GimickRequest(area, {.targetObjectID = scn_03_28_yng_ven_prf_03_28_act_ven_gndl_set,
                               .eItemIDs = {eItemID::Yng_Oar},
                               .clearTlID = scn_03_28_yng_ven_tl_03_28_que_ven_07_01_mov_gondola,
                               .done = Progress()._Venice.isMoveGondola}) {}

private:
    void InitializeSetting() override {
        GimickRequest::InitializeSetting();
        SetBlocker();
    }
    void SetClear() override {
        GimickRequest::SetClear();
        SetBlocker();
    }

    void SetBlocker() { SetShown(scn_03_28_yng_ven_prf_03_28_col_ven_gndl, !CheckClear()); }
};

}  // namespace

FldStgFloating_Venice::FldStgFloating_Venice(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0328yngven;
    m_AreaPointParamsList = {
        Way(scn_03_28_yng_ven_prf_03_28_ApStart_Girl_C, scn_03_28_yng_ven_prf_03_28_ApWarp_ven_C, eFloatingID::Paris,
            Point::B),
        Way(scn_03_28_yng_ven_prf_03_28_ApStart_Girl_A, scn_03_28_yng_ven_prf_03_28_ApWarp_ven_A, eFloatingID::Itsuku,
            Point::A),
        Way(scn_03_28_yng_ven_prf_03_28_ApStart_Girl_B, scn_03_28_yng_ven_prf_03_28_ApWarp_ven_B, eFloatingID::Itsuku,
            Point::B),
        Way(scn_03_28_yng_ven_prf_03_28_ApStart_Girl_D, kNoObject, eFloatingID::UnderWater, Point::B),
    };
    m_ZoomNazotokiList = {stYng_1, stYng_2};
    AddAmbience(snd0328envven00);
}

void FldStgFloating_Venice::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Venice& venice = Progress()._Venice;
    AddWork<GimickRopeInDownCommonCtrl>({.targetObjectID = scn_03_28_yng_ven_prf_03_28_act_ven_ika,
                                         .targetTlID = scn_03_28_yng_ven_tl_03_28_que_ven_00_00_ika_B_div,
                                         .targetFloatingID = eFloatingID::UnderWater,
                                         .targetApPointID = Point::B,
                                         .fadeObjectID = scn_03_28_yng_ven_prf_10_00_com_pnl_fade});
    auto* bridges = AddWork<FSCW_GimickBridge>(kBridges, Saved()._Venice._BridgeKind);
    for (const BridgeButton& button : kButtons) {
        AddWork<FSCW_GimickBridgeButton>(bridges, button);
    }
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_28_yng_ven_prf_03_28_obj_hdl_slu,
                                 .itemId = eItemID::Yng_GateHandle,
                                 .done = venice.isGetSluiceHandle});
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_28_yng_ven_prf_03_28_obj_lvr_slu,
                                 .itemId = eItemID::Yng_GateLever,
                                 .done = venice.isGetSluiceLever});
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_28_yng_ven_prf_03_28_act_ven_swi_lvr,
                                 .itemId = eItemID::Yng_Lever,
                                 .done = venice.isGetSwitchLever});
    AddWork<FSCW_GimickSluiceGateCtrl>();
    AddWork<FSCW_GimickTeleScopeCtrl>();
    AddWork<FSCW_GimickLeverCommonCtrl>({.leverObjID = scn_03_28_yng_ven_prf_03_28_act_ven_lever,
                                         .doorObjID = scn_03_28_yng_ven_prf_03_28_act_ven_gate,
                                         .leverAnim = ani0328actvenleveron,
                                         .doorAnim = ani0328actvengateopen,
                                         .leverSound = snd0328selvr1,
                                         .doorSound = snd0328sedor1,
                                         .done = Saved()._Venice._IsOnLever});
    AddWork<FSCW_CommonGetPiece>(
        {.objId = scn_03_28_yng_ven_prf_03_28_obj_pce_A, .itemId = eItemID::Yng_PIECE_A, .done = venice.isGetPieceA});
    AddWork<ArrivalEvent>({.tlId = scn_03_28_yng_ven_tl_03_28_que_ven_03_01_event_0,
                           .secondTlId = scn_03_28_yng_ven_tl_03_28_que_ven_03_01_event_1,
                           .when = [] { return IsArrivingFromItsuku(); },
                           .done = venice.isFirstEvent});
    AddWork<FSCW_GimickGondolaCtrl>();
}

void FldStgFloating_Venice::_LocalLoadedAfterSetting() {
    const bool starts_here = map().m_ChgReqApPointId() == Point::NONE;
    m_isReplay =
        starts_here && Saved()._Venice._BridgeKind != BridgeKind::Red && Saved()._Itsuku._BridgeKind != BridgeKind::Yel;
}

// With these bridges a play that is resumed here doesn't begin on the outer quays, but by the second way to Itsuku.
void FldStgFloating_Venice::_LocalStartUpSetting() {
    if (std::exchange(m_isReplay, false) && (m_StartInApPointId() == Point::B || m_StartInApPointId() == Point::D)) {
        PutGirlAt(*this, scn_03_28_yng_ven_prf_03_28_ApStart_Girl_B);
    }
}

}  // namespace FldStg::Yng::Venice
