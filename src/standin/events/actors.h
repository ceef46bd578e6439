#pragma once

#include <deque>
#include <optional>
#include <span>
#include <string_view>

#include "catalogue/timeline_start_rows.h"
#include "standin/events/playing/choreography.h"
#include "standin/layout/components.h"

namespace standin {

// Those whom a timeline gives a track of their own: the girl, her partner, the people of the scene, and things that
// play clips. Collects what their bodies do, and writes it on the tracks in the end.
class Actors {
public:
    using StartRow = kvatRsrc::RsrcTimelineData::StartRow;

    // Whom the rows pose, the timeline holds.
    Actors(engine::TimelinePlayer& player, std::span<const StartRow> rows);

    Who Girl();
    Who Partner();
    bool IsGirl(const Who& who) const { return who.lead && who.lead == girl_; }
    bool IsPartner(const Who& who) const { return who.lead && who.lead == partner_; }
    static bool IsFigure(const Who& who);
    float HeightOf(const Who& who) const;

    void Hold(const Who& who) { ActorFor(who); }  // a character leaves the moving to the timeline
    void Play(const Who& who, engine::AnimationClipPtr clip, float start, float time);
    // "walk", "wave", "groom": throws for what this kind of figure can't do.
    void Do(const Who& who, std::string_view motion, float start, float time, bool keeps = false);
    void LeaveFloor(const Who& who, float start, float time);

    void WriteTracks();  // when the timeline has its length

private:
    struct Actor {
        Who who;
        engine::TimelineTrack* track;
        bool keeps_last_motion = false;
    };

    Who AddLead(std::string_view track);
    Actor& ActorFor(const Who& who);
    bool IsCat(const Who& who) const;
    engine::AnimationClipPtr ClipOf(const Who& who, std::string_view motion) const;
    void StandBetweenMotions(const Actor& actor) const;
    template <class Marker, class Track>
    void Mark(const Who& who, std::string_view receiver, double moment, bool is_enabled);

    engine::TimelinePlayer& player_;
    std::deque<Actor> actors_;
    engine::Ref<engine::TimelineTrack> girl_;
    engine::Ref<engine::TimelineTrack> partner_;
};

// The track for one kind of marker, made when it is first needed. The object that plays the timeline hears of them.
template <class Track>
Track& MarkerTrackOf(engine::TimelinePlayer& player, std::string_view receiver) {
    for (const auto& track : player.asset->tracks) {
        if (auto* found = dynamic_cast<Track*>(track.get())) {
            return *found;
        }
    }
    AddNamed(player.object(), receiver);
    Track& track = *player.asset->AddTrack<Track>(std::string(receiver));
    player.Bind(track, &player.object());
    return track;
}

}  // namespace standin
