#pragma once

#include "game/worlds/cld/outdoors.h"

namespace FldStg::Cld::Ad02 {

// The small room behind the kitchen: a gift box, and the red bell.
class FldStgFloating_Ad02 final : public FldStgFloatingCtrl_SECommonCld<> {
public:
    FldStgFloating_Ad02(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Cld::Ad02
