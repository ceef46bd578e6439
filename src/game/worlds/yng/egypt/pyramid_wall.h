#pragma once

#include "game/worlds/yng/yng_progress.h"
#include "game/zoom/kit/drag.h"

namespace FldStg::Yng::Egypt {

// A wall of twelve triangles, and eight panels that are dragged into it. When all lie as in the picture at the top of
// the sphinx's stairs, the centre stone falls out and leaves a hole for the jewel.
class ZoomPyramid final : public Zoom::AreaCloseUp<&FldStgMapProgressControlYng::_Egypt>,
                          public Zoom::IZoomContentInput,
                          public Zoom::IZoomContentInputOK {
public:
    using Sockets = unsigned;  // a bit for each

    ZoomPyramid();

private:
    void ContentInit() override;
    void ContentRunning() override;
    void AcceptItems() override;
    bool IsEnableOK() override { return !_drag.IsCarrying() && Status() != PyramidStatus::CenterPanelFalling; }
    Zoom::eValidateResult Validate() override;

    void DragPanels();
    void Drop(int panel);
    void Place(int panel, Sockets sockets);
    Sockets SocketsUnderFinger(int panel) const;
    PyramidStatus& Status() const { return Record()._PyramidStatus; }

    Zoom::Drag _drag;
    Sockets _covered[8] = {};  // by each panel
};

}  // namespace FldStg::Yng::Egypt
