#include "game/worlds/fnl/album/album_rooms.h"

#include <algorithm>

#include "catalogue/rsrc_scene.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/system/sound/sound_manager.h"
#include "game/worlds/fnl/album/key_hole.h"
#include "game/worlds/fnl/common/area.h"

namespace FldStg::Fnl::Album {

namespace {

using StateA = FldStgProgressCtrl_AlbumA::eState;
using StateB = FldStgProgressCtrl_AlbumB::eState;
using StateC = FldStgProgressCtrl_AlbumC::eState;
using StateD = FldStgProgressCtrl_AlbumD::eState;

// The key turns, the lock gives a piece of the door, and the album opens.
class FSCW_GimickGateKeyHoleCtrl final : public GimickZoomCommonCtrl {
public:
    struct Setup {
        ObjectID lock;
        Zoom::eZoomContentID closeUp;
        TimelineID unlocking;
        ObjectID piece;
        eItemID pieceItem;
        TimelineID opening;
        ObjectID wall;
        Milestone done;
    };
    FSCW_GimickGateKeyHoleCtrl(FldStgFloatingControl* area, const Setup& gate)
        : GimickZoomCommonCtrl(area, {gate.lock, gate.closeUp, gate.unlocking}), m_gate(gate) {}

private:
    bool CheckClear() override { return m_gate.done.IsReached(); }

    void Initialize() override {
        if (CheckClear()) {
            Restore(m_gate.opening, m_gate.unlocking);
        }
    }

    void SetClearObject() override {
        SetShown(m_gate.piece, false);
        SetShown(m_gate.wall, false);
    }

    void ControlUpdate_Finish() override {
        if (!CheckClear()) {
            RunEvent(&FSCW_GimickGateKeyHoleCtrl::Open);
        }
    }

    Task<> Open() {
        co_await TakePiece(m_gate.pieceItem, &ObjectOf(m_gate.piece));
        co_await PlayInPlace(m_gate.opening);
        SetClearObject();
        m_gate.done.Reach();
    }

    Setup m_gate;
};

// The last lock is looked at twice: it glows, the grandfather finds his key, and puts it in.
class FSCW_GimickGateKeyHoleDCtrl final : public GimickZoomCommonCtrl {
public:
    explicit FSCW_GimickGateKeyHoleDCtrl(FldStgFloatingControl* area)
        : GimickZoomCommonCtrl(area, {scn_03_31_fnl_ald_prf_03_31_act_ala_kng, stFnl_1_D,
                                      scn_03_31_fnl_ald_tl_03_31_que_ald_05_01_gogate_fnl_1}) {}

private:
    bool CheckClear() override { return false; }  // when it is, she is in the last room, and never comes back
    void ActionTouchPoint() override { area().ReqSetParamZoomNazotoki(nullptr); }

    void ControlUpdate_Finish() override {
        if (!m_isPassed) {
            Run(Pass());
        }
    }

    Task<> Pass() {
        area().ReqSetParamZoomNazotoki(std::make_shared<ZoomGateKeyHoleD::EventParam>());
        while (!area().ReqStartZoomNazotoki(stFnl_1_D)) {
            co_await NextUpdate();
        }
        do {
            co_await NextUpdate();
        } while (area().ReqCheckZoomNazotokiStatus() != eZoomNazotokiCheckSTATUS::Success);

        _ReqFieldCtrlEventStart();
        co_await PlayInPlace(scn_03_31_fnl_ald_tl_03_31_que_ald_05_01_gogate_fnl_2);
        Progress()._AlbumD.stageState = StateD::Clear;
        m_isPassed = true;
        _ReqFieldCtrlEventFinsh();
        SetShown(scn_03_31_fnl_ald_prf_03_31_col_ala_albm_off_wall, false);
        LeaveFor({.area = Area::Final, .is_without_banner = true, .is_dark_already = true});
    }

    // The last room begins in silence, and turns the music up again for its film.
    void _ReqActiveRelease() override {
        if (m_isPassed) {
            SoundManager::SetVolumeBGM(0.0f);
        }
    }

    bool m_isPassed = false;
};

}  // namespace

// --- The first room

FldStgFloating_AlbumA::FldStgFloating_AlbumA(FldStgMapControl* map, const FloatingLIST_I& row)
    : AlbumRoom(map, row, scn_03_31_fnl_ala_prf_10_10_chr_gf3) {
    m_LoadScnID = scn0331fnlala;
    m_AreaPointParamsList = {
        Way(scn_03_31_fnl_ala_prf_03_31_ApStart_Girl_A, scn_03_31_fnl_ala_prf_03_31_ApWarp_ala_A, Area::RailCar,
            Point::A),
        Way(scn_03_31_fnl_ala_prf_03_31_ApStart_Girl_B, scn_03_31_fnl_ala_prf_03_31_ApWarp_ala_B, Area::AlbumB,
            Point::C),
    };
    m_NextFloatingIDs = {Area::Entrance, Area::RailCar, Area::AlbumB};
    m_ZoomNazotokiList = {stFnl_1_A};
    m_SoundBgmID = snd0331bgm00album;
}

void FldStgFloating_AlbumA::_LocalSettingBeforeResourceLoad() {
    StateA& state = Progress()._AlbumA.stageState;
    AddWork<FSCW_CommonFirstInEvent>({.tlId = scn_03_31_fnl_ala_tl_03_31_que_ala_01_01_event,
                                      .popup = PopupKind::STAGE11_START,
                                      .done = {state, StateA::FirstEvent}});
    AddWork<FSCW_GimickGateKeyHoleCtrl>({.lock = scn_03_31_fnl_ala_prf_03_31_act_ala_kng,
                                         .closeUp = stFnl_1_A,
                                         .unlocking = scn_03_31_fnl_ala_tl_03_31_que_ala_02_01_gogate_albB_1,
                                         .piece = scn_03_31_fnl_ala_prf_03_31_obj_pce_A,
                                         .pieceItem = Zoom::eItemID::Fnl_PIECE_A,
                                         .opening = scn_03_31_fnl_ala_tl_03_31_que_ala_02_02_gogate_albB_2,
                                         .wall = scn_03_31_fnl_ala_prf_03_31_col_ala_albm_off_wall,
                                         .done = {state, StateA::ClearKey}});
    AddWork<FSCW_CommonPlayTimeline>({.objId = scn_03_31_fnl_ala_prf_10_10_chr_gf3,
                                      .tlId = scn_03_31_fnl_ala_tl_03_31_que_ala_00_00_hint_gate_A,
                                      .isReUse = true});
}

void FldStgFloating_AlbumA::_LocalStartUpSetting() {
    m_grandfather.Show(Progress()._AlbumB.stageState == StateB::None && Progress()._RailCar.isGetKeyA &&
                       Progress()._AlbumA.stageState < StateA::ClearKey);
}

// --- The second

FldStgFloating_AlbumB::FldStgFloating_AlbumB(FldStgMapControl* map, const FloatingLIST_I& row)
    : AlbumRoom(map, row, scn_03_31_fnl_alb_prf_10_10_chr_gf3) {
    m_LoadScnID = scn0331fnlalb;
    m_AreaPointParamsList = {
        Way(scn_03_31_fnl_alb_prf_03_31_ApStart_Girl_A, scn_03_31_fnl_alb_prf_03_31_ApWarp_alb_A, Area::Home, Point::A),
        Way(scn_03_31_fnl_alb_prf_03_31_ApStart_Girl_B, scn_03_31_fnl_alb_prf_03_31_ApWarp_alb_B, Area::AlbumC,
            Point::C),
        Way(scn_03_31_fnl_alb_prf_03_31_ApStart_Girl_C, scn_03_31_fnl_alb_prf_03_31_ApWarp_alb_C, Area::AlbumA,
            Point::B),
    };
    m_ZoomNazotokiList = {stFnl_1_B};
    m_SoundBgmID = snd0331bgm00album;
}

void FldStgFloating_AlbumB::_LocalSettingBeforeResourceLoad() {
    AddWork<FSCW_GimickGateKeyHoleCtrl>({.lock = scn_03_31_fnl_alb_prf_03_31_act_ala_kng,
                                         .closeUp = stFnl_1_B,
                                         .unlocking = scn_03_31_fnl_alb_tl_03_31_que_alb_03_01_gogate_albC_1,
                                         .piece = scn_03_31_fnl_alb_prf_03_31_obj_pce_B,
                                         .pieceItem = Zoom::eItemID::Fnl_PIECE_B,
                                         .opening = scn_03_31_fnl_alb_tl_03_31_que_alb_03_02_gogate_albC_2,
                                         .wall = scn_03_31_fnl_alb_prf_03_31_col_ala_albm_off_wall,
                                         .done = {Progress()._AlbumB.stageState, StateB::ClearKey}});
}

void FldStgFloating_AlbumB::_LocalStartUpSetting() {
    StateB& state = Progress()._AlbumB.stageState;
    state = std::max(state, StateB::Visit);
    m_grandfather.Show(Progress()._AlbumC.stageState == StateC::None && Progress()._Container.isGetKeyB &&
                       state < StateB::ClearKey);
}

// --- The third

FldStgFloating_AlbumC::FldStgFloating_AlbumC(FldStgMapControl* map, const FloatingLIST_I& row)
    : AlbumRoom(map, row, scn_03_31_fnl_alc_prf_10_10_chr_gf3) {
    m_LoadScnID = scn0331fnlalc;
    m_AreaPointParamsList = {
        Way(scn_03_31_fnl_alc_prf_03_31_ApStart_Girl_A, scn_03_31_fnl_alc_prf_03_31_ApWarp_alc_A, Area::River,
            Point::B),
        Way(scn_03_31_fnl_alc_prf_03_31_ApStart_Girl_B, scn_03_31_fnl_alc_prf_03_31_ApWarp_alc_B, Area::AlbumD,
            Point::A),
        Way(scn_03_31_fnl_alc_prf_03_31_ApStart_Girl_C, scn_03_31_fnl_alc_prf_03_31_ApWarp_alc_C, Area::AlbumB,
            Point::B),
    };
    m_ZoomNazotokiList = {stFnl_1_C};
}

void FldStgFloating_AlbumC::ChangeBGM() {
    m_SoundBgmID = snd0331bgm01photolayer;
}

void FldStgFloating_AlbumC::_LocalRegistCollectResources() {
    ReqAddLoadResource(snd0331bgm01photolayer);
}

void FldStgFloating_AlbumC::_LocalSettingBeforeResourceLoad() {
    AddWork<FSCW_GimickGateKeyHoleCtrl>({.lock = scn_03_31_fnl_alc_prf_03_31_act_ala_kng,
                                         .closeUp = stFnl_1_C,
                                         .unlocking = scn_03_31_fnl_alc_tl_03_31_que_alc_04_01_gogate_albD_1,
                                         .piece = scn_03_31_fnl_alc_prf_03_31_obj_pce_C,
                                         .pieceItem = Zoom::eItemID::Fnl_PIECE_C,
                                         .opening = scn_03_31_fnl_alc_tl_03_31_que_alc_04_02_gogate_albD_2,
                                         .wall = scn_03_31_fnl_alc_prf_03_31_col_ala_albm_off_wall,
                                         .done = {Progress()._AlbumC.stageState, StateC::ClearKey}});
}

void FldStgFloating_AlbumC::_LocalStartUpSetting() {
    StateC& state = Progress()._AlbumC.stageState;
    state = std::max(state, StateC::Visit);
    const bool is_next =
        Progress()._AlbumD.stageState == StateD::None && Progress()._Home.isEvent15B && state < StateC::ClearKey;
    m_grandfather.Show(is_next);
    if (is_next) {
        ChangeBGM();
    }
}

// --- The last

FldStgFloating_AlbumD::FldStgFloating_AlbumD(FldStgMapControl* map, const FloatingLIST_I& row)
    : AlbumRoom(map, row, scn_03_31_fnl_ald_prf_10_10_chr_gf3) {
    m_LoadScnID = scn0331fnlald;
    m_AreaPointParamsList = {
        Way(scn_03_31_fnl_ald_prf_03_31_ApStart_Girl_A, scn_03_31_fnl_ald_prf_03_31_ApWarp_ald_A, Area::AlbumC,
            Point::B),
    };
    m_NextFloatingIDs = {Area::AlbumC, Area::Final};
    m_ZoomNazotokiList = {stFnl_1_D};
    m_SoundBgmID = snd0331bgm01photolayer;
}

void FldStgFloating_AlbumD::_LocalSettingBeforeResourceLoad() {
    AddWork<FSCW_GimickGateKeyHoleDCtrl>();
}

void FldStgFloating_AlbumD::_LocalStartUpSetting() {
    StateD& state = Progress()._AlbumD.stageState;
    state = std::max(state, StateD::Visit);
    m_grandfather.Show(true);
}

}  // namespace FldStg::Fnl::Album
