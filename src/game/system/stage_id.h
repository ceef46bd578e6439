#pragma once

#include "engine/base/enum_key.h"

// The world of a field stage; keys the stages' save records. FldStgMasterControl calls it its own.
enum class eStageID {
    None,
    Tutrial,
    Red,
    WaterBlue,
    Yellow,
    Green,
    Mago,
    Blue,
    Cld,
    Yng,
    Adu,
    Old,
    Fnl,
};
inline constexpr engine::EnumName kStageNames[] = {
    {"None", 0}, {"Tutrial", 1}, {"Red", 2}, {"WaterBlue", 3}, {"Yellow", 4}, {"Green", 5}, {"Mago", 6},
    {"Blue", 7}, {"Cld", 8},     {"Yng", 9}, {"Adu", 10},      {"Old", 11},   {"Fnl", 12},
};
const engine::EnumType& EnumTypeOf(eStageID);

// As the player counts: the lessons are 0.
constexpr int StageNumber(eStageID stage) {
    return static_cast<int>(stage) - static_cast<int>(eStageID::Tutrial);
}
