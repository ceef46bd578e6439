#pragma once

#include <array>
#include <string_view>

#include "enums/ids.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/green/green_progress.h"

namespace SaveData {

struct FldStgGrnGimickPawMachine {
    Item::ItemCatalog::eItemID leftPaw{};
    Item::ItemCatalog::eItemID rightPaw{};

    void Fields(engine::FieldVisitor& visit) {
        visit("leftPaw", leftPaw);
        visit("rightPaw", rightPaw);
    }
};

struct FldStgGrnGimickAlter {
    FldStgGrnGimickPawMachine fldStgGrnGimickPawMachine;

    void Fields(engine::FieldVisitor& visit) { visit("fldStgGrnGimickPawMachine", fldStgGrnGimickPawMachine); }
};

struct FldStgGrnGimickWallPaint {
    FldStgGrnGimickPawMachine fldStgGrnGimickPawMachine;
    bool leftBtn = false;
    bool middleBtn = false;
    bool midRightBtn = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("fldStgGrnGimickPawMachine", fldStgGrnGimickPawMachine);
        visit("leftBtn", leftBtn);
        visit("middleBtn", middleBtn);
        visit("midRightBtn", midRightBtn);
    }
};

struct FldStgGrnGimickMonkey {
    enum class ChildPosition { Floor3, Floor1, Floor4, None };

    FldStgGrnGimickPawMachine fldStgGrnGimickPawMachine;
    ChildPosition _Position = ChildPosition::Floor3;

    void Fields(engine::FieldVisitor& visit) {
        visit("fldStgGrnGimickPawMachine", fldStgGrnGimickPawMachine);
        visit("_Position", _Position);
    }
};

struct FldStgGrnGimickMarketR {
    enum class ePLANT { NONE, PLANT0, PLANT1, PLANT2 };

    std::array<ePLANT, 3> m_setPanel{};

    void Fields(engine::FieldVisitor& visit) { visit("m_setPanel", m_setPanel); }
};

struct FldStgGrnGimickGate {
    bool m_isUsePartLA = false;
    bool m_isUsePartLB = false;
    bool m_isUsePartRA = false;
    bool m_isUsePartRB = false;
    bool m_isUsePartRC = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("m_isUsePartLA", m_isUsePartLA);
        visit("m_isUsePartLB", m_isUsePartLB);
        visit("m_isUsePartRA", m_isUsePartRA);
        visit("m_isUsePartRB", m_isUsePartRB);
        visit("m_isUsePartRC", m_isUsePartRC);
    }
};

struct FldStgGrnGimickDoor : DoorRecord {};

struct FldStgDataGreen : FldStgData {
    static constexpr std::string_view kKey = "SaveData.FldStgDataGreen";

    FldStg::Green::FldStgMapProgressControlGreen _ProgressData;
    FldStgGrnGimickAlter _FldStgGrnGimickAlter;
    FldStgGrnGimickWallPaint _FldStgGrnGimickWallPaint;
    FldStgGrnGimickMonkey _FldStgGrnGimickMonkey;
    FldStgGrnGimickMarketR _FldStgGrnGimickMarketR;
    FldStgGrnGimickGate _FldStgGrnGimickGate;
    FldStgGrnGimickDoor _FldStgGrnGimickDoor;
    FldStg::Common::AdsBox::AdsBoxSaveData _FldStgGrnGimickAdsBox{4};

    FldStg::Common::FldStgMapProgressControl* GetProgressData() override { return &_ProgressData; }
    FldStg::Common::AdsBox::AdsBoxSaveData* GiftBoxes() override { return &_FldStgGrnGimickAdsBox; }
    void Fields(engine::FieldVisitor& visit) override {
        FldStgData::Fields(visit);
        visit("_ProgressData", _ProgressData);
        visit("_FldStgGrnGimickAlter", _FldStgGrnGimickAlter);
        visit("_FldStgGrnGimickWallPaint", _FldStgGrnGimickWallPaint);
        visit("_FldStgGrnGimickMonkey", _FldStgGrnGimickMonkey);
        visit("_FldStgGrnGimickMarketR", _FldStgGrnGimickMarketR);
        visit("_FldStgGrnGimickGate", _FldStgGrnGimickGate);
        visit("_FldStgGrnGimickDoor", _FldStgGrnGimickDoor);
        visit("_FldStgGrnGimickAdsBox", _FldStgGrnGimickAdsBox);
    }
};

}  // namespace SaveData
