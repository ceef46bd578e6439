#pragma once

#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Cld::Ad01 {

// The small room between the garden and the children's room: a gift box, and the candle stand's missing cup.
class FldStgFloating_Ad01 final : public FldStgFloatingControl {
public:
    FldStgFloating_Ad01(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Cld::Ad01
