#pragma once

namespace FldStg::Adu::House {

enum LidSign { Clover, Circle, Square };

// The letter box's lid, row by row. Each of its columns stands in the garden as a board of the fence. The first two
// signs of the second row and the middle one of the third never turn: they are painted on the lid, in post.svg.
// The answer. Clue: fence.cpp, fence.svg. Hint: spr0329hntimgAans00, ST9_PIECE_A_1_0_ANSWER.
inline constexpr LidSign kLid[3][3] = {
    {Clover, Clover, Square},
    {Circle, Square, Circle},
    {Square, Square, Clover},
};

}  // namespace FldStg::Adu::House
