#pragma once

#include "game/works/base/anim_class.h"
#include "game/works/requests/big_speech_bubble_steps.h"

namespace FldStg::Common::GimickBigSpeechBubble {

// Somebody who wants items, and does something when he has them all.
class GimickRequest : public Gimmick {
public:
    struct Setup {
        ObjectID targetObjectID = kNoObject;  // for a character, override Target instead
        std::vector<eItemID> eItemIDs;
        TimelineID orderTlID = kNoTimeline;
        TimelineID clearTlID = kNoTimeline;
        int bubble = 0;
        ObjectID body = kNoObject;  // plays idleClip over and over
        AnimID idleClip = kNoAnim;
        bool leaves = false;     // with the clear timeline: the target is hidden on later visits
        bool isRestored = true;  // false: the clear timeline isn't shown at its end on later visits
        Milestone done = {};
    };

    GimickRequest(FldStgFloatingControl* area, const Setup& setup) : Gimmick(area), m_setup(setup) {}

    FldStgActionObject* m_targetObj() const { return m_target.get(); }

protected:
    virtual FldStgActionObject* Target() { return AddActionObject(m_setup.targetObjectID); }  // asked once
    virtual bool CheckClear() { return m_setup.done.IsReached(); }
    virtual void SetClear() { m_setup.done.Reach(); }
    virtual Task<> Thank() { return {}; }  // after the clear timeline and SetClear, in a field event

    Task<> LoadAsync() override;
    void InitializeSetting() override;
    void _LocalStartUpSetting() override;
    void ControlUpdate() override;

    GimickBigSpeechBubbleStepCtrl m_steps{this};  // has the hooks for opening and closing

private:
    Setup m_setup;
    engine::Ref<FldStgActionObject> m_target;
    AnimClass m_body;
    bool m_isFinish = false;
};

}  // namespace FldStg::Common::GimickBigSpeechBubble
