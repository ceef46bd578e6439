#include "game/works/cats/electric_panel.h"

#include "catalogue/rsrc_wav.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/scr_chara_human_control.h"
#include "game/field/fld_stg_floating_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"

namespace FldStg::Common::Electric {

using engine::SceneObject;
using engine::Task;

// --- The battery

void BatteryActionObject::SetPlaySe(bool plays) {
    m_sound = plays ? SoundID::snd1000secatbtymove : kNoSound;
}

bool BatteryActionObject::IsHigh() const {
    return m_AtachSceneObject->transform().Position().y - m_ParentCtrlWork->girl().GetPosition().y >= kHighUp;
}

void BatteryActionObject::_PickUpEvent() {
    CarriedObject::_PickUpEvent();
    SetEff(false);
}

void PlaceElectric::_PassedEvent(FldStgActionObjectBring* _BringObject) {
    if (_BringObject == nullptr || !m_AtachSceneObject) {
        return;
    }
    if (auto* battery = dynamic_cast<BatteryActionObject*>(_BringObject)) {
        battery->SetEff(true);
    }
    SceneObject& object = *_BringObject->m_AtachSceneObject;
    if (m_PlaceObjSettings) {
        object.SetParent(m_PlaceObjSettings->m_PlacePoint.get());
        object.transform().SetLocalPosition({});
    } else {
        object.SetParent(m_AtachSceneObject.get());
        _BringObject->ReqSetLocalOffset(eOffsetTYPE::Catch);
    }
    object.transform().SetRotation(engine::Quaternion::Euler({0.0f, 180.0f, 0.0f}));
}

// --- The panel

void FSCW_GimickElectricCommonCtrl::InitializeSetting() {
    m_actObjPanel = AddActionObject<PlaceElectric>(m_panelClass.panelID);
    SetShown(m_panelClass.effID, false);
}

void FSCW_GimickElectricCommonCtrl::_LocalStartUpSetting() {
    if (area().m_reqResettingOnBackFromMapView() && m_isElectric) {
        ImmUsePanel(m_isUseBattery);
    }
}

void FSCW_GimickElectricCommonCtrl::ImmUsePanel(bool isUseBattery) {
    m_isUseBattery = isUseBattery;
    m_isElectric = true;
    FldStgPlayableDirector::Create({.eID = StartTimeline(), .isLastFrame = true});
    PlaceSparks();
    ShowSparks();
    _ReqChangeCtrlStatus(eCtrlSTATUS::UsePanel);
}

void FSCW_GimickElectricCommonCtrl::ImmCancelPanel() {
    if (GetisCatElectric()) {
        BeginEvent(eCtrlSTATUS::EndlTimeLine);
    }
}

void FSCW_GimickElectricCommonCtrl::ControlUpdate() {
    switch (m_CtrlStatus()) {
        case eCtrlSTATUS::Standby:
            FindPower();
            break;
        case eCtrlSTATUS::StartTimeLine:
            Run(SwitchOn());
            break;
        case eCtrlSTATUS::UsePanel:
            TakePowerAway();
            break;
        case eCtrlSTATUS::EndlTimeLine:
            Run(SwitchOff());
            break;
    }
}

// A battery in her hands comes before the bell.
void FSCW_GimickElectricCommonCtrl::FindPower() {
    if (!m_actObjPanel->_IsActionIconApproachCheck()) {
        return;
    }
    const bool has_battery = dynamic_cast<BatteryActionObject*>(girl().m_NowBringActionObjTarget.get()) != nullptr;
    if (has_battery && _ReqControlCharaObjectHandOver(m_actObjPanel.get())) {
        m_isUseBattery = true;
        BeginEvent(eCtrlSTATUS::StartTimeLine);
    } else if (m_panelClass.catBusy.IsReached()) {
        RefuseForBusyCat();
    } else if (UseItem(eItemID::Yel_BELL)) {
        BeginEvent(eCtrlSTATUS::StartTimeLine);
    }
}

void FSCW_GimickElectricCommonCtrl::TakePowerAway() {
    if (!m_actObjPanel->_IsActionIconApproachCheck()) {
        return;
    }
    FldStgActionObjectBring* battery = m_actObjPanel->m_PassedActionObject.get();
    if (battery == nullptr || _ReqControlCharaObjectPickUp(battery)) {
        m_actObjPanel->m_PassedActionObject = nullptr;
        BeginEvent(eCtrlSTATUS::EndlTimeLine);
    }
}

void FSCW_GimickElectricCommonCtrl::BeginEvent(eCtrlSTATUS status) {
    _ReqFieldCtrlEventStart();
    _ReqChangeCtrlStatus(status);
}

Task<> FSCW_GimickElectricCommonCtrl::SwitchOn() {
    PlaceSparks();
    co_await Play(StartTimeline());
    m_isElectric = true;
    ShowSparks();
    _ReqFieldCtrlEventFinsh();
    _ReqChangeCtrlStatus(eCtrlSTATUS::UsePanel);
    ActionUsePanel();
}

Task<> FSCW_GimickElectricCommonCtrl::SwitchOff() {
    if (m_isUseBattery) {
        co_await Play(m_panelClass.tlNoCatEndPanel);
    } else {
        SetShown(m_panelClass.effID, false);
        co_await Play(m_panelClass.tlEndPanel);
        SetShown(m_panelClass.effID, false);  // the timeline may have shown it again
    }
    m_isElectric = false;
    m_isUseBattery = false;
    _ReqFieldCtrlEventFinsh();
    _ReqChangeCtrlStatus(eCtrlSTATUS::Standby);
}

TimelineID FSCW_GimickElectricCommonCtrl::StartTimeline() const {
    return m_isUseBattery ? m_panelClass.tlNoCatStartPanel : m_panelClass.tlStartPanel;
}

// Several panels may share one effect. A battery has its own.
void FSCW_GimickElectricCommonCtrl::PlaceSparks() {
    if (!m_isUseBattery) {
        ObjectOf(m_panelClass.effID).transform().SetPosition(ObjectOf(m_panelClass.panelID).transform().Position());
    }
}

void FSCW_GimickElectricCommonCtrl::ShowSparks() {
    if (!m_isUseBattery) {
        SetShown(m_panelClass.effID, true);
    }
}

}  // namespace FldStg::Common::Electric
