#pragma once

#include <optional>

#include "game/works/base/gimmick.h"
#include "game/works/requests/big_speech_bubble.h"

namespace FldStg::Common::GimickBigSpeechBubble {

struct BigSpeechBubbleInfo {
    FldStgActionObject* targetObject;    // who asks; joins the work, unless it is there already
    std::vector<eItemID> eItemIDs;       // in the order of the bubble's pictures
    TimelineID orderTlID = kNoTimeline;  // plays while the bubble is open
    TimelineID clearTlID = kNoTimeline;
    int bubble = 0;                        // among the target's own
    engine::SceneObject* owner = nullptr;  // where the bubble is, if not at the target
};

// A request from its opening to its end. The girl touches who asks, and his bubble opens; the player chooses an item
// and taps the bubble; a tap beside it closes it. When all is ticked, the clear timeline plays.
//
// GimickRequest is a whole work round one of these. A work that does more keeps its own, and updates it until IsEnd.
class GimickBigSpeechBubbleStepCtrl {
public:
    explicit GimickBigSpeechBubbleStepCtrl(FldStgCtrlWork* work) : m_fldStgCtrlWork(work) {}

    void InitializeSetting(const BigSpeechBubbleInfo& info);  // again for the next request
    void BigSpeechBubbleUpdate();

    bool IsOpen() const { return m_CtrlSteps == eCtrlSTEPS::Open; }  // and waits for the player
    bool IsEnd() const { return m_CtrlSteps == eCtrlSTEPS::Finished; }
    // An open bubble takes touches while they are on. Nobody switches them off today.
    void TouchOn() { isTouch = true; }
    void TouchOff() { isTouch = false; }
    bool IsTicked(eItemID item) const { return m_bubble->IsTicked(item); }
    void ExeCheck(eItemID item) { m_bubble->Tick(item); }  // what was given before

    // To move a picture or its tick; none for an item that isn't wanted.
    const GimickBigSpeechBubbleCtrl::BigSpeechBubbleItem* Find(eItemID item) const { return m_bubble->Find(item); }

    engine::Callback<void()> m_openEvent;
    engine::Callback<void()> m_closeTlEvent;        // closed with something still missing
    engine::Callback<void()> m_clearBeforeTlEvent;  // all is given
    engine::Callback<void()> m_clearAfterTlEvent;

private:
    enum class eCtrlSTEPS {
        Wait,
        Open,
        WaitClose,
        Close,
        WaitStopMotion,
        WaitCorrect,
        Correct,
        ClearTlStart,
        ClearTlWaiting,
        ClearTlEnd,
        Finished,
    };

    void OpenWhenTouched();
    void FollowTouches();
    void CloseWhenGirlIsFree();
    void TakeItem();
    void HideAfterPause();
    void WaitForClearTimeline();
    void Finish();

    bool HasOrder() const { return m_orderTlID != kNoTimeline; }
    void PlayOrderTimeLine() const;
    void StopOrder(bool isEndAdjustCamera, eCtrlSTEPS next);
    void WaitForOrderEnd(eCtrlSTEPS next);

    engine::Ref<FldStgCtrlWork> m_fldStgCtrlWork;
    engine::Ref<FldStgActionObject> m_target;
    std::optional<GimickBigSpeechBubbleCtrl> m_bubble;
    TimelineID m_orderTlID = kNoTimeline;
    TimelineID m_clearTlID = kNoTimeline;
    eCtrlSTEPS m_CtrlSteps = eCtrlSTEPS::Wait;
    eItemID m_nowItem{};
    bool isTouch = true;
    float m_waitTime = 0.0f;
};

}  // namespace FldStg::Common::GimickBigSpeechBubble
