/*
 * Carries out timeline markers: sounds, fades and animator parameters are handled here, while
 * touch, collider and last-motion markers go to the stage's service. A receiver casts the marker
 * to its own kind and does nothing if the cast fails. The service is asked for anew at each
 * marker, and without one the stage markers have no effect. Sounds and music fades first go
 * through IsSkipped, which climbs from the marker to its timeline and asks the stage.
 */
#include "game/system/timeline/marker_receivers.h"

#include "engine/animation/animator.h"
#include "engine/base/log.h"
#include "game/system/sound/sound_manager.h"
#include "game/system/timeline/stage_marker_service.h"
#include "middle/sound/sound_manager_base.h"

using engine::TimelineMarker;
using engine::TimelinePlayer;

namespace {

const engine::TrackHolder* HolderOf(const TimelineMarker& marker) {
    return marker.track ? marker.track->parent.get() : nullptr;
}

// The stage is showing the marker's timeline at its end, and it shall stay silent.
bool IsSkipped(const TimelineMarker& marker) {
    // Without a registered stage or a timeline nothing counts as skipped, so the sounds are
    // played.
    StageMarkerService* stage = StageMarkerService::Get();
    const engine::TimelineAsset* timeline = GetSETrack(HolderOf(marker));
    return stage != nullptr && timeline != nullptr && stage->IsSkip(*timeline);
}

}  // namespace

const engine::TimelineAsset* GetSETrack(const engine::TrackHolder* holder) {
    // A group is itself a track, so the climb goes on until the holder is no track. For a track in
    // group A of timeline T it starts at A, moves to T and returns T; a null holder gives null.
    while (const auto* group = dynamic_cast<const engine::TimelineTrack*>(holder)) {
        holder = group->parent.get();
    }
    return dynamic_cast<const engine::TimelineAsset*>(holder);
}

void TouchControl::TouchControlReceiver::OnTimelineMarker(TimelinePlayer&, const TimelineMarker& marker) {
    const auto* touch = dynamic_cast<const TouchControlMarker*>(&marker);
    if (StageMarkerService* stage = StageMarkerService::Get();
        stage != nullptr && touch != nullptr && !touch->typeList.empty()) {
        // Just the first type of the list is passed on.
        stage->ReceiveTouchControlMarker(touch->typeList.front());
    }
}

void PlaySoundMarker::PlaySoundMarkerReceiver::OnTimelineMarker(TimelinePlayer&, const TimelineMarker& marker) {
    const auto* sound = dynamic_cast<const PlaySEMarker*>(&marker);
    if (sound == nullptr) {
        return;
    }
    // Checked before the skipping, so a missing clip is logged even when the sound would have been
    // left out.
    if (sound->Clip == nullptr) {
        const engine::TrackHolder* holder = HolderOf(marker);
        engine::log::Write("Error!!! PlaySEMarker clip is null:" + (holder != nullptr ? holder->name : ""),
                           engine::LogKind::Error);
        return;
    }
    if (!IsSkipped(marker)) {
        SoundManager::PlaySE(kvatMiddle::SoundManagerBase::GetEnum(*sound->Clip), false);
    }
}

void EventControl::CheckColliderMarkerReceiver::OnTimelineMarker(TimelinePlayer&, const TimelineMarker& marker) {
    const auto* collider = dynamic_cast<const CheckColliderMarker*>(&marker);
    if (StageMarkerService* stage = StageMarkerService::Get(); stage != nullptr && collider != nullptr) {
        stage->ReceiveColMarker(*collider);
    }
}

void EventControl::KeepLastMotionMarkerReceiver::OnTimelineMarker(TimelinePlayer&, const TimelineMarker& marker) {
    const auto* motion = dynamic_cast<const KeepLastMotionMarker*>(&marker);
    if (StageMarkerService* stage = StageMarkerService::Get(); stage != nullptr && motion != nullptr) {
        stage->ReceiveKeepLastMotionMarker(*motion);
    }
}

void CallBackEventControl::CallBackEventMarkerReceiver::OnTimelineMarker(TimelinePlayer&,
                                                                         const TimelineMarker& marker) {
    if (const auto* event = dynamic_cast<const CallBackEventMarker*>(&marker)) {
        _onEvent(event->stringPrm);  // it may start another timeline here, with a handler of its own
    }
}

void BgmControlMerker::BgmControlMarkerReceiver::OnTimelineMarker(TimelinePlayer&, const TimelineMarker& marker) {
    const auto* fade = dynamic_cast<const BgmFadeOutMarker*>(&marker);
    if (fade == nullptr) {
        return;
    }
    // A skipped fade leaves the volumes as they are. Otherwise both go to 0 over the marker's
    // time; the sounds are turned down, not stopped.
    if (!IsSkipped(marker)) {
        SoundManager::SetVolumeBGM(0.0f, fade->time);
        SoundManager::SetVolumeENV(0.0f, fade->time);
    }
    engine::log::Write("OnNotify : BGMFadeOut");
}

void AnimStateChangeMerker::AnimStateChangeMerkerReceiver::OnTimelineMarker(TimelinePlayer&,
                                                                            const TimelineMarker& marker) {
    // The animator is taken from the receiver's own object; the marker brings just the parameter's
    // name and value.
    auto* animator = object().Get<engine::Animator>();
    if (animator == nullptr) {
        return;
    }
    if (const auto* change = dynamic_cast<const AnimStateBoolChangeMerker*>(&marker)) {
        animator->SetBool(change->PrmName, change->Prm);
        engine::log::Write("OnNotify : " + change->PrmName);
    } else if (const auto* number = dynamic_cast<const AnimStateIntChangeMerker*>(&marker)) {
        animator->SetInt(number->PrmName, number->Prm);
    }
}
