#pragma once

#include <string_view>

#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/adu/adu_progress.h"

namespace SaveData {

struct FldStgDataAdu : FldStgData {
    static constexpr std::string_view kKey = "SaveData.FldStgDataAdu";

    FldStg::Adu::FldStgMapProgressControlAdu _ProgressData;

    FldStg::Common::FldStgMapProgressControl* GetProgressData() override { return &_ProgressData; }
    void Fields(engine::FieldVisitor& visit) override {
        FldStgData::Fields(visit);
        visit("_ProgressData", _ProgressData);
    }
};

}  // namespace SaveData
