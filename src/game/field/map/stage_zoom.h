#pragma once

#include <span>
#include <vector>

#include "game/field/area/area_types.h"
#include "game/zoom/zoom_types.h"

namespace engine {
class Camera;
}

namespace FldStg::Common {

// The stage's side of the close-up window: hands it the areas' requests and the record, closes it when a close-up has
// its result, and keeps that result for the work that asks.
class StageZoom final : public engine::Tracked {
public:
    using ContentList = std::span<const Zoom::eZoomContentID>;

    void TakeWindow(engine::Camera* camera2D);
    void ZoomWindowUpdate();
    void CleanUp();  // all close-ups write the record

    std::vector<engine::EnumKey> SetupContentResource(ContentList content_list);
    void InitContent(ContentList content_list);
    void ReadContent(ContentList content_list);
    void WriteContent(ContentList content_list);

    // Each is false, and does nothing, when the window isn't closed, open or suspended.
    bool Open(Zoom::eZoomContentID content_id);
    bool Close();
    bool SuspendControl(Zoom::eZoomWindowSuspendControl control);
    eZoomNazotokiCheckSTATUS CheckResult() const;

    void SetParameterContent(Zoom::ContentParameterPtr param);
    Zoom::ContentParameterPtr GetParameterContent() const;

private:
    eZoomNazotokiCheckSTATUS m_ZoomNazoCheckStatus = eZoomNazotokiCheckSTATUS::None;  // whatever a suspension says
    bool m_IsSuspended = false;
};

}  // namespace FldStg::Common
