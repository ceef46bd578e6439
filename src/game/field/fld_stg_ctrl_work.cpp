#include "game/field/fld_stg_ctrl_work.h"

#include <algorithm>

#include "game/characters/scr_chara_base_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"

FldStgCtrlWork::FldStgCtrlWork(FldStgFloatingControl* _ParentFloatingCtrl)
    : m_ParentFloatingCtrl(_ParentFloatingCtrl) {}

FldStgCtrlWork::~FldStgCtrlWork() = default;

void FldStgCtrlWork::_ReqActionObjectAdd(FldStgActionObject* _ActObject) {
    m_ActionObjects.emplace_back(_ActObject);
    _ActObject->m_ParentCtrlWork = this;
}

void FldStgCtrlWork::_ReqActionObjectRemove(FldStgActionObject* _ActObject) {
    const auto found = std::ranges::find(m_ActionObjects, _ActObject);
    if (found != m_ActionObjects.end()) {
        m_ActionObjects.erase(found);
    }
    _ActObject->m_ParentCtrlWork = nullptr;
}

void FldStgCtrlWork::_ReqControlCharaAction(engine::EnumKey _ActionId, bool b_SameCheck,
                                            CharaActionEventHandler _ActionEventHandler) {
    scr_CharaBaseControl* girl = m_ParentFloatingCtrl ? GirlOf(m_ParentFloatingCtrl->m_ParentMapCtrl.get()) : nullptr;
    if (girl != nullptr) {
        girl->_ActionCtrlReqChange(_ActionId, b_SameCheck, std::move(_ActionEventHandler));
    }
}
