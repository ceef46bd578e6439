/*
 * Works off the requests for a second area once per update, before the areas' own update. Requests
 * just set a field; the area is prepared over as many updates as it needs and becomes the current
 * one when ready.
 */
#include "game/field/map/sub_floating_control.h"

#include "catalogue/rsrc_wav.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"

namespace FldStg::Common {

FldStgSubFloatingControl::FldStgSubFloatingControl(FldStgMapControl* map) : _parMapCtrl(map) {}

void FldStgSubFloatingControl::GameUpdateBeforeFloatingUpdate() {
    // Clearing goes first. An area requested meanwhile keeps its request and is brought up from
    // the next update on.
    if (std::exchange(_reqClearSubFloating, false)) {
        TakeDown();
    } else if (!_reqActiveSubFloatingID.IsNone()) {
        BringUp();
    }
}

void FldStgSubFloatingControl::BringUp() {
    FldStgFloatingControl& area = _parMapCtrl->GetFldStgFloatingControl(_reqActiveSubFloatingID);
    if (area.PrepareStep()) {
        _nowActiveSubFloatingID = std::exchange(_reqActiveSubFloatingID, {});
        area._ReqStartUpSettingForSub();
    }
}

void FldStgSubFloatingControl::TakeDown() {
    if (FldStgFloatingControl* area = _parMapCtrl->_ReqGetFloatingCtrl(_nowActiveSubFloatingID)) {
        area->_ReqActiveRelease(true, kvatRsrc::RsrcWav::eID::NONE);
    }
    _nowActiveSubFloatingID = {};
    // The second area may have moved the view, so the girl's area takes the camera back.
    _parMapCtrl->m_NowActiveFloatingCtrl->TakeInCamera();
}

}  // namespace FldStg::Common
