#pragma once

#include "game/works/everyday/zoom_gimmick.h"

namespace FldStg::Mago {

// A close-up that opens a way. That is noted at once, before the timeline shows it.
class GimickLockCtrl : public Common::Implement::GimickZoomCommonCtrl {
public:
    using GimickZoomCommonCtrl::GimickZoomCommonCtrl;

protected:
    void ClearZoomEvent() override { m_zoomClass.done.Reach(); }
};

}  // namespace FldStg::Mago
