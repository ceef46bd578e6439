#pragma once

#include "game/save/stages/blue_stage_data.h"

// The world's areas, and what the running stage has noted of each.

namespace FldStg::Blue {

enum class eFloatingID { NightForest, Central, Left, Right, RightB1, LeftB1 };

using ForestState = FldStgProgressCtrl_NightForest::StageState;
using CentralState = FldStgProgressCtrl_Central::StageState;

inline FldStgMapProgressControlBlue& Progress() {
    return ProgressOf<FldStgMapProgressControlBlue>();
}
inline FldStgProgressCtrl_NightForest& ForestRecord() {
    return Progress()._NightForest;
}
inline FldStgProgressCtrl_Central& CentralRecord() {
    return Progress()._Central;
}
inline FldStgProgressCtrl_Left& LeftRecord() {
    return Progress()._Left;
}
inline FldStgProgressCtrl_Right& RightRecord() {
    return Progress()._Right;
}
inline FldStgProgressCtrl_LeftB1& LeftB1Record() {
    return Progress()._LeftB1;
}
inline FldStgProgressCtrl_RightB1& RightB1Record() {
    return Progress()._RightB1;
}
// Where lifts stand, which levers are set, which passages she has taken.
inline SaveData::FldStgDataBlu& Saved() {
    return RecordOf<SaveData::FldStgDataBlu>();
}

// The right basement's state alone can't tell: it passes this piece when the lever beside it is taken first.
bool IsPieceBTaken();

}  // namespace FldStg::Blue
