#pragma once

#include <map>
#include <string>
#include <vector>

#include "engine/animation/animator.h"
#include "engine/animation/pose.h"
#include "engine/scene/component.h"
#include "engine/timeline/timeline_asset.h"

namespace engine {

// What a script track is bound to: something that works out by itself what is seen at a time, since that depends on
// how it finds things.
class TimelineScript {
public:
    struct Moment {
        double time;
        bool is_first;  // since the timeline was started
        bool is_jump;
    };
    virtual void Show(TimelinePlayer& player, const Moment& moment) = 0;

protected:
    ~TimelineScript() = default;
};

// Plays a timeline. Played in a frame hook it shows its present time in that frame, and moves on from the next
// frame on. At its end it stands on the last frame until it is stopped; its time may exceed the duration by less
// than a frame. Setting the time while it plays is a jump: the markers on the way are passed, in order of time.
// Hidden, it stands still, but still jumps.
class TimelinePlayer final : public Component {
public:
    TimelinePlayer() = default;
    explicit TimelinePlayer(TimelineAssetPtr asset_) : asset(std::move(asset_)) {}
    TimelinePlayer(const TimelinePlayer& other);

    TimelineAssetPtr asset;
    bool plays_when_shown = false;
    std::map<std::string, Ref<SceneObject>> references;  // what control clips name

    // What a track drives: a scene object, an animator, or none. A track without it does nothing.
    Tracked* Bound(const TimelineTrack& track);
    template <class T>
    T* Bound(const TimelineTrack& track) {
        return dynamic_cast<T*>(Bound(track));
    }
    void Bind(const TimelineTrack& track, Ref<Tracked> target);

    // The player that runs inside a clip of a control track; none when there is none.
    TimelinePlayer* Controlled(const TimelineClip& clip) const;

    void Play();  // does nothing while it plays; goes on when it is paused
    void Stop();  // everything stays as it is, and the time goes back to 0
    void Pause();
    void Resume();  // only after Pause
    bool IsStopped() const { return state_ == State::Stopped; }

    double Time() const { return time_; }
    void SetTime(double time);
    double Duration() const { return asset != nullptr ? asset->duration : 0.0; }

    void OnEnabled() override;
    void Fields(FieldVisitor& visit) override;

    void Step();  // called by the frame

private:
    enum class State { Stopped, Playing, Paused };

    // One evaluation: from the time that was shown last up to the present one.
    struct Passage {
        double from;
        double to;
        bool is_jump;  // passes markers, but no clip events
        // Of a timeline inside others: how its time counts on the outermost one.
        double outer_start = 0.0;
        double outer_scale = 1.0;

        double OnOutermost(double time) const { return outer_start + time * outer_scale; }
    };
    // What an evaluation tells components once all poses are written.
    struct Due {
        double time;  // on the outermost timeline
        Ref<SceneObject> object;
        ClipEvent event = {};
        Ref<TimelinePlayer> player = nullptr;
        std::shared_ptr<TimelineMarker> marker = nullptr;  // none: a clip's event
    };
    using DueList = std::vector<Due>;  // in order of time
    struct TrackPose {
        Ref<SceneObject> object;
        Pose pose;
        std::vector<ClipBinding> clips;
    };

    Ref<Tracked>* BindingOf(const TimelineTrack& track);
    SceneObject* BoundObject(const TimelineTrack& track);  // an animator's, too

    void Evaluate(const Passage& passage, DueList& due, int depth);
    void Animate(const TimelineTrack& track, TrackPose& drawn, const Passage& passage, DueList& due);
    void SwitchActive(const TimelineTrack& track, double time);
    void Control(const TimelineTrack& track, const Passage& passage, DueList& due, int depth);
    void CollectMarkers(const TimelineTrack& track, const Passage& passage, DueList& due);
    static void Add(DueList& due, Due next);
    static void Call(const DueList& due);

    State state_ = State::Stopped;
    double time_ = 0.0;
    double shown_ = 0.0;               // the time of the last evaluation
    bool is_set_ = false;              // shown as it is, then it moves on
    bool has_jumped_ = false;          // since the last evaluation
    bool begins_ = false;              // finds its objects anew at the next evaluation
    std::vector<Ref<Tracked>> bound_;  // one for each track of the asset
    std::vector<TrackPose> poses_;     // the same
};

}  // namespace engine
