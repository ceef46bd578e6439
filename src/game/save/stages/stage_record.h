#pragma once

#include "engine/base/fields.h"
#include "engine/base/tracked.h"

namespace SaveData {
struct FldStgData;
}

namespace FldStg {

namespace Common {

// Base of each world's progress record, which lives in the save record of the stage.
class FldStgMapProgressControl : public engine::Tracked {};

// For areas and gimmicks that keep nothing: they have their place in the stored text all the same.
struct NoProgress {
    void Fields(engine::FieldVisitor&) {}
};

}  // namespace Common

// The running stage's own copy of its save record, and the progress inside it. Both throw outside a stage.
SaveData::FldStgData& StageRecord();
Common::FldStgMapProgressControl& StageProgress();
void LendRecord(SaveData::FldStgData* record);  // by the stage, or by the test scene of the close-ups

// The same as the world's own types, from anywhere: a work, an area, a close-up. A world names its parts once,
//
//     inline FldStgProgressCtrl_House& House() { return ProgressOf<FldStgMapProgressControlAdu>()._House; }
//
// and then writes `House().m_state = CrowMoved`. Not in a map control's or an area's constructor: it is too early.
template <class Progress>
Progress& ProgressOf() {
    return dynamic_cast<Progress&>(StageProgress());
}
template <class Record>
Record& RecordOf() {
    return dynamic_cast<Record&>(StageRecord());
}

}  // namespace FldStg
