#pragma once

#include "game/works/exits/entrance.h"

namespace FldStg::Yng::Entrance {

// The hall: the second picture leads to Paris, the third is still locked, and so is the gate.
class FldStgFloating_Entrance final : public FldStg::Entrance::FldStgFloating_Entrance {
public:
    FldStgFloating_Entrance(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Yng::Entrance
