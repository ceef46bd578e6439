#pragma once

#include <string_view>

#include "enums/ids.h"
#include "game/save/saved_flags.h"
#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/old/old_progress.h"

namespace SaveData {

struct FldStgOldGimickTrain : DoorRecord {};

struct FldStgOldGimickStar {
    enum class ePanelState { Sonar, Electric };

    ePanelState _PanelState{};

    void Fields(engine::FieldVisitor& visit) { visit("_PanelState", _PanelState); }
};

// The key items on the switches of the mazes, and their gates.
struct FldStgOldGimickMaze {
    enum class eButtonKind { Blu, Red };
    enum class eGateKind { Maze2_A, Maze2_B, Maze3_A, Maze3_B, Maze6_A, Maze6_B, Maze6_C };

    eButtonKind _ButtonKind{};
    Item::ItemCatalog::eItemID YGSwitch2_B{};
    Item::ItemCatalog::eItemID YGSwitch2_C_0{};
    Item::ItemCatalog::eItemID YGSwitch2_C_1{};
    Item::ItemCatalog::eItemID YGSwitch3_B{};
    Item::ItemCatalog::eItemID YGSwitch3_D{};
    Item::ItemCatalog::eItemID YGSwitch4{};
    Item::ItemCatalog::eItemID YGSwitch5_B_0{};
    Item::ItemCatalog::eItemID YGSwitch5_B_1{};
    Item::ItemCatalog::eItemID YGSwitch5_E_0{};
    Item::ItemCatalog::eItemID YGSwitch5_E_1{};
    Item::ItemCatalog::eItemID YGSwitch6_A{};
    Item::ItemCatalog::eItemID YGSwitch6_B{};
    Item::ItemCatalog::eItemID YGSwitch6_C{};
    int GateFlags = 0;  // by eGateKind: the gate is closed

    void SetGateKind(eGateKind kind) { GateFlags |= Bit(kind); }
    void DelGateKind(eGateKind kind) { GateFlags &= ~Bit(kind); }
    bool IsGateKind(eGateKind kind) const { return (GateFlags & Bit(kind)) != 0; }
    void ResetGate() { GateFlags = 0; }

    void Fields(engine::FieldVisitor& visit) {
        visit("_ButtonKind", _ButtonKind);
        visit("YGSwitch2_B", YGSwitch2_B);
        visit("YGSwitch2_C_0", YGSwitch2_C_0);
        visit("YGSwitch2_C_1", YGSwitch2_C_1);
        visit("YGSwitch3_B", YGSwitch3_B);
        visit("YGSwitch3_D", YGSwitch3_D);
        visit("YGSwitch4", YGSwitch4);
        visit("YGSwitch5_B_0", YGSwitch5_B_0);
        visit("YGSwitch5_B_1", YGSwitch5_B_1);
        visit("YGSwitch5_E_0", YGSwitch5_E_0);
        visit("YGSwitch5_E_1", YGSwitch5_E_1);
        visit("YGSwitch6_A", YGSwitch6_A);
        visit("YGSwitch6_B", YGSwitch6_B);
        visit("YGSwitch6_C", YGSwitch6_C);
        visit("GateFlags", GateFlags);
    }
};

struct FldStgDataOld : FldStgData {
    static constexpr std::string_view kKey = "SaveData.FldStgDataOld";

    FldStg::Common::AdsBox::AdsBoxSaveData _FldStgOldGimickAdsBox{4};
    FldStg::Old::FldStgMapProgressControlOld _ProgressData;
    FldStgOldGimickTrain _Train;
    FldStgOldGimickStar _Star;
    FldStgOldGimickMaze _Maze;

    FldStg::Common::FldStgMapProgressControl* GetProgressData() override { return &_ProgressData; }
    FldStg::Common::AdsBox::AdsBoxSaveData* GiftBoxes() override { return &_FldStgOldGimickAdsBox; }
    void Fields(engine::FieldVisitor& visit) override {
        FldStgData::Fields(visit);
        visit("_FldStgOldGimickAdsBox", _FldStgOldGimickAdsBox);
        visit("_ProgressData", _ProgressData);
        visit("_Train", _Train);
        visit("_Star", _Star);
        visit("_Maze", _Maze);
    }
};

}  // namespace SaveData
