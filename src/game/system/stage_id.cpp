/*
 * Describes eStageID to the engine by its type name and kStageNames; the argument only picks the
 * overload.
 */
#include "game/system/stage_id.h"

const engine::EnumType& EnumTypeOf(eStageID) {
    static constexpr engine::EnumType kType{"FldStgMasterControl.eStageID", kStageNames};
    return kType;
}
