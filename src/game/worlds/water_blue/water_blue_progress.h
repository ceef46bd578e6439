#pragma once

#include "engine/base/fields.h"
#include "game/save/stages/stage_record.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::WaterBlue {

using Common::FldStgMapProgressControl;
using Common::NoProgress;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlWaterBlue : FldStgMapProgressControl {
    NoProgress _Ikada;
    NoProgress _IkadaUW;
    NoProgress _Irie;
    NoProgress _IrieUW;
    NoProgress _Cave;
    NoProgress _CaveUW;
    NoProgress _Pirate;
    FldStgProgressCtrl_DoorCommon _Door;
    NoProgress _Common;

    void Fields(engine::FieldVisitor& visit) {
        visit("_Ikada", _Ikada);
        visit("_IkadaUW", _IkadaUW);
        visit("_Irie", _Irie);
        visit("_IrieUW", _IrieUW);
        visit("_Cave", _Cave);
        visit("_CaveUW", _CaveUW);
        visit("_Pirate", _Pirate);
        visit("_Door", _Door);
        visit("_Common", _Common);
    }
};

}  // namespace FldStg::WaterBlue
