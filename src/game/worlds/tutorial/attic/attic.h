#pragma once

#include "game/worlds/tutorial/tutorial_map_control.h"

namespace FldStg::Tutrial::_04 {

// The last room, which teaches the map. The broom knocks one piece out of the lamp; another lies in the drawer.
class FldStgFloatingCtrl_04 final : public FldStgFloatingCtrl_CommonTut {
public:
    FldStgFloatingCtrl_04(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Tutrial::_04
