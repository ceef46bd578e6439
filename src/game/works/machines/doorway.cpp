#include "game/works/machines/doorway.h"

#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"

namespace FldStg::Common::DoorWay {

namespace {

using engine::SceneObject;
using engine::Task;

constexpr float CamMoveSec = 0.5f;

SceneObject& SpotOf(ObjectID point, std::string_view name) {
    const SceneObject& object = FldStgCtrlWork::ObjectOf(point);
    SceneObject* spot = object.FindBelow(name);
    if (spot == nullptr) {
        throw std::logic_error("The doorway " + object.name() + " has no " + std::string(name) + ".");
    }
    return *spot;
}

}  // namespace

void FSCW_DoorWay::InitializeSetting() {
    for (const DoorWayPrm& doorway : m_setup.doorways) {
        m_entries.push_back(engine::Make<FldStgActionObject>(this, &SpotOf(doorway._PrefIDIN, "OUT_1")));
        if (FieldObjectCollider* touch = m_entries.back()->Collider(FldStgActionObject::eColliderTYPE::Touch)) {
            touch->m_SensorHitOff = true;
        }
    }
}

// Where zones overlap, the last row counts.
void FSCW_DoorWay::ControlUpdate() {
    for (std::size_t row = m_entries.size(); row-- > 0;) {
        if (m_entries[row]->m_LinkSensorBuoy->m_IsSensorOn()) {
            RunEvent(&FSCW_DoorWay::Pass, m_setup.doorways[row]);
            return;
        }
    }
}

Task<> FSCW_DoorWay::Pass(DoorWayPrm doorway) {
    co_await Walk(doorway._PrefIDIN, "IN", girl().IsRuninig());
    CutTo(SpotOf(doorway._PrefIDOUT, "IN").transform());
    co_await Wait(CamMoveSec);
    co_await Walk(doorway._PrefIDOUT, "OUT_2", false);
}

Task<> FSCW_DoorWay::Walk(ObjectID point, std::string_view spot, bool runs) {
    using MoveType = scr_CharaBaseControl::eMoveCtrlModeApproachMoveType;
    const engine::Transform& place = SpotOf(point, spot).transform();
    girl().ReqMoveCtrlModeObjApproachPoint(place.Position(), place.Rotation(), NoteArrival(),
                                           scr_CharaBaseControl::eMoveCtrlMode::LastMode,
                                           runs ? MoveType::Run : MoveType::Walk);
    return WaitForArrival();
}

void FSCW_DoorWay::CutTo(const engine::Transform& place) {
    using enum FldStgCameraViewControl::eCamCtrlMODE;
    FldStgCameraViewControl& camera = *map().m_FldStgCamViewCtrl;
    girl()._MoveCtrlParamReset(false);
    camera._SetCamAttitude_NowCamAttitude(Free);
    camera.ReqChangeCamCtrlMode(Free);
    girl().StandAt(place);
    if (map().m_IsPartnerCat_Join && m_setup.isCatMove && partner() != nullptr) {
        partner()->StandAt(place);
    }
    camera.ReqChangeCamCtrlMode(FldStgTargetQV, CamMoveSec);
}

}  // namespace FldStg::Common::DoorWay
