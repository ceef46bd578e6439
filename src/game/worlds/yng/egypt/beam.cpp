#include "game/worlds/yng/egypt/beam.h"

#include <optional>

#include "engine/base/lists.h"

namespace FldStg::Yng::Egypt {

namespace {

using enum eDirection;
using enum Pillar;

constexpr struct Reflection {
    eDirection travels;
    eDirection onward[4];  // by the mirror's quarters
} kReflections[] = {
    {North, {None, None, East, West}},
    {South, {West, East, None, None}},
    {West, {None, North, South, None}},
    {East, {North, None, None, South}},
};

// But for the two ways that the stone buttons change.
constexpr struct Neighbour {
    Pillar from;
    eDirection direction;
    Pillar to;
} kNeighbours[] = {
    {A, West, D},  {C, East, H},  {C, South, D}, {D, North, C}, {D, East, A}, {D, West, F},
    {E, North, A}, {F, South, G}, {G, East, B},  {H, South, A}, {H, West, C},
};

std::optional<Pillar> Next(Pillar from, eDirection direction, const Mirrors& mirrors) {
    if (from == E && direction == North && mirrors.isAMoved) {
        return H;
    }
    for (const Neighbour& neighbour : kNeighbours) {
        if (neighbour.from == from && neighbour.direction == direction) {
            return neighbour.to;
        }
    }
    return std::nullopt;
}

eLength LengthOf(Pillar from, eDirection direction, const Mirrors& mirrors) {
    const bool passes_a = (from == D && direction == East) || (from == E && direction == North);
    const bool touches_b = (from == G && direction == East) || from == B;
    return (passes_a && mirrors.isAMoved) || (touches_b && mirrors.isBMoved) ? eLength::Long : eLength::Short;
}

}  // namespace

// A beam that comes back to a pillar is still seen, but goes no further.
Beam TraceBeam(const Mirrors& mirrors) {
    Beam beam;
    eDirection direction = East;
    for (std::optional<Pillar> at = E; at && !engine::Contains(beam.stops, *at, &Beam::Stop::pillar);) {
        const int quarters = mirrors.quarters[static_cast<std::size_t>(*at)];
        direction = engine::FindIn(kReflections, direction, &Reflection::travels)->onward[quarters];
        beam.stops.push_back({*at, direction, LengthOf(*at, direction, mirrors)});
        beam.hitsPyramid = *at == B && direction == North && mirrors.isBMoved;
        at = Next(*at, direction, mirrors);
    }
    return beam;
}

}  // namespace FldStg::Yng::Egypt
