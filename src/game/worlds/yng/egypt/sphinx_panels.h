#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Yng::Egypt {

// Six stones on the sphinx's chest, each with five signs in turn. The picture in the ground before it shows them.
class ZoomSphinx final : public Zoom::CloseUp, public Zoom::IZoomContentInput, public Zoom::IZoomContentInputOK {
public:
    ZoomSphinx();

private:
    void ContentInit() override;
    void ContentRunning() override;
    Zoom::eValidateResult Validate() override;

    engine::Task<> TurnOver(int panel);
};

}  // namespace FldStg::Yng::Egypt
