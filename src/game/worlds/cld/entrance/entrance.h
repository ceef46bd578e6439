#pragma once

#include "game/works/exits/entrance.h"

namespace FldStg::Cld::Entrance {

// The hall. Only the first picture can be entered; when she is back from it, the stage is cleared.
class FldStgFloating_Entrance final : public FldStg::Entrance::FldStgFloating_Entrance {
public:
    FldStgFloating_Entrance(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Cld::Entrance
