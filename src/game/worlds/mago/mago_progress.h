#pragma once

#include "engine/base/fields.h"
#include "game/save/stages/stage_record.h"
#include "game/works/door_progress.h"

// The saved progress of the stage. Member names and enum values are the stored format.

namespace FldStg::Mago {

using Common::FldStgMapProgressControl;
using Common::GimickDoor::FldStgProgressCtrl_DoorCommon;

// States of close-ups.
enum class DrawerSteps { Zoom, GetItem, Finish };
enum class DresserState {
    Init,
    UseScissors,
    WaitingBefOpen,
    Open,
    WaitingBefFlash,
    FlashAnimStart,
    FlashAnimPlaying,
    PlayDC,
    Finish,
};
enum class SewingBoxState { Init, SetSwgKey, OpenRCvr, GetSwgBtn, ZoomBtn, OpenLCvr, GetWalAKey, Finish };
enum class BookState { Closed, Zoom, Clear, OpenBook, WaitingBefFlash, Flash, PlayDC, GetItem, Finish };
enum class CameraState { SetItem, Lens, MoveCamera, GetItem, Finish };
enum class PanelPhoto { NONE, A, B, C, D, G };

struct FldStgProgressCtrl_Mother {
    enum class StageState { Init, FisnishFirstEvent, MagoConnect, FinishDC, UsedWallKey, GetPiece };

    StageState stageState{};
    DrawerSteps drawerStep{};
    DresserState dresserState{};
    SewingBoxState sweingBoxState{};
    bool isGetSwgKey = false;

    bool CheckStageState(StageState state) const { return stageState >= state; }
    bool IsInit() const { return stageState == StageState::Init; }
    bool IsMagoConnect() const { return stageState >= StageState::MagoConnect; }
    bool IsFinishDC() const { return stageState >= StageState::FinishDC; }
    bool IsUsedWallKey() const { return stageState >= StageState::UsedWallKey; }
    bool IsGetPiece() const { return stageState >= StageState::GetPiece; }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("drawerStep", drawerStep);
        visit("dresserState", dresserState);
        visit("sweingBoxState", sweingBoxState);
        visit("isGetSwgKey", isGetSwgKey);
    }
};

struct FldStgProgressCtrl_Father {
    enum class StageState { Init, MagoConnect, UsedWallKey, GetPiece };

    StageState stageState{};
    int doorState = 0;  // always 0
    BookState bookState{};
    CameraState cameraState{};
    bool isOpenBookDoor = false;
    bool isSetupPhoto_Carpet = false;
    bool isSetupPhoto_Camera = false;

    bool CheckStageState(StageState state) const { return stageState >= state; }
    bool IsMagoConnect() const { return stageState >= StageState::MagoConnect; }
    bool IsUsedWallKey() const { return stageState >= StageState::UsedWallKey; }
    bool IsGetPiece() const { return stageState >= StageState::GetPiece; }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("doorState", doorState);
        visit("bookState", bookState);
        visit("cameraState", cameraState);
        visit("isOpenBookDoor", isOpenBookDoor);
        visit("isSetupPhoto_Carpet", isSetupPhoto_Carpet);
        visit("isSetupPhoto_Camera", isSetupPhoto_Camera);
    }
};

struct FldStgProgressCtrl_Living {
    enum class StageState { Init, SetPhoto, MagoConnect, PicClear, GetKey, WallDelete, GetPiece };
    enum class GimmickState { Init, Clear, GetPhoto };
    enum class BearMouseState { Init, BearExit, GetApple, GiveApple, GetPhoto };

    StageState stageState{};
    GimmickState tvStandState{};
    BearMouseState bearMouseState{};
    GimmickState eduToyState{};
    GimmickState musicBoxState{};
    PanelPhoto tmpPhotoTL{};
    PanelPhoto tmpPhotoTC{};
    PanelPhoto tmpPhotoTR{};
    PanelPhoto tmpPhotoBL{};
    PanelPhoto tmpPhotoBR{};
    bool isPlayAlarm = false;

    bool CheckStageState(StageState state) const { return stageState >= state; }
    bool IsSetPhoto() const { return stageState >= StageState::SetPhoto; }
    bool IsStartMagoEvent() const { return stageState >= StageState::MagoConnect; }
    bool IsFinishMagoEvent() const { return stageState >= StageState::PicClear; }
    bool IsGetKey() const { return stageState >= StageState::GetKey; }
    bool IsWallDelete() const { return stageState >= StageState::WallDelete; }
    bool IsGetPiece() const { return stageState >= StageState::GetPiece; }
    bool IsTvStandClear() const { return tvStandState >= GimmickState::Clear; }
    bool IsGetPhotoA() const { return tvStandState >= GimmickState::GetPhoto; }
    bool IsBearExit() const { return bearMouseState >= BearMouseState::BearExit; }
    bool IsGetApple() const { return bearMouseState >= BearMouseState::GetApple; }
    bool IsGiveApple() const { return bearMouseState >= BearMouseState::GiveApple; }
    bool IsGetPhotoB() const { return bearMouseState >= BearMouseState::GetPhoto; }
    bool IsEduToyClear() const { return eduToyState >= GimmickState::Clear; }
    bool IsGetPhotoC() const { return eduToyState >= GimmickState::GetPhoto; }
    bool IsMusicBoxClear() const { return musicBoxState >= GimmickState::Clear; }
    bool IsGetPhotoD() const { return musicBoxState >= GimmickState::GetPhoto; }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("tvStandState", tvStandState);
        visit("bearMouseState", bearMouseState);
        visit("eduToyState", eduToyState);
        visit("musicBoxState", musicBoxState);
        visit("tmpPhotoTL", tmpPhotoTL);
        visit("tmpPhotoTC", tmpPhotoTC);
        visit("tmpPhotoTR", tmpPhotoTR);
        visit("tmpPhotoBL", tmpPhotoBL);
        visit("tmpPhotoBR", tmpPhotoBR);
        visit("isPlayAlarm", isPlayAlarm);
    }
};

struct FldStgProgressCtrl_Mago {
    enum class StageState {
        Init,
        FirstEvent,
        Mother,
        Father,
        Living,
        MagoStart,
        MagoOpen,
        BabyCome,
        PieceDGet,
        PieceABCGet,
    };
    enum class ConnectState { Stunby, Finish };

    StageState stageState{};
    ConnectState motherConnectState{};
    ConnectState fatherConnectState{};
    ConnectState livingConnectState{};

    bool CheckStageState(StageState state) const { return stageState >= state; }
    bool IsFinishFirstEvent() const { return stageState >= StageState::FirstEvent; }
    bool IsMagoStart() const { return stageState >= StageState::MagoStart; }
    bool IsBabyCome() const { return stageState >= StageState::BabyCome; }
    bool IsGetPieceD() const { return stageState >= StageState::PieceDGet; }
    bool IsGetPieceABC() const { return stageState >= StageState::PieceABCGet; }

    void Fields(engine::FieldVisitor& visit) {
        visit("stageState", stageState);
        visit("motherConnectState", motherConnectState);
        visit("fatherConnectState", fatherConnectState);
        visit("livingConnectState", livingConnectState);
    }
};

// What the player has achieved in this world, by area.
struct FldStgMapProgressControlMago : FldStgMapProgressControl {
    FldStgProgressCtrl_DoorCommon _Door;
    FldStgProgressCtrl_Mother _Mother;
    FldStgProgressCtrl_Father _Father;
    FldStgProgressCtrl_Living _Living;
    FldStgProgressCtrl_Mago _Mago;

    void Fields(engine::FieldVisitor& visit) {
        visit("_Door", _Door);
        visit("_Mother", _Mother);
        visit("_Father", _Father);
        visit("_Living", _Living);
        visit("_Mago", _Mago);
    }
};

}  // namespace FldStg::Mago
