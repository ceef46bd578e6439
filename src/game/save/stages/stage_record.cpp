#include "game/save/stages/stage_record.h"

#include "engine/base/run_static.h"
#include "game/save/stages/fld_stg_data.h"

namespace FldStg {

namespace {

engine::RunStatic<engine::Ref<SaveData::FldStgData>> s_lent;

}  // namespace

SaveData::FldStgData& StageRecord() {
    return **s_lent;
}

Common::FldStgMapProgressControl& StageProgress() {
    return *StageRecord().GetProgressData();
}

void LendRecord(SaveData::FldStgData* record) {
    *s_lent = record;
}

}  // namespace FldStg
