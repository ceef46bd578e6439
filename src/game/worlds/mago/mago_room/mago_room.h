#pragma once

#include "game/worlds/mago/common/room.h"

namespace FldStg::Mago::MagoRoom {

// Mago's room. The story opens here, the view comes here for each connect, and at last Mago is played in it: she opens
// her door to the baby, gets the four pieces from baby and cat, and leaves by the world's door. There are no warps.
class FldStgFloatingCtrl_Mago final : public FldStgFloatingCtrl_CommonMgo {
public:
    FldStgFloatingCtrl_Mago(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
    void _LocalRegistCollectResources() override;
    void _LocalStartUpSettingTop() override;
    void _LocalActiveRelease() override;
};

}  // namespace FldStg::Mago::MagoRoom
