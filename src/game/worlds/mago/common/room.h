#pragma once

#include "catalogue/rsrc_template.h"
#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Mago {

// Any area of the house: the air sparkles in all of them.
class FldStgFloatingCtrl_CommonMgo : public FldStgFloatingControl {
public:
    FldStgFloatingCtrl_CommonMgo(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingControl(map, row) {
        m_EffectPrms = {{kvatRsrc::RsrcTemplate::eID::prf0302effsparkle, {0.0f, 0.0f, 30.0f}}};
    }
};

}  // namespace FldStg::Mago
