#pragma once

#include "engine/base/fields.h"
#include "game/save/saved_flags.h"
#include "game/save/stages/stage_record.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::Old {

using Common::FldStgMapProgressControl;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

// States of close-ups.
enum class PhoneBoxStatus { Wait, KeySetted, BackGet, BackGetted };
enum class WallClockStatus { Solving, Solved, CoverOpening, CoverOpened, CardInserting, DoorOpened, KeyGetted };
enum class TreeBoxStatus { Solving, Solved, Opened, Get, Getted };
enum class TrunkStatus { Solving, Solved, Opened, Get, Getted };
enum class BenchStatus { Soloving, Solved, Opened, BellGet, BellGetted };
enum class FenceStatus { Wait, StartFailAnim, FailAnimating, SuccAnimating, SuccAnimEnd, Getted };
enum class PlateType { Unknown, A, B, C, D };
enum class BinaryStarStatus { RedStart, RedSolving, BluStart, BluSolving, GrnStart, GrnSolving, Solved };

struct FldStgProgressCtrl_Evening {
    bool isFirstEvent = false;
    bool isWatchLight = false;
    bool isClearTrunk = false;
    bool isGetPieceA = false;
    PhoneBoxStatus phoneBoxStatus{};
    WallClockStatus wallClockStatus{};
    TreeBoxStatus treeBoxStatus{};
    TrunkStatus trunkStatus{};

    void Fields(engine::FieldVisitor& visit) {
        visit("isFirstEvent", isFirstEvent);
        visit("isWatchLight", isWatchLight);
        visit("isClearTrunk", isClearTrunk);
        visit("isGetPieceA", isGetPieceA);
        visit("phoneBoxStatus", phoneBoxStatus);
        visit("wallClockStatus", wallClockStatus);
        visit("treeBoxStatus", treeBoxStatus);
        visit("trunkStatus", trunkStatus);
    }
};

struct FldStgProgressCtrl_Maze01 : Common::NoProgress {};

struct FldStgProgressCtrl_Maze02 {
    bool isSonarEnd = false;
    bool isGetKeyA = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("isSonarEnd", isSonarEnd);
        visit("isGetKeyA", isGetKeyA);
    }
};

struct FldStgProgressCtrl_Maze03 {
    bool isGetKeyB = false;

    void Fields(engine::FieldVisitor& visit) { visit("isGetKeyB", isGetKeyB); }
};

struct FldStgProgressCtrl_Maze04 {
    bool isSonarEnd = false;
    bool isGetKeyC = false;
    bool isGetKeyE = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("isSonarEnd", isSonarEnd);
        visit("isGetKeyC", isGetKeyC);
        visit("isGetKeyE", isGetKeyE);
    }
};

struct FldStgProgressCtrl_Maze05 {
    bool isSonarEnd = false;
    bool isGetKeyF = false;
    bool isGetPieceD = false;
    bool isClearBinaryStar = false;
    bool isUseOwl = false;
    bool isOpenGrnDoor = false;
    bool isOpenDobleDoor = false;
    BinaryStarStatus _binaryStarStatus{};

    void Fields(engine::FieldVisitor& visit) {
        visit("isSonarEnd", isSonarEnd);
        visit("isGetKeyF", isGetKeyF);
        visit("isGetPieceD", isGetPieceD);
        visit("isClearBinaryStar", isClearBinaryStar);
        visit("isUseOwl", isUseOwl);
        visit("isOpenGrnDoor", isOpenGrnDoor);
        visit("isOpenDobleDoor", isOpenDobleDoor);
        visit("_binaryStarStatus", _binaryStarStatus);
    }
};

struct FldStgProgressCtrl_Maze06 {
    bool isGetKeyD = false;
    bool isGetPieceC = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("isGetKeyD", isGetKeyD);
        visit("isGetPieceC", isGetPieceC);
    }
};

struct FldStgProgressCtrl_MazeS {
    bool isFogClear = false;
    bool isMazeClear = false;
    bool isEvent10_2 = false;
    bool isWatchBoard = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("isFogClear", isFogClear);
        visit("isMazeClear", isMazeClear);
        visit("isEvent10_2", isEvent10_2);
        visit("isWatchBoard", isWatchBoard);
    }
};

struct FldStgProgressCtrl_Star {
    enum class eKind { A, B, C, D };

    bool isFirstEvent = false;
    bool isSonarAEnd = false;
    bool isSonarBEnd = false;
    bool isSonarCEnd = false;
    bool isSonarDEnd = false;
    bool isGetPieceB = false;
    bool isUseElectric = false;
    int getPlateFlags = 0;   // by PlateType
    int watchLampFlags = 0;  // by eKind
    BenchStatus benchStatus{};
    FenceStatus fenceStatus{};

    void SetPlateGetted(PlateType kind) { getPlateFlags |= SaveData::Bit(kind); }
    bool IsPlateGetted(PlateType kind) const { return (getPlateFlags & SaveData::Bit(kind)) != 0; }
    bool IsAllPlateGetted() const { return (getPlateFlags & 0x1E) == 0x1E; }
    bool IsAllWatchLamp() const { return (watchLampFlags & 0xF) == 0xF; }

    void Fields(engine::FieldVisitor& visit) {
        visit("isFirstEvent", isFirstEvent);
        visit("isSonarAEnd", isSonarAEnd);
        visit("isSonarBEnd", isSonarBEnd);
        visit("isSonarCEnd", isSonarCEnd);
        visit("isSonarDEnd", isSonarDEnd);
        visit("isGetPieceB", isGetPieceB);
        visit("isUseElectric", isUseElectric);
        visit("getPlateFlags", getPlateFlags);
        visit("watchLampFlags", watchLampFlags);
        visit("benchStatus", benchStatus);
        visit("fenceStatus", fenceStatus);
    }
};

struct FldStgProgressCtrl_Train {
    enum class eState { None, Event4, AD, Event7_8, Event10_1, Event10_3 };
    enum class eKind { A, B, C, D };

    bool isGetStickParts = false;
    eState state{};
    bool isClearDoor = false;
    bool isEscape = false;
    int plateFlags = 0;  // by eKind

    void SetPlate(eKind kind) { plateFlags |= SaveData::Bit(kind); }
    bool IsSetPlate(eKind kind) const { return (plateFlags & SaveData::Bit(kind)) != 0; }
    bool IsAllSetPlate() const { return (plateFlags & 0xF) == 0xF; }

    void Fields(engine::FieldVisitor& visit) {
        visit("isGetStickParts", isGetStickParts);
        visit("state", state);
        visit("isClearDoor", isClearDoor);
        visit("isEscape", isEscape);
        visit("plateFlags", plateFlags);
    }
};

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlOld : FldStgMapProgressControl {
    FldStgProgressCtrl_DoorCommon _Door;
    FldStgProgressCtrl_Evening _Evening;
    FldStgProgressCtrl_Maze01 _Maze01;
    FldStgProgressCtrl_Maze02 _Maze02;
    FldStgProgressCtrl_Maze03 _Maze03;
    FldStgProgressCtrl_Maze04 _Maze04;
    FldStgProgressCtrl_Maze05 _Maze05;
    FldStgProgressCtrl_Maze06 _Maze06;
    FldStgProgressCtrl_MazeS _MazeS;
    FldStgProgressCtrl_Star _Star;
    FldStgProgressCtrl_Train _Train;

    void StartUp() { *this = FldStgMapProgressControlOld(); }

    void Fields(engine::FieldVisitor& visit) {
        visit("_Door", _Door);
        visit("_Evening", _Evening);
        visit("_Maze01", _Maze01);
        visit("_Maze02", _Maze02);
        visit("_Maze03", _Maze03);
        visit("_Maze04", _Maze04);
        visit("_Maze05", _Maze05);
        visit("_Maze06", _Maze06);
        visit("_MazeS", _MazeS);
        visit("_Star", _Star);
        visit("_Train", _Train);
    }
};

}  // namespace FldStg::Old
