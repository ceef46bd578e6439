#include "game/field/fld_stg_ctrl_work.h"

#include <algorithm>

#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/fld_stg_map_control.h"
#include "middle/resource/resource_manager.h"

namespace {

scr_CharaBaseControl* GirlIn(const engine::Ref<FldStgFloatingControl>& area) {
    return area ? GirlOf(area->m_ParentMapCtrl.get()) : nullptr;
}

scr_CharaHumanControl* HumanIn(const engine::Ref<FldStgFloatingControl>& area) {
    return dynamic_cast<scr_CharaHumanControl*>(GirlIn(area));
}

void Show(scr_CharaBaseControl* character, bool is_shown) {
    if (character != nullptr) {
        character->object().SetActive(is_shown);
    }
}

}  // namespace

FldStgCtrlWork::FldStgCtrlWork(FldStgFloatingControl* _ParentFloatingCtrl)
    : m_ParentFloatingCtrl(_ParentFloatingCtrl) {}

FldStgCtrlWork::~FldStgCtrlWork() = default;

FldStgMapControl& FldStgCtrlWork::map() const {
    return area().map();
}

scr_CharaHumanControl& FldStgCtrlWork::girl() const {
    return dynamic_cast<scr_CharaHumanControl&>(*map().m_ControlTargetCharaCtrl);
}

scr_CharaBaseControl* FldStgCtrlWork::partner() const {
    return m_ParentFloatingCtrl ? map().m_ControlTargetPartnerCtrl.get() : nullptr;
}

void FldStgCtrlWork::ReqAddLoadResource(engine::EnumKey id) const {
    area().ReqAddLoadResource(id);
}

void FldStgCtrlWork::ReqAddLoadResource(std::initializer_list<engine::EnumKey> ids) const {
    area().ReqAddLoadResource(ids);
}

engine::SceneObject& FldStgCtrlWork::ObjectOf(kvatRsrc::RsrcHieTemplate::eID id) {
    engine::SceneObject* object = kvatMiddle::ResourceManager::GetLoadedResource(id);
    if (object == nullptr) {
        throw std::logic_error(engine::EnumKey(id).ToString() + " is in no scene that is loaded");
    }
    return *object;
}

void FldStgCtrlWork::SetShown(kvatRsrc::RsrcHieTemplate::eID id, bool shown) {
    if (id != kvatRsrc::RsrcHieTemplate::eID{-1}) {
        ObjectOf(id).SetActive(shown);
    }
}

void FldStgCtrlWork::SetShownIfThere(kvatRsrc::RsrcHieTemplate::eID id, bool shown) {
    if (engine::SceneObject* object = kvatMiddle::ResourceManager::GetLoadedResource(id)) {
        object->SetActive(shown);
    }
}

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

bool FldStgCtrlWork::_ReqFieldCtrlEventStart(bool b_IsStartUpReq) {
    if (!m_ParentFloatingCtrl || !area()._ReqFieldCtrlEventStart(b_IsStartUpReq)) {
        return false;
    }
    if (scr_CharaBaseControl* girl = GirlIn(m_ParentFloatingCtrl)) {
        girl->_ResetTouchMoveTargetParams();
    }
    return true;
}

void FldStgCtrlWork::_ReqFieldCtrlEventFinsh() {
    if (m_ParentFloatingCtrl) {
        area()._ReqFieldCtrlEventFinish();
    }
}

void FldStgCtrlWork::_ReqControlCharaAction(engine::EnumKey _ActionId, CharaActionEventHandler _ActionEventHandler) {
    _ReqControlCharaAction(_ActionId, false, std::move(_ActionEventHandler));
}

void FldStgCtrlWork::_ReqControlCharaAction(engine::EnumKey _ActionId, bool b_SameCheck,
                                            CharaActionEventHandler _ActionEventHandler) {
    if (scr_CharaBaseControl* girl = GirlIn(m_ParentFloatingCtrl)) {
        girl->_ActionCtrlReqChange(_ActionId, b_SameCheck, std::move(_ActionEventHandler));
    }
}

void FldStgCtrlWork::_ReqPartnerCatAction(engine::EnumKey _ActionId, CharaActionEventHandler _ActionEventHandler) {
    if (GirlIn(m_ParentFloatingCtrl) != nullptr && partner() != nullptr) {
        partner()->_ActionCtrlReqChange(_ActionId, false, std::move(_ActionEventHandler));
    }
}

void FldStgCtrlWork::Refuse() {
    _ReqControlCharaAction(eHumanActionID::IyaIya, true);
}

bool FldStgCtrlWork::_IsControlCharaNowAction() const {
    const scr_CharaBaseControl* girl = GirlIn(m_ParentFloatingCtrl);
    return girl != nullptr && girl->m_IsActionNow();
}

bool FldStgCtrlWork::_ReqControlCharaObjectPickUp(FldStgActionObjectBring* _ActObject, bool b_IsTargetHigh) {
    scr_CharaHumanControl* human = HumanIn(m_ParentFloatingCtrl);
    return human != nullptr && human->_ReqPickUpBringObject(_ActObject, b_IsTargetHigh);
}

bool FldStgCtrlWork::_ReqControlCharaObjectHandOver(FldStgActionObjectPlace* _ActObject, bool b_IsHigh,
                                                    eCatchLocationTYPE _CatchLocType) {
    scr_CharaHumanControl* human = HumanIn(m_ParentFloatingCtrl);
    return human != nullptr && human->_ReqHandOverPlaceObject(_ActObject, b_IsHigh, _CatchLocType);
}

void FldStgCtrlWork::_ReqFieldCtrlSetActive_CtrlChr(bool b_Value) {
    Show(GirlIn(m_ParentFloatingCtrl), b_Value);
}

void FldStgCtrlWork::_ReqFieldCtrlSetActive_PtnrCat(bool b_Value) {
    Show(partner(), b_Value);
}

void FldStgCtrlWork::_ReqChangeCtrlStatus(engine::EnumKey status, engine::EnumKey step) {
    m_iCtrlStatusId = status.value();
    m_iCtrlParam = step.value();
}

void FldStgCtrlWork::SetupUpdateCall() {
    if (m_IsLocalSetuping) {
        SetupUpdate();
    }
}

void FldStgCtrlWork::ControlUpdateCall() {
    UpdateWork();
    ForEachActionObject(&FldStgActionObject::_BaseControlUpdate);
}

void FldStgCtrlWork::ControlUpdateCall_AIconViewCtrl() {
    ForEachActionObject(&FldStgActionObject::_ActionIconViewControlUpdate);
}

void FldStgCtrlWork::_ReqActiveRelease_AIconViewCtrl() {
    ForEachActionObject(&FldStgActionObject::_ActionIconViewControlOnActiveRelease);
}

bool FldStgCtrlWork::CheckActionObjectTouchTrigger() const {
    return std::ranges::any_of(m_ActionObjects, [](const engine::Ref<FldStgActionObject>& object) {
        return object && object->m_IsTouchActionIconTrigger;
    });
}

void FldStgCtrlWork::ForEachActionObject(void (FldStgActionObject::*call)()) {
    for (std::size_t i = 0; i < m_ActionObjects.size(); ++i) {
        if (FldStgActionObject* object = m_ActionObjects[i].get()) {
            (object->*call)();
        }
    }
}
