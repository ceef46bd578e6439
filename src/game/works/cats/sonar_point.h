#pragma once

#include "game/works/cats/sonar_objects.h"

namespace FldStg::Common::Implement {

// The blue bell sets the cat on a panel, and while it sits there hidden spots show blue icons. It leaves when the
// last of them is found, when the panel is touched again, or when the girl goes too far.
class FldStgSonarPoint2ndCommon : public Gimmick {
public:
    struct Setup {
        SonarPanelData panel;
        std::vector<IconData> icons;
        float cancelCatDistance = 4.92f;
        TimelineID restoredTlId = kNoTimeline;  // is shown at its end when all was found before
        Milestone catBusy = {};
        Milestone done = {};  // noted after the last spot's first visit; then all icons go
    };
    enum class eCtrlSTATUS { Wait, RideCat, LeaveCat, TouchBlueIcon, Complete };
    using Icon = FldStgBlueIconObject2ndCommon;

    FldStgSonarPoint2ndCommon(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

    eCtrlSTATUS m_CtrlStatus() const { return GetCtrlStatus<eCtrlSTATUS>(); }
    bool isOn() const { return m_panel && m_panel->isOn(); }  // the cat sits there
    bool GetisEndAllBlueIconTouch() const;
    FldStgActionObject* Panel() const { return m_panel.get(); }

    void CatLeave(bool isEnd);
    void ManualClear();            // ends every spot, and the point
    void ManualClear(Icon& icon);  // one spot, and the point when all are found

protected:
    virtual bool CheckClear() { return m_setup.done.IsReached(); }
    virtual bool CheckEndTouchBlueIcon() { return CheckClear(); }  // all was found, though there may be more to do
    virtual void SetUpStart() { Restore(m_setup.restoredTlId); }   // at set-up, when that is so

    virtual void RidePoint() {}                             // the cat has sat down
    virtual bool GetIsContinueBlueIcon() { return false; }  // true: this visit doesn't count, and the icon stays blue
    virtual void EndEventBlueIconTouch();                   // after a first visit
    virtual void EndEventDefaultIconTouch() {}              // after a later one, and after ManualClear

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void OnRestored() override;
    void ControlUpdate() override;

    Setup m_setup;  // a constructor may add functions to the icons
    std::vector<engine::Ref<Icon>> m_icons;
    engine::Ref<Icon> m_visitedIcon;

private:
    void VisitReachedIcon();
    void VisitFirstTime(Icon& icon);
    void VisitAgain(Icon& icon);
    Task<> PlayEvent(engine::Callback<bool()> function, TimelineID timeline, bool is_first_visit);
    void RingAtPanel();
    void FollowPanel();
    void VisibleBlueIcon(bool visible);
    void Complete(bool isEnd);

    engine::Ref<FldStgSonarPanelObject2ndCommon> m_panel;
};

}  // namespace FldStg::Common::Implement
