#pragma once

#include "game/system/timeline/timeline_markers.h"

// What timeline markers ask of services that live elsewhere. Each service derives from its class here and registers
// itself; while there is none, the markers leave the step out.

// The field stage's timeline player.
class StageMarkerService : public engine::Tracked {
public:
    virtual void ReceiveTouchControlMarker(TouchControl::TouchControlDefine::eTYPE type) = 0;
    virtual void ReceiveColMarker(const EventControl::CheckColliderMarker& marker) = 0;
    virtual void ReceiveKeepLastMotionMarker(const EventControl::KeepLastMotionMarker& marker) = 0;
    // The stage shows this timeline's last frame at once, and nobody shall hear it.
    virtual bool IsSkip(const engine::TimelineAsset& playableAsset) = 0;

    static StageMarkerService* Get();
    static void Set(StageMarkerService* service);
};

// The sound manager.
class SoundMarkerService : public engine::Tracked {
public:
    virtual void PlaySE(const engine::SoundClip& clip) = 0;  // once
    virtual void SetVolumeBGM(float volume, float time) = 0;
    virtual void SetVolumeENV(float volume, float time) = 0;

    static SoundMarkerService* Get();
    static void Set(SoundMarkerService* service);
};
