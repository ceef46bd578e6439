#pragma once

#include "engine/base/fields.h"
#include "engine/base/tracked.h"

namespace FldStg::Common::GimickDoor {

enum class GimickDoorStatus {
    Standby,     // pieces cannot be set yet
    SetPiece,    // the door takes pieces
    OpenedDoor,  // games of older versions have stored a 3, which counts as this
};

// How far a world's exit door is; a member of every world's progress record.
struct FldStgProgressCtrl_DoorCommon : engine::Tracked {
    GimickDoorStatus _GimickDoorStatus = GimickDoorStatus::Standby;

    bool IsSetPieceStart() const { return _GimickDoorStatus == GimickDoorStatus::SetPiece; }
    bool IsOpenedDoor() const { return _GimickDoorStatus >= GimickDoorStatus::OpenedDoor; }

    void Fields(engine::FieldVisitor& visit) { visit("_GimickDoorStatus", _GimickDoorStatus); }
};

}  // namespace FldStg::Common::GimickDoor
