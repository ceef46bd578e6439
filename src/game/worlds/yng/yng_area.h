#pragma once

#include "catalogue/names.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/works/works.h"
#include "game/worlds/yng/yng_records.h"

// For the source files of this world's areas and works.

namespace FldStg::Yng {

using namespace kvatRsrc::Names;
using enum Zoom::eZoomContentID;
using Point = eAreaPointID;

// From the step on a warp until that area has started: not for a resumed play, nor after the map view.
inline bool IsArrivingAt(eFloatingID area, eAreaPointID point) {
    const FldStgMapControl& map = *FldStgMapControl::MyInstance();
    return map.m_ChgReqFloatingId() == area && map.m_ChgReqApPointId() == point;
}

inline void PutGirlAt(const FldStgFloatingControl& area, ObjectID start) {
    const engine::Transform& place = FldStgCtrlWork::ObjectOf(start).transform();
    area.map().m_ControlTargetCharaCtrl->SetPostion(place.Position(), false, true);
    area.map().m_ControlTargetCharaCtrl->SetRotattion(place.Rotation());
}

}  // namespace FldStg::Yng
