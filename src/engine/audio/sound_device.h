#pragma once

#include <cstdint>

#include "engine/audio/sound_mixer.h"

namespace engine {

// Hands what the sources play to the machine's loudspeakers. They ask for it by real time: when the game slows down or
// stands still, music goes on without gaps.
class SoundDevice {
public:
    SoundDevice() = default;
    SoundDevice(const SoundDevice&) = delete;
    SoundDevice& operator=(const SoundDevice&) = delete;
    ~SoundDevice() { Close(); }

    void Open();
    void Close();
    bool IsOpen() const { return device_ != 0; }
    void SetPaused(bool is_paused);

    void Follow(const std::vector<AudioSource*>& sounding);

private:
    SoundMixer mixer_;
    std::uint32_t device_ = 0;
};

}  // namespace engine
