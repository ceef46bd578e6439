#include "game/works/requests/request.h"

namespace FldStg::Common::GimickBigSpeechBubble {

engine::Task<> GimickRequest::LoadAsync() {
    if (m_setup.idleClip != kNoAnim) {
        ReqAddLoadResource(m_setup.idleClip);
    }
    return Gimmick::LoadAsync();
}

void GimickRequest::InitializeSetting() {
    m_target = Target();
    if (m_setup.idleClip != kNoAnim) {
        m_body.SetObject(ObjectOf(m_setup.body));
        m_body.Loop(m_setup.idleClip);
    }
    m_steps.InitializeSetting({m_target.get(), m_setup.eItemIDs, m_setup.orderTlID, m_setup.clearTlID, m_setup.bubble});
    m_isFinish = CheckClear();
    if (m_isFinish) {
        m_target->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        Restore(m_setup.isRestored ? m_setup.clearTlID : kNoTimeline);
    }
}

void GimickRequest::_LocalStartUpSetting() {
    if (m_setup.leaves && CheckClear()) {
        SetShown(m_setup.targetObjectID, false);
    }
}

void GimickRequest::ControlUpdate() {
    if (m_isFinish) {
        return;
    }
    m_steps.BigSpeechBubbleUpdate();
    m_isFinish = m_steps.IsEnd();
    if (m_isFinish) {
        SetClear();
        RunEvent(&GimickRequest::Thank);
    }
}

}  // namespace FldStg::Common::GimickBigSpeechBubble
