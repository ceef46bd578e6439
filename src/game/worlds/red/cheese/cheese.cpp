#include "game/worlds/red/cheese/cheese.h"

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/items/item_inventory_manager.h"
#include "game/worlds/red/cheese/five_mice.h"
#include "game/worlds/red/common/red_works.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red::Cheese {

namespace {

using namespace kvatRsrc::Names;
using Mice = FldStgProgressCtrl_Cheese::eSTATE_MOUSE;
using Box = FldStgProgressCtrl_Cheese::eSTATE_BOX;

constexpr TimelineID kBoardMoves = scn_03_02_red_che_tl_03_02_que_che_06_08_board;
constexpr ObjectID kClerk = scn_03_02_red_che_prf_03_02_obj_brd_stf_B;

FldStgProgressCtrl_Cheese& Shop() {
    return Progress()._Cheese;
}

Milestone Reached(Mice state) {
    return {Shop().m_stateMouse, state};
}

// The mice open their shop once the girl has the first piece of the door.
class FSCW_GimickFirstInEvent final : public FSCW_CommonFirstInEvent {
public:
    explicit FSCW_GimickFirstInEvent(FldStgFloatingControl* area)
        : FSCW_CommonFirstInEvent(area, {.tlId = kBoardMoves,
                                         .when = [] { return Progress()._Tomato.IsGetPiece(); },
                                         .done = Reached(Mice::Finish1stEvt)}) {}

private:
    Task<> Perform() override {
        co_await WaitForEvent();
        co_await Play(m_tlId());
    }
};

// It stands before the blueprint, then aside, and is gone when the stairs are there.
class NoticeBoard final : public GimickZoomCommonCtrl {
public:
    explicit NoticeBoard(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {scn_03_02_red_che_prf_03_02_act_board, Zoom::eZoomContentID::stRed_6_1}) {}

private:
    void Initialize() override { Update(); }
    void Update() override {
        if (Shop().IsMoveBoard()) {
            SetShown(scn_03_02_red_che_prf_03_02_col_board_A, false);
            SetShown(scn_03_02_red_che_prf_03_02_col_board_B, !Shop().IsFinishedBlockCarriage());
        }
        m_targetObj()->_SetActionIconActive(!Shop().IsFinishedBlockCarriage(), false);
    }
};

class FSCW_GimickMouseBluePrintCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickMouseBluePrintCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_02_red_che_prf_03_02_bg_map_poster,
                                      .zoomContentID = Zoom::eZoomContentID::stRed_6_2,
                                      .clearTL = scn_03_02_red_che_tl_03_02_que_che_06_04_seiretu,
                                      .clearTL_StartType = eSTART_TYPE::NORMAL,
                                      .skipTL = kBoardMoves,
                                      .when = Reached(Mice::Finish1stEvt),
                                      .done = Reached(Mice::FinishBluePrint)}) {}

private:
    void ActionTouchPoint() override { PlaySound(snd0302sechepzlopen); }
};

// The screw at the top of the stairs lets the last step down.
class FSCW_GimickStepCtrl final : public FSCW_CommonPlayTimeline {
public:
    explicit FSCW_GimickStepCtrl(FldStgFloatingControl* area)
        : FSCW_CommonPlayTimeline(area, {.objId = scn_03_02_red_che_prf_03_02_act_step_icon,
                                         .tlId = scn_03_02_red_che_tl_03_02_que_che_06_09_stairs,
                                         .when = Reached(Mice::FinishBlockCarriage),
                                         .done = Shop().m_isOpenStep}) {}

private:
    static constexpr ObjectID kWall = scn_03_02_red_che_prf_03_02_col_che_step;

    void InitializeSetting() override {
        SetShown(scn_03_02_red_che_prf_03_02_act_step_icon, true);
        FSCW_CommonPlayTimeline::InitializeSetting();
    }
    void ShowAsDone() override {
        FSCW_CommonPlayTimeline::ShowAsDone();
        SetShown(kWall, false);
    }
    void SetClear() override {
        FSCW_CommonPlayTimeline::SetClear();
        SetShown(kWall, false);
    }
};

// The first mouse's thanks.
class FSCW_GimickCheeseGetCtrl final : public TouchGimmick {
public:
    explicit FSCW_GimickCheeseGetCtrl(FldStgFloatingControl* area)
        : TouchGimmick(area, {.objId = scn_03_02_red_che_prf_03_02_obj_che_mouA,
                              .when = Reached(Mice::FinishBlockCarriage),
                              .done = Reached(Mice::Solved)}) {}

private:
    static constexpr TimelineID kHandOver = scn_03_02_red_che_tl_03_02_que_che_06_11_get_cheese;

    void ShowAsDone() override { Restore(kHandOver, scn_03_02_red_che_tl_03_02_que_che_06_07_clear); }
    Task<> Perform() override {
        co_await Play(kHandOver);
        Item::ItemInventoryManager::RequestItemAdd(eItemID::Red_CHEESE);
        NoteAsDone();
        co_await WaitForItemBar();
    }
};

// He won't get up. Once his master has asked for him, the haze over him is the thing to touch.
class GimickSlackingOffClerkCtrl final : public FSCW_CommonPlayTimeline {
public:
    explicit GimickSlackingOffClerkCtrl(FldStgFloatingControl* area)
        : FSCW_CommonPlayTimeline(
              area, {.objId = kClerk, .tlId = scn_03_02_red_che_tl_03_02_que_che_08_02_stfB_ngt, .isReUse = true}) {}

private:
    void _LocalStartUpSetting() override {
        if (Progress()._Bread.IsTalkedMasterCat()) {
            m_obj()->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        }
    }
};

// The switch machine's button, on which he has slept.
class GimickAcquirePad final : public FSCW_CommonGetItem {
public:
    explicit GimickAcquirePad(FldStgFloatingControl* area)
        : FSCW_CommonGetItem(area, {.objId = scn_03_02_red_che_prf_03_02_obj_che_pad,
                                    .itemId = eItemID::Red_BTN_PAD,
                                    .when = Progress()._Bread.IsWakeUpStaffB,
                                    .done = Shop().m_isGetBtn,
                                    .vanishesAt = eCharaActionEventCODE::ItemGetPickUpPoint}) {}

private:
    void _LocalStartUpSetting() override {
        if (Progress()._Bread.IsWakeUpStaffB) {
            object().SetActive(true);
        }
        FSCW_CommonGetItem::_LocalStartUpSetting();
    }
};

}  // namespace

FldStgFloatingCtrl_Cheese::FldStgFloatingCtrl_Cheese(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingCtrl_CommonRed(map, row) {
    m_LoadScnID = scn0302redche;
    m_AreaPointParamsList = {
        {scn_03_02_red_che_prf_03_02_che_ApStart_Girl_A, scn_03_02_red_che_prf_03_02_che_ApStart_Cat_A,
         scn_03_02_red_che_prf_03_02_che_ApWarp_A, eFloatingID::Bread, eAreaPointID::A},
        {scn_03_02_red_che_prf_03_02_che_ApStart_Girl_B, scn_03_02_red_che_prf_03_02_che_ApStart_Cat_B,
         scn_03_02_red_che_prf_03_02_che_ApWarp_B, eFloatingID::Ad01, eAreaPointID::B},
    };
    m_ZoomNazotokiList = {eZoomContentID::stRed_6_1, eZoomContentID::stRed_6_2};
}

void FldStgFloatingCtrl_Cheese::_LocalSettingBeforeResourceLoad() {
    ReqAddLoadResource({snd0302sechepzlopen, snd1000semoucry});
    AddWork<FSCW_GimickFirstInEvent>();
    AddWork<NoticeBoard>();
    AddWork<FSCW_GimickMouseBluePrintCtrl>();
    AddWork<FSCW_GimickMouseFiveCtrl>();
    AddWork<FSCW_GimickFoodBoxCommonCtrl>({.boxObjID = scn_03_02_red_che_prf_03_02_que_sbox,
                                           .itemObjID = scn_03_02_red_che_prf_03_02_que_sbox_item,
                                           .tlID = scn_03_02_red_che_tl_03_02_que_che_06_10_box_open,
                                           .itemID = eItemID::Red_PIECE_B,
                                           .when = Reached(Mice::FinishBlockCarriage),
                                           .opened = {Shop().m_stateBox, Box::OpenBox},
                                           .taken = {Shop().m_stateBox, Box::Solved}});
    AddWork<FSCW_GimickStepCtrl>();
    AddWork<FSCW_GimickCheeseGetCtrl>();
    AddWork<GimickMoyaEatCtrl_Common>({.targetObjectId = scn_03_02_red_che_prf_03_02_obj_moy_che,
                                       .moyaTl = scn_03_02_red_che_tl_03_02_que_che_07_01_moya,
                                       .done = Shop().m_isEatMoya});
    AddWork<GimickSlackingOffClerkCtrl>();
    AddWork<GimickMoyaEatCtrl_SlackingOff>({.clerk = kClerk,
                                            .snore = scn_03_02_red_che_prf_03_02_se_zzz,
                                            .haze = scn_03_02_red_che_prf_03_02_obj_brd_moy,
                                            .moyaTl = scn_03_02_red_che_tl_03_02_que_che_09_01_moya_stfB,
                                            .done = Progress()._Bread.IsWakeUpStaffB});
    AddWork<GimickAcquirePad>();
}

}  // namespace FldStg::Red::Cheese
