#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Adu::House {

// The garden before the house: four painted fences, the letter box, the crow on the toy box, and the window.
class FldStgFloating_House final : public FldStgFloatingControl {
public:
    FldStgFloating_House(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Adu::House
