#pragma once

#include "game/worlds/red/common/red_area.h"

namespace FldStg::Red::Lettuce {

// A field that is one huge lettuce, with a sign that tells its rules. A potato sleeps in the way until the bridge is
// down; behind the gate sleeps one of the bread shop's staff.
class FldStgFloatingCtrl_Lettuce final : public FldStgFloatingCtrl_CommonRed {
public:
    FldStgFloatingCtrl_Lettuce(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalRegistCollectResources() override;
    void _LocalLoadedAfterSetting() override;
};

}  // namespace FldStg::Red::Lettuce
