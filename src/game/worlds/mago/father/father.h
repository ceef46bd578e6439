#pragma once

#include "game/worlds/mago/common/room.h"

namespace FldStg::Mago::Father {

// The father's study. The photos on his desk tell the word for the journal, which holds the camera's lens; piled anew
// they tell the camera's colours, and that has the key of the wall. The bookcase is a door.
class FldStgFloatingCtrl_Father final : public FldStgFloatingCtrl_CommonMgo {
public:
    FldStgFloatingCtrl_Father(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Mago::Father
