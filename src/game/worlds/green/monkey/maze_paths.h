#pragma once

#include <array>
#include <optional>
#include <vector>

namespace FldStg::Green::Monkey {

// The rules of the maze, without its looks. Two six-sided drums lie side by side, and only the paths on the face that
// is in front can be travelled.

// Columns 0 and 8 are the way in and the way out, 4 lies between the drums. Rows count from the top.
struct MazePoint {
    int x, y;

    bool IsOnADrum() const { return x % 4 != 0; }
    friend bool operator==(MazePoint, MazePoint) = default;
};

enum eHEXTYPE { LeftDrum, RightDrum };
inline constexpr int kDrumFaces = 6;
using DrumFaces = std::array<int, 2>;  // which is in front, by drum

// Where the piece can stop on a face: its first or its second hollow.
std::optional<MazePoint> HollowOf(eHEXTYPE drum, int face, int which);
// Every point that the piece passes after `from`; none when there is no way.
std::vector<MazePoint> FindWay(const DrumFaces& faces, MazePoint from, MazePoint goal);

}  // namespace FldStg::Green::Monkey
