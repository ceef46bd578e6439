#pragma once

#include "engine/base/fields.h"
#include "engine/base/tracked.h"

namespace FldStg::Common::GimickDoor {

enum class GimickDoorStatus {
    Standby,   // pieces cannot be set yet
    SetPiece,  // the door takes pieces
    OpenedDoor,
    PassedDoor,  // the stage has ended, unless the game was left on the clear page
};

// How far a world's exit door is; a member of every world's progress record.
struct FldStgProgressCtrl_DoorCommon : engine::Tracked {
    GimickDoorStatus _GimickDoorStatus = GimickDoorStatus::Standby;

    bool IsSetPieceStart() const { return _GimickDoorStatus == GimickDoorStatus::SetPiece; }
    bool IsOpenedDoor() const { return _GimickDoorStatus > GimickDoorStatus::SetPiece; }
    bool IsPassedDoor() const { return _GimickDoorStatus == GimickDoorStatus::PassedDoor; }

    void Fields(engine::FieldVisitor& visit) { visit("_GimickDoorStatus", _GimickDoorStatus); }
};

}  // namespace FldStg::Common::GimickDoor
