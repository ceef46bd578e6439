#pragma once

#include "catalogue/rsrc_hie_template.h"
#include "catalogue/rsrc_hie_timeline.h"
#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/works/works.h"
#include "game/worlds/yng/yng_records.h"

// For the source files of this world's areas and works.

namespace FldStg::Yng {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Point = eAreaPointID;

inline bool IsArrivingAt(eFloatingID area, eAreaPointID point) {
    return FldStgMapControl::MyInstance()->IsArrivingAt(area, point);
}

inline void PutGirlAt(const FldStgFloatingControl& area, ObjectID start) {
    area.map().m_ControlTargetCharaCtrl->StandAt(FldStgCtrlWork::ObjectOf(start).transform());
}

}  // namespace FldStg::Yng
