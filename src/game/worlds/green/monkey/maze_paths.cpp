#include "game/worlds/green/monkey/maze_paths.h"

#include "engine/base/lists.h"

namespace FldStg::Green::Monkey {

namespace {

enum eHEXFACE { A, B, C, D, E, F };
constexpr std::nullopt_t kNone = std::nullopt;

struct Path {
    eHEXTYPE drum;
    eHEXFACE face;
    MazePoint edge, hollow;
    std::optional<MazePoint> bend = kNone;
};

// The answer. Clue: the grooves in maze.svg. Hint: spr0305hntimgCans00 to 05, ST4_PIECE_C_1_0_ANSWER.
// clang-format off
constexpr Path kPaths[] = {
    // drum     face  edge    hollow  bend
    {LeftDrum,  A,    {0, 2}, {2, 1}, {{2, 2}}},
    {LeftDrum,  A,    {4, 1}, {2, 1}},
    {LeftDrum,  B,    {0, 0}, {2, 2}, {{2, 0}}},
    {LeftDrum,  B,    {0, 2}, {2, 2}},
    {LeftDrum,  C,    {0, 0}, {2, 0}},
    {LeftDrum,  C,    {4, 0}, {2, 0}},
    {LeftDrum,  C,    {0, 4}, {2, 4}},
    {LeftDrum,  C,    {4, 2}, {2, 4}, {{2, 2}}},
    {LeftDrum,  D,    {4, 3}, {2, 1}, {{2, 3}}},
    {LeftDrum,  E,    {0, 2}, {1, 2}},
    {LeftDrum,  E,    {0, 4}, {1, 2}, {{1, 4}}},
    {LeftDrum,  E,    {4, 3}, {3, 3}},
    {LeftDrum,  E,    {4, 4}, {3, 3}, {{3, 4}}},
    {LeftDrum,  F,    {4, 1}, {2, 3}, {{2, 1}}},
    {LeftDrum,  F,    {4, 3}, {2, 3}},
    {RightDrum, B,    {4, 2}, {6, 4}, {{6, 2}}},
    {RightDrum, B,    {4, 4}, {6, 4}},
    {RightDrum, B,    {8, 0}, {7, 0}},
    {RightDrum, B,    {8, 2}, {7, 0}, {{7, 2}}},
    {RightDrum, C,    {4, 1}, {6, 1}},
    {RightDrum, C,    {4, 4}, {6, 1}, {{6, 4}}},
    {RightDrum, D,    {4, 3}, {6, 2}, {{6, 3}}},
    {RightDrum, D,    {8, 2}, {6, 2}},
    {RightDrum, E,    {4, 4}, {6, 1}, {{6, 4}}},
    {RightDrum, F,    {4, 0}, {7, 0}},
    {RightDrum, F,    {8, 4}, {7, 0}, {{7, 4}}},
    {RightDrum, F,    {4, 3}, {6, 3}},
    {RightDrum, F,    {4, 4}, {6, 3}, {{6, 4}}},
};
// clang-format on

// Depth first. No path is travelled twice, in either direction.
bool Search(const DrumFaces& faces, MazePoint from, MazePoint goal, std::vector<const Path*>& taken) {
    for (const Path& path : kPaths) {
        const bool begins_here = path.edge == from || path.hollow == from;
        if (path.face != faces[path.drum] || !begins_here || engine::Contains(taken, &path)) {
            continue;
        }
        const MazePoint end = path.edge == from ? path.hollow : path.edge;
        taken.push_back(&path);
        if (end == goal || Search(faces, end, goal, taken)) {
            return true;
        }
        taken.pop_back();
    }
    return false;
}

}  // namespace

std::optional<MazePoint> HollowOf(eHEXTYPE drum, int face, int which) {
    std::vector<MazePoint> hollows;
    for (const Path& path : kPaths) {
        if (path.drum == drum && path.face == face && !engine::Contains(hollows, path.hollow)) {
            hollows.push_back(path.hollow);
        }
    }
    return which < std::ssize(hollows) ? std::optional(hollows[static_cast<std::size_t>(which)]) : kNone;
}

std::vector<MazePoint> FindWay(const DrumFaces& faces, MazePoint from, MazePoint goal) {
    std::vector<const Path*> taken;
    Search(faces, from, goal, taken);
    std::vector<MazePoint> way;
    for (const Path* path : taken) {
        if (path->bend) {
            way.push_back(*path->bend);
        }
        from = path->edge == from ? path->hollow : path->edge;
        way.push_back(from);
    }
    return way;
}

}  // namespace FldStg::Green::Monkey
