#pragma once

#include "game/worlds/yng/yng_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Yng::Itsuku {

// The padlock before the paper lanterns. Its key opens it.
class ZoomLock final : public Zoom::AreaCloseUp<&FldStgMapProgressControlYng::_Itsuku> {
public:
    ZoomLock();

private:
    void AcceptItems() override;

    engine::Task<> Unlock();
};

}  // namespace FldStg::Yng::Itsuku
