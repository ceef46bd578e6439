#pragma once

#include <string_view>

#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/blue/blue_progress.h"
#include "game/worlds/blue/blue_types.h"

namespace SaveData {

struct FldStgBluGimickCentral : NoProgress {};

struct FldStgBluGimickLeft {
    FldStg::Blue::ePlaceKind _ElvatorAPos = FldStg::Blue::ePlaceKind::Down;
    FldStg::Blue::ePlaceKind _ElvatorBPos = FldStg::Blue::ePlaceKind::Up;
    FldStg::Blue::LeverColor _leverColor1F = FldStg::Blue::LeverColor::None;
    FldStg::Blue::LeverColor _leverColor2F = FldStg::Blue::LeverColor::None;

    void Fields(engine::FieldVisitor& visit) {
        visit("_ElvatorAPos", _ElvatorAPos);
        visit("_ElvatorBPos", _ElvatorBPos);
        visit("_leverColor1F", _leverColor1F);
        visit("_leverColor2F", _leverColor2F);
    }
};

struct FldStgBluGimickLeftB1 : NoProgress {};

struct FldStgBluGimickNightForest {
    bool _Is109Moved = false;
    bool _Is110Moved = false;
    FldStgZoomContentData _DoorZoomContentWork;

    void Fields(engine::FieldVisitor& visit) {
        visit("_Is109Moved", _Is109Moved);
        visit("_Is110Moved", _Is110Moved);
        visit("_DoorZoomContentWork", _DoorZoomContentWork);
    }
};

struct FldStgBluGimickRight {
    FldStg::Blue::LeverColor _leverColor1F = FldStg::Blue::LeverColor::None;
    FldStg::Blue::ePlaceKind _ElvatorPos = FldStg::Blue::ePlaceKind::Up;

    void Fields(engine::FieldVisitor& visit) {
        visit("_leverColor1F", _leverColor1F);
        visit("_ElvatorPos", _ElvatorPos);
    }
};

struct FldStgDataBlu : FldStgData {
    static constexpr std::string_view kKey = "SaveData.FldStgDataBlu";

    FldStg::Blue::FldStgMapProgressControlBlue _ProgressData;
    FldStg::Common::AdsBox::AdsBoxSaveData _FldStgBluGimickAdsBox{4};
    FldStgBluGimickCentral _Central;
    FldStgBluGimickLeft _Left;
    FldStgBluGimickLeftB1 _LeftB1;
    FldStgBluGimickNightForest _NightForest;
    FldStgBluGimickRight _Right;
    FldStgBluGimickRight _RightB1;

    FldStg::Common::FldStgMapProgressControl* GetProgressData() override { return &_ProgressData; }
    FldStg::Common::AdsBox::AdsBoxSaveData* GiftBoxes() override { return &_FldStgBluGimickAdsBox; }
    void Fields(engine::FieldVisitor& visit) override {
        FldStgData::Fields(visit);
        visit("_ProgressData", _ProgressData);
        visit("_FldStgBluGimickAdsBox", _FldStgBluGimickAdsBox);
        visit("_Central", _Central);
        visit("_Left", _Left);
        visit("_LeftB1", _LeftB1);
        visit("_NightForest", _NightForest);
        visit("_Right", _Right);
        visit("_RightB1", _RightB1);
    }
};

}  // namespace SaveData
