// What the zoom window plays between two frames of its content. During a sequence the content is neither updated nor
// touched; only the calls of the sequence's own interface reach it.

#include "catalogue/rsrc_wav.h"
#include "engine/scene/scene_object.h"
#include "game/items/item_inventory_manager.h"
#include "game/popups/popup_window_manager.h"
#include "game/system/sound/sound_manager.h"
#include "game/zoom/window_view.h"
#include "game/zoom/zoom_window_control.h"

namespace Zoom {

namespace Inventory = Item::ItemInventoryManager;
namespace Popups = Popup::PopupWindowManager;
using SystemFade::eFadeStatus;

namespace {

constexpr float kClearMarkSeconds = 0.5f;
constexpr engine::Vector3 kOutOfSight{0.0f, 0.0f, -20.0f};  // behind the camera

}  // namespace

void ZoomWindowControl::Begin(eZoomWindowStatus sequence, Step step) {
    status_ = sequence;
    sequenceStep = step;
}

void ZoomWindowControl::BeginSuccess(eSeqSuccessType type) {
    SeqSuccessType = type;
    Begin(eZoomWindowStatus::SuccessSequence);
}

void ZoomWindowControl::BeginEventIfWanted(eEventRun event_run) {
    auto* events = Current<IZoomContentEventControlable>();
    if (events != nullptr && events->CheckEventStart(event_run) != eEventType::None) {
        contentEventRun = event_run;
        Begin(eZoomWindowStatus::EventSequence);
    }
}

void ZoomWindowControl::SuccessSequence() {
    auto* custom = Current<IZoomContentValidateSuccessCustomizable>();
    const bool has_mark = SeqSuccessType != eSeqSuccessType::Silent;
    switch (sequenceStep) {
        case Step::Begin:
            if (custom != nullptr && custom->SuccessActionReady() != eReadyStep::ReadyOn) {
                break;
            }
            if (SeqSuccessType != eSeqSuccessType::ContinueInput) {
                view_->HideButtons();
            }
            if (has_mark) {
                view_->seqSuccess.KickAnimation(kClearMarkSeconds);
            }
            if (custom != nullptr) {
                view_->seqSuccess.Prolong(custom->WaitDelaySuccess());
                custom->SuccessActionStart();
            }
            sequenceStep = Step::Wait;
            break;
        case Step::Wait:
            if (custom != nullptr) {
                custom->SuccessActionRunning();
            }
            if ((!has_mark || view_->seqSuccess.IsEndAnimation()) && (!custom || custom->IsEndActionSuccess())) {
                sequenceStep = Step::End;
            }
            break;
        default:
            view_->seqSuccess.Hide();
            if (SeqSuccessType == eSeqSuccessType::Normal || SeqSuccessType == eSeqSuccessType::Silent) {
                currentContent->ContentFinish(eZoomContentResult::Success);
            }
            EndSequence();
    }
}

void ZoomWindowControl::FailureSequence() {
    auto* custom = Current<IZoomContentValidateFailureCustomizable>();
    switch (sequenceStep) {
        case Step::Begin:
            if (custom != nullptr && custom->FailureActionReady() != eReadyStep::ReadyOn) {
                break;
            }
            view_->seqFailure.KickAnimation(0.0f);
            if (custom != nullptr) {
                view_->seqFailure.Prolong(custom->WaitDelayFailure());
                custom->FailureActionStart();
            }
            sequenceStep = Step::Wait;
            break;
        case Step::Wait:
            if (view_->seqFailure.IsEndAnimation()) {
                sequenceStep = custom != nullptr ? Step::WaitCustomAction : Step::End;
            }
            break;
        case Step::WaitCustomAction:
            custom->FailureActionRunning();
            if (custom->IsEndActionFailure()) {
                sequenceStep = Step::End;
            }
            break;
        default:
            view_->seqFailure.Hide();
            EndSequence();
    }
}

template <class Interface>
void ZoomWindowControl::ItemSequence(void (Interface::*start)(), void (Interface::*run)(),
                                     bool (Interface::*is_over)()) {
    Interface* content = Current<Interface>();
    switch (sequenceStep) {
        case Step::Begin:
            (content->*start)();
            sequenceStep = Step::Wait;
            break;
        case Step::Wait:
            (content->*run)();
            if ((content->*is_over)() && Inventory::CheckControlStatus() == Inventory::eControlStatus::NotWork) {
                sequenceStep = Step::End;
            }
            break;
        default:
            EndSequence();
    }
}

void ZoomWindowControl::UseItemSequence() {
    using Content = IZoomContentUseItem;
    ItemSequence(&Content::UseItemActionStart, &Content::UseItemActionRunning, &Content::IsEndActionUseItem);
}

void ZoomWindowControl::GetItemSequence() {
    using Content = IZoomContentGetItem;
    ItemSequence(&Content::GetItemActionStart, &Content::GetItemActionRunning, &Content::IsEndActionGetItem);
}

void ZoomWindowControl::ResetSequence() {
    SystemFade::FadeControl& fade = view_->myFadeCtrl;
    fade.FadeUpdate();
    switch (sequenceStep) {
        case Step::Begin:
            Popups::Show(Popups::eKIND::QUESTION_RESET);
            sequenceStep = Step::Wait;
            break;
        case Step::Wait:
            if (const Popups::eRESULT answer = Popups::GetResult(Popups::eKIND::QUESTION_RESET);
                answer == Popups::eRESULT::OK) {
                SoundManager::PlaySE(kvatRsrc::RsrcWav::eID::snd1000seusehourglass);
                sequenceStep = Step::FadeKick;
            } else if (answer == Popups::eRESULT::CANCEL) {
                sequenceStep = Step::End;
            }
            break;
        case Step::FadeKick:
            view_->Cover();
            sequenceStep = Step::FadeOut;
            break;
        case Step::FadeOut:
            if (fade.FadeStatus() == eFadeStatus::FadeOutHOLD) {
                fade.KickFadeIn();
                Current<IZoomContentInputReset>()->PushRESET();
                UpdateButtonView();
                sequenceStep = Step::FadeIn;
            }
            break;
        case Step::FadeIn:
            if (fade.FadeStatus() == eFadeStatus::FadeInEND) {
                sequenceStep = Step::End;
            }
            break;
        default:
            view_->RemoveCover();
            EndSequence();
    }
}

void ZoomWindowControl::ReturnSequence() {
    auto* content = Current<IZoomContentInputReturn>();
    const auto step_back = [&](Step next) {
        content->PushRETURN();
        UpdateButtonView();
        sequenceStep = next;
    };
    SystemFade::FadeControl& fade = view_->myFadeCtrl;
    fade.FadeUpdate();
    content->ReturnActionRunning();
    switch (sequenceStep) {
        case Step::Begin:
            switch (content->ReturnActionStart()) {
                case eReturnAction::Immediate:
                    step_back(Step::End);
                    break;
                case eReturnAction::Fade:
                    view_->Cover();
                    [[fallthrough]];
                case eReturnAction::Custom:
                    sequenceStep = Step::FadeOut;
                    break;
            }
            break;
        case Step::FadeOut:
            if (fade.FadeStatus() == eFadeStatus::FadeOutHOLD) {
                fade.KickFadeIn();
                step_back(Step::FadeIn);
            } else if (content->IsEndActionReturn()) {
                step_back(Step::FadeIn);
            }
            break;
        case Step::FadeIn:
            if (content->IsEndActionReturn() || fade.FadeStatus() == eFadeStatus::FadeInEND) {
                sequenceStep = Step::End;
            }
            break;
        default:
            view_->RemoveCover();
            EndSequence();
    }
}

void ZoomWindowControl::EventSequence() {
    auto* content = Current<IZoomContentEventControlable>();
    switch (sequenceStep) {
        case Step::Begin:
            content->EventStart(contentEventRun);
            sequenceStep = Step::Wait;
            break;
        case Step::Wait:
            content->EventRunning(contentEventRun);
            if (content->IsEndEvent(contentEventRun)) {
                sequenceStep = Step::End;
            }
            break;
        default:
            EndSequence();
    }
}

// The window goes on taking the touches meanwhile, and passes them over.
void ZoomWindowControl::SuspendSequence() {
    auto* content = Current<IZoomContentSuspendable>();
    engine::Transform& window = view_->Base().transform();
    switch (sequenceStep) {
        case Step::Begin:
            posSuspendWindow = window.Position();
            content->SuspendStart();
            sequenceStep = Step::Wait;
            break;
        case Step::Wait:
            if (ZoomWindowSuspendControl == eZoomWindowSuspendControl::DispOff) {
                window.SetPosition(*posSuspendWindow + kOutOfSight);
                content->SuspendDispOff();
                sequenceStep = Step::DispOff;
            } else if (ZoomWindowSuspendControl == eZoomWindowSuspendControl::Resume) {
                sequenceStep = Step::End;
            }
            break;
        case Step::DispOff:
            if (ZoomWindowSuspendControl == eZoomWindowSuspendControl::DispOn) {
                window.SetPosition(*posSuspendWindow);
                content->SuspendDispOn();
                sequenceStep = Step::Wait;
            }
            break;
        default:
            posSuspendWindow.reset();
            content->SuspendEnd();
            EndSequence();
    }
}

}  // namespace Zoom
