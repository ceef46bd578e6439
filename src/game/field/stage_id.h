#pragma once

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
