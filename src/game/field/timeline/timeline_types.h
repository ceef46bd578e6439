#pragma once

#include <string>

#include "catalogue/ids.h"
#include "engine/base/callback.h"
#include "engine/base/tracked.h"

namespace engine {
class SceneObject;
}

// How a stage's timeline is asked for (FldStgPlayableDirector), and how far it has got.

namespace FldStg {

inline constexpr kvatRsrc::RsrcHieTimeline::eID kNoTimeline{-1};

enum class eSTART_TYPE {
    NORMAL,    // plays when girl, cat and camera have got to their start poses
    NOT_MOVE,  // plays at once, and the camera cuts; the two still set out, unless that is cancelled
};

// How a character gets to its start pose.
enum class eControlTargetMoveAppMODE {
    Default,  // walks
    ToEnd,    // is put there; a cat walks all the same
    Cancel,   // stays where it is
};

enum class TimeLineType {
    Event,
    FloatingMove,  // leads from one area to another, and leaves the banner with the area's name alone
};

// Name only what differs: {.eID = kRopeDown, .eType = eSTART_TYPE::NOT_MOVE}.
struct TimelineSetup {
    kvatRsrc::RsrcHieTimeline::eID eID = kNoTimeline;
    engine::Ref<engine::SceneObject> timelineObj = nullptr;  // is played instead of `eID`
    bool isLastFrame = false;  // unlike Restore, this puts girl and cat where the timeline leaves them, if attached
    eSTART_TYPE eType = eSTART_TYPE::NORMAL;
    bool isEndAdjustCamera = true;  // the camera goes back at the end; else it stays for the next timeline
    eControlTargetMoveAppMODE _MoveAppMoceChr = eControlTargetMoveAppMODE::Default;
    eControlTargetMoveAppMODE _MoveAppMoceCat = eControlTargetMoveAppMODE::Default;
    bool b_isTLKickWait = false;  // when all is ready it waits for TLKickWaitToGo
    bool isAttachChara = true;    // the girl plays her part
    bool isAttachCat = true;
    kvatRsrc::RsrcHieTimeline::eID ePrevID = kNoTimeline;               // with `isLastFrame`: is restored first
    engine::Callback<void(const std::string& text)> onEvent = nullptr;  // hears the texts on the timeline
    TimeLineType eTimeLineType = TimeLineType::Event;
    bool b_isFldStgTargetQV_HoseiFitReset = false;  // the girl's own view jumps to her when it begins
};

enum class eTimelineSTEP {
    NONE,  // it doesn't play
    MOVE_START_POS,
    TIMELINE_KICK_WAIT,
    TIMELINE_KICK,  // plays from this frame's after-update on
    TIMELINE_WAIT,  // plays
    END_CAMERA_WAIT,
    END,
};

}  // namespace FldStg
