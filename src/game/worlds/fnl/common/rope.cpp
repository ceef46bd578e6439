#include "game/worlds/fnl/common/rope.h"

namespace FldStg::Fnl {

void FSCW_GimickRopeCommonCtrl::InitializeSetting() {
    m_upRopeObject = AddActionObject(m_setup.foot.object);
    m_downRopeObject = AddActionObject(m_setup.top.object);
    ShowIcons(false);
}

void FSCW_GimickRopeCommonCtrl::ControlUpdate() {
    if (!m_isHung) {
        m_isHung = m_setup.when.IsReached();
        if (m_isHung) {
            ShowIcons(true);
            OnHung();
        }
    } else if (m_upRopeObject->_IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickRopeCommonCtrl::RopeUp);
    } else if (m_downRopeObject->_IsActionIconApproachCheck()) {
        RunEvent(&FSCW_GimickRopeCommonCtrl::RopeDown);
    }
}

void FSCW_GimickRopeCommonCtrl::ShowIcons(bool shown) const {
    m_upRopeObject->_SetActionIconActive(shown, false);
    m_downRopeObject->_SetActionIconActive(shown, false);
}

}  // namespace FldStg::Fnl
