#pragma once

#include "game/works/base/gimmick.h"
#include "game/zoom/zoom_types.h"

namespace FldStg::Common::Implement {

// Something that the girl looks at closely: a touch opens its close-up. When that ends with success a timeline shows
// what has changed in the area, and is restored ever after. After any other end it can be touched again. The object may
// have a part "solved", which is shown once it is.
class GimickZoomCommonCtrl : public Gimmick {
public:
    struct Setup {
        ObjectID targetObjID = kNoObject;  // without one: override CustomizeZoomStartFlag
        Zoom::eZoomContentID zoomContentID{};
        TimelineID clearTL = kNoTimeline;
        eSTART_TYPE clearTL_StartType = eSTART_TYPE::NOT_MOVE;
        TimelineID skipTL = kNoTimeline;  // is restored before the clear timeline
        bool isRePlay = false;            // it can be opened again when it is solved
        Milestone when = {};              // it can't be touched before
        Milestone seen = {};              // noted at each opening
        Milestone done = {};              // noted after the clear timeline, unless the close-up has done so
        Milestone solved = {};            // if it can be opened for ever: from then on it looks solved
        // Where its icon is, if its scene doesn't say.
        FldStgActionObject::SetOPTION icon = {};
    };
    enum class eCtrlSTATUS { Wait, Zoom, Clear, SetUp, Finish };

    GimickZoomCommonCtrl(FldStgFloatingControl* area, const Setup& setup);

    eCtrlSTATUS m_CtrlStatus() const { return GetCtrlStatus<eCtrlSTATUS>(); }
    FldStgActionObject* m_targetObj() const { return m_target.get(); }

protected:
    virtual void Initialize() {}  // the target is there
    virtual bool CheckClear();
    virtual void SetClearObject() {}  // each time the area starts and it is solved

    // One visit, in this order.
    virtual bool CustomizeZoomStartFlag();  // she has come
    virtual void ActionTouchPoint() {}
    virtual bool BeforeOpenZoomEvent() { return true; }  // false: is asked again in the next frame
    virtual void KeepZoomEvent() {}                      // each frame while the result is Keep
    virtual void CloseZoomEvent() {}                     // cancelled, or failed
    virtual void ClearZoomEvent() {}                     // solved; before the timeline
    virtual void FinishEvent() {}                        // after it

    virtual void ControlUpdate_Finish() {}  // each frame when it is over for good
    virtual void Update() {}                // each frame

    void InitializeSetting() override;
    void OnRestored() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;

    void PlayTimeLine();  // goes on as after a success
    bool EndClearTL() const;
    void SetTargetMode(eApproachCtrlMODE mode);

    Setup m_zoomClass;
    TimelineSetup m_setupData;  // how the clear timeline is played

private:
    enum class eCtrlSTEPS { Start, Playing, Finish };

    void PlaySkipTimeLine();
    void ControlUpdate_Wait();
    void OpenWhenReady();
    void FollowCloseUp();
    void ControlUpdate_Clear();
    void ShowIfSolved() const;

    engine::Ref<FldStgActionObject> m_target;
    engine::Ref<engine::SceneObject> m_solvedLook;
    eCtrlSTEPS m_CtrlSteps = eCtrlSTEPS::Start;
    bool m_isLocked = false;
};

}  // namespace FldStg::Common::Implement
