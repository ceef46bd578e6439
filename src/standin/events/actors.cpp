/*
 * Gives each character of a scene an animation track on the player's timeline and fills it with
 * motions. The leads, a girl and a partner, are known by track names alone, while other characters
 * are scene objects whose animators are bound to tracks of their own. Play and Do collect clips in
 * order of time, and LeaveFloor adds markers. WriteTracks comes last: it fills the gaps between
 * the clips with standing, and motions added later would overlap those.
 */
#include "standin/events/actors.h"

#include <fmt/format.h>

#include <algorithm>
#include <stdexcept>

#include "engine/base/lists.h"
#include "game/system/timeline/timeline_markers.h"
#include "standin/events/names_in_lines.h"
#include "standin/figures/clips.h"

namespace standin {

using engine::TimelineClip;
using engine::TrackKind;
using kvatRsrc::RsrcTimelineData::eTYPE;

namespace {

constexpr float kGirlHeight = 1.6f;
constexpr float kCatHeight = 0.7f;
constexpr double kTimeToBlend = 0.15;

// The stage knows by these names whom to put on a track.
struct Lead {
    // The constructor looks up a start row's type here and uses the entry at once, so a type that
    // rows bring, other than CAMERA, needs one.
    eTYPE type;
    std::string_view track;
};
constexpr std::string_view kGirlTrack = "dmy_chr_bht";
constexpr std::string_view kPramTrack = "dmy_chr_car";
// Taken for the partner when the start rows name none.
constexpr std::string_view kAnyCatTrack = "dmy_cat_red";
constexpr Lead kLeads[] = {
    {eTYPE::GIRL, kGirlTrack},         {eTYPE::MAGO, "dmy_chr_mgo"},          {eTYPE::BABYCAR, kPramTrack},
    {eTYPE::CAT_RED, "dmy_cat_red"},   {eTYPE::CAT_WATERBLUE, "dmy_cat_wbl"}, {eTYPE::CAT_GREEN, "dmy_cat_gre"},
    {eTYPE::CAT_BLUE, "dmy_cat_blu"},  {eTYPE::CAT_YELLOW, "dmy_cat_yel"},    {eTYPE::CAT_PURPLE, "dmy_cat_pur"},
    {eTYPE::CAT_BLACK, "dmy_cat_blk"},
};

// The words by which the figures' clips know what to do.
struct Motion {
    std::string_view name;
    // An empty word, here or for cats, means that they can't do the motion, and ClipOf throws.
    std::string_view of_people;
    std::string_view of_cats;
};
// clang-format off
constexpr Motion kMotions[] = {
    {"stand",    "com_idl",     "com_idl"},
    {"walk",     "walk",        "walk"},
    {"run",      "run",         "run"},
    {"jump",     "banzai_lp",   "jmp_lp"},
    {"climb",    "srh_lp",      "sgm_lp"},
    {"cheer",    "banzai_lp",   "jmp_lp"},
    {"work",     "act_lp",      "act_lp"},
    {"cry",      "cry_lp",      "bark_lp"},
    {"stretch",  "srh_lp",      "nobi_lp"},
    {"sit",      "sit_lp",      "egy_lp"},
    {"sleep",    "chairslp_lp", "slp_lp"},
    {"wave",     "bye_lp",      ""},
    {"no",       "iya_lp",      ""},
    {"startled", "startled_lp", ""},
    {"search",   "kyoro_lp",    ""},
    {"peek",     "peek_lp",     ""},
    {"reach",    "rch_lp",      ""},
    {"hold",     "pick_lp",     ""},
    {"sad",      "sad_lp",      ""},
    {"sing",     "sng_lp",      ""},
    {"kneel",    "knee_lp",     ""},
    {"lie",      "",            "sph_lp"},
    {"groom",    "",            "grm_lp"},
    {"eat",      "",            "eat_lp"},
    {"pounce",   "",            "catch_lp"},
};
// clang-format on

}  // namespace

Actors::Actors(engine::TimelinePlayer& player, std::span<const StartRow> rows) : player_(player) {
    for (const StartRow& row : rows) {
        // The first row for each of the two leads counts, and later ones change nothing. A lead
        // without a row gets its track when Girl or Partner first asks for it.
        auto& lead = row.type == eTYPE::GIRL || row.type == eTYPE::MAGO ? girl_ : partner_;
        if (row.type != eTYPE::CAMERA && !lead) {
            lead = AddLead(engine::FindIn(kLeads, row.type, &Lead::type)->track).lead;
        }
    }
}

Who Actors::AddLead(std::string_view track) {
    engine::TimelineTrack* added = player_.asset->AddTrack(std::string(track), TrackKind::Animation);
    // The track itself marks the lead in Who. Nothing is bound to it here, unlike in ActorFor.
    return actors_.emplace_back(Actor{{.lead = added}, added}).who;
}

Who Actors::Girl() {
    girl_ = girl_ ? girl_ : AddLead(kGirlTrack).lead;
    return {.lead = girl_};
}

Who Actors::Partner() {
    partner_ = partner_ ? partner_ : AddLead(kAnyCatTrack).lead;
    return {.lead = partner_};
}

Actors::Actor& Actors::ActorFor(const Who& who) {
    // Leads are entered by AddLead, so whoever isn't found must have an object.
    if (Actor* known = engine::FindIn(actors_, who, &Actor::who)) {
        return *known;
    }
    engine::TimelineTrack* track = player_.asset->AddTrack(who.object->name(), TrackKind::Animation);
    // The animator is added if the object has none yet, so that the track has something to move.
    player_.Bind(*track, who.object->GetOrAdd<engine::Animator>());
    return actors_.emplace_back(Actor{who, track});
}

bool Actors::IsFigure(const Who& who) {
    // The qualified name calls the free function; without it the member would be meant, which
    // takes a Who.
    return who.lead || standin::IsFigure(*who.object);
}

bool Actors::IsCat(const Who& who) const {
    // A partner is a cat unless it is the pram. One of the scene's own counts as a cat if there is
    // a "tail" below it.
    return who.lead ? IsPartner(who) && who.lead->name != kPramTrack : who.object->FindBelow("tail") != nullptr;
}

float Actors::HeightOf(const Who& who) const {
    // A lead has no object to measure, so fixed heights stand in: 1.6 for the girl, 0.7 for any
    // other lead.
    return who.object ? standin::HeightOf(*who.object) : IsGirl(who) ? kGirlHeight : kCatHeight;
}

void Actors::Play(const Who& who, engine::AnimationClipPtr clip, float start, float time) {
    std::vector<TimelineClip>& clips = ActorFor(who).track->clips;
    // Keeps the clips sorted by start, which StandBetweenMotions relies on. With equal starts the
    // new clip goes behind the earlier one.
    clips.insert(std::ranges::upper_bound(clips, start, {}, &TimelineClip::start),
                 {.start = start, .length = time, .animation = std::move(clip)});
}

engine::AnimationClipPtr Actors::ClipOf(const Who& who, std::string_view motion) const {
    const Motion* known = engine::FindIn(kMotions, motion, &Motion::name);
    const std::string_view word = known == nullptr ? "" : IsCat(who) ? known->of_cats : known->of_people;
    // Catches both an unknown motion and one that this kind can't do.
    if (word.empty()) {
        throw std::runtime_error(fmt::format("{} can't '{}'", IsCat(who) ? "cats" : "people", motion));
    }
    // "jump" becomes "cat_jmp_lp" for a cat and "chr_banzai_lp" for people.
    return ClipNamed(fmt::format("{}_{}", IsCat(who) ? "cat" : "chr", word));
}

void Actors::Do(const Who& who, std::string_view motion, float start, float time, bool keeps) {
    // ClipOf runs before Play, so a motion that throws leaves no new actor or track behind.
    Play(who, ClipOf(who, motion), start, time);
    // Each call sets this anew: the call made last decides, whatever its start.
    ActorFor(who).keeps_last_motion = keeps;
}

// Markers name kinds of characters; one of the scene's own people is told with all of them.
template <class Marker, class Track>
void Actors::Mark(const Who& who, std::string_view receiver, double moment, bool is_enabled) {
    using Kind = EventControl::MarkerCommonDefine::eTYPE;
    // The word "template" is needed because the track's type depends on Track.
    Marker* marker = MarkerTrackOf<Track>(player_, receiver).template AddMarker<Marker>(moment);
    marker->isEnable = is_enabled;
    marker->typeList = {IsGirl(who) ? Kind::CHARA : IsPartner(who) ? Kind::CAT : Kind::UNKNOW};
    // Walks the enum by its numbers from RED to CAT_FST inclusive, so a kind whose value lies
    // between them is included. For a lead the loop doesn't run.
    for (int kind = static_cast<int>(Kind::RED); !who.lead && kind <= static_cast<int>(Kind::CAT_FST); ++kind) {
        marker->typeList.push_back(static_cast<Kind>(kind));
    }
}

void Actors::LeaveFloor(const Who& who, float start, float time) {
    using namespace EventControl;
    // One marker turns the check off and a second turns it on again: start 2 and time 1.5 leave it
    // off from 2 to 3.5.
    Mark<CheckColliderMarker, CheckColliderTrack>(who, "CheckColliderMarkerReceiver", start, false);
    Mark<CheckColliderMarker, CheckColliderTrack>(who, "CheckColliderMarkerReceiver", start + time, true);
}

// The girl and her partner stand from the start; the others go on as they were until their first motion.
void Actors::StandBetweenMotions(const Actor& actor) const {
    constexpr double kNoGap = 0.01;
    const double duration = player_.asset->duration;
    std::vector<TimelineClip> clips;
    // Fills the time from the end of the last clip up to the given moment. Gaps of up to 0.01 are
    // left alone, and so are overlaps, where the difference is negative. A lead with one clip from
    // 2 to 3 in a timeline of 5 stands from 0 to 2 and from 3 to 5; another figure does so from 3
    // on.
    const auto stand_until = [&](double end) {
        const double start = clips.empty() ? 0.0 : clips.back().start + clips.back().length;
        if (end - start > kNoGap && (actor.who.lead || !clips.empty())) {
            clips.push_back({.start = start, .length = end - start, .animation = ClipOf(actor.who, "stand")});
        }
    };
    for (const TimelineClip& clip : actor.track->clips) {
        stand_until(clip.start);
        clips.push_back(clip);
    }
    if (actor.keeps_last_motion) {
        // There is a clip to take, as the flag is set in Do after Play has added one. Stretched to
        // the end of the timeline, it leaves the last stand_until no gap; max keeps a clip that
        // runs past the end from being cut.
        clips.back().length = std::max(clips.back().length, duration - clips.back().start);
    }
    stand_until(duration);
    for (TimelineClip& clip : clips) {
        // At most half of the clip goes into blending: a length of 0.2 blends for 0.1, a length of
        // 1 for the full 0.15.
        clip.blend_in = std::min(kTimeToBlend, clip.length * 0.5);
    }
    // Replaced at the end, because the loop above still reads the old list.
    actor.track->clips = std::move(clips);
}

void Actors::WriteTracks() {
    using namespace EventControl;
    for (const Actor& actor : actors_) {
        // Things that aren't figures have no standing motion, so their clips stay as they were
        // played.
        if (IsFigure(actor.who)) {
            StandBetweenMotions(actor);
        }
        if (actor.keeps_last_motion) {
            // Set at the very start, so it holds for the whole timeline.
            Mark<KeepLastMotionMarker, KeepLastMotionTrack>(actor.who, "KeepLastMotionMarkerReceiver", 0.0, true);
        }
    }
}

}  // namespace standin
