#pragma once

#include "engine/base/fields.h"
#include "game/save/stages/stage_record.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::Yellow {

using Common::FldStgMapProgressControl;
using Common::NoProgress;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlYellow : FldStgMapProgressControl {
    NoProgress _Central;
    NoProgress _Coffee;
    NoProgress _StreetLamp;
    NoProgress _Funsui;
    NoProgress _BirdNest;
    NoProgress _Ad02;
    NoProgress _Ad04;
    FldStgProgressCtrl_DoorCommon _Door;

    void Fields(engine::FieldVisitor& visit) {
        visit("_Central", _Central);
        visit("_Coffee", _Coffee);
        visit("_StreetLamp", _StreetLamp);
        visit("_Funsui", _Funsui);
        visit("_BirdNest", _BirdNest);
        visit("_Ad02", _Ad02);
        visit("_Ad04", _Ad04);
        visit("_Door", _Door);
    }
};

}  // namespace FldStg::Yellow
