#pragma once

#include <algorithm>
#include <optional>
#include <span>

#include "catalogue/ids.h"
#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/save/stages/old_stage_data.h"

// The doors of the maze, and the moons that take their keys. Four yellow keys serve eight yellow moons, and two green
// ones five: a door is open only while each of its moons holds a key of its colour.

namespace FldStg::Old::Maze {

using Item::ItemCatalog::eItemID;
using MazeRecord = SaveData::FldStgOldGimickMaze;

enum class eKeyKind { Yellow, Green };

inline constexpr eItemID kKeys[] = {eItemID::Old_KeyA, eItemID::Old_KeyB, eItemID::Old_KeyC,
                                    eItemID::Old_KeyD, eItemID::Old_KeyE, eItemID::Old_KeyF};

constexpr bool IsKey(eItemID item, eKeyKind kind) {
    return kind == eKeyKind::Yellow ? item >= eItemID::Old_KeyA && item <= eItemID::Old_KeyD
                                    : item >= eItemID::Old_KeyE && item <= eItemID::Old_KeyF;
}

struct Moon {
    eItemID MazeRecord::*key;  // any key fits
    kvatRsrc::RsrcHieTemplate::eID object;
    kvatRsrc::RsrcHieTemplate::eID yellowKey;  // shown while it holds one
    kvatRsrc::RsrcHieTemplate::eID greenKey;
};

struct Gate {
    kvatRsrc::RsrcHieTemplate::eID door;
    eKeyKind colour;
    std::span<const Moon> moons;
    std::optional<MazeRecord::eGateKind> flag = {};  // is set when it closes, until she enters a room with doors

    bool IsUnlocked(const MazeRecord& maze) const {
        return std::ranges::all_of(moons, [&](const Moon& moon) { return IsKey(maze.*moon.key, colour); });
    }
    bool WasClosedBehindHer(const MazeRecord& maze) const { return maze.IsGateKind(flag.value()); }
};

// By room and letter.
extern const Gate kGate2B, kGate2C, kGate3B, kGate3D, kGate4D, kGate5B, kGate5E, kGate6A, kGate6B, kGate6C;

inline MazeRecord& TheMaze() {
    return RecordOf<SaveData::FldStgDataOld>()._Maze;
}

}  // namespace FldStg::Old::Maze
