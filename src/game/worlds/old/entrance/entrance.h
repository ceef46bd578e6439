#pragma once

#include "game/works/exits/entrance.h"

namespace FldStg::Old::Entrance {

// The hall. Its third picture leads into the evening town, and the stage ends when she is back.
class FldStgFloating_Entrance final : public FldStg::Entrance::FldStgFloating_Entrance {
public:
    FldStgFloating_Entrance(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Old::Entrance
