#include "engine/timeline/timeline_player.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/base/run_static.h"
#include "engine/run/clock.h"
#include "engine/scene/hooks.h"
#include "engine/timeline/timeline.h"

namespace engine {

namespace {

// Timelines that control each other in a circle end here.
constexpr int kDeepest = 8;

// In the order in which they were started: of two that drive the same thing the later one wins.
RunStatic<std::vector<Ref<TimelinePlayer>>> s_playing;

// What lies at `time` itself is still to be passed from here.
double JustBefore(double time) {
    return std::nextafter(time, -HUGE_VAL);
}

double EndOf(const TimelineClip& clip) {
    return clip.start + clip.length;
}

// The time inside the clip's content; after the clip it stands at the clip's end.
double ContentTime(const TimelineClip& clip, double time) {
    return clip.clip_in + (std::min(time, EndOf(clip)) - clip.start) * clip.time_scale;
}

// The clips that an evaluation touches: those that began and weren't over at the last one, and the latest, which
// holds its last frame until another begins.
std::pair<std::size_t, std::size_t> TouchedClips(const TimelineTrack& track, double from, double to) {
    std::size_t end = 0;
    while (end < track.clips.size() && track.clips[end].start <= to) {
        ++end;
    }
    std::size_t begin = end;
    while (begin > 0 && (begin == end || EndOf(track.clips[begin - 1]) > from)) {
        --begin;
    }
    return {begin, end};
}

}  // namespace

void timeline::StepTimelines() {
    // What a marker starts begins in the next frame; else one that starts its own timeline would never end.
    auto& playing = *s_playing;
    const std::size_t count = playing.size();
    for (std::size_t i = 0; i < count; ++i) {
        if (TimelinePlayer* player = playing[i].get()) {
            const Pin pin(player);
            player->Step();
        }
    }
    std::erase_if(playing, [](const Ref<TimelinePlayer>& player) { return !player || player->IsStopped(); });
}

TimelinePlayer::TimelinePlayer(const TimelinePlayer& other)
    : Component(other),
      asset(other.asset),
      plays_when_shown(other.plays_when_shown),
      references(other.references),
      bound_(other.bound_) {}

void TimelinePlayer::Fields(FieldVisitor& visit) {
    visit("plays_when_shown", plays_when_shown);
}

Ref<Tracked>* TimelinePlayer::BindingOf(const TimelineTrack& track) {
    if (asset == nullptr) {
        return nullptr;
    }
    bound_.resize(asset->tracks.size());
    const auto found = std::ranges::find(asset->tracks, &track, &std::shared_ptr<TimelineTrack>::get);
    return found != asset->tracks.end() ? &bound_[static_cast<std::size_t>(found - asset->tracks.begin())] : nullptr;
}

Tracked* TimelinePlayer::Bound(const TimelineTrack& track) {
    const Ref<Tracked>* binding = BindingOf(track);
    return binding != nullptr ? binding->get() : nullptr;
}

SceneObject* TimelinePlayer::BoundObject(const TimelineTrack& track) {
    if (auto* animator = Bound<Animator>(track)) {
        return animator->object_or_none();
    }
    return Bound<SceneObject>(track);
}

void TimelinePlayer::Bind(const TimelineTrack& track, Ref<Tracked> target) {
    if (Ref<Tracked>* binding = BindingOf(track)) {
        *binding = std::move(target);
    }
}

void TimelinePlayer::OnEnabled() {
    if (plays_when_shown) {
        Stop();
        Play();
    }
}

void TimelinePlayer::Play() {
    if (state_ == State::Stopped) {
        begins_ = true;
        shown_ = JustBefore(time_);
        is_set_ = true;
        has_jumped_ = false;
        for (Ref<TimelinePlayer>& player : *s_playing) {
            if (player == this) {
                player = nullptr;  // no erasing: the list may be walked right now
            }
        }
        s_playing->emplace_back(this);
    }
    state_ = State::Playing;
}

void TimelinePlayer::Stop() {
    state_ = State::Stopped;
    time_ = 0.0;
}

void TimelinePlayer::Pause() {
    if (state_ == State::Playing) {
        state_ = State::Paused;
    }
}

void TimelinePlayer::Resume() {
    if (state_ == State::Paused) {
        state_ = State::Playing;
    }
}

void TimelinePlayer::SetTime(double time) {
    time_ = time;
    is_set_ = has_jumped_ = true;
    if (time < shown_) {
        shown_ = JustBefore(time);
    }
}

void TimelinePlayer::Step() {
    if (IsStopped() || asset == nullptr || (!IsActiveAndEnabled() && !has_jumped_)) {
        return;
    }
    if (!std::exchange(is_set_, false) && state_ == State::Playing && time_ < Duration()) {
        time_ += static_cast<double>(clock::FrameTime());
    }
    DueList due;
    Evaluate({std::exchange(shown_, time_), time_, std::exchange(has_jumped_, false)}, due, 0);
    Call(due);
}

void TimelinePlayer::Evaluate(const Passage& passage, DueList& due, int depth) {
    const TimelineAssetPtr played = asset;  // a hook may change it
    const bool is_first = std::exchange(begins_, false);
    if (is_first) {
        poses_.clear();
    }
    poses_.resize(played->tracks.size());
    for (std::size_t i = 0; i < played->tracks.size() && i < poses_.size(); ++i) {
        const TimelineTrack& track = *played->tracks[i];
        switch (track.kind) {
            case TrackKind::Animation:
                Animate(track, poses_[i], passage, due);
                break;
            case TrackKind::Activation:
                SwitchActive(track, passage.to);
                break;
            case TrackKind::Control:
                Control(track, passage, due, depth);
                break;
            case TrackKind::Script:
                if (auto* script = Bound<TimelineScript>(track)) {
                    script->Show(*this, {passage.to, is_first, passage.is_jump});
                }
                break;
            case TrackKind::Marker:
            case TrackKind::Group:
                break;
        }
        CollectMarkers(track, passage, due);
    }
}

void TimelinePlayer::Animate(const TimelineTrack& track, TrackPose& drawn, const Passage& passage, DueList& due) {
    SceneObject* object = BoundObject(track);
    if (object == nullptr) {
        return;
    }
    if (drawn.object != object) {
        drawn = TrackPose();
        drawn.object = object;
        for (const TimelineClip& clip : track.clips) {
            drawn.clips.push_back(drawn.pose.Bind(*object, clip.animation));
        }
    }
    const double to = std::min(passage.to, Duration());
    const auto [begin, end] = TouchedClips(track, passage.from, to);
    for (std::size_t i = begin; i < end; ++i) {
        const TimelineClip& clip = track.clips[i];
        const double since = to - clip.start;
        const float weight = i > 0 && since < clip.blend_in ? static_cast<float>(since / clip.blend_in) : 1.0f;
        drawn.pose.Begin();
        if (weight < 1.0f) {
            drawn.pose.Add(drawn.clips[i - 1], ContentTime(track.clips[i - 1], to), 1.0f - weight);
        }
        drawn.pose.Add(drawn.clips[i], ContentTime(clip, to), weight);
        drawn.pose.Write();

        if (clip.animation != nullptr && !passage.is_jump) {
            std::vector<ClipEvent> events;
            const double from = std::max(passage.from, JustBefore(clip.start));
            clip.animation->CollectEvents(ContentTime(clip, from), ContentTime(clip, to), events);
            for (ClipEvent& event : events) {
                Add(due, {.time = passage.OnOutermost(to), .object = object, .event = std::move(event)});
            }
        }
    }
}

void TimelinePlayer::SwitchActive(const TimelineTrack& track, double time) {
    if (SceneObject* object = BoundObject(track)) {
        const bool is_over = time >= Duration();  // what was active on the last frame stays so
        object->SetActive(std::ranges::any_of(track.clips, [&](const TimelineClip& clip) {
            return clip.start <= time && (time < EndOf(clip) || (is_over && EndOf(clip) >= Duration()));
        }));
    }
}

void TimelinePlayer::Control(const TimelineTrack& track, const Passage& passage, DueList& due, int depth) {
    const auto [begin, end] = TouchedClips(track, passage.from, passage.to);
    for (std::size_t i = begin; i < end && depth < kDeepest; ++i) {
        const TimelineClip& clip = track.clips[i];
        TimelinePlayer* nested = Controlled(clip);
        if (nested == nullptr || nested->asset == nullptr) {
            continue;
        }
        const Pin pin(nested);
        Passage inside = passage;
        inside.to = ContentTime(clip, std::min(passage.to, Duration()));
        inside.from = ContentTime(clip, passage.from);
        if (passage.from < clip.start) {
            inside.from = JustBefore(clip.clip_in);
            nested->begins_ = true;
        }
        inside.outer_start = passage.OnOutermost(clip.start - clip.clip_in / clip.time_scale);
        inside.outer_scale = passage.outer_scale / clip.time_scale;
        nested->Evaluate(inside, due, depth + 1);
    }
}

TimelinePlayer* TimelinePlayer::Controlled(const TimelineClip& clip) const {
    const auto reference = references.find(clip.controlled);
    return reference != references.end() && reference->second ? reference->second->Get<TimelinePlayer>() : nullptr;
}

void TimelinePlayer::CollectMarkers(const TimelineTrack& track, const Passage& passage, DueList& due) {
    for (const auto& marker : track.markers) {
        if (passage.from < marker->moment && marker->moment <= passage.to) {
            Add(due, {.time = passage.OnOutermost(marker->moment),
                      .object = BoundObject(track),
                      .player = this,
                      .marker = marker});
        }
    }
}

void TimelinePlayer::Add(DueList& due, Due next) {
    due.insert(std::ranges::upper_bound(due, next.time, {}, &Due::time), std::move(next));
}

void TimelinePlayer::Call(const DueList& due) {
    for (const Due& each : due) {
        if (!each.object) {
            continue;
        }
        if (each.marker == nullptr) {
            CallClipEvents(each.object, {each.event});
            continue;
        }
        const auto& now = each.object->Components();
        for (const Ref<Component>& component : std::vector<Ref<Component>>(now.begin(), now.end())) {
            if (component && each.player) {
                const Pin pin(component.get());
                RunHook(*component, &Component::OnTimelineMarker, *each.player, *each.marker);
            }
        }
    }
}

}  // namespace engine
