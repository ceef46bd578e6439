#pragma once

#include "game/worlds/mago/common/room.h"

namespace FldStg::Mago::Living {

// The living room. Four photos are missing from its wall: the television has one, the mice one, the toy and the music
// box one each. Hung in the right order they uncover the key of the wall.
class FldStgFloatingCtrl_Living final : public FldStgFloatingCtrl_CommonMgo {
public:
    FldStgFloatingCtrl_Living(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Mago::Living
