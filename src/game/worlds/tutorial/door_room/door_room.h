#pragma once

#include "game/worlds/tutorial/tutorial_map_control.h"

namespace FldStg::Tutrial::_02 {

// The room with the world's door. One piece lies on the floor, and teaches items; another is in the sparkling box.
class FldStgFloatingCtrl_02 final : public FldStgFloatingCtrl_CommonTut {
public:
    FldStgFloatingCtrl_02(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Tutrial::_02
