#pragma once

#include <string_view>

#include "game/works/base/anim_class.h"
#include "game/works/base/gimmick.h"

namespace FldStg::Common::Implement {

// A button in the floor. The girl walks onto it and goes down with it; a timeline shows what it does; then it stays
// down for good, or comes up again. The two classes below move it, by clips or by timelines.
class FSCW_GimickButtonCommonCtrl : public Gimmick {
public:
    struct Setup {
        ObjectID targetBtnObjID;
        std::string_view parentName;                  // the part of it that carries her
        ObjectID targetBtnColObjID = kNoObject;       // keeps her off it until it is touched
        ObjectID targetBtnFloorColObjID = kNoObject;  // its top while it is up; NONE: its own physics collider
        ObjectID targetBtnOnColObjID = kNoObject;     // its top when it stays down
        AnimID onAnimID = kNoAnim;
        AnimID offAnimID = kNoAnim;
        TimelineID pushStartTlID = kNoTimeline;
        TimelineID pushFinishTlID = kNoTimeline;
        TimelineID finishTlID = kNoTimeline;  // what it does
        TimelineID endTlID = kNoTimeline;     // at the very end
        SoundID sound = kNoSound;             // as it goes down
        bool isReplay = false;                // it comes up again
        bool isReversePosition = false;       // before that she walks back
        Milestone done = {};                  // noted at the end of a press
    };

    FldStgActionObject* m_buttonObj() const { return m_button.get(); }

protected:
    FSCW_GimickButtonCommonCtrl(FldStgFloatingControl* area, const Setup& setup)
        : Gimmick(area), m_fieldButtonClass(setup) {}

    // One press, in this order. Each may still change the timelines that follow.
    virtual void TouchTiming() {}
    virtual void PushAction() {}     // it begins to go down
    virtual void ReleaseAction() {}  // to come up
    virtual void FinishTiming() { m_fieldButtonClass.done.Reach(); }

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void ControlUpdate() override;

    // For the two ways to move it.
    virtual void ShowAsPressed() = 0;
    virtual Task<> GoDown() = 0;
    virtual bool ComesUpByItself() const = 0;  // when it has no timeline for what it does
    virtual Task<> ComeUp() = 0;
    void BeginToGoDown();
    void HoldGirl(bool held);  // something else moves her
    void ShowFloor(bool shown);

    Setup m_fieldButtonClass;
    engine::Ref<engine::SceneObject> m_parentObj;

private:
    Task<> Press();
    Task<> StepOn();
    Task<> StepBack(engine::Vector3 position);
    void FinishEvent();
    void ActiveCol(bool shown);

    engine::Ref<FldStgActionObject> m_button;
    engine::Ref<engine::SceneObject> m_colButtonFloorObj;
};

// By `onAnimID` and `offAnimID`.
class FSCW_GimickButtonAnimCommonCtrl : public FSCW_GimickButtonCommonCtrl {
public:
    FSCW_GimickButtonAnimCommonCtrl(FldStgFloatingControl* area, const Setup& setup)
        : FSCW_GimickButtonCommonCtrl(area, setup) {}

protected:
    void InitializeSetting() override;

private:
    void ShowAsPressed() override;
    Task<> GoDown() override;
    bool ComesUpByItself() const override { return m_fieldButtonClass.offAnimID != kNoAnim; }
    Task<> ComeUp() override;

    AnimClass m_anim;
};

// By `pushStartTlID` and `pushFinishTlID`.
class FSCW_GimickButtonTLCommonCtrl : public FSCW_GimickButtonCommonCtrl {
public:
    FSCW_GimickButtonTLCommonCtrl(FldStgFloatingControl* area, const Setup& setup)
        : FSCW_GimickButtonCommonCtrl(area, setup) {}

private:
    void ShowAsPressed() override { Restore(m_fieldButtonClass.pushStartTlID); }
    Task<> GoDown() override;
    bool ComesUpByItself() const override { return m_fieldButtonClass.isReplay; }
    Task<> ComeUp() override;
};

}  // namespace FldStg::Common::Implement
