#include "game/works/requests/big_speech_bubble_steps.h"

#include "engine/base/lists.h"
#include "engine/run/clock.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/characters/bubbles/scr_speech_bubble_manager.h"
#include "game/field/fld_stg_map_control.h"
#include "game/field/timeline/fld_stg_playable_director.h"

namespace FldStg::Common::GimickBigSpeechBubble {

namespace {

constexpr float kLastTickSeconds = 0.75f;  // it is seen so long

}  // namespace

void GimickBigSpeechBubbleStepCtrl::InitializeSetting(const BigSpeechBubbleInfo& info) {
    m_target = info.targetObject;
    m_orderTlID = info.orderTlID;
    m_clearTlID = info.clearTlID;
    m_CtrlSteps = eCtrlSTEPS::Wait;
    m_nowItem = eItemID::NONE;
    isTouch = true;
    if (FldStgCtrlWork* former = m_target->m_ParentCtrlWork.get()) {
        former->_ReqActionObjectRemove(info.targetObject);
    }
    m_fldStgCtrlWork->_ReqActionObjectAdd(info.targetObject);

    FldStgMapControl& map = m_fldStgCtrlWork->map();
    engine::SceneObject& asker = *m_target->m_AtachSceneObject;
    const SpeechBubble::SpeechBubbleClass* layout = map.m_SpeechBubbleManager->GetOwnBubble(&asker, info.bubble);
    if (layout == nullptr && info.owner != nullptr) {  // a mere thing: it is she who thinks of what it lacks
        layout = map.m_SpeechBubbleManager->GetOwnBubble(info.owner, info.bubble);
    }
    if (layout == nullptr) {
        throw std::logic_error(asker.name() + " has no such bubble to ask with.");
    }
    m_bubble.emplace(map, info.owner != nullptr ? *info.owner : asker, *layout, info.eItemIDs);
}

void GimickBigSpeechBubbleStepCtrl::BigSpeechBubbleUpdate() {
    switch (m_CtrlSteps) {
        case eCtrlSTEPS::Wait:
            OpenWhenTouched();
            break;
        case eCtrlSTEPS::Open:
            FollowTouches();
            break;
        case eCtrlSTEPS::WaitClose:
            WaitForOrderEnd(eCtrlSTEPS::Close);
            break;
        case eCtrlSTEPS::Close:
            CloseWhenGirlIsFree();
            break;
        case eCtrlSTEPS::WaitStopMotion:
            StopOrder(false, eCtrlSTEPS::WaitCorrect);
            break;
        case eCtrlSTEPS::WaitCorrect:
            WaitForOrderEnd(eCtrlSTEPS::Correct);
            break;
        case eCtrlSTEPS::Correct:
            TakeItem();
            break;
        case eCtrlSTEPS::ClearTlStart:
            HideAfterPause();
            break;
        case eCtrlSTEPS::ClearTlWaiting:
            WaitForClearTimeline();
            break;
        case eCtrlSTEPS::ClearTlEnd:
            Finish();
            break;
        case eCtrlSTEPS::Finished:
            break;
    }
}

void GimickBigSpeechBubbleStepCtrl::OpenWhenTouched() {
    if (!m_target->_IsActionIconApproachCheck()) {
        return;
    }
    PlayOrderTimeLine();
    m_bubble->SetVisible(true);
    m_openEvent();
    m_target->_SetApproachCtrlMode(eApproachCtrlMODE::SensorOff);
    m_fldStgCtrlWork->_ReqFieldCtrlEventStart();
    m_CtrlSteps = eCtrlSTEPS::Open;
}

void GimickBigSpeechBubbleStepCtrl::FollowTouches() {
    if (!isTouch) {
        return;
    }
    m_nowItem = m_bubble->OfferedItem();
    if (m_nowItem != eItemID::NONE) {
        m_CtrlSteps = HasOrder() ? eCtrlSTEPS::WaitStopMotion : eCtrlSTEPS::Correct;
    } else if (m_bubble->IsTouchedOutside() && HasOrder()) {
        StopOrder(true, eCtrlSTEPS::WaitClose);
    } else if (m_bubble->IsTouchedOutside()) {
        m_CtrlSteps = eCtrlSTEPS::Close;
    }
}

void GimickBigSpeechBubbleStepCtrl::CloseWhenGirlIsFree() {
    if (m_fldStgCtrlWork->_IsControlCharaNowAction()) {
        return;
    }
    m_target->_SetApproachCtrlMode(eApproachCtrlMODE::Active);
    m_CtrlSteps = eCtrlSTEPS::Wait;
    m_bubble->SetVisible(false);
    m_closeTlEvent();
    m_fldStgCtrlWork->_ReqFieldCtrlEventFinsh();
}

void GimickBigSpeechBubbleStepCtrl::TakeItem() {
    m_bubble->Take(std::exchange(m_nowItem, eItemID::NONE));
    if (!m_bubble->IsClear()) {
        m_CtrlSteps = eCtrlSTEPS::Open;
        PlayOrderTimeLine();
        return;
    }
    m_clearBeforeTlEvent();
    m_waitTime = kLastTickSeconds;
    m_CtrlSteps = eCtrlSTEPS::ClearTlStart;
}

void GimickBigSpeechBubbleStepCtrl::HideAfterPause() {
    m_waitTime -= engine::clock::FrameTime();
    if (m_waitTime > 0.0f) {
        return;
    }
    m_bubble->SetVisible(false);
    if (m_clearTlID == kNoTimeline) {
        Finish();
    } else {
        FldStgPlayableDirector::Create(m_clearTlID);
        m_CtrlSteps = eCtrlSTEPS::ClearTlWaiting;
    }
}

void GimickBigSpeechBubbleStepCtrl::WaitForClearTimeline() {
    if (FldStgPlayableDirector::IsPlayEnd(m_clearTlID)) {
        m_clearAfterTlEvent();
        m_CtrlSteps = eCtrlSTEPS::ClearTlEnd;
    }
}

void GimickBigSpeechBubbleStepCtrl::Finish() {
    m_CtrlSteps = eCtrlSTEPS::Finished;
    m_fldStgCtrlWork->_ReqFieldCtrlEventFinsh();
}

void GimickBigSpeechBubbleStepCtrl::PlayOrderTimeLine() const {
    if (HasOrder()) {
        FldStgPlayableDirector::Create({.eID = m_orderTlID,
                                        ._MoveAppMoceChr = eControlTargetMoveAppMODE::Cancel,
                                        ._MoveAppMoceCat = eControlTargetMoveAppMODE::Cancel});
    }
}

// A timeline that hasn't begun to play can't be stopped: the step stays.
void GimickBigSpeechBubbleStepCtrl::StopOrder(bool isEndAdjustCamera, eCtrlSTEPS next) {
    const eTimelineSTEP step = FldStgPlayableDirector::ReqCheckStep(m_orderTlID);
    if (step < eTimelineSTEP::MOVE_START_POS || step > eTimelineSTEP::TIMELINE_KICK) {
        FldStgPlayableDirector::ReqStop(m_orderTlID, isEndAdjustCamera);
        m_CtrlSteps = next;
    }
}

void GimickBigSpeechBubbleStepCtrl::WaitForOrderEnd(eCtrlSTEPS next) {
    if (FldStgPlayableDirector::IsPlayEnd(m_orderTlID)) {
        m_CtrlSteps = next;
    }
}

}  // namespace FldStg::Common::GimickBigSpeechBubble
