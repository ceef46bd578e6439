#pragma once

#include "engine/picture/material.h"
#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"

// The parts of a sonar point: the panel on which the blue cat sits, and the hidden spots that it shows.

namespace FldStg::Common::Implement {

enum class eIconKind {
    BlueIcon,  // not found yet
    Default,   // found: an icon like any other
    End,       // no icon any more
};

// A visit first waits for its function, if there is one, to answer true, and then plays its timeline.
struct IconData {
    ObjectID m_objId;
    TimelineID m_blueIconTouchTLId = kNoTimeline;     // the first visit
    TimelineID m_defaultIconTouchTLId = kNoTimeline;  // later ones
    engine::Callback<bool()> m_blueIconTouchFunc = nullptr;
    engine::Callback<bool()> m_aftFunc = nullptr;
    bool m_isReplay = false;  // else the second visit is the last
};

class FldStgBlueIconObject2ndCommon : public FldStgActionObject {
public:
    FldStgBlueIconObject2ndCommon(FldStgCtrlWork* work, engine::SceneObject* object, IconData data)
        : FldStgActionObject(work, object), m_iconData(std::move(data)) {}
    void Init();

    eIconKind Kind() const { return m_iconKind; }
    void SetIcon(eIconKind kind);
    void SetVisible(bool visible) { m_isVisible = visible; }  // while it is blue

    void _ActionIconViewControlUpdate() override;

    IconData m_iconData;

private:
    eIconKind m_iconKind = eIconKind::BlueIcon;
    bool m_isVisible = false;
    engine::MaterialPtr m_defMaterial;
};

struct SonarPanelData {
    ObjectID m_panelId;
    ObjectID m_animObjId;  // the waves
    TimelineID m_sonarStartTlId;
    TimelineID m_sonarFinishTlId;
};

class FldStgSonarPanelObject2ndCommon : public FldStgActionObject {
public:
    FldStgSonarPanelObject2ndCommon(FldStgCtrlWork* work, engine::SceneObject* object, const SonarPanelData& data);

    bool isOn() const { return m_CtrlStatus == eCtrlSTATUS::On; }
    bool isOff() const { return m_CtrlStatus == eCtrlSTATUS::Off; }

    void Update();
    void CatGetOn();
    void CatLeave(bool isEnd);  // at the end the panel gets no icon back

private:
    enum class eCtrlSTATUS { Off, GetOn, GettingOn, On, Leave, Leaving, Finish };

    void BeginSearch();
    void BeginToLeave();
    void EndLeaving();
    void ShowWaves(bool shown);

    SonarPanelData m_data;
    AnimClass m_waves;
    eCtrlSTATUS m_CtrlStatus = eCtrlSTATUS::Off;
    bool m_isEnd = false;
};

}  // namespace FldStg::Common::Implement
