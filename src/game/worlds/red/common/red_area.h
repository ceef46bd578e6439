#pragma once

#include "catalogue/rsrc_template.h"
#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Red {

// The base of the nine areas: it sparkles in all of them.
class FldStgFloatingCtrl_CommonRed : public FldStgFloatingControl {
public:
    FldStgFloatingCtrl_CommonRed(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingControl(map, row) {
        m_EffectPrms = {{kvatRsrc::RsrcTemplate::eID::prf0302effsparkle, {0.0f, 0.0f, 30.0f}}};
    }
};

}  // namespace FldStg::Red
