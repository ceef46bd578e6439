#include "game/field/approach/fld_stg_app_sen_buoy.h"

#include "game/characters/chara_action_types.h"
#include "game/field/approach/fld_stg_action_object.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "game/field/fld_stg_floating_control.h"

namespace {

constexpr int kCountsAsOn = 0x100;  // in this frame, when the next one begins
constexpr int kArrived = 0x1000;    // the next frame begins with a trigger

int NextFrame(int history) {
    const int seen = (history & kCountsAsOn) != 0 ? history | 1 : history;
    return (seen & 0x7f) << 1;
}

}  // namespace

FldStgAppSenBuoy::FldStgAppSenBuoy(FldStgCtrlWork* _ParentCtrlWork, FldStgActionObject* _FldStgActObject)
    : m_FldStgActObject(_FldStgActObject), m_ParentCtrlWork(_ParentCtrlWork) {
    if (_FldStgActObject != nullptr) {
        _FldStgActObject->m_LinkSensorBuoy = this;
    }
}

void FldStgAppSenBuoy::_CheckBitShiftClear() {
    for (int* history : {&m_i_CheckBit, &m_i_CheckBit_NumberOne, &m_i_CheckBit_Touch, &m_i_CheckBit_ActionIconTouch}) {
        *history = NextFrame(*history);
    }
    const bool has_arrived = (m_i_CheckBit_ActionIconApproch & kArrived) != 0;
    m_i_CheckBit_ActionIconApproch = (m_i_CheckBit_ActionIconApproch & 0x7ff) << 1 | (has_arrived ? 1 : 0);
}

void FldStgAppSenBuoy::_CheckBitSetActionIconApproach(bool b_NoMove) {
    m_i_CheckBit_ActionIconApproch |= kArrived;
    if (m_ParentCtrlWork && m_ParentCtrlWork->m_ParentFloatingCtrl) {
        m_ParentCtrlWork->m_ParentFloatingCtrl->m_i_MoveObjAppPointEndTriger |= b_NoMove ? 3 : 1;
    }
}

void FldStgAppSenBuoy::_FirstTrigerSkip() {
    for (int* history :
         {&m_i_CheckBit, &m_i_CheckBit_Touch, &m_i_CheckBit_ActionIconTouch, &m_i_CheckBit_ActionIconApproch}) {
        *history |= kCountsAsOn | 2;
    }
}

bool FldStgAppSenBuoy::_IsCheckSensorOnNumberOneApproach(bool isCondiOK) {
    if (!m_IsActionIconApprochTriger()) {
        return false;
    }
    if (!isCondiOK && m_ParentCtrlWork) {
        m_ParentCtrlWork->_ReqControlCharaAction(eHumanActionID::IyaIya, true);
    }
    return isCondiOK;
}
