#pragma once

#include "game/worlds/tutorial/tutorial_map_control.h"

namespace FldStg::Tutrial::_01 {

// Where it all begins: she learns to walk by swiping and by tapping, and to carry. A plant on the switch in the floor
// opens the room's door.
class FldStgFloatingCtrl_01 final : public FldStgFloatingCtrl_CommonTut {
public:
    FldStgFloatingCtrl_01(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Tutrial::_01
