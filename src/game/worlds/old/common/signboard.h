#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Old {

// A signboard, only to look at. The town's shows the order of the trunk's buttons, the maze's its plan.
class ZoomSignboard final : public Zoom::CloseUp {
public:
    explicit ZoomSignboard(Zoom::SpriteID picture);

private:
    void ContentInit() override;

    Zoom::SpriteID _picture;
};

}  // namespace FldStg::Old
