#pragma once

#include <array>

// The music box's dolls go round like the hands of a clock, and the alarm clock's hands show their dance.

namespace FldStg::Mago::Living {

// In degrees against the clock, from the top.
struct DancePose {
    float mago;    // the hour hand
    float mother;  // the long hand
};

inline constexpr DancePose kFirstPose{-300.0f, -240.0f};
// Of the cards A to E. The first four are the dance.
inline constexpr std::array<DancePose, 5> kCardPoses{
    {{-30.0f, -90.0f}, {-180.0f, 0.0f}, {-270.0f, -150.0f}, {-120.0f, -90.0f}, {-330.0f, -270.0f}}};
inline constexpr int kStepsOfTheDance = 4;

// Nobody goes more than half way round with the clock.
inline DancePose Between(DancePose from, DancePose to, float rate) {
    const auto turn = [rate](float a, float b) { return a + (b - a < -180.0f ? b - a + 360.0f : b - a) * rate; };
    return {turn(from.mago, to.mago), turn(from.mother, to.mother)};
}

}  // namespace FldStg::Mago::Living
