#pragma once

#include "engine/base/fields.h"
#include "game/save/stages/stage_record.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::Blue {

using Common::FldStgMapProgressControl;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

// States of close-ups.
enum class CodeState { Wait, UseItem, OnLmp, Nazotoki, Clear };
enum class SonarState { Wait, UseItem, OnLmp, Nazotoki, Clear };
enum class ControlPanelState { Unknown, NoClear, DeviceBClear, DeviceAClear, CoverOpened, ItemGetted };
enum class ValveState { Anim, Nazotoki, Clear };

struct FldStgProgressCtrl_Central {
    enum class StageState {
        None,
        FirstEvent,
        SonarEnd,
        CenterOpenDoor,
        ConsoleClear,
        TalkCenterAlien,
        CoreClearEvent,
        Finish,
    };

    StageState m_state{};
    CodeState m_codeState{};
    SonarState m_sonarState{};
    bool isGetCardKeyA = false;
    bool isGetBattery = false;
    bool isEndZoomCode = false;
    bool isEndZoomSonar = false;
    bool isLeftEnergyBallEnd = false;
    bool isRightEnergyBallEnd = false;
    bool isPassedBall_B = false;
    bool isPassedBall_C = false;
    int m_useCardKeyCount = 0;  // 0 to 4

    void Fields(engine::FieldVisitor& visit) {
        visit("m_state", m_state);
        visit("m_codeState", m_codeState);
        visit("m_sonarState", m_sonarState);
        visit("isGetCardKeyA", isGetCardKeyA);
        visit("isGetBattery", isGetBattery);
        visit("isEndZoomCode", isEndZoomCode);
        visit("isEndZoomSonar", isEndZoomSonar);
        visit("isLeftEnergyBallEnd", isLeftEnergyBallEnd);
        visit("isRightEnergyBallEnd", isRightEnergyBallEnd);
        visit("isPassedBall_B", isPassedBall_B);
        visit("isPassedBall_C", isPassedBall_C);
        visit("m_useCardKeyCount", m_useCardKeyCount);
    }
};

struct FldStgProgressCtrl_Left {
    enum class BallOnElevatorStatus { None, A, B };

    ControlPanelState _ControlPanelState{};
    bool _IsSonarEnd1F = false;
    bool _IsSonarEnd2F = false;
    bool _IsSetLeverOrg = false;
    bool _IsSetLeverPnk = false;
    BallOnElevatorStatus _BallOnElevator{};
    bool _IsBallMoveTo1F = false;
    bool _IsBallMoveToB1F = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("_ControlPanelState", _ControlPanelState);
        visit("_IsSonarEnd1F", _IsSonarEnd1F);
        visit("_IsSonarEnd2F", _IsSonarEnd2F);
        visit("_IsSetLeverOrg", _IsSetLeverOrg);
        visit("_IsSetLeverPnk", _IsSetLeverPnk);
        visit("_BallOnElevator", _BallOnElevator);
        visit("_IsBallMoveTo1F", _IsBallMoveTo1F);
        visit("_IsBallMoveToB1F", _IsBallMoveToB1F);
    }
};

struct FldStgProgressCtrl_LeftB1 {
    enum class MemoryStatus { NotWork, Solved };
    enum class LeverAStatus { NotWork, Getted };
    enum class PassedEnergyBallStatus { NotWork, Solved };

    MemoryStatus _MemoryStatus{};
    LeverAStatus _LeverAStatus{};
    PassedEnergyBallStatus _EnergyBallStatus{};
    bool _IsBallOffElevator = false;
    bool _IsFirstVisitDownElevator = false;
    bool _IsFirstVisit = false;
    bool _IsFirstMoveBall = false;

    bool IsMemorySolved() const { return _MemoryStatus == MemoryStatus::Solved; }
    bool IsLeverAGetted() const { return _LeverAStatus == LeverAStatus::Getted; }
    bool IsPassedEnergyBall() const { return _EnergyBallStatus == PassedEnergyBallStatus::Solved; }

    void Fields(engine::FieldVisitor& visit) {
        visit("_MemoryStatus", _MemoryStatus);
        visit("_LeverAStatus", _LeverAStatus);
        visit("_EnergyBallStatus", _EnergyBallStatus);
        visit("_IsBallOffElevator", _IsBallOffElevator);
        visit("_IsFirstVisitDownElevator", _IsFirstVisitDownElevator);
        visit("_IsFirstVisit", _IsFirstVisit);
        visit("_IsFirstMoveBall", _IsFirstMoveBall);
    }
};

struct FldStgProgressCtrl_NightForest {
    enum class StageState {
        None,
        FirstEvent,
        BrokenBrige,
        FenceOpend,
        RopeGetted,
        RopeUsed,
        ScoopGetted,
        ScoopUsed,
        GoInUFO,
        UFOGoAway,
        Next,
    };

    StageState m_state{};
    bool m_isCatJoin = false;
    bool _IsSonarAEnd = false;
    bool _IsSonarBEnd = false;
    bool _IsFirstOnSonar = false;
    bool _IsGetPieaceA = false;
    bool _IsGetPieaceD = false;

    bool IsGoInUFO() const { return m_state >= StageState::GoInUFO; }

    void Fields(engine::FieldVisitor& visit) {
        visit("m_state", m_state);
        visit("m_isCatJoin", m_isCatJoin);
        visit("_IsSonarAEnd", _IsSonarAEnd);
        visit("_IsSonarBEnd", _IsSonarBEnd);
        visit("_IsFirstOnSonar", _IsFirstOnSonar);
        visit("_IsGetPieaceA", _IsGetPieaceA);
        visit("_IsGetPieaceD", _IsGetPieaceD);
    }
};

struct FldStgProgressCtrl_Right {
    bool isClearLever = false;
    bool isFindLever1F = false;
    bool isFindLever2F = false;
    bool isFindDoor2F = false;
    bool isOpen1F = false;
    bool isOpen2F = false;
    bool isGetLeverB = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("isClearLever", isClearLever);
        visit("isFindLever1F", isFindLever1F);
        visit("isFindLever2F", isFindLever2F);
        visit("isFindDoor2F", isFindDoor2F);
        visit("isOpen1F", isOpen1F);
        visit("isOpen2F", isOpen2F);
        visit("isGetLeverB", isGetLeverB);
    }
};

struct FldStgProgressCtrl_RightB1 {
    enum class eState { None, ClearValve, GetPieceB, GetLeverC };

    ValveState valveState{};
    eState state{};
    bool isFindOpenDoor = false;
    bool isOpenDoor = false;
    bool _IsFirstVisit = false;

    void Fields(engine::FieldVisitor& visit) {
        visit("valveState", valveState);
        visit("state", state);
        visit("isFindOpenDoor", isFindOpenDoor);
        visit("isOpenDoor", isOpenDoor);
        visit("_IsFirstVisit", _IsFirstVisit);
    }
};

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlBlue : FldStgMapProgressControl {
    FldStgProgressCtrl_DoorCommon _Door;
    FldStgProgressCtrl_Central _Central;
    FldStgProgressCtrl_Left _Left;
    FldStgProgressCtrl_LeftB1 _LeftB1;
    FldStgProgressCtrl_NightForest _NightForest;
    FldStgProgressCtrl_Right _Right;
    FldStgProgressCtrl_RightB1 _RightB1;

    void StartUp() { *this = FldStgMapProgressControlBlue(); }

    void Fields(engine::FieldVisitor& visit) {
        visit("_Door", _Door);
        visit("_Central", _Central);
        visit("_Left", _Left);
        visit("_LeftB1", _LeftB1);
        visit("_NightForest", _NightForest);
        visit("_Right", _Right);
        visit("_RightB1", _RightB1);
    }
};

}  // namespace FldStg::Blue
