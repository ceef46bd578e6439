#pragma once

#include "catalogue/rsrc_template.h"
#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Green {

// An area under the open sky: the wind blows through it.
class FldStgFloatingCtrl_Outdoor : public FldStgFloatingControl {
public:
    FldStgFloatingCtrl_Outdoor(FldStgMapControl* map, const FloatingLIST_I& row) : FldStgFloatingControl(map, row) {
        m_EffectPrms = {{kvatRsrc::RsrcTemplate::eID::prf0305effwind, {0.0f, 0.0f, 35.0f}}};
    }
};

}  // namespace FldStg::Green
