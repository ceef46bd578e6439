#pragma once

#include <string_view>

#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/fnl/fnl_progress.h"
#include "game/worlds/fnl/fnl_types.h"

namespace SaveData {

struct FldStgDataFnl : FldStgData {
    static constexpr std::string_view kKey = "SaveData.FldStgDataFnl";

    struct FldStgFnlGimickIntoWater {
        bool _IsOnLeverA = false;
        bool _IsOnLeverB = false;
        bool _IsOnWaterFlowB = false;

        void Fields(engine::FieldVisitor& visit) {
            visit("_IsOnLeverA", _IsOnLeverA);
            visit("_IsOnLeverB", _IsOnLeverB);
            visit("_IsOnWaterFlowB", _IsOnWaterFlowB);
        }
    };

    struct FldStgFnlGimickContainer {
        bool _IsOnLever = false;
        FldStg::Fnl::ContainerPlace containerB = FldStg::Fnl::ContainerPlace::LeftLower;
        FldStg::Fnl::ContainerPlace containerC = FldStg::Fnl::ContainerPlace::RightUpper;

        void Fields(engine::FieldVisitor& visit) {
            visit("_IsOnLever", _IsOnLever);
            visit("containerB", containerB);
            visit("containerC", containerC);
        }
    };

    struct FldStgFnlGimickHome {
        enum class eKind { None, A, B };

        eKind _BatteryPlace{};

        void Fields(engine::FieldVisitor& visit) { visit("_BatteryPlace", _BatteryPlace); }
    };

    struct FldStgFnlGimickFinal : DoorRecord {};

    FldStg::Common::AdsBox::AdsBoxSaveData _FldStgFnlGimickAdsBox{5};
    FldStg::Fnl::FldStgMapProgressControlFnl _ProgressData;
    FldStgFnlGimickIntoWater _IntoWater;
    FldStgFnlGimickContainer _Container;
    FldStgFnlGimickHome _Home;
    FldStgFnlGimickFinal _Final;

    FldStg::Common::FldStgMapProgressControl* GetProgressData() override { return &_ProgressData; }
    FldStg::Common::AdsBox::AdsBoxSaveData* GiftBoxes() override { return &_FldStgFnlGimickAdsBox; }
    void Fields(engine::FieldVisitor& visit) override {
        FldStgData::Fields(visit);
        visit("_FldStgFnlGimickAdsBox", _FldStgFnlGimickAdsBox);
        visit("_ProgressData", _ProgressData);
        visit("_IntoWater", _IntoWater);
        visit("_Container", _Container);
        visit("_Home", _Home);
        visit("_Final", _Final);
    }
};

}  // namespace SaveData
