#include "game/system/stage_id.h"

#include "engine/base/enum_key.h"

const engine::EnumType& EnumTypeOf(eStageID) {
    static constexpr engine::EnumName kNames[] = {
        {"None", 0}, {"Tutrial", 1}, {"Red", 2}, {"WaterBlue", 3}, {"Yellow", 4}, {"Green", 5}, {"Mago", 6},
        {"Blue", 7}, {"Cld", 8},     {"Yng", 9}, {"Adu", 10},      {"Old", 11},   {"Fnl", 12},
    };
    static constexpr engine::EnumType kType{"FldStgMasterControl.eStageID", kNames};
    return kType;
}
