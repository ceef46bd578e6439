#pragma once

#include "game/worlds/red/common/red_area.h"

namespace FldStg::Red::Bread {

// The crossroads: the bread shop, and a river whose bridge the switch machine lowers.
class FldStgFloatingCtrl_Bread final : public FldStgFloatingCtrl_CommonRed {
public:
    FldStgFloatingCtrl_Bread(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Red::Bread
