#include "engine/audio/audio_source.h"

#include <algorithm>
#include <array>
#include <cmath>

#include "engine/audio/audio.h"
#include "engine/audio/sound_device.h"
#include "engine/base/run_static.h"
#include "engine/run/clock.h"

namespace engine {

namespace {

struct State {
    std::vector<Ref<AudioSource>> started;  // in order, until they have stopped
    Ref<AudioListener> listener;
    float master_volume = 1.0f;
    SoundDevice device;
    std::function<void(std::span<const float>)> recorder;
    SoundMixer recorded;
};

RunStatic<State> s_state;

}  // namespace

AudioSource::AudioSource(const AudioSource& original)
    : Component(original),
      loops(original.loops),
      volume(original.volume),
      pitch(original.pitch),
      pan(original.pan),
      reverb_mix(original.reverb_mix),
      mixer_group(original.mixer_group),
      clip_(original.clip_) {}

void AudioSource::SetClip(SoundClipPtr clip) {
    if (clip != clip_) {
        Stop();
        clip_ = std::move(clip);
    }
}

void AudioSource::Play() {
    time_ = 0.0;
    if (clip_ == nullptr || !IsActiveAndEnabled()) {
        state_ = State::Stopped;
        return;
    }
    state_ = State::Playing;
    ++play_count_;
    std::erase(s_state->started, this);
    s_state->started.emplace_back(this);
}

void AudioSource::Stop() {
    state_ = State::Stopped;
    time_ = 0.0;
}

void AudioSource::Pause() {
    if (state_ == State::Playing) {
        state_ = State::Paused;
    }
}

void AudioSource::Resume() {
    if (state_ == State::Paused) {
        state_ = State::Playing;
    }
}

void AudioSource::SetTime(float seconds) {
    time_ = clip_ != nullptr ? std::clamp(seconds, 0.0f, clip_->length()) : 0.0f;
    ++play_count_;  // what is heard goes there too
}

void AudioSource::Step(double seconds) {
    if (state_ != State::Playing) {
        return;
    }
    time_ += seconds * static_cast<double>(pitch);
    const auto length = static_cast<double>(clip_->length());
    if (time_ < length) {
        return;
    }
    if (loops && length > 0.0) {
        time_ = std::fmod(time_, length);
    } else {
        Stop();
    }
}

void AudioSource::Fields(FieldVisitor& visit) {
    visit("loops", loops);
    visit("volume", volume);
    visit("pitch", pitch);
    visit("pan", pan);
}

AudioListener* AudioListener::Current() {
    AudioListener* listener = s_state->listener.get();
    return listener != nullptr && listener->IsActiveAndEnabled() ? listener : nullptr;
}

void AudioListener::OnEnabled() {
    s_state->listener = this;
}

namespace audio {

void SetMasterVolume(float volume) {
    s_state->master_volume = Clamp01(volume);
}

float MasterVolume() {
    return s_state->master_volume;
}

std::vector<AudioSource*> SoundingSources() {
    std::vector<AudioSource*> sounding;
    for (const Ref<AudioSource>& source : s_state->started) {
        if (source && source->IsPlaying()) {
            sounding.push_back(source.get());
        }
    }
    return sounding;
}

void OpenDevice() {
    s_state->device.Open();
}

void SetDevicePaused(bool is_paused) {
    s_state->device.SetPaused(is_paused);
}

void Record(std::function<void(std::span<const float>)> recorder) {
    s_state->recorder = std::move(recorder);
}

void StepSounds() {
    if (s_state->device.IsOpen()) {
        s_state->device.Follow(SoundingSources());
    }
    if (s_state->recorder) {
        std::array<float, 2 * std::size_t{kSamplesPerStep}> heard;
        s_state->recorded.Follow(SoundingSources());
        s_state->recorded.Mix(heard);
        s_state->recorder(heard);
    }
    for (const Ref<AudioSource>& source : s_state->started) {
        if (source) {
            source->Step(static_cast<double>(clock::FrameTime()));
        }
    }
    std::erase_if(s_state->started, [](const Ref<AudioSource>& source) { return !source || source->IsStopped(); });
}

}  // namespace audio

}  // namespace engine
