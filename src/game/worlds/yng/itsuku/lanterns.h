#pragma once

#include <algorithm>

namespace FldStg::Yng::Itsuku {

enum Animal { Owl, Rabbit, Deer };
enum Candle { Unlit, Lit };
enum Mark { None = -1, Hexagon, Circle, Square };

struct StoneLantern {
    Animal animal;
    Candle candle;
    Mark marks[5];  // left and right above the candle; left, centre and right below it

    constexpr Mark Kind() const { return std::ranges::max(marks); }
    constexpr int Count() const { return static_cast<int>(std::ranges::count(marks, Kind())); }
};

// Each paper lantern must have as many marks as its stone one, of the same kind, and burn if that does.
// The answer. Clue: stone_lantern.cpp. Hint: spr0328hntimgAans08, ST8_PIECE_A_9_0_ANSWER.
inline constexpr StoneLantern kStoneLanterns[] = {
    {Owl, Lit, {Hexagon, Hexagon, None, Hexagon, None}},  // A
    {Rabbit, Unlit, {None, None, None, Circle, None}},    // B
    {Deer, Lit, {Square, Square, None, Square, None}},    // C
    {Owl, Lit, {None, Hexagon, Hexagon, None, None}},     // D
    {Rabbit, Unlit, {Circle, None, None, None, Circle}},  // E
};

}  // namespace FldStg::Yng::Itsuku
