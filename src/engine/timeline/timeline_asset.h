#pragma once

#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "engine/animation/animation_clip.h"

// A timeline as data. What its tracks move is bound in the player that plays it (TimelinePlayer).
//
//     auto opening = std::make_shared<TimelineAsset>("opening", 2.0);
//     opening->AddTrack("lid", TrackKind::Animation)->clips = {{.length = 2.0, .animation = lift}};
//     opening->AddTrack<BellTrack>("bell")->AddMarker<RingMarker>(1.5)->count = 3;

namespace engine {

class TimelineTrack;

// What a track lies in: a group track, or the timeline itself.
class TrackHolder : public Tracked {
public:
    std::string name;
    Ref<TrackHolder> parent;  // none for the timeline

protected:
    explicit TrackHolder(std::string name_) : name(std::move(name_)) {}
};

// Base of everything that the game puts on a track to be told about: subclasses are the game's.
class TimelineMarker : public Tracked {
public:
    double moment = 0.0;  // seconds on the timeline
    Ref<TimelineTrack> track;
};

enum class TrackKind {
    Animation,   // clips on the bound animator
    Activation,  // the bound object is active inside the clips, hidden outside
    Control,     // another timeline, on the object that the clip names
    Script,      // the bound TimelineScript is told the time
    Marker,      // only markers, which every kind of track may have
    Group,       // holds tracks, does nothing itself
};

struct TimelineClip {
    double start = 0.0;
    double length = 0.0;
    double clip_in = 0.0;  // where in the content it begins
    double time_scale = 1.0;
    double blend_in = 0.0;  // seconds of cross-fade from the track's clip before
    AnimationClipPtr animation = nullptr;
    std::string controlled = "";  // key in the player's reference table
};

// The game derives track classes of its own to tell them apart.
class TimelineTrack : public TrackHolder {
public:
    TimelineTrack(std::string name_, TrackKind kind_ = TrackKind::Marker)
        : TrackHolder(std::move(name_)), kind(kind_) {}

    TrackKind kind;
    std::vector<TimelineClip> clips;                       // in order of time
    std::vector<std::shared_ptr<TimelineMarker>> markers;  // in any order

    template <class M>
    M* AddMarker(double moment) {
        auto marker = std::make_shared<M>();
        marker->moment = moment;
        marker->track = this;
        markers.push_back(marker);
        return marker.get();
    }
};

class TimelineAsset : public TrackHolder {
public:
    explicit TimelineAsset(std::string name_, double duration_ = 1.0)
        : TrackHolder(std::move(name_)), duration(duration_) {}

    double duration;                                     // seconds, above 0
    std::vector<std::shared_ptr<TimelineTrack>> tracks;  // in order, groups and what they hold included

    template <class T = TimelineTrack, class... Args>
    T* AddTrack(std::string track_name, Args&&... args) {
        auto track = std::make_shared<T>(std::move(track_name), std::forward<Args>(args)...);
        track->parent = this;  // a track in a group gets the group instead
        tracks.push_back(track);
        return track.get();
    }
};

using TimelineAssetPtr = std::shared_ptr<TimelineAsset>;

}  // namespace engine
