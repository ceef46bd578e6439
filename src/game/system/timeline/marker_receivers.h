#pragma once

#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "game/system/timeline/timeline_markers.h"

// Components that act on the markers of timelines whose tracks are bound to their object. Each passes over markers of
// other kinds.

// The timeline that holds a track lying in `holder`, whatever groups are between.
const engine::TimelineAsset* GetSETrack(const engine::TrackHolder* holder);

namespace TouchControl {
class TouchControlReceiver final : public engine::Component {
    void OnTimelineMarker(engine::TimelinePlayer& player, const engine::TimelineMarker& marker) override;
};
}  // namespace TouchControl

namespace PlaySoundMarker {
class PlaySoundMarkerReceiver final : public engine::Component {
    void OnTimelineMarker(engine::TimelinePlayer& player, const engine::TimelineMarker& marker) override;
};
}  // namespace PlaySoundMarker

namespace EventControl {
class CheckColliderMarkerReceiver final : public engine::Component {
    void OnTimelineMarker(engine::TimelinePlayer& player, const engine::TimelineMarker& marker) override;
};
class KeepLastMotionMarkerReceiver final : public engine::Component {
    void OnTimelineMarker(engine::TimelinePlayer& player, const engine::TimelineMarker& marker) override;
};
}  // namespace EventControl

namespace CallBackEventControl {
class CallBackEventMarkerReceiver final : public engine::Component {
public:
    using EventHandler = engine::Callback<void(const std::string& stringPrm)>;

    // Also set when a timeline starts through the pool (kvatPlayableDirectorManager).
    void SetOnEvent(EventHandler onEvent) { _onEvent = std::move(onEvent); }

    void OnTimelineMarker(engine::TimelinePlayer& player, const engine::TimelineMarker& marker) override;

private:
    EventHandler _onEvent;
};
}  // namespace CallBackEventControl

namespace BgmControlMerker {
class BgmControlMarkerReceiver final : public engine::Component {
    void OnTimelineMarker(engine::TimelinePlayer& player, const engine::TimelineMarker& marker) override;
};
}  // namespace BgmControlMerker

namespace AnimStateChangeMerker {
class AnimStateChangeMerkerReceiver final : public engine::Component {
    void OnTimelineMarker(engine::TimelinePlayer& player, const engine::TimelineMarker& marker) override;
};
}  // namespace AnimStateChangeMerker
