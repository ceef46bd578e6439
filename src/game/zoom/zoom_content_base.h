#pragma once

#include <vector>

#include "engine/base/enum_key.h"
#include "engine/base/tracked.h"
#include "game/zoom/zoom_types.h"

namespace engine {
class SceneObject;
}

namespace Zoom {

using ResourceList = std::vector<engine::EnumKey>;  // ids of any catalogue

// The life of a close-up in the zoom window. It is made once for a stage and opened any number of times. What it can
// do beyond being looked at, it tells by the interfaces of zoom_content_interfaces.h.
//
// Puzzles derive from CloseUp (kit/close_up.h), which does the routine; README.md shows how.
class ZoomContentBase : public engine::Tracked {
public:
    using eZoomContentStatus = Zoom::eZoomContentStatus;
    using eZoomContentResult = Zoom::eZoomContentResult;

    // Set by the window.
    int myLayer = 0;
    eZoomContentID myID{};
    ContentParameterPtr paramBase;  // from the gimmick; what is here at the closing goes back to it

    // Once for a stage, in this order.
    virtual ResourceList SetupResourceList() = 0;
    virtual void Create(engine::SceneObject* parentObj) = 0;
    virtual void ContentInit();
    virtual void Release() = 0;

    // At every opening and closing.
    void ContentStart();
    void ContentCloseEnd();

    // Every frame in which the window is open and plays no sequence, in this order.
    virtual bool HoldWindow() { return false; }  // true: a release outside doesn't cancel
    virtual void TouchInWindow() {}
    virtual void TapInWindow();
    virtual void ContentUpdate();

    // Success and Failure reach the field after the finish action, Cancel at once. Keep changes only the result.
    void ContentFinish(eZoomContentResult result);

    eZoomContentStatus ZoomContentStatus() const { return zoomContentStatus; }
    void SetZoomContentStatus(eZoomContentStatus status);  // step and timer begin anew

    eZoomContentResult ZoomContentResult = eZoomContentResult::None;

protected:
    virtual void ContentLocalStart();
    virtual void ContentLocalCloseEnd();
    virtual void PushCANCEL();

    // One for each status.
    virtual void ContentRunning() {}
    virtual void ContentFinishAction();  // waits 1.5 s
    virtual void ContentFinishWait() {}
    virtual void ContentCompleted() {}

    void ControlStepNext() { ++controlStep; }
    void ControlStepNext(float wait_time);

    int controlStep = 0;                              // within the status
    float controlWaitTimer = 0.0f;                    // seconds left
    bool isCompleted = false;                         // the next opening begins as Completed
    engine::Ref<engine::SceneObject> objContentRoot;  // shown while the content is open

private:
    eZoomContentStatus zoomContentStatus = eZoomContentStatus::None;
};

}  // namespace Zoom
