#pragma once

#include "game/works/base/gimmick.h"
#include "game/works/machines/carried_object.h"

namespace FldStg::Common::Electric {

// A battery that the girl carries about. It sparks while it lies on a panel.
class BatteryActionObject final : public CarriedObject {
public:
    BatteryActionObject(FldStgCtrlWork* work, engine::SceneObject* object, engine::SceneObject* effect)
        : CarriedObject(work, object, kNoSound), m_effObj(effect) {}

    void SetPlaySe(bool plays);  // off at first, for putting it where it was left
    void SetEff(bool shown) { m_effObj->SetActive(shown); }

private:
    bool IsHigh() const override;
    void _PickUpEvent() override;

    engine::Ref<engine::SceneObject> m_effObj;
};

// The panel as a place for the battery.
class PlaceElectric : public FldStgActionObjectPlace {
public:
    using FldStgActionObjectPlace::FldStgActionObjectPlace;

    void _PassedEvent(FldStgActionObjectBring* _BringObject) override;
};

// A panel that has power while the yellow cat sits on it, or a battery lies there. The next touch ends that. It keeps
// nothing in the record: who wants it powered after a load says so with ImmUsePanel.
class FSCW_GimickElectricCommonCtrl : public Gimmick {
public:
    struct Setup {
        ObjectID panelID;
        ObjectID effID;  // sparks while the cat is there
        TimelineID tlStartPanel;
        TimelineID tlEndPanel;
        TimelineID tlNoCatStartPanel = kNoTimeline;  // for the battery
        TimelineID tlNoCatEndPanel = kNoTimeline;
        Milestone catBusy = {};
    };
    enum class eCtrlSTATUS { Standby, StartTimeLine, UsePanel, EndlTimeLine };

    FSCW_GimickElectricCommonCtrl(FldStgFloatingControl* area, const Setup& setup)
        : Gimmick(area), m_panelClass(setup) {}

    eCtrlSTATUS m_CtrlStatus() const { return GetCtrlStatus<eCtrlSTATUS>(); }
    bool GetisElectric() const { return m_isElectric; }
    bool GetisCatElectric() const { return m_isElectric && !m_isUseBattery; }
    PlaceElectric* GetPlaceObject() const { return m_actObjPanel.get(); }
    void VisibleActionIcon(bool visible) { m_actObjPanel->_SetActionIconActive(visible, false); }

    void ImmUsePanel(bool isUseBattery);  // powered at once, and without ActionUsePanel
    void ImmCancelPanel();                // sends the cat away; a battery stays

protected:
    virtual void ActionUsePanel() {}

    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;

private:
    void FindPower();
    void TakePowerAway();
    void BeginEvent(eCtrlSTATUS status);
    Task<> SwitchOn();
    Task<> SwitchOff();
    TimelineID StartTimeline() const;
    void PlaceSparks();
    void ShowSparks();

    Setup m_panelClass;
    engine::Ref<PlaceElectric> m_actObjPanel;
    bool m_isElectric = false;
    bool m_isUseBattery = false;
};

}  // namespace FldStg::Common::Electric
