/*
 * Drives one engine VideoPlayer through the life of a video and reports to the requester's
 * callback. A request leads from None through Preparing to Prepared, then to Playing and Pausing,
 * and a stop leads back to None. Prepare and play calls only ask the engine; OnNotice() moves the
 * state on when it answers. Initialize() must come before any request.
 */
#include "middle/movie/movie_player.h"

#include <utility>

namespace kvatMiddle {

using engine::Bind;
using engine::VideoPlayer;

void MoviePlayer::Initialize(VideoPlayer* videoPlayer, engine::AudioSource* audioSrc) {
    player_ = videoPlayer;
    sound_output_ = audioSrc;
    player_->noticed.Add(Bind(this, &MoviePlayer::OnNotice));
    // ReqPrepare() enables the component and ReqStop() disables it again, so it is off while idle.
    player_->SetEnabled(false);
}

void MoviePlayer::Dispose() {
    ReqStop(true);
    if (player_) {
        player_->noticed.Remove(Bind(this, &MoviePlayer::OnNotice));
        player_->SetEnabled(false);
        player_ = nullptr;
    }
}

void MoviePlayer::ReqPrepare(engine::VideoClipPtr clip, CBEvent cbEvent) {
    if (state_ != State::None && GetClip() == clip) {
        callback_ = std::move(cbEvent);
        // Nothing is prepared anew here, so with a picture at hand the new callback is told at
        // once; otherwise the coming notice reaches it.
        if (HasPicture()) {
            CallBack(Event::Prepared);
        }
        return;
    }
    state_ = State::Preparing;
    loop_type_ = LoopType::None;
    is_play_prepared_ = false;
    callback_ = std::move(cbEvent);
    player_->SetEnabled(true);
    player_->SetClip(std::move(clip));
    player_->speed = 1.0f;
    player_->loops = false;
    player_->sound_output = sound_output_;
    player_->Prepare();
}

bool MoviePlayer::ReqPlay(const engine::VideoClipPtr& clip, CBEvent cbEvent, LoopType loopType) {
    if (state_ == State::None) {
        ReqPrepare(clip, std::move(cbEvent));
    } else if (GetClip() == clip) {
        callback_ = std::move(cbEvent);
    } else {
        cbEvent(this, Event::ErrorReceived);
        return false;
    }
    // Must follow ReqPrepare(), which resets the loop type and is_play_prepared_.
    loop_type_ = loopType;
    if (loopType == LoopType::Loop) {
        player_->loops = true;
    }
    // Play() works at once only if the clip is ready; otherwise this flag makes OnNotice() start
    // it.
    is_play_prepared_ = true;
    Play();
    return true;
}

void MoviePlayer::Play() {
    if (state_ == State::Prepared || state_ == State::Pausing) {
        player_->Play();
    }
}

void MoviePlayer::OnNotice(VideoPlayer::Notice notice) {
    switch (notice) {
        case VideoPlayer::Notice::Prepared:
            state_ = State::Prepared;
            CallBack(Event::Prepared);
            // If the callback has just stopped the player, state_ is None and Play() does nothing.
            if (is_play_prepared_) {
                Play();
            }
            break;
        case VideoPlayer::Notice::Started: {
            // The old state tells a first start from a resume; a start notice while already
            // Playing isn't reported.
            const State before = std::exchange(state_, State::Playing);
            if (before == State::Prepared) {
                CallBack(Event::StartPlay);
            } else if (before == State::Pausing) {
                CallBack(Event::ResumePlay);
            }
            break;
        }
        case VideoPlayer::Notice::LoopPoint:
            CallBack(Event::ReachLoopPoint);
            if (loop_type_ == LoopType::None) {
                // Not forced: if the callback has already stopped the player, no second Stop is
                // sent. An EndLoop video isn't stopped here and keeps its clip.
                ReqStop(false);
            }
            break;
        case VideoPlayer::Notice::Error:
            CallBack(Event::ErrorReceived);
            break;
    }
}

void MoviePlayer::ReqStop(bool bForce) {
    if (!bForce && state_ != State::Playing && state_ != State::Pausing) {
        return;
    }
    if (player_) {
        player_->Stop();
        player_->SetClip(nullptr);
        player_->SetEnabled(false);
    }
    // None is set before the callback, so a ReqPlay() made from it finds this player free.
    state_ = State::None;
    CallBack(Event::Stop);
}

void MoviePlayer::ReqPause() {
    if (state_ == State::Playing) {
        player_->Pause();
        // Set here at once, as OnNotice() has no case for a pause.
        state_ = State::Pausing;
        CallBack(Event::Pause);
    }
}

void MoviePlayer::ReqResume() {
    // An EndLoop video that has ended stays at its end instead of resuming.
    const bool stays = loop_type_ == LoopType::EndLoop && player_ && player_->HasEnded();
    if (state_ == State::Pausing && !stays) {
        Play();
    }
}

void MoviePlayer::ReqSkipToEnd() {
    if (state_ == State::Playing || state_ == State::Pausing) {
        player_->SetFrame(player_->FrameCount());
    }
}

void MoviePlayer::ReqSetTime(float time) {
    player_->SetTime(time);
}

engine::VideoClipPtr MoviePlayer::GetClip() const {
    return state_ != State::None ? player_->clip() : nullptr;
}

engine::TexturePtr MoviePlayer::GetTexture() const {
    return HasPicture() ? player_->texture() : nullptr;
}

int MoviePlayer::GetClipWidth() const {
    return HasPicture() ? player_->clip()->width : 0;
}

int MoviePlayer::GetClipHeight() const {
    return HasPicture() ? player_->clip()->height : 0;
}

// A request made during the call assigns callback_; the copy keeps the running function and its
// captures alive until it returns.
void MoviePlayer::CallBack(Event ev) {
    const CBEvent call = callback_;  // it may make the next request
    call(this, ev);
}

}  // namespace kvatMiddle
