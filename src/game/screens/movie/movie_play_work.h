#pragma once

#include "catalogue/ids.h"
#include "engine/base/task.h"
#include "engine/picture/material.h"
#include "middle/movie/movie_player.h"

namespace engine {
class SceneObject;
}

namespace Movie {

using VideoID = kvatRsrc::RsrcWebm::eID;
using SoundID = kvatRsrc::RsrcWav::eID;
inline constexpr VideoID kNoVideo{-1};
inline constexpr SoundID kNoSound{-1};
using kvatMiddle::MoviePlayer;

// One of the places in which the screens play videos: a plane that shows the video, its sound, its skip button. Who
// has asked for the video gets it in every callback.
class MoviePlayWork final : public engine::Tracked {
public:
    using CBEvent = engine::Callback<void(MoviePlayer* player, MoviePlayer::Event ev, MoviePlayWork* work)>;

    explicit MoviePlayWork(engine::SceneObject* plane);

    int PlaneLayer() const;

    // The picture is drawn elsewhere: the plane hides.
    void NoticeOtherDrawTarget();
    void ReqKillSkipBtn();  // when it is this video's

    VideoID MovID() const { return movie_; }  // kNoVideo when it is free
    bool IsUse() const { return is_used_; }
    bool IsReqSkip() const { return is_skip_requested_; }  // the player wants to go on
    bool IsPrepared() const { return is_used_ && is_prepared_; }
    bool IsPlayStart() const { return is_used_ && is_started_; }
    bool IsNowPlaying() const;

    // For MovieManager.
    void ReqPrepare(VideoID movID, SoundID sndID, CBEvent cbEvent);
    engine::Task<> ReqPlay(VideoID movID, SoundID sndID, CBEvent cbEvent, MoviePlayer::LoopType loopType,
                           bool needSkipBtn, int layer, float posz);  // ends when the video has started
    void ReqPause();
    void ReqResume();
    void ReqSkipToEnd();
    void ReqStop();
    void ReqSkip() { is_skip_requested_ = true; }

private:
    void Take(VideoID movID, SoundID sndID, CBEvent cbEvent);
    void MoviePlayCallBack(MoviePlayer* player, MoviePlayer::Event ev);
    void OnStartPlay();

    engine::Ref<engine::SceneObject> plane_;
    engine::MaterialPtr material_;  // the plane's
    VideoID movie_ = kNoVideo;
    SoundID sound_ = kNoSound;
    bool is_used_ = false;
    bool is_prepared_ = false;
    bool is_started_ = false;
    bool is_skip_requested_ = false;
    bool needs_skip_button_ = false;  // when it starts
    CBEvent callback_;
};

}  // namespace Movie
