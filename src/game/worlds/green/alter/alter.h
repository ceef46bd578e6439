#pragma once

#include "game/worlds/green/common/outdoor.h"

namespace FldStg::Green::Alter {

// The square where the town begins. A doorway leads to the green cat, and its bell and the magic circle up to the two
// altars. Their paw buttons work the machine that opens the fences and the cage of the first piece.
class FldStgFloatingCtrl_Alter final : public FldStgFloatingCtrl_Outdoor {
public:
    FldStgFloatingCtrl_Alter(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Green::Alter
