#include "game/works/requests/request.h"

namespace FldStg::Common::GimickBigSpeechBubble {

void GimickRequest::InitializeSetting() {
    m_target = Target();
    m_steps.InitializeSetting({m_target.get(), m_setup.eItemIDs, m_setup.orderTlID, m_setup.clearTlID, m_setup.bubble});
    m_isFinish = CheckClear();
    if (m_isFinish) {
        m_target->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
        Restore(m_setup.isRestored ? m_setup.clearTlID : kNoTimeline);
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
