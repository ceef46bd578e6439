#pragma once

#include "game/save/stages/fnl_stage_data.h"

// The running stage's record, part by part.

namespace FldStg::Fnl {

inline FldStgMapProgressControlFnl& Progress() {
    return ProgressOf<FldStgMapProgressControlFnl>();
}

// What goes back and forth: levers, containers, the battery.
inline SaveData::FldStgDataFnl& Saved() {
    return RecordOf<SaveData::FldStgDataFnl>();
}

}  // namespace FldStg::Fnl
