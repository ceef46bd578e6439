#pragma once

#include <string_view>

#include "catalogue/ids.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/yellow/yellow_progress.h"
#include "game/worlds/yellow/yellow_types.h"

namespace SaveData {

// Where the cat, the battery and the board are: for the areas that this world doesn't have yet.
struct FldStgYelCommon {
    enum class eCatPoint {
        NONE,
        CNT_GATEA,
        CNT_GATEB1,
        CNT_GATEB2,
        CNT_BOXB,
        CNT_BOXD,
        GAI_LIGHT,
        GAI_BOXA,
        FNS_FUNSUI,
        CAF_BOXC,
        CM4_GATEA,
        CM4_GATEB,
    };
    enum class eBatteryPoint { NONE, CNT_GATEA, CNT_GATEB1, CNT_GATEB2, CNT_BOXB, CNT_BOXD };
    enum class eBoardPoint { NONE, CNT_GATEA, CNT_GATEB, CM4_GATEA };

    eCatPoint m_catPoint{};
    eBatteryPoint m_batteryPoint{};
    eBoardPoint m_boardPoint{};

    using Object = kvatRsrc::RsrcHieTemplate::eID;

    Object GetBatteryObject() const;   // the electric box that holds the battery, or NONE
    void SetBatteryObject(Object id);  // NONE for everything but such a box
    void SetCatPoint(FldStg::Yellow::ElectricPanel panel);
    void SetCatPoint() { m_catPoint = eCatPoint::NONE; }
    bool IsCatStay(FldStg::Yellow::ElectricPanel panel) const;

    void Fields(engine::FieldVisitor& visit) {
        visit("m_catPoint", m_catPoint);
        visit("m_batteryPoint", m_batteryPoint);
        visit("m_boardPoint", m_boardPoint);
    }
};

struct FldStgYelGimickCentral : DoorRecord {};

struct FldStgFunsuiZoomContentBook {
    FldStg::Yellow::BookPage currentPage{};

    void Fields(engine::FieldVisitor& visit) { visit("currentPage", currentPage); }
};

struct FldStgYelGimickFunsui {
    FldStgFunsuiZoomContentBook _ZoomContentBookWork;

    void Fields(engine::FieldVisitor& visit) { visit("_ZoomContentBookWork", _ZoomContentBookWork); }
};

struct FldStgDataYellow : FldStgData {
    static constexpr std::string_view kKey = "SaveData.FldStgDataYellow";

    FldStg::Yellow::FldStgMapProgressControlYellow _ProgressData;
    FldStgYelCommon _FldStgYelCommon;
    FldStgYelGimickCentral _FldStgYelGimickCentral;
    FldStgYelGimickFunsui _FldStgYelGimickFunsui;
    FldStg::Common::AdsBox::AdsBoxSaveData _FldStgYelGimickAdsBox{4};

    FldStg::Common::FldStgMapProgressControl* GetProgressData() override { return &_ProgressData; }
    FldStg::Common::AdsBox::AdsBoxSaveData* GiftBoxes() override { return &_FldStgYelGimickAdsBox; }
    void Fields(engine::FieldVisitor& visit) override {
        FldStgData::Fields(visit);
        visit("_ProgressData", _ProgressData);
        visit("_FldStgYelCommon", _FldStgYelCommon);
        visit("_FldStgYelGimickCentral", _FldStgYelGimickCentral);
        visit("_FldStgYelGimickFunsui", _FldStgYelGimickFunsui);
        visit("_FldStgYelGimickAdsBox", _FldStgYelGimickAdsBox);
    }
};

}  // namespace SaveData
