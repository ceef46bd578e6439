#include <gtest/gtest.h>

#include <set>

#include "game/worlds/yng/egypt/beam.h"

namespace FldStg::Yng::Egypt {
namespace {

using Quarters = std::array<int, kPillarCount>;

// Of all settings of the mirrors, those that open the gate. Pillar A counts as unturned: it is out of the way.
std::set<Quarters> Solutions(bool is_a_moved, bool is_b_moved) {
    std::set<Quarters> found;
    for (int setting = 0; setting < 1 << (2 * kPillarCount); ++setting) {
        Mirrors mirrors{.isAMoved = is_a_moved, .isBMoved = is_b_moved};
        for (std::size_t i = 0; i < kPillarCount; ++i) {
            mirrors.quarters[i] = (setting >> (2 * i)) & 3;
        }
        if (TraceBeam(mirrors).hitsPyramid) {
            mirrors.quarters[0] = 0;
            found.insert(mirrors.quarters);
        }
    }
    return found;
}

TEST(YngBeam, OneSettingOpensTheGateAndOnlyWithBothPillarsMoved) {
    //                                                   A  B  C  D  E  F  G  H
    EXPECT_EQ(Solutions(true, true), (std::set<Quarters>{{0, 0, 2, 0, 0, 2, 1, 3}}));
    EXPECT_TRUE(Solutions(false, true).empty());
    EXPECT_TRUE(Solutions(true, false).empty());
}

TEST(YngBeam, EndsWhereItMeetsItselfAgain) {
    const Beam beam = TraceBeam({.quarters = {3, 0, 2, 1, 0, 0, 0, 3}});  // E, A, D, C, H, and back to A
    ASSERT_EQ(beam.stops.size(), 5u);
    EXPECT_EQ(beam.stops.back().pillar, Pillar::H);
    EXPECT_EQ(beam.stops.back().onward, eDirection::South);
}

}  // namespace
}  // namespace FldStg::Yng::Egypt
