#pragma once

#include "game/worlds/old/old_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Old::Star {

// A coin behind the fence, and a stick that is too short for it. Its other half lies in the train.
class ZoomFence final : public Zoom::AreaCloseUp<&FldStgMapProgressControlOld::_Star> {
public:
    ZoomFence();

private:
    void ContentRunning() override;

    engine::Task<> FallShort();
    engine::Task<> FishOutTheCoin();
    FenceStatus& Status() const { return Record().fenceStatus; }
};

}  // namespace FldStg::Old::Star
