#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Yng::Venice {

// The view through the telescope, panned with two arrows. It is the clue to the sluice.
class ZoomTelescope final : public Zoom::CloseUp {
public:
    ZoomTelescope();

private:
    void ContentInit() override;
    void ContentRunning() override;

    void Pan();

    int _nowPos = 0;  // steps to the right of the centre
    int _reqPos = 0;
    float _movTime = 0.0f;
};

}  // namespace FldStg::Yng::Venice
