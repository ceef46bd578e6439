#pragma once

#include "game/worlds/green/common/outdoor.h"

namespace FldStg::Green::Monkey {

// The terraces of the monkeys, and the entrance of the shadow theatre. The maze lights the circle that catches the
// little monkey; its mother's banana buys the ticket, and the theatre's paw button opens the door to the right market.
class FldStgFloatingCtrl_Monkey final : public FldStgFloatingCtrl_Outdoor {
public:
    FldStgFloatingCtrl_Monkey(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Green::Monkey
