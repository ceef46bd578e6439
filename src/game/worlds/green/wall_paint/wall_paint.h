#pragma once

#include "game/worlds/green/common/outdoor.h"

namespace FldStg::Green::WallPaint {

// The lane with the painted birds. Doorways and two magic circles lead over its roofs to the three buttons of the bird
// statue, whose paw button helps to open the door to the left market.
class FldStgFloatingCtrl_WallPaint final : public FldStgFloatingCtrl_Outdoor {
public:
    FldStgFloatingCtrl_WallPaint(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Green::WallPaint
