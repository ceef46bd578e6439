#pragma once

#include "game/worlds/red/common/red_area.h"

namespace FldStg::Red::Tomato {

// The tomato garden. Its gate opens for the red tomato that the stand beside it shows; the inner fence opens when four
// tomatoes are sorted by weight. Behind the haze a can sends the apple to the burger machine.
class FldStgFloatingCtrl_Tomato final : public FldStgFloatingCtrl_CommonRed {
public:
    FldStgFloatingCtrl_Tomato(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Red::Tomato
