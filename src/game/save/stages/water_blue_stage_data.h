#pragma once

#include <string_view>

#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/water_blue/water_blue_progress.h"

namespace SaveData {

// A gimmick's status and step.
struct FldStgCtrlWorkData {
    int _CtrlStatusID = 0;
    int _CtrlParam = 0;

    void Fields(engine::FieldVisitor& visit) {
        visit("_CtrlStatusID", _CtrlStatusID);
        visit("_CtrlParam", _CtrlParam);
    }
};

struct FldStgWblGimickRope : FldStgCtrlWorkData {
    bool isNotFirst = false;
    bool isUseRope = false;

    void Fields(engine::FieldVisitor& visit) {
        FldStgCtrlWorkData::Fields(visit);
        visit("isNotFirst", isNotFirst);
        visit("isUseRope", isUseRope);
    }
};

struct FldStgWblGimickButton : FldStgCtrlWorkData {
    bool isPush = false;

    void Fields(engine::FieldVisitor& visit) {
        FldStgCtrlWorkData::Fields(visit);
        visit("isPush", isPush);
    }
};

struct FldStgWblGimickPillar : FldStgCtrlWorkData {
    bool isRotatePillarA = false;
    bool isRotatePillarB = false;

    void Fields(engine::FieldVisitor& visit) {
        FldStgCtrlWorkData::Fields(visit);
        visit("isRotatePillarA", isRotatePillarA);
        visit("isRotatePillarB", isRotatePillarB);
    }
};

struct FldStgWblCommon {
    FldStgWblGimickRope fldStgWblGimickRope;

    void Fields(engine::FieldVisitor& visit) { visit("fldStgWblGimickRope", fldStgWblGimickRope); }
};

struct FldStgWblGimickCave {
    FldStgWblGimickButton fldStgWblGimickGroundButton;
    FldStgWblGimickButton fldStgWblGimickPillarButton;

    void Fields(engine::FieldVisitor& visit) {
        visit("fldStgWblGimickGroundButton", fldStgWblGimickGroundButton);
        visit("fldStgWblGimickPillarButton", fldStgWblGimickPillarButton);
    }
};

struct FldStgWblGimickCaveUW {
    FldStgWblGimickPillar fldStgRedGimickPillarCtrlWork;  // stored under this name

    void Fields(engine::FieldVisitor& visit) { visit("fldStgRedGimickPillarCtrlWork", fldStgRedGimickPillarCtrlWork); }
};

struct FldStgWblGimickPirate : DoorRecord {};

struct FldStgWblGimickShellStep {
    bool isMoveGreen = false;
    bool isMoveRed = false;
    bool isMovePink = false;
    bool isMoveBlue = false;
    bool isMoveYellow = false;
    bool isMoveRainbow = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("isMoveGreen", isMoveGreen);
        visit("isMoveRed", isMoveRed);
        visit("isMovePink", isMovePink);
        visit("isMoveBlue", isMoveBlue);
        visit("isMoveYellow", isMoveYellow);
        visit("isMoveRainbow", isMoveRainbow);
    }
};

struct FldStgDataWaterBlue : FldStgData {
    static constexpr std::string_view kKey = "SaveData.FldStgDataWaterBlue";

    FldStg::WaterBlue::FldStgMapProgressControlWaterBlue _ProgressData;
    FldStgWblCommon _FldStgWblCommon;
    FldStgWblGimickCave _FldStgWblGimickCave;
    FldStgWblGimickCaveUW _FldStgWblGimickCaveUW;
    FldStgWblGimickPirate _FldStgWblGimickPirate;
    FldStgWblGimickShellStep _FldStgWblGimickShellStep;
    FldStg::Common::AdsBox::AdsBoxSaveData _FldStgWblGimickAdsBox{4};

    FldStg::Common::FldStgMapProgressControl* GetProgressData() override { return &_ProgressData; }
    FldStg::Common::AdsBox::AdsBoxSaveData* GiftBoxes() override { return &_FldStgWblGimickAdsBox; }
    void Fields(engine::FieldVisitor& visit) override {
        FldStgData::Fields(visit);
        visit("_ProgressData", _ProgressData);
        visit("_FldStgWblCommon", _FldStgWblCommon);
        visit("_FldStgWblGimickCave", _FldStgWblGimickCave);
        visit("_FldStgWblGimickCaveUW", _FldStgWblGimickCaveUW);
        visit("_FldStgWblGimickPirate", _FldStgWblGimickPirate);
        visit("_FldStgWblGimickShellStep", _FldStgWblGimickShellStep);
        visit("_FldStgWblGimickAdsBox", _FldStgWblGimickAdsBox);
    }
};

}  // namespace SaveData
