/*
 * Turns lines that lead to a place into cues, and works out how long each way is likely to take.
 * Travel first builds the way of each traveller and notes where it ends, then gives them all one
 * common time, and only then writes the cues and the motions of bodies. The whereabouts are kept
 * from call to call: a way without `from` is measured from the last known place, so lines have to
 * be read in the order in which they play. Where a place can't be known, a fixed guess stands in
 * for the length.
 */
#include "standin/events/journeys.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/lists.h"
#include "standin/events/names_in_lines.h"

namespace standin {

using engine::Vector3;

// The ways to get to a place.
struct Gait {
    std::string_view verb;
    float speed;  // 0: it takes `time`, however far
    // The least time when there is a speed: a walk of 0.18 would need 0.1 s and gets 0.3.
    float time;
    float arc;
    // A figure on foot ends where ToStandAt lets it stand; for the others LeaveFloor is called.
    bool is_on_foot;
    // The body does the motion named by the verb, and the pace is even unless the line says
    // otherwise.
    bool has_motion;
};

namespace {

constexpr float kTimeToTurnThere = 0.2f;
constexpr float kUnknownWay = 2.5f;  // from wherever the girl happens to stand
constexpr float kHeightOfHands = 0.8f;
constexpr Vector3 kCatBesideHer = {0.55f, 0.0f, -0.2f};  // in the picture

constexpr Gait kGaits[] = {
    // verb  speed  time  arc   on foot  motion
    {"walk", 1.8f, 0.3f, 0.0f, true, true},    //
    {"run", 4.0f, 0.3f, 0.0f, true, true},     //
    {"climb", 1.8f, 0.5f, 0.0f, false, true},  //
    {"jump", 0.0f, 0.6f, 0.8f, false, true},   //
    {"move", 0.0f, 0.8f, 0.0f, false, false},  //
    {"put", 0.0f, 0.0f, 0.0f, true, false},
};

// For poses at the start, which need fixed numbers: an unknown place throws here, while Travel
// makes do with a guess.
Vector3 LaidOut(const Place& place) {
    const std::optional<Vector3> found = Places::AsLaidOut(place);
    if (!found) {
        throw std::runtime_error("nobody knows beforehand where the girl or the cat will be");
    }
    return *found;
}

}  // namespace

// Travel counts on this having answered true for the verb of its line.
bool Journeys::IsGait(std::string_view verb) {
    return engine::Contains(kGaits, verb, &Gait::verb);
}

Journeys::StartPose Journeys::Start(const EventLine& line, const Who& who, bool is_beside_her) {
    const Place goal = places_.At(line.Needed("at"));
    const Place stand = places_.ToStandAt(who, goal);
    // Still in the directions of the picture; WayInWorld turns the sum into those of the world.
    const Vector3 aside = Vector3{0.0f, 0.0f, -stand.short_of} + (is_beside_her ? kCatBesideHer : Vector3::kZero);
    const Vector3 place = LaidOut(stand) + Places::WayInWorld(aside);
    // Put in front, so that the first way of the timeline is measured from here.
    whereabouts_.insert(whereabouts_.begin(), {who, place});

    // At a thing they look at it, else away from the camera.
    const bool is_at_thing = goal.anchor.IsSomebody() && LaidOut(goal).Flat() != place.Flat();
    // `face` wins over the goal. A goal right where somebody stands gives no direction, so it
    // isn't faced.
    const Place faced = is_at_thing && !line.Has("face") ? goal : places_.Facing(who, line.Text("face", "away"));
    // A place relative to `who` already has the direction as its offset; for others it is the
    // difference from the start.
    const Vector3 way = faced.anchor == who ? faced.offset : LaidOut(faced) - place;
    // Height is dropped, so that nobody leans towards a high or low goal.
    return {place, engine::Quaternion::LookRotation(way.Flat())};
}

// Those who go together take as long as the one with the longest way.
void Journeys::Travel(EventLine& line, const std::vector<Who>& travellers, std::vector<Cue>& cues) {
    const Gait& gait = *engine::FindIn(kGaits, line.verb(), &Gait::verb);
    line.Allow("to at by from arc even face");
    // The partner is set beside the girl only when she travels in the same line.
    const bool goes_with_her = std::ranges::any_of(travellers, [this](const Who& who) { return actors_.IsGirl(who); });
    std::vector<TravelCue> travels;
    float usual_time = gait.time;
    for (const Who& who : travellers) {
        // Must come before NoteWay: it may count `by` from the whereabouts, which NoteWay then
        // moves on.
        travels.push_back(TravelOf(line, gait, who, goes_with_her && actors_.IsPartner(who)));
        const float length = NoteWay(who, travels.back());
        // Keeps the longest: with walks of 1.8 and 3.6, both travellers take 2 s.
        usual_time = gait.speed > 0.0f ? std::max(usual_time, length / gait.speed) : usual_time;
    }
    const float time = line.Lasts(usual_time);
    for (std::size_t i = 0; i < travellers.size(); ++i) {
        const Who& who = travellers[i];
        cues.push_back({who, line.start(), time, travels[i]});
        if (Actors::IsFigure(who)) {
            MoveBody(who, gait, line.start(), time);
        }
        if (const std::optional<Place> goal = FacedOnArrival(line, gait, who)) {
            // The turn comes after the way and isn't part of the line's time, so the next line may
            // begin during it. After a `put` without `time` it takes no time either.
            cues.push_back({who, line.start() + time, std::min(time, kTimeToTurnThere), FaceCue{*goal}});
        }
    }
}

TravelCue Journeys::TravelOf(const EventLine& line, const Gait& gait, const Who& who, bool is_beside_her) {
    const Vector3 by = Places::WayInWorld(line.Values("by").Over());
    const auto place_of = [&](std::string_view text, const Vector3& offset) {
        Place place = places_.At(text);
        place.offset += offset;
        if (!Actors::IsFigure(who) && place.anchor.IsSomebody() && Actors::IsFigure(place.anchor)) {
            // A thing brought to a figure goes to the height of its hands, unless `by` says where.
            place.offset.y += offset == Vector3::kZero ? kHeightOfHands : 0.0f;
        } else if (gait.is_on_foot && Actors::IsFigure(who)) {
            place = places_.ToStandAt(who, place);
        }
        place.offset += is_beside_her ? Places::WayInWorld(kCatBesideHer) : Vector3::kZero;
        return place;
    };
    TravelCue travel = {.arc = line.Number("arc", gait.arc),
                        .is_even = line.Flag("even", gait.has_motion),
                        .looks_ahead = gait.has_motion && Actors::IsFigure(who)};
    if (line.Has("from")) {
        travel.from = place_of(line.Text("from"), {});
    }
    // Several places are passed in turn, and `by` moves each of them.
    for (const std::string_view text : line.List(line.Has("at") ? "at" : "to")) {
        travel.way.push_back(place_of(text, by));
    }
    if (travel.way.empty()) {
        // Without a goal `by` has to be there; when both are missing, this throws and asks for
        // `to`.
        line.Needed(line.Has("by") ? "by" : "to");
        // Somebody of the scene counts from where the lines have left them, so that a restore doesn't add up.
        const std::optional<Vector3> here = who.lead ? std::nullopt : Whereabouts(who);
        // In this order: the written `from`, the known place, else a way relative to the
        // traveller.
        travel.way = {travel.from ? *travel.from : here ? Place{.offset = *here} : Place{who}};
        travel.way.front().offset += by;
    }
    return travel;
}

// Walk and run get a motion, climb and jump a motion and time off the floor, `move` just the time
// off the floor, and `put` neither.
void Journeys::MoveBody(const Who& who, const Gait& gait, float start, float time) {
    actors_.Hold(who);
    if (gait.has_motion) {
        actors_.Do(who, gait.verb, start, time);
    }
    if (!gait.is_on_foot) {
        actors_.LeaveFloor(who, start, time);
    }
}

// What the line says, else the thing that somebody has walked up to.
std::optional<Place> Journeys::FacedOnArrival(const EventLine& line, const Gait& gait, const Who& who) const {
    if (line.Has("face")) {
        return places_.Facing(who, line.Text("face"));
    }
    const std::vector<std::string_view> way = line.List(line.Has("at") ? "at" : "to");
    if (way.empty() || !gait.is_on_foot || !Actors::IsFigure(who)) {
        return std::nullopt;
    }
    // Of several places the last one counts, and it is faced only if it is a thing with a look; a
    // bare spot gives no turn.
    const Place goal = places_.At(way.back());
    return goal.anchor.object && HasLook(*goal.anchor.object) ? std::optional(goal) : std::nullopt;
}

std::optional<Vector3> Journeys::Whereabouts(const Who& who) const {
    // An entry without a place means that the trail is lost. The layout isn't asked then, as it
    // would tell where somebody stood before moving.
    const auto* known = engine::FindIn(whereabouts_, who, &Known::who);
    return known != nullptr ? known->place : Places::AsLaidOut({who});
}

// Answers how long it is likely to be.
float Journeys::NoteWay(const Who& who, const TravelCue& travel) {
    std::optional<Vector3> here = travel.from ? Places::AsLaidOut(*travel.from) : Whereabouts(who);
    float length = 0.0f;
    for (const Place& place : travel.way) {
        // A way relative to the traveller has a known length even if the traveller's place is
        // unknown.
        if (place.anchor == who) {
            length += place.offset.Length();
            here = here ? std::optional(*here + place.offset) : std::nullopt;
            continue;
        }
        const std::optional<Vector3> there = Places::AsLaidOut(place);
        // From 0 to 5 with 0.5 to keep is 4.5, which takes 2.5 s at a walk. If either end is
        // unknown, the guess is added instead.
        length += here && there ? Distance(*here, *there) - place.short_of : kUnknownWay;
        here = there;
    }
    // Entered even when unknown, so that an older place isn't taken for the present one.
    whereabouts_.insert(whereabouts_.begin(), {who, here});
    return length;
}

}  // namespace standin
