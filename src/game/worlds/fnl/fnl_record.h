#pragma once

#include "game/save/stages/fnl_stage_data.h"

// The running stage's record, part by part.

namespace FldStg::Fnl {

inline FldStgMapProgressControlFnl& World() {
    return ProgressOf<FldStgMapProgressControlFnl>();
}

// What goes back and forth: levers, containers, the battery.
inline SaveData::FldStgDataFnl& Machines() {
    return RecordOf<SaveData::FldStgDataFnl>();
}

}  // namespace FldStg::Fnl
