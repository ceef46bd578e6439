#pragma once

#include <string>
#include <vector>

#include "engine/audio/sound_clip.h"
#include "engine/timeline/timeline_asset.h"

// What the game puts on its timelines. Each kind of marker has a track class of its own and a receiver, a component
// on the object that the track is bound to (marker_receivers.h).

namespace TouchControl {

namespace TouchControlDefine {
enum class eTYPE { MASK_START, MASK_END };
}  // namespace TouchControlDefine

// Makes the stage's items untouchable, or touchable again.
class TouchControlMarker final : public engine::TimelineMarker {
public:
    std::vector<TouchControlDefine::eTYPE> typeList;  // the first one counts
};
class TouchControlTrack final : public engine::TimelineTrack {
    using TimelineTrack::TimelineTrack;
};

}  // namespace TouchControl

namespace PlaySoundMarker {

class PlaySEMarker final : public engine::TimelineMarker {
public:
    engine::SoundClipPtr Clip;
};

}  // namespace PlaySoundMarker

namespace PlaySoundMerker {

class PlaySoundTrack final : public engine::TimelineTrack {
    using TimelineTrack::TimelineTrack;
};

}  // namespace PlaySoundMerker

namespace EventControl {

namespace MarkerCommonDefine {
// The characters that a marker is for.
enum class eTYPE {
    UNKNOW = -1,
    CHARA,
    CAT,
    RED,
    GRE_A,
    GRE_B,
    WATERBLUE,
    YERROW,
    MOTHER,
    BLUE,
    ALIAN,
    ALIAN_L,
    ALIAN_R,
    CLD,
    YNG,
    ADU,
    OLD_GM,
    OLD_GF,
    CAT_FST,
};
}  // namespace MarkerCommonDefine

// Whether these characters are kept on the floor while the timeline moves them.
class CheckColliderMarker final : public engine::TimelineMarker {
public:
    std::vector<MarkerCommonDefine::eTYPE> typeList;
    bool isEnable = false;
};
class CheckColliderTrack final : public engine::TimelineTrack {
    using TimelineTrack::TimelineTrack;
};

// Whether these characters stay in their last motion after the timeline.
class KeepLastMotionMarker final : public engine::TimelineMarker {
public:
    std::vector<MarkerCommonDefine::eTYPE> typeList;
    bool isEnable = false;
};
class KeepLastMotionTrack final : public engine::TimelineTrack {
    using TimelineTrack::TimelineTrack;
};

}  // namespace EventControl

namespace CallBackEventControl {

// Tells whoever has started the timeline.
class CallBackEventMarker final : public engine::TimelineMarker {
public:
    std::string stringPrm;
};
class CallBackEventTrack final : public engine::TimelineTrack {
    using TimelineTrack::TimelineTrack;
};

}  // namespace CallBackEventControl

namespace BgmControlMerker {

class BgmFadeOutMarker final : public engine::TimelineMarker {
public:
    float time = 0.0f;  // seconds of the fade
};
class BgmControlTrack final : public engine::TimelineTrack {
    using TimelineTrack::TimelineTrack;
};

}  // namespace BgmControlMerker

namespace AnimStateChangeMerker {

class AnimStateBoolChangeMerker final : public engine::TimelineMarker {
public:
    std::string PrmName;
    bool Prm = false;
};
class AnimStateIntChangeMerker final : public engine::TimelineMarker {
public:
    std::string PrmName;
    int Prm = 0;
};

}  // namespace AnimStateChangeMerker

// Bound to the animator whose parameters its markers set.
class AnimStateChangeTrack final : public engine::TimelineTrack {
    using TimelineTrack::TimelineTrack;
};
