#pragma once

#include <vector>

#include "engine/base/tracked.h"

// What a zoom content can do: the window drives the interfaces that it derives from. Whatever has a usual answer has it
// here, so a content overrides only what is its own.
//
// "Polled" is asked in every frame of a Running or Completed content in which nothing else has been decided.

namespace engine {
class Camera;
}
namespace FldStg::Common {
class FldStgMapProgressControl;
}
namespace SaveData {
struct FldStgData;
}

namespace Zoom {

class InputTouchObject;

enum class eValidateResult {
    None,                  // nothing is decided yet
    Success,               // the clear mark, then the content finishes
    SuccessSilent,         // the same without the mark
    SuccessImmidiate,      // it finishes at once
    SuccessContinue,       // the clear mark, and it goes on
    SuccessContinueInput,  // the same, and the buttons stay in sight
    Failure,               // the miss mark, and it goes on
};
enum class eValidateMode { Default, Invalid, Custom };
enum class eReadyStep { ReadyUp, ReadyOn };     // not yet, now
enum class eSelfReset { None, Exec, Confirm };  // Confirm asks the player first
enum class eSelfReturn { None, Exec };
enum class eReturnAction { Immediate, Fade, Custom };
enum class eItemResult { NONE, FAILURE, SUCCESS };  // SUCCESS starts the item's sequence
enum class eControlStatus { NOT, DOING };
enum class eSuspendType { None, Suspend };
enum class eEventRun { Intro, Running };  // at the opening, during play
enum class eEventType { None, Animation };

// It has an answer. With an OK button it is validated when that is released, without one in every Running frame.
struct IZoomContentInput {
    virtual ~IZoomContentInput() = default;
    virtual void SetObjInit() {}     // the starting look; only the content itself calls this
    virtual void SetObjSuccess() {}  // the solved look; the same
    virtual eValidateResult Validate() = 0;
};

// Of the three buttons, "active" is shown, and "enable" is not greyed.
struct IZoomContentInputOK {
    virtual ~IZoomContentInputOK() = default;
    virtual bool IsActiveOK() { return true; }
    virtual bool IsEnableOK() { return true; }
    virtual void PushOK() {}  // before Validate
};

struct IZoomContentInputReset {
    virtual ~IZoomContentInputReset() = default;
    virtual bool IsActiveRESET() { return true; }
    virtual bool IsEnableRESET() { return true; }
    virtual void PushRESET() = 0;                                     // while the window is covered
    virtual eSelfReset CheckSelfReset() { return eSelfReset::None; }  // polled
};

// The back button, for contents with several views.
struct IZoomContentInputReturn {
    virtual ~IZoomContentInputReturn() = default;
    virtual bool IsActiveRETURN() { return true; }
    virtual bool IsEnableRETURN() { return true; }
    virtual void PushRETURN() = 0;
    virtual eReturnAction ReturnActionStart() { return eReturnAction::Immediate; }
    virtual void ReturnActionRunning() {}
    virtual bool IsEndActionReturn() { return false; }                   // a Custom action must say so itself
    virtual eSelfReturn CheckSelfReturn() { return eSelfReturn::None; }  // polled
};

// The window watches its touch objects. In every Running frame it clears, then notices those that are touched.
struct IZoomContentInputTouch {
    virtual ~IZoomContentInputTouch() = default;
    virtual std::vector<InputTouchObject*> GetListTouchObject() = 0;  // asked before each opening
    virtual void ClearTouchObject() = 0;
    virtual void NoticeTouchObject(InputTouchObject* touch_obj) = 0;
};

// It turns touches into places by itself.
struct IZoomContentInputDirect {
    virtual ~IZoomContentInputDirect() = default;
    virtual void SetInputCamera(engine::Camera* camera) = 0;
};

// An item can be used on it. The content asks the inventory itself; the window also waits until that is at rest.
struct IZoomContentUseItem {
    virtual ~IZoomContentUseItem() = default;
    virtual eItemResult TryUseItem() = 0;  // polled
    virtual void UseItemActionStart() {}
    virtual void UseItemActionRunning() {}
    virtual bool IsEndActionUseItem() { return true; }
};

// It gives an item, in the same way.
struct IZoomContentGetItem {
    virtual ~IZoomContentGetItem() = default;
    virtual eItemResult TryGetItem() = 0;                                        // polled
    virtual eControlStatus CheckStatusGetItem() { return eControlStatus::NOT; }  // after NONE; DOING is as SUCCESS
    virtual void GetItemActionStart() {}
    virtual void GetItemActionRunning() {}
    virtual bool IsEndActionGetItem() { return true; }
};

// It keeps something in the stage's record. Without a record none of the three accesses is called.
struct IZoomContentSaveData {
    virtual ~IZoomContentSaveData() = default;
    virtual void SetSaveData(SaveData::FldStgData* save_data);
    virtual void AccessSaveData_Init() {}   // once, after it was created
    virtual void AccessSaveData_Read() {}   // at each start of its area
    virtual void AccessSaveData_Write() {}  // before the record is stored

    engine::Ref<SaveData::FldStgData> _SaveData;
};

// It reads or writes the world's progress, which it gets before it is created.
struct IZoomContentMapProgress {
    virtual ~IZoomContentMapProgress() = default;
    virtual void SetProgressControl(FldStg::Common::FldStgMapProgressControl* progress_ctrl);

    engine::Ref<FldStg::Common::FldStgMapProgressControl> _ProgressCtrl;
};

// It hands the screen back to the field while it stays open.
struct IZoomContentSuspendable {
    virtual ~IZoomContentSuspendable() = default;
    virtual eSuspendType CheckSuspendStart() = 0;  // polled
    virtual void SuspendStart() {}
    virtual void SuspendEnd() {}
    virtual void SuspendDispOff() {}  // the window has just been moved out of sight
    virtual void SuspendDispOn() {}
};

// It says itself when it is to be validated.
struct IZoomContentValidateControlable {
    virtual ~IZoomContentValidateControlable() = default;
    virtual eValidateMode CheckValidateMode() { return eValidateMode::Custom; }
    virtual bool IsValidatable() { return false; }  // in Custom mode
};

// It does something of its own beside the clear mark.
struct IZoomContentValidateSuccessCustomizable {
    virtual ~IZoomContentValidateSuccessCustomizable() = default;
    virtual eReadyStep SuccessActionReady() { return eReadyStep::ReadyOn; }
    virtual float WaitDelaySuccess() { return 0.0f; }  // seconds for which the mark stays longer
    virtual void SuccessActionStart() {}
    virtual void SuccessActionRunning() {}
    virtual bool IsEndActionSuccess() { return true; }
};

// The same for the miss mark; this action runs only once the mark has ended.
struct IZoomContentValidateFailureCustomizable {
    virtual ~IZoomContentValidateFailureCustomizable() = default;
    virtual eReadyStep FailureActionReady() { return eReadyStep::ReadyOn; }
    virtual float WaitDelayFailure() { return 0.0f; }
    virtual void FailureActionStart() {}
    virtual void FailureActionRunning() {}
    virtual bool IsEndActionFailure() { return true; }
};

// It plays events, during which the window takes no input.
struct IZoomContentEventControlable {
    virtual ~IZoomContentEventControlable() = default;
    virtual eEventType CheckEventStart(eEventRun event_run) = 0;  // polled, and once at the opening
    virtual void EventStart(eEventRun) {}
    virtual void EventRunning(eEventRun) {}
    virtual bool IsEndEvent(eEventRun event_run) = 0;
};

}  // namespace Zoom
