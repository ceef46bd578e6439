#pragma once

#include "game/worlds/red/red_progress.h"
#include "game/zoom/kit/close_up.h"

namespace FldStg::Red::Cheese {

// The mice's board, only to look at: first their shop is shut, later it points to the blueprint.
class GimickBoard final : public Zoom::AreaCloseUp<&FldStgMapProgressControlRed::_Cheese> {
public:
    GimickBoard();

private:
    void ContentLocalStart() override;
};

}  // namespace FldStg::Red::Cheese
