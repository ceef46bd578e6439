#include "game/field/approach/fld_stg_app_sen_buoy.h"

#include "game/characters/chara_action_types.h"
#include "game/field/approach/fld_stg_action_object.h"
#include "game/field/fld_stg_ctrl_work.h"
#include "game/field/fld_stg_floating_control.h"

FldStgAppSenBuoy::FldStgAppSenBuoy(FldStgCtrlWork* _ParentCtrlWork, FldStgActionObject* _FldStgActObject)
    : m_FldStgActObject(_FldStgActObject), m_ParentCtrlWork(_ParentCtrlWork) {
    if (_FldStgActObject != nullptr) {
        _FldStgActObject->m_LinkSensorBuoy = this;
    }
}

void FldStgAppSenBuoy::_CheckBitShiftClear() {
    for (Mark* mark : {&m_i_CheckBit, &m_i_CheckBit_NumberOne, &m_i_CheckBit_Touch, &m_i_CheckBit_ActionIconTouch}) {
        *mark = {.is_on = false, .was_on = mark->is_on || m_SkipsTriggers};
    }
    m_i_CheckBit_ActionIconApproch = {.is_on = m_HasArrived, .was_on = m_i_CheckBit_ActionIconApproch.is_on};
    m_HasArrived = m_SkipsTriggers = false;
}

void FldStgAppSenBuoy::_CheckBitSetTouch(bool IsTriger) {
    m_i_CheckBit_Touch.is_on = true;
    m_i_CheckBit_Touch.was_on |= !IsTriger;
}

void FldStgAppSenBuoy::_CheckBitSetActionIconApproach(bool b_NoMove) {
    m_HasArrived = true;
    if (m_ParentCtrlWork && m_ParentCtrlWork->m_ParentFloatingCtrl) {
        using Area = FldStgFloatingControl;
        m_ParentCtrlWork->m_ParentFloatingCtrl->m_i_MoveObjAppPointEndTriger |=
            b_NoMove ? Area::kArrived | Area::kWithoutWalking : Area::kArrived;
    }
}

void FldStgAppSenBuoy::_FirstTrigerSkip() {
    for (Mark* mark :
         {&m_i_CheckBit, &m_i_CheckBit_Touch, &m_i_CheckBit_ActionIconTouch, &m_i_CheckBit_ActionIconApproch}) {
        mark->was_on = true;
    }
    m_SkipsTriggers = true;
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
