/*
 * Adds the markers that make a placed thing usable: where it is touched, where its icon hangs,
 * where the girl and her partner stand and where a sensor notices her. AddActionPoints derives
 * them from the thing's front and size unless the plan line says otherwise, while AddWarpPoints
 * gives a warp just a touch box and a goal. PlaceStarts then finds places for starts that have
 * none, so the warps must be placed before it runs. It measures room by stepping over the floors.
 */
#include "standin/scenes/plans/reading/action_points.h"

#include <algorithm>
#include <cmath>

#include "standin/names.h"

namespace standin {

using engine::Vector3;

namespace {

constexpr std::string_view kTouch = "prf_FieldObjectColliderTouch";
constexpr std::string_view kSensor = "prf_FieldObjectColliderSensor";
constexpr std::string_view kTapGoal = "prf_FiledObjectApproachPointTouchMove";

constexpr float kElbowRoom = 0.5f;  // between her middle and the thing
constexpr float kNearness = 0.2f;   // beyond what she reaches by herself
constexpr float kLeastTouch = 0.7f;

// Only the level direction counts: (0, 0, 1) gives a turn of 0 and (1, 0, 0) one of 90 degrees.
// The length of `way` doesn't matter.
Frame Looking(const Vector3& from, const Vector3& way) {
    return Frame::Upright(from, std::atan2(way.x, way.z) * engine::kRadiansToDegrees);
}

// Lives for a single call of Add, as it keeps references to the draft and the line. Sizes and
// offsets are along the axes of `front_`, whose -z side is the thing's front.
class ActionPoints {
public:
    ActionPoints(Draft& draft, int thing, const PlanLine& line, const Frame& front, const Vector3& size)
        : draft_(draft), thing_(thing), line_(line), front_(front), size_(size) {}

    void Add() {
        AddTouch();
        AddIcon();
        // Without a stand there is no approach point, no goal and no partner, just a sensor round
        // the thing.
        if (line_.Says("stand", "none")) {
            AddSensorAllRound(line_.Number("reach", 0.3f));
        } else {
            const Frame stand = StandOf("stand");
            draft_.AddMarker(thing_, "prf_FiledObjectApproachPoint", stand);
            draft_.AddMarker(thing_, kTapGoal, stand);
            // The word has to be tested before Number reads the setting, which would throw for it.
            if (line_.Says("reach", "stand")) {
                AddSensorAt(stand);
            } else if (line_.Has("reach")) {
                AddSensorAllRound(line_.Number("reach", 0.0f));
            } else {
                AddSensorRoundAndAt(stand);
            }
            AddPartner(stand);
        }
        if (line_.Has("place")) {
            // Numbers are taken along the thing's own axes, from its origin.
            draft_.AddMarker(
                thing_, kPlacePointName,
                front_.Moved(line_.Says("place", "top") ? Vector3::kUp * size_.y : line_.Values("place").Over()));
        }
    }

private:
    void AddTouch() {
        // Small things stay easy to hit: one of 0.3 wide, 0.2 high and 1 deep gets a box of 0.7,
        // 0.42 and 1. Numbers in "touch" replace these one by one, so a single number sets the
        // width alone.
        const Vector3 least = {std::max(size_.x, kLeastTouch), std::max(size_.y, kLeastTouch * 0.6f),
                               std::max(size_.z, kLeastTouch)};
        const Vector3 size = line_.Says("touch", "yes") ? least : line_.Values("touch").Over(least);
        draft_.AddMarker(thing_, kTouch, front_,
                         size + Vector3::kOne * 0.06f);  // before its body
    }

    // Close above the thing, or else it seems to belong to what stands behind; but above the head of the girl, if she
    // stands before or on it.
    void AddIcon() {
        const Numbers icon = line_.Values("icon");
        // The default height is 0.3 above the thing within these limits. A bench 0.5 high gets 0.8
        // if the line names a stand, 1.3 if it names none, and 1.7 if she sits on it. One written
        // number replaces the height without limits; two or three give a whole place.
        const float least = line_.Says("stand", "on") ? 1.7f : line_.Has("stand") ? 0.75f : 1.3f;
        const Vector3 place =
            icon.count > 1 ? icon.Over() : Vector3::kUp * line_.Number("icon", std::clamp(size_.y + 0.3f, least, 2.4f));
        draft_.AddMarker(thing_, "prf_FldStgActionIconOrder", front_.Moved(place));
    }

    // On the floor, looking at the thing.
    Frame StandOf(std::string_view key) const {
        const std::string_view side = line_.Text(key, "front");
        const float beside = size_.x * 0.5f + kElbowRoom;
        const float before = size_.z * 0.5f + kElbowRoom;
        if (side == "on") {
            return front_;
        }
        const bool is_side = side == "front" || side == "behind" || side == "left" || side == "right";
        // A text that is neither a side nor "on" has to be numbers, or NumbersOf throws. They run
        // along the plan's base and not the thing's front, so turning the thing doesn't move this
        // place.
        const Numbers numbers = is_side ? Numbers() : NumbersOf(side);
        const Vector3 way = side == "front"    ? front_.z * -before
                            : side == "behind" ? front_.z * before
                            : side == "left"   ? front_.x * -beside
                            : side == "right"  ? front_.x * beside
                                               : draft_.plan().Base().Along(numbers.Over());
        const Vector3 place = front_.origin + way;
        // A written height is kept as it is; without one the place is put on the floor. The
        // reversed way makes her look back at the thing.
        return Looking(numbers.HasHeight() ? place : draft_.OnFloor(place), -way);
    }

    // Only on that side: from beyond a fence its icon would call her through it.
    void AddSensorAt(const Frame& stand) {
        draft_.AddMarker(thing_, kSensor, stand, {std::clamp(size_.x, 0.8f, 2.0f), 1.0f, 0.7f});
    }

    // Wherever she stands close to it, and where she is led to.
    void AddSensorRoundAndAt(const Frame& stand) {
        // Worked out in the thing's own space, so that one box can hold both the thing and the
        // stand. For a thing of 1 by 1 with the stand in front, it is 1.4 wide and reaches from z
        // = -1.35 to 0.7.
        const Vector3 way = front_.Inside(stand.origin);
        engine::Bounds ground{{}, {}};
        for (const float side : {-1.0f, 1.0f}) {
            ground.Include(Vector3{size_.x * 0.5f + kNearness, 0.0f, size_.z * 0.5f + kNearness} * side);
            ground.Include({way.x + 0.35f * side, 0.0f, way.z + 0.35f * side});
        }
        draft_.AddMarker(thing_, kSensor, front_.Moved(ground.centre + Vector3::kUp * way.y),
                         ground.Size() + Vector3::kUp);
    }

    void AddSensorAllRound(float reach) {
        // For a thing on a table 0.8 above the floor, the sensor is moved down by 0.8 and made 1.8
        // high, so that she is noticed from the floor. The drop is held between 0 and 2.
        const Vector3 foot = draft_.OnFloor(front_.origin);
        const float below = std::clamp(front_.origin.y - foot.y, 0.0f, 2.0f);
        draft_.AddMarker(thing_, kSensor, front_.Moved(Vector3::kUp * -below),
                         {size_.x + 2.0f * reach, below + 1.0f, size_.z + 2.0f * reach});
    }

    // Where the lists or the line ask for one.
    void AddPartner(const Frame& stand) {
        constexpr std::string_view kPartner = "prf_FiledObjectApproachPointPartner";
        const std::vector<int>& children = draft_.object(thing_).children;
        // The line's own place wins. Otherwise a partner marker among the thing's children is put
        // 0.8 to the right of the stand and 0.1 behind it.
        if (line_.Has("partner")) {
            draft_.AddMarker(thing_, kPartner, StandOf("partner"));
        } else if (std::ranges::any_of(children, [&](int child) { return draft_.object(child).name == kPartner; })) {
            draft_.AddMarker(thing_, kPartner, stand.Moved({0.8f, 0.0f, -0.1f}));
        }
    }

    Draft& draft_;
    int thing_;
    const PlanLine& line_;
    Frame front_;
    Vector3 size_;
};

// The first that has a place and goes with this start point: a warp, or the girl's start.
std::optional<int> LeaderOf(Draft& draft, std::string_view start) {
    for (int index = 0; index < std::ssize(draft.plan().objects); ++index) {
        const PlannedObject& other = draft.object(index);
        // Company follows a start that isn't company itself, while other starts follow a warp.
        // Both names must also agree on "MapStartPoint" and on their letter.
        const bool is_of_kind =
            !IsCompany(start) ? other.thing == Thing::Warp : IsStart(other.name) && !IsCompany(other.name);
        const bool is_same_way =
            Has(start, "MapStartPoint") == Has(other.name, "MapStartPoint") && LetterOf(start) == LetterOf(other.name);
        if (other.is_placed && is_of_kind && is_same_way) {
            return index;
        }
    }
    return std::nullopt;
}

// How many steps one could go from a place on the same level, up to a few.
int RoomTowards(Draft& draft, const Vector3& from, const Vector3& way) {
    int steps = 0;
    // Steps are 0.4 long, so the result ends at 40 steps or 16 units. Height is compared for the
    // first four only; farther on, a walked floor is enough. With an edge at 1.5 the result is 3.
    for (; steps < 40; ++steps) {
        const Vector3 place = from + way * (0.4f * static_cast<float>(steps + 1));
        const Floor* floor = FloorAt(draft.plan().floors, place);
        if (floor == nullptr || !floor->IsWalked() ||
            (steps < 4 && std::abs(floor->HeightAt(FromAbove(place)) - from.y) > 0.8f)) {
            break;
        }
    }
    return steps;
}

// Away from the nearest edge, where the floor goes on farthest.
Frame InsideOf(Draft& draft, const Frame& warp) {
    Vector3 best;
    float most = -1.0f;
    for (const Vector3& way : {-warp.z, warp.x, -warp.x, warp.z}) {
        const int ahead = RoomTowards(draft, warp.origin, way);
        // Room ahead counts up to six steps, and the fraction of at most 0.5 merely settles ties
        // in favour of the way with less room behind it. With six ahead, an edge right behind
        // gives 6.5 and three steps behind give 6.2.
        const float merit = static_cast<float>(std::min(ahead, 6)) +
                            1.0f / static_cast<float>(2 + RoomTowards(draft, warp.origin, -way));
        if (merit > most) {
            most = merit;
            best = way;
        }
    }
    // The start is 1.4 from the warp and looks away from it.
    return Looking(draft.OnFloor(warp.origin + best * 1.4f), best);
}

// Left or right of her as the camera sees them, or one would hide the other: ahead, when she looks that way, and half
// ahead where the way is narrow.
Frame Beside(Draft& draft, const Frame& girl, bool is_other_side) {
    const bool looks_sideways = std::abs(Dot(girl.z, draft.plan().Base().x)) > 0.5f;
    // The roomier side is the right one on a tie, and the other side is its opposite: with 5 steps
    // to the right and 3 to the left, the first companion goes right and the other left.
    const bool is_right =
        (RoomTowards(draft, girl.origin, girl.x) >= RoomTowards(draft, girl.origin, -girl.x)) != is_other_side;
    const Vector3 side = is_right ? girl.x : -girl.x;
    // Three steps mean 1.2 units of floor, enough for the 0.8 she is moved. The factor 0.7 on the
    // slanting way keeps its length near 1, so the distance stays about the same.
    const bool is_beside = RoomTowards(draft, girl.origin, side) >= 3 && (is_other_side || !looks_sideways);
    const Vector3 on_narrow_way = looks_sideways ? girl.z : (side + girl.z) * 0.7f;
    return Frame::Upright(draft.OnFloor(girl.origin + (is_beside ? side : on_narrow_way) * 0.8f), girl.turn);
}

}  // namespace

void AddActionPoints(Draft& draft, int thing, const PlanLine& line, const Frame& front, const Vector3& size) {
    ActionPoints(draft, thing, line, front, size).Add();
}

void AddWarpPoints(Draft& draft, int warp) {
    draft.AddMarker(warp, kTouch, draft.PoseOf(warp), {0.8f, 1.1f, 0.5f});
    draft.AddMarker(warp, kTapGoal, draft.PoseOf(warp));
}

void PlaceStarts(Draft& draft) {
    // Company comes second because its leader is a start that may get its place only in the first
    // pass.
    for (const bool is_company : {false, true}) {
        for (int index = 0; index < std::ssize(draft.plan().objects); ++index) {
            const PlannedObject& start = draft.object(index);
            // Starts that already have a place keep it, and one without a leader stays unplaced.
            if (start.is_placed || !IsStart(start.name) || IsCompany(start.name) != is_company) {
                continue;
            }
            if (const std::optional<int> leader = LeaderOf(draft, start.name)) {
                const Frame pose = draft.PoseOf(*leader);
                draft.Put(index, is_company ? Beside(draft, pose, HasWord(start.name, "Baby")) : InsideOf(draft, pose));
            }
        }
    }
}

}  // namespace standin
