/*
 * Plays through every order in which the five moya can be eaten, including those that stop early,
 * and compares where the car ends up with the expected stops.
 */
#include "game/worlds/fnl/rail_car/track_rules.h"

#include <gtest/gtest.h>

#include <map>
#include <string>

namespace FldStg::Fnl::RailCar {
namespace {

// Where the car stops after this order of eating, and after all that go on from it.
void TryAllOrders(const FldStgProgressCtrl_RailCar& track, const std::string& order,
                  std::map<std::string, Stop>& stops) {
    stops[order] = WhereTheCarStops(track);
    for (const Moya moya : {Moya::A, Moya::B, Moya::C, Moya::D, Moya::E}) {
        if (!track.IsAteMoya(moya)) {
            // Each branch works on its own copy, so an eaten moya and its wall change don't reach
            // the sibling orders.
            FldStgProgressCtrl_RailCar next = track;
            next.SetEatMoya(moya);
            UpdateWall(next, moya);
            TryAllOrders(next, order + static_cast<char>('A' + static_cast<int>(moya)), stops);
        }
    }
}

TEST(RailCarTrack, FourOfAllOrdersLeadToTheGoal) {
    std::map<std::string, Stop> stops;
    TryAllOrders({}, "", stops);
    // Orders of none to all five: 1 + 5 + 20 + 60 + 120 + 120 = 326.
    ASSERT_EQ(stops.size(), 326U);

    const std::pair<std::string, Stop> kFailures[] = {
        {"DA", Stop::B_AtEnd}, {"AD", Stop::B_AtEnd},      {"", Stop::MoyaB},       {"B", Stop::A_AtStart},
        {"BC", Stop::MoyaE},   {"BEDC", Stop::C_InMiddle}, {"BDCE", Stop::A_AtEnd},
    };
    for (const auto& [order, stop] : kFailures) {
        EXPECT_EQ(stops[order], stop) << order;
    }

    std::erase_if(stops, [](const auto& each) { return each.second != Stop::Goal; });
    // All four have D before E before C, with B in any of the four possible positions and A left
    // uneaten.
    const std::map<std::string, Stop> kWinners = {
        {"BDEC", Stop::Goal}, {"DBEC", Stop::Goal}, {"DEBC", Stop::Goal}, {"DECB", Stop::Goal}};
    EXPECT_EQ(stops, kWinners);
}

}  // namespace
}  // namespace FldStg::Fnl::RailCar
