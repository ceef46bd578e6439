#pragma once

#include <string_view>

#include "game/save/stages/fld_stg_data.h"
#include "game/worlds/yng/yng_progress.h"
#include "game/worlds/yng/yng_types.h"

namespace SaveData {

struct FldStgYngGimickParis {
    bool _IsGateA = false;
    bool _IsGateB = false;
    bool _IsGateGai = false;
    FldStg::Yng::eCardKind _StopGateCard{};
    FldStg::Yng::eCardKind _GaiGateCardA{};
    FldStg::Yng::eCardKind _GaiGateCardB{};

    void Fields(engine::FieldVisitor& visit) {
        visit("_IsGateA", _IsGateA);
        visit("_IsGateB", _IsGateB);
        visit("_IsGateGai", _IsGateGai);
        visit("_StopGateCard", _StopGateCard);
        visit("_GaiGateCardA", _GaiGateCardA);
        visit("_GaiGateCardB", _GaiGateCardB);
    }
};

// A set of bridge colours; FldStgDataYng calls it its own.
enum class BridgeKind { None = 0, Red = 1, Blu = 2, Yel = 4, Gre = 8 };

struct FldStgYngGimickVenice {
    BridgeKind _BridgeKind = BridgeKind::Blu;
    bool _IsOnLever = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("_BridgeKind", _BridgeKind);
        visit("_IsOnLever", _IsOnLever);
    }
};

struct FldStgYngGimickItsuku {
    bool _IsGate = false;
    bool _IsSetLever = false;
    BridgeKind _BridgeKind = BridgeKind::Yel;

    void Fields(engine::FieldVisitor& visit) {
        visit("_IsGate", _IsGate);
        visit("_IsSetLever", _IsSetLever);
        visit("_BridgeKind", _BridgeKind);
    }
};

struct FldStgYngGimickNether {
    bool _IsSecretPassageMoved = false;
    bool _IsRedFence = false;
    bool _IsOnLeverA = false;
    bool _IsOnLeverB = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("_IsSecretPassageMoved", _IsSecretPassageMoved);
        visit("_IsRedFence", _IsRedFence);
        visit("_IsOnLeverA", _IsOnLeverA);
        visit("_IsOnLeverB", _IsOnLeverB);
    }
};

// The stand on which each block lies.
struct FldStgYngGimickUnderWater {
    enum class eDAIZAID { NONE, A, B, C, D };

    eDAIZAID _blockAID = eDAIZAID::A;
    eDAIZAID _blockBID = eDAIZAID::B;
    eDAIZAID _blockCID = eDAIZAID::C;
    eDAIZAID _blockDID = eDAIZAID::D;

    void Fields(engine::FieldVisitor& visit) {
        visit("_blockAID", _blockAID);
        visit("_blockBID", _blockBID);
        visit("_blockCID", _blockCID);
        visit("_blockDID", _blockDID);
    }
};

struct FldStgYngGimickEgypt {
    enum class eMirrorAngle { Rot_0, Rot_90, Rot_180, Rot_270 };

    eMirrorAngle _PillerA{};
    eMirrorAngle _PillerB{};
    eMirrorAngle _PillerC{};
    eMirrorAngle _PillerD{};
    eMirrorAngle _PillerE{};
    eMirrorAngle _PillerF{};
    eMirrorAngle _PillerG{};
    eMirrorAngle _PillerH{};
    bool _IsOnLever = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("_PillerA", _PillerA);
        visit("_PillerB", _PillerB);
        visit("_PillerC", _PillerC);
        visit("_PillerD", _PillerD);
        visit("_PillerE", _PillerE);
        visit("_PillerF", _PillerF);
        visit("_PillerG", _PillerG);
        visit("_PillerH", _PillerH);
        visit("_IsOnLever", _IsOnLever);
    }
};

struct FldStgYngGimickStairs : NoProgress {};

struct FldStgYngGimickOutlook : DoorRecord {};

struct FldStgDataYng : FldStgData {
    static constexpr std::string_view kKey = "SaveData.FldStgDataYng";
    using BridgeKind = SaveData::BridgeKind;

    FldStg::Yng::FldStgMapProgressControlYng _ProgressData;
    FldStg::Common::AdsBox::AdsBoxSaveData _FldStgYngGimickAdsBox{4};
    FldStgYngGimickParis _Paris;
    FldStgYngGimickVenice _Venice;
    FldStgYngGimickItsuku _Itsuku;
    FldStgYngGimickNether _Nether;
    FldStgYngGimickUnderWater _UnderWater;
    FldStgYngGimickEgypt _Egypt;
    FldStgYngGimickStairs _Stairs;
    FldStgYngGimickOutlook _Outlook;

    FldStg::Common::FldStgMapProgressControl* GetProgressData() override { return &_ProgressData; }
    FldStg::Common::AdsBox::AdsBoxSaveData* GiftBoxes() override { return &_FldStgYngGimickAdsBox; }
    void Fields(engine::FieldVisitor& visit) override {
        FldStgData::Fields(visit);
        visit("_ProgressData", _ProgressData);
        visit("_FldStgYngGimickAdsBox", _FldStgYngGimickAdsBox);
        visit("_Paris", _Paris);
        visit("_Venice", _Venice);
        visit("_Itsuku", _Itsuku);
        visit("_Nether", _Nether);
        visit("_UnderWater", _UnderWater);
        visit("_Egypt", _Egypt);
        visit("_Stairs", _Stairs);
        visit("_Outlook", _Outlook);
    }
};

}  // namespace SaveData
