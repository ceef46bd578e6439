#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/animation/animation_clip.h"
#include "engine/audio/sound_clip.h"

// A timeline as data. What its tracks move is bound in the player that plays it (TimelinePlayer).

namespace engine {

// Base of everything that the game puts on a marker track: subclasses are the game's.
class TimelineMarker : public Tracked {
public:
    double time = 0.0;
};

enum class TrackKind {
    Animation,   // clips on an animator
    Activation,  // its object is active inside the clips, hidden outside
    Control,     // another timeline, on the object that the clip names
    Sound,
    Marker,
    Group,  // holds tracks, does nothing itself
};

struct TimelineClip {
    double start = 0.0;
    double length = 0.0;
    double clip_in = 0.0;  // where in the content it begins
    double time_scale = 1.0;
    double blend_in = 0.0;
    AnimationClipPtr animation;
    SoundClipPtr sound;
    std::string controlled;  // key in the player's reference table
};

struct TimelineTrack {
    std::string name;
    TrackKind kind = TrackKind::Animation;
    int parent = -1;  // index of the group track that it lies in
    std::vector<TimelineClip> clips;
    std::vector<std::shared_ptr<TimelineMarker>> markers;  // in order of time
};

class TimelineAsset : public Tracked {
public:
    std::string name;
    double duration = 1.0;
    std::vector<TimelineTrack> tracks;  // groups and markers included, in order
};

using TimelineAssetPtr = std::shared_ptr<TimelineAsset>;

}  // namespace engine
