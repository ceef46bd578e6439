// What the zoom window plays between two frames of its content. During a sequence the content is neither updated nor
// touched; only the calls of the sequence's own interface reach it. Its last look stays for a frame.

#include "catalogue/rsrc_wav.h"
#include "engine/scene/scene_object.h"
#include "enums/Popup.PopupWindowManager.eKIND.h"
#include "game/items/item_inventory_manager.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/zoom/window_view.h"
#include "game/zoom/zoom_window_control.h"

namespace Zoom {

namespace Inventory = Item::ItemInventoryManager;
namespace Popups = Popup::PopupWindowManager;
using engine::Task;
using SystemFade::eFadeStatus;

namespace {

constexpr float kClearMarkSeconds = 0.5f;
// Added to the place where the window was suspended: from (1, 2, 5) it goes to (1, 2, -15).
constexpr engine::Vector3 kOutOfSight{0.0f, 0.0f, -20.0f};  // behind the camera

}  // namespace

// Only notes what is to be played, so a second call before the next StepSequence replaces the
// first. No sequence may be waiting at this point, because StepSequence would go on with that one;
// Opened and the Abandon in OpenNow see to it.
void ZoomWindowControl::Begin(eZoomWindowStatus status, Sequence sequence) {
    status_ = status;
    next_sequence_ = sequence;
}

void ZoomWindowControl::BeginSuccess(eSeqSuccessType type) {
    SeqSuccessType = type;
    Begin(eZoomWindowStatus::SuccessSequence, &ZoomWindowControl::Succeed);
}

void ZoomWindowControl::BeginEventIfWanted(eEventRun event_run) {
    auto* events = Current<IZoomContentEventControlable>();
    if (events != nullptr && events->CheckEventStart(event_run) != eEventType::None) {
        contentEventRun = event_run;
        Begin(eZoomWindowStatus::EventSequence, &ZoomWindowControl::PlayEvent);
    }
}

// One that fails ends, too: the player can still leave the window.
void ZoomWindowControl::StepSequence() {
    // next_sequence_ is read just for the start. Later frames resume the waiting task where its
    // last NextFrame left it.
    if (sequence_.IsWaiting()) {
        sequence_.Step();
    } else {
        sequence_.Run((this->*next_sequence_)());
    }
    // The content gets its next update in the following frame, as ZoomUpdate has already chosen
    // its branch for this one.
    if (!sequence_.IsWaiting()) {
        status_ = eZoomWindowStatus::Opened;
    }
}

Task<> ZoomWindowControl::Succeed() {
    auto* custom = Current<IZoomContentValidateSuccessCustomizable>();
    const bool has_mark = SeqSuccessType != eSeqSuccessType::Silent;
    while (custom != nullptr && custom->SuccessActionReady() != eReadyStep::ReadyOn) {
        co_await NextFrame();
    }
    if (SeqSuccessType != eSeqSuccessType::ContinueInput) {
        view_->HideButtons();
    }
    if (has_mark) {
        view_->seqSuccess.KickAnimation(kClearMarkSeconds);
    }
    if (custom != nullptr) {
        // Comes after KickAnimation, so that the delay is added to a mark that has been started.
        view_->seqSuccess.Prolong(custom->WaitDelaySuccess());
        custom->SuccessActionStart();
    }
    // The mark and the custom action must both be over, and SuccessActionRunning goes on while
    // either lasts. A Silent success without a custom action passes through once: it starts in
    // frame 1, leaves the loop in frame 2 and finishes the content in frame 3.
    do {
        co_await NextFrame();
        if (custom != nullptr) {
            custom->SuccessActionRunning();
        }
    } while ((has_mark && !view_->seqSuccess.IsEndAnimation()) || (custom && !custom->IsEndActionSuccess()));
    co_await NextFrame();
    view_->seqSuccess.Hide();
    // The two Continue types leave the content Running, so the player goes on with it and
    // TakeInput shows the buttons again.
    if (SeqSuccessType == eSeqSuccessType::Normal || SeqSuccessType == eSeqSuccessType::Silent) {
        currentContent->ContentFinish(eZoomContentResult::Success);
    }
}

Task<> ZoomWindowControl::Fail() {
    auto* custom = Current<IZoomContentValidateFailureCustomizable>();
    while (custom != nullptr && custom->FailureActionReady() != eReadyStep::ReadyOn) {
        co_await NextFrame();
    }
    view_->seqFailure.KickAnimation(0.0f);
    if (custom != nullptr) {
        view_->seqFailure.Prolong(custom->WaitDelayFailure());
        // The start comes together with the mark, but FailureActionRunning waits for the second
        // loop.
        custom->FailureActionStart();
    }
    do {
        co_await NextFrame();
    } while (!view_->seqFailure.IsEndAnimation());
    if (custom != nullptr) {
        do {
            co_await NextFrame();
            custom->FailureActionRunning();
        } while (!custom->IsEndActionFailure());
    }
    co_await NextFrame();
    view_->seqFailure.Hide();
}

template <class Interface>
Task<> ZoomWindowControl::MoveItem(void (Interface::*start)(), void (Interface::*run)(), bool (Interface::*is_over)()) {
    Interface* content = Current<Interface>();
    (content->*start)();
    // The content's action and the inventory must both be at rest. The run method is called before
    // that is asked, so it is called at least once, in the frame after the start.
    do {
        co_await NextFrame();
        (content->*run)();
    } while (!(content->*is_over)() || Inventory::CheckControlStatus() != Inventory::eControlStatus::NotWork);
    co_await NextFrame();
}

Task<> ZoomWindowControl::UseItem() {
    using Content = IZoomContentUseItem;
    return MoveItem(&Content::UseItemActionStart, &Content::UseItemActionRunning, &Content::IsEndActionUseItem);
}

Task<> ZoomWindowControl::GetItem() {
    using Content = IZoomContentGetItem;
    return MoveItem(&Content::GetItemActionStart, &Content::GetItemActionRunning, &Content::IsEndActionGetItem);
}

Task<> ZoomWindowControl::AskForReset() {
    using enum Popups::eRESULT;
    Popups::Show(Popups::eKIND::QUESTION_RESET);
    Popups::eRESULT answer;
    // Other results mean that the player hasn't answered yet. CANCEL ends the sequence with
    // nothing reset.
    do {
        co_await NextFrame();
        answer = Popups::GetResult(Popups::eKIND::QUESTION_RESET);
    } while (answer != OK && answer != CANCEL);
    if (answer == OK) {
        SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000seusehourglass);
    }
    co_await NextFrame();
    if (answer == OK) {
        co_await Reset();
    }
}

Task<> ZoomWindowControl::Reset() {
    view_->Cover();
    co_await WaitForFade(eFadeStatus::FadeOutHOLD);
    // The fade moves only in WaitForFade, so the picture is still covered while PushRESET and the
    // buttons change below.
    view_->myFadeCtrl.KickFadeIn();
    Current<IZoomContentInputReset>()->PushRESET();
    UpdateButtonView();
    co_await WaitForFade(eFadeStatus::FadeInEND);
    co_await NextFrame();
    view_->RemoveCover();
}

Task<> ZoomWindowControl::WaitForFade(eFadeStatus status) {
    do {
        co_await NextFrame();
        // The sequence has to drive the fade itself; without this call the status waited for would
        // not come.
        view_->myFadeCtrl.FadeUpdate();
    } while (view_->myFadeCtrl.FadeStatus() != status);
}

// A Custom action has no fade, and says itself when it is over.
Task<> ZoomWindowControl::StepBack() {
    auto* content = Current<IZoomContentInputReturn>();
    SystemFade::FadeControl& fade = view_->myFadeCtrl;
    content->ReturnActionRunning();
    const eReturnAction action = content->ReturnActionStart();
    if (action == eReturnAction::Fade) {
        view_->Cover();
    }
    // An Immediate return skips both loops: PushRETURN comes in the first frame, and the sequence
    // ends in the next.
    if (action != eReturnAction::Immediate) {
        do {
            co_await NextFrameOfStepBack(content);
        } while (fade.FadeStatus() != eFadeStatus::FadeOutHOLD && !content->IsEndActionReturn());
        // A Custom action that ended the loop by itself has no fade-out to come back from.
        if (fade.FadeStatus() == eFadeStatus::FadeOutHOLD) {
            fade.KickFadeIn();
        }
    }
    content->PushRETURN();
    UpdateButtonView();
    if (action != eReturnAction::Immediate) {
        do {
            co_await NextFrameOfStepBack(content);
        } while (!content->IsEndActionReturn() && fade.FadeStatus() != eFadeStatus::FadeInEND);
    }
    co_await NextFrameOfStepBack(content);
    view_->RemoveCover();
}

Task<> ZoomWindowControl::NextFrameOfStepBack(IZoomContentInputReturn* content) {
    co_await NextFrame();
    view_->myFadeCtrl.FadeUpdate();
    content->ReturnActionRunning();
}

Task<> ZoomWindowControl::PlayEvent() {
    auto* content = Current<IZoomContentEventControlable>();
    // contentEventRun was noted by BeginEventIfWanted, since the sequence starts later than the
    // question was asked.
    content->EventStart(contentEventRun);
    do {
        co_await NextFrame();
        content->EventRunning(contentEventRun);
    } while (!content->IsEndEvent(contentEventRun));
    co_await NextFrame();
}

// The window goes on taking the touches meanwhile, and passes them over.
Task<> ZoomWindowControl::Suspend() {
    using Control = eZoomWindowSuspendControl;
    auto* content = Current<IZoomContentSuspendable>();
    engine::Transform& window = view_->Base().transform();
    // As long as this is set, CloseNow knows that it has to put the window back.
    posSuspendWindow = window.Position();
    content->SuspendStart();
    do {
        co_await NextFrame();
        if (ZoomWindowSuspendControl == Control::DispOff) {
            window.SetPosition(*posSuspendWindow + kOutOfSight);
            content->SuspendDispOff();
            // Only DispOn leads out of here. A Resume sent while the window is out of sight has no
            // effect, so the field has to send DispOn first and Resume in a later frame.
            do {
                co_await NextFrame();
            } while (ZoomWindowSuspendControl != Control::DispOn);
            window.SetPosition(*posSuspendWindow);
            content->SuspendDispOn();
        }
    } while (ZoomWindowSuspendControl != Control::Resume);
    co_await NextFrame();
    // Emptied before SuspendEnd, as the window is back in its place and a later CloseNow has
    // nothing to restore.
    posSuspendWindow.reset();
    content->SuspendEnd();
}

}  // namespace Zoom
