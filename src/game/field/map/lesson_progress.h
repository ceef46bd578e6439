#pragma once

#include "game/field/stage_types.h"

namespace FldStg::Common {

// What the stage wants to know of the lessons' progress. The record of that world takes this interface.
class ILessonProgress {
public:
    virtual ~ILessonProgress() = default;
    virtual bool IsFinishMapTutrial() const = 0;
    virtual bool HasPiece(FldStgDefine::eDoorPieceID piece) const = 0;
};

}  // namespace FldStg::Common
