#pragma once

#include "game/save/stages/yng_stage_data.h"

namespace FldStg::Yng {

// How far the story has come, by area.
inline FldStgMapProgressControlYng& Progress() {
    return ProgressOf<FldStgMapProgressControlYng>();
}

// How bridges, gates, fences, blocks and mirrors stand.
inline SaveData::FldStgDataYng& Saved() {
    return RecordOf<SaveData::FldStgDataYng>();
}

}  // namespace FldStg::Yng
