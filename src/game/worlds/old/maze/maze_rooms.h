#pragma once

#include "game/worlds/old/maze/maze_room.h"

// The six rooms. Which door or barrier closes which way is in their floor plans.

namespace FldStg::Old::Maze {

// The first room: four ways behind red and blue barriers, and the parent owl.
class FldStgFloating_Maze01 final : public MazeRoom {
public:
    FldStgFloating_Maze01(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

// The crossing: a yellow key, and the red pattern of the stars. Its cube stands beyond its barrier.
class FldStgFloating_Maze02 final : public MazeRoom {
public:
    FldStgFloating_Maze02(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

// Two yellow doors, and a yellow key behind a blue barrier.
class FldStgFloating_Maze03 final : public MazeRoom {
public:
    FldStgFloating_Maze03(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

// A yellow key, and a green one behind a green door.
class FldStgFloating_Maze04 final : public MazeRoom {
public:
    FldStgFloating_Maze04(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

// The heart of the maze: a green key and the young owl, the binary star behind two yellow moons, and behind two green
// ones the last piece and the way out.
class FldStgFloating_Maze05 final : public MazeRoom {
public:
    FldStgFloating_Maze05(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

// Two halves with a green door between. The third piece lies behind another, and then the last yellow key is to be had.
class FldStgFloating_Maze06 final : public MazeRoom {
public:
    FldStgFloating_Maze06(FldStgMapControl* map, const FloatingLIST_I& row);

private:
    void _LocalSettingBeforeResourceLoad() override;
};

}  // namespace FldStg::Old::Maze
