#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Yng::Paris {

// The square under the tower. The ways to Itsuku and Venice are open; the wooden card opens the gate to the Nether,
// stone and iron the arch before the tower, and a lever on its far side the gate from Egypt.
class FldStgFloating_Paris final : public FldStgFloatingControl {
public:
    FldStgFloating_Paris(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalStartUpSetting() override;
    void _LocalAfterUpdate() override;
};

}  // namespace FldStg::Yng::Paris
