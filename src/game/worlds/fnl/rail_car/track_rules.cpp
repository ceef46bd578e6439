#include "game/worlds/fnl/rail_car/track_rules.h"

namespace FldStg::Fnl::RailCar {

namespace {

using enum WallState;
using Track = FldStgProgressCtrl_RailCar;

Slide Move(Track& track, WallKind wall, WallState place, Slide slide) {
    track.SetWall(wall, place);
    return slide;
}

// Wall C at its end lies across its groove.
Slide SlideWallA(Track& track) {
    const auto [a, b, c] = track.wallStates;
    return c == Finish ? Move(track, WallKind::A, Middle, Slide::A_ToMiddle)
                       : Move(track, WallKind::A, Finish, Slide::A_ToEnd);
}

// It leans on moya D; beyond that lie wall C's middle, and then moya A.
std::optional<Slide> SlideWallB(Track& track) {
    const auto [a, b, c] = track.wallStates;
    const bool is_end_free = track.IsAteMoya(Moya::A);
    if (b == Middle && is_end_free) {
        return Move(track, WallKind::B, Finish, Slide::B_OnToEnd);
    }
    if (b != Init || !track.IsAteMoya(Moya::D)) {
        return std::nullopt;
    }
    if (c == Middle) {
        return Slide::B_IntoC;
    }
    return is_end_free ? Move(track, WallKind::B, Finish, Slide::B_ToEnd)
                       : Move(track, WallKind::B, Middle, Slide::B_ToMiddle);
}

// Moya D lies in its groove, too.
Slide SlideWallC(Track& track) {
    return track.IsAteMoya(Moya::D) ? Move(track, WallKind::C, Finish, Slide::C_ToEnd)
                                    : Move(track, WallKind::C, Middle, Slide::C_ToMiddle);
}

}  // namespace

std::optional<Slide> UpdateWall(Track& track, Moya eaten) {
    switch (eaten) {
        case Moya::A:
        case Moya::D:
            return SlideWallB(track);
        case Moya::C:
            return SlideWallA(track);
        case Moya::E:
            return SlideWallC(track);
        case Moya::B:
            break;
    }
    return std::nullopt;
}

Stop WhereTheCarStops(const Track& track) {
    const auto [a, b, c] = track.wallStates;
    const std::pair<Stop, bool> obstacles[] = {
        {Stop::B_AtEnd, b == Finish},              //
        {Stop::MoyaB, !track.IsAteMoya(Moya::B)},  //
        {Stop::A_AtStart, a == Init},              //
        {Stop::MoyaE, !track.IsAteMoya(Moya::E)},  //
        {Stop::C_InMiddle, c == Middle},           //
        {Stop::B_AtStart, b == Init},              //
        {Stop::A_AtEnd, a == Finish},
    };
    for (const auto& [stop, is_in_the_way] : obstacles) {
        if (is_in_the_way) {
            return stop;
        }
    }
    return Stop::Goal;
}

}  // namespace FldStg::Fnl::RailCar
