#pragma once

#include "engine/base/fields.h"
#include "game/save/saved_flags.h"
#include "game/save/stages/stage_record.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::Yng {

using Common::FldStgMapProgressControl;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

// States of close-ups.
enum class GearState { WaitItem, WaitInput, Finish };
enum class PyramidStatus { PanelSetting, PanelSetted, CenterPanelFalling, CenterPanelFalled, JewelSetted, Solved };

struct FldStgProgressCtrl_Paris {
    enum class eEventState { None, Event01, Event08 };

    eEventState eventState{};

    void Fields(engine::FieldVisitor& visit) { visit("eventState", eventState); }
};

struct FldStgProgressCtrl_Venice {
    bool isFirstEvent = false;
    bool isOpenTeleScope = false;
    bool isGetSwitchLever = false;
    bool isGetSluiceHandle = false;
    bool isGetSluiceLever = false;
    bool isGetPieceA = false;
    bool isMoveGondola = false;
    bool isSetSluiceGateHandle = false;
    bool isSetSluiceGateLever = false;
    bool isClearSluiceGate = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("isFirstEvent", isFirstEvent);
        visit("isOpenTeleScope", isOpenTeleScope);
        visit("isGetSwitchLever", isGetSwitchLever);
        visit("isGetSluiceHandle", isGetSluiceHandle);
        visit("isGetSluiceLever", isGetSluiceLever);
        visit("isGetPieceA", isGetPieceA);
        visit("isMoveGondola", isMoveGondola);
        visit("isSetSluiceGateHandle", isSetSluiceGateHandle);
        visit("isSetSluiceGateLever", isSetSluiceGateLever);
        visit("isClearSluiceGate", isClearSluiceGate);
    }
};

struct FldStgProgressCtrl_Itsuku {
    enum class eKind { A, B, C, D, E };  // the stone lanterns

    bool isFirstEvent = false;
    bool isUnlockPadLock = false;
    bool isGetPadLockKey = false;
    bool isGetWoodCard = false;
    bool isSetLever = false;
    bool isOnLever = false;
    bool isClearPaperLantern = false;
    int lanternFlags = 0;  // by eKind: the lantern has been looked at

    bool IsAllOpenLantern() const { return (lanternFlags & 0x1F) == 0x1F; }

    void Fields(engine::FieldVisitor& visit) {
        visit("isFirstEvent", isFirstEvent);
        visit("isUnlockPadLock", isUnlockPadLock);
        visit("isGetPadLockKey", isGetPadLockKey);
        visit("isGetWoodCard", isGetWoodCard);
        visit("isSetLever", isSetLever);
        visit("isOnLever", isOnLever);
        visit("isClearPaperLantern", isClearPaperLantern);
        visit("lanternFlags", lanternFlags);
    }
};

struct FldStgProgressCtrl_Nether {
    GearState gearState{};
    bool isFirstEvent = false;
    bool isIronCard = false;
    bool isGetOar = false;
    bool isGetRabbit = false;
    bool isGetGear = false;
    bool isSonarEnd = false;
    bool isMoveRabbit = false;

    bool IsZoomGearClear() const { return gearState == GearState::Finish; }

    void Fields(engine::FieldVisitor& visit) {
        visit("gearState", gearState);
        visit("isFirstEvent", isFirstEvent);
        visit("isIronCard", isIronCard);
        visit("isGetOar", isGetOar);
        visit("isGetRabbit", isGetRabbit);
        visit("isGetGear", isGetGear);
        visit("isSonarEnd", isSonarEnd);
        visit("isMoveRabbit", isMoveRabbit);
    }
};

struct FldStgProgressCtrl_UnderWater {
    bool isBlueBell = false;
    bool isJewelry = false;
    bool isNazotokiClear = false;
    bool isItukuVisit = false;
    bool isVeniceVisit = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("isBlueBell", isBlueBell);
        visit("isJewelry", isJewelry);
        visit("isNazotokiClear", isNazotokiClear);
        visit("isItukuVisit", isItukuVisit);
        visit("isVeniceVisit", isVeniceVisit);
    }
};

struct FldStgProgressCtrl_Egypt {
    bool isFirstEvent = false;
    bool isGetStoneCard = false;
    bool isGetWaterBlueBell = false;
    bool isMoveStoneB = false;
    bool isGetPieceC = false;
    bool is510SonarEnd = false;
    bool is506SonarEnd = false;
    bool isPushGroundButton = false;
    bool isClearSphinx = false;
    bool isClearPyramid = false;
    bool isOpenPyramidGate = false;
    bool isLeverON = false;
    bool isWatctGroundPicB = false;
    PyramidStatus _PyramidStatus{};

    void Fields(engine::FieldVisitor& visit) {
        visit("isFirstEvent", isFirstEvent);
        visit("isGetStoneCard", isGetStoneCard);
        visit("isGetWaterBlueBell", isGetWaterBlueBell);
        visit("isMoveStoneB", isMoveStoneB);
        visit("isGetPieceC", isGetPieceC);
        visit("is510SonarEnd", is510SonarEnd);
        visit("is506SonarEnd", is506SonarEnd);
        visit("isPushGroundButton", isPushGroundButton);
        visit("isClearSphinx", isClearSphinx);
        visit("isClearPyramid", isClearPyramid);
        visit("isOpenPyramidGate", isOpenPyramidGate);
        visit("isLeverON", isLeverON);
        visit("isWatctGroundPicB", isWatctGroundPicB);
        visit("_PyramidStatus", _PyramidStatus);
    }
};

struct FldStgProgressCtrl_Stairs {
    bool isClearStairs = false;
    bool isGetCamera = false;
    bool isAd = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("isClearStairs", isClearStairs);
        visit("isGetCamera", isGetCamera);
        visit("isAd", isAd);
    }
};

struct FldStgProgressCtrl_Outlook {
    bool isClearPopcorn = false;
    bool isGetPopcorn = false;
    bool isGivePopcorn = false;
    bool isGetUmbrella = false;
    bool isGiveCamera = false;
    bool isEscape = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("isClearPopcorn", isClearPopcorn);
        visit("isGetPopcorn", isGetPopcorn);
        visit("isGivePopcorn", isGivePopcorn);
        visit("isGetUmbrella", isGetUmbrella);
        visit("isGiveCamera", isGiveCamera);
        visit("isEscape", isEscape);
    }
};

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlYng : FldStgMapProgressControl {
    FldStgProgressCtrl_DoorCommon _Door;
    FldStgProgressCtrl_Paris _Paris;
    FldStgProgressCtrl_Venice _Venice;
    FldStgProgressCtrl_Itsuku _Itsuku;
    FldStgProgressCtrl_Nether _Nether;
    FldStgProgressCtrl_UnderWater _UnderWater;
    FldStgProgressCtrl_Egypt _Egypt;
    FldStgProgressCtrl_Stairs _Stairs;
    FldStgProgressCtrl_Outlook _Outlook;

    void StartUp() {  // the door stays as it is
        const FldStgProgressCtrl_DoorCommon door = _Door;
        *this = FldStgMapProgressControlYng();
        _Door = door;
    }

    void Fields(engine::FieldVisitor& visit) {
        visit("_Door", _Door);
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

}  // namespace FldStg::Yng
