/*
 * Lets a work in the field wait for a close-up and for Mago's room as plain steps of one
 * coroutine. The waits give up an update and then poll: the status of the close-up, or the stage
 * in Mago's record. Nothing is kept between the calls.
 */
#include "game/worlds/mago/common/connecting.h"

#include "game/field/fld_stg_floating_control.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"
#include "game/worlds/mago/mago_map_control.h"

namespace FldStg::Mago {

engine::Task<bool> ConnectingGimmick::LookAt(Zoom::eZoomContentID close_up) {
    area().ReqStartZoomNazotoki(close_up);
    return WaitForCloseUp();
}

engine::Task<bool> ConnectingGimmick::WaitForCloseUp() {
    eZoomNazotokiCheckSTATUS status{};
    do {
        co_await NextUpdate();
        status = area().ReqCheckZoomNazotokiStatus();
    } while (status == eZoomNazotokiCheckSTATUS::Execution);
    // An end other than Keep gives false, which tells the caller to leave out the scene that would
    // follow.
    co_return status == eZoomNazotokiCheckSTATUS::Keep;
}

TimelineSetup ConnectingGimmick::InARow(Common::TimelineID timeline) {
    return {.eID = timeline, .eType = eSTART_TYPE::NOT_MOVE, .isEndAdjustCamera = false};
}

engine::Task<> ConnectingGimmick::VisitMagoRoom(FldStgProgressCtrl_Mago::StageState until) {
    co_await NextUpdate();  // the window closes
    if (MagoRecord().CheckStageState(until)) {
        co_return;
    }
    const FldStgFloatingControl& room = map().GetFldStgFloatingControl(eFloatingID::Mago);
    FldStgCameraViewControl& camera = *map().m_FldStgCamViewCtrl;
    camera.ReqChangeCamCtrlMode(FldStgCameraViewControl::eCamCtrlMODE::FldStgTargetQV_ex);
    map().ReqSubFloating(eFloatingID::Mago);
    // This loop only watches the stage. Something in the room has to move it on, or the wait
    // doesn't end.
    while (!MagoRecord().CheckStageState(until)) {
        camera._SetFldStgExtTargetObject(room.m_MapRootObject());  // none until its scene is loaded
        co_await NextUpdate();
    }
}

}  // namespace FldStg::Mago
