#pragma once

#include "engine/base/fields.h"
#include "game/field/fld_stg_map_progress_control.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::WaterBlue {

using Common::FldStgMapProgressControl;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

struct FldStgProgressCtrl_Ikada {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_IkadaUW {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_Irie {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_IrieUW {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_Cave {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_CaveUW {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_Pirate {
    void Fields(engine::FieldVisitor&) {}
};

struct FldStgProgressCtrl_Common {
    void Fields(engine::FieldVisitor&) {}
};

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlWaterBlue : FldStgMapProgressControl {
    FldStgProgressCtrl_Ikada _Ikada;
    FldStgProgressCtrl_IkadaUW _IkadaUW;
    FldStgProgressCtrl_Irie _Irie;
    FldStgProgressCtrl_IrieUW _IrieUW;
    FldStgProgressCtrl_Cave _Cave;
    FldStgProgressCtrl_CaveUW _CaveUW;
    FldStgProgressCtrl_Pirate _Pirate;
    FldStgProgressCtrl_DoorCommon _Door;
    FldStgProgressCtrl_Common _Common;

    void StartUp() override { *this = {}; }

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
