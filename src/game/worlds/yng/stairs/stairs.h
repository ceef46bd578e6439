#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Yng::Stairs {

// Inside the tower: the mice's riddle of the stairs, and at its top a camera that hangs out of reach.
class FldStgFloating_Stairs final : public FldStgFloatingControl {
public:
    FldStgFloating_Stairs(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Yng::Stairs
