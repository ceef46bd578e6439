#include "game/worlds/yng/itsuku/itsuku.h"

#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/works/cats/ropes.h"
#include "game/works/requests/big_speech_bubble_steps.h"
#include "game/worlds/yng/common/bridges.h"
#include "game/worlds/yng/common/rewards.h"
#include "game/worlds/yng/yng_area.h"

namespace FldStg::Yng::Itsuku {

namespace {

using Lantern = FldStgProgressCtrl_Itsuku::eKind;

constexpr BridgeColour kBridges[] = {
    {.kind = BridgeKind::Red,
     .blocker = scn_03_28_yng_itk_prf_03_28_col_itk_brg_A,
     .up = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_brd_A_up,
     .down = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_brd_A_dwn,
     .pressed = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_swh_A_0,
     .released = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_swh_A_1},
    {.kind = BridgeKind::Blu,
     .blocker = scn_03_28_yng_itk_prf_03_28_col_itk_brg_B,
     .up = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_brd_B_up,
     .down = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_brd_B_dwn,
     .pressed = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_swh_B_0,
     .released = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_swh_B_1},
    {.kind = BridgeKind::Yel,
     .blocker = scn_03_28_yng_itk_prf_03_28_col_itk_brg_C,
     .up = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_brd_C_up,
     .down = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_brd_C_dwn,
     .pressed = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_swh_C_0,
     .released = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_swh_C_1},
};

constexpr BridgeButton kButtons[] = {
    {BridgeKind::Red, scn_03_28_yng_itk_prf_03_28_act_itk_swh_A_1, scn_03_28_yng_itk_prf_03_28_col_itk_swi_A_1},
    {BridgeKind::Red, scn_03_28_yng_itk_prf_03_28_act_itk_swh_A_2, scn_03_28_yng_itk_prf_03_28_col_itk_swi_A_2},
    {BridgeKind::Blu, scn_03_28_yng_itk_prf_03_28_act_itk_swh_B, scn_03_28_yng_itk_prf_03_28_col_itk_swi_B},
    {BridgeKind::Yel, scn_03_28_yng_itk_prf_03_28_act_itk_swh_C, scn_03_28_yng_itk_prf_03_28_col_itk_swi_C},
};

constexpr struct StoneLantern {
    Lantern kind;
    ObjectID object;
    Zoom::eZoomContentID close_up;
} kStoneLanterns[] = {
    {Lantern::A, scn_03_28_yng_itk_prf_03_28_act_itk_lantern_A, stYng_4_A},
    {Lantern::B, scn_03_28_yng_itk_prf_03_28_act_itk_lantern_B, stYng_4_B},
    {Lantern::C, scn_03_28_yng_itk_prf_03_28_act_itk_lantern_C, stYng_4_C},
    {Lantern::D, scn_03_28_yng_itk_prf_03_28_act_itk_lantern_D, stYng_4_D},
    {Lantern::E, scn_03_28_yng_itk_prf_03_28_act_itk_lantern_E, stYng_4_E},
};

// A lever that lacks its handle: she thinks of it, puts it in, and then pulls.
class FSCW_GimickLeverCtrl final : public Gimmick {
public:
    using Gimmick::Gimmick;

private:
    static constexpr ObjectID kHandle = scn_03_28_yng_itk_prf_03_28_act_itk_handl;
    static constexpr TimelineID kGateOpens = scn_03_28_yng_itk_tl_03_28_que_itk_03_04_mov_lever;

    Task<> LoadAsync() override {
        ReqAddLoadResource(snd0305seeleopen);
        return {};
    }

    void InitializeSetting() override {
        m_lever = AddActionObject(scn_03_28_yng_itk_prf_03_28_act_itk_lever);
        m_thought.InitializeSetting(
            {.targetObject = m_lever.get(), .eItemIDs = {eItemID::Yng_Lever}, .owner = &girl().object()});
        SetShown(kHandle, m_record.isSetLever || m_record.isOnLever);
        if (m_record.isOnLever) {
            m_lever->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
            Restore(kGateOpens);
        }
    }

    void ControlUpdate() override {
        if (m_record.isOnLever) {
            return;
        }
        if (!m_record.isSetLever) {
            WaitForHandle();
        } else if (m_lever->_IsActionIconApproachCheck()) {
            RunEvent(&FSCW_GimickLeverCtrl::Pull);
        }
    }

    void WaitForHandle() {
        m_thought.BigSpeechBubbleUpdate();
        if (m_thought.IsEnd()) {
            SetShown(kHandle, true);
            PlaySound(snd0305seeleopen);
            m_record.isSetLever = true;
            m_lever->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
            _ReqFieldCtrlEventFinsh();
        }
    }

    Task<> Pull() {
        co_await Play(kGateOpens);
        m_record.isOnLever = true;
        m_lever->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    }

    FldStgProgressCtrl_Itsuku& m_record = Progress()._Itsuku;
    engine::Ref<FldStgActionObject> m_lever;
    GimickBigSpeechBubbleStepCtrl m_thought{this};
};

// The card appears at once, while the timeline plays.
class FSCW_GimickPaperLanternCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickPaperLanternCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_28_yng_itk_prf_03_28_act_itk_chou,
                                      .zoomContentID = stYng_5,
                                      .clearTL = scn_03_28_yng_itk_tl_03_28_que_itk_03_05_pop_card,
                                      .done = Progress()._Itsuku.isClearPaperLantern}) {}

private:
    void ClearZoomEvent() override { m_zoomClass.done.Reach(); }
};

// The closed padlock, which bars the way, gives way to an open one.
class FSCW_GimickLockCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickLockCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {.targetObjID = scn_03_28_yng_itk_prf_03_28_act_itk_lock,
                                      .zoomContentID = stYng_3,
                                      .done = Progress()._Itsuku.isUnlockPadLock}) {}

private:
    void Initialize() override { ShowLock(); }
    void ClearZoomEvent() override { ShowLock(); }

    void ShowLock() {
        SetShown(m_zoomClass.targetObjID, !CheckClear());
        SetShown(scn_03_28_yng_itk_prf_03_28_act_itk_Unlock, CheckClear());
    }
};

}  // namespace

FldStgFloating_Itsuku::FldStgFloating_Itsuku(FldStgMapControl* map, const FloatingLIST_I& row)
    : FldStgFloatingControl(map, row) {
    m_LoadScnID = scn0328yngitk;
    m_AreaPointParamsList = {
        Way(scn_03_28_yng_itk_prf_03_28_ApStart_Girl_A, scn_03_28_yng_itk_prf_03_28_ApWarp_itk_A, eFloatingID::Venice,
            Point::B),
        Way(scn_03_28_yng_itk_prf_03_28_ApStart_Girl_B, scn_03_28_yng_itk_prf_03_28_ApWarp_itk_B, eFloatingID::Venice,
            Point::C),
        Way(scn_03_28_yng_itk_prf_03_28_ApStart_Girl_C, scn_03_28_yng_itk_prf_03_28_ApWarp_itk_C, eFloatingID::Paris,
            Point::A),
        Way(scn_03_28_yng_itk_prf_03_28_ApStart_Girl_D, kNoObject, eFloatingID::UnderWater, Point::A),
    };
    m_ZoomNazotokiList = {stYng_3, stYng_4_A, stYng_4_B, stYng_4_C, stYng_4_D, stYng_4_E, stYng_5};
    AddAmbience(snd0303envire00);
}

void FldStgFloating_Itsuku::_LocalSettingBeforeResourceLoad() {
    FldStgProgressCtrl_Itsuku& itsuku = Progress()._Itsuku;
    AddWork<AdsBoxFldStgCtrlWork>(eAdsBoxID::_1, scn_03_28_yng_itk_prf_03_00_act_cm_tbox);
    AddWork<GimickRopeInDownCommonCtrl>({.targetObjectID = scn_03_28_yng_itk_prf_03_28_act_itk_ika,
                                         .targetTlID = scn_03_28_yng_itk_tl_03_28_que_itk_00_00_ika_A_div,
                                         .targetFloatingID = eFloatingID::UnderWater,
                                         .targetApPointID = Point::A,
                                         .fadeObjectID = scn_03_28_yng_itk_prf_10_00_com_pnl_fade});
    auto* bridges = AddWork<FSCW_GimickBridge>(kBridges, Saved()._Itsuku._BridgeKind);
    for (const BridgeButton& button : kButtons) {
        AddWork<FSCW_GimickBridgeButton>(bridges, button);
    }
    AddWork<FSCW_CommonFirstInEvent>(
        {.tlId = scn_03_28_yng_itk_tl_03_28_que_itk_02_01_event, .isRestored = false, .done = itsuku.isFirstEvent});
    AddWork<FSCW_CommonGetItem>({.objId = scn_03_28_yng_itk_prf_03_28_obj_key,
                                 .itemId = eItemID::Yng_PadLockKey,
                                 .done = itsuku.isGetPadLockKey});
    AddWork<FSCW_GimickLeverCtrl>();
    for (const StoneLantern& lantern : kStoneLanterns) {
        AddWork<GimickZoomCommonCtrl>({.targetObjID = lantern.object,
                                       .zoomContentID = lantern.close_up,
                                       .seen = {itsuku.lanternFlags, lantern.kind}});
    }
    AddWork<Prize>({.objId = scn_03_28_yng_itk_prf_03_28_obj_crd_wod,
                    .itemId = eItemID::Yng_WoodsCard,
                    .when = itsuku.isClearPaperLantern,
                    .done = itsuku.isGetWoodCard});
    AddWork<FSCW_GimickPaperLanternCtrl>();
    AddWork<FSCW_GimickLockCtrl>();
}

}  // namespace FldStg::Yng::Itsuku
