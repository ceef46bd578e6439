#pragma once

#include "game/works/exits/entrance.h"

namespace FldStg::Fnl::Entrance {

// The hall once more. All three lamps of its gate burn, and the gate leads to the first album room.
class FldStgFloating_Entrance final : public FldStg::Entrance::FldStgFloating_Entrance {
public:
    FldStgFloating_Entrance(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Fnl::Entrance
