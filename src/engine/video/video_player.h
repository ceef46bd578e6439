#pragma once

#include "engine/audio/audio_source.h"
#include "engine/base/callback.h"
#include "engine/scene/component.h"
#include "engine/video/video_clip.h"

namespace engine {

// Plays a video into a texture, by the game's clock. Every Prepare and every Play ends in a notice, in a later phase of
// the frame or in a later frame, never inside the call:
//
//     player->noticed.Add(Bind(this, &Screen::OnNotice));
//     player->SetClip(clip);
//     player->Prepare();       // Notice::Prepared: texture() is there.  Then Play() and Notice::Started
class VideoPlayer final : public Component {
public:
    enum class Notice {
        Prepared,
        Started,    // with the first picture; after a pause too
        LoopPoint,  // the end was reached; with `loops` it has begun again, else the last picture stays
        Error,      // there is no clip, or nothing in it
    };

    VideoPlayer() = default;
    VideoPlayer(const VideoPlayer&) = delete;

    Event<Notice> noticed;
    float speed = 1.0f;
    bool loops = false;
    Ref<AudioSource> sound_output;  // its volume counts; when it plays something else, the video is silent

    const VideoClipPtr& clip() const { return clip_; }
    void SetClip(VideoClipPtr clip);

    void Prepare();
    void Play();  // on from where it stands; from the beginning when it has ended
    void Pause();
    void Stop();  // a new Prepare is needed

    const TexturePtr& texture() const { return texture_; }  // none until it is prepared, and after Stop

    bool HasEnded() const { return state_ == State::Ended; }  // the last picture stays
    int FrameCount() const;
    int Frame() const;
    void SetFrame(int frame);  // the frame count leads to the loop point
    float Time() const { return static_cast<float>(time_); }
    void SetTime(float seconds);

    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override { PauseSound(); }

    void Step();  // called by the frame

private:
    enum class State { Idle, Preparing, Prepared, Playing, Paused, Ended };

    void FinishPreparing();
    void Begin();
    void ReachEnd();
    void ShowFrame();

    bool HasSound() const;  // the output plays this video's sound
    void StartSound();
    void PauseSound();

    VideoClipPtr clip_;
    State state_ = State::Idle;
    bool is_play_due_ = false;
    double time_ = 0.0;
    TexturePtr texture_;
    std::shared_ptr<int> painted_frame_;  // shared with the texture's painter
};

}  // namespace engine
