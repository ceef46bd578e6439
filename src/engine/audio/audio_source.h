#pragma once

#include "engine/audio/sound_clip.h"
#include "engine/scene/component.h"

namespace engine {

// A volume that several sources share.
class AudioMixerGroup final : public Tracked {
public:
    float volume = 1.0f;
};

// Plays one sound at a time, while its object is shown. Everything but the clip may change while it sounds.
class AudioSource final : public Component {
public:
    AudioSource() = default;
    AudioSource(const AudioSource& original);  // silent, whatever the original does

    bool loops = false;
    float volume = 1.0f;      // 0 to 1
    float pitch = 1.0f;       // speed, and how high it sounds
    float pan = 0.0f;         // -1 left to 1 right
    float reverb_mix = 1.0f;  // how much the surroundings answer
    Ref<AudioMixerGroup> mixer_group;

    const SoundClipPtr& clip() const { return clip_; }
    void SetClip(SoundClipPtr clip);  // another clip ends the sound

    void Play();  // from the beginning; nothing without a clip
    void Stop();
    void Pause();
    void Resume();
    // True from the call of Play on, until a sound without loop has ended. A paused source doesn't play.
    bool IsPlaying() const { return state_ == State::Playing; }
    bool IsStopped() const { return state_ == State::Stopped; }

    float Time() const { return static_cast<float>(time_); }  // seconds into the clip
    void SetTime(float seconds);

    int PlayCount() const { return play_count_; }  // tells one sound, or one jump in it, from the next

    void Step(double seconds);  // called by the frame

    void OnDisabled() override { Stop(); }
    void Fields(FieldVisitor& visit) override;

private:
    enum class State { Stopped, Playing, Paused };

    SoundClipPtr clip_;
    State state_ = State::Stopped;
    double time_ = 0.0;
    int play_count_ = 0;
};

// Hears the sounds: without one that is shown there is silence. The one that came last counts.
class AudioListener final : public Component {
public:
    static AudioListener* Current();

    void OnEnabled() override;
};

}  // namespace engine
