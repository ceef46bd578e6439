#pragma once

#include "game/system/timeline/timeline_markers.h"

// What timeline markers ask of the field stage's timeline player, which derives from this and registers itself.
// Outside a stage there is none.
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
