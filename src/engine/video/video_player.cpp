/*
 * Runs each player through its states once per frame. Prepare and Play only leave a request; Step
 * carries it out later, moves time_ on by the game's clock and raises the notices. The picture
 * follows from time_ through Frame, and ShowFrame has the texture painted anew when that number
 * changes. The sound output may be shared, so it is touched only while idle or while it holds this
 * clip's sound.
 */
#include "engine/video/video_player.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/base/run_static.h"
#include "engine/run/clock.h"
#include "engine/scene/hooks.h"
#include "engine/video/video.h"

namespace engine {

namespace {

RunStatic<std::vector<Ref<VideoPlayer>>> s_players;

}  // namespace

void video::StepVideos() {
    std::erase(*s_players, nullptr);
    // Goes by index because a listener may create a player, which makes the vector grow and would
    // invalidate iterators.
    for (std::size_t i = 0; i < s_players->size(); ++i) {
        if (VideoPlayer* player = (*s_players)[i].get()) {
            const Pin pin(player);  // whoever hears of the video may destroy its player
            CallGame(*player, [player] { player->Step(); });
        }
    }
}

void VideoPlayer::OnCreated() {
    s_players->emplace_back(this);
}

void VideoPlayer::OnEnabled() {
    if (state_ == State::Playing) {  // hidden in the middle: the sound goes on with the pictures
        StartSound();
    }
}

void VideoPlayer::SetClip(VideoClipPtr clip) {
    if (clip != clip_) {
        // Comes before the new clip is stored, because HasSound recognises the old sound by clip_.
        Stop();
        clip_ = std::move(clip);
    }
}

void VideoPlayer::Prepare() {
    Stop();
    state_ = State::Preparing;
}

void VideoPlayer::Play() {
    if (state_ == State::Idle) {
        Prepare();
    }
    // Set after Prepare, whose Stop clears it. The request then waits through the preparation for
    // a later Step.
    is_play_due_ = true;
}

void VideoPlayer::Pause() {
    is_play_due_ = false;
    if (state_ == State::Playing) {
        state_ = State::Paused;
        PauseSound();
    }
}

void VideoPlayer::Stop() {
    if (HasSound()) {
        sound_output->SetClip(nullptr);
    }
    state_ = State::Idle;
    is_play_due_ = false;
    time_ = 0.0;
    texture_ = nullptr;
}

int VideoPlayer::FrameCount() const {
    return clip_ != nullptr ? clip_->frame_count : 0;
}

int VideoPlayer::Frame() const {
    if (clip_ == nullptr) {
        return 0;
    }
    const double frame = time_ * static_cast<double>(clip_->frame_count) / static_cast<double>(clip_->length);
    // Many small steps add up to a little less than the frame that they stand for.
    return std::clamp(static_cast<int>(frame + 0.01), 0, std::max(clip_->frame_count - 1, 0));
}

void VideoPlayer::SetFrame(int frame) {
    if (clip_ != nullptr && clip_->frame_count > 0) {
        SetTime(frame >= clip_->frame_count
                    ? clip_->length
                    : static_cast<float>(frame) * clip_->length / static_cast<float>(clip_->frame_count));
    }
}

void VideoPlayer::SetTime(float seconds) {
    if (clip_ == nullptr) {
        return;
    }
    time_ = static_cast<double>(std::clamp(seconds, 0.0f, clip_->length));
    if (state_ == State::Ended && seconds < clip_->length) {
        // Begin rewinds an ended video, so without this Play would ignore the new time.
        state_ = State::Paused;
    }
    if (HasSound()) {
        sound_output->SetTime(seconds);
    }
    ShowFrame();
}

void VideoPlayer::Step() {
    if (!IsActiveAndEnabled()) {
        return;
    }
    if (state_ == State::Preparing) {
        FinishPreparing();
        return;
    }
    if (state_ != State::Idle && std::exchange(is_play_due_, false)) {
        Begin();
        return;
    }
    if (state_ == State::Playing) {
        time_ += static_cast<double>(clock::FrameTime()) * static_cast<double>(speed);
    }
    // A paused video is checked too, since SetTime or SetFrame may have put it at the end. An
    // ended one is not, so the loop point is told once.
    if (state_ == State::Playing || state_ == State::Paused) {
        ReachEnd();
    }
}

void VideoPlayer::FinishPreparing() {
    if (clip_ == nullptr || clip_->frame_count <= 0 || clip_->length <= 0.0f || !clip_->paint) {
        state_ = State::Idle;
        is_play_due_ = false;
        noticed.Raise(Notice::Error);
        return;
    }
    state_ = State::Prepared;
    // A new number for each preparation, held by the texture's painter together with the clip; a
    // texture that someone keeps is not changed by the next preparation.
    painted_frame_ = std::make_shared<int>(0);
    texture_ = std::make_shared<Texture>(clip_->name, clip_->width, clip_->height,
                                         [clip = clip_, frame = painted_frame_] { return clip->paint(*frame); });
    noticed.Raise(Notice::Prepared);
}

void VideoPlayer::Begin() {
    if (state_ == State::Ended) {
        time_ = 0.0;
    }
    state_ = State::Playing;
    ShowFrame();
    StartSound();
    noticed.Raise(Notice::Started);
}

void VideoPlayer::ReachEnd() {
    const auto length = static_cast<double>(clip_->length);
    const bool is_at_end = time_ >= length - 0.0001;
    if (is_at_end && loops) {
        // With a length of 10, a time of 10.2 goes on at 0.2. A time of 9.99995 already counts as
        // the end, but fmod would leave it there and the end would be reached again, hence zero.
        time_ = time_ > length ? std::fmod(time_, length) : 0.0;
        if (state_ == State::Playing) {
            StartSound();
        }
    } else if (is_at_end) {
        time_ = length;
        state_ = State::Ended;
    }
    ShowFrame();
    if (is_at_end) {
        // Raised last, when state and picture are settled, as the listener may call Stop or
        // SetClip.
        noticed.Raise(Notice::LoopPoint);
    }
}

void VideoPlayer::ShowFrame() {
    // The painter reads this number, so it must be changed before the pixels are forgotten.
    if (texture_ != nullptr && std::exchange(*painted_frame_, Frame()) != Frame()) {
        texture_->ForgetPixels();
        texture_->Apply();
    }
}

bool VideoPlayer::HasSound() const {
    return sound_output && clip_ != nullptr && clip_->sound != nullptr && sound_output->clip() == clip_->sound;
}

void VideoPlayer::StartSound() {
    if (!sound_output || clip_->sound == nullptr || (sound_output->IsPlaying() && !HasSound())) {
        return;
    }
    sound_output->SetClip(clip_->sound);
    // ReachEnd starts the sound again itself, in step with the pictures.
    sound_output->loops = false;
    sound_output->Play();
    sound_output->SetTime(Time());
}

void VideoPlayer::PauseSound() {
    if (HasSound()) {
        sound_output->Pause();
    }
}

}  // namespace engine
