/*
 * Passes a stage's requests to the one shared close-up window and follows what becomes of them.
 * Open marks a close-up as running, ZoomWindowUpdate turns the window's result into a status and
 * closes it, and CheckResult lets the stage read that status afterwards. Record access goes
 * through the window too, and InitContent has to come before reads and writes.
 */
#include "game/field/map/stage_zoom.h"

#include "engine/base/log.h"
#include "game/save/stages/stage_record.h"
#include "game/zoom/zoom_window_control.h"

namespace FldStg::Common {

using Status = eZoomNazotokiCheckSTATUS;
using Zoom::eZoomContentResult;

namespace {

Zoom::ZoomWindowControl& Window() {
    return Zoom::ZoomWindowControl::GetInstance();
}

constexpr Status StatusOf(eZoomContentResult result) {
    switch (result) {
        case eZoomContentResult::Cancel:
            return Status::Cancel;
        case eZoomContentResult::Success:
            return Status::Success;
        case eZoomContentResult::Failure:
            return Status::Failure;
        case eZoomContentResult::Keep:
            return Status::Keep;
        case eZoomContentResult::None:
            break;
    }
    return Status::None;
}

}  // namespace

void StageZoom::TakeWindow(engine::Camera* camera2D) {
    // The window is shared, so a parameter left from earlier use is dropped before this stage
    // begins.
    Window().SetParameterContent(nullptr);
    Window().SetZoomCamera(camera2D);
}

void StageZoom::ZoomWindowUpdate() {
    Window().ZoomUpdate();
    m_IsSuspended = Window().IsSuspend();
    // A result counts only once the content waits to be finished; before that the status stays at
    // Execution.
    if (Window().CheckStatusCurrentContent() != Zoom::eZoomContentStatus::FinishWait) {
        return;
    }
    const Status result = StatusOf(Window().CheckResultCurrentContent());
    if (result == Status::None) {
        return;
    }
    m_ZoomNazoCheckStatus = result;
    // Keep is passed on like a result but leaves the window open. The others close it, and the
    // status remains readable after that.
    if (result != Status::Keep) {
        Window().Close();
    }
}

void StageZoom::CleanUp() {
    // Written before the contents are cleaned up, while they still hold their state.
    Window().AccessSaveDataContent_Write();
    Window().CleanUpContent();
    Window().UnsetZoomCamera();
}

std::vector<engine::EnumKey> StageZoom::SetupContentResource(ContentList content_list) {
    return Window().SetupResourceList(content_list);
}

void StageZoom::InitContent(ContentList content_list) {
    // The record is handed over first, then the contents are made, and last they take their first
    // state from it.
    Window().SetSaveDataContent(content_list, &StageRecord());
    Window().CreateContent(content_list);
    Window().AccessSaveDataContent_Init(content_list);
}

void StageZoom::ReadContent(ContentList content_list) {
    Window().AccessSaveDataContent_Read(content_list);
}

void StageZoom::WriteContent(ContentList content_list) {
    Window().AccessSaveDataContent_Write(content_list);
}

bool StageZoom::Open(Zoom::eZoomContentID content_id) {
    if (!Window().IsClose()) {
        return false;
    }
    // Replaces the last close-up's result, which would otherwise be read as the answer of this
    // one.
    m_ZoomNazoCheckStatus = Status::Execution;
    if (!Window().Open(content_id)) {
        engine::ReportError("There is no close-up " + std::string(engine::NameOf(content_id)) +
                            ". Its world's m_CloseUps, its area's m_ZoomNazotokiList and the beginnings of names in "
                            "zoom_content_catalog.cpp all have to know it.");
    }
    return true;
}

bool StageZoom::Close() {
    if (Window().IsClose()) {
        return false;
    }
    // Closing from this side leaves no result, unlike the closing in ZoomWindowUpdate.
    m_ZoomNazoCheckStatus = Status::None;
    m_IsSuspended = false;
    Window().Close();
    return true;
}

bool StageZoom::SuspendControl(Zoom::eZoomWindowSuspendControl control) {
    if (!Window().IsSuspend()) {
        return false;
    }
    Window().SuspendControl(control);
    return true;
}

Status StageZoom::CheckResult() const {
    // A suspension hides the stored status without changing it, so the old value shows again when
    // the suspension ends.
    return m_IsSuspended ? Status::Suspend : m_ZoomNazoCheckStatus;
}

void StageZoom::SetParameterContent(Zoom::ContentParameterPtr param) {
    Window().SetParameterContent(std::move(param));
}

Zoom::ContentParameterPtr StageZoom::GetParameterContent() const {
    return Window().GetParameterContent();
}

}  // namespace FldStg::Common
