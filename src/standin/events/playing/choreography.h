#pragma once

#include <optional>
#include <variant>
#include <vector>

#include "engine/timeline/timeline_player.h"
#include "standin/events/changes.h"

// What the lines of a timeline do while it plays. A cue takes things as it finds them when its time comes, so nobody
// jumps, and leaves them as it says, so a jump to the end leaves the same as playing does.

namespace standin {

// An object of the scene, or whoever has taken a track: the girl and her cat come from elsewhere.
struct Who {
    engine::Ref<engine::SceneObject> object = nullptr;
    engine::Ref<engine::TimelineTrack> lead = nullptr;

    engine::SceneObject* In(engine::TimelinePlayer& player) const;  // none when nobody plays the part
    bool IsSomebody() const { return object || lead; }
    bool operator==(const Who&) const = default;
};

struct Place {
    Who anchor = {};  // none: the world's origin
    engine::Vector3 offset = {};
    float short_of = 0.0f;  // who goes there stops so far before it
};

// The numbers of one object.
struct ChangeCue {
    Change change;
    bool is_on_bones = false;  // of a figure: its feet stay on the floor
    float found = 0.0f;
};

// From place to place in straight lines.
struct TravelCue {
    std::optional<Place> from = std::nullopt;
    std::vector<Place> way = {};
    float arc = 0.0f;
    bool is_even = false;
    bool looks_ahead = false;
    std::vector<engine::Vector3> corners = {};  // as they were when it set out
};

struct FaceCue {
    Place goal;
    engine::Quaternion found = {};
};

// The camera looks at the middle between some places.
struct LookCue {
    std::vector<Place> places;  // none: it stands still, and only zooms
    float angle = 0.0f;         // of its view, when it has arrived
    engine::Vector3 found_position = {};
    engine::Quaternion found_rotation = {};
    float found_angle = 0.0f;
};

// A bubble hangs over somebody.
struct BubbleCue {
    Place over;
};

struct Cue {
    Who who;
    float start = 0.0f;
    float time = 0.0f;
    std::variant<ChangeCue, TravelCue, FaceCue, LookCue, BubbleCue> does;
    float goes_on_until = 0.0f;   // after its time it keeps up with its places
    bool is_only_played = false;  // a jump leaves it out

    enum class State { Waiting, Running, Done };
    State state = State::Waiting;
};

class Choreography final : public engine::Component, public engine::TimelineScript {
public:
    explicit Choreography(const std::vector<Cue>& cues);

    void Show(engine::TimelinePlayer& player, const Moment& moment) override;

private:
    std::vector<Cue> cues_;  // in order of their starts
};

// Where the field's camera is when it looks at somebody who stands there.
engine::Vector3 CameraPlaceFor(const engine::Vector3& feet);
inline constexpr float kFieldOfView = 8.0f;

bool IsFigure(const engine::SceneObject& object);  // a person or a cat

}  // namespace standin
