#pragma once

#include "game/worlds/tutorial/tutorial_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Tutrial::_02 {

// A box without a lock: one tap opens its lid, another takes the piece.
class Zoom_GimmickBox final : public Zoom::AreaCloseUp<&FldStgMapProgressControlTut::_02> {
public:
    Zoom_GimmickBox();

private:
    void ContentInit() override;
    void ContentRunning() override;
    void OfferItems() override;
};

}  // namespace FldStg::Tutrial::_02
