#include "game/works/everyday/touch_gimmick.h"

namespace FldStg::Common::Implement {

void TouchGimmick::InitializeSetting() {
    if (m_touch.objId != kNoObject) {
        m_target = AddActionObject(m_touch.objId);
    }
    m_isDone = !m_touch.isReUse && CheckClear();
    m_isLocked = !m_touch.when.Allows();
    if (m_isDone || m_isLocked) {
        ShowIcon(false);
    }
    if (m_isDone) {
        ShowAsDone();
    }
}

void TouchGimmick::ControlUpdate() {
    if (m_isDone || (m_isLocked && !m_touch.when.Allows())) {
        return;
    }
    if (std::exchange(m_isLocked, false)) {
        ShowIcon(true);
    }
    switch (TriggerCheck()) {
        case eTriggerCheckResult::None:
            break;
        case eTriggerCheckResult::Iyaiya:
            Refuse();
            break;
        case eTriggerCheckResult::Play:
            RunEvent(&TouchGimmick::PerformAndNote);
            break;
    }
}

TouchGimmick::eTriggerCheckResult TouchGimmick::TriggerCheck() {
    return m_target && m_target->_IsActionIconApproachCheck() ? eTriggerCheckResult::Play : eTriggerCheckResult::None;
}

engine::Task<> TouchGimmick::PerformAndNote() {
    ShowIcon(false);
    co_await Perform();
    if (m_touch.isReUse) {
        ShowIcon(true);
    } else {
        NoteAsDone();
    }
}

void TouchGimmick::NoteAsDone() {
    if (!std::exchange(m_isDone, true)) {
        SetClear();
    }
}

void TouchGimmick::ShowIcon(bool shown) {
    if (m_target) {
        m_target->_SetActionIconActive(shown, false);
    }
}

}  // namespace FldStg::Common::Implement
