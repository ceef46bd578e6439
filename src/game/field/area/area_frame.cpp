// An area's frame.

#include <utility>

#include "engine/base/lists.h"
#include "engine/scene/scene_object.h"
#include "game/characters/scr_chara_base_control.h"
#include "game/field/approach/fld_stg_app_finder.h"
#include "game/field/area/area_scenery.h"
#include "game/field/area/piece_get_action.h"
#include "game/field/area/warp_point.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "game/system/cameras/fld_stg_camera_view_control.h"

namespace {

// Does the finder touch the object? Only its sensor counts when it has one.
bool IsReached(const FldStgActionObject& object, const FldStgAppFinder& finder) {
    using eColliderTYPE = FldStgActionObject::eColliderTYPE;
    const auto touches = [&](eColliderTYPE type) {
        FieldObjectCollider* collider = object.Collider(type);
        return collider != nullptr && (type == eColliderTYPE::Sensor || !collider->m_SensorHitOff) &&
               engine::Contains(finder.m_HitFieldObjectColliders, collider);
    };
    return object.Collider(eColliderTYPE::Sensor) != nullptr
               ? touches(eColliderTYPE::Sensor)
               : touches(eColliderTYPE::Physics) || touches(eColliderTYPE::Touch) || touches(eColliderTYPE::ApWarp);
}

}  // namespace

void FldStgFloatingControl::_GameUpdate(ActiveStatus activeStatus) {
    ShowRoot(activeStatus);
    if (m_IsBackFromMapView) {
        RunStartUpHooks();
        m_IsBackFromMapView = false;
    }
    if (activeStatus == ActiveStatus::NotActive) {
        return;
    }
    ApproachingSensorBuoyFreamTopReset();
    m_Scenery->GameUpdate();
    _LocalGameUpdate();
    m_PieceGet->Update(GirlOf(&map()));
    m_CharaPostionMoveNavigator.Update();
    ApproachingSensorBuoyUpdate();
    m_FldStgApproachControl.Update();
    if (!m_IsWarping) {
        CheckWarps();
    }
    if (!m_IsWarping) {
        m_FldStgCtrlWorkInputMngr.ControlUpdateCall();
    }
    m_FldStgCtrlWorkJoinBdyMngr.ControlUpdateCall();

    if (activeStatus == ActiveStatus::NextActive || activeStatus == ActiveStatus::NextSubActive) {
        ForEachWork(&FldStgCtrlWork::SetupUpdateCall);
        return;
    }
    if (!m_IsWarping) {
        ForEachWork(&FldStgCtrlWork::ControlUpdateCall);
    }
    ForEachWork(&FldStgCtrlWork::ControlUpdateCall_AIconViewCtrl);
}

// While it is set up it is shown behind the fade, since what is hidden plays no timelines.
void FldStgFloatingControl::ShowRoot(ActiveStatus status) {
    using enum ActiveStatus;
    const bool is_map_view =
        map().m_FldStgCamViewCtrl->m_CamCtrlMode == FldStgCameraViewControl::eCamCtrlMODE::FldMapFixed;
    if (m_Root) {
        m_Root->SetActive(status == NextActive || status == NextSubActive ||
                          ((status == MainActive || status == SubActive) && !is_map_view));
    }
}

void FldStgFloatingControl::ApproachingSensorBuoyFreamTopReset() {
    m_i_MoveObjAppPointEndTriger = 0;
    for (const engine::Ref<FldStgAppSenBuoy>& buoy : m_FldStgSppSenBuoyList) {
        if (buoy) {
            buoy->_CheckBitShiftClear();
        }
    }
}

void FldStgFloatingControl::ApproachingSensorBuoyUpdate() {
    m_IsAnySensorOn = false;
    const scr_CharaBaseControl* girl = GirlOf(m_ParentMapCtrl.get());
    if (girl == nullptr || !girl->m_AppFinder) {
        return;
    }
    for (const engine::Ref<FldStgAppSenBuoy>& buoy : m_FldStgSppSenBuoyList) {
        if (!buoy || girl->m_FldStgAppSenBuoy == buoy.get() || !buoy->m_FldStgActObject ||
            !buoy->m_FldStgActObject->m_AtachSceneObject || !IsReached(*buoy->m_FldStgActObject, *girl->m_AppFinder)) {
            continue;
        }
        if (buoy->m_Enalbe && !std::exchange(m_IsAnySensorOn, true)) {
            buoy->_CheckBitSetNumberOne();
        }
        buoy->_CheckBitSet();
    }
}

void FldStgFloatingControl::CheckWarps() {
    for (const engine::Ref<FldStgActionObjectAreqPoint>& warp : m_ApWarpObjects) {
        if (warp->IsOpen() && warp->m_LinkSensorBuoy->m_IsSensorOn() && _LocalIsEnableWarpNextFloating(*warp) &&
            m_Mode == eFieldCtrlMODE::FreeRun) {
            _ReqFieldCtrlEventStart();
            map().ReqChangeFloating({warp->m_ApParams().m_WarpFloatingId, warp->m_ApParams().m_WarpApPointId});
            m_IsWarping = true;
            return;
        }
    }
}

bool FldStgFloatingControl::CheckActionObjectTouchTrigger() const {
    return std::ranges::any_of(m_FldStgCtrlWorkList, &FldStgCtrlWork::CheckActionObjectTouchTrigger);
}

void FldStgFloatingControl::ForEachWork(void (FldStgCtrlWork::*call)()) {
    for (std::size_t i = 0; i < m_FldStgCtrlWorkList.size(); ++i) {
        (m_FldStgCtrlWorkList[i].get()->*call)();
    }
}
