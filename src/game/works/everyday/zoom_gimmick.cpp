#include "game/works/everyday/zoom_gimmick.h"

#include <stdexcept>

#include "enums/Zoom.ZoomContentCatalog.eZoomContentID.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"

namespace FldStg::Common::Implement {

GimickZoomCommonCtrl::GimickZoomCommonCtrl(FldStgFloatingControl* area, const Setup& setup)
    : Gimmick(area), m_zoomClass(setup), m_setupData{.eID = setup.clearTL, .eType = setup.clearTL_StartType} {}

void GimickZoomCommonCtrl::InitializeSetting() {
    if (m_zoomClass.targetObjID != kNoObject) {
        m_target = AddActionObject(m_zoomClass.targetObjID, m_zoomClass.icon);
        m_solvedLook = ObjectOf(m_zoomClass.targetObjID).FindBelow("solved");
    }
    Initialize();
    m_isLocked = !m_zoomClass.when.Allows();
    const bool is_solved = CheckClear();
    if (m_isLocked || (is_solved && !m_zoomClass.isRePlay)) {
        SetTargetMode(eApproachCtrlMODE::SensorOff);
    }
    if (is_solved && m_setupData.eID != kNoTimeline) {
        PlaySkipTimeLine();
    }
}

bool GimickZoomCommonCtrl::CheckClear() {
    if (m_zoomClass.clearTL != kNoTimeline && m_zoomClass.done.IsNone()) {
        throw std::logic_error("Nothing notes that " + std::string(engine::NameOf(m_zoomClass.zoomContentID)) +
                               " is solved: its work has a .clearTL and no .done");
    }
    return m_zoomClass.done.IsReached();
}

void GimickZoomCommonCtrl::PlaySkipTimeLine() {
    m_setupData.isLastFrame = true;  // and stays so: solved once more, it shows only its end
    if (m_zoomClass.skipTL == kNoTimeline) {
        Restore(m_setupData);
    } else {
        Restore(m_setupData.eID, m_zoomClass.skipTL);
    }
    _ReqChangeCtrlStatus(eCtrlSTATUS::SetUp);
}

void GimickZoomCommonCtrl::OnRestored() {
    if (m_CtrlStatus() == eCtrlSTATUS::SetUp) {
        _ReqChangeCtrlStatus(m_zoomClass.isRePlay ? eCtrlSTATUS::Wait : eCtrlSTATUS::Finish);
    }
}

void GimickZoomCommonCtrl::_LocalStartUpSetting() {
    if (CheckClear()) {
        SetClearObject();
    }
}

void GimickZoomCommonCtrl::ShowIfSolved() const {
    if (m_solvedLook && !m_solvedLook->IsActiveSelf()) {
        m_solvedLook->SetActive(m_zoomClass.solved.IsReached() || m_zoomClass.done.IsReached());
    }
}

void GimickZoomCommonCtrl::ControlUpdate() {
    switch (m_CtrlStatus()) {
        case eCtrlSTATUS::Wait:
            ControlUpdate_Wait();
            break;
        case eCtrlSTATUS::Zoom:
            m_CtrlSteps == eCtrlSTEPS::Start ? OpenWhenReady() : FollowCloseUp();
            break;
        case eCtrlSTATUS::Clear:
            ControlUpdate_Clear();
            break;
        case eCtrlSTATUS::Finish:
            ControlUpdate_Finish();
            break;
        case eCtrlSTATUS::SetUp:
            break;
    }
    ShowIfSolved();
    Update();
}

bool GimickZoomCommonCtrl::CustomizeZoomStartFlag() {
    return m_target && m_target->_IsActionIconApproachCheck();
}

void GimickZoomCommonCtrl::ControlUpdate_Wait() {
    if (m_isLocked && m_zoomClass.when.Allows()) {
        m_isLocked = false;
        SetTargetMode(eApproachCtrlMODE::Active);
    }
    if (!CustomizeZoomStartFlag()) {
        return;
    }
    SetTargetMode(eApproachCtrlMODE::SensorOff);
    m_zoomClass.seen.Reach();
    ActionTouchPoint();
    m_CtrlSteps = eCtrlSTEPS::Start;
    OpenWhenReady();
    _ReqChangeCtrlStatus(eCtrlSTATUS::Zoom);
}

void GimickZoomCommonCtrl::OpenWhenReady() {
    if (BeforeOpenZoomEvent()) {
        area().ReqStartZoomNazotoki(m_zoomClass.zoomContentID);
        m_CtrlSteps = eCtrlSTEPS::Playing;
    }
}

void GimickZoomCommonCtrl::FollowCloseUp() {
    using enum eZoomNazotokiCheckSTATUS;
    switch (area().ReqCheckZoomNazotokiStatus()) {
        case Cancel:
        case Failure:
            SetTargetMode(eApproachCtrlMODE::Active);
            CloseZoomEvent();
            _ReqChangeCtrlStatus(eCtrlSTATUS::Wait);
            break;
        case Keep:
            KeepZoomEvent();
            break;
        case Success:
            ClearZoomEvent();
            PlayTimeLine();
            break;
        case None:
        case Execution:
        case Suspend:
            break;
    }
}

void GimickZoomCommonCtrl::PlayTimeLine() {
    m_CtrlSteps = eCtrlSTEPS::Finish;
    if (m_setupData.eID != kNoTimeline) {
        _ReqFieldCtrlEventStart();
        FldStgPlayableDirector::Create(m_setupData);
        m_CtrlSteps = eCtrlSTEPS::Playing;
    }
    _ReqChangeCtrlStatus(eCtrlSTATUS::Clear);
}

bool GimickZoomCommonCtrl::EndClearTL() const {
    return FldStgPlayableDirector::IsPlayEnd(m_setupData.eID);
}

void GimickZoomCommonCtrl::ControlUpdate_Clear() {
    if (m_CtrlSteps == eCtrlSTEPS::Playing) {
        m_CtrlSteps = EndClearTL() ? eCtrlSTEPS::Finish : eCtrlSTEPS::Playing;
        return;
    }
    m_zoomClass.done.Reach();
    FinishEvent();
    _ReqFieldCtrlEventFinsh();
    if (m_zoomClass.isRePlay) {
        SetTargetMode(eApproachCtrlMODE::Active);
    }
    _ReqChangeCtrlStatus(m_zoomClass.isRePlay ? eCtrlSTATUS::Wait : eCtrlSTATUS::Finish);
}

void GimickZoomCommonCtrl::SetTargetMode(eApproachCtrlMODE mode) {
    if (m_target) {
        m_target->_SetApproachCtrlMode(mode);
    }
}

}  // namespace FldStg::Common::Implement
