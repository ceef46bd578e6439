#include "engine/audio/sound_device.h"

#include <SDL.h>

#include <string>
#include <utility>

#include "engine/base/log.h"
#include "engine/run/clock.h"

namespace engine {

namespace {

// What the device asks for at a time: a tap is heard as soon as that has been played.
constexpr int kSamplesAtATime = 1024;

constexpr int kStepsToNextTry = clock::kStepsPerSecond;

// Called on the device's own thread.
void HandOver(void* mixer, Uint8* bytes, int count) {
    static_cast<SoundMixer*>(mixer)->Mix({reinterpret_cast<float*>(bytes), count / sizeof(float)});
}

}  // namespace

void SoundDevice::Open() {
    Close();
    is_open_ = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0 && Connect();
    if (!is_open_) {
        ReportError(std::string("The game is silent, there is no sound device: ") + SDL_GetError());
        Close();
    }
}

bool SoundDevice::Connect() {
    mixer_.emplace();  // it is to know nothing of what sounded when the last device was lost
    SDL_AudioSpec spec{};
    spec.freq = kSamplesPerSecond;
    spec.format = AUDIO_F32SYS;
    spec.channels = 2;
    spec.samples = kSamplesAtATime;
    spec.callback = HandOver;
    spec.userdata = &*mixer_;
    device_ = SDL_OpenAudioDevice(nullptr, 0, &spec, nullptr, 0);
    SetPaused(false);
    return device_ != 0;
}

void SoundDevice::SetPaused(bool is_paused) {
    if (device_ != 0) {
        SDL_PauseAudioDevice(device_, is_paused ? 1 : 0);
    }
}

void SoundDevice::Close() {
    if (device_ != 0) {
        SDL_CloseAudioDevice(device_);
        device_ = 0;
    }
    SDL_QuitSubSystem(SDL_WasInit(SDL_INIT_AUDIO));
    is_open_ = false;
}

void SoundDevice::Follow(const std::vector<AudioSource*>& sounding) {
    if (device_ == 0) {
        if (++silent_steps_ % kStepsToNextTry != 0 || !Connect()) {
            return;
        }
    } else if (SDL_GetAudioDeviceStatus(device_) == SDL_AUDIO_STOPPED) {
        ReportError("The sound device is gone: the game goes on silently until it is back.");
        SDL_CloseAudioDevice(std::exchange(device_, 0));
        return;
    }
    mixer_->Follow(sounding);
}

}  // namespace engine
