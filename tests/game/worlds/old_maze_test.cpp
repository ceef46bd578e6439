/*
 * Searches all states that can be reached in the maze model and checks that the goal stays within
 * reach from each. A State holds the place, the things found and the maze's record; MovesFrom
 * lists the states one action away, using the tables of ways, finds and gates. The test walks
 * forward from the start, noting for each state where it was entered from, and then follows these
 * links backward from the winning states. What the backward walk doesn't reach is a dead end.
 */
#include <gtest/gtest.h>

#include <bit>
#include <unordered_map>

#include "enums/Item.ItemCatalog.eItemID.h"
#include "game/worlds/old/maze/maze_gates.h"

// A search over everything that can be done with the keys and cubes of the Old world's maze. The doors and the record
// are the game's own; what stands before which way is as the floor plans have it (data/standin/worlds/old/maze/).

namespace FldStg::Old::Maze {
namespace {

using Colour = MazeRecord::eButtonKind;

// Wherever she can walk about without passing a door or a barrier.
enum Place { Platform, Room1, Room2, BeyondRed, Room3, Room4, Room5, StarHall, Room6Near, Room6Far };
// The values are bit positions in State::found, and KeysInHand relies on their order: the yellow
// keys are bits 0 to 3, the others bits 4 and 5.
enum Find { KeyA, KeyB, KeyC, KeyD, KeyE, KeyF, PieceC, PieceD, Stars, Owl };

struct Obstacle {
    const Gate* door = nullptr;
    std::optional<Colour> barrier = {};
};
constexpr Obstacle kRed{.barrier = Colour::Red};
constexpr Obstacle kBlue{.barrier = Colour::Blu};

// Each row leads one way only, and the way back may differ: Platform to Room1 is free, while Room1
// to Platform has the blue barrier.
const struct {
    Place from, to;
    Obstacle obstacle = {};
} kWays[] = {
    {Platform, Room1},
    {Room1, Platform, kBlue},
    {Room1, Room2, kRed},
    {Room1, Room4, kBlue},
    {Room1, Room6Near, kRed},
    {Room2, Room1, {&kGate2B}},
    {Room2, Room5, {&kGate2C}},
    {Room2, Room4},
    {Room2, BeyondRed, kRed},
    {BeyondRed, Room2, kRed},
    {BeyondRed, Room3},
    {Room3, Room2},
    {Room3, Room5, {&kGate3D}},
    {Room3, Room6Far, {&kGate3B}},
    {Room4, Room2},
    {Room4, Room1, kBlue},
    {Room5, Room2},
    {Room5, Room3},
    {Room5, StarHall, {&kGate5B}},
    {StarHall, Room5},
    {StarHall, Platform, {&kGate5E}},
    {Room6Near, Room1},
    {Room6Near, Room6Far, {&kGate6A}},
    {Room6Far, Room3},
    {Room6Far, Room6Near, {&kGate6A}},
};

const struct {
    Find find;
    Place place;
    Obstacle obstacle = {};
} kFinds[] = {
    {KeyA, Room2},
    {KeyB, Room3, kBlue},
    {KeyC, Room4},
    {KeyD, Room6Far, {&kGate6B}},
    {KeyE, Room4, {&kGate4D}},
    {KeyF, Room5},
    {PieceC, Room6Far, {&kGate6C}},
    {PieceD, StarHall, {&kGate5E}},
    {Stars, StarHall},
};

const struct {
    const Gate* gate;
    Place place;  // of its moons
    std::optional<Find> after = {};
} kGates[] = {
    {&kGate2B, Room2},           {&kGate2C, Room2},     {&kGate3B, Room3},
    {&kGate3D, Room3},           {&kGate4D, Room4},     {&kGate5B, Room5},
    {&kGate5E, StarHall, Stars}, {&kGate6A, Room6Near}, {&kGate6B, Room6Far, PieceC},
    {&kGate6C, Room6Far},
};

// Keys of one colour are alike, and go only into moons of their colour: another one opens nothing, and can be taken
// back on the spot.
eItemID KeyFor(const Gate& gate) {
    return gate.colour == eKeyKind::Yellow ? eItemID::Old_KeyA : eItemID::Old_KeyE;
}

struct State {
    Place place = Platform;
    unsigned found = 0;
    MazeRecord maze;

    bool Has(Find find) const { return (found >> find & 1) != 0; }
    bool CanPass(const Obstacle& obstacle) const {
        // A barrier blocks while the button has its colour. An empty optional equals no colour, so
        // a way without a barrier passes this part.
        return obstacle.barrier != maze._ButtonKind && (obstacle.door == nullptr || obstacle.door->IsUnlocked(maze));
    }
    // Keys in hand aren't stored but worked out: those found, less those lying in moons. With KeyA
    // and KeyC found and one of them in a moon, 2 - 1 = 1 is left.
    int KeysInHand(eKeyKind colour) const {
        int keys = std::popcount(found & (colour == eKeyKind::Yellow ? 0b001111 : 0b110000));
        for (const auto& row : kGates) {
            keys -=
                std::ranges::count_if(row.gate->moons, [&](const Moon& moon) { return IsKey(maze.*moon.key, colour); });
        }
        return keys;
    }
    // Packs the state into one map key: the finds, four bits of place, one of button, then one per
    // moon. One bit per moon is enough because KeyFor fixes which key a gate gets. With KeyA found
    // in Room2, the first part is 1 << 4 | 2 = 18. Two states sharing a number would be taken for
    // one, so the bits of all moons must fit into what is left of the unsigned.
    unsigned Number() const {
        unsigned number = (found << 4 | place) << 1 | static_cast<unsigned>(maze._ButtonKind);
        for (const auto& row : kGates) {
            for (const Moon& moon : row.gate->moons) {
                number = number << 1 | (maze.*moon.key != eItemID::NONE);
            }
        }
        return number;
    }
};

std::vector<State> MovesFrom(const State& now) {
    std::vector<State> moves;
    // The reference is good only until the next call, since a growing vector can move its
    // elements; each move is completed before another is begun.
    const auto next = [&]() -> State& { return moves.emplace_back(now); };
    for (const auto& way : kWays) {
        if (way.from == now.place && now.CanPass(way.obstacle)) {
            next().place = way.to;
        }
    }
    for (const auto& thing : kFinds) {
        if (thing.place == now.place && !now.Has(thing.find) && now.CanPass(thing.obstacle)) {
            next().found |= 1u << thing.find;
        }
    }
    for (const auto& [gate, place, after] : kGates) {
        for (const Moon& moon : place == now.place ? gate->moons : std::span<const Moon>()) {
            if (now.maze.*moon.key != eItemID::NONE) {
                next().maze.*moon.key = eItemID::NONE;
            } else if ((!after || now.Has(*after)) && now.KeysInHand(gate->colour) > 0) {
                next().maze.*moon.key = KeyFor(*gate);
            }
        }
    }
    if (now.place == Room1 || now.place == BeyondRed || now.place == Room4) {
        next().maze._ButtonKind = now.maze._ButtonKind == Colour::Blu ? Colour::Red : Colour::Blu;
    }
    // The flight out of Room5 works at any time and marks the owl as found; after that it can be
    // used from Room1 as well.
    if (now.place == Room5 || (now.place == Room1 && now.Has(Owl))) {
        State& flown = next();
        flown.place = now.place == Room5 ? Room1 : Room5;
        flown.found |= 1u << Owl;
    }
    return moves;
}

TEST(OldMaze, BothPiecesCanBeBroughtOutFromEveryState) {
    std::unordered_map<unsigned, std::vector<unsigned>> comes_from = {{State().Number(), {}}};
    std::vector<unsigned> winning;
    bool can_leave_without_piece_c = false;
    for (std::vector<State> open(1); !open.empty();) {
        const State now = open.back();
        open.pop_back();
        const unsigned number = now.Number();
        if (now.place == Platform && now.Has(PieceD)) {
            can_leave_without_piece_c |= !now.Has(PieceC);
            if (now.Has(PieceC)) {
                winning.push_back(number);
            }
        }
        for (const State& move : MovesFrom(now)) {
            const auto [known, is_new] = comes_from.try_emplace(move.Number());
            // The link is noted even if the state was known, because the backward walk needs every
            // way into it, not just the first.
            known->second.push_back(number);
            if (is_new) {
                open.push_back(move);
            }
        }
    }
    EXPECT_TRUE(can_leave_without_piece_c) << "which is why the way back in stays open";

    while (!winning.empty()) {
        // Extracting removes the state from the map, so one that comes up again yields an empty
        // handle and is skipped; this also ends the loop when ways run in circles.
        auto state = comes_from.extract(winning.back());
        winning.pop_back();
        if (state) {
            winning.insert(winning.end(), state.mapped().begin(), state.mapped().end());
        }
    }
    EXPECT_EQ(comes_from.size(), 0u) << "dead ends";
}

}  // namespace
}  // namespace FldStg::Old::Maze
