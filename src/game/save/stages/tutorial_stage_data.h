#pragma once

#include <string_view>

#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/tutorial/tutorial_progress.h"

namespace SaveData {

struct FldStgRedGimick02 : DoorRecord {};

struct FldStgDataTutrial : FldStgData {
    static constexpr std::string_view kKey = "SaveData.FldStgDataTutrial";

    FldStg::Tutrial::FldStgMapProgressControlTut _ProgressData;
    FldStgRedGimick02 _FldStgRedGimick02;
    FldStg::Common::AdsBox::AdsBoxSaveData _FldStgTutGimickAdsBox{1};

    FldStg::Common::FldStgMapProgressControl* GetProgressData() override { return &_ProgressData; }
    FldStg::Common::AdsBox::AdsBoxSaveData* GiftBoxes() override { return &_FldStgTutGimickAdsBox; }
    void Fields(engine::FieldVisitor& visit) override {
        FldStgData::Fields(visit);
        visit("_ProgressData", _ProgressData);
        visit("_FldStgRedGimick02", _FldStgRedGimick02);
        visit("_FldStgTutGimickAdsBox", _FldStgTutGimickAdsBox);
    }
};

}  // namespace SaveData
