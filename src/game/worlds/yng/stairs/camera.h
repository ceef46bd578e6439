#pragma once

#include "game/zoom/kit/close_up.h"

namespace FldStg::Yng::Stairs {

// A camera hangs by its strap, too far out for her hand. The umbrella's crook fetches it.
class ZoomCamera final : public Zoom::CloseUp {
public:
    ZoomCamera();

private:
    void AcceptItems() override;

    engine::Task<> ReachInVain();
    engine::Task<> HookCamera();
};

}  // namespace FldStg::Yng::Stairs
