#pragma once

#include "game/worlds/old/old_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Old::Maze {

// Two stars with five lamps each, to be set three times: in red, in blue and in green. A round begins with all lit. The
// blue cat finds the red pattern in the second room of the maze, and the other two in this one.
class ZoomBinaryStar final : public Zoom::AreaCloseUp<&FldStgMapProgressControlOld::_Maze05>,
                             public Zoom::IZoomContentInput,
                             public Zoom::IZoomContentInputOK {
public:
    ZoomBinaryStar();

private:
    void ContentInit() override { LightAll(); }
    void ContentRunning() override;
    Zoom::eValidateResult Validate() override;

    void LightAll() const;
    void FollowTouches() const;
    void ShowColour(int point, int colour) const;
    BinaryStarStatus& Status() const { return Record()._binaryStarStatus; }
};

}  // namespace FldStg::Old::Maze
