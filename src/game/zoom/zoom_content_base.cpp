#include "game/zoom/zoom_content_base.h"

#include "engine/base/log.h"
#include "engine/run/clock.h"
#include "engine/scene/scene_object.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/zoom/zoom_content_interfaces.h"

namespace Zoom {

namespace {

constexpr float kFinishSeconds = 1.5f;

}  // namespace

void ZoomContentBase::ContentInit() {
    isCompleted = false;
    SetZoomContentStatus(eZoomContentStatus::None);
}

void ZoomContentBase::ContentStart() {
    // The result of the visit before must not close this one, once the content sets FinishWait by itself.
    ZoomContentResult = eZoomContentResult::None;
    ContentLocalStart();
    SetZoomContentStatus(isCompleted ? eZoomContentStatus::Completed : eZoomContentStatus::Running);
    if (objContentRoot) {
        objContentRoot->SetActive(true);
    }
}

void ZoomContentBase::ContentCloseEnd() {
    ContentLocalCloseEnd();
    SetZoomContentStatus(eZoomContentStatus::None);
    if (objContentRoot) {
        objContentRoot->SetActive(false);
    }
}

void ZoomContentBase::ContentUpdate() {
    switch (zoomContentStatus) {
        case eZoomContentStatus::None:
            break;
        case eZoomContentStatus::Running:
            ContentRunning();
            break;
        case eZoomContentStatus::FinishAction:
            ContentFinishAction();
            break;
        case eZoomContentStatus::FinishWait:
            ContentFinishWait();
            break;
        case eZoomContentStatus::Completed:
            ContentCompleted();
            break;
    }
}

void ZoomContentBase::ContentFinish(eZoomContentResult result) {
    switch (result) {
        case eZoomContentResult::Cancel:
            PushCANCEL();
            SetZoomContentStatus(eZoomContentStatus::FinishWait);
            break;
        case eZoomContentResult::Success:
            isCompleted = true;
            [[fallthrough]];
        case eZoomContentResult::Failure:
            SetZoomContentStatus(eZoomContentStatus::FinishAction);
            break;
        case eZoomContentResult::None:
        case eZoomContentResult::Keep:
            break;
    }
    ZoomContentResult = result;
}

void ZoomContentBase::ContentFinishAction() {
    if (controlStep == 0) {
        ControlStepNext(kFinishSeconds);
        return;
    }
    controlWaitTimer -= engine::clock::FrameTime();
    if (controlWaitTimer < 0.0f) {
        SetZoomContentStatus(eZoomContentStatus::FinishWait);
    }
}

void ZoomContentBase::SetZoomContentStatus(eZoomContentStatus status) {
    zoomContentStatus = status;
    controlStep = 0;
    controlWaitTimer = 0.0f;
}

void ZoomContentBase::ControlStepNext(float wait_time) {
    controlWaitTimer = wait_time;
    ControlStepNext();
}

void ZoomContentBase::ContentLocalStart() {
    engine::log::Write("Base ContentLocalStart");
}

void ZoomContentBase::ContentLocalCloseEnd() {
    engine::log::Write("Base ContentLocalCloseEnd");
}

void ZoomContentBase::PushCANCEL() {
    engine::log::Write("Cancel -> " + engine::ReadableTypeName(typeid(*this)));
}

void ZoomContentBase::TapInWindow() {
    engine::log::Write("Tap(" + engine::ReadableTypeName(typeid(*this)) + ")");
}

void IZoomContentSaveData::SetSaveData(SaveData::FldStgData* save_data) {
    _SaveData = save_data;
}

void IZoomContentMapProgress::SetProgressControl(FldStg::Common::FldStgMapProgressControl* progress_ctrl) {
    _ProgressCtrl = progress_ctrl;
}

}  // namespace Zoom
