#pragma once

#include "game/worlds/red/common/red_area.h"

namespace FldStg::Red::Apple {

// The snack bar at the end of the slide. The apple that comes down it opens the burger machine, and the machine opens
// the way to the orchard.
class FldStgFloatingCtrl_Apple final : public FldStgFloatingCtrl_CommonRed {
public:
    FldStgFloatingCtrl_Apple(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Red::Apple
