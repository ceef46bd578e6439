#pragma once

#include <optional>
#include <vector>

#include "standin/events/places.h"

namespace standin {

struct Gait;

// The lines of a timeline that take somebody or something to a place. Keeps in mind where they leave everybody, to
// know how long the next way takes.
class Journeys {
public:
    using StartPose = kvatRsrc::RsrcTimelineData::StartPose;

    Journeys(Actors& actors, const Places& places) : actors_(actors), places_(places) {}

    static bool IsGait(std::string_view verb);  // "walk", "jump", "move" ...
    void Travel(EventLine& line, const std::vector<Who>& travellers, std::vector<Cue>& cues);
    StartPose Start(const EventLine& line, const Who& who, bool is_beside_her);

    // Where the lines so far leave somebody, if that can be known.
    std::optional<engine::Vector3> Whereabouts(const Who& who) const;

private:
    struct Known {
        Who who;
        std::optional<engine::Vector3> place;
    };

    TravelCue TravelOf(const EventLine& line, const Gait& gait, const Who& who, bool is_beside_her);
    void MoveBody(const Who& who, const Gait& gait, float start, float time);
    std::optional<Place> FacedOnArrival(const EventLine& line, const Gait& gait, const Who& who) const;
    float NoteWay(const Who& who, const TravelCue& travel);

    Actors& actors_;
    const Places& places_;
    std::vector<Known> whereabouts_;  // the latest first
};

}  // namespace standin
