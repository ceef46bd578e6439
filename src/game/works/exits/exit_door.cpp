#include "game/works/exits/exit_door.h"

#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"
#include "game/system/layers.h"

namespace FldStg::Common::GimickDoor {

// --- The door

void FSCW_GimickDoorCommonCtrl::InitializeSetting() {
    m_door = AddActionObject(gimickDoorData.prfDoor);
    m_door->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    if (refDoorProgress && refDoorProgress->IsOpenedDoor()) {
        _ReqChangeCtrlStatus(eCtrlSTATUS::Solved);
        Restore(gimickDoorData.tlDoorOpen, gimickDoorData.prevTl);
    } else if (refDoorProgress && refDoorProgress->IsSetPieceStart()) {
        _ReqChangeCtrlStatus(eCtrlSTATUS::Unsolved);
    }
}

void FSCW_GimickDoorCommonCtrl::ControlUpdate() {
    switch (m_CtrlStatus()) {
        case eCtrlSTATUS::Standby:
            StartWhenAllowed();
            break;
        case eCtrlSTATUS::Unsolved:
            TakePieces();
            break;
        case eCtrlSTATUS::DoorOpen:
            WaitUntilOpen();
            break;
        case eCtrlSTATUS::Solved:
            break;
    }
}

void FSCW_GimickDoorCommonCtrl::StartWhenAllowed() {
    if (gimickDoorData.when.Allows()) {
        Note(GimickDoorStatus::SetPiece);
        _ReqChangeCtrlStatus(eCtrlSTATUS::Unsolved);
    }
}

void FSCW_GimickDoorCommonCtrl::TakePieces() {
    switch (GetCtrlPrm<eZoomCtrlParam>()) {
        case eZoomCtrlParam::CtrlStart:
            m_door->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
            _ReqChangeCtrlParam(eZoomCtrlParam::WaitApproach);
            break;
        case eZoomCtrlParam::WaitApproach:
            if (m_door->_IsActionIconApproachCheck() && CheckCanOpen()) {
                m_door->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
                area().ReqStartZoomNazotoki(gimickDoorData.zoomContentDoor);
                _ReqChangeCtrlParam(eZoomCtrlParam::RunningZoom);
            }
            break;
        case eZoomCtrlParam::RunningZoom:
            FollowCloseUp();
            break;
    }
}

void FSCW_GimickDoorCommonCtrl::FollowCloseUp() {
    using enum eZoomNazotokiCheckSTATUS;
    const eZoomNazotokiCheckSTATUS result = area().ReqCheckZoomNazotokiStatus();
    if (result == Cancel || result == Failure) {
        m_door->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
        _ReqChangeCtrlParam(eZoomCtrlParam::WaitApproach);
    } else if (result == Success) {
        _ReqChangeCtrlStatus(eCtrlSTATUS::DoorOpen);
        _ReqFieldCtrlEventStart();
        FldStgPlayableDirector::Create({.eID = gimickDoorData.tlDoorOpen, .eType = eSTART_TYPE::NOT_MOVE});
    }
}

void FSCW_GimickDoorCommonCtrl::WaitUntilOpen() {
    if (FldStgPlayableDirector::IsPlayEnd(gimickDoorData.tlDoorOpen)) {
        _ReqChangeCtrlStatus(eCtrlSTATUS::Solved);
        Note(GimickDoorStatus::OpenedDoor);
        _ReqFieldCtrlEventFinsh();
    }
}

void FSCW_GimickDoorCommonCtrl::Note(GimickDoorStatus status) {
    if (refDoorProgress) {
        refDoorProgress->_GimickDoorStatus = status;
    }
}

// --- The way through it

void FSCW_EventExitDoorCommonCtrl::InitializeSetting() {
    m_door = AddActionObject(exitDoorData.prfDoor);
    m_door->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
}

void FSCW_EventExitDoorCommonCtrl::ControlUpdate() {
    switch (m_CtrlStatus()) {
        case eCtrlSTATUS::Standby:
            if (refDoorProgress && refDoorProgress->IsOpenedDoor()) {
                m_door->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
                _ReqChangeCtrlStatus(eCtrlSTATUS::Running);
            }
            break;
        case eCtrlSTATUS::Running:
            if (m_door->_IsActionIconApproachCheck() && CheckCanExit()) {
                Run(WalkThrough());
            }
            break;
        case eCtrlSTATUS::Finish:
            break;
    }
}

// The field is never given back.
engine::Task<> FSCW_EventExitDoorCommonCtrl::WalkThrough() {
    _ReqFieldCtrlEventStart();
    m_door->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    co_await NextUpdate();
    tlSetUpData.eID = exitDoorData.tlExitDoor;
    tlSetUpData.onEvent = engine::Bind(this, &FSCW_EventExitDoorCommonCtrl::OnEventCallBack);
    co_await Play(tlSetUpData);
    _ReqFieldCtrlEventStart();
    _ReqChangeCtrlStatus(eCtrlSTATUS::Finish);
    exitDoorData.done.Reach();
    Escape();
}

void FSCW_EventExitDoorCommonCtrl::Escape() {
    map()._SetMapClear();
}

void FSCW_EventExitDoorCommonCtrl::OnEventCallBack(const std::string& text) {
    if (text == "ChangeCharStencil") {
        girl().object().SetLayerInTree(Layer::kStencil);
    }
}

}  // namespace FldStg::Common::GimickDoor

void FldStg::Common::PicFrame::FSCW_EventExitPicFrameCommonCtrl::Escape() {
    constexpr FloatingID kEntrance = 0;
    girl().object().SetLayerInTree(Layer::kDefault);  // in the hall no frame cuts her off
    girl().object().SetLayer(Layer::kControlChara);
    LeaveFor({.area = kEntrance, .point = eAreaPointID::A, .is_without_banner = true, .is_dark_already = true});
}
