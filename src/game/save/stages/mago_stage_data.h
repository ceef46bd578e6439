#pragma once

#include <string_view>

#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/mago/mago_progress.h"

namespace SaveData {

struct FldStgMgoGimickLiving {
    enum class ePLANT { NONE, BLUE, RED };
    enum class eTV { NONE, BEAR, FLOG, BEE, COLOR, CAT, STORM };
    enum class ePHOTO { NONE, A, B, C, D, G };

    ePLANT m_standL{};
    ePLANT m_standR{};
    eTV m_tv{};
    ePHOTO m_photoTL{};
    ePHOTO m_photoTC{};
    ePHOTO m_photoTR{};
    ePHOTO m_photoBL{};
    ePHOTO m_photoBR{};

    void Fields(engine::FieldVisitor& visit) {
        visit("m_standL", m_standL);
        visit("m_standR", m_standR);
        visit("m_tv", m_tv);
        visit("m_photoTL", m_photoTL);
        visit("m_photoTC", m_photoTC);
        visit("m_photoTR", m_photoTR);
        visit("m_photoBL", m_photoBL);
        visit("m_photoBR", m_photoBR);
    }
};

struct FldStgMgoGimickMago : DoorRecord {};

struct FldStgDataMago : FldStgData {
    static constexpr std::string_view kKey = "SaveData.FldStgDataMago";

    FldStg::Mago::FldStgMapProgressControlMago _ProgressData;
    FldStgMgoGimickLiving _FldStgMgoGimickLiving;
    FldStgMgoGimickMago _FldStgMgoGimickMago;
    FldStg::Common::AdsBox::AdsBoxSaveData _FldStgMgoGimickAdsBox{4};

    FldStgDataMago() : FldStgData(2) {}

    FldStg::Common::FldStgMapProgressControl* GetProgressData() override { return &_ProgressData; }
    FldStg::Common::AdsBox::AdsBoxSaveData* GiftBoxes() override { return &_FldStgMgoGimickAdsBox; }
    void Fields(engine::FieldVisitor& visit) override {
        FldStgData::Fields(visit);
        visit("_ProgressData", _ProgressData);
        visit("_FldStgMgoGimickLiving", _FldStgMgoGimickLiving);
        visit("_FldStgMgoGimickMago", _FldStgMgoGimickMago);
        visit("_FldStgMgoGimickAdsBox", _FldStgMgoGimickAdsBox);
    }
};

}  // namespace SaveData
