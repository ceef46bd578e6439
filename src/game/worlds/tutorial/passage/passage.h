#pragma once

#include "game/worlds/tutorial/tutorial_map_control.h"

namespace FldStg::Tutrial::_03 {

// A short passage with the world's one gift box.
class FldStgFloatingCtrl_03 final : public FldStgFloatingCtrl_CommonTut {
public:
    FldStgFloatingCtrl_03(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Tutrial::_03
