#include "engine/audio/sound_device.h"

#include <SDL.h>

#include <algorithm>
#include <cmath>
#include <string>

#include "engine/audio/audio.h"
#include "engine/base/log.h"

namespace engine {

namespace {

// What waits in the device's queue: enough for a step that comes late, too little to be heard late.
constexpr int kQueued = kSamplesPerSecond / 10;
constexpr int kFrameBytes = 2 * sizeof(float);

struct Loudness {
    float left = 0.0f;
    float right = 0.0f;
};

Loudness LoudnessOf(const AudioSource& source) {
    if (AudioListener::Current() == nullptr) {
        return {};
    }
    const float group = source.mixer_group ? source.mixer_group->volume : 1.0f;
    const float volume = source.volume * group * audio::MasterVolume();
    return {volume * std::min(1.0f, 1.0f - source.pan), volume * std::min(1.0f, 1.0f + source.pan)};
}

}  // namespace

void SoundDevice::Open() {
    Close();
    SDL_AudioSpec spec{};
    spec.freq = kSamplesPerSecond;
    spec.format = AUDIO_F32SYS;
    spec.channels = 2;
    spec.samples = 1024;
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) {
        device_ = SDL_OpenAudioDevice(nullptr, 0, &spec, nullptr, 0);
    }
    if (device_ == 0) {
        ReportError(std::string("The game is silent, there is no sound device: ") + SDL_GetError());
        Close();
        return;
    }
    SDL_PauseAudioDevice(device_, 0);
}

void SoundDevice::Close() {
    voices_.clear();
    if (device_ != 0) {
        SDL_CloseAudioDevice(device_);
        device_ = 0;
    }
    SDL_QuitSubSystem(SDL_WasInit(SDL_INIT_AUDIO));
}

void SoundDevice::Follow(const std::vector<AudioSource*>& sounding) {
    if (SDL_GetAudioDeviceStatus(device_) == SDL_AUDIO_STOPPED) {
        ReportError("The sound device is gone: the game goes on silently.");
        Close();
        return;
    }
    TakeUp(sounding);
    const int missing = kQueued - static_cast<int>(SDL_GetQueuedAudioSize(device_)) / kFrameBytes;
    if (missing <= 0) {
        return;
    }
    std::vector<float> heard(static_cast<std::size_t>(missing) * 2);
    std::erase_if(voices_, [&](Voice& voice) { return !Mix(voice, heard); });
    for (float& value : heard) {
        value = std::clamp(value, -1.0f, 1.0f);
    }
    SDL_QueueAudio(device_, heard.data(), static_cast<Uint32>(heard.size() * sizeof(float)));
}

void SoundDevice::TakeUp(const std::vector<AudioSource*>& sounding) {
    for (AudioSource* source : sounding) {
        const bool is_known = std::ranges::any_of(voices_, [source](const Voice& voice) {
            return voice.source == source && voice.play_count == source->PlayCount();
        });
        if (!is_known) {
            const Loudness loudness = LoudnessOf(*source);
            voices_.push_back({source, source->PlayCount(), source->clip(),
                               static_cast<double>(source->Time()) * kSamplesPerSecond, loudness.left, loudness.right});
        }
    }
}

bool SoundDevice::Mix(Voice& voice, std::vector<float>& heard) const {
    const std::vector<std::int16_t>& samples = voice.clip->Samples();
    const auto length = static_cast<double>(samples.size());
    const AudioSource* source = voice.source.get();
    const bool is_played = source != nullptr && source->IsPlaying() && source->PlayCount() == voice.play_count;
    const bool loops = is_played && source->loops;
    const double speed = is_played ? static_cast<double>(source->pitch) : 1.0;

    // The game's time may be ahead by a few steps: what it has ended by its length still plays to the last sample.
    // What it has stopped fades within this piece, so that nothing clicks.
    const bool runs_out = !is_played && length - voice.at <= 2.0 * kQueued;
    const Loudness goal = is_played ? LoudnessOf(*source) : runs_out ? Loudness{voice.left, voice.right} : Loudness{};
    const auto count = heard.size() / 2;
    const float left_step = (goal.left - voice.left) / static_cast<float>(count);
    const float right_step = (goal.right - voice.right) / static_cast<float>(count);
    for (std::size_t i = 0; i < count; ++i) {
        if (voice.at >= length || voice.at < 0.0) {
            if (!loops || samples.empty()) {
                return is_played;  // the game ends it when its time has come
            }
            voice.at = voice.at < 0.0 ? length - 1.0 : std::fmod(voice.at, length);
        }
        const float value = static_cast<float>(samples[static_cast<std::size_t>(voice.at)]) / 32768.0f;
        heard[2 * i] += value * voice.left;
        heard[2 * i + 1] += value * voice.right;
        voice.left += left_step;
        voice.right += right_step;
        voice.at += speed;
    }
    return is_played || runs_out;
}

}  // namespace engine
