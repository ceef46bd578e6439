#include "game/worlds/red/bread/bridge.h"

#include "catalogue/rsrc_anim.h"
#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "catalogue/rsrc_wav.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/worlds/red/red_map_control.h"

namespace FldStg::Red::Bread {

using namespace kvatRsrc::Names;
using engine::Task;

namespace {

constexpr ObjectID kLever = scn_03_02_red_brd_prf_03_02_act_brd_panlever;
constexpr ObjectID kDeck = scn_03_02_red_brd_prf_03_02_act_brd_panbridge_col;
constexpr ObjectID kBarrier = scn_03_02_red_brd_prf_03_02_col_brd_bidge_in;
constexpr TimelineID kBridgeFalls = scn_03_02_red_brd_tl_03_02_que_brd_11_01_bridge;
constexpr TimelineID kVegetablesCross = scn_03_02_red_brd_tl_03_02_que_brd_11_02_vegedash;

}  // namespace

Task<> FSCW_GimickBreadBridgeCtrl::LoadAsync() {
    ReqAddLoadResource({snd0302sebrddevopen, ani0302actbrdpnlvlclose, ani0302actbrdpnlvlopen});
    return {};
}

void FSCW_GimickBreadBridgeCtrl::InitializeSetting() {
    const bool is_down = Progress()._Bread.IsAcrossBrige();
    _levSwCtrl = AddActionObject(kLever);
    m_oniActObj = AddActionObject(scn_03_02_red_brd_prf_03_02_obj_brd_oni);
    m_animCtrlLever.SetObject(ObjectOf(kLever));
    m_animCtrlLever.ShowEnd(is_down ? ani0302actbrdpnlvlopen : ani0302actbrdpnlvlclose);
    if (is_down) {
        Restore(kBridgeFalls);
        Restore(kVegetablesCross, kBridgeFalls);
    }
}

void FSCW_GimickBreadBridgeCtrl::_LocalStartUpSetting() {
    if (!Progress()._Bread.IsAcrossBrige()) {
        SetShown(kBarrier, true);
        SetShown(kDeck, false);
    } else if (!m_isWayOpen) {
        OpenTheWay();
    }
}

void FSCW_GimickBreadBridgeCtrl::ControlUpdate() {
    if (m_oniActObj->_IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickBreadBridgeCtrl::HearOnion);
    } else if (_levSwCtrl->_IsActionIconApproachCheck()) {
        Run(VisitMachine());
    }
}

Task<> FSCW_GimickBreadBridgeCtrl::HearOnion() {
    return Play(scn_03_02_red_brd_tl_03_02_que_brd_15_02_onsencall);
}

Task<> FSCW_GimickBreadBridgeCtrl::VisitMachine() {
    using enum eZoomNazotokiCheckSTATUS;
    area().ReqStartZoomNazotoki(Zoom::eZoomContentID::stRed_11);
    PlaySound(snd0302sebrddevopen);
    eZoomNazotokiCheckSTATUS status = Execution;
    while (status == Execution) {
        co_await NextUpdate();
        status = area().ReqCheckZoomNazotokiStatus();
    }
    if (status == Success) {
        _ReqFieldCtrlEventStart();
        co_await LowerBridge();
        _ReqFieldCtrlEventFinsh();
    }
}

Task<> FSCW_GimickBreadBridgeCtrl::LowerBridge() {
    m_animCtrlLever.ShowEnd(ani0302actbrdpnlvlopen);
    co_await PlayInPlace(kBridgeFalls);
    co_await PlayInPlace(kVegetablesCross);
    OpenTheWay();
    Progress()._Bread.stageState = FldStgProgressCtrl_Bread::StageState::AcrossBrige;
}

void FSCW_GimickBreadBridgeCtrl::OpenTheWay() {
    m_isWayOpen = true;
    SetShown(kBarrier, false);
    SetShown(kDeck, true);
    area()._ColliderMapAdd(&ObjectOf(kDeck));
    _levSwCtrl->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    m_oniActObj->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
}

}  // namespace FldStg::Red::Bread
