// What works ask of their area. Its loading, the girl's visits and its frame lie in area/.

#include "game/field/fld_stg_floating_control.h"

#include "engine/animation/animation_clip.h"
#include "game/field/area/area_scenery.h"
#include "game/field/area/piece_get_action.h"
#include "game/field/area/warp_point.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/map/stage_zoom.h"

using FldStg::Common::Floating::AreaScenery;
using FldStg::Common::Floating::PieceGetAction;
using enum FldStgFloatingControl::eFieldCtrlMODE;

FldStgFloatingControl::FldStgFloatingControl(FldStgMapControl* _ParentMapCtrl, const FloatingLIST_I& _FloatingListI)
    : m_ParentMapCtrl(_ParentMapCtrl),
      m_FldStgApproachControl(this),
      m_FloatingListI(_FloatingListI),
      m_PieceGet(engine::Make<PieceGetAction>()),
      m_Scenery(engine::Make<AreaScenery>()) {
    m_RootCtrlWork = AddWork<FldStgCtrlWork>();
}

FldStgFloatingControl::~FldStgFloatingControl() = default;

void FldStgFloatingControl::ReqControlWorkSetting(engine::Owned<FldStgCtrlWork> CtrlWork) {
    m_FldStgCtrlWorkInputMngr.ReqControlWorkSetting(CtrlWork.get());
    m_FldStgCtrlWorkJoinBdyMngr.ReqControlWorkSetting(CtrlWork.get());
    m_FldStgCtrlWorkList.push_back(std::move(CtrlWork));
}

void FldStgFloatingControl::AddAmbience(kvatRsrc::RsrcWav::eID loop) {
    m_Scenery->AddAmbience({&loop, 1}, 0.0f, 0.0f).SetWavID(loop);
}

void FldStgFloatingControl::AddAmbience(std::span<const kvatRsrc::RsrcWav::eID> sounds, float shortest_pause,
                                        float longest_pause) {
    m_Scenery->AddAmbience(sounds, shortest_pause, longest_pause).SetWavID(sounds);
}

// --- Who has the field

void FldStgFloatingControl::_ReqChangeFieldCtrlMode(eFieldCtrlMODE mode, bool b_ModeOnley) {
    m_BefFieldCtrlMode = std::exchange(m_Mode, mode);
    if (!b_ModeOnley && mode != StartUp && mode != Memo) {
        m_IsFreeRunCancel = mode != FreeRun;
        m_FldStgApproachControl.Reset();
    }
}

bool FldStgFloatingControl::IsInEvent() const {
    return m_Mode == NowEvent_Default || m_Mode == NowEvent_StartUp;
}

// An event that began with the entering goes on as any other.
void FldStgFloatingControl::_StartUpFadeInEnd() {
    if (m_Mode == StartUp) {
        _ReqChangeFieldCtrlMode(FreeRun, false);
    } else if (m_Mode == NowEvent_StartUp) {
        _ReqChangeFieldCtrlMode(NowEvent_Default, true);
    }
}

bool FldStgFloatingControl::_ReqFieldCtrlEventStart(bool b_IsStartUpReq) {
    if (m_Mode == FreeRun || m_Mode == ExecZoomContent) {
        _ReqChangeFieldCtrlMode(NowEvent_Default, false);
        return true;
    }
    if (m_Mode == StartUp && b_IsStartUpReq) {
        _ReqChangeFieldCtrlMode(NowEvent_StartUp, false);
        return true;
    }
    return false;
}

void FldStgFloatingControl::_ReqFieldCtrlEventFinish() {
    if (m_Mode == NowEvent_StartUp) {
        _ReqChangeFieldCtrlMode(StartUp, true);
    } else if (m_Mode == NowEvent_Default) {
        _ReqChangeFieldCtrlMode(FreeRun, false);
    }
}

void FldStgFloatingControl::_ReqFieldCtrlZoomContentStart() {
    if (m_Mode == FreeRun || m_Mode == ExecZoomContent) {
        _ReqChangeFieldCtrlMode(ExecZoomContent, false);
    }
}

bool FldStgFloatingControl::_ReqFieldCtrlMemoStart() {
    if (m_Mode == FreeRun || m_Mode == ExecZoomContent) {
        _ReqChangeFieldCtrlMode(Memo, true);
    }
    return m_Mode == Memo;
}

void FldStgFloatingControl::_ReqFieldCtrlMemoFinish() {
    if (m_Mode == Memo) {
        _ReqChangeFieldCtrlMode(m_BefFieldCtrlMode, false);
    }
}

void FldStgFloatingControl::ReqSetTouchMoveLimit(FldStgApproachControl::eTouchMoveLimitMode mode) {
    m_FldStgApproachControl.ReqSetTouchMoveLimit(mode);
}

void FldStgFloatingControl::ReqResetTouchMoveLimit() {
    m_FldStgApproachControl.ReqResetTouchMoveLimit();
}

// --- Warps

bool FldStgFloatingControl::HasAreaPoint(eAreaPointID point) const {
    return static_cast<std::size_t>(point) < m_AreaPointParamsList.size();
}

const AreqPointPARAMS& FldStgFloatingControl::AreaPoint(eAreaPointID point) const {
    if (!HasAreaPoint(point)) {
        throw std::logic_error(std::string(m_FloatingListI.m_strRootObject) + " has no area point " +
                               std::to_string(static_cast<int>(point)));
    }
    return m_AreaPointParamsList[static_cast<std::size_t>(point)];
}

void FldStgFloatingControl::ReSettingWarpPointPrm(eAreaPointID from, FloatingID toFloatingID,
                                                  eAreaPointID toWarpPointID) {
    AreqPointPARAMS& point = m_AreaPointParamsList.at(static_cast<std::size_t>(from));
    if (!toFloatingID.IsNone()) {
        point.m_WarpFloatingId = toFloatingID;
    }
    point.m_WarpApPointId = toWarpPointID;
    for (const engine::Ref<FldStgActionObjectAreqPoint>& warp : m_ApWarpObjects) {
        if (warp->point() == from) {
            warp->_ReqStartUpSetting();
        }
    }
}

// --- Close-ups

bool FldStgFloatingControl::ReqStartZoomNazotoki(eZoomContentID i_ZoomNazotokiId) {
    _ReqFieldCtrlZoomContentStart();
    return map().zoom().Open(i_ZoomNazotokiId);
}

eZoomNazotokiCheckSTATUS FldStgFloatingControl::ReqCheckZoomNazotokiStatus() {
    const eZoomNazotokiCheckSTATUS status = map().zoom().CheckResult();
    if (m_Mode == ExecZoomContent && status != eZoomNazotokiCheckSTATUS::Execution &&
        status != eZoomNazotokiCheckSTATUS::Suspend) {
        _ReqChangeFieldCtrlMode(FreeRun, false);
    }
    return status;
}

bool FldStgFloatingControl::ReqEndZoomNazotoki() {
    return map().zoom().Close();
}

bool FldStgFloatingControl::ReqZoomNazotokiSuspendControl(Zoom::eZoomWindowSuspendControl suspend_control) {
    if (suspend_control == Zoom::eZoomWindowSuspendControl::Resume) {
        _ReqFieldCtrlZoomContentStart();
    }
    return map().zoom().SuspendControl(suspend_control);
}

void FldStgFloatingControl::ReqSetParamZoomNazotoki(Zoom::ContentParameterPtr param) {
    map().zoom().SetParameterContent(std::move(param));
}

Zoom::ContentParameterPtr FldStgFloatingControl::ReqGetParamZoomNazotoki() const {
    return map().zoom().GetParameterContent();
}

// --- Puzzles on the field, pieces and new friends

FldStgCtrlWorkInputManger::Status FldStgFloatingControl::ReqCheckCtrlWorkInputStatus(
    const IFldStgCtrlWorkInput* ctrlWork) {
    return m_FldStgCtrlWorkInputMngr.ReqCheckCtrlWorkInputStatus(ctrlWork);
}

FldStgCtrlWorkInputManger::WorkStatus FldStgFloatingControl::ReqCheckCtrlWorkInputWorkStatus(
    const IFldStgCtrlWorkInput* ctrlWork) const {
    return m_FldStgCtrlWorkInputMngr.ReqCheckCtrlWorkInputWorkStatus(ctrlWork);
}

bool FldStgFloatingControl::_ReqPieceGetAction(eItemID _PieceItemId, FldStgActionObject* _PieceObject) {
    return m_PieceGet->Start(_PieceItemId, _PieceObject->m_AtachSceneObject.get(), _PieceObject);
}

bool FldStgFloatingControl::_ReqPieceGetAction(eItemID _PieceItemId, engine::SceneObject* _PieceObject) {
    return m_PieceGet->Start(_PieceItemId, _PieceObject, nullptr);
}

bool FldStgFloatingControl::_IsCheckPieceGetActionEnd() const {
    return m_PieceGet->IsEnd();
}

void FldStgFloatingControl::ReqJoinBuddy(const IFldStgCtrlWorkJoinBuddy* ctrlWork,
                                         JoinBuddyManger::JoinBuddyType buddyType) {
    m_FldStgCtrlWorkJoinBdyMngr.ReqJoinBuddy(ctrlWork, buddyType);
}

FldStgFloatingControl::JoinBuddyManger::WorkStatus FldStgFloatingControl::ReqCheckCtrlWorkJoinBuddyWorkStatus(
    const IFldStgCtrlWorkJoinBuddy* ctrlWork) const {
    return m_FldStgCtrlWorkJoinBdyMngr.ReqCheckCtrlWorkWorkStatus(ctrlWork);
}
