#include "game/works/machines/lever.h"

namespace FldStg::Common::Implement {

engine::Task<> FSCW_GimickLeverCommonCtrl::LoadAsync() {
    ReqAddLoadResource({m_idClass.leverAnim, m_idClass.doorAnim, m_idClass.leverSound, m_idClass.doorSound});
    return {};
}

void FSCW_GimickLeverCommonCtrl::InitializeSetting() {
    if (m_idClass.leverObjID != kNoObject) {
        m_leverAnimClass.SetObject(ObjectOf(m_idClass.leverObjID));
    }
    if (m_idClass.doorObjID != kNoObject) {
        m_doorAnimClass.SetObject(ObjectOf(m_idClass.doorObjID));
    }
    TouchGimmick::InitializeSetting();
}

void FSCW_GimickLeverCommonCtrl::SwitchSensorOff() const {
    if (m_obj() != nullptr) {
        m_obj()->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    }
}

void FSCW_GimickLeverCommonCtrl::ShowAsDone() {
    SwitchSensorOff();
    Restore(&m_leverAnimClass, m_idClass.leverAnim);
    Restore(&m_doorAnimClass, m_idClass.doorAnim);
    SetShown(m_idClass.colliderId, false);
}

engine::Task<> FSCW_GimickLeverCommonCtrl::Perform() {
    SwitchSensorOff();
    PlaySound(m_idClass.leverSound);
    LeverStart();
    co_await Play(&m_leverAnimClass, m_idClass.leverAnim);
    PlaySound(m_idClass.doorSound);
    co_await Play(&m_doorAnimClass, m_idClass.doorAnim);
    SetShown(m_idClass.colliderId, false);
}

}  // namespace FldStg::Common::Implement
