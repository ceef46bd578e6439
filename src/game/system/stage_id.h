#pragma once

namespace engine {
struct EnumType;
}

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
const engine::EnumType& EnumTypeOf(eStageID);

// As the player counts: the lessons are 0.
constexpr int StageNumber(eStageID stage) {
    return static_cast<int>(stage) - static_cast<int>(eStageID::Tutrial);
}
