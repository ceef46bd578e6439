#pragma once

#include "engine/base/fields.h"
#include "game/save/stages/stage_record.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::Green {

using Common::FldStgMapProgressControl;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

// States of close-ups that several records keep.
enum class AltarSteps { Zoom, GetItem, Finish };
enum class PawMachineState { SetPaw, CorrectPaw, LmpWaiting, ButtonPushWaiting, Finish };
enum class BirdStatueState { Zoom, OpenCover, GetItem, Finish };
enum class ShadowKind { None, Snake, Bird, Camel };
enum class TurntableState { Tutorial, Zoom, OldItemGet, YoungItemGet, Finish };

struct FldStgProgressCtrl_Alter {
    enum class StageState { Init, FirstEvent, CatJoin, UseMagicCircle, SucPawMachine, GetPiece };

    StageState stageState{};
    AltarSteps altarLeftSteps{};
    AltarSteps altarRightSteps{};
    PawMachineState pawMachineState{};
    bool isPushBtn = false;
    bool isGiveBanana = false;
    bool isGiveMango = false;

    bool CheckStageState(StageState state) const { return stageState >= state; }
    bool IsCatJoin() const { return stageState >= StageState::CatJoin; }
    bool IsUseMagicCircle() const { return stageState >= StageState::UseMagicCircle; }
    bool IsSucPawMachine() const { return stageState >= StageState::SucPawMachine; }
    bool IsGetPiece() const { return stageState >= StageState::GetPiece; }
    bool isFinishAltarLeft() const { return altarLeftSteps == AltarSteps::Finish; }
    bool isFinishAltarRight() const { return altarRightSteps == AltarSteps::Finish; }
    bool IsSleepMonkey() const { return isGiveBanana && isGiveMango; }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("altarLeftSteps", altarLeftSteps);
        visit("altarRightSteps", altarRightSteps);
        visit("pawMachineState", pawMachineState);
        visit("isPushBtn", isPushBtn);
        visit("isGiveBanana", isGiveBanana);
        visit("isGiveMango", isGiveMango);
    }
};

struct FldStgProgressCtrl_WallPaint {
    enum class StageState { Init, FirstEvent, SucPawMachine, OpenGate };

    StageState stageState{};
    bool isBirdBtnA = false;
    bool isBirdBtnB = false;
    bool isBirdBtnC = false;
    bool useAllBirdBtn = false;
    bool isGetMango = false;
    bool isGetPawBtnD = false;
    bool isPushBtn = false;
    PawMachineState pawMachineState{};
    BirdStatueState birdStatueState{};

    bool CheckStageState(StageState state) const { return stageState >= state; }
    bool IsSucPawMachine() const { return stageState >= StageState::SucPawMachine; }
    bool IsOpenGate() const { return stageState >= StageState::OpenGate; }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("isBirdBtnA", isBirdBtnA);
        visit("isBirdBtnB", isBirdBtnB);
        visit("isBirdBtnC", isBirdBtnC);
        visit("useAllBirdBtn", useAllBirdBtn);
        visit("isGetMango", isGetMango);
        visit("isGetPawBtnD", isGetPawBtnD);
        visit("isPushBtn", isPushBtn);
        visit("pawMachineState", pawMachineState);
        visit("birdStatueState", birdStatueState);
    }
};

struct FldStgProgressCtrl_MarketL {
    enum class StageState { Init, FinishFirstEvent, UseMagicCircle, GetParts, SetLever, GetPiece };

    StageState stageState{};
    bool isUseMagicCircle = false;  // the cactus has been put down since the stage started

    bool CheckStageState(StageState state) const { return stageState >= state; }
    bool IsStartFirstEvent() const { return stageState >= StageState::FinishFirstEvent; }
    bool IsUseMagicCircle() const { return stageState >= StageState::UseMagicCircle; }
    bool IsGetParts() const { return stageState >= StageState::GetParts; }
    bool IsSetLever() const { return stageState >= StageState::SetLever; }
    bool IsGetPiece() const { return stageState >= StageState::GetPiece; }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("isUseMagicCircle", isUseMagicCircle);
    }
};

struct FldStgProgressCtrl_Monkey {
    enum class StageState {
        Init,
        FinishFirstEvent,
        OpenMaze,
        ClearMaze,
        GetMonkey,
        GiveMonkey,
        GiveTicket,
        ClearPaw,
        OpenGate,
    };

    StageState stageState{};
    PawMachineState pawMachineState{};
    bool isGetElePartsRA = false;
    bool isPlayMagicCircleF = false;

    bool CheckStageState(StageState state) const { return stageState >= state; }
    bool IsClearMaze() const { return stageState >= StageState::ClearMaze; }
    bool IsGetMonkey() const { return stageState >= StageState::GetMonkey; }
    bool IsGiveMonkey() const { return stageState >= StageState::GiveMonkey; }
    bool IsGiveTicket() const { return stageState >= StageState::GiveTicket; }
    bool IsClearPaw() const { return stageState >= StageState::ClearPaw; }
    bool IsOpenGate() const { return stageState >= StageState::OpenGate; }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("pawMachineState", pawMachineState);
        visit("isGetElePartsRA", isGetElePartsRA);
        visit("isPlayMagicCircleF", isPlayMagicCircleF);
    }
};

struct FldStgProgressCtrl_ShadowPict {
    enum class StageState { Init, FirstEvent, FirstContactShadowPicture, SucShadowPicture };

    StageState stageState{};
    ShadowKind shadowPicturSdwKind{};
    bool isGetPawBtn = false;
    bool isSmile = false;

    bool CheckStageState(StageState state) const { return stageState >= state; }
    bool GetIsFirstEvent() const { return stageState >= StageState::FirstEvent; }
    bool GetIsFirstContactShadowPicture() const { return stageState >= StageState::FirstContactShadowPicture; }
    bool GetIsSucShadowPicture() const { return stageState >= StageState::SucShadowPicture; }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("shadowPicturSdwKind", shadowPicturSdwKind);
        visit("isGetPawBtn", isGetPawBtn);
        visit("isSmile", isSmile);
    }
};

struct FldStgProgressCtrl_MarketR {
    enum class StageState { Init, FinishFirstEvent, SetPlant, UseMagicCircle, GetParts, SetLever, GetPiece };

    StageState stageState{};

    bool CheckStageState(StageState state) const { return stageState >= state; }
    bool IsStartFirstEvent() const { return stageState >= StageState::FinishFirstEvent; }
    bool IsSetPlant() const { return stageState >= StageState::SetPlant; }
    bool IsUseMagicCircle() const { return stageState >= StageState::UseMagicCircle; }
    bool IsGetParts() const { return stageState >= StageState::GetParts; }
    bool IsSetLever() const { return stageState >= StageState::SetLever; }
    bool IsGetPiece() const { return stageState >= StageState::GetPiece; }

    void Fields(engine::FieldVisitor& visit) { visit("stageState", stageState); }
};

struct FldStgProgressCtrl_Gate {
    enum class StageState { Init, OpenCenter, OpenGate };
    enum class SisterState { Init, FinishEnterEvent, UpLever };
    enum class SisterType { L, R };

    StageState stageState{};
    SisterState sisterStateL{};
    SisterState sisterStateR{};
    bool isGetPartsRB = false;
    bool isOpenAlterFence = false;

    bool CheckStageState(StageState state) const { return stageState >= state; }
    bool IsOpenCenter() const { return stageState >= StageState::OpenCenter; }
    bool IsOpenGate() const { return stageState >= StageState::OpenGate; }
    bool CheckSisterState(SisterType type, SisterState state) const {
        return (type == SisterType::L ? sisterStateL : sisterStateR) >= state;
    }
    bool IsUpLever(SisterType type) const { return CheckSisterState(type, SisterState::UpLever); }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("sisterStateL", sisterStateL);
        visit("sisterStateR", sisterStateR);
        visit("isGetPartsRB", isGetPartsRB);
        visit("isOpenAlterFence", isOpenAlterFence);
    }
};

struct FldStgProgressCtrl_Fortune {
    enum class StageState { Init, FirstEvent, SucZoomFrame, WatchedMovie, DoorOpen };

    StageState stageState{};
    TurntableState turntableState{};
    bool isSucSphereMoon = false;
    bool isSucSphereStar = false;
    bool isSucTurntable = false;
    bool isGetFrame_lt = false;
    bool isGetFrame_lb = false;  // the older sister's piece, Grn_FRAME_RB
    bool isGetFrame_rt = false;
    bool isGetFrame_rb = false;  // the younger sister's piece, Grn_FRAME_LB
    bool isSetFrame_lt = false;
    bool isSetFrame_lb = false;
    bool isSetFrame_rt = false;
    bool isSetFrame_rb = false;
    bool isOpenPanel = false;
    bool isGetPieceD = false;

    bool CheckStageState(StageState state) const { return stageState >= state; }
    bool IsFinishSucZoomFrame() const { return stageState >= StageState::SucZoomFrame; }
    bool IsWatchedMovie() const { return stageState >= StageState::WatchedMovie; }
    bool IsSucSphere() const { return isSucSphereMoon && isSucSphereStar; }
    bool IsSetAllFrame() const { return isSetFrame_lt && isSetFrame_lb && isSetFrame_rt && isSetFrame_rb; }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("turntableState", turntableState);
        visit("isSucSphereMoon", isSucSphereMoon);
        visit("isSucSphereStar", isSucSphereStar);
        visit("isSucTurntable", isSucTurntable);
        visit("isGetFrame_lt", isGetFrame_lt);
        visit("isGetFrame_lb", isGetFrame_lb);
        visit("isGetFrame_rt", isGetFrame_rt);
        visit("isGetFrame_rb", isGetFrame_rb);
        visit("isSetFrame_lt", isSetFrame_lt);
        visit("isSetFrame_lb", isSetFrame_lb);
        visit("isSetFrame_rt", isSetFrame_rt);
        visit("isSetFrame_rb", isSetFrame_rb);
        visit("isOpenPanel", isOpenPanel);
        visit("isGetPieceD", isGetPieceD);
    }
};

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlGreen : FldStgMapProgressControl {
    FldStgProgressCtrl_DoorCommon _Door;
    FldStgProgressCtrl_Alter _Alter;
    FldStgProgressCtrl_WallPaint _WallPaint;
    FldStgProgressCtrl_MarketL _MarketL;
    FldStgProgressCtrl_Monkey _Monkey;
    FldStgProgressCtrl_ShadowPict _ShadowPict;
    FldStgProgressCtrl_MarketR _MarketR;
    FldStgProgressCtrl_Gate _Gate;
    FldStgProgressCtrl_Fortune _Fortune;

    void Fields(engine::FieldVisitor& visit) {
        visit("_Door", _Door);
        visit("_Alter", _Alter);
        visit("_WallPaint", _WallPaint);
        visit("_MarketL", _MarketL);
        visit("_Monkey", _Monkey);
        visit("_ShadowPict", _ShadowPict);
        visit("_MarketR", _MarketR);
        visit("_Gate", _Gate);
        visit("_Fortune", _Fortune);
    }
};

}  // namespace FldStg::Green
