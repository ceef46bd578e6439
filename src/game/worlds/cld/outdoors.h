#pragma once

#include "catalogue/rsrc_wav.h"
#include "game/field/fld_stg_floating_control.h"

namespace FldStg::Cld {

// An area in the open air: gusts of wind now and then, and birds all the time.
template <class Area = FldStgFloatingControl>
class FldStgFloatingCtrl_SECommonCld : public Area {
public:
    FldStgFloatingCtrl_SECommonCld(FldStgMapControl* map, const FloatingLIST_I& row) : Area(map, row) {
        this->AddAmbience(EnvWavIDList, 3.0f, 8.0f);
        this->AddAmbience(Wav::snd1000envbird00);
    }

private:
    using Wav = kvatRsrc::RsrcWav::eID;
    static constexpr Wav EnvWavIDList[] = {Wav::snd0304envwind00, Wav::snd0304envwind01};
};

}  // namespace FldStg::Cld
