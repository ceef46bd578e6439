/*
 * Turns the numbers of a plan's line into places seen from the root, and those into frames for
 * things or outlined floors. Placer reads the line against its footing and hands out spots, each
 * noting whether its height was given; Settled, Between and Level find a height for the others
 * from the floors already in the draft, so ground has to be read before what stands on it.
 * PlacementsOf and FloorsOf split alike: `to` without `count` makes one piece for each leg of the
 * way, anything else makes single pieces. Numbers that can't work are thrown as runtime_error.
 */
#include "standin/scenes/plans/reading/placing.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/base/lists.h"
#include "standin/art/shades.h"
#include "standin/scenes/plans/floors/floor_looks.h"

namespace standin {

using engine::Vector3;

namespace {

constexpr int kMostCopies = 200;

// Without a height, `place.y` is merely the footing's, and whoever uses the spot has to look for
// the floor.
struct Spot {
    Vector3 place;  // from the root
    bool has_height = true;
};

class Placer {
public:
    Placer(const PlanLine& line, const Footing& footing, Draft& draft)
        : line_(line), footing_(footing), draft_(draft) {}

    // `world` wins over `local`, and `local` over `at`; just `at` can name several places. Spots
    // from `world` and `local` count as having a height, so they are never dropped onto a floor.
    // The root's position comes off `world` because the draft counts from the root.
    std::vector<Spot> Starts() const {
        if (line_.Has("world")) {
            return {{line_.Values("world").AsWritten() - draft_.object(0).position}};
        }
        if (line_.Has("local")) {
            return {{footing_.parent.At(line_.Values("local").AsWritten())}};
        }
        return line_.Has("at") ? Spots("at") : std::vector{SpotAt({})};
    }

    // From the first place through all of `to`.
    std::vector<Spot> Way() const {
        std::vector<Spot> way = Spots("to");
        // When `at` names several places, the first alone begins the way.
        way.insert(way.begin(), Starts().front());
        for (std::size_t i = 1; i < way.size(); ++i) {
            // Measured flat, since a leg that goes straight up has no direction to turn to. Spaced
            // and Strip also divide by a leg's length and rely on this check.
            if (Distance(way[i - 1].place.Flat(), way[i].place.Flat()) < 0.01f) {
                throw std::runtime_error("'to' leads nowhere");
            }
        }
        return way;
    }

    // Where single things stand.
    std::vector<Spot> Places() const {
        // A `count` of 0 still gives one thing, and 500 gives 200.
        const int count = std::clamp(engine::ToInt(line_.Number("count", 1.0f)), 1, kMostCopies);
        if (line_.Has("to")) {
            return Spaced(Way(), count);
        }
        std::vector<Spot> places;
        for (const Spot& start : Starts()) {
            for (int number = 0; number < count; ++number) {
                places.push_back({start.place + Strewn(number, count, start.place), start.has_height});
            }
        }
        return places;
    }

    Vector3 Settled(const Spot& spot) const { return spot.has_height ? spot.place : draft_.OnFloor(spot.place); }

    // On the floor in its middle, or from bank to bank over what lies lower.
    Vector3 Between(const Spot& from, const Spot& to) const {
        Vector3 middle = (from.place + to.place) * 0.5f;
        // The height of the first place holds for the whole leg; that of the second isn't looked
        // at.
        if (from.has_height) {
            return {middle.x, from.place.y, middle.z};
        }
        // The lower bank is the least height. Banks at 0 and 0.2 with a floor at -0.3 between them
        // give 0; a floor found at 0.5 there gives 0.5.
        const float banks = std::min(Settled(from).y, Settled(to).y);
        middle = draft_.OnFloor({middle.x, banks, middle.z});
        return {middle.x, std::max(middle.y, banks), middle.z};
    }

    // Keeps the footing's axes with their stretch, and adds `turn` to the turn that the footing
    // has already.
    Frame FrameAt(const Vector3& place, float turn) const {
        Frame frame = footing_.frame;
        frame.origin = place;
        return frame.Turned({line_.Number("tilt", 0.0f), turn, line_.Number("roll", 0.0f)});
    }
    // FrameAt adds the footing's turn again, so it is taken off here: a `world_turn` of 90 on a
    // footing turned by 30 gives 60, which ends up at 90.
    float OwnTurn() const {
        return line_.Has("world_turn") ? line_.Number("world_turn", 0.0f) - footing_.frame.turn : line_.Turn();
    }

    // Without what the footing stretches: right, up and away in its own numbers.
    Vector3 Unstretched(const Vector3& way) const {
        // On an axis stretched to twice its length, a way of 4 comes out as 2. A size made from it
        // is right again once the frame stretches it.
        const Frame& frame = footing_.frame;
        return Scale(frame.WayInside(way),
                     {1.0f / frame.x.LengthSquared(), 1.0f / frame.y.LengthSquared(), 1.0f / frame.z.LengthSquared()});
    }

private:
    Spot SpotAt(const Numbers& numbers) const {
        // Away from the ground a missing height means level with the footing, so parts of a thing
        // stay with the thing instead of dropping to the floor.
        return {footing_.frame.At(numbers.Over()), numbers.HasHeight() || !footing_.is_ground};
    }

    std::vector<Spot> Spots(std::string_view key) const {
        std::vector<Spot> spots;
        for (const std::string_view text : line_.List(key)) {
            spots.push_back(SpotAt(NumbersOf(text)));
        }
        if (spots.empty()) {
            throw std::runtime_error("'" + std::string(key) + "' names no place");
        }
        return spots;
    }

    // Spreads `count` spots by length over the whole way, both ends included. Legs of 3 and 1 with
    // a count of 5 give spots at 0, 1, 2, 3 and 4, the last alone on the second leg. A count of 1
    // stands at the start. Whether a spot has a height follows the end of its leg.
    static std::vector<Spot> Spaced(const std::vector<Spot>& way, int count) {
        std::vector<float> lengths = {0.0f};
        for (std::size_t i = 1; i < way.size(); ++i) {
            lengths.push_back(lengths.back() + Distance(way[i - 1].place, way[i].place));
        }
        std::vector<Spot> spots;
        std::size_t leg = 1;
        for (int number = 0; number < count; ++number) {
            const float gone = lengths.back() * static_cast<float>(number) / static_cast<float>(std::max(count - 1, 1));
            while (leg + 1 < way.size() && lengths[leg] < gone) {
                ++leg;
            }
            const float share = (gone - lengths[leg - 1]) / (lengths[leg] - lengths[leg - 1]);
            spots.push_back({Lerp(way[leg - 1].place, way[leg].place, share), way[leg].has_height});
        }
        return spots;
    }

    // Evenly, without looking like a grid.
    Vector3 Strewn(int number, int count, const Vector3& middle) const {
        // Seeded by the middle, so neighbouring starts strew differently. A count of 4 puts things
        // at -0.375, -0.125, 0.125 and 0.375 of the width, while a chance of 0.2 makes their
        // shares along it 0.2, 0.818, 0.436 and 0.054 before the half comes off. A single thing
        // stays centred across but still shifts along.
        const float chance = ChanceOf(engine::RoundToInt(middle.x * 13.0f + middle.z * 71.0f));
        const float across = (static_cast<float>(number) + 0.5f) / static_cast<float>(count);
        const float along = std::fmod(chance + 0.618f * static_cast<float>(number), 1.0f);
        return footing_.frame.Along(Scale(line_.Values("within").Over(), {across - 0.5f, 0.0f, along - 0.5f}));
    }

    const PlanLine& line_;
    const Footing& footing_;
    Draft& draft_;
};

// A way along z gives 0, one along x gives 90.
float TurnOf(const Vector3& way) {  // that makes "away" point along it
    return std::atan2(way.x, way.z) * engine::kRadiansToDegrees;
}

// ---- Floors

constexpr std::pair<std::string_view, FloorUse> kFloorWords[] = {{"floor", FloorUse::Walk},
                                                                 {"stairs", FloorUse::Stairs},
                                                                 {"water", FloorUse::Water},
                                                                 {"hole", FloorUse::Hole},
                                                                 {"opening", FloorUse::Opening}};
constexpr float kWaterLevel = -0.3f;  // below its banks

// On the floor that is there; an island lies as high as the banks of its water.
Vector3 Level(const Spot& spot, const Vector3& probe, FloorUse use, Draft& draft) {
    if (spot.has_height) {
        return spot.place;
    }
    // The floor is looked up at the probe but its height is taken at the spot itself, so the end
    // of a strip meets the floor just beyond it.
    const Floor* below = FloorAt(draft.plan().floors, spot.place + probe);
    Vector3 place = below != nullptr ? below->Lift(FromAbove(spot.place)) : spot.place;
    // Over water at -0.3 an island rises to 0, while more water goes up and down again and stays
    // at -0.3.
    place.y -= below != nullptr && below->use == FloorUse::Water ? kWaterLevel : 0.0f;
    place.y += use == FloorUse::Water ? kWaterLevel : 0.0f;
    return place;
}

Floor PaintedFloor(const PlanLine& line, FloorUse use, const Paint& paint, Draft& draft) {
    const FloorLook& look = FloorLookNamed(line.Text("look", use == FloorUse::Water ? "waves" : "plain"));
    Floor floor;
    floor.use = use;
    floor.round = line.Number("round", 0.0f);
    floor.thick = line.Number("thick", 0.0f);
    floor.has_edge = line.Flag("edge", true);
    floor.look = look.name;
    floor.color =
        ColorNamed(line.Text("color", use == FloorUse::Stairs && !line.Has("look") ? "stone" : look.color), paint);
    // Without a `side` of their own, water and stairs darken their own colour and other floors
    // take the plan's ground colour.
    const bool has_own_side = use == FloorUse::Water || use == FloorUse::Stairs;
    floor.side = line.Has("side") ? ColorNamed(line.Text("side"), paint)
                 : has_own_side   ? Darker(floor.color, 0.1f)
                                  : draft.plan().ground;
    floor.kind = line.Text("kind");
    return floor;
}

Floor Outlined(Floor floor) {
    if (floor.size.x < 0.05f || floor.size.y < 0.05f || std::max(floor.size.x, floor.size.y) > 150.0f) {
        throw std::runtime_error("a floor needs a 'size' between 0.05 and 150");
    }
    // Slope is rise over run, so 1 is 45 degrees; the rest is slack for rounding.
    if (std::abs(floor.slope) > 1.001f) {
        throw std::runtime_error("nobody can walk up more than 45 degrees");
    }
    // Needs the final frame, size and rounding, as the outline is stored in the root's numbers and
    // won't follow a later change.
    for (const engine::Vector2 point : RoundedRectangle({}, floor.size, floor.round, 6)) {
        floor.outline.push_back(FromAbove(floor.frame.At({point.x, 0.0f, point.y})));
    }
    return floor;
}

// Level ones reach round their bends.
Floor Strip(Floor floor, Vector3 from, Vector3 to, float width, bool bends_before, bool bends_after) {
    const Vector3 way = (to - from).Flat().Normalised();
    // Two level legs of width 2 each run 1 past their common bend, which closes its outer corner.
    // Sloping legs keep their ends, or the rise would be spread over a longer run than the one
    // given.
    if (std::abs(to.y - from.y) < 0.01f) {
        from -= way * (bends_before ? width * 0.5f : 0.0f);
        to += way * (bends_after ? width * 0.5f : 0.0f);
    }
    floor.frame = Frame::Upright((from + to) * 0.5f, TurnOf(way));
    floor.size = {width, (to - from).Flat().Length()};
    floor.slope = (to.y - from.y) / floor.size.y;
    return Outlined(std::move(floor));
}

}  // namespace

std::vector<Placement> PlacementsOf(const PlanLine& line, const Footing& footing, const Vector3& usual, Draft& draft) {
    const Placer placer(line, footing, draft);
    // Own leaves out the kit's `size`, which arrives through `usual` instead.
    const Vector3 size = line.Own().Values("size").Over(usual);
    const float scale = line.Number("scale", 1.0f);
    if (std::min({size.x, size.y, size.z, scale}) <= 0.0f) {
        throw std::runtime_error("sizes are more than 0");
    }
    std::vector<Placement> placements;
    if (line.Has("to") && !line.Has("count")) {
        const std::vector<Spot> way = placer.Way();
        for (std::size_t i = 1; i < way.size(); ++i) {
            // The thing's width runs along the leg, hence the 90 degrees, and the leg's length
            // replaces the width in `size`. It is divided by the scale because the frame
            // multiplies it again: a leg of 6 at scale 2 has a width of 3.
            const Vector3 leg = placer.Unstretched(way[i].place - way[i - 1].place).Flat();
            const Vector3 place = placer.Between(way[i - 1], way[i]);
            placements.push_back({placer.FrameAt(place, TurnOf(leg) - 90.0f).Stretched(Vector3::kOne * scale),
                                  {leg.Length() / scale, size.y, size.z}});
        }
        return placements;
    }
    const std::vector<Spot> places = placer.Places();
    const bool varies = places.size() > 1 && line.Flag("varies", false);
    for (const Spot& spot : places) {
        // Seeded by the place, so a thing's look doesn't hang on its number in the row. Growth
        // runs from 0.82 to 1.15 and the turn from -35 to 35 degrees; a chance of 0.5 gives 0.985
        // and 0.
        const int seed = engine::RoundToInt(spot.place.x * 17.0f + spot.place.z * 59.0f);
        const float growth = scale * (varies ? 0.82f + 0.33f * ChanceOf(seed) : 1.0f);
        const float turn = placer.OwnTurn() + (varies ? 70.0f * ChanceOf(seed + 1) - 35.0f : 0.0f);
        placements.push_back({placer.FrameAt(placer.Settled(spot), turn).Stretched(Vector3::kOne * growth), size});
    }
    return placements;
}

std::optional<FloorUse> FloorUseNamed(std::string_view word) {
    const auto* known = engine::FindIn(kFloorWords, word, &std::pair<std::string_view, FloorUse>::first);
    return known != nullptr ? std::optional(known->second) : std::nullopt;
}

std::vector<Floor> FloorsOf(const PlanLine& line, FloorUse use, const Footing& footing, const Paint& paint,
                            Draft& draft) {
    const Placer placer(line, footing, draft);
    const Vector3 size = line.Values("size").Over({1.5f, 1.0f, 1.5f});
    Floor floor = PaintedFloor(line, use, paint, draft);
    std::vector<Floor> floors;
    if (line.Has("to") && !line.Has("count")) {
        const std::vector<Spot> way = placer.Way();
        for (std::size_t i = 1; i < way.size(); ++i) {
            const Vector3 onward = (way[i].place - way[i - 1].place).Flat().Normalised();
            // Finds how far the footing stretches whatever lies across the way. If an unturned
            // footing is stretched by 2 along x alone, a path of 1.5 is 3 wide where it runs along
            // z and still 1.5 where it runs along x.
            const float width = size.x * placer.FrameAt({}, TurnOf(placer.Unstretched(onward))).x.Length();
            // The probes lie 0.1 outside both ends, so stairs take their heights from the floors
            // that they join and not from what is under the steps.
            floors.push_back(Strip(floor, Level(way[i - 1], onward * -0.1f, use, draft),
                                   Level(way[i], onward * 0.1f, use, draft), width, i > 1, i + 1 < way.size()));
        }
        return floors;
    }
    // The single pieces below are given no slope, so stairs have to be legs, even when a `count`
    // is there.
    if (use == FloorUse::Stairs) {
        throw std::runtime_error("stairs need 'to'");
    }
    for (const Spot& spot : placer.Places()) {
        const Frame frame = placer.FrameAt(Level(spot, {}, use, draft), placer.OwnTurn());
        // An upright frame carries no stretch, so that goes into the size, whose y is then the
        // floor's length.
        floor.frame = Frame::Upright(frame.origin, frame.turn);
        floor.size = FromAbove(Scale(frame.Size(), size));
        // Outlined works on a copy, so the outline of one spot doesn't pile up in the next.
        floors.push_back(Outlined(floor));
    }
    return floors;
}

}  // namespace standin
