#pragma once

#include "game/worlds/green/common/outdoor.h"

namespace FldStg::Green::Gate {

// The crossroads before the great gate. Both sisters have to stand on their switches to bring up the machine in the
// middle, and the elephants in it have to be dressed like those on the gate.
class FldStgFloatingCtrl_Gate final : public FldStgFloatingCtrl_Outdoor {
public:
    FldStgFloatingCtrl_Gate(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalLoadedAfterSetting() override;
};

}  // namespace FldStg::Green::Gate
