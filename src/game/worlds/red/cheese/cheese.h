#pragma once

#include "game/worlds/red/common/red_area.h"

namespace FldStg::Red::Cheese {

// The mice's cheese shop. They want stairs: the girl fills in their blueprint, and brings each its block. Upstairs one
// of the bread shop's staff sleeps on the switch machine's button.
class FldStgFloatingCtrl_Cheese final : public FldStgFloatingCtrl_CommonRed {
public:
    FldStgFloatingCtrl_Cheese(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Red::Cheese
