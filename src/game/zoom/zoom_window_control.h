#pragma once

#include <optional>
#include <span>
#include <vector>

#include "engine/base/maths.h"
#include "engine/base/stepped_task.h"
#include "game/zoom/zoom_content_base.h"
#include "game/zoom/zoom_content_interfaces.h"

namespace SystemFade {
enum class eFadeStatus;
}

namespace Zoom {

class WindowView;

// The one window in which all close-ups are played. It keeps the contents of the running stage, shows the buttons that
// the current one wants, hands it the touches and plays the sequences. What a puzzle means, it never knows.
//
// The stage steps it, and closes it when the content is at FinishWait with a result. Open, Close and SuspendControl
// are requests: the next ZoomUpdate carries out the last of them.
class ZoomWindowControl final {
public:
    using eZoomWindowStatus = Zoom::eZoomWindowStatus;
    using eZoomWindowSuspendControl = Zoom::eZoomWindowSuspendControl;
    using ContentList = std::span<const eZoomContentID>;

    static ZoomWindowControl& GetInstance();
    ZoomWindowControl();
    ~ZoomWindowControl();

    // Once for the run; again changes nothing.
    engine::Task<> SetupAsync();
    void Create(int layer);

    void SetZoomCamera(engine::Camera* camera);
    void UnsetZoomCamera() { SetZoomCamera(nullptr); }

    // The contents of a stage, area by area and in this order. Ids that the catalogue can't make are passed over.
    ResourceList SetupResourceList(ContentList content_list);  // makes them; answers what they want loaded
    void SetSaveDataContent(ContentList content_list, SaveData::FldStgData* saveData);
    void CreateContent(ContentList content_list);
    void AccessSaveDataContent_Init(ContentList content_list);
    void AccessSaveDataContent_Read(ContentList content_list);
    void AccessSaveDataContent_Write(ContentList content_list);
    void AccessSaveDataContent_Write();  // all
    void CleanUpContent();               // a window that is still open closes at once

    bool Open(eZoomContentID content_id);  // false, and nothing else, when it has none such
    void Close() { ZoomWindowRequest = eZoomWindowRequest::Close; }
    void SuspendControl(eZoomWindowSuspendControl suspend_control);
    void ZoomUpdate();

    eZoomWindowStatus ZoomWindowStatus() const { return status_; }
    bool IsClose() const { return status_ == eZoomWindowStatus::Closed; }
    bool IsSuspend() const { return status_ == eZoomWindowStatus::Suspend; }
    ZoomContentBase* CurrentContent() const { return currentContent.get(); }  // stays after the closing
    eZoomContentStatus CheckStatusCurrentContent() const;
    eZoomContentResult CheckResultCurrentContent() const;

    void SetParameterContent(ContentParameterPtr param) { currentContentParam = std::move(param); }
    const ContentParameterPtr& GetParameterContent() const { return currentContentParam; }

private:
    enum class eZoomWindowRequest { None, Open, Close, Resume, SuspendDispOff, SuspendDispOn };
    enum class eSeqSuccessType { Normal, Silent, Continue, ContinueInput };
    using Sequence = engine::Task<> (ZoomWindowControl::*)();

    struct Entry {
        engine::Owned<ZoomContentBase> content;
        bool is_created = false;
    };

    Entry* Find(eZoomContentID content_id);
    void AccessSaveData(ContentList content_list, void (IZoomContentSaveData::*access)());
    template <class Interface>
    Interface* Current() const {
        return dynamic_cast<Interface*>(currentContent.get());
    }

    void SetCurrentContent(ZoomContentBase* content);
    void CarryOutRequest();
    void OpenNow();
    void CloseNow();
    void UpdateButtonView();

    bool TakeInput();  // answers whether the content is to be validated
    void InputCheckContentTouchObject();
    bool IsValidationArmed() const;
    bool TakesCancel() const;  // a tap outside would close it now
    void RunContent(bool armed);
    void Decide(eValidateResult result, bool released_outside);
    void AskContentForSequences();
    void LockButtons();

    // zoom_window_sequences.cpp
    void Begin(eZoomWindowStatus status, Sequence sequence);  // in the next frame, unless another one begins then
    void BeginSuccess(eSeqSuccessType type);
    void BeginEventIfWanted(eEventRun event_run);
    void StepSequence();
    engine::Task<> NextFrame() { return sequence_.NextStep(); }
    engine::Task<> WaitForFade(SystemFade::eFadeStatus status);
    engine::Task<> Succeed();
    engine::Task<> Fail();
    template <class Interface>
    engine::Task<> MoveItem(void (Interface::*start)(), void (Interface::*run)(), bool (Interface::*is_over)());
    engine::Task<> UseItem();
    engine::Task<> GetItem();
    engine::Task<> AskForReset();
    engine::Task<> Reset();
    engine::Task<> StepBack();
    engine::Task<> NextFrameOfStepBack(IZoomContentInputReturn* content);
    engine::Task<> PlayEvent();
    engine::Task<> Suspend();

    engine::Ref<engine::Camera> myCamera;
    int myLayer = 0;
    bool loadedResources = false;
    engine::Owned<WindowView> view_;

    std::vector<Entry> zoomContentList;
    engine::Ref<ZoomContentBase> currentContent;
    ContentParameterPtr currentContentParam;
    std::vector<engine::Ref<InputTouchObject>> contentTouchObjs;

    eZoomWindowRequest ZoomWindowRequest = eZoomWindowRequest::None;
    eZoomWindowStatus status_ = eZoomWindowStatus::Closed;
    bool skipCancel = false;  // the tap that opened the window must not close it

    Sequence next_sequence_ = nullptr;
    engine::SteppedTask sequence_;
    eSeqSuccessType SeqSuccessType = eSeqSuccessType::Normal;
    eEventRun contentEventRun = eEventRun::Intro;
    eZoomWindowSuspendControl ZoomWindowSuspendControl = eZoomWindowSuspendControl::Continue;
    std::optional<engine::Vector3> posSuspendWindow;  // while it is suspended
};

}  // namespace Zoom
