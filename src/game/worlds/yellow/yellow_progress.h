#pragma once

#include "engine/base/fields.h"
#include "game/field/fld_stg_map_progress_control.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::Yellow {

using Common::FldStgMapProgressControl;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

struct FldStgProgressCtrl_Central {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_Coffee {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_StreetLamp {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_Funsui {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_BirdNest {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_Ad02 {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_Ad04 {
    void Fields(engine::FieldVisitor&) {}
};

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlYellow : FldStgMapProgressControl {
    FldStgProgressCtrl_Central _Central;
    FldStgProgressCtrl_Coffee _Coffee;
    FldStgProgressCtrl_StreetLamp _StreetLamp;
    FldStgProgressCtrl_Funsui _Funsui;
    FldStgProgressCtrl_BirdNest _BirdNest;
    FldStgProgressCtrl_Ad02 _Ad02;
    FldStgProgressCtrl_Ad04 _Ad04;
    FldStgProgressCtrl_DoorCommon _Door;

    void StartUp() override { *this = {}; }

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
