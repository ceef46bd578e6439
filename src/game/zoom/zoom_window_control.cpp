/*
 * Runs the life of a stage's contents and the frame of the window that plays them. Contents are
 * made from id lists, get their records, and are then created inside the view, which Create must
 * have built by then. In a frame ZoomUpdate first carries out the waiting request, then either
 * updates and judges the current content or steps a sequence. status_ decides between the two:
 * Decide moves it away from Opened, and the end of a sequence moves it back. What a content can do
 * is found by dynamic_cast, so a missing interface just leaves its step out.
 */
#include "game/zoom/zoom_window_control.h"

#include "engine/base/run_static.h"
#include "engine/picture/camera.h"
#include "engine/scene/scene_object.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/system/input/game_input_manager.h"
#include "game/zoom/input_touch_object.h"
#include "game/zoom/window_view.h"
#include "game/zoom/zoom_content_catalog.h"

namespace Zoom {

namespace GameInputManager = Game::Common::GameInputManager;

ZoomWindowControl& ZoomWindowControl::GetInstance() {
    static engine::RunStatic<ZoomWindowControl> s_instance;
    return *s_instance;
}

ZoomWindowControl::ZoomWindowControl() = default;
ZoomWindowControl::~ZoomWindowControl() = default;

engine::Task<> ZoomWindowControl::SetupAsync() {
    // The flag goes up after the load, so a call whose load didn't get that far leaves the next
    // one to load again.
    if (!loadedResources) {
        co_await WindowView::LoadAsync();
        loadedResources = true;
    }
}

// The view is built once, with the layer of the first call. A later call with another layer
// reaches only the contents that CreateContent creates afterwards.
void ZoomWindowControl::Create(int layer) {
    myLayer = layer;
    if (!view_) {
        view_ = engine::Make<WindowView>(layer);
    }
}

void ZoomWindowControl::SetZoomCamera(engine::Camera* camera) {
    myCamera = camera;
}

// The contents of a stage.

ZoomWindowControl::Entry* ZoomWindowControl::Find(eZoomContentID content_id) {
    // The pointer leads into zoomContentList, so it must not be kept across a push_back, which may
    // move the entries. An id without an entry gives null.
    return engine::FindIn(zoomContentList, content_id, [](const Entry& entry) { return entry.content->myID; });
}

ResourceList ZoomWindowControl::SetupResourceList(ContentList content_list) {
    ResourceList resources;
    for (const eZoomContentID id : content_list) {
        // For a list that names the same id twice, one content is made and its resources are
        // answered once.
        if (Find(id) != nullptr) {
            continue;
        }
        if (engine::Owned<ZoomContentBase> content = ZoomContentCatalog::MakeContent(id)) {
            // The content is asked before the move hands it to the list.
            std::ranges::copy(content->SetupResourceList(), std::back_inserter(resources));
            zoomContentList.push_back({std::move(content)});
        }
    }
    return resources;
}

void ZoomWindowControl::SetSaveDataContent(ContentList content_list, SaveData::FldStgData* saveData) {
    for (const eZoomContentID id : content_list) {
        const Entry* entry = Find(id);
        // An unknown id gives a null content. dynamic_cast of null is null again, so both branches
        // below are passed over without a check of their own.
        ZoomContentBase* content = entry != nullptr ? entry->content.get() : nullptr;
        if (auto* saving = dynamic_cast<IZoomContentSaveData*>(content)) {
            saving->SetSaveData(saveData);
        }
        if (auto* progressing = dynamic_cast<IZoomContentMapProgress*>(content)) {
            progressing->SetProgressControl(saveData != nullptr ? saveData->GetProgressData() : nullptr);
        }
    }
}

void ZoomWindowControl::CreateContent(ContentList content_list) {
    for (const eZoomContentID id : content_list) {
        Entry* entry = Find(id);
        // exchange answers the old flag and raises it in one go: the first area finds false and
        // creates the content, the second finds true and goes on.
        if (entry != nullptr && !std::exchange(entry->is_created, true)) {  // two areas may list it
            entry->content->myLayer = myLayer;
            entry->content->Create(&view_->Base());
            entry->content->ContentInit();
        }
    }
}

// The caller names the virtual method, and the call through the pointer still reaches the
// content's own override. An entry that isn't created yet is passed over, so CreateContent has to
// come first.
void ZoomWindowControl::AccessSaveData(ContentList content_list, void (IZoomContentSaveData::*access)()) {
    for (const eZoomContentID id : content_list) {
        const Entry* entry = Find(id);
        if (entry == nullptr || !entry->is_created) {
            continue;
        }
        auto* saving = dynamic_cast<IZoomContentSaveData*>(entry->content.get());
        if (saving != nullptr && saving->_SaveData) {
            (saving->*access)();
        }
    }
}

void ZoomWindowControl::AccessSaveDataContent_Init(ContentList content_list) {
    AccessSaveData(content_list, &IZoomContentSaveData::AccessSaveData_Init);
}

void ZoomWindowControl::AccessSaveDataContent_Read(ContentList content_list) {
    AccessSaveData(content_list, &IZoomContentSaveData::AccessSaveData_Read);
}

void ZoomWindowControl::AccessSaveDataContent_Write(ContentList content_list) {
    AccessSaveData(content_list, &IZoomContentSaveData::AccessSaveData_Write);
}

void ZoomWindowControl::AccessSaveDataContent_Write() {
    for (const Entry& entry : zoomContentList) {
        // A list of one, laid over the content's own myID.
        AccessSaveDataContent_Write({&entry.content->myID, 1});
    }
}

void ZoomWindowControl::CleanUpContent() {
    // Closing comes while the contents still exist, since CloseNow calls ContentCloseEnd and goes
    // through their touch objects. It also fills currentContentParam, which is why that is emptied
    // last.
    if (!IsClose()) {
        CloseNow();
    }
    // An Open that is still waiting would otherwise reach OpenNow after its content was released.
    ZoomWindowRequest = eZoomWindowRequest::None;
    for (const Entry& entry : zoomContentList) {
        entry.content->Release();
    }
    zoomContentList.clear();
    currentContentParam = nullptr;  // the next stage must not take it for news
}

// Opening and closing.

bool ZoomWindowControl::Open(eZoomContentID content_id) {
    const Entry* entry = Find(content_id);
    if (entry != nullptr) {
        // The content changes at once, though the window opens in the next ZoomUpdate. From here
        // on CurrentContent and the checks of status and result answer for the new one.
        SetCurrentContent(entry->content.get());
        ZoomWindowRequest = eZoomWindowRequest::Open;
    }
    return entry != nullptr;
}

void ZoomWindowControl::SetCurrentContent(ZoomContentBase* content) {
    currentContent = content;
    // Emptied for a content without touches, too, or OpenNow would register the objects of the
    // previous one.
    contentTouchObjs.clear();
    if (auto* touchable = Current<IZoomContentInputTouch>()) {
        std::ranges::copy(touchable->GetListTouchObject(), std::back_inserter(contentTouchObjs));
    }
    if (auto* direct = Current<IZoomContentInputDirect>()) {
        direct->SetInputCamera(myCamera.get());
    }
    // UpdateButtonView sets just the buttons whose interface the content has, so those of the
    // previous content have to go here.
    view_->HideButtons();
}

void ZoomWindowControl::SuspendControl(eZoomWindowSuspendControl suspend_control) {
    // Continue leaves a waiting request as it is. The others replace it, even an Open or a Close.
    switch (suspend_control) {
        case eZoomWindowSuspendControl::Continue:
            break;
        case eZoomWindowSuspendControl::Resume:
            ZoomWindowRequest = eZoomWindowRequest::Resume;
            break;
        case eZoomWindowSuspendControl::DispOff:
            ZoomWindowRequest = eZoomWindowRequest::SuspendDispOff;
            break;
        case eZoomWindowSuspendControl::DispOn:
            ZoomWindowRequest = eZoomWindowRequest::SuspendDispOn;
            break;
    }
}

eZoomContentStatus ZoomWindowControl::CheckStatusCurrentContent() const {
    return currentContent ? currentContent->ZoomContentStatus() : eZoomContentStatus::None;
}

eZoomContentResult ZoomWindowControl::CheckResultCurrentContent() const {
    return currentContent ? currentContent->ZoomContentResult : eZoomContentResult::None;
}

void ZoomWindowControl::CarryOutRequest() {
    using Control = eZoomWindowSuspendControl;
    // The request is taken out before it is carried out, so one that the content makes in
    // ContentStart or ContentCloseEnd isn't wiped and waits for the next frame.
    switch (std::exchange(ZoomWindowRequest, eZoomWindowRequest::None)) {
        case eZoomWindowRequest::None:
            break;
        case eZoomWindowRequest::Open:
            OpenNow();
            break;
        case eZoomWindowRequest::Close:
            CloseNow();
            break;
        case eZoomWindowRequest::Resume:
            // The three suspend requests only leave word here. Suspend reads it when it is stepped
            // later in the same ZoomUpdate.
            ZoomWindowSuspendControl = Control::Resume;
            break;
        case eZoomWindowRequest::SuspendDispOff:
            ZoomWindowSuspendControl = Control::DispOff;
            break;
        case eZoomWindowRequest::SuspendDispOn:
            ZoomWindowSuspendControl = Control::DispOn;
            break;
    }
}

void ZoomWindowControl::OpenNow() {
    // StepSequence goes on with a waiting sequence before it starts another, so one left from the
    // previous opening must be dropped.
    sequence_.Abandon();
    status_ = eZoomWindowStatus::Opened;
    view_->Open();
    for (const engine::Ref<InputTouchObject>& touch : contentTouchObjs) {
        if (touch->_collider) {
            touch->_inputCheck = GameInputManager::RegistInputData2D(GameInputManager::ePRIORITY::SCALE_WND_IN,
                                                                     touch->_collider.get(), false);
        }
    }
    // The parameter comes before ContentStart, so that the content can read it there. The buttons
    // and the opening event are asked about afterwards, when the content has been started.
    currentContent->paramBase = currentContentParam;
    currentContent->ContentStart();
    UpdateButtonView();
    // This runs ahead of the switch in ZoomUpdate, so an opening event takes its first step in
    // this very frame. Without one the content gets its first update instead.
    BeginEventIfWanted(eEventRun::Intro);
    skipCancel = true;
}

void ZoomWindowControl::CloseNow() {
    sequence_.Abandon();
    status_ = eZoomWindowStatus::Closed;
    view_->Close();
    // Still set only if a suspension was cut short, as Suspend empties it when it ends by itself.
    // The window, perhaps out of sight, goes back to its place.
    if (posSuspendWindow) {
        view_->Base().transform().SetPosition(*std::exchange(posSuspendWindow, std::nullopt));
    }
    for (const engine::Ref<InputTouchObject>& touch : contentTouchObjs) {
        if (touch) {
            GameInputManager::RemoveInputData(touch->_inputCheck.get());
        }
    }
    if (currentContent) {
        currentContent->ContentCloseEnd();
        // Taken after ContentCloseEnd, so that what the content puts into paramBase there is
        // handed on as well.
        currentContentParam = currentContent->paramBase;
    }
}

// TakeInput repeats this in each Running frame, which also brings back the buttons that
// LockButtons hid or greyed for a sequence.
void ZoomWindowControl::UpdateButtonView() {
    if (auto* reset = Current<IZoomContentInputReset>()) {
        view_->btnReset.Show(reset->IsActiveRESET(), reset->IsEnableRESET());
    }
    if (auto* ok = Current<IZoomContentInputOK>()) {
        view_->btnOk.Show(ok->IsActiveOK(), ok->IsEnableOK());
    }
    if (auto* back = Current<IZoomContentInputReturn>()) {
        view_->btnReturn.Show(back->IsActiveRETURN(), back->IsEnableRETURN());
    }
}

// A frame.

void ZoomWindowControl::ZoomUpdate() {
    CarryOutRequest();
    switch (status_) {
        case eZoomWindowStatus::Closed:
            break;
        case eZoomWindowStatus::Opened:
            RunContent(TakeInput());
            break;
        case eZoomWindowStatus::CancelSequence:
            // The tap came in an earlier frame. The status stays as it is until a Close or an Open
            // is carried out.
            currentContent->ContentFinish(eZoomContentResult::Cancel);
            break;
        default:
            StepSequence();
    }
    if (!IsClose()) {
        // Asked after the frame's work, so a sequence that has just begun already counts.
        view_->ShowWayOut(TakesCancel());
    }
}

bool ZoomWindowControl::TakesCancel() const {
    if (status_ != eZoomWindowStatus::Opened || currentContent->HoldWindow()) {
        return false;
    }
    const eZoomContentStatus status = currentContent->ZoomContentStatus();
    return status == eZoomContentStatus::Running || status == eZoomContentStatus::Completed;
}

bool ZoomWindowControl::TakeInput() {
    view_->ForgetReactions();
    switch (currentContent->ZoomContentStatus()) {
        case eZoomContentStatus::Running:
            UpdateButtonView();
            view_->CheckButtons();
            InputCheckContentTouchObject();
            return IsValidationArmed();
        case eZoomContentStatus::Completed:
            // Set by hand, since UpdateButtonView isn't run for a Completed content. The false
            // below keeps it from being validated, yet Decide still takes a tap outside.
            view_->btnReset.SetStatus(ButtonObject::eStatus::NONE);
            view_->btnOk.SetStatus(ButtonObject::eStatus::NONE);
            return false;
        default:
            return false;
    }
}

void ZoomWindowControl::InputCheckContentTouchObject() {
    auto* content = Current<IZoomContentInputTouch>();
    if (content == nullptr) {
        return;
    }
    // A pass of its own, so that ClearTouchObject finds no flag left from the last frame on any of
    // the objects.
    for (const engine::Ref<InputTouchObject>& touch : contentTouchObjs) {
        if (auto* flags = dynamic_cast<ITouchType*>(touch.get())) {
            flags->_isTrigger = flags->_isPress = flags->_isRelease = false;
        }
    }
    content->ClearTouchObject();

    for (const engine::Ref<InputTouchObject>& touch : contentTouchObjs) {
        Game::Common::InputCheckData* check = touch->_inputCheck.get();
        // A plain object counts as touched on its release alone, one with ITouchType also on the
        // trigger and while it is pressed. A finger held for several frames is thus noticed once
        // by the first kind, but throughout by the second.
        bool is_touched = GameInputManager::IsRelease(check);
        if (auto* flags = dynamic_cast<ITouchType*>(touch.get())) {
            flags->_isRelease = is_touched;
            flags->_isTrigger = GameInputManager::IsTrigger(check);
            flags->_isPress = GameInputManager::IsPress(check);
            is_touched |= flags->_isTrigger || flags->_isPress;
        }
        if (is_touched) {
            content->NoticeTouchObject(touch.get());
        }
    }
}

bool ZoomWindowControl::IsValidationArmed() const {
    auto* control = Current<IZoomContentValidateControlable>();
    switch (control != nullptr ? control->CheckValidateMode() : eValidateMode::Default) {
        case eValidateMode::Default:
            return Current<IZoomContentInputOK>() == nullptr || view_->btnOk.IsReacted();
        case eValidateMode::Custom:
            // control can't be null here, as the mode is Default without it. The question comes
            // before ContentUpdate, so a state that the update brings about counts from the next
            // frame on.
            return control->IsValidatable();
        case eValidateMode::Invalid:
            break;
    }
    return false;
}

// The status is read before the update: a content that ends itself there still gets this frame's decision. Its hold
// counts before and after, so that a scene which begins in the update isn't cut off.
void ZoomWindowControl::RunContent(bool armed) {
    // exchange stands first, so the flag is used up by the first content frame whether or not
    // there is a tap. After an opening event it is still up, because no content frame has passed.
    const bool released_outside = !std::exchange(skipCancel, false) && view_->IsReleasedOutside();
    const bool was_held = currentContent->HoldWindow();
    const eZoomContentStatus status = currentContent->ZoomContentStatus();
    if (view_->IsPressedInside()) {
        currentContent->TouchInWindow();
    }
    if (view_->IsReleasedInside()) {
        currentContent->TapInWindow();
    }
    currentContent->ContentUpdate();

    if (auto* ok = Current<IZoomContentInputOK>(); ok != nullptr && view_->btnOk.IsReacted()) {
        ok->PushOK();
    }
    auto* puzzle = Current<IZoomContentInput>();
    // armed was settled before the update, but Validate judges what ContentUpdate and PushOK have
    // left behind.
    const eValidateResult result = armed && puzzle != nullptr ? puzzle->Validate() : eValidateResult::None;
    if (status == eZoomContentStatus::Running || status == eZoomContentStatus::Completed) {
        Decide(result, released_outside && !was_held && !currentContent->HoldWindow());
    }
    // SuccessImmidiate finishes the content without a sequence. status_ stays Opened then, and the
    // buttons aren't locked.
    if (status_ != eZoomWindowStatus::Opened) {
        LockButtons();
    }
}

void ZoomWindowControl::Decide(eValidateResult result, bool released_outside) {
    // A verdict goes before a tap outside, the tap before the buttons, and the content's own
    // wishes come last. If Validate answers Failure in the frame of such a tap, the miss is played
    // and the tap is dropped.
    switch (result) {
        case eValidateResult::Success:
            return BeginSuccess(eSeqSuccessType::Normal);
        case eValidateResult::SuccessSilent:
            return BeginSuccess(eSeqSuccessType::Silent);
        case eValidateResult::SuccessContinue:
            return BeginSuccess(eSeqSuccessType::Continue);
        case eValidateResult::SuccessContinueInput:
            return BeginSuccess(eSeqSuccessType::ContinueInput);
        case eValidateResult::SuccessImmidiate:
            return currentContent->ContentFinish(eZoomContentResult::Success);
        case eValidateResult::Failure:
            return Begin(eZoomWindowStatus::FailureSequence, &ZoomWindowControl::Fail);
        case eValidateResult::None:
            break;
    }
    if (released_outside) {
        status_ = eZoomWindowStatus::CancelSequence;
    } else if (view_->btnReset.IsReacted()) {
        Begin(eZoomWindowStatus::ResetSequence, &ZoomWindowControl::AskForReset);
    } else if (view_->btnReturn.IsReacted()) {
        Begin(eZoomWindowStatus::ReturnSequence, &ZoomWindowControl::StepBack);
    } else {
        AskContentForSequences();
    }
}

// All are asked, in this order, and the last that wants its sequence gets it. The first can't be spared: what the rules
// for items do when they are asked, such as a scene that they begin to play, is what the later questions answer by.
void ZoomWindowControl::AskContentForSequences() {
    if (auto* reset = Current<IZoomContentInputReset>()) {
        if (const eSelfReset wish = reset->CheckSelfReset(); wish != eSelfReset::None) {
            Begin(eZoomWindowStatus::ResetSequence,
                  wish == eSelfReset::Exec ? &ZoomWindowControl::Reset : &ZoomWindowControl::AskForReset);
        }
    }
    // A wish that is overruled isn't kept: if the content wants to step back and TryUseItem
    // answers SUCCESS in the same frame, the item's sequence is played and the step back has to be
    // asked for again.
    if (auto* back = Current<IZoomContentInputReturn>(); back && back->CheckSelfReturn() == eSelfReturn::Exec) {
        Begin(eZoomWindowStatus::ReturnSequence, &ZoomWindowControl::StepBack);
    }
    if (auto* user = Current<IZoomContentUseItem>(); user && user->TryUseItem() == eItemResult::SUCCESS) {
        Begin(eZoomWindowStatus::UseItemSequence, &ZoomWindowControl::UseItem);
    }
    if (auto* giver = Current<IZoomContentGetItem>()) {
        const eItemResult given = giver->TryGetItem();
        if (given == eItemResult::SUCCESS ||
            (given == eItemResult::NONE && giver->CheckStatusGetItem() == eControlStatus::DOING)) {
            Begin(eZoomWindowStatus::GetItemSequence, &ZoomWindowControl::GetItem);
        }
    }
    if (auto* pause = Current<IZoomContentSuspendable>(); pause && pause->CheckSuspendStart() != eSuspendType::None) {
        // A Resume left from an earlier suspension would end the new one in its second frame.
        ZoomWindowSuspendControl = eZoomWindowSuspendControl::Continue;
        Begin(eZoomWindowStatus::Suspend, &ZoomWindowControl::Suspend);
    }
    BeginEventIfWanted(eEventRun::Running);
}

void ZoomWindowControl::LockButtons() {
    // A custom success may hold back in SuccessActionReady, so its buttons are only greyed here,
    // and Succeed hides them when it is ready. Without one there is no such wait, and they go at
    // once.
    const bool is_solved =
        status_ == eZoomWindowStatus::SuccessSequence && SeqSuccessType != eSeqSuccessType::ContinueInput;
    if (is_solved && Current<IZoomContentValidateSuccessCustomizable>() == nullptr) {
        view_->HideButtons();
    } else {
        view_->GreyButtons();
    }
}

}  // namespace Zoom
