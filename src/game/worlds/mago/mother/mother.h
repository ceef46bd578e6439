#pragma once

#include "game/worlds/mago/common/room.h"

namespace FldStg::Mago::Mother {

// The mother's sewing room, where the baby joins the girl. The drawer has the scissors for the dresser, the dresser the
// key of the sewing box, and the sewing box the key of the wall.
class FldStgFloatingCtrl_Mother final : public FldStgFloatingCtrl_CommonMgo {
public:
    FldStgFloatingCtrl_Mother(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Mago::Mother
