#pragma once

#include "game/worlds/cld/outdoors.h"

namespace FldStg::Cld::Cook {

// The open-air kitchen: the bottle, the covered cake, the candle stand, the grill, a grape, and a box behind a mist.
class FldStgFloating_Cook final : public FldStgFloatingCtrl_SECommonCld<> {
public:
    FldStgFloating_Cook(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Cld::Cook
