#pragma once

#include "engine/base/callback.h"
#include "engine/video/video_player.h"

namespace kvatMiddle {

// One of the pooled video players. Whoever plays a video hears of it through a callback, and draws its texture.
class MoviePlayer final : public engine::Tracked {
public:
    enum class State { None, Preparing, Prepared, Playing, Pausing };  // None: free
    enum class LoopType {
        None,     // stops at the end
        Loop,     // begins again
        EndLoop,  // stays on the last picture
    };
    enum class Event { Prepared, StartPlay, ResumePlay, ReachLoopPoint, Pause, Stop, ErrorReceived };

    // The player is none when the request has found none, or no video.
    using CBEvent = engine::Callback<void(MoviePlayer* player, Event ev)>;

    void Initialize(engine::VideoPlayer* videoPlayer, engine::AudioSource* audioSrc);
    void Dispose();

    void ReqPrepare(engine::VideoClipPtr clip, CBEvent cbEvent);  // what it holds already only changes hands
    bool ReqPlay(const engine::VideoClipPtr& clip, CBEvent cbEvent, LoopType loopType);
    void ReqStop(bool bForce);  // unless forced: only what plays or pauses
    void ReqPause();
    void ReqResume();
    void ReqSkipToEnd();
    void ReqSetTime(float time);  // seconds

    State NowState() const { return state_; }
    LoopType GetLoopType() const { return loop_type_; }
    engine::VideoClipPtr GetClip() const;
    // While it is prepared, plays or pauses; none and 0 otherwise.
    engine::TexturePtr GetTexture() const;
    int GetClipWidth() const;
    int GetClipHeight() const;

private:
    void OnNotice(engine::VideoPlayer::Notice notice);
    void Play();
    void CallBack(Event ev);
    bool HasPicture() const { return state_ != State::None && state_ != State::Preparing; }

    engine::Ref<engine::VideoPlayer> player_;
    engine::Ref<engine::AudioSource> sound_output_;
    State state_ = State::None;
    LoopType loop_type_ = LoopType::None;
    CBEvent callback_;  // stays after a stop, until the next request
    bool is_play_prepared_ = false;
};

}  // namespace kvatMiddle
