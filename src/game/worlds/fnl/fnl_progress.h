#pragma once

#include <array>

#include "engine/base/fields.h"
#include "game/field/area_point_types.h"
#include "game/save/saved_flags.h"
#include "game/save/stages/stage_record.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::Fnl {

using Common::FldStgMapProgressControl;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

// States of close-ups and gimmicks.
enum class CatBell { Red, Wbl, Yel, Grn, Blu };
enum class Emblem { A, B };
enum class AlbumStatus {
    BefSetMovablePhoto,
    StartSetMovablePhoto,
    SettingMovablePhoto,
    SolvingPlacePhotos,
    SolvedPhotos,
    SolvingUseLastPhoto,
    UseLastPhoto,
    SolvedUseLastPhoto,
    FadeOuting,
    FadeOuted,
};
enum class AlbumPage { None = -1, _01, _02, _03, _04, _05, _06, _07 };
enum class AlbumFrame { None = -1, LT, LB, RT, RB };
enum class ElectricBoxState { CloseDoorNG, CloseDoorOK, OpenDoor, SetButton, OnButton, Finish };
enum class TackleBoxStatus { Solving, Solved, CoverOpend, LureGetted };
enum class WallKind { A, B, C };
enum class WallState { Init, Middle, Finish };
enum class DioramaStatus { Solving, TrolleyMoving, Solved, CoverOpend, ItemGet, ItemGetting };
enum class RingLockHintStatus { Solving, SetBeeHivePanel, Solved, ButtonFalling, ButtonFalled, ButtonGetted };
enum class RingLockStatus { BefSetButtonF, Solving, Solved, Opened, Get, Getted };
enum class PoleStatus { Solving, Solved, ItemGet, ItemGetting };

struct FldStgProgressCtrl_AlbumA {
    enum class eState { None, FirstEvent, ClearKey };

    eState stageState{};

    void Fields(engine::FieldVisitor& visit) { visit("stageState", stageState); }
};

struct FldStgProgressCtrl_AlbumB {
    enum class eState { None, Visit, ClearKey };

    eState stageState{};

    void Fields(engine::FieldVisitor& visit) { visit("stageState", stageState); }
};

struct FldStgProgressCtrl_AlbumC {
    enum class eState { None, Visit, ClearKey };

    eState stageState{};

    void Fields(engine::FieldVisitor& visit) { visit("stageState", stageState); }
};

struct FldStgProgressCtrl_AlbumD {
    enum class eState { None, Visit, Clear };

    eState stageState{};

    void Fields(engine::FieldVisitor& visit) { visit("stageState", stageState); }
};

struct FldStgProgressCtrl_Container {
    RingLockStatus zoomRingLockStatus{};
    PoleStatus zoomPoleStatus{};
    bool isSetRingLock = false;
    bool isEvent19 = false;
    bool isEvent19_flag = false;
    bool isEvent20 = false;
    bool isEvent23 = false;
    bool isRopeOn = false;
    bool isGetKeyB = false;
    bool isGateOpen = false;
    bool isSonarEnd = false;
    bool isMoveLever = false;
    bool isWatchHint = false;
    bool isHintB1_4 = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("zoomRingLockStatus", zoomRingLockStatus);
        visit("zoomPoleStatus", zoomPoleStatus);
        visit("isSetRingLock", isSetRingLock);
        visit("isEvent19", isEvent19);
        visit("isEvent19_flag", isEvent19_flag);
        visit("isEvent20", isEvent20);
        visit("isEvent23", isEvent23);
        visit("isRopeOn", isRopeOn);
        visit("isGetKeyB", isGetKeyB);
        visit("isGateOpen", isGateOpen);
        visit("isSonarEnd", isSonarEnd);
        visit("isMoveLever", isMoveLever);
        visit("isWatchHint", isWatchHint);
        visit("isHintB1_4", isHintB1_4);
    }
};

struct FldStgProgressCtrl_Final {
    bool pieceABCDGet = false;
    bool isFirstEvent = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("pieceABCDGet", pieceABCDGet);
        visit("isFirstEvent", isFirstEvent);
    }
};

// Where a loose photo of the album lies.
struct PlaceFramePrm {
    AlbumPage _PageNo = AlbumPage::None;
    AlbumFrame _FrameHoriPos = AlbumFrame::None;

    void Fields(engine::FieldVisitor& visit) {
        visit("_PageNo", _PageNo);
        visit("_FrameHoriPos", _FrameHoriPos);
    }
};

struct FldStgProgressCtrl_Home {
    bool isAvailableRope = false;
    bool isBuildBridge = false;
    bool isGetYelBell = false;
    bool isGetEmblemA = false;
    bool isGetEmblemB = false;
    bool isGetPhoto = false;
    bool isEvent10 = false;
    bool isEvent11 = false;
    bool isEvent12 = false;
    bool isEvent13 = false;
    bool isEvent14 = false;
    bool isEvent15A = false;
    bool isEvent15B = false;
    bool isClearFence = false;
    bool isClearCatBell = false;
    bool isClearAlbum = false;
    bool isSonarEnd = false;
    std::array<int, 5> catBellFlags{};  // by slot: bits of the bells that stand in it
    int embremFlags = 0;                // by Emblem
    AlbumStatus zoomAlbumStatus{};
    std::array<PlaceFramePrm, 8> zoomAlbumMovPhotoPlacePrms;  // by loose photo

    void SetEmbrem(Emblem kind) { embremFlags |= SaveData::Bit(kind); }
    bool IsEmbrem(Emblem kind) const { return (embremFlags & SaveData::Bit(kind)) != 0; }
    void RemoveEmbrem(Emblem kind) { embremFlags &= ~SaveData::Bit(kind); }
    bool IsAllEmbrem() const { return (embremFlags & 3) == 3; }
    void SetCatBell(int num, CatBell kind) { catBellFlags.at(num) |= SaveData::Bit(kind); }
    bool IsCatBell(int num, CatBell kind) const { return (catBellFlags.at(num) & SaveData::Bit(kind)) != 0; }
    void RemoveCatBell(int num, CatBell kind) { catBellFlags.at(num) &= ~SaveData::Bit(kind); }

    void Fields(engine::FieldVisitor& visit) {
        visit("isAvailableRope", isAvailableRope);
        visit("isBuildBridge", isBuildBridge);
        visit("isGetYelBell", isGetYelBell);
        visit("isGetEmblemA", isGetEmblemA);
        visit("isGetEmblemB", isGetEmblemB);
        visit("isGetPhoto", isGetPhoto);
        visit("isEvent10", isEvent10);
        visit("isEvent11", isEvent11);
        visit("isEvent12", isEvent12);
        visit("isEvent13", isEvent13);
        visit("isEvent14", isEvent14);
        visit("isEvent15A", isEvent15A);
        visit("isEvent15B", isEvent15B);
        visit("isClearFence", isClearFence);
        visit("isClearCatBell", isClearCatBell);
        visit("isClearAlbum", isClearAlbum);
        visit("isSonarEnd", isSonarEnd);
        visit("catBellFlags", catBellFlags);
        visit("embremFlags", embremFlags);
        visit("zoomAlbumStatus", zoomAlbumStatus);
        visit("zoomAlbumMovPhotoPlacePrms", zoomAlbumMovPhotoPlacePrms);
    }
};

struct FldStgProgressCtrl_IntoWater {
    bool isEvent16 = false;
    bool isEvent21 = false;
    bool isEvent22 = false;
    bool isGetEraser = false;
    bool isGetButton = false;
    bool isDaizaPlaceEraser = false;
    bool isFirstVisit = false;
    bool isFirstLever = false;
    eAreaPointID befAreaPointID = eAreaPointID::A;  // where the player entered the river

    void Fields(engine::FieldVisitor& visit) {
        visit("isEvent16", isEvent16);
        visit("isEvent21", isEvent21);
        visit("isEvent22", isEvent22);
        visit("isGetEraser", isGetEraser);
        visit("isGetButton", isGetButton);
        visit("isDaizaPlaceEraser", isDaizaPlaceEraser);
        visit("isFirstVisit", isFirstVisit);
        visit("isFirstLever", isFirstLever);
        visit("befAreaPointID", befAreaPointID);
    }
};

struct FldStgProgressCtrl_RailCar {
    enum class eKind { A, B, C, D, E };

    bool isClearRailCar = false;
    bool isGetRedBell = false;
    bool isSetBridge = false;
    bool isSonarEnd = false;
    bool isDownGrass = false;
    bool isWatchHint1 = false;
    bool isWatchHint2 = false;
    int moyaEatFlags = 0;                   // by eKind
    std::array<WallState, 3> wallStates{};  // by WallKind
    DioramaStatus dioramaStatus{};
    bool isGetKeyA = false;
    bool isGetBeePanel = false;
    RingLockHintStatus ringLockHintStatus{};

    void SetEatMoya(eKind kind) { moyaEatFlags |= SaveData::Bit(kind); }
    bool IsAteMoya(eKind kind) const { return (moyaEatFlags & SaveData::Bit(kind)) != 0; }
    void ResetMoya() { moyaEatFlags = 0; }
    void SetWall(WallKind kind, WallState state) { wallStates.at(static_cast<std::size_t>(kind)) = state; }
    void ResetWall() { wallStates.fill(WallState::Init); }

    void Fields(engine::FieldVisitor& visit) {
        visit("isClearRailCar", isClearRailCar);
        visit("isGetRedBell", isGetRedBell);
        visit("isSetBridge", isSetBridge);
        visit("isSonarEnd", isSonarEnd);
        visit("isDownGrass", isDownGrass);
        visit("isWatchHint1", isWatchHint1);
        visit("isWatchHint2", isWatchHint2);
        visit("moyaEatFlags", moyaEatFlags);
        visit("wallStates", wallStates);
        visit("dioramaStatus", dioramaStatus);
        visit("isGetKeyA", isGetKeyA);
        visit("isGetBeePanel", isGetBeePanel);
        visit("ringLockHintStatus", ringLockHintStatus);
    }
};

struct FldStgProgressCtrl_River {
    ElectricBoxState zoomElectricBoxState{};
    bool isSonarEnd = false;
    bool isDownSaku = false;
    bool isWallMove = false;
    bool isEvent12 = false;
    bool isEvent16 = false;
    bool isEvent17 = false;
    bool isEvent18 = false;
    bool isMoyaEat = false;
    bool isGetGreenBell = false;
    bool isUseYelCat = false;
    bool isPlaceBattery = false;
    TackleBoxStatus zoomTackleBoxStatus{};

    void Fields(engine::FieldVisitor& visit) {
        visit("zoomElectricBoxState", zoomElectricBoxState);
        visit("isSonarEnd", isSonarEnd);
        visit("isDownSaku", isDownSaku);
        visit("isWallMove", isWallMove);
        visit("isEvent12", isEvent12);
        visit("isEvent16", isEvent16);
        visit("isEvent17", isEvent17);
        visit("isEvent18", isEvent18);
        visit("isMoyaEat", isMoyaEat);
        visit("isGetGreenBell", isGetGreenBell);
        visit("isUseYelCat", isUseYelCat);
        visit("isPlaceBattery", isPlaceBattery);
        visit("zoomTackleBoxStatus", zoomTackleBoxStatus);
    }
};

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlFnl : FldStgMapProgressControl {
    FldStgProgressCtrl_DoorCommon _Door;
    FldStgProgressCtrl_AlbumA _AlbumA;
    FldStgProgressCtrl_AlbumB _AlbumB;
    FldStgProgressCtrl_AlbumC _AlbumC;
    FldStgProgressCtrl_AlbumD _AlbumD;
    FldStgProgressCtrl_Container _Container;
    FldStgProgressCtrl_Final _Final;
    FldStgProgressCtrl_Home _Home;
    FldStgProgressCtrl_IntoWater _IntoWater;
    FldStgProgressCtrl_RailCar _RailCar;
    FldStgProgressCtrl_River _River;

    void Fields(engine::FieldVisitor& visit) {
        visit("_Door", _Door);
        visit("_AlbumA", _AlbumA);
        visit("_AlbumB", _AlbumB);
        visit("_AlbumC", _AlbumC);
        visit("_AlbumD", _AlbumD);
        visit("_Container", _Container);
        visit("_Final", _Final);
        visit("_Home", _Home);
        visit("_IntoWater", _IntoWater);
        visit("_RailCar", _RailCar);
        visit("_River", _River);
    }
};

}  // namespace FldStg::Fnl
