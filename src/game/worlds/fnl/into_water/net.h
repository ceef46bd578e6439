#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Fnl::IntoWater {

// The net that holds a board down. A tap anywhere with the angler's scissors cuts it.
class ZoomNet final : public Zoom::CloseUp {
public:
    ZoomNet();

private:
    void ContentRunning() override;
    void AcceptItems() override;
    engine::Task<> Cut();

    bool _reqUseItem = false;  // the window was tapped in this frame
};

}  // namespace FldStg::Fnl::IntoWater
