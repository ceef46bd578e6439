#pragma once

#include <string_view>

#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/cld/cld_progress.h"

namespace SaveData {

struct FldStgDataCld : FldStgData {
    static constexpr std::string_view kKey = "SaveData.FldStgDataCld";

    struct FldStgCldGimickPhoto : DoorRecord {};
    struct FldStgCldGimickFlower : NoProgress {};
    struct FldStgCldGimickCook : NoProgress {};
    struct FldStgCldGimickChild : NoProgress {};
    struct FldStgCldGimickAd01 : NoProgress {};
    struct FldStgCldGimickAd02 : NoProgress {};

    FldStg::Cld::FldStgMapProgressControlCld _ProgressData;
    FldStg::Common::AdsBox::AdsBoxSaveData _FldStgCldGimickAdsBox{2};
    FldStgCldGimickPhoto _Photo;
    FldStgCldGimickFlower _Flower;
    FldStgCldGimickCook _Cook;
    FldStgCldGimickChild _Child;
    FldStgCldGimickAd01 _Ad01;
    FldStgCldGimickAd02 _Ad02;

    FldStg::Common::FldStgMapProgressControl* GetProgressData() override { return &_ProgressData; }
    FldStg::Common::AdsBox::AdsBoxSaveData* GiftBoxes() override { return &_FldStgCldGimickAdsBox; }
    void Fields(engine::FieldVisitor& visit) override {
        FldStgData::Fields(visit);
        visit("_ProgressData", _ProgressData);
        visit("_FldStgCldGimickAdsBox", _FldStgCldGimickAdsBox);
        visit("_Photo", _Photo);
        visit("_Flower", _Flower);
        visit("_Cook", _Cook);
        visit("_Child", _Child);
        visit("_Ad01", _Ad01);
        visit("_Ad02", _Ad02);
    }
};

}  // namespace SaveData
