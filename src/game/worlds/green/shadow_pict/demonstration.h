#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Green::ShadowPict {

// The players show how a shadow is put together from parts. It takes no input, and closes by itself.
class ZoomDemoMovieCtrl final : public Zoom::CloseUp {
public:
    ZoomDemoMovieCtrl();

private:
    void ContentLocalStart() override { Play(Demonstrate()); }

    engine::Task<> Demonstrate();
};

}  // namespace FldStg::Green::ShadowPict
